/*
 * Collects log lines from creation until destruction and turns a press gesture or a logged error
 * into tools shown in the hub. Both ways lead to ShowDebugContents, which builds the tabs,
 * launches the hub and then adds them. The list of tabs doubles as the state: it is null while
 * they are hidden. First frame, focus and pause end in SetApplicationActive, which filters out
 * repeats.
 */
namespace ZorvathNet.Foundation;

/// <summary>
/// What an application decides about its online services: which tools for developers there are. It owns the console,
/// and shows the tools as tabs of the hub.
/// </summary>
public class CoreApplicationDelegate : Component
{
    private const string _kModuleName = "CoreApplicationDelegate";
    private const float CornerStart = 0.8f;
    private const float GestureSeconds = 1;
    private const int GesturePresses = 5;

    /// <summary>Null for none of the tools.</summary>
    public DebugToolsParameters? debugToolsParameters;

    /// <summary>An environment variable that switches the console and its gesture on, in a program that ships without.</summary>
    public string ConsoleVariable = "";

    private bool _booted;
    private bool _isApplicationActive;
    /// <summary>
    /// Counted in Clock.RealNow and set by the first press of a series, not by the latest one.
    /// </summary>
    private double _debugToolsFirstClickStartTime;
    private int _debugToolsClickCount;
    private ConsoleContent? _consoleContent;
    private List<CommunityHubContent>? _communityHubDebugContents;

    /// <summary>Null unless the console is enabled.</summary>
    public Console? Console { get; private set; }

    public bool IsCommunityHubDebugContentDisplayed => _communityHubDebugContents != null;

    protected override void OnCreated()
    {
        // Parameters that are already set win over the variable, even with their console off,
        // because only a null is filled in.
        if (ConsoleVariable != "" && Environment.GetEnvironmentVariable(ConsoleVariable) is { Length: > 0 })
            debugToolsParameters ??= new() { enableConsole = true, useStandardActivation = true, trackKeyValueStoreUsage = true };
        if (debugToolsParameters is not { enableConsole: true }) return;
        Console = new Console(debugToolsParameters.consoleSize);
        if (debugToolsParameters.showConsoleOnError) Console.ErrorAdded += DisplayConsoleContent;
        Console.StartListening();
    }

    protected override void OnFirstFrame() => SetApplicationActive(true);

    protected override void OnUpdate()
    {
        // Lines logged by other threads become items here, so an ErrorAdded that they raise opens
        // the hub on the game's thread.
        Console?.HandleThreadedLogMessages();
        if (debugToolsParameters is { useStandardActivation: true } && Pointer.WentDown(0)) CountPress(Pointer.Position / Screen.Size);
    }

    protected override void OnFocusChanged(bool hasFocus)
    {
        ZorvLogger.Info(_kModuleName, $"Focus: {hasFocus}");
        SetApplicationActive(hasFocus);
    }

    protected override void OnPauseChanged(bool isPaused)
    {
        ZorvLogger.Info(_kModuleName, $"Pause: {isPaused}");
        SetApplicationActive(!isPaused);
    }

    /// <summary>
    /// Log.Written would otherwise keep the console referenced and filling after this component is
    /// gone.
    /// </summary>
    protected override void OnDestroyed() => Console?.StopListening();

    public void ToggleCommunityHubDebugContent()
    {
        if (IsCommunityHubDebugContentDisplayed) HideDebugContents();
        else ShowDebugContents();
    }

    public void DisplayConsoleContent()
    {
        if (Console == null) return;
        ShowDebugContents();
        // Without a launcher the call above shows nothing and _consoleContent may be null, but
        // then CommunityHub is null too and the selection is skipped.
        CoreApplication.Instance.CommunityHub?.CommunityHubLayout.SelectTabContent(_consoleContent!);
    }

    /// <summary>An application adds its own tools here.</summary>
    protected virtual void AddCommunityHubDebugContents(List<CommunityHubContent> contents) { }

    private void SetApplicationActive(bool isActive)
    {
        // Focus and pause can report the same state twice; just a real change passes. The first
        // activation logs booted:False, later ones True.
        if (isActive == _isApplicationActive) return;
        _isApplicationActive = isActive;
        if (!isActive) return;
        ZorvLogger.Info(_kModuleName, $"Set IsApplicationActive booted:{_booted}");
        _booted = true;
    }

    /// <summary>
    /// Takes the position as a fraction of the screen. Presses at 0, 0.2, 0.4, 0.6 and 0.8 seconds
    /// toggle the tools on the fifth; if the fifth comes at 1.1 instead, it counts as the first of
    /// a new series. Presses outside the corner neither count nor reset.
    /// </summary>
    private void CountPress(Vector2 place)
    {
        if (place.X <= CornerStart || place.Y <= CornerStart) return;
        // This check has to come before the next one, so that a late press also restarts the time.
        if (Clock.RealNow - _debugToolsFirstClickStartTime > GestureSeconds) _debugToolsClickCount = 0;
        if (_debugToolsClickCount == 0) _debugToolsFirstClickStartTime = Clock.RealNow;
        if (++_debugToolsClickCount < GesturePresses) return;
        _debugToolsClickCount = 0;
        ToggleCommunityHubDebugContent();
    }

    private void ShowDebugContents()
    {
        if (IsCommunityHubDebugContentDisplayed || CoreApplication.Instance.CommunityHubLauncher is not { } launcher) return;
        _communityHubDebugContents = Console == null ? [] : [_consoleContent = new ConsoleContent()];
        AddCommunityHubDebugContents(_communityHubDebugContents);
        // CommunityHub is null until the launch, so the tabs can be added only after it.
        launcher.LaunchCommunityHub();
        _communityHubDebugContents.ForEach(launcher.CommunityHub!.AddContent);
    }

    private void HideDebugContents()
    {
        if (CoreApplication.Instance.CommunityHub is { } hub) _communityHubDebugContents!.ForEach(hub.RemoveContent);
        // Cleared even when there is no hub, so that the next toggle builds new tabs.
        _communityHubDebugContents = null;
    }
}
