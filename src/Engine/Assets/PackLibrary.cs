using System.Collections.Concurrent;

namespace Rendmark.Engine.Assets;

/// <summary>All packs of a manifest, read from the cache and never from the network.</summary>
public sealed class PackLibrary
{
    private const string SceneEnding = ".scene";

    private readonly PackCache _cache;
    private readonly Dictionary<string, PackRecord> _records;
    private readonly Dictionary<string, string> _packsByPath = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<string, WeakReference<Pack>> _open = new();

    // What is read ahead stays in memory until the next scene is there.
    private readonly ConcurrentDictionary<string, Task<object?>> _ahead = new();

    public PackLibrary(PackManifest manifest, PackCache cache)
    {
        _cache = cache;
        _records = manifest.Packs.ToDictionary(pack => pack.Name, StringComparer.OrdinalIgnoreCase);
        foreach (PackRecord pack in manifest.Packs)
        {
            foreach (string path in pack.Assets)
            {
                _packsByPath.TryAdd(path, pack.Name);
                if (path.EndsWith(SceneEnding, StringComparison.Ordinal)) _packsByPath.TryAdd(path[..^SceneEnding.Length], pack.Name);
            }
        }
    }

    /// <summary>The pack that holds an asset; null for a path that the manifest doesn't list.</summary>
    public string? FindPackOf(string assetPath) => _packsByPath.GetValueOrDefault(assetPath);

    /// <summary>The version of that pack.</summary>
    public string? FindHashOf(string assetPath) => FindPackOf(assetPath) is { } name ? _records[name].Hash : null;

    /// <summary>Loads a scene by its path, whichever pack holds it.</summary>
    public Operation LoadScene(string path, bool isAdditive = false)
    {
        var operation = new Operation();
        operation.Run(LoadSceneSteps(path, isAdditive, operation));
        return operation;
    }

    /// <summary>Begins to build a scene while the game is busy with something else.</summary>
    public void ReadAhead(string scenePath)
    {
        if (FindPackOf(scenePath) is { } name) Begin(scenePath, () =>
        {
            Pack pack = Open(name);
            pack.ReadAhead(scenePath);
            return pack;
        });
    }

    /// <summary>Reads an asset beside the game, so that nobody waits for it later.</summary>
    public Task<object?> ReadAhead(string packName, string assetName, Type type) =>
        Begin($"{packName}/{assetName}", () => Open(packName).Load(assetName, type));

    /// <summary>Checks and opens a pack beside the game. A large one takes its time.</summary>
    public void OpenAhead(string packName) => Begin(packName, () => Open(packName));

    /// <summary>Opens packs together: either all of them, or it fails.</summary>
    public Operation<Pack[]> Open(IReadOnlyList<string> names)
    {
        var operation = new Operation<Pack[]>();
        operation.Run(OpenSteps(names, operation));
        return operation;
    }

    private IEnumerator LoadSceneSteps(string path, bool isAdditive, Operation operation)
    {
        if (FindPackOf(path) is not { } name)
        {
            operation.Fail($"No pack holds the scene {path}.");
            yield break;
        }
        Operation<Pack[]> opening = Open([name]);
        yield return opening;
        Operation? loading = opening.Result?[0].LoadScene(path, isAdditive);
        yield return loading;
        _ahead.Clear();
        if (loading is { Succeeded: true }) operation.Succeed();
        else operation.Fail(opening.Error ?? loading!.Error!);
    }

    /// <summary>Whoever asks for the same thing again gets the work that is under way.</summary>
    private Task<object?> Begin(string what, Func<object?> work) => _ahead.GetOrAdd(what, _ => Task.Run(work));

    private IEnumerator OpenSteps(IReadOnlyList<string> names, Operation<Pack[]> operation)
    {
        Task<Pack[]> opening = Task.Run(() => names.Select(Open).ToArray());
        yield return opening;
        if (opening.IsCompletedSuccessfully) operation.Succeed(opening.Result);
        else operation.Fail(opening.Exception!.InnerException!.Message);
    }

    private Pack Open(string name)
    {
        if (name == BuiltIn.PackName) return BuiltIn.Pack;
        if (!_records.TryGetValue(name, out PackRecord? record)) throw new FileNotFoundException($"There is no pack {name}.");
        lock (record)
        {
            if (_open.TryGetValue(name, out WeakReference<Pack>? held) && held.TryGetTarget(out Pack? pack)) return pack;
            pack = new Pack(record.Name, new PackFile(_cache.FindFile(record)), (path, type) => FindIn(record.Dependencies, path, type));
            _open[name] = new WeakReference<Pack>(pack);
            return pack;
        }
    }

    private object? FindIn(string[] packs, string path, Type type)
    {
        foreach (string pack in packs)
            if (OpenDependency(pack)?.Load(path, type) is { } found) return found;
        return null;
    }

    private Pack? OpenDependency(string name)
    {
        try
        {
            return Open(name);
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"A pack that others refer to can't be opened: {error.Message}");
            return null;
        }
    }
}
