namespace ZorvathNet;

/// <summary>Starts and stops the hub, on the object of the online services.</summary>
public sealed class CommunityHubLauncher : Component
{
    private const string _kModuleName = "CommunityHubLauncher";

    public bool autoLaunch;

    [Saved] private CommunityHubSkin? _communityHubSkin;

    public event Action? communityHubDidStart;

    public event Action? communityHubDidStop;

    /// <summary>The usual one is read only when the hub first shows something.</summary>
    public CommunityHubSkin communityHubSkin => _communityHubSkin ??= BuiltIn.Load<CommunityHubSkin>("CommunityHubDefaultSkin")!;

    public CommunityHub? CommunityHub { get; private set; }

    public bool IsCommunityHubLaunched => CommunityHub != null;

    protected override void OnFirstFrame()
    {
        if (autoLaunch) LaunchCommunityHub();
    }

    public void LaunchCommunityHub()
    {
        if (IsCommunityHubLaunched) return;
        ZorvLogger.Debug(_kModuleName, "Launch Community Hub");
        CommunityHub = Object.Add<CommunityHub>();
        communityHubDidStart?.Invoke();
    }

    public void StopCommunityHub()
    {
        if (CommunityHub == null) return;
        ZorvLogger.Debug(_kModuleName, "Stop Community Hub");
        CommunityHub.Destroy();
        CommunityHub = null;
        communityHubDidStop?.Invoke();
    }
}
