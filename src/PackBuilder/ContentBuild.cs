using System.Collections.Concurrent;
using Rendmark.Engine.Notation;

namespace Rendmark.PackBuilder;

/// <summary>Turns the content folder into packs with their manifest. Broken content leaves the old packs as they are.</summary>
public sealed class ContentBuild(string contentFolder, string packFolder)
{
    private const string VersionFile = "version.txt";

    private readonly ConcurrentDictionary<ContentProblem, bool> _problems = new();
    private ContentCheck? _check;

    /// <summary>All mistakes in the content, in the order of files and lines.</summary>
    public IReadOnlyList<ContentProblem> Problems => _problems.Keys
        .OrderBy(problem => problem.File, StringComparer.Ordinal).ThenBy(problem => problem.Line)
        .ThenBy(problem => problem.Message).ToArray();

    /// <summary>The folder holds only some of the packs, so what they look up in others while the game runs isn't checked.</summary>
    public bool IsExcerpt { get; init; }

    /// <summary>From 0 to 1; other threads may ask while the build runs.</summary>
    public float Progress => _check?.Progress ?? 0;

    public int PackCount { get; private set; }

    public int WrittenCount { get; private set; }

    /// <summary>False when there is a mistake; then nothing is written.</summary>
    public bool Run()
    {
        SourcePack[] sources = FindPacks();
        ContentCheck check = _check = new ContentCheck(contentFolder, sources, Report);
        check.Run(IsExcerpt);
        if (!_problems.IsEmpty) return false;

        PackCount = sources.Length;
        WrittenCount = sources.AsParallel().Count(source => PackWriter.Write(FileOf(source), source));
        PackRecord[] records = sources.Where(source => source.Name != BuiltIn.PackName).Select(source => Describe(source, check)).ToArray();
        Files.Write(Path.Combine(packFolder, PackManifest.FileName), new PackManifest(ReadVersion(), records).ToString());
        RemoveOthers(sources);
        return true;
    }

    private int ReadVersion() => int.Parse(File.ReadAllText(Path.Combine(contentFolder, VersionFile)), CultureInfo.InvariantCulture);

    private SourcePack[] FindPacks() => Directory
        .EnumerateDirectories(contentFolder, "*" + SourcePack.FolderEnding, SearchOption.AllDirectories)
        .Select(folder => new SourcePack(contentFolder, folder, Report))
        .OrderBy(source => source.Name, StringComparer.Ordinal).ToArray();

    private void Report(ContentProblem problem) => _problems[problem] = true;

    private string FileOf(SourcePack source) => Path.Combine(packFolder, FileNameOf(source));

    private static string FileNameOf(SourcePack source) => source.Name + SourcePack.FolderEnding;

    private PackRecord Describe(SourcePack source, ContentCheck check) => new(
        source.Name, FileNameOf(source), new FileInfo(FileOf(source)).Length, PackCache.HashOf(FileOf(source)),
        [.. check.PackOf(source).AssetPaths], check.DependenciesOf(source));

    private void RemoveOthers(SourcePack[] sources)
    {
        HashSet<string> wanted = sources.Select(FileOf).ToHashSet();
        foreach (string file in Directory.EnumerateFiles(packFolder, "*" + SourcePack.FolderEnding, SearchOption.AllDirectories))
            if (!wanted.Contains(file)) File.Delete(file);
    }
}
