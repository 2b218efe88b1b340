/*
 * Opens the quests, narrative events and city events of the current act whose conditions are met,
 * and announces the new ones in one message. OnExecute gathers their names while TryOpen and
 * TryOpenInCity enter each in the game's active lists, which keeps a later run from opening and
 * announcing it again. With news the node stays Running until OnMessageFinished ends it; without
 * news it continues at once.
 */
namespace Orvik.Qelm.DTNodes.WorldMap;

/// <summary>Opens every quest and story that the party has come far enough for, and tells the players.</summary>
public sealed class TrySpawnLocations : DTNode
{
    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        SerializedGame game = GameData.Game;
        List<string> quests = [], events = [];
        foreach (QuestModel quest in UserCollectionManager.GetQuestsByAct(true, game.CurrentAct))
            if (TryOpen(quest, game.CompletedDestinationIds)) quests.Add(OrvikLocalization.Get(quest.NameKey));
        foreach (NarrativeEventModel story in UserCollectionManager.GetNarrativeEventsByAct(true, game.CurrentAct))
            if (TryOpen(story, game.CompletedNarrativeEventIds)) events.Add(NameWithPlace(story.NameKey, "NEW_ON_MAP"));
        foreach (CityEventModel story in UserCollectionManager.GetCityEventsByAct(true, game.CurrentAct))
            if (TryOpenInCity(story)) events.Add(NameWithPlace(story.TitleKey, "NEW_IN_CITY"));
        if (quests.Count + events.Count > 0)
        {
            Tell(quests, events);
            return NodeStatus.Running;
        }
        Continue();
        return NodeStatus.Success;
    }

    /// <summary>
    /// The caller passes the completed list of the place's own kind, while quests and narrative
    /// events share ActiveDestinationIds.
    /// </summary>
    private static bool TryOpen(LocationModel place, List<string> completed)
    {
        if (completed.Contains(place.Id) || GameData.Game.ActiveDestinationIds.Contains(place.Id) || !place.CanLocationSpawn())
            return false;
        // Checked before the id is entered: a place refused here is not marked active, so a later
        // run can still open it.
        if (!WorldMapSceneController.IsInitialized)
        {
            OrvikDebug.LogError("WorldMapSceneController is not initialized!");
            return false;
        }
        GameData.Game.ActiveDestinationIds.Add(place.Id);
        WorldMapSceneController.Instance.AddDestination(place.Id, isCompleted: false);
        return true;
    }

    private static bool TryOpenInCity(CityEventModel story)
    {
        if (GameData.Game.CompletedCityEventIds.Contains(story.Id)
            || GameData.Game.ActiveCityEvents.Exists(waiting => waiting.ModelId == story.Id)
            || !story.CanLocationSpawn()) return false;
        GameData.Game.ActiveCityEvents.Add(new SerializedCityEvent(story.Id, 0, 0));
        // The event counts as open even without the world map; only the update of its display is
        // left out.
        if (WorldMapSceneController.IsInitialized)
            WorldMapSceneController.Instance.SyncCityEvents(animate: LevelLoader.CurrentScene == Scene.City);
        return true;
    }

    private static string NameWithPlace(string nameKey, string placeKey) =>
        $"{OrvikLocalization.Get(nameKey)} {OrvikLocalization.Get(placeKey)}";

    /// <summary>
    /// Gives two arguments for a kind with news and none for a kind without, which the placeholders
    /// in Tell depend on.
    /// </summary>
    private static MessageArgument[] ListNews(List<string> names, string keyOfOne, string keyOfMany) => names.Count == 0 ? [] :
    [
        new(MessageArgumentTypes.LocalizationKey, names.Count == 1 ? keyOfOne : keyOfMany),
        new(MessageArgumentTypes.RawText, string.Join(" · ", names)),
    ];

    private void Tell(List<string> quests, List<string> events)
    {
        List<MessageArgument> news = [.. ListNews(quests, "NEW_QUEST", "NEW_QUESTS"), .. ListNews(events, "NEW_EVENT", "NEW_EVENTS")];
        // Two quests and no event give NEW_QUESTS and the joined names for {0} and {1}. Events
        // alone fill the same two places, and only when both kinds have news do the events move to
        // {2} and {3}.
        string key = quests.Count > 0 && events.Count > 0 ? "{0} <b>{1}</b>.\n{2} <b>{3}</b>." : "{0} <b>{1}</b>.";
        var message = new MessageRequest(key, news, IfWaiting(OnMessageFinished)) { Settings = { BackDisabled = true, IsNews = true } };
        if (TravelPointController.IsInitialized) TravelPointController.Instance.HideAll();
        PersistentGameObject.Instance.Messages.DisplayMessage(message, UIGame.Instance.MessageDialog);
    }

    private void OnMessageFinished()
    {
        // OnExecute has already returned Running, so the success is set here, before Continue
        // leads on.
        Status = NodeStatus.Success;
        Continue();
    }
}
