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
    public string Describe() => _lastReward.BuildTreasureMessage("", null);

    private void UnlockCard(XPCardModel card, List<string> unlocked)
    {
        unlocked.AddUniqueItem(card.Id);
        string hero = OrvikLocalization.Get($"{UserCollectionManager.GetHeroId(card.Hero)}_NAME");
        var details = new XPCardDetails(card.KeyName, card.Hero);
        _lastReward.Add(details, 1, $"{OrvikLocalization.Get(card.Id)} ({hero})", isPhysical: true);
        Announce(details);
    }

    /// <summary>A recipe that the party knows becomes its better form, and where it knows that too, its price.</summary>
    private void UnlockRecipe(RecipeModel recipe)
    {
        if (recipe.FindNewForm() is not { } gained)
        {
            PayFor(recipe);
            return;
        }
        GameData.Game.AddTreasureDuringQuest(new SerializedRecipe(gained), quest: true);
        _lastReward.AddWithRule(gained, 1, gained.GetFormattedRecipeName());
        Announce(gained);
        GameData.Game.QuestSummary.AddToObtainedItems(gained.Id, 1);
    }

    private void PayFor(RecipeModel known)
    {
        var gold = new GoldDetails(known.GetValue(sellValue: false));
        GameData.Game.ChangeGoldDuringQuest(gold.Value);
        _lastReward.AddBackup(OrvikLocalization.Get("NO_RECIPE_BACKUP"));
        _lastReward.Add(gold, gold.Value, ItemTexts.Count(gold.Value, gold));
        Announce(gold, gold.Value);
    }

    private static void Announce(IItemDetails item, int qty = 1)
    {
        UIInventoryChangedCallout callout = UIGame.Instance.InventoryChangedCallout;
        callout.SyncTo([new InventoryChange(item, qty)], null);
        callout.Object.IsSwitchedOn = true;
    }
}
