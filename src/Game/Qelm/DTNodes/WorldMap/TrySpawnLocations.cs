namespace Orvik.Qelm.DTNodes.WorldMap;

/// <summary>Opens every quest and story that the party has come far enough for, and tells the players.</summary>
public sealed class TrySpawnLocations : DTNode
{
    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        int quests = UserCollectionManager.GetQuestsByAct(true, GameData.Game.CurrentAct)
            .Count(quest => TryOpen(quest, GameData.Game.CompletedDestinationIds));
        int events = UserCollectionManager.GetNarrativeEventsByAct(true, GameData.Game.CurrentAct)
            .Count(story => TryOpen(story, GameData.Game.CompletedNarrativeEventIds));
        events += UserCollectionManager.GetCityEventsByAct(true, GameData.Game.CurrentAct).Count(TryOpenInCity);
        if (quests + events > 0)
        {
            Tell(quests, events);
            return NodeStatus.Running;
        }
        Continue();
        return NodeStatus.Success;
    }

    private static bool TryOpen(LocationModel place, List<string> completed)
    {
        if (completed.Contains(place.Id) || GameData.Game.ActiveDestinationIds.Contains(place.Id) || !place.CanLocationSpawn())
            return false;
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
        if (WorldMapSceneController.IsInitialized)
            WorldMapSceneController.Instance.SyncCityEvents(animate: LevelLoader.CurrentScene == Scene.City);
        return true;
    }

    private void Tell(int quests, int events)
    {
        List<string> news = [];
        if (quests > 0) news.Add(quests == 1 ? "NEW_QUEST" : "NEW_QUESTS");
        if (events > 0) news.Add(events == 1 ? "NEW_EVENT" : "NEW_EVENTS");
        var message = new MessageRequest(news[0], IfWaiting(OnMessageFinished)) { Settings = { BackDisabled = true } };
        if (news.Count > 1)
        {
            message.Key = "{0}\n{1}";
            message.Arguments = news.ConvertAll(key => new MessageArgument(MessageArgumentTypes.LocalizationKey, key));
        }
        if (TravelPointController.IsInitialized) TravelPointController.Instance.HideAll();
        PersistentGameObject.Instance.Messages.DisplayMessage(message, UIGame.Instance.MessageDialog);
    }

    private void OnMessageFinished()
    {
        Status = NodeStatus.Success;
        Continue();
    }
}
