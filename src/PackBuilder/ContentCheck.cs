/*
 * Makes a Pack for each source and loads all their assets in parallel, so that mistakes reach the
 * report callback. When a pack asks for something it hasn't got itself, FindElsewhere searches the
 * other packs and notes the one that has it as a dependency. DependenciesOf is therefore complete
 * only after Run has ended.
 */
using System.Collections.Concurrent;
using Rendmark.Engine.Notation;

namespace Rendmark.PackBuilder;

/// <summary>
/// Loads everything with the classes of the game, as players' computers will, and collects what is wrong. On the way
/// it learns which packs refer to which.
/// </summary>
public sealed class ContentCheck
{
    private readonly IReadOnlyList<SourcePack> _sources;
    private readonly Dictionary<string, Pack> _packs = [];
    /// <summary>
    /// The inner dictionaries serve as sets, whose values mean nothing, because several threads add
    /// to them during Run. The outer one is filled by the constructor and only read afterwards.
    /// </summary>
    private readonly Dictionary<string, ConcurrentDictionary<string, bool>> _dependencies = [];
    private readonly Action<ContentProblem> _report;

    public ContentCheck(IReadOnlyList<SourcePack> sources, Action<ContentProblem> report)
    {
        _sources = sources;
        _report = report;
        foreach (SourcePack source in sources)
        {
            _dependencies[source.Name] = new ConcurrentDictionary<string, bool>();
            // The lookup asks all other packs through _packs, so nothing may be loaded before this
            // loop has ended.
            _packs[source.Name] = new Pack(source.Name, source,
                (path, type) => FindElsewhere(source, path, type),
                problem => report(problem with { File = source.FileOf(problem.File) }));
        }
    }

    public Pack PackOf(SourcePack source) => _packs[source.Name];

    public string[] DependenciesOf(SourcePack source) =>
        _dependencies[source.Name].Keys.Order(StringComparer.Ordinal).ToArray();

    public void Run()
    {
        // What is loaded stays, or it would be read again for each reference to it.
        var loaded = new ConcurrentBag<object?>();
        IEnumerable<(Pack, string)> all = _sources.SelectMany(source => PackOf(source).AssetPaths.Select(path => (PackOf(source), path)));
        Parallel.ForEach(all, asset => loaded.Add(Load(asset.Item1, asset.Item2)));
    }

    private static object? Load(Pack pack, string path) => Path.GetExtension(path) switch
    {
        ".scene" => pack.ReadScene(path),
        ".prefab" => pack.Load<SceneObject>(path),
        _ => pack.Load<Asset>(path),
    };

    private object? FindElsewhere(SourcePack asking, string path, Type type)
    {
        (string Pack, object Thing)? found = null;
        foreach (SourcePack other in _sources)
        {
            if (other == asking || PackOf(other).Load(path, type) is not { } thing) continue;
            // The search goes on after a hit, since a short path that fits two packs would
            // otherwise depend on their order.
            if (found is { } first)
                throw new FormatException($"\"{path}\" is in the packs {first.Pack} and {other.Name}: write its whole path.");
            found = (other.Name, thing);
            _dependencies[asking.Name][other.Name] = true;
        }
        return found?.Thing;
    }
}
