namespace ZorvathNet.Foundation;

/// <summary>
/// The root of the online services. Every scene may bring one; the first stays for the whole run of the program, and
/// later ones remove themselves.
/// </summary>
public class CoreApplication : Component
{
    /// <summary>The cloud's credentials last an hour.</summary>
    public const float SESSION_TOKEN_EXPIRATION_TIME = 3300;

    private const string _kModuleName = "CoreApplication";

    // Part of the pass phrase of the stored sign-in: another value signs every player out.
    private const string EngineVersion = "1.0";
    private const string EngineName = "RendmarkEngine";

    private static CoreApplication? _instance;

    public NetworkParameters? NetworkParameters;

    /// <summary>An environment variable that can name a JSON file with settings to lay over the network parameters.</summary>
    public string SettingsVariable = "";

    /// <summary>Every account that signs in gets this feature.</summary>
    public OnlineFeature ApplicationBaseOnlineFeature = new();

    public List<LocalizationManager.Language> supportedLanguages = [LocalizationManager.DefaultLanguage];

    [Saved] private InterfaceSkin? _interfaceSkin;

    private float _sessionTokenTimer;
    private bool _hadPrivateToken;

    /// <summary>Where it may be missing, ask <see cref="HasInstance"/> first: then this is null, and logs an error.</summary>
    public static CoreApplication Instance
    {
        get
        {
            if (!HasInstance) ZorvLogger.Error(_kModuleName, "Missing CoreApplication Instance");
            return _instance.OrNone()!;
        }
    }

    public static bool HasInstance => _instance.Exists();

    /// <summary>False as the program ships: then nobody is asked to sign in, and no connection is opened.</summary>
    public static bool IsServiceSet => HasInstance && Instance.NetworkParameters is { IsSet: true };

    public static bool IsQuitting => Application.IsQuitting;

    public static bool IsMainThreadWithInstance => HasInstance && Instance.IsMainThread;

    public bool IsMainThread => MainThread.IsCurrent;

    public CoreApplicationDelegate? CoreApplicationDelegate { get; private set; }

    public SceneTransitionManager? SceneTransitionManager { get; private set; }

    public EventManager? EventManager { get; private set; }

    public UINavigationManager UINavigationManager { get; private set; } = null!;

    public AvatarManager? AvatarManager { get; private set; }

    /// <summary>The usual one is read only when the first pop-up opens: most runs have none.</summary>
    public InterfaceSkin InterfaceSkin => _interfaceSkin ??= LoadDefaultSkin();

    public CommunityHubLauncher? CommunityHubLauncher { get; private set; }

    /// <summary>Null until the hub is launched.</summary>
    public CommunityHub? CommunityHub => CommunityHubLauncher?.CommunityHub;

    public OAuthGate OAuthGate { get; private set; } = null!;

    public LocalizationManager LocalizationManager { get; private set; } = null!;

    public Preferences Preferences { get; private set; } = null!;

    /// <summary>The way to the player's files in the cloud; null until somebody has signed in.</summary>
    public AWSConfiguration? AWSConfiguration { get; private set; }

    private static string ProductName => ProgramFacts.ProductName.Replace(" ", "");

    public static string GetUserAgent() =>
        $"{ProductName}/{ProgramFacts.Version} {ProgramFacts.SystemName}/{Environment.OSVersion.Platform}-{Environment.OSVersion.Version} "
        + $"{EngineName}/{EngineVersion}";

    public static string GetUserAgentLite() => $"{ProductName} {EngineName}/{EngineVersion} SDK/{SDKVersionManager.Version}";

    /// <summary>Names the program, the system and the versions of engine and services, but not the program's version.</summary>
    public static string GetSimplifiedUserAgent() =>
        $"{ProductName}/{ProgramFacts.SystemName}/{EngineName}_{EngineVersion}/ZorvathNetLite_{SDKVersionManager.Version}";

    /// <summary>
    /// Starts a routine from any thread. Away from the game's thread it runs to its end at once, without waiting for
    /// anything, unless the game's thread is asked for.
    /// </summary>
    public static void ExecuteCoroutine(IEnumerator action, bool preferablyOnMainThread = false)
    {
        if (IsMainThreadWithInstance) Instance.Start(action);
        else if (preferablyOnMainThread && HasInstance && Instance.EventManager is { } queue)
            queue.QueueEvent(() => Instance.Start(action));
        else AsyncCoroutine.RunToEnd(action);
    }

    protected override void OnCreated()
    {
        if (HasInstance)
        {
            Object.Destroy();
            return;
        }
        Object.Persist();
        _Initialize();
    }

    protected override void OnFirstFrame() => LocalizationManager.Init();

