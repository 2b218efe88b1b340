namespace ZorvathNet.UserInterface;

/// <summary>
/// Watches the network and the tokens, meets requests for a level of online service, and hosts the screens of the
/// online services.
/// </summary>
public sealed class CommunityHub : Component
{
    private const string _kModuleName = "CommunityHub";

    private readonly Dictionary<Type, RequiredOnlineStatus> _requiredOnlineStatuses = [];
    private readonly List<CommunityHubContent> _communityHubContents = [];
    private readonly List<LayoutRect> _transformsToAutoLayout = [];
    private CommunityHubLayout? _layout;
    private User? _userDetails;

    public event Action<bool>? networkReachabilityDidChange;

    public event Action<bool>? publicScopeTokenDidChange;

    public event Action<bool>? privateScopeTokenDidChange;

    public event Action<User?>? UserDetailsDidChange;

    /// <summary>Tells the lower left and the upper right corner of what is left to the game, in parts of the window.</summary>
    public event Action<Vector2, Vector2>? layoutDidChange;

    /// <summary>Made when it is first needed: most runs show nothing here.</summary>
    public CommunityHubLayout CommunityHubLayout =>
        _layout ??= BuiltIn.Load<SceneObject>("CustomCommunityHubLayout")!.Copy(Object).Get<CommunityHubLayout>()!;

    public IReadOnlyList<LayoutRect> TransformsToAutoLayout => _transformsToAutoLayout;

    /// <summary>False without a service to reach.</summary>
    public bool IsNetworkReachable { get; private set; }

    public bool HasPublicScopeToken { get; private set; }

    /// <summary>As of this frame's update, not live: whoever hears of a sign-out still finds it true, and relies on that.</summary>
    public bool HasPrivateScopeToken { get; private set; }

    public IReadOnlyList<CommunityHubContent> CommunityHubContents => _communityHubContents;

    public List<Type> RequiredOnlineStatuses => [.. _requiredOnlineStatuses.Keys];

    protected override void OnCreated()
    {
        Register(new NoOnlineConnectionStatus());
        Register(new InternetConnectionStatus());
        Register(new InternetConnectionWithPublicScopeTokenStatus());
        Register(new InternetConnectionWithPrivateScopeTokenOptionalStatus());
        Register(new InternetConnectionWithPrivateScopeTokenRequiredStatus());
    }

    protected override void OnEnabled() => Poll();

    protected override void OnUpdate() => Poll();

    protected override void OnDestroyed()
    {
        RemoveAllContent();
        _layout?.Object.Destroy();
    }

    /// <summary>Calls exactly one of the two, at once or later.</summary>
    /// <param name="silentFailure">Fails rather than opens the sign-in screens.</param>
    public void RequireOnlineStatus(Type requirement, Action? onSuccess, Action? onFailure, bool silentFailure = false)
    {
        ZorvLogger.Debug(_kModuleName, $"Require Online Status: {requirement.Name}");
        RequiredOnlineStatusForType(requirement).MeetRequirements(onSuccess, onFailure, silentFailure);
    }

    public RequiredOnlineStatus RequiredOnlineStatusForType(Type requirement) => _requiredOnlineStatuses[requirement];

    public void AddContent(CommunityHubContent content)
    {
        if (_communityHubContents.Contains(content))
        {
            ZorvLogger.Warning(_kModuleName, $"Content already displayed: {content}");
            return;
        }
        _communityHubContents.Add(content);
        content.Start();
        CommunityHubLayout.UpdateLayout();
    }

    public void RemoveContent(CommunityHubContent content)
    {
        if (!_communityHubContents.Contains(content))
        {
            ZorvLogger.Warning(_kModuleName, $"Can't remove displayed content: {content}");
            return;
        }
        content.Stop();
        content.DisposeDisplayedContent();
        _communityHubContents.Remove(content);
        if (!IsDestroyed) _layout.OrNone()?.UpdateLayout();
    }

    public void RemoveAllContent()
    {
        foreach (CommunityHubContent content in _communityHubContents.ToArray()) RemoveContent(content);
    }

    /// <summary>Keeps a rectangle inside what the hub leaves to the game.</summary>
    public void AddTransformToAutoLayout(LayoutRect rect)
    {
        if (!_transformsToAutoLayout.Contains(rect)) _transformsToAutoLayout.Add(rect);
        _layout?.UpdateLayout();
    }

    public void RemoveTransformToAutoLayout(LayoutRect rect) => _transformsToAutoLayout.Remove(rect);

    internal void CallLayoutDidChangeEvent(Vector2 upperRight) => layoutDidChange?.Invoke(Vector2.Zero, upperRight);

    private void Register(RequiredOnlineStatus status)
    {
        ZorvLogger.Debug(_kModuleName, $"Register Online Status: {status.GetType().Name}");
        _requiredOnlineStatuses.Add(status.GetType(), status);
    }

    private void Poll()
    {
        OAuthGate gate = CoreApplication.Instance.OAuthGate;
        if (IsNetworkReachable != (CoreApplication.IsServiceSet && WebChecker.IsNetworkReachable))
        {
            IsNetworkReachable = !IsNetworkReachable;
            networkReachabilityDidChange?.Invoke(IsNetworkReachable);
        }
        if (HasPublicScopeToken != gate.HasPublicToken)
        {
            HasPublicScopeToken = !HasPublicScopeToken;
            publicScopeTokenDidChange?.Invoke(HasPublicScopeToken);
        }
        if (HasPrivateScopeToken != gate.HasPrivateToken)
        {
            HasPrivateScopeToken = !HasPrivateScopeToken;
            privateScopeTokenDidChange?.Invoke(HasPrivateScopeToken);
        }
        if (!ReferenceEquals(_userDetails, gate.UserDetails))
        {
            _userDetails = gate.UserDetails;
            UserDetailsDidChange?.Invoke(_userDetails);
        }
    }
}
