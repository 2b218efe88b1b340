namespace Orvik.Qelm;

// How far the party has come.
public sealed partial class SerializedGame
{
    /// <summary>The story variables of the act that was left, for the next one to take over. Never saved.</summary>
    public List<Variable> Act1BBVarsOverriden { get; set; } = [];

    public List<Variable> Act2BBVarsOverriden { get; set; } = [];

    public Act CurrentAct => CampaignId switch
    {
        DataConstants.ACT_2_CAMPAIGN_ID => Act.ActII,
        DataConstants.ACT_3_CAMPAIGN_ID => Act.ActIII,
        _ => Act.ActI
    };

    /// <summary>The last quest of the last act is won: no other will come.</summary>
    public bool IsStoryOver => CompletedDestinationIds.Contains(DataConstants.ACT_2_QUEST_FINALE_ID);

    /// <summary>False in the first quest of a campaign, in which newcomers learn the rules.</summary>
    public bool HasPlayedQuest => CampaignLogEntries.Exists(entry => entry.EntryType == LogEntryType.Quest);

    /// <summary>
    /// A reward waits, for a hero's last feat too, which no other follows. After the end there is no quest left in which to pursue
    /// a feat.
    /// </summary>
    public bool OffersFeats => !IsStoryOver
        && (PendingNewFeatIds.Count > 0 || FeatProgresses.Exists(feat => RealCompletedFeats.Contains(feat.RealFeatId)));

    /// <summary>Copies of the variables that say something. Scene objects stay behind in their act.</summary>
    public static List<Variable> GetAllActBBVariablesForOverride(IEnumerable<Variable> variables) => variables
        .Where(variable => variable.Name != "" && variable.Value is not (null or SceneObject))
        .Select(CloudSaveTools.DeepClone).ToList();

    /// <summary>What the players have read and done in the present quest.</summary>
    public MasterMessageCache MessageCache { get; } = new();

    public ComparerEnemyInitiative comparerInitiative { get; } = new();

    public SerializedTravelEvent? GetTravelEvent(TravelEventModel model) =>
        AvailableTravelEvents.Find(travelEvent => travelEvent.TravelEventId == model.Id);

    /// <summary>The ids of the act's quests that the party has behind it, in the order of the catalogue.</summary>
    public List<string> GetCompletedQuestsByAct(Act act) => UserCollectionManager.GetQuestsByAct(true, act)
        .Select(quest => quest.Id).Where(CompletedDestinationIds.Contains).ToList();

    /// <summary>The present quest is over, and the next one not chosen yet.</summary>
    public void RecordQuestCompletion()
    {
        ActiveDestinationIds.Remove(QuestId);
        CompletedDestinationIds.Add(QuestId);
        CampaignLogEntries.Add(new SerializedCampaignLogEntry(QuestId, LogEntryType.Quest));
        QuestId = "";
    }

    /// <summary>
    /// False for what is not over yet: in act one the event that leads to the next act, and the one before the finale
    /// while it is still on offer.
    /// </summary>
    public bool RecordCityEventCompletion(string cityEventId)
    {
        if (CurrentAct == Act.ActI)
        {
            if (cityEventId == DataConstants.ACT_1_TRANSFER_CITY_EVENT_ID) return false;
            if (cityEventId == DataConstants.ACT_1_PRE_FINALE_CITY_EVENT_ID
                && ActiveCityEvents.Exists(offered => offered.ModelId == cityEventId)) return false;
        }
        if (CompletedCityEventIds.AddUniqueItem(cityEventId))
            CampaignLogEntries.Add(new SerializedCampaignLogEntry(cityEventId, LogEntryType.City));
        return true;
    }

    public void AddSavedAction(SerializedActionIcon action)
    {
        SavedActionIcons.Add(action);
        QuestSummary.ActionsPerformed[(int)action.ActionType]++;
    }

    /// <summary>Forgets the latest of them, as if it had never been. False if there is none.</summary>
    public bool RemoveSavedAction(ActionIconType type, string heroId)
    {
        int last = SavedActionIcons.FindLastIndex(action => action.ActionType == type && action.HeroID == heroId);
        if (last < 0) return false;
        SavedActionIcons.RemoveAt(last);
        QuestSummary.ActionsPerformed[(int)type]--;
        return true;
    }

    /// <summary>Back on the world map, nothing is left of the quest but what the party won in it.</summary>
    public void ResetGameSceneData()
    {
        // With its key: a save early in the next quest would show it again.
        CurrentObjectiveData = new GameObjectiveData();
        LootUncommon = 0;
        EncounterIndex = 0;
        LootRemaining = GameConstants.DEFAULT_LOOT_REMAINING;
        DynamicExcludedEnemyMechanicalTraits = 0;
        DynamicExcludedEnemyThemeTraits = 0;
        QuestConsumables.Clear();
        SpentConsumableIds.Clear();
        Enemies.Clear();
        EnemyReserveList.Clear();
        LimitedEnemySpawnList.Clear();
        SavedActionIcons.Clear();
        LastingCards.Clear();
    }
}
