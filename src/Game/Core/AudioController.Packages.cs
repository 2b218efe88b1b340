namespace Orvik.Core;

// The packages of sounds. They come inside content packs and are played from files of their own.
public sealed partial class AudioController
{
    private const string PackageEnding = ".pck";

    private readonly Dictionary<string, uint> _loadedPackages = [];

    public static string GetSoundbankPath()
    {
        string folder = Path.Combine(Folders.Data, "Sound", ProgramFacts.ContentPlatform);
        Directory.CreateDirectory(folder);
        return folder;
    }

    /// <summary>Loads a package, after bringing its file up to date with the open content packs.</summary>
    public void LoadPackage(string packageName)
    {
        string path = $"Qelm/Audio/{ProgramFacts.ContentPlatform}/{packageName}.bytes";
        if (PersistentGameObject.Instance.ABLoader.LoadAsset<BytesAsset>(path) is { } asset) UpdateFile(packageName, asset.Bytes);
        else OrvikDebug.LogError($"The sound package {packageName} for {ProgramFacts.ContentPlatform} is missing from the content packs", TAG_LOG);

        SoundResult result = SoundPackages.Load(packageName + PackageEnding, out uint id);
        if (result == SoundResult.Success) _loadedPackages.TryAdd(packageName, id);
        else OrvikDebug.LogError($"The sound package {packageName} can't be loaded: {result}", TAG_LOG);
    }

    private void UpdateFile(string packageName, byte[] content)
    {
        string file = Path.Combine(GetSoundbankPath(), packageName + PackageEnding);
        if (File.Exists(file) && File.ReadAllBytes(file).AsSpan().SequenceEqual(content)) return;
        if (_loadedPackages.Remove(packageName, out uint id)) SoundPackages.Unload(id);
        Files.Write(file, content);
    }

    private void UnloadPackages()
    {
        foreach (uint id in _loadedPackages.Values) SoundPackages.Unload(id);
        _loadedPackages.Clear();
    }
}
