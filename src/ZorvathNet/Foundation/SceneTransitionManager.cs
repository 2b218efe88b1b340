namespace ZorvathNet.Foundation;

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

    /// <summary>The scenes that are being read; false for those that have to wait once they are.</summary>
    private readonly Dictionary<string, bool> _loadingOperations = [];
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
        if (_fadingDirection == -1 && Overlay.Alpha <= 0) EndTransition();
        else if (_fadingDirection == 1 && Overlay.Alpha >= 1)
        {
            PauseFade();
            FinishLoadingScene(_nextSceneName);
        }
        // A scene that can't be read is no reason to leave the player behind a curtain.
        else if (_fadingDirection == 0 && !_loadingOperations.ContainsKey(_nextSceneName)) StartFadeIn();
    }

    public bool IsCurrentScene(string name) => Stage.SceneName == name;

    /// <summary>The scene then waits for <see cref="DisplayScene"/> or <see cref="FinishLoadingScene"/>.</summary>
    public void PreLoadScene(string name)
    {
        if (IsTransitioning) ZorvLogger.Warning(_debugModuleName, "Pre loading a scene during a transition is not supported");
        else Start(LoadScene(name, allowActivation: false));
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
        if (!isThere) Start(LoadScene(name, allowActivation: false));
        if (IsInstantTransition)
        {
            StopFade();
            FinishLoadingScene(name);
        }
        else StartFadeOut();
    }

    /// <summary>Reads a scene beside the game and then puts it in the place of the current one.</summary>
    /// <param name="allowActivation">False to hold it until <see cref="FinishLoadingScene"/>.</param>
    public IEnumerator LoadScene(string name, bool allowActivation)
    {
        if (!_loadingOperations.TryAdd(name, allowActivation)) yield break;
        ZorvLogger.Debug(_debugModuleName, $"Will load scene: {name}");
        SceneWillLoad?.Invoke(name);
        Pack scenes = Scenes;
        Task<List<SceneObject>?> reading = Task.Run(() => scenes.ReadScene(name));
        while (!reading.IsCompleted || !_loadingOperations[name]) yield return null;

        _loadingOperations.Remove(name);
        if (reading.Exception != null) ZorvLogger.LogException(reading.Exception, _debugModuleName, ZorvLogger.Severity.Error);
        if (reading is { IsCompletedSuccessfully: true, Result: { } roots })
        {
            ZorvLogger.Debug(_debugModuleName, $"Did load scene: {name}");
            SceneDidLoad?.Invoke(name);
            SetSceneActive(name, roots);
        }
        else ZorvLogger.Error(_debugModuleName, "Scene not found during loading");
    }

    /// <summary>Lets a held scene take its place as soon as it has been read.</summary>
    public void FinishLoadingScene(string name)
    {
        ZorvLogger.Debug(_debugModuleName, $"Finish loading scene: {name}");
        if (_loadingOperations.ContainsKey(name)) _loadingOperations[name] = true;
    }

    public void SetSceneActive(string name, List<SceneObject> roots)
    {
        string left = Stage.SceneName;
        ZorvLogger.Debug(_debugModuleName, $"Set scene active: {name}");
        ZorvLogger.Debug(_debugModuleName, $"Will unload scene: {left}");
        SceneWillUnload?.Invoke(left);
        Stage.Replace(name, roots);
        ZorvLogger.Debug(_debugModuleName, $"Did unload scene: {left}");
        SceneDidUnload?.Invoke(left);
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

    private Image MakeOverlay()
    {
        var cover = new SceneObject("Scene Transition", new LayoutRect());
        cover.Add(new Canvas()).SortOrder = OverEverything;
        Image image = cover.Add<Image>();
        image.Color = fadingColor.WithAlpha(0);
        cover.Persist();
        return image;
    }
}
