namespace Orvik.Qelm;

// Gold, loot and what the shop may offer.
public sealed partial class SerializedGame
{
    /// <summary>Changes the purse and what the quest has brought. Neither falls below 0.</summary>
    public void ChangeGoldDuringQuest(int delta)
    {
        Gold = Math.Max(0, Gold + delta);
        QuestSummary.ObtainedGold = Math.Max(0, QuestSummary.ObtainedGold + delta);
    }

    /// <summary>How likely a find must hold an uncommon material for so many of them to come up in the quest.</summary>
    public float GetUncommonMaterialPercent(int lootTarget) =>
        LootUncommon < lootTarget ? (lootTarget - LootUncommon) / (float)LootRemaining : 0;

    public void AddRecipeAsAvailable(RecipeModel recipe) =>
        AddAsAvailable(AvailableRecipeIds, recipe, GetDiscoveredRecipe(recipe) != null, "Recipe");

    public void AddItemAsAvailable(ItemModel item) =>
        AddAsAvailable(AvailableItemIds, item, GetDiscoveredItem(item) != null, "Item");

    /// <summary>Whoever comes by a finished thing has no use for its recipe, which then counts as used.</summary>
    public void RetireRecipeOf(ItemModel item)
    {
        if (item.GetAssociatedRecipe() is not { } recipe || GetDiscoveredRecipe(recipe) != null) return;
        DiscoveredRecipes.Add(new SerializedRecipe(recipe) { Crafted = true });
        AvailableRecipeIds.Remove(recipe.Id);
    }

    /// <summary>Lets the shop offer what the party has become experienced enough for.</summary>
    public void AddAllAvailableItemsBasedOnXP()
    {
        foreach (ItemModel item in UserCollectionManager.GetAllItemModels(true))
        {
            if (item.XPRequiredForDrop > PartyXP || item is ConsumableModel) continue;
            if (item is RecipeModel)
            {
                if (GetDiscoveredRecipe(item.Id) == null) AvailableRecipeIds.AddUniqueItem(item.Id);
            }
            else if (GetDiscoveredItem(item) == null) AvailableItemIds.AddUniqueItem(item.Id);
        }
    }

    /// <summary>Brings in the products that the players have bought since the campaign began.</summary>
    public void SyncProducts()
    {
        foreach (ProductModel product in UserCollectionManager.GetProducts(true))
        {
            if (!OwnedProductIDs.AddUniqueItem(product.Id)) continue;
            EnemyModelRandSpawnBlockList.AddRange(IdsBlockedByDefault(product.Enemies));
        }
        AddAllAvailableItemsBasedOnXP();
    }

    private static void AddAsAvailable(List<string> available, ItemModel item, bool isOwned, string kind)
    {
        if (available.Contains(item.Id)) OrvikDebug.LogWarningFormat("{0} ID '{1}' is already available.", kind, item.Id);
        else if (isOwned) OrvikDebug.LogWarningFormat("{0} ID '{1}' is already owned.", kind, item.Id);
        else available.Add(item.Id);
    }

    private static IEnumerable<string> IdsBlockedByDefault(IEnumerable<EnemyModel?> enemies) =>
        enemies.Where(enemy => enemy is { RandSpawnBlockedByDefault: true }).Select(enemy => enemy!.Id);
}
