namespace Rendmark.Engine.Assets;

/// <summary>Files under their asset paths: those of a pack, or those that a pack will be made from.</summary>
public interface IFileSource
{
    IReadOnlyList<string> Paths { get; }

    /// <summary>Safe on any thread. A damaged file throws an <see cref="IOException"/> or <see cref="InvalidDataException"/>.</summary>
    byte[] Read(string path);

    /// <summary>The first bytes of a file, all of them if it is shorter.</summary>
    byte[] ReadStart(string path, int length) => Read(path) is var all && all.Length > length ? all[..length] : all;
}
