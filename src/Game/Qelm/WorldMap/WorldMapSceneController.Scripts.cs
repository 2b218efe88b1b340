namespace Orvik.Qelm.WorldMap;

// What the story changes on the map and in the city. There are no places on either yet.
public sealed partial class WorldMapSceneController
{
    /// <summary>Where the city can build.</summary>
    public SceneObject?[] BuildingSlots = [];

    /// <summary>What can be built there: two buildings for each place.</summary>
    public SceneObject?[] BuildingsVariants = [];

    public SceneObject?[] WarTornLandVariants = [];

    /// <summary>The name of each building slot.</summary>
    public Label?[] BuildingSlotText = [];

    public SceneObject? BuildingVisEffect;

    /// <summary>Takes a quest or a story off the map. False when it wasn't there.</summary>
    public bool RemoveDestination(string destinationId) => GetDestination(destinationId) != null;

    /// <summary>Clears the map for a journey.</summary>
    public void HideAllDestinations() { }

    /// <summary>Gives every event of the city its place.</summary>
    public void SyncCityEvents(bool animate) { }

    /// <summary>Frees the place of an event. False when it had none.</summary>
    public bool RemoveCityEvent(string cityEventId) => false;
}
