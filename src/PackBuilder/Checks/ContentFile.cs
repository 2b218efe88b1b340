/*
 * Flattens what was loaded, so that checks can loop over parts instead of walking trees. The
 * constructor sends scene objects through AddObject and a data asset straight to Add; Add and
 * AddValue then call each other down through the saved fields. Null, or a thing of another type,
 * leaves the list empty.
 */
namespace Rendmark.PackBuilder;

/// <summary>A loaded scene, template or data asset as a flat list of its parts, those of copied templates included.</summary>
public sealed class ContentFile
{
    private readonly List<ContentPart> _parts = [];
    /// <summary>
    /// Compares by reference: two records with equal values are two parts, while one that is met
    /// twice, even in a circle, is taken once.
    /// </summary>
    private readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);

    public ContentFile(string path, object? loaded)
    {
        Path = path;
        if (loaded is DataAsset asset) Add(asset, null);
        else if (loaded is SceneObject root) AddObject(root);
        else if (loaded is List<SceneObject> roots) roots.ForEach(AddObject);
    }

    public string Path { get; }

    public bool IsScene => Path.EndsWith(".scene", StringComparison.Ordinal);

    public IReadOnlyList<ContentPart> Parts => _parts;

    public IEnumerable<ContentPart> PartsOf<T>() => _parts.Where(part => part.Thing is T);

    public IEnumerable<T> All<T>() => _parts.Select(part => part.Thing).OfType<T>();

    private void AddObject(SceneObject thing)
    {
        foreach (Component component in thing.Components) Add(component, null);
        foreach (SceneObject child in thing.Children) AddObject(child);
    }

    private void Add(object thing, ContentPart? owner)
    {
        if (!_seen.Add(thing)) return;
        var part = new ContentPart(thing, owner, Path);
        _parts.Add(part);
        foreach ((_, object? value) in part.Fields) AddValue(value, part);
    }

    private void AddValue(object? value, ContentPart owner)
    {
        // Fields only refer to objects and to other files, which have their own turn.
        if (value is null or string or ValueType or Type or SignalBase or SceneObject or Component) return;
        // A data asset with an empty path is written inside this file, so it is walked here.
        if (value is Asset and not DataAsset { Path: "" }) return;
        // A list is no part itself; its items get the owner of the list.
        if (value is not IList items) Add(value, owner);
        else
            foreach (object? item in items) AddValue(item, owner);
    }
}
