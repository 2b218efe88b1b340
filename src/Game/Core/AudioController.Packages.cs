namespace Orvik.Core;

// The packages of sounds. They come inside content packs and are played from files of their own.
public sealed partial class AudioController
{
    private const string PackageEnding = ".pck";
    private const string SourceEnding = ".source";

    private readonly Dictionary<string, uint> _loadedPackages = [];

    /// <summary>The content pack with all sounds that are no voices.</summary>
    public static string DefaultPack => $"audio/{AssetBundleLoader.GetPlatformName().ToLowerInvariant()}/default";

    public static string GetSoundbankPath()
    {
        string folder = Path.Combine(Folders.Data, "Sound", ProgramFacts.ContentPlatform);
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            OrvikDebug.LogError($"The folder of the sound packages can't be made. {error.Message}", TAG_LOG);
        }
        return folder;
    }

    /// <summary>Loads a package, after bringing its file up to date with the open content packs.</summary>
    public void LoadPackage(string packageName)
    {
        UpdateFile(packageName, isDamaged: false);
        SoundResult result = SoundPackages.Load(packageName + PackageEnding, out uint id);
        if (result == SoundResult.DamagedFile)
        {
            UpdateFile(packageName, isDamaged: true);
            result = SoundPackages.Load(packageName + PackageEnding, out id);
        }
        if (result == SoundResult.Success) _loadedPackages.TryAdd(packageName, id);
        else OrvikDebug.LogError($"The sound package {packageName} can't be loaded: {result}", TAG_LOG);
    }

    /// <summary>A note beside the file tells which content pack it came from, so that nobody has to compare megabytes.</summary>
    private void UpdateFile(string packageName, bool isDamaged)
    {
        AssetBundleLoader packs = PersistentGameObject.Instance.ABLoader;
        string path = $"Qelm/Audio/{ProgramFacts.ContentPlatform}/{packageName}.bytes";
        string file = Path.Combine(GetSoundbankPath(), packageName + PackageEnding), note = file + SourceEnding;
        string source = packs.GetBundleHash(path) ?? "";
        if (!isDamaged && source != "" && File.Exists(file) && ReadNote(note) == source) return;

        if (packs.LoadAsset<BytesAsset>(path) is not { } asset)
        {
            OrvikDebug.LogError($"The sound package {packageName} for {ProgramFacts.ContentPlatform} is missing from the content packs",
                TAG_LOG);
            return;
        }
        if (_loadedPackages.Remove(packageName, out uint id)) SoundPackages.Unload(id);
        try
        {
            Files.Write(file, asset.Bytes);
            Files.Write(note, source);
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            OrvikDebug.LogError($"The sound package {packageName} can't be written, so it stays silent. {error.Message}", TAG_LOG);
        }
    }

    /// <summary>A note that can't be read tells nothing, so the file is written anew.</summary>
    private static string? ReadNote(string note)
    {
        try
        {
            return File.Exists(note) ? File.ReadAllText(note) : null;
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            return null;
        }
    }

    private void UnloadPackages()
    {
        foreach (uint id in _loadedPackages.Values) SoundPackages.Unload(id);
        _loadedPackages.Clear();
    }
}
