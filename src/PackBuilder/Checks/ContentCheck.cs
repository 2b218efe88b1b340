/*
 * Loads each asset of all packs, then runs the checks that need the loaded result. The constructor
 * makes one Pack per source and lets them look into each other through FindElsewhere, which also
 * notes who needs whom. While loading, Run fills an Origins through static hooks of ContentReader,
 * and the later checks ask it for the file and line of a fault. DependenciesOf therefore has its
 * answer only once Run has loaded, while Progress can be read meanwhile.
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
    private readonly string _contentFolder;
    private readonly IReadOnlyList<SourcePack> _sources;
    private readonly Dictionary<string, Pack> _packs = [];
    /// <summary>
    /// A set for each pack, of which only the keys count. The inner ones are concurrent because
    /// FindElsewhere writes to them from the threads of LoadAll; the outer one stays as the
    /// constructor leaves it.
    /// </summary>
    private readonly Dictionary<string, ConcurrentDictionary<string, bool>> _dependencies = [];
    private readonly Action<ContentProblem> _report;
    private int _loadedCount;

    public ContentCheck(string contentFolder, IReadOnlyList<SourcePack> sources, Action<ContentProblem> report)
    {
        _contentFolder = contentFolder;
        _sources = sources;
        _report = report;
        // The callbacks look through the packs of all sources, and PackOf throws for one not yet
        // entered, so nothing may be loaded before this loop has ended.
        foreach (SourcePack source in sources)
        {
            _dependencies[source.Name] = new ConcurrentDictionary<string, bool>();
            _packs[source.Name] = new Pack(source.Name, source,
                (path, type) => FindElsewhere(source, path, type),
                problem => Report(problem, source));
            source.FindAsset = (path, type) => PackOf(source).Load(path, type) ?? FindElsewhere(source, path, type);
        }
    }

    /// <summary>How much is loaded, from 0 to 1. Loading takes nearly all the time, since it paints, models and bakes.</summary>
    public float Progress => (float)_loadedCount / Math.Max(1, _packs.Values.Sum(pack => pack.AssetPaths.Count));

    public Pack PackOf(SourcePack source) => _packs[source.Name];

    public string[] DependenciesOf(SourcePack source) =>
        _dependencies[source.Name].Keys.Order(StringComparer.Ordinal).ToArray();

    public void Run(bool isExcerpt)
    {
        var origins = new Origins(problem => Report(problem, null));
        ContentFile[] files = LoadAll(origins);
        // An excerpt gets the faults found in loading, but none of the checks across files and
        // tables below.
        if (isExcerpt) return;
        IEnumerable<string> tables = Directory.EnumerateFiles(_contentFolder, "*.csv", SearchOption.AllDirectories);
        // These problems name files on disk already, so they bypass Report, which turns asset
        // paths into such names.
        foreach (ContentProblem problem in tables.SelectMany(TableCheck.Run)) _report(problem);
        foreach (ContentProblem problem in TranslationCheck.Run(_contentFolder)) _report(problem);
        var assets = new AssetNames([.. _packs.Values.SelectMany(pack => pack.AssetPaths)]);
        var variables = new VariableCheck(files, origins);
        var fields = new FieldCheck(files, origins);
        new VariableUseCheck(files, origins).Run();
        var story = new StoryCheck(files, assets, new TermTables(_contentFolder), origins);
        var floors = new FloorCheck(origins);
        foreach (ContentFile file in files)
        {
            variables.Run(file);
            fields.Run(file);
            story.Run(file);
            floors.Run(file);
        }
    }

    /// <summary>
    /// The hooks are static, so two of these must not run at once. NameCheck has read its own
    /// tables before they are set. The bag keeps no order, so the files come in a different one
    /// from run to run.
    /// </summary>
    private ContentFile[] LoadAll(Origins origins)
    {
        // What is loaded stays, or it would be read again for each reference to it.
        var loaded = new ConcurrentBag<(string Path, object? Thing)>();
        (ContentReader.FindFault, ContentReader.Created) = (new NameCheck(_contentFolder).FindFault, origins.Note);
        Parallel.ForEach(_packs.Values.SelectMany(pack => pack.AssetPaths.Select(path => (Pack: pack, Path: path))), asset =>
        {
            loaded.Add((asset.Path, Load(asset.Pack, asset.Path)));
            Interlocked.Increment(ref _loadedCount);
        });
        (ContentReader.FindFault, ContentReader.Created) = (null, null);
        return [.. loaded.Select(asset => new ContentFile(asset.Path, asset.Thing))];
    }

    /// <summary>Names the file as its author knows it. That of a copied template may lie in another pack.</summary>
    private void Report(ContentProblem problem, SourcePack? reading)
    {
        // The pack being read is asked first, then the others; the first file that exists on disk
        // wins, or else the asset path stays.
        IEnumerable<SourcePack> sources = reading == null ? _sources : _sources.Prepend(reading);
        _report(problem with { File = sources.Select(source => source.FileOf(problem.File)).FirstOrDefault(File.Exists) ?? problem.File });
    }

    /// <summary>
    /// The kinds match the branches in the constructor of ContentFile. A new kind needs a branch
    /// there too, or its parts go unchecked.
    /// </summary>
    private static object? Load(Pack pack, string path) => Path.GetExtension(path) switch
    {
        ".scene" => pack.ReadScene(path),
        ".prefab" => pack.Load<SceneObject>(path),
        _ => pack.Load<Asset>(path),
    };

    private object? FindElsewhere(SourcePack asking, string path, Type type)
    {
        (string Pack, object Thing)? found = null;
        // Goes on after a hit, to see whether a second pack has the path too. If X and Y both have
        // it and Z asks, X is found and noted, then Y throws.
        foreach (SourcePack other in _sources)
        {
            if (other == asking || PackOf(other).Load(path, type) is not { } thing) continue;
            if (found is { } first)
                throw new FormatException($"\"{path}\" is in the packs {first.Pack} and {other.Name}: write its whole path.");
            found = (other.Name, thing);
            _dependencies[asking.Name][other.Name] = true;
        }
        return found?.Thing;
    }
}
