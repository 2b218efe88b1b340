/*
 * Holds the open packages in the order of loading and answers lookups from them. Load searches the
 * added folders, opens and parses the archive and then has the common sounds prepared; Unload and
 * Clear dispose of the archive again. A posted event finds its cue through FindCue, and a PlayCue
 * then looks up its clip by name through FindClip, so that cue and clip may come from different
 * packages.
 */
using Rendmark.Engine.Notation;

namespace Rendmark.Engine.Sound;

/// <summary>The packages that are loaded. The one loaded last answers first.</summary>
public static class SoundPackages
{
    private static readonly List<string> Folders = [];
    private static readonly List<LoadedPackage> Loaded = [];
    private static uint s_lastId;

    /// <summary>
    /// Evaluated anew at each enumeration, so it follows loads and unloads. Unlike FindCue it goes
    /// from the oldest package to the newest and doesn't look at the language.
    /// </summary>
    internal static IEnumerable<SoundBank> Banks => Loaded.SelectMany(each => each.Package.Table.Banks);

    /// <summary>Packages are looked for in this folder too.</summary>
    public static SoundResult AddFolder(string folder)
    {
        if (!Directory.Exists(folder)) return SoundResult.FileNotFound;
        if (!Folders.Contains(folder)) Folders.Add(folder);
        return SoundResult.Success;
    }

    /// <summary>Loads a package by its file name. One that is loaded already keeps its id.</summary>
    public static SoundResult Load(string fileName, out uint id)
    {
        // Ids are counted from 1, so 0 tells the caller that nothing was loaded.
        id = 0;
        // Folders are tried in the order in which they were added; the first that has the file
        // wins.
        if (Folders.Select(folder => Path.Combine(folder, fileName)).FirstOrDefault(File.Exists) is not { } file)
            return SoundResult.FileNotFound;
        int index = Loaded.FindIndex(each => each.File == file);
        if (index >= 0)
        {
            id = Loaded[index].Id;
            return SoundResult.Success;
        }
        if (Open(file) is not { } package) return SoundResult.DamagedFile;
        id = package.Id;
        Loaded.Add(package);
        // Must come after the package is added, because the clips of the nameless banks are looked
        // up in the loaded list.
        SoundBanks.PrepareCommon();
        return SoundResult.Success;
    }

    public static SoundResult Unload(uint id)
    {
        int index = Loaded.FindIndex(each => each.Id == id);
        if (index < 0) return SoundResult.UnknownName;
        // The output gives up its prepared clips while the package is still listed and its archive
        // open.
        foreach (SoundClip clip in Loaded[index].Package.Clips) Sounds.Output.Forget(clip);
        Loaded[index].Archive.Dispose();
        Loaded.RemoveAt(index);
        return SoundResult.Success;
    }

    /// <summary>Reports what is wrong with files that will become a package. Others are none of its business.</summary>
    public static void Check(IFileSource files, Action<ContentProblem> report)
    {
        if (!files.Paths.Contains(SoundPackage.TableFile)) return;
        try
        {
            _ = new SoundPackage(files, report);
        }
        catch (InvalidDataException error)
        {
            report(new ContentProblem(SoundPackage.TableFile, 1, error.Message));
        }
    }

    internal static SoundCue? FindCue(string eventName)
    {
        for (int i = Loaded.Count - 1; i >= 0; i--)
        {
            SoundTable table = Loaded[i].Package.Table;
            // Compared at each lookup, so a change of language counts from the next event on,
            // without loading again.
            if (table.Language.Length > 0 && table.Language != Sounds.Language) continue;
            foreach (SoundBank bank in table.Banks)
                foreach (SoundCue cue in bank.Cues)
                    if (NamePattern.Fits(cue.Events, eventName)) return cue;
        }
        return null;
    }

    /// <summary>Null, and logged, when no package has the clip.</summary>
    internal static SoundClip? FindClip(string name)
    {
        for (int i = Loaded.Count - 1; i >= 0; i--)
            if (Loaded[i].Package.FindClip(name) is { } clip) return clip;
        Miss("clip", name);
        return null;
    }

    /// <summary>Says that a name is unknown, unless there is nobody who could know it.</summary>
    internal static void Miss(string kind, string name)
    {
        if (Loaded.Count > 0) Log.Warning($"No loaded package of sounds has the {kind} {name}.");
    }

    internal static void Clear()
    {
        foreach (LoadedPackage package in Loaded) package.Archive.Dispose();
        Loaded.Clear();
        Folders.Clear();
    }

    private static LoadedPackage? Open(string file)
    {
        PackFile? archive = null;
        try
        {
            archive = new PackFile(file);
            // The id is counted up before the package is parsed, so a damaged file uses one up
            // too.
            return new LoadedPackage(++s_lastId, file, archive, new SoundPackage(archive, problem => Log.Error($"{file}: {problem}")));
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"The sounds of {file} can't be loaded: {error.Message}");
            // Still null if opening the archive itself failed.
            archive?.Dispose();
            return null;
        }
    }

    private sealed record LoadedPackage(uint Id, string File, PackFile Archive, SoundPackage Package);
}
