namespace Rendmark.Engine.Sound;

/// <summary>The packages that are loaded. The one loaded last answers first.</summary>
public static class SoundPackages
{
    private static readonly List<string> Folders = [];
    private static readonly List<(uint Id, string File, SoundPackage Package)> Loaded = [];
    private static uint s_lastId;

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
        id = 0;
        if (Folders.Select(folder => Path.Combine(folder, fileName)).FirstOrDefault(File.Exists) is not { } file)
            return SoundResult.FileNotFound;
        int index = Loaded.FindIndex(each => each.File == file);
        if (index >= 0)
        {
            id = Loaded[index].Id;
            return SoundResult.Success;
        }
        try
        {
            id = ++s_lastId;
            Loaded.Add((id, file, new SoundPackage(file)));
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error(error.Message);
            return SoundResult.DamagedFile;
        }
        SoundBanks.PrepareCommon();
        return SoundResult.Success;
    }

    public static SoundResult Unload(uint id)
    {
        int index = Loaded.FindIndex(each => each.Id == id);
        if (index < 0) return SoundResult.UnknownName;
        SoundPackage package = Loaded[index].Package;
        foreach (SoundClip clip in package.Clips) Sounds.Output.Forget(clip);
        package.Dispose();
        Loaded.RemoveAt(index);
        return SoundResult.Success;
    }

    internal static SoundCue? FindCue(string eventName)
    {
        for (int i = Loaded.Count - 1; i >= 0; i--)
        {
            SoundTable table = Loaded[i].Package.Table;
            if (table.Language.Length > 0 && table.Language != Sounds.Language) continue;
            foreach (SoundBank bank in table.Banks)
                foreach (SoundCue cue in bank.Cues)
                    if (NamePattern.Fits(cue.Events, eventName)) return cue;
        }
        return null;
    }

    internal static SoundClip? FindClip(string name)
    {
        for (int i = Loaded.Count - 1; i >= 0; i--)
            if (Loaded[i].Package.FindClip(name) is { } clip) return clip;
        return null;
    }

    internal static void Clear()
    {
        foreach ((_, _, SoundPackage package) in Loaded) package.Dispose();
        Loaded.Clear();
        Folders.Clear();
    }
}