    protected override void OnUpdate()
    {
        Preferences.UpdateInterfaceOrientation();
        if (AWSConfiguration == null) return;
        _sessionTokenTimer += Clock.FrameTime;

        // No file reaches the cloud while the player's token is expired, so its end makes the renewal due too.
        bool hasPrivateToken = OAuthGate.HasPrivateToken;
        if (_hadPrivateToken && !hasPrivateToken && OAuthGate.UserDetails != null) _sessionTokenTimer = float.PositiveInfinity;
        _hadPrivateToken = hasPrivateToken;
        if (_sessionTokenTimer > SESSION_TOKEN_EXPIRATION_TIME && GameHooks.IsCloudSaveIdle?.Invoke() == true) RefreshAWS();
    }

    protected override void OnApplicationQuit()
    {
        if (_instance == this) KeyValueStore.ResetInstance();
    }

    protected override void OnPauseChanged(bool isPaused)
    {
        if (!isPaused) AvatarManager?.ClearCache();
    }

    public void InitAWS(int userId)
    {
        AWSConfiguration = new AWSConfiguration();
        AWSConfiguration.Init(userId);
        _sessionTokenTimer = 0;
    }

    /// <summary>
    /// For those who need the cloud now: what has failed at the sign-in or at a renewal may work by now. True when
    /// something had failed, and is tried again.
    /// </summary>
    public bool ReconnectAWS()
    {
        if (!OAuthGate.HasPrivateToken || AWSConfiguration is { IsOver: false }) return false;
        if (OAuthGate.UserDetails == null) OAuthGate.UpdateUserDetails(InitForUser, checkEmailValidity: false);
        else InitForUser();
        return true;

        void InitForUser()
        {
            if (OAuthGate.UserDetails is { } user) InitAWS(user.UserId);
        }
    }

    /// <summary>Gets new credentials for the cloud. One that fails is tried again by the next sync, or when the next is due.</summary>
    public void RefreshAWS()
    {
        if (AWSConfiguration == null)
        {
            Log.Error("AWS Configuration is not initialized! Could not refresh AWS Cognito session token.");
            return;
        }
        DisposeAWS();
        if (OAuthGate.UserDetails is not { } user)
        {
            Log.Error("No 'UserDetails' set in OauthGate! Could not refresh AWS Cognito session token.");
            return;
        }
        // A new token brings a new configuration by itself.
        if (OAuthGate.HasPrivateToken) InitAWS(user.UserId);
        else OAuthGate.GetPrivateAccessToken(silentFailure: true, null);
        Log.Warning("Re-initializing AWS configuration to get a new Cognito session token before the current one expires!");
    }

    public void DisposeAWS()
    {
        AWSConfiguration?.Dispose();
        _sessionTokenTimer = 0;
    }

    private void _Initialize()
    {
        var versions = new Dictionary<string, object?> { ["SDK Version"] = SDKVersionManager.Version };
        ZorvLogger.Info(_kModuleName, "Initialization", versions);
        _instance = this;
        CoreApplicationDelegate = FindSibling<CoreApplicationDelegate>();
        SceneTransitionManager = FindSibling<SceneTransitionManager>();
        EventManager = FindSibling<EventManager>();
        UINavigationManager = Get<UINavigationManager>() ?? Object.Add<UINavigationManager>();
        AvatarManager = FindSibling<AvatarManager>();
        CommunityHubLauncher = FindSibling<CommunityHubLauncher>();
        KeyValueStore.Instance = new PlayerPrefsKeyValueStore();
        OAuthGate = new OAuthGate(ReadNetworkParameters());
        LocalizationManager = new LocalizationManager(supportedLanguages);
        Preferences = new Preferences();
        ZorvTester.ShowPopUp = ShowFailedCondition;
        ZorvLogger.Debug(_kModuleName, "Initialized", versions);
    }

    private static void ShowFailedCondition(string module, string message)
    {
        if (HasInstance)
            ToasterController.InstantiateToaster(module, message, showCloseButton: true, adaptSizeToContent: true,
                ToasterController.Anchor.TopLeft);
    }

    private T? FindSibling<T>() where T : Component
    {
        T? found = Get<T>();
        if (found == null) ZorvLogger.Error(_kModuleName, $"Missing {typeof(T).Name} component");
        return found;
    }

    private NetworkParameters ReadNetworkParameters()
    {
        if (NetworkParameters == null)
        {
            const string message = "NetworkParameters must be set for CoreApplication to work";
            ZorvLogger.Error(_kModuleName, message);
            Enabled = false;
            throw new ArgumentNullException(null, message);
        }
        if (SettingsVariable != "" && Environment.GetEnvironmentVariable(SettingsVariable) is { Length: > 0 } file)
            NetworkParameters.ReadOver(file);
        return NetworkParameters;
    }

    private static InterfaceSkin LoadDefaultSkin()
    {
        ZorvLogger.Warning(nameof(CoreApplication), "Interface Skin not provided -> Fall back to default");
        return BuiltIn.Load<InterfaceSkin>("InterfaceDefaultSkin")!;
    }
}
