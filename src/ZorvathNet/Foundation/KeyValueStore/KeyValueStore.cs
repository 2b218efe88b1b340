/*
 * Offers static operations that find the installed store, put the system's name before the key and
 * pass the call to the store's own underscore method. Subclasses supply just the storage and so
 * never deal with prefixes or tracking. When usage is tracked, the keys are noted as callers wrote
 * them, without the prefix. An installed store has to be set in Instance first; until then reads
 * give their default and writes do nothing.
 */
namespace ZorvathNet.Foundation;

/// <summary>
/// Small values of the online services under text keys. Without an installed store nothing is kept and every value
/// reads as its default. The operations with an underscore get the key with the system's name in front.
/// </summary>
public abstract class KeyValueStore
{
    private const string _kModuleName = "KeyValueStore";

    /// <summary>
    /// Holds keys without the prefix, unlike the storage of the subclasses.
    /// </summary>
    private readonly Dictionary<string, Type> _keys = [];
    /// <summary>
    /// Null until the first tracked operation asks. If no CoreApplication exists at that moment,
    /// the answer is false and stays so for this store, even if one appears later.
    /// </summary>
    private bool? _trackKeyValueStoreUsage;

    public static KeyValueStore? Instance { get; set; }

    /// <summary>The keys used so far, with the type of their last use; empty unless usage is tracked.</summary>
    public IReadOnlyDictionary<string, Type> Keys => _keys;

    /// <summary>Decided at the first question, for as long as the store lives.</summary>
    public bool TrackKeyValueStoreUsage => _trackKeyValueStoreUsage ??=
        CoreApplication.HasInstance
        && CoreApplication.Instance.CoreApplicationDelegate?.debugToolsParameters is { trackKeyValueStoreUsage: true };

    /// <summary>
    /// Drops the reference without saving or deleting anything; later reads fall back to their
    /// defaults.
    /// </summary>
    public static void ResetInstance() => Instance = null;

    /// <summary>
    /// Nothing separates the two parts: with a system name of "Linux", "volume" becomes
    /// "Linuxvolume". Changing the prefix would leave values stored under the old one unfound.
    /// </summary>
    public static string NormalizeKey(string key) => ProgramFacts.SystemName + key;

    /// <summary>
    /// Asking for a key doesn't track it.
    /// </summary>
    public static bool HasKey(string key) => FindStore()?._HasKey(NormalizeKey(key)) ?? false;

    /// <summary>
    /// The key is tracked even when it has no value and the default is returned. Reading a key as
    /// an int after it was set as a string changes its noted type to int.
    /// </summary>
    public static int GetInt(string key, int defaultValue)
    {
        if (FindStore() is not { } store) return defaultValue;
        store.Track(key, typeof(int));
        return store._GetInt(NormalizeKey(key), defaultValue);
    }

    public static float GetFloat(string key, float defaultValue)
    {
        if (FindStore() is not { } store) return defaultValue;
        store.Track(key, typeof(float));
        return store._GetFloat(NormalizeKey(key), defaultValue);
    }

    public static string GetString(string key, string defaultValue)
    {
        if (FindStore() is not { } store) return defaultValue;
        store.Track(key, typeof(string));
        return store._GetString(NormalizeKey(key), defaultValue);
    }

    /// <summary>
    /// Tracked after the write, so a write that throws leaves the noted keys as they were.
    /// </summary>
    public static void SetInt(string key, int value)
    {
        if (FindStore() is not { } store) return;
        store._SetInt(NormalizeKey(key), value);
        store.Track(key, typeof(int));
    }

    public static void SetFloat(string key, float value)
    {
        if (FindStore() is not { } store) return;
        store._SetFloat(NormalizeKey(key), value);
        store.Track(key, typeof(float));
    }

    public static void SetString(string key, string value)
    {
        if (FindStore() is not { } store) return;
        store._SetString(NormalizeKey(key), value);
        store.Track(key, typeof(string));
    }

    public static void DeleteKey(string key)
    {
        if (FindStore() is not { } store) return;
        store._DeleteKey(NormalizeKey(key));
        // Removed whether or not usage is tracked; a key that was never noted does no harm.
        store._keys.Remove(key);
    }

    public static void DeleteAll()
    {
        if (FindStore() is not { } store) return;
        store._DeleteAll();
        store._keys.Clear();
    }

    public static void Save() => FindStore()?._Save();

    protected abstract void _DeleteAll();
    protected abstract void _DeleteKey(string key);
    protected abstract bool _HasKey(string key);
    protected abstract void _Save();
    protected abstract int _GetInt(string key, int defaultValue);
    protected abstract float _GetFloat(string key, float defaultValue);
    protected abstract string _GetString(string key, string defaultValue);
    protected abstract void _SetInt(string key, int value);
    protected abstract void _SetFloat(string key, float value);
    protected abstract void _SetString(string key, string value);

    /// <summary>
    /// A missing store is reported at Trace severity and comes back as null, which each caller must
    /// handle.
    /// </summary>
    private static KeyValueStore? FindStore()
    {
        ZorvTester.Test(Instance != null, ZorvLogger.Severity.Trace, _kModuleName, "KeyValueStore is not set");
        return Instance;
    }

    private void Track(string key, Type type)
    {
        if (TrackKeyValueStoreUsage) _keys[key] = type;
    }
}
