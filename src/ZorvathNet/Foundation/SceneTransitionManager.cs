namespace ZorvathNet;

/// <summary>
/// Changes the scene behind a fade, and takes no input meanwhile. The next scene is built beside the game and held
/// until the screen is covered.
/// </summary>
public sealed class SceneTransitionManager : Component
{
    public enum TransitionType
    {
        None = 0,
        FadeOut = 1,
        FadeIn = 2,
        FadeOutIn = 3,
    }

    private const string _debugModuleName = "SceneTransitionManager";
    private const int OverEverything = 1000;

    public Color fadingColor = Color.Black;

    private readonly Dictionary<string, Task<List<SceneObject>?>> _loadingOperations = [];

    public event Action<string>? SceneWillLoad;

    public event Action<string>? SceneDidLoad;

    public event Action<string>? SceneWillUnload;

    public event Action<string>? SceneDidUnload;

    /// <summary>Where the scenes come from; by default the program's own pack.</summary>
    public Pack Scenes { get => field ?? BuiltIn.Pack; set; }

    public bool IsTransitioning => Overlay != null;

    /// <summary>Covers the screen while a transition runs.</summary>
    public Image? Overlay { get; private set; }

    public bool IsCurrentScene(string name) => Stage.SceneName == name;

    public void PreLoadScene(string name)
    {
        if (IsTransitioning) ZorvLogger.Warning(_debugModuleName, "Pre loading a scene during a transition is not supported");
        else LoadScene(name);
    }

    /// <param name="duration">Seconds for all fading together.</param>
    /// <param name="forceReload">Begins the current scene anew, if that is the one asked for.</param>
    public void DisplayScene(string name, TransitionType type, float duration, bool forceReload = false)
    {
        if (IsTransitioning)
        {
            ZorvLogger.Warning(_debugModuleName, "Displaying a scene during a transition is not supported");
            return;
        }
        bool isThere = IsCurrentScene(name) && !forceReload;
        string state = isThere ? "Already Loaded" : _loadingOperations.ContainsKey(name) ? "Loading" : "Not Loaded";
        ZorvLogger.Debug(_debugModuleName, $"DisplayScene: {name} [{state}]",
            new() { ["type"] = type, ["duration"] = duration, ["isInstant"] = type == TransitionType.None });
        if (!isThere) LoadScene(name);
        Start(TransitionRoutine(isThere ? null : name, type, type == TransitionType.FadeOutIn ? duration / 2 : duration));
    }

    private void LoadScene(string name)
    {
        if (_loadingOperations.ContainsKey(name)) return;
        ZorvLogger.Debug(_debugModuleName, $"Will load scene: {name}");
        SceneWillLoad?.Invoke(name);
        Pack scenes = Scenes;
        _loadingOperations[name] = Task.Run(() => scenes.ReadScene(name));
    }

    private IEnumerator TransitionRoutine(string? nextScene, TransitionType type, float fadeSeconds)
    {
        UINavigationManager input = CoreApplication.Instance.UINavigationManager;
        input.BeginIgnoringInteractionEvents(_debugModuleName);
        Overlay = MakeOverlay(alpha: type == TransitionType.FadeIn ? 1 : 0);
        try
        {
            if (type is TransitionType.FadeOut or TransitionType.FadeOutIn) yield return FadeRoutine(Overlay, 1, fadeSeconds);
            if (nextScene != null) yield return FinishLoadingScene(nextScene);
            if (type is TransitionType.FadeIn or TransitionType.FadeOutIn) yield return FadeRoutine(Overlay, 0, fadeSeconds);
        }
        finally
        {
            Overlay.Object.Root.Destroy();
            Overlay = null;
            input.EndIgnoringInteractionEvents(_debugModuleName);
        }
    }

    private Image MakeOverlay(float alpha)
    {
        var cover = new SceneObject("Scene Transition", new LayoutRect());
        cover.Add(new Canvas()).SortOrder = OverEverything;
        Image image = cover.Add<Image>();
        image.Color = fadingColor.WithAlpha(alpha);
        cover.Persist();
        return image;
    }

    private static IEnumerator FadeRoutine(Image overlay, float to, float seconds)
    {
        for (float time = 0; time < seconds; time += Clock.FrameTime)
        {
            overlay.Alpha = float.Lerp(1 - to, to, time / seconds);
            yield return Wait.Frame;
        }
        overlay.Alpha = to;
    }

    private IEnumerator FinishLoadingScene(string name)
    {
        ZorvLogger.Debug(_debugModuleName, $"Finish loading scene: {name}");
        _loadingOperations.Remove(name, out Task<List<SceneObject>?>? loading);
        yield return loading;
        if (loading!.Result is not { } roots)
        {
            ZorvLogger.Error(_debugModuleName, "Scene not found during loading");
            yield break;
        }
        ZorvLogger.Debug(_debugModuleName, $"Did load scene: {name}");
        SceneDidLoad?.Invoke(name);
        SetSceneActive(name, roots);
    }

    private void SetSceneActive(string name, List<SceneObject> roots)
    {
        string left = Stage.SceneName;
        ZorvLogger.Debug(_debugModuleName, $"Set scene active: {name}");
        ZorvLogger.Debug(_debugModuleName, $"Will unload scene: {left}");
        SceneWillUnload?.Invoke(left);
        Stage.Replace(name, roots);
        ZorvLogger.Debug(_debugModuleName, $"Did unload scene: {left}");
        SceneDidUnload?.Invoke(left);
    }
}
