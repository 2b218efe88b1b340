namespace Orvik.Qelm.WorldMap;

/// <summary>The map on which the party travels between quests, and the city, which is another view of it.</summary>
public sealed partial class WorldMapSceneController : SingletonBehaviour<WorldMapSceneController>
{
    public InputController? InputSystem;
    public GameCamera? CameraWorld;
    public Act MapAct;

    /// <summary>The signs of the open destinations.</summary>
    public PrefabPool? PoolDestinationNodes;

    public SceneObject CheckFactionButton = null!;

    /// <summary>Drives the campaign between quests.</summary>
    [NotSaved] public DialogueTreeController? WorldMapDT;

    public static bool IsTraveling =>
        TravelPointController.IsInitialized && TravelPointController.Instance.CurrentTravelProcess is { IsAnimating: true };

    /// <summary>The city as a destination; there is none in the third act.</summary>
    public string? CurrentWorldMapCityID => MapAct switch
    {
        Act.ActI => DataConstants.CITY_YSKETH,
        Act.ActII => DataConstants.CITY_CITADEL,
        _ => null
    };

    /// <summary>Open once the map knows its game.</summary>
    public ShopController ShopController { get; private set; } = null!;

    public ArmoryController ArmoryController { get; private set; } = null!;

    /// <summary>Opens the city's services for the current game.</summary>
    public void InitializeCity() => (ShopController, ArmoryController) = (new ShopController(), new ArmoryController());

    public void SetState(bool isCity, bool tween, bool fromEditLoadout) => LevelLoader.CurrentScene = isCity ? Scene.City : Scene.Worldmap;

    /// <summary>Puts a quest or a story on the map.</summary>
    public void AddDestination(string destinationId, bool isCompleted) { }

    public void StartWorldMapDT()
    {
        if (WorldMapDT == null) OrvikDebug.LogError("World Map DialogueTree reference is null!");
        else WorldMapDT.Run();
    }

    /// <summary>The owned quest or story of this id.</summary>
    public IDestination? GetDestination(string modelId) => UserCollectionManager.QuestExists(modelId)
        ? UserCollectionManager.GetQuest(modelId, true)
        : UserCollectionManager.NarrativeEventExists(modelId) ? UserCollectionManager.GetNarrativeEvent(modelId, true) : null;
}
