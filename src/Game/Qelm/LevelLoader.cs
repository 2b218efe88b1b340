namespace Orvik.Qelm;

/// <summary>The one place that changes the scene: it makes room, opens what the next scene needs, and puts the game into it.</summary>
public sealed partial class LevelLoader : SingletonBehaviour<LevelLoader>
{
    public const string TAG_LOG = DebugConstants.TAG_LOG_LEVEL_LOADER;

    private const float TransitionSeconds = 0.5f;

    private static Scene s_appLaunchScene;
    private static Scene s_currentScene;

    private readonly Wait _delayTransitioner = Wait.Seconds(TransitionSeconds);
    private bool _isLoading;
    private bool _loadIntroSequence;

    /// <summary>The kind of scene in which the program began.</summary>
    public static Scene AppLaunchScene => s_appLaunchScene;

    /// <summary>The kind of the current scene.</summary>
    public static Scene CurrentScene { get => s_currentScene; set => s_currentScene = value; }

    /// <summary>A second load is not refused: who can't be sure asks here first.</summary>
    public bool IsLoading => _isLoading;

    /// <summary>The quest that loads begins with its introduction.</summary>
    public bool LoadingIntroSequence { get => _loadIntroSequence; set => _loadIntroSequence = value; }

    private static PersistentGameObject Root => PersistentGameObject.Instance;

    public static void LogMessage(string message) => OrvikDebug.Log(message, TAG_LOG);

    public static void LogError(string message) => OrvikDebug.LogError(message, TAG_LOG);

    public void UnloadGameSceneSoundbanks(SerializedGame game) => SceneSounds.ReleaseQuest(game);

    /// <summary>Lets a thing that survives scene changes go with the current scene.</summary>
    public static void RemoveObjectFromDontDestroyOnLoad(SceneObject? thing)
    {
        if (thing.Exists() && thing.IsPersistent) Stage.BringIntoScene(thing);
    }

    protected override void Initialize() => s_appLaunchScene = s_currentScene = Stage.SceneName switch
    {
        "Start" => Scene.Start,
        TitleSceneName => Scene.Titlescene,
        "Act1Map" or "Act2Map" => Scene.Worldmap,
        _ => Scene.Game,
    };
}
