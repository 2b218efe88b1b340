namespace Orvik.Qelm.WorldMap;

// What the story changes in the city.
public sealed partial class WorldMapSceneController
{
    private const float SamePlace = 1e-10f;

    /// <summary>Where events can wait.</summary>
    public CityNode[] CityNodes = [];

    /// <summary>Where the city can build.</summary>
    public SceneObject?[] BuildingSlots = [];

    /// <summary>What can be built there: two buildings for each place.</summary>
    public SceneObject?[] BuildingsVariants = [];

    /// <summary>The name of each building slot.</summary>
    public Label?[] BuildingSlotText = [];

    public SceneObject? BuildingVisEffect;

    /// <summary>Tells what the factions think of the party, once these events are behind it.</summary>
    public SceneObject? CheckFactionButton;

    [DatabaseModelRef(typeof(CityEventModel))] public string[] CheckFactionRequiredCityEventIds = [];

    /// <summary>Open once the map knows its game.</summary>
    public ShopController ShopController { get; private set; } = null!;

    public ArmoryController ArmoryController { get; private set; } = null!;

    /// <summary>Opens the city's services for the current game.</summary>
    public void InitializeCity()
    {
        // A game that was saved as the party set out begins before that again.
        GameData.Game.QuestId = "";
        (ShopController, ArmoryController) = (new ShopController(), new ArmoryController());
    }

    /// <summary>Puts into the game what its shop and armory hold, for players who save while they are inside.</summary>
    public void SaveCity()
    {
        ShopController?.SaveShopData();
        ArmoryController?.KeepWeapons();
    }

    /// <summary>Gives every event of the city a place, which it keeps from then on.</summary>
    public void SyncCityEvents(bool animate)
    {
        Dictionary<CityNode, string> taken = [];
        List<SerializedCityEvent> events = GameData.Current?.ActiveCityEvents ?? [];
        foreach (SerializedCityEvent waiting in events.OrderBy(IsNew))
        {
            CityNode? slot = Array.Find(CityNodes, node => IsNew(waiting)
                ? !taken.ContainsKey(node)
                : Vector2.DistanceSquared(node.Place, waiting.Position) < SamePlace);
            if (slot != null) (taken[slot], waiting.Position) = (waiting.ModelId, slot.Place);
        }
        foreach (CityNode node in CityNodes)
        {
            node.CityEventId = taken.GetValueOrDefault(node);
            node.SetVisibility(node.CityEventId != null, animate);
        }

        static bool IsNew(SerializedCityEvent waiting) => waiting.Position.LengthSquared() < SamePlace;
    }

    /// <summary>Frees the place of an event. False when it had none.</summary>
    public bool RemoveCityEvent(string cityEventId)
    {
        CityNode? slot = Array.Find(CityNodes, node => node.CityEventId == cityEventId);
        slot?.Vacate();
        return slot != null;
    }

    /// <summary>Null when every place has an event.</summary>
    public CityNode? GetRandomCityNode() => OrvikTools.GetRandomElement(CityNodes.Where(node => node.CityEventId == null).ToList());

    public void ShowFactionButton(bool isShown)
    {
        if (CheckFactionButton.Exists()) CheckFactionButton.IsSwitchedOn = isShown;
    }

    private void LoadFactionSetup() => ShowFactionButton(
        GameData.Current is not { } game || Array.TrueForAll(CheckFactionRequiredCityEventIds, game.CompletedCityEventIds.Contains));
}
