/*
 * Adds the hub as a component beside itself and destroys it again, at most one at a time, and
 * tells listeners of both. It also holds the skin from which the hub's screens and controls take
 * their templates.
 */
namespace ZorvathNet.UserInterface;

/// <summary>Starts and stops the hub, on the object of the online services.</summary>
public sealed class CommunityHubLauncher : Component
{
    private const string _kModuleName = "CommunityHubLauncher";

    public bool autoLaunch;

    [Saved] private CommunityHubSkin? _communityHubSkin;

    public event Action? communityHubDidStart;

    public event Action? communityHubDidStop;

    /// <summary>Without one, the default is read when the hub first shows something.</summary>
    public CommunityHubSkin communityHubSkin => _communityHubSkin ??= LoadDefaultSkin();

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
        // Raised after the property is set, because listeners such as AutoLayoutRectTransform
        // reach for the new hub at once.
        communityHubDidStart?.Invoke();
    }

    public void StopCommunityHub()
    {
        if (CommunityHub == null) return;
        ZorvLogger.Debug(_kModuleName, "Stop Community Hub");
        // The hub gives back its contents and destroys its layout in its own OnDestroyed.
        CommunityHub.Destroy();
        CommunityHub = null;
        // Listeners already find CommunityHub null here.
        communityHubDidStop?.Invoke();
    }

    private static CommunityHubSkin LoadDefaultSkin()
    {
        ZorvLogger.Warning(_kModuleName, "Community Hub Skin not provided -> Fall back to default");
        return BuiltIn.Load<CommunityHubSkin>("CommunityHubDefaultSkin")!;
    }
}
