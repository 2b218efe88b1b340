/// <summary>
/// A service that exists once. The first component of its kind is the service; a later one destroys its own object.
/// </summary>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>
{
    protected static T? s_instance;

    /// <summary>
    /// The service. Where it may be missing, ask <see cref="IsInitialized"/> first: without a service this is null,
    /// and each call searches the scenes and logs an error.
    /// </summary>
    public static T Instance => s_instance.Exists() ? s_instance : FindInstance()!;

    /// <summary>True while the service exists; never searches.</summary>
    public static bool IsInitialized => s_instance.Exists();

    /// <summary>Runs once, when the service comes into being.</summary>
    protected virtual void Initialize() { }

    /// <summary>Runs when the component goes, also for one that was too many.</summary>
    protected virtual void Shutdown() { }

    protected sealed override void OnCreated()
    {
        if (s_instance.Exists() && s_instance != this)
        {
            OrvikDebug.LogWarning($"Duplicate singleton of {typeof(T).FullName} found. Destroying...");
            Object.Destroy();
            return;
        }
        s_instance = (T)this;
        Initialize();
    }

    protected sealed override void OnDestroyed()
    {
        if (s_instance == this) s_instance = null;
        Shutdown();
    }

    private static T? FindInstance()
    {
        s_instance = Stage.Find<T>();
        if (s_instance == null) OrvikDebug.LogError($"Unable to find SingletonBehaviour of type {typeof(T).FullName}");
        return s_instance;
    }
}
