/*
 * Turns one content folder into the paths and bytes of a pack. The constructor scans the folder
 * once and settles Paths, while archives, meshes and recipes wait in Lazy values until Read asks
 * for them. _files leads from asset paths to source files; _made holds what has to be built, and
 * recipes join it at their first read. Read looks in _made first, then makes a recipe or hands out
 * the file's own bytes. FindAsset only has to be set before the first scene is read.
 */
using System.Collections.Concurrent;
using System.Text;
using System.Xml;
using Orvik.Core;
using Rendmark.Engine.Notation;
using Rendmark.PackBuilder.Shorthand;
using Rendmark.Workshop;

namespace Rendmark.PackBuilder;

/// <summary>A folder of the content whose name ends in ".pack": everything in it becomes one pack.</summary>
public sealed class SourcePack : IFileSource
{
    public const string FolderEnding = ".pack";

    // Notation files end in ".xml" for the sake of editors; the asset's own ending stands before it.
    private const string NotationEnding = ".xml";
    private const string TableEnding = ".csv";

    /// <summary>
    /// Read passes these on as they are; any other ending in front of ".xml" means a recipe to run.
    /// So "Stone.png.xml" is made into "Stone.png", while "Door.asset.xml" keeps its bytes as
    /// "Door.asset".
    /// </summary>
    private static readonly HashSet<string> ReadAsNotation = [".asset", ".prefab", ".renderTexture", ".scene", ".sheet"];

    private readonly SortedDictionary<string, string> _files = new(StringComparer.Ordinal);
    private readonly ConcurrentDictionary<string, Lazy<byte[]>> _made = new();
    private readonly Action<ContentProblem> _report;

    public SourcePack(string contentFolder, string folder, Action<ContentProblem> report)
    {
        _report = report;
        // The ending is cut off unchecked, so the folder's name must have it: "Base.pack" gives
        // "Base".
        Name = Path.GetRelativePath(contentFolder, folder).Replace('\\', '/')[..^FolderEnding.Length];
        foreach (string archive in Directory.EnumerateDirectories(folder, "*" + SourceFolder.Ending, SearchOption.AllDirectories))
            _made[PathOf(folder, archive)] = new Lazy<byte[]>(() => MakeArchive(archive));
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            string path = PathOf(folder, file);
            // Systems and editors leave hidden files of their own.
            if (path.Contains(SourceFolder.Ending + "/") || Path.GetFileName(path)[0] == '.') continue;
            if (path.EndsWith(NotationEnding, StringComparison.Ordinal)) path = path[..^NotationEnding.Length];
            // Add throws if two files come to the same path, as "A.asset" and "A.asset.xml" would.
            _files.Add(path, file);
            if (Path.GetExtension(path) is ".scene" or ".prefab") AddModels(path, file);
        }
        // A scene stands in both maps, and Union lists it once.
        Paths = [.. _files.Keys.Union(_made.Keys).Order(StringComparer.Ordinal)];
    }

    public string Name { get; }

    public IReadOnlyList<string> Paths { get; }

    /// <summary>Finds what this pack's scenes refer to, wherever it lies. Their light can't be baked without it.</summary>
    public Func<string, Type, object?>? FindAsset { get; set; }

    public string FileOf(string path) => _files.GetValueOrDefault(path, path);

    public byte[] Read(string path)
    {
        // Built bytes win over the source, or a scene would come out just as its author wrote it.
        if (_made.TryGetValue(path, out Lazy<byte[]>? made)) return made.Value;
        string file = _files[path];
        bool isRecipe = file.EndsWith(NotationEnding, StringComparison.Ordinal) && !ReadAsNotation.Contains(Path.GetExtension(path));
        // Threads that ask at once may each create a Lazy, but GetOrAdd keeps one, so Make runs
        // once for a path. A failure is kept too and thrown again at the next read.
        if (isRecipe) return _made.GetOrAdd(path, _ => new Lazy<byte[]>(() => Make(file))).Value;
        byte[] bytes = File.ReadAllBytes(file);
        return Path.GetExtension(path) == TableEnding ? UnbrokenPhrases.KeepWhole(bytes) : bytes;
    }

    private static string PathOf(string folder, string file) => Path.GetRelativePath(folder, file).Replace('\\', '/');

    /// <summary>Scenes and templates ask for models; what the workshop makes of them lies beside them in the pack.</summary>
    private void AddModels(string path, string file)
    {
        Markup scene;
        try
        {
            using FileStream stream = File.OpenRead(file);
            scene = Markup.Parse(stream);
        }
        catch (XmlException)
        {
            // It is reported when the pack is checked.
            return;
        }
        // The lambda looks up FindAsset at each call, because the property is still null while the
        // constructor runs.
        var setting = new SceneSetting((asset, type) => FindAsset?.Invoke(asset, type), thing => thing.Get<GameVisibility>() != null);
        var crafted = new CraftedScene(path, file, SceneShorthand.Expand(file, scene, _report), setting, _report);
        _made[path] = new Lazy<byte[]>(crafted.Bytes);
        // Where two scenes need a file of the same name, the first maker stays.
        foreach ((string name, Func<byte[]> make) in crafted.Files) _made.TryAdd(name, new Lazy<byte[]>(make));
    }

    private byte[] MakeArchive(string folder)
    {
        var files = new SourceFolder(folder);
        // Problems name files relative to the archive's folder; the folder is put in front so that
        // authors can find them.
        SoundPackages.Check(files, problem => _report(problem with { File = Path.Combine(folder, problem.File) }));
        return PackWriter.Archive(files);
    }

    private byte[] Make(string file)
    {
        string text = File.ReadAllText(file);
        Recipe recipe = ReadRecipe(file, text);
        // The key holds both the code's fingerprint and the text, so a change to either makes the
        // file anew.
        return WorkshopCache.GetOrMake($"{CodeFingerprint.Of(recipe.Code)}\n{text}", recipe.Make);
    }

    private Recipe ReadRecipe(string file, string text)
    {
        // References to other assets find nothing here, so a recipe has to manage with its own
        // text.
        var reader = new ContentReader((_, _) => null, _report);
        Markup? markup = reader.Parse(file, new MemoryStream(Encoding.UTF8.GetBytes(text)));
        if (markup != null && reader.ReadAsset(file, markup, _ => { }) is Recipe recipe) return recipe;
        throw new InvalidDataException("This holds no recipe for the file that it is called after.");
    }
}
