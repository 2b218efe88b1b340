namespace Orvik.Qelm.Tasks.WorldMap;

/// <summary>Something done to an event of the city.</summary>
public abstract class CityEventTask : ActionTask
{
    [Saved, DatabaseModelRefAttributeNC(typeof(CityEventModel))] private protected string _cityEventId = "";

    /// <summary>The event, for authors.</summary>
    protected string EventText => _cityEventId == "" ? "NULL" : _cityEventId;

    protected static void ShowEvents() => WorldMapSceneController.Instance.SyncCityEvents(LevelLoader.CurrentScene == Scene.City);
}
