using System.Collections.Concurrent;
using Rendmark.Engine.Notation;

namespace Rendmark.Engine.Assets;

/// <summary>
/// An open content pack. It answers as long as anybody holds it; its assets hold it too, so that whoever asks for
/// one again gets the same one.
/// </summary>
public sealed class Pack
{
    private readonly IFileSource _files;
    private readonly AssetSheets _sheets;
    private readonly AssetNames _names;
    private readonly ContentReader _reader;
    private readonly Action<ContentProblem> _report;
    private readonly ConcurrentDictionary<string, WeakReference<Asset>> _loaded = new();

    // Scenes that are built beside the game, for whoever loads them next.
    private readonly ConcurrentDictionary<string, Task<List<SceneObject>?>> _ahead = new();

    /// <param name="findElsewhere">Finds what this pack's assets refer to and the pack itself lacks.</param>
    /// <param name="report">Hears of everything broken; as a rule the log does.</param>
    public Pack(string name, IFileSource files, Func<string, Type, object?>? findElsewhere = null, Action<ContentProblem>? report = null)
    {
        Name = name;
        _files = files;
        _report = report ?? (problem => Log.Error($"Pack {Name}: {problem}"));
        _sheets = new AssetSheets(files, _report);
        AssetPaths = [.. files.Paths, .. _sheets.Paths];
        _names = new AssetNames(AssetPaths);
        _reader = new ContentReader((path, type) => Load(path, type) ?? findElsewhere?.Invoke(path, type), _report, ListFolder);
    }

    public string Name { get; }

    internal ReadingTurn Turn { get; init; } = ReadingTurn.OfContent;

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

    /// <summary>Puts a scene of this pack in the place of the current one, or beside it.</summary>
    public Operation LoadScene(string name, bool isAdditive = false)
    {
        var operation = new Operation();
        operation.Run(LoadSceneSteps(name, isAdditive, operation));
        return operation;
    }

    /// <summary>Begins to build a scene while the game is busy with something else. <see cref="LoadScene"/> takes it over.</summary>
    public void ReadAhead(string sceneName)
    {
        if (_names.FindScene(sceneName) is { } path) _ahead.GetOrAdd(path, _ => Task.Run(() => Prepare(sceneName)));
    }

    /// <summary>The objects of a scene, outside every scene still; null when there is none of this name.</summary>
    public List<SceneObject>? ReadScene(string name) =>
        _names.FindScene(name) is { } path && Parse(path) is { } markup ? _reader.ReadObjects(path, markup) : null;

    public object? Load(string name, Type type) => _names.Find(name, type) is { } path
        ? Linking.Do(() => See(Find(path) ?? Make(path, null), type))
        : null;

    private object? See(Asset? asset, Type type)
    {
        if (type.IsInstanceOfType(asset)) return asset;
        try
        {
            return (asset as Template)?.See(type);
        }
        catch (Exception error)
        {
            _report(new ContentProblem(asset!.Path, 0, error.Message));
            return null;
        }
    }

    private static bool IsTemplate(string path) => path.EndsWith(".prefab", StringComparison.Ordinal);

    private static bool IsNotation(string path) => Path.GetExtension(path) is ".asset" or ".prefab" or ".renderTexture";

    private IEnumerator LoadSteps<T>(string name, Operation<T> operation) where T : class
    {
        Asset? asset = null;
        if (_names.Find(name, typeof(T)) is { } path && (asset = Find(path)) == null)
        {
            // Objects are built on the game's thread; all the rest can be done beside it.
            Task<object?> reading = Task.Run<object?>(() => IsTemplate(path) ? Parse(path) : Make(path, null));
            yield return reading;
            while (!LoadBudget.HasTime) yield return Wait.Frame;
            if (reading.Result is Markup markup) LoadBudget.Spend(() => asset = Make(path, markup));
            else asset = (Asset?)reading.Result;
        }
        if (Linking.Do(() => See(asset, typeof(T))) is T found) operation.Succeed(found);
        else operation.Fail($"Pack {Name} has no {typeof(T).Name} called {name}.");
    }

