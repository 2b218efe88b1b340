namespace Orvik.Qelm;

/// <summary>What a completed feat gives to its hero and the party.</summary>
internal sealed class EarnedRewards
{
    private Haul _lastReward = new(isSingle: false);

    public void Unlock(IEnumerable<ModelBase> rewards)
    {
        _lastReward = new Haul(isSingle: false);
        foreach (IFeatReward reward in rewards.OfType<IFeatReward>()) Unlock(reward);
    }

    public void Unlock(IFeatReward? reward)
    {
        switch (reward)
        {
            case SkillModel skill: UnlockCard(skill, GameData.Game.UnlockedSkills); break;
            case LegendModel legend: UnlockCard(legend, GameData.Game.UnlockedLegends); break;
            case CompanionModel companion: UnlockCard(companion, GameData.Game.UnlockedCompanions); break;
            case RecipeModel recipe: UnlockRecipe(recipe); break;
            default: OrvikDebug.LogError($"Unable to unlock {reward}", DebugConstants.TAG_LOG_FEAT_CONTROLLER); break;
        }
    }

    /// <summary>Names the last reward; empty when there was none.</summary>
    public string Describe() => _lastReward.Describe("", null);

    private void UnlockCard(XPCardModel card, List<string> unlocked)
    {
        unlocked.AddUniqueItem(card.Id);
        string hero = OrvikLocalization.Get($"{UserCollectionManager.GetHeroId(card.Hero)}_NAME");
        Gain(new XPCardDetails(card.KeyName, card.Hero), $"{OrvikLocalization.Get(card.Id)} ({hero})", isPhysical: true);
    }

    /// <summary>A recipe that the party knows becomes its better form.</summary>
    private void UnlockRecipe(RecipeModel recipe)
    {
        RecipeModel? gained = GameData.Game.GetDiscoveredRecipe(recipe) == null ? recipe : recipe.GetRecipeUpgrade();
        if (gained == null || GameData.Game.GetDiscoveredRecipe(gained) != null) return;
        GameData.Game.AddTreasureDuringQuest(new SerializedRecipe(gained), quest: true);
        Gain(gained, gained.GetFormattedRecipeName(), isPhysical: false);
        GameData.Game.QuestSummary.AddToObtainedItems(gained.Id, 1);
    }

    private void Gain(IItemDetails item, string text, bool isPhysical)
    {
        _lastReward.Add(item, 1, text, isPhysical);
        UIInventoryChangedCallout callout = UIGame.Instance.InventoryChangedCallout;
        callout.SyncTo([new InventoryChange(item, 1)], null);
        callout.Object.IsSwitchedOn = true;
    }
}
