namespace ZorvathNet;

/// <summary>
/// The root of the online services. Every scene may bring one; the first stays for the whole run of the program, and
/// later ones remove themselves.
/// </summary>
public class CoreApplication : Component
{
    private const string _kModuleName = "CoreApplication";

    private static CoreApplication? _instance;

    public static CoreApplication? Instance
    {
        get
        {
            if (!HasInstance) ZorvLogger.Error(_kModuleName, "Missing CoreApplication Instance");
            return _instance.OrNone();
        }
    }

    public static bool HasInstance => _instance.Exists();

    public CoreApplicationDelegate? CoreApplicationDelegate { get; private set; }

    public EventManager? EventManager { get; private set; }

    /// <summary>
    /// Names the program, the system and the versions of engine and services, without blanks in the program's name.
    /// </summary>
    public static string GetSimplifiedUserAgent() =>
        $"{ProgramFacts.ProductName.Replace(" ", "")}/{ProgramFacts.SystemName}/RendmarkEngine_{ProgramFacts.Version}/ZorvathNetLite_{SDKVersionManager.Version}";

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

    protected override void OnApplicationQuit()
    {
        if (_instance == this) KeyValueStore.ResetInstance();
    }

    private void _Initialize()
    {
        var versions = new Dictionary<string, object?> { ["SDK Version"] = SDKVersionManager.Version };
        ZorvLogger.Info(_kModuleName, "Initialization", versions);
        _instance = this;
        CoreApplicationDelegate = FindSibling<CoreApplicationDelegate>();
        EventManager = FindSibling<EventManager>();
        KeyValueStore.Instance = new PlayerPrefsKeyValueStore();
        ZorvLogger.Debug(_kModuleName, "Initialized", versions);
    }

    private T? FindSibling<T>() where T : Component
    {
        T? found = Get<T>();
        if (found == null) ZorvLogger.Error(_kModuleName, $"Missing {typeof(T).Name} component");
        return found;
    }
}
