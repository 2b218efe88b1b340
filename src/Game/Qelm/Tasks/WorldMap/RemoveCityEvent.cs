namespace Orvik.Qelm.Tasks.WorldMap;

/// <summary>Ends the wait of something in the city.</summary>
public sealed class RemoveCityEvent : CityEventTask
{
    public override string Info => $"Remove {EventText} from City";

    protected override void OnExecute()
    {
        List<SerializedCityEvent> events = GameData.Game.ActiveCityEvents;
        int index = events.FindIndex(waiting => waiting.ModelId == _cityEventId);
        if (index >= 0) events.RemoveAt(index);
        bool isGone = true;
        if (WorldMapSceneController.IsInitialized)
        {
            isGone = WorldMapSceneController.Instance.RemoveCityEvent(_cityEventId);
            if (!isGone) OrvikDebug.LogWarning("Unable to find destination with Id: " + _cityEventId);
            ShowEvents();
        }
        EndAction(isGone);
    }
}
