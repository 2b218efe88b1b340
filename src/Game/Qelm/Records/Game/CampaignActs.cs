/*
 * Sets up a campaign and carries it over to the next act. Initialize creates the heroes and runs
 * CampaignInitialization, which InitiateCampaignTransfer runs again with the next campaign. This
 * shared step replaces the travel events but only adds to the lists of ids, so what earlier acts
 * brought stays there. The transfer also clears the state of the old act, logs completed quests
 * and offers feats.
 */
namespace Orvik.Qelm;

/// <summary>How a campaign begins, and how it moves on from act to act.</summary>
public static class CampaignActs
{
    /// <summary>Completes a new campaign: its heroes, and what its act begins with.</summary>
    public static void Initialize(this SerializedGame game)
    {
        // Only an empty roster is filled, so heroes that are already there keep their state.
        if (game.AllPlayers.Length == 0)
            game.AllPlayers = UserCollectionManager.GetHeroes(true).Select(hero => CreatePlayer(game, hero)).ToArray();
        PersistentGameObject.Instance.FeatController.Initialize(game.FeatProgresses, game.RealCompletedFeats);
        // If the id leads to no campaign, heroes and feats are still set up, but the lists below
        // stay as they were.
        if (UserCollectionManager.GetCampaign(game.CampaignId, true) is { } campaign) game.CampaignInitialization(campaign);
    }

    public static void CampaignInitialization(this SerializedGame game, CampaignModel campaign)
    {
        // Without this, a transfer would leave the events of the last act among the new ones.
        game.AvailableTravelEvents.Clear();
        game.AvailableTravelEvents.AddRange(UserCollectionManager.GetTravelEvents(true)
            .Where(travelEvent => travelEvent.Act == campaign.Act).Select(travelEvent => new SerializedTravelEvent(travelEvent)));
        OrvikTools.Randomize(game.AvailableTravelEvents);

        AddIds(game.OwnedProductIDs, UserCollectionManager.GetProducts(true));
        AddIds(game.AvailableRecipeIds, campaign.StartingAvailableRecipes);
        AddIds(game.AvailableItemIds, campaign.StartingAvailableItems);
        AddIds(game.UnavailableHeroes, campaign.StartingUnavailableHeroes);
        // An enemy taken off this list during an act is blocked again by the next transfer.
        foreach (string id in EnemyRoster.ListBlockedByDefault(UserCollectionManager.GetEnemies(true)))
            game.EnemyModelRandSpawnBlockList.AddUniqueItem(id);
    }

    /// <summary>Leaves an act behind. The party is to be chosen anew.</summary>
    public static void InitiateCampaignTransfer(this SerializedGame game, CampaignModel nextCampaign,
        IEnumerable<string> completedQuestIds)
    {
        game.ClearActivePlayers();
        game.CampaignInitialization(nextCampaign);
        game.ActiveCityEvents.Clear();
        game.ActiveDestinationIds.Clear();
        game.WorldMapDTGUID = "";
        game.CurrentDestinationId = "";
        game.StoryData.SetLastLocation(nextCampaign.StartingQuest?.NameKey ?? "");
        // AddUniqueItem tells whether the id was new, so a quest already listed as completed gets
        // no second log entry.
        foreach (string questId in completedQuestIds)
            if (game.CompletedDestinationIds.AddUniqueItem(questId))
                game.CampaignLogEntries.Add(new SerializedCampaignLogEntry(questId, LogEntryType.Quest));
        foreach (SerializedPlayer player in game.AllPlayers) OfferFeatOfAct(game, player, nextCampaign.Act);
        // An act whose object is null keeps the overrides it had; the same goes for the second.
        if (GameData.Act1BB is { } first)
            game.Act1BBVarsOverriden = SerializedGame.GetAllActBBVariablesForOverride(first.Source.Variables);
        if (GameData.Act2BB is { } second)
            game.Act2BBVarsOverriden = SerializedGame.GetAllActBBVariablesForOverride(second.Source.Variables);
    }

    private static SerializedPlayer CreatePlayer(SerializedGame game, HeroModel hero)
    {
        var player = new SerializedPlayer(hero, -1);
        player.SetStartingWeapons(game);
        return player;
    }

    /// <summary>Every hero has a feat for the new act. One who is still at an older feat goes on with that.</summary>
    private static void OfferFeatOfAct(SerializedGame game, SerializedPlayer player, Act act)
    {
        if (player.Model is not { } hero) return;
        SerializedFeatProgress? present = game.FeatProgresses.Find(progress => PartyFeats.IsFeatOf(progress.RealFeatId, hero));
        if (present != null && !game.RealCompletedFeats.Contains(present.RealFeatId)) return;

        string featId = PartyFeats.GetIdForAct(hero, act);
        // Here a feat that is present is also completed, so the new one waits among the pending. A
        // hero with no entry starts the new feat at once from 0, if it exists and isn't completed
        // yet.
        if (present != null)
        {
            // A hero has one pending feat at most through this path: one still waiting from an
            // earlier act stays, and the new one isn't added.
            if (!game.PendingNewFeatIds.Exists(pending => PartyFeats.IsFeatOf(pending, hero))) game.PendingNewFeatIds.Add(featId);
        }
        else if (!game.RealCompletedFeats.Contains(featId) && UserCollectionManager.GetFeat(featId, true) != null)
            game.FeatProgresses.Add(new SerializedFeatProgress(featId, 0));
    }

    /// <summary>
    /// Null models are passed over and known ids aren't repeated, so a later act can run the same
    /// lists again.
    /// </summary>
    private static void AddIds(List<string> ids, IEnumerable<ModelBase?> models)
    {
        foreach (ModelBase? model in models)
            if (model != null) ids.AddUniqueItem(model.Id);
    }
}
