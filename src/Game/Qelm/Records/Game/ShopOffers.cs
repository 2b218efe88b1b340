namespace Orvik.Qelm;

/// <summary>What the shop may offer the party.</summary>
public static class ShopOffers
{
    public static void AddRecipeAsAvailable(this SerializedGame game, RecipeModel recipe) =>
        AddAsAvailable(game.AvailableRecipeIds, recipe, game.GetDiscoveredRecipe(recipe) != null, "Recipe");

    public static void AddItemAsAvailable(this SerializedGame game, ItemModel item) =>
        AddAsAvailable(game.AvailableItemIds, item, game.GetDiscoveredItem(item) != null, "Item");

    /// <summary>Whether it is only for a hero who hasn't joined yet, or is away.</summary>
    public static bool IsForHeroAway(this SerializedGame game, ItemModel item) =>
        game.UnavailableHeroes.Contains(UserCollectionManager.GetHeroId(ItemTexts.ProductOf(item).GetHero()));

    /// <summary>Whoever comes by a finished thing has no use for its recipe, which then counts as used.</summary>
    public static void RetireRecipeOf(this SerializedGame game, ItemModel item)
    {
        if (item.GetAssociatedRecipe() is not { } recipe || game.GetDiscoveredRecipe(recipe) != null) return;
        game.DiscoveredRecipes.Add(new SerializedRecipe(recipe) { Crafted = true });
        game.AvailableRecipeIds.Remove(recipe.Id);
    }

    /// <summary>Lets the shop offer what the party has become experienced enough for.</summary>
    public static void AddAllAvailableItemsBasedOnXP(this SerializedGame game)
    {
        foreach (ItemModel item in UserCollectionManager.GetAllItemModels(true))
        {
            if (item.XPRequiredForDrop > game.PartyXP || item is ConsumableModel) continue;
            if (item is RecipeModel)
            {
                if (game.GetDiscoveredRecipe(item.Id) == null) game.AvailableRecipeIds.AddUniqueItem(item.Id);
            }
            else if (game.GetDiscoveredItem(item) == null) game.AvailableItemIds.AddUniqueItem(item.Id);
        }
    }

    /// <summary>Brings in the products that the players have bought since the campaign began.</summary>
    public static void SyncProducts(this SerializedGame game)
    {
        foreach (ProductModel product in UserCollectionManager.GetProducts(true))
        {
            if (!game.OwnedProductIDs.AddUniqueItem(product.Id)) continue;
            game.EnemyModelRandSpawnBlockList.AddRange(EnemyRoster.ListBlockedByDefault(product.Enemies));
        }
        game.AddAllAvailableItemsBasedOnXP();
    }

    private static void AddAsAvailable(List<string> available, ItemModel item, bool isOwned, string kind)
    {
        if (available.Contains(item.Id)) OrvikDebug.LogWarningFormat("{0} ID '{1}' is already available.", kind, item.Id);
        else if (isOwned) OrvikDebug.LogWarningFormat("{0} ID '{1}' is already owned.", kind, item.Id);
        else available.Add(item.Id);
    }
}
