namespace Rendmark.Engine.Assets;

/// <summary>Files under their asset paths: those of a pack, or those that a pack will be made from.</summary>
public interface IFileSource
{
    IReadOnlyList<string> Paths { get; }

    /// <summary>Safe on any thread. A damaged file throws an <see cref="IOException"/> or <see cref="InvalidDataException"/>.</summary>
    byte[] Read(string path);
}
