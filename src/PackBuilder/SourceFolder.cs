namespace Rendmark.PackBuilder;

/// <summary>
/// A folder that is called like a file, such as "Default.bytes": the pack holds it as one archive under that name.
/// </summary>
public sealed class SourceFolder(string folder) : IFileSource
{
    public const string Ending = ".bytes";

    public IReadOnlyList<string> Paths { get; } = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/')).Order(StringComparer.Ordinal).ToArray();

    public byte[] Read(string path) => File.ReadAllBytes(Path.Combine(folder, path));
}
