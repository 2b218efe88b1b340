namespace Rendmark.PackBuilder;

/// <summary>A file of the content folder and the asset path under which packs know it.</summary>
public sealed record SourceFile(string File, string AssetPath)
{
    /// <summary>Notation files end in ".xml" for the sake of editors; the asset's own ending stands before it.</summary>
    public static SourceFile In(string packFolder, string file)
    {
        string path = Path.GetRelativePath(packFolder, file).Replace('\\', '/');
        return new SourceFile(file, path.EndsWith(".xml") ? path[..^4] : path);
    }
}
