namespace Orvik.Qelm.Tasks.WorldMap;

/// <summary>Lets something wait for the party in the city.</summary>
public sealed class AddCityEvent : CityEventTask
{
    public override string Info => $"Add {EventText} to City";

    protected override void OnExecute()
    {
        CityEventModel? added = UserCollectionManager.GetCityEvent(_cityEventId, true);
        if (added != null)
        {
            List<SerializedCityEvent> events = GameData.Game.ActiveCityEvents;
            if (!events.Exists(waiting => waiting.ModelId == added.Id)) events.Add(new SerializedCityEvent(added.Id, 0, 0));
            if (WorldMapSceneController.IsInitialized) ShowEvents();
        }
        EndAction(added != null);
    }
}
