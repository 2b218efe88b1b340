namespace Orvik.Qelm.WorldMap;

/// <summary>The map on which the party travels between quests, and the city, which is another view of it.</summary>
public sealed partial class WorldMapSceneController : SingletonBehaviour<WorldMapSceneController>
{
    public InputController? InputSystem;
    public GameCamera? CameraWorld;
    public MapViews? Views;
    public Act MapAct;
    public WorldMapVisual? MapVisual;
    public SceneObject?[] WarTornLandVariants = [];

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

    public bool IsCityVisible { get; private set; }

    /// <summary>No story runs and nothing changes on the screen: only then may the players begin something.</summary>
    public bool IsAtRest => !Stack.IsProcessing && !UIGame.Instance.IsMessageOpen && Views is not { IsSwitching: true }
        && !(LevelLoader.IsInitialized && LevelLoader.Instance.IsLoading);

    private static ProcessingStack Stack => PersistentGameObject.Instance.ProcessStack;

    /// <summary>For a step of a tree that needs the map: null, with a warning, where the tree runs in a quest.</summary>
    public static WorldMapSceneController? FindFor(object step)
    {
        if (!IsInitialized) OrvikDebug.LogWarning($"{step.GetType().Name} needs the world map, and does nothing here.");
        return IsInitialized ? Instance : null;
    }

    /// <summary>Shows the city or the land around it.</summary>
    /// <param name="fromEditLoadout">The party that is about to set out only looks into the armory, and stays together.</param>
    public void SetState(bool isCity, bool tween, bool fromEditLoadout)
    {
        IsCityVisible = isCity;
        LevelLoader.CurrentScene = isCity ? Scene.City : Scene.Worldmap;
        if (isCity && !fromEditLoadout)
        {
            GameData.Current?.ClearActivePlayers();
            ResetCurrentDestinationNode();
        }
        if (isCity) SyncCityEvents(animate: false);
        Views?.Switch(isCity, tween, fromEditLoadout);
        AudioController audio = PersistentGameObject.Instance.Audio;
        if (isCity) audio.PlayTownMusicByAct();
        else audio.PlayWorldmapMusicByAct();
    }

    public void StartWorldMapDT()
    {
        if (WorldMapDT == null)
        {
            OrvikDebug.LogError("World Map DialogueTree reference is null!");
            return;
        }
        SerializedGame game = GameData.Game;
        RememberCityAsLocation();
        WorldMapDT.Blackboard?.SetValue("CurDestId", game.CurrentDestinationId);
        if (game.CurrentDestinationId == "")
        {
            game.CurrentDestinationId = CurrentWorldMapCityID ?? "";
            Save();
        }
        else if (GetDestination(game.CurrentDestinationId) is { } destination) AddDestination(destination);
        WorldMapDT.Run();
    }

    /// <summary>For the end of another tree, which must have left the stack first.</summary>
    /// <param name="saveGame">Saves once everything that follows from it has been told.</param>
    public void DelayStartWorldMapDT(bool saveGame) => Start(DelayedStartRoutine(saveGame));

    /// <summary>Lets the players move the camera, or keeps them from it.</summary>
    public void EnableMapInput(bool isEnabled)
    {
        if (InputSystem.Exists()) InputSystem.EnableInputs = isEnabled;
    }

    protected override void Initialize()
    {
        LoadWorldSetup();
        LoadFactionSetup();
        if (TravelPointController.IsInitialized) TravelPointController.Instance.HideAll();
        OrvikTools.Randomize(CityNodes);
        if (InputSystem != null) (InputSystem.InputCamera, InputSystem.OrbitInputEnabled) = (CameraWorld, false);
        if (UndoController.IsInitialized) UndoController.Instance.UndoFinished += OnUndoFinished;
        RememberCityAsLocation();
    }

    protected override void Shutdown()
    {
        if (UndoController.IsInitialized) UndoController.Instance.UndoFinished -= OnUndoFinished;
        if (PersistentGameObject.IsInitialized) Stack.ProcessStackEmpty -= OnSaveActivatedFromDelayStartWorldMapDT;
    }

    private static void RememberCityAsLocation() => GameData.Current?.StoryData.LastKnownLocation = GameData.Game.CurrentAct switch
    {
        Act.ActI => UIConstants.LOCATION_TOWN_01,
        Act.ActII => UIConstants.LOCATION_ACT2_TOWN_10,
        _ => ""
    };

    private void LoadWorldSetup()
    {
        SerializedWorldSetup? land = GameData.Current?.WorldSetup;
        MapVisual?.LoadMapSetup(land?.mistland ?? 0, land?.burntland ?? false);
    }

    private IEnumerator DelayedStartRoutine(bool saveGame)
    {
        yield return Wait.EndOfFrame;
        StartWorldMapDT();
        if (!saveGame) yield break;
        Stack.ProcessStackEmpty -= OnSaveActivatedFromDelayStartWorldMapDT;
        Stack.ProcessStackEmpty += OnSaveActivatedFromDelayStartWorldMapDT;
    }

    private void OnSaveActivatedFromDelayStartWorldMapDT()
    {
        Stack.ProcessStackEmpty -= OnSaveActivatedFromDelayStartWorldMapDT;
        Save();
    }

    private void Save()
    {
        if (SaveLoadController.IsInitialized) Start(SaveLoadController.Instance.SaveInTurnRoutine());
    }

    private void OnUndoFinished()
    {
        // Events begin with a question, so Back can lead out of a story here.
        UIStoryMessageDialog story = UIGame.Instance.StoryMessageDialog;
        if (story.IsVisible && !PersistentGameObject.Instance.StoryMessages.IsShowingMessage) story.Hide();
        if (!Stack.IsProcessing && !IsCityVisible) CallOffJourney();
    }

    private void CallOffJourney()
    {
        GameData.Game.QuestId = "";
        RememberCityAsLocation();
        SetDestinationsVisiblity(true);
        EnableMapInput(true);
    }
}
