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
    private TransitionType _transitionType;
    private string _nextSceneName = "";

    /// <summary>How much the opacity of the overlay changes in a second.</summary>
    private float _transitionSpeed;

    /// <summary>1 while the screen is being covered, -1 while it is being uncovered, 0 while the next scene is awaited.</summary>
    private int _fadingDirection;

    public event Action<string>? SceneWillLoad;

    public event Action<string>? SceneDidLoad;

    public event Action<string>? SceneWillUnload;

    public event Action<string>? SceneDidUnload;

    /// <summary>Where the scenes come from; by default the program's own pack.</summary>
    public Pack Scenes { get => field ?? BuiltIn.Pack; set; }

    public bool IsTransitioning => Overlay != null;

    /// <summary>Nothing covers the change of scenes.</summary>
    public bool IsInstantTransition => IsTransitioning && _transitionType == TransitionType.None;

    /// <summary>Covers the screen while a transition runs.</summary>
    public Image? Overlay { get; private set; }

    protected override void OnUpdate()
    {
        if (Overlay == null) return;
        Overlay.Alpha = Numbers.Clamp(Overlay.Alpha + _fadingDirection * _transitionSpeed * Clock.FrameTime, 0, 1);
        if (_fadingDirection == 0) AwaitScene();
        else if (_fadingDirection == 1 && Overlay.Alpha >= 1) PauseFade();
        else if (_fadingDirection == -1 && Overlay.Alpha <= 0) EndTransition();
    }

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
        (_nextSceneName, _transitionType) = (name, type);
        // A fade without a duration is over in one frame. Infinity times a frame of no length would be no number.
        _transitionSpeed = duration <= 0 ? float.MaxValue : (type == TransitionType.FadeOutIn ? 2 : 1) / duration;
        BeginTransition();
        ZorvLogger.Debug(_debugModuleName, $"DisplayScene: {name} [{state}]",
            new() { ["type"] = type, ["duration"] = duration, ["isInstant"] = IsInstantTransition });
        if (!isThere) LoadScene(name);
        if (IsInstantTransition) StopFade();
        else StartFadeOut();
    }

    /// <summary>Covers the screen, slowly if this transition fades out.</summary>
    public void StartFadeOut() => Fade(from: _transitionType is TransitionType.FadeOut or TransitionType.FadeOutIn ? 0 : 1, 1);

    /// <summary>Uncovers it, slowly if this transition fades in.</summary>
    public void StartFadeIn() => Fade(from: _transitionType is TransitionType.FadeIn or TransitionType.FadeOutIn ? 1 : 0, -1);

    /// <summary>Covers the screen at once, until the next scene is there.</summary>
    public void PauseFade() => Fade(from: 1, 0);

    /// <summary>Uncovers it at once. The scene still changes.</summary>
    public void StopFade() => Fade(from: 0, 0);

    private void Fade(float from, int direction)
    {
        Overlay?.Alpha = from;
        _fadingDirection = direction;
    }

    private void LoadScene(string name)
    {
        if (_loadingOperations.ContainsKey(name)) return;
        ZorvLogger.Debug(_debugModuleName, $"Will load scene: {name}");
        SceneWillLoad?.Invoke(name);
        Pack scenes = Scenes;
        _loadingOperations[name] = Task.Run(() => scenes.ReadScene(name));
    }

    private void BeginTransition()
    {
        CoreApplication.Instance.UINavigationManager.BeginIgnoringInteractionEvents(_debugModuleName);
        Overlay = MakeOverlay();
    }

    private void EndTransition()
    {
        Overlay!.Object.Root.Destroy();
        Overlay = null;
        CoreApplication.Instance.UINavigationManager.EndIgnoringInteractionEvents(_debugModuleName);
    }

    private void AwaitScene()
    {
        if (!_loadingOperations.TryGetValue(_nextSceneName, out Task<List<SceneObject>?>? loading)) StartFadeIn();
        else if (loading.IsCompleted) FinishLoadingScene(_nextSceneName, loading);
    }

    private Image MakeOverlay()
    {
        var cover = new SceneObject("Scene Transition", new LayoutRect());
        cover.Add(new Canvas()).SortOrder = OverEverything;
        Image image = cover.Add<Image>();
        image.Color = fadingColor.WithAlpha(0);
        cover.Persist();
        return image;
    }

    /// <summary>A scene that can't be read is no reason to leave the player behind a curtain.</summary>
    private void FinishLoadingScene(string name, Task<List<SceneObject>?> loading)
    {
        ZorvLogger.Debug(_debugModuleName, $"Finish loading scene: {name}");
        _loadingOperations.Remove(name);
        if (loading.Exception != null) ZorvLogger.LogException(loading.Exception, _debugModuleName, ZorvLogger.Severity.Error);
        if (!loading.IsCompletedSuccessfully || loading.Result is not { } roots)
        {
            ZorvLogger.Error(_debugModuleName, "Scene not found during loading");
            return;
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
