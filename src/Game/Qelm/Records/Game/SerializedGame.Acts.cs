namespace Orvik.Qelm;

// How a campaign begins, and how it moves on from act to act.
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

    /// <summary>Completes a new campaign: its heroes, and what its act begins with.</summary>
    public void Initialize()
    {
        if (AllPlayers.Length == 0) AllPlayers = UserCollectionManager.GetHeroes(true).Select(CreatePlayer).ToArray();
        PersistentGameObject.Instance.FeatController.Initialize(FeatProgresses, RealCompletedFeats);
        if (UserCollectionManager.GetCampaign(CampaignId, true) is { } campaign) CampaignInitialization(campaign);
    }

    public void CampaignInitialization(CampaignModel campaign)
    {
        AvailableTravelEvents.Clear();
        AvailableTravelEvents.AddRange(UserCollectionManager.GetTravelEvents(true)
            .Where(travelEvent => travelEvent.Act == campaign.Act).Select(travelEvent => new SerializedTravelEvent(travelEvent)));
        OrvikTools.Randomize(AvailableTravelEvents);

        AddIds(OwnedProductIDs, UserCollectionManager.GetProducts(true));
        AddIds(AvailableRecipeIds, campaign.StartingAvailableRecipes);
        AddIds(AvailableItemIds, campaign.StartingAvailableItems);
        AddIds(UnavailableHeroes, campaign.StartingUnavailableHeroes);
        foreach (string id in IdsBlockedByDefault(UserCollectionManager.GetEnemies(true))) EnemyModelRandSpawnBlockList.AddUniqueItem(id);
    }

    /// <summary>Leaves an act behind. The party is to be chosen anew.</summary>
    public void InitiateCampaignTransfer(CampaignModel nextCampaign, IEnumerable<string> completedQuestIds)
    {
        ClearActivePlayers();
        CampaignInitialization(nextCampaign);
        ActiveCityEvents.Clear();
        ActiveDestinationIds.Clear();
        WorldMapDTGUID = "";
        CurrentDestinationId = "";
        StoryData.SetLastLocation(nextCampaign.StartingQuest?.NameKey ?? "");
        foreach (string questId in completedQuestIds)
            if (CompletedDestinationIds.AddUniqueItem(questId))
                CampaignLogEntries.Add(new SerializedCampaignLogEntry(questId, LogEntryType.Quest));
        foreach (SerializedPlayer player in AllPlayers) OfferFeatOfAct(player, nextCampaign.Act);
        if (GameData.Act1BB is { } first) Act1BBVarsOverriden = GetAllActBBVariablesForOverride(first.Source.Variables);
        if (GameData.Act2BB is { } second) Act2BBVarsOverriden = GetAllActBBVariablesForOverride(second.Source.Variables);
    }

    /// <summary>Copies of the variables that say something. Scene objects stay behind in their act.</summary>
    public static List<Variable> GetAllActBBVariablesForOverride(IEnumerable<Variable> variables) => variables
        .Where(variable => variable.Name != "" && variable.Value is not (null or SceneObject))
        .Select(CloudSaveTools.DeepClone).ToList();

    private SerializedPlayer CreatePlayer(HeroModel hero)
    {
        var player = new SerializedPlayer(hero, -1);
        player.SetStartingWeapons(this);
        return player;
    }

    /// <summary>Every hero has a feat for the new act. One who is still at an older feat goes on with that.</summary>
    private void OfferFeatOfAct(SerializedPlayer player, Act act)
    {
        if (player.Model is not { } hero) return;
        SerializedFeatProgress? present = FeatProgresses.Find(progress => IsFeatOf(progress.RealFeatId, hero));
        if (present != null && !RealCompletedFeats.Contains(present.RealFeatId)) return;

        string format = act == Act.ActII ? DataConstants.DEFAULT_HERO_FEAT_ID_ACT_2 : DataConstants.DEFAULT_HERO_FEAT_ID_ACT_3;
        string name = UserCollectionManager.GetHeroEnum(hero.Id).ToString().ToUpperInvariant();
        string featId = string.Format(CultureInfo.InvariantCulture, format, name);
        if (present != null)
        {
            if (!PendingNewFeatIds.Exists(pending => IsFeatOf(pending, hero))) PendingNewFeatIds.Add(featId);
        }
        else if (!RealCompletedFeats.Contains(featId) && UserCollectionManager.GetFeat(featId, true) != null)
            FeatProgresses.Add(new SerializedFeatProgress(featId, 0));
    }

    private static void AddIds(List<string> ids, IEnumerable<ModelBase?> models)
    {
        foreach (ModelBase? model in models)
            if (model != null) ids.AddUniqueItem(model.Id);
    }
}
