using System.Collections.Concurrent;
using Rendmark.Engine.Notation;

namespace Rendmark.Engine.Assets;

/// <summary>
/// An open content pack. It answers as long as anybody holds it; its assets hold it too, so that whoever asks for
/// one again gets the same one.
/// </summary>
public sealed class Pack
{
    private readonly PackFile _file;
    private readonly AssetSheets _sheets;
    private readonly AssetNames _names;
    private readonly Func<string, Pack?> _openDependency;
    private readonly IReadOnlyList<string> _dependencies;
    private readonly ConcurrentDictionary<string, WeakReference<Asset>> _loaded = new();

    /// <param name="dependencies">The packs that this one's assets refer to.</param>
    /// <param name="openDependency">Gives one of them, or null when it can't be had.</param>
    public Pack(string name, PackFile file, IReadOnlyList<string> dependencies, Func<string, Pack?> openDependency)
    {
        Name = name;
        _file = file;
        _sheets = new AssetSheets(file);
        AssetPaths = [.. file.Paths, .. _sheets.Paths];
        _names = new AssetNames(AssetPaths);
        _dependencies = dependencies;
        _openDependency = openDependency;
    }

    public string Name { get; }

    /// <summary>All files of the pack, then what lies in its sheets.</summary>
    public IReadOnlyList<string> AssetPaths { get; }

    /// <summary>
    /// An asset by path, file name or bare name; null when the pack lacks it or has another kind of thing there.
    /// A template answers as its object or any component of that.
    /// </summary>
    public T? Load<T>(string name) where T : class => Load(name, typeof(T)) as T;

    /// <summary>Like <see cref="Load{T}"/>, but reading and unpacking don't hold up the frame.</summary>
    public Operation<T> LoadAsync<T>(string name) where T : class
    {
        var operation = new Operation<T>();
        operation.Run(LoadSteps(name, operation));
        return operation;
    }

    /// <summary>Everything in the pack that is, or carries, a T, in the pack's order.</summary>
    public List<T> LoadAll<T>() where T : class => AssetPaths.Select(Load<T>).OfType<T>().ToList();

    /// <summary>The objects of a scene, outside every scene still; null when there is no such scene here.</summary>
    internal List<SceneObject>? LoadScene(string name)
    {
        if (_names.Find(name) is not { } path || Parse(path) is not { } markup) return null;
        return MakeReader().ReadObjects(path, markup);
    }

    internal object? Load(string name, Type type) =>
        _names.Find(name) is { } path ? See(Find(path) ?? Make(path, null), type) : null;

    private static object? See(Asset? asset, Type type) =>
        type.IsInstanceOfType(asset) ? asset : (asset as Template)?.See(type);

    private static bool IsNotation(string path) => Path.GetExtension(path) is ".asset" or ".prefab" or ".scene";

    private IEnumerator LoadSteps<T>(string name, Operation<T> operation) where T : class
    {
        Asset? asset = null;
        if (_names.Find(name) is { } path && (asset = Find(path)) == null)
        {
            // Objects are built on the game's thread; all the rest can be done beside it.
            Task<object?> reading = Task.Run<object?>(() => IsNotation(path) ? Parse(path) : Make(path, null));
            yield return reading;
            while (!LoadBudget.HasTime) yield return Wait.Frame;
            if (reading.Result is Markup markup) LoadBudget.Spend(() => asset = Make(path, markup));
            else asset = (Asset?)reading.Result;
        }
        if (See(asset, typeof(T)) is T found) operation.Succeed(found);
        else operation.Fail($"Pack {Name} has no {typeof(T).Name} called {name}.");
    }

    private Asset? Find(string path) =>
        _loaded.TryGetValue(path, out WeakReference<Asset>? held) && held.TryGetTarget(out Asset? asset) ? asset : null;

    private Asset? Make(string path, Markup? parsed)
    {
        try
        {
            if (!IsNotation(path)) return Keep(path, AssetLoaders.Load(new AssetFile(_file, path)));
            if ((parsed ?? Parse(path)) is not { } markup) return null;
            if (!path.EndsWith(".prefab")) return MakeReader().ReadAsset(_sheets.FileOf(path), markup, made => Keep(path, made));
            return Keep(path, new Template(markup, () => MakeReader().ReadObjects(path, markup)[0]));
        }
        catch (Exception error)
        {
            Log.Error($"{path} of pack {Name} can't be loaded: {error.Message}");
            return null;
        }
    }

    private Asset Keep(string path, Asset asset)
    {
        lock (_loaded)
        {
            // Two threads may have read the same file.
            if (Find(path) is { } first) return first;
            _loaded[path] = new WeakReference<Asset>(asset);
        }
        asset.Name = Path.GetFileNameWithoutExtension(path);
        asset.Path = path;
        asset.Origin = this;
        return asset;
    }

    private Markup? Parse(string path)
    {
        if (_sheets.Find(path) is { } element) return element;
        try
        {
            return MakeReader().Parse(path, new MemoryStream(_file.Read(path)));
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"{path} of pack {Name} is damaged: {error.Message}");
            return null;
        }
    }

    private ContentReader MakeReader() => new(FindReferred, problem => Log.Error(problem.ToString()), ListFolder);

    private IEnumerable<string> ListFolder(string folder) => AssetPaths.Where(path =>
        $"/{Path.GetDirectoryName(path)?.Replace('\\', '/')}".EndsWith("/" + folder, StringComparison.OrdinalIgnoreCase));

    private object? FindReferred(string name, Type type)
    {
        if (Load(name, type) is { } own) return own;
        foreach (string dependency in _dependencies)
            if (_openDependency(dependency)?.Load(name, type) is { } found) return found;
        return null;
    }
}
