using System.Collections.Concurrent;

namespace Rendmark.Engine.Assets;

/// <summary>Who turns a file of a pack into an asset, by the ending of its name. Each concern registers its own.</summary>
public static class AssetLoaders
{
    private static readonly ConcurrentDictionary<string, Func<AssetFile, Asset>> Known = new(StringComparer.OrdinalIgnoreCase)
    {
        [".png"] = LoadPicture,
        [".jpg"] = LoadPicture,
        [".webp"] = LoadPicture,
        [MeshFile.Ending] = file => MeshFile.Read(file.Read()),
        [LightMapFile.Ending] = file => LightMapFile.Read(file.Read()),
    };

    /// <summary>
    /// The function may run on any thread, several at once. It may throw at damaged files: that costs a log line.
    /// </summary>
    public static void Register(string ending, Func<AssetFile, Asset> load) => Known[ending] = load;

    /// <summary>Files of unknown kinds are plain bytes.</summary>
    internal static Asset Load(AssetFile file) =>
        Known.TryGetValue(file.Ending, out Func<AssetFile, Asset>? load) ? load(file) : new BytesAsset(file.Read());

    private static Picture LoadPicture(AssetFile file) =>
        Picture.Read(file) ?? throw new InvalidDataException("This is no picture.");
}
