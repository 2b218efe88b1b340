namespace Orvik.Core;

/// <summary>
/// The one way to the content packs: it fetches them into the cache, keeps a table of those that are open, and hands
/// out what they hold. Nothing is taken from a pack that a caller didn't open.
/// </summary>
public sealed partial class AssetBundleLoader
{
    public const string TAG_LOG = "AssetBundleLoader";

    private readonly Dictionary<string, Pack> _loadedBundles = new(StringComparer.OrdinalIgnoreCase);
    private readonly PackCache _cache = new(PackFolder);
    private PackLibrary? _resources;

    /// <summary>Where the cache is.</summary>
    public static string PackFolder => Path.Combine(Folders.Cache, "Packs");

    public static bool IsLoggingEnabled { get; set; }

    public PackCache Cache => _cache;

    public bool AreResourcesCreated => _resources != null;

    /// <summary>Counts how often all packs were closed. A pack that is opened again may be the very same object.</summary>
    public int Generation { get; private set; }

    /// <summary>Makes the packs of a manifest available. Those that are open stay so.</summary>
    public void CreateResources(PackManifest manifest) =>
        _resources = ContentAhead.TakeLibrary(manifest) ?? new PackLibrary(manifest, _cache);

    public bool IsLoaded(string bundleName) => _loadedBundles.ContainsKey(bundleName);

    public bool AreLoaded(IEnumerable<string> bundleNames) => bundleNames.All(IsLoaded);

    public Pack? GetBundle(string bundleName) => _loadedBundles.GetValueOrDefault(bundleName);

    public IEnumerator LoadBundleRoutine(string bundleName)
    {
        if (IsLoaded(bundleName)) yield break;
        Operation<Pack[]> opening = Open([bundleName]);
        yield return opening;
        // Somebody else may have opened it meanwhile.
        if (opening.Succeeded) _loadedBundles.TryAdd(bundleName, opening.Result![0]);
        else WarnOfFailure(opening);
    }

    /// <summary>Opens packs in one request. If one can't be opened, none is.</summary>
    public IEnumerator LoadBundlesRoutine(string[]? bundleNames)
    {
        if (bundleNames is null or []) yield break;
        // Two scenes may wait for one pack at once, which is no mistake of either.
        string[] loadedBefore = [.. bundleNames.Where(IsLoaded)];
        Operation<Pack[]> opening = Open(bundleNames);
        yield return opening;
        if (!opening.Succeeded)
        {
            WarnOfFailure(opening);
            yield break;
        }
        foreach (Pack pack in opening.Result!)
            if (!_loadedBundles.TryAdd(pack.Name, pack) && loadedBefore.Contains(pack.Name))
                OrvikDebug.LogWarning($"AssetBundle: {pack.Name} is already loaded.", TAG_LOG);
    }

    /// <summary>Ends loading from a pack. What came from it lives on as long as it is used.</summary>
    public void UnloadBundle(string bundleName) => _loadedBundles.Remove(bundleName);

    public void UnloadAllBundles()
    {
        _loadedBundles.Clear();
        Generation++;
    }

    /// <summary>The pack that holds an asset path.</summary>
    public string? GetBundleName(string assetPath)
    {
        string? name = _resources?.FindPackOf(assetPath);
        if (name == null) OrvikDebug.LogError($"Unable to find/parse asset bundle info from asset {assetPath}", TAG_LOG);
        return name;
    }

    /// <summary>Names the version of the pack that holds an asset path; null when no pack does.</summary>
    public string? GetBundleHash(string assetPath) => _resources?.FindHashOf(assetPath);

    public T? LoadAsset<T>(string? assetPath) where T : class
    {
        if (!string.IsNullOrEmpty(assetPath)) return GetBundleName(assetPath) is { } name ? LoadAsset<T>(name, assetPath) : null;
        OrvikDebug.LogWarning("assetName cannot be null.", TAG_LOG);
        return null;
    }

    public T? LoadAsset<T>(string? bundleName, string assetPath) where T : class => FindOpen(bundleName)?.Load<T>(assetPath);

    public Operation<T>? LoadAssetAsync<T>(string? assetPath) where T : class
    {
        if (!string.IsNullOrEmpty(assetPath)) return GetBundleName(assetPath) is { } name ? LoadAssetAsync<T>(name, assetPath) : null;
        OrvikDebug.LogError("assetName cannot be null.", TAG_LOG);
        return null;
    }

    public Operation<T>? LoadAssetAsync<T>(string? bundleName, string assetPath) where T : class =>
        FindOpen(bundleName)?.LoadAsync<T>(assetPath);

    /// <summary>The components of this kind on all templates of an open pack, in its order.</summary>
    public List<T>? LoadAllAssets<T>(string? bundleName) where T : Component => FindOpen(bundleName)?.LoadAll<T>();

    /// <summary>Has other threads read what every start needs, unless they have begun already.</summary>
    public Task ReadAhead() => _resources == null ? Task.CompletedTask : ContentAhead.Read(_resources);

    public Operation? LoadSceneAssetAsync(string? scenePath, bool isAdditive = false)
    {
        if (!string.IsNullOrEmpty(scenePath)) return _resources?.LoadScene(scenePath, isAdditive);
        OrvikDebug.LogError("sceneName cannot be null.", TAG_LOG);
        return null;
    }

    public IEnumerator LoadSceneRoutine(string? scenePath, bool isAdditive = false)
    {
        if (LoadSceneAssetAsync(scenePath, isAdditive) is not { } loading) yield break;
        yield return loading;
        if (!loading.Succeeded) OrvikDebug.LogWarning($"AssetBundle - Scene Load Failure. Error:{loading.Error}", TAG_LOG);
    }

    private static void WarnOfFailure(Operation opening) =>
        OrvikDebug.LogWarning($"AssetBundle Load Failure. Error:{opening.Error}", TAG_LOG);

    private Operation<Pack[]> Open(string[] bundleNames)
    {
        if (_resources != null) return _resources.Open(bundleNames);
        var failed = new Operation<Pack[]>();
        failed.Fail("There are no content packs yet.");
        return failed;
    }

    private Pack? FindOpen(string? bundleName)
    {
        if (bundleName == null) OrvikDebug.LogWarning("bundleName cannot be null.", TAG_LOG);
        else if (GetBundle(bundleName) is { } pack) return pack;
        else OrvikDebug.LogWarning($"AssetBundle {bundleName} is not loaded.", TAG_LOG);
        return null;
    }
}
