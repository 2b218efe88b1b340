namespace Rendmark.Engine.Assets;

/// <summary>One file of a pack. It can still be read when the pack is closed, so pictures may wait until they are seen.</summary>
public sealed class AssetFile(IFileSource pack, string path)
{
    /// <summary>The asset path, such as "Qelm/Textures/Map.png".</summary>
    public string Path => path;

    public string Name => System.IO.Path.GetFileNameWithoutExtension(path);

    public string Ending => System.IO.Path.GetExtension(path).ToLowerInvariant();

    /// <summary>Safe on any thread. Damaged files throw an <see cref="IOException"/> or <see cref="InvalidDataException"/>.</summary>
    public byte[] Read() => pack.Read(path);

    /// <summary>The first bytes, which tell enough of some files.</summary>
    public byte[] ReadStart(int length) => pack.ReadStart(path, length);
}