    private IEnumerator LoadSceneSteps(string name, bool isAdditive, Operation operation)
    {
        if (_names.FindScene(name) is not { } path)
        {
            operation.Fail($"Pack {Name} has no scene called {name}.");
            yield break;
        }
        if (!_ahead.TryRemove(path, out Task<List<SceneObject>?>? reading)) reading = Task.Run(() => Prepare(name));
        yield return reading;
        if (reading.Result is not { } roots)
        {
            operation.Fail($"The scene {name} of pack {Name} is damaged.");
            yield break;
        }
        if (isAdditive) roots.ForEach(root => Stage.Add(root));
        else Stage.Replace(Path.GetFileNameWithoutExtension(path), roots);
        operation.Succeed();
    }

    private List<SceneObject>? Prepare(string sceneName)
    {
        if (_names.FindScene(sceneName) is not { } path || Parse(path) is not { } markup) return null;
        List<Mesh?> models = ReadModels(markup);
        List<SceneObject> roots = _reader.ReadObjects(path, markup);
        GC.KeepAlive(models);
        PaintShop.Unpack(roots);
        return roots;
    }

    /// <summary>Most of a large scene are its models. Several threads read them before the one that builds it asks for them.</summary>
    private List<Mesh?> ReadModels(Markup scene)
    {
        var files = new HashSet<string>();
        Collect(scene);
        // A screen has none, and the threads' first work together costs more than all the rest of it.
        return files.Count == 0 ? [] : [.. files.AsParallel().Select(Load<Mesh>)];

        void Collect(Markup element)
        {
            foreach (MarkupAttribute attribute in element.Attributes)
                if (attribute.Value.EndsWith(MeshFile.Ending, StringComparison.Ordinal)) files.Add(attribute.Value);
            element.Children.ForEach(Collect);
        }
    }

    private Asset? Find(string path) =>
        _loaded.TryGetValue(path, out WeakReference<Asset>? held) && held.TryGetTarget(out Asset? asset)
            && (!asset.IsBeingRead || Turn.IsMine) ? asset : null;

    private Asset? Make(string path, Markup? parsed)
    {
        try
        {
            if (!IsNotation(path)) return Keep(path, AssetLoaders.Load(new AssetFile(_files, path)));
            if ((parsed ?? Parse(path)) is not { } markup) return null;
            if (!IsTemplate(path)) return Turn.Do(() => Find(path) ?? ReadRecord(path, markup));
            return Keep(path, new Template(markup, Turn, () => _reader.ReadObjects(path, markup)[0]));
        }
        catch (Exception error)
        {
            _report(new ContentProblem(path, 0, error.Message));
            return null;
        }
    }

    private Asset? ReadRecord(string path, Markup markup) => _reader.ReadAsset(_sheets.FileOf(path), markup, made =>
    {
        made.IsBeingRead = true;
        Turn.AtEnd(() => made.IsBeingRead = false);
        Keep(path, made);
    });

    private Asset Keep(string path, Asset asset)
    {
        // Before others can find it.
        asset.Name = Path.GetFileNameWithoutExtension(path);
        asset.Path = path;
        asset.Origin = this;
        lock (_loaded)
        {
            // Two threads may have read the same file.
            if (Find(path) is { } first) return first;
            _loaded[path] = new WeakReference<Asset>(asset);
        }
        return asset;
    }

    private Markup? Parse(string path)
    {
        if (_sheets.Find(path) is { } element) return element;
        try
        {
            return _reader.Parse(path, new MemoryStream(_files.Read(path)));
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            _report(new ContentProblem(path, 0, error.Message));
            return null;
        }
    }

    private IEnumerable<string> ListFolder(string folder) => AssetPaths.Where(path => IsIn(folder, path));

    /// <summary>A folder may be named by the end of its path. A pack has thousands of files, so nothing is put together here.</summary>
    private static bool IsIn(string folder, string path)
    {
        ReadOnlySpan<char> place = Path.GetDirectoryName(path.AsSpan());
        return place.EndsWith(folder, StringComparison.OrdinalIgnoreCase)
            && (place.Length == folder.Length || place[^(folder.Length + 1)] == '/');
    }
}
