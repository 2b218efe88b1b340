namespace Orvik.Qelm;

/// <summary>
/// Hands out items and recipes that the party doesn't have yet. Those that nobody in the party can use come only when there is
/// no other.
/// </summary>
internal sealed class ItemDraw(Haul haul)
{
    /// <summary>An item that the shop could offer. Better forms come first when the party has the plain one.</summary>
    public void GiveRandomItem(ItemChoice choice)
    {
        if (GameData.Game.AvailableItemIds.Count == 0)
        {
            OrvikDebug.LogWarning("No available items.");
            GiveItems([]);
            return;
        }
        List<ItemModel> possible = [], early = [];
        foreach (string id in GameData.Game.AvailableItemIds)
        {
            if (UserCollectionManager.GetItem(id, true) is not { } item || !choice.Allows(item)
                || GameData.Game.GetDiscoveredItem(id) != null) continue;
            (item.IsUpgrade && GameData.Game.GetItem(item.BaseItemId) == null ? early : possible).AddUniqueItem(item);
        }
        ItemModel? drawn = Draw(possible, early, GameData.Game.AvailableItemIds);
        if (drawn == null) OrvikDebug.LogWarning("All owned items are discovered; no item to give.");
        GiveItems(drawn == null ? [] : [drawn]);
    }

    public void GiveItems(ItemModel[] items)
    {
        if (items.Length == 0) OrvikDebug.LogWarning("No item to add in the inventory");
        foreach (ItemModel item in items)
        {
            if (GameData.Game.GetItem(item) != null)
            {
                // No fault of the quest: the party may have come by it anywhere.
                OrvikDebug.Log(item.Id + " is already in inventory.");
                continue;
            }
            GameData.Game.AddTreasureDuringQuest(new SerializedItem(item), quest: true);
            GameData.Game.RetireRecipeOf(item);
            GameData.Game.QuestSummary.AddToObtainedItems(item.Id, 1);
            haul.AddWithRule(item, 1, OrvikLocalization.Get(item.KeyName));
        }
    }

    /// <param name="choice">What it may make.</param>
    public void GiveRandomRecipe(ItemChoice choice)
    {
        if (GameData.Game.AvailableRecipeIds.Count == 0)
        {
            OrvikDebug.LogWarning("No available recipes.");
            // A feat that asks for recipes could never be completed any more.
            PersistentGameObject.Instance.FeatController.ProgressItemGain(ItemType.Recipe, null, 1);
            return;
        }
        List<RecipeModel> possible = [], early = [], promised = [];
        foreach (string id in GameData.Game.AvailableRecipeIds)
        {
            if (UserCollectionManager.GetRecipe(id, true) is not { } recipe || GameData.Game.GetDiscoveredRecipe(id) != null) continue;
            if (!choice.Allows(UserCollectionManager.GetItem(recipe.CraftedItemId, true))) continue;
            bool isEarly = IsPrizeOfFeat(recipe) || recipe.IsUpgrade && !recipe.UpgradeAvailable;
            (IsPromised(recipe) ? promised : isEarly ? early : possible).AddUniqueItem(recipe);
        }
        List<string> available = GameData.Game.AvailableRecipeIds;
        RecipeModel? drawn = Draw(possible, early, available) ?? Draw(promised, [], available);
        if (drawn == null) OrvikDebug.LogWarning("All owned recipes are discovered, no recipe to give.");
        GiveRecipe(drawn);
    }

    public void GiveRecipe(RecipeModel? recipe)
    {
        if (string.IsNullOrEmpty(recipe?.Id))
        {
            OrvikDebug.LogWarning("Recipe is null.");
            return;
        }
        if (GameData.Game.GetDiscoveredRecipe(recipe) == null)
            GameData.Game.AddTreasureDuringQuest(new SerializedRecipe(recipe), quest: true);
        GameData.Game.QuestSummary.AddToObtainedItems(recipe.Id, 1);
        haul.AddWithRule(recipe, 1, recipe.GetFormattedRecipeName());
    }

    /// <summary>What a feat under way will bring, or has earned: given before it is claimed, it would turn that reward into gold.</summary>
    private static bool IsPromised(RecipeModel recipe) => GameData.Game.FeatProgresses.Exists(progress =>
        UserCollectionManager.GetFeat(progress.RealFeatId, true) is { } feat
        && Array.Exists(FeatRewards.FindDue(feat.Rewards), due => due.Id == recipe.Id));

    /// <summary>Players who have read what a feat will bring don't want it from somebody else.</summary>
    private static bool IsPrizeOfFeat(RecipeModel recipe) =>
        UserCollectionManager.GetFeats(true).Any(feat => feat.Rewards.Any(reward => reward.Id == recipe.Id));

    private static bool IsOfUse(ItemModel item)
    {
        HeroEnum hero = ItemTexts.ProductOf(item).GetHero();
        return hero == HeroEnum.NONE || GameData.Game.GetPlayer(UserCollectionManager.GetHeroId(hero), activeOnly: true) != null;
    }

    private static T? Draw<T>(List<T> possible, List<T> early, List<string> available) where T : ItemModel
    {
        List<T>[] byWorth = [possible.FindAll(IsOfUse), early.FindAll(IsOfUse), possible, early];
        T? drawn = OrvikTools.GetRandomElement(Array.Find(byWorth, group => group.Count > 0) ?? []);
        if (drawn != null) available.Remove(drawn.Id);
        return drawn;
    }
}
