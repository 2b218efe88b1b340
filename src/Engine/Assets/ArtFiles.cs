namespace Rendmark.Engine.Assets;

/// <summary>
/// Finds the fonts and icons that come from packages: in the folder art/ beside the program, or in the one of the
/// source tree that the program was built in.
/// </summary>
public static class ArtFiles
{
    private static readonly Lazy<string> Folder = new(() =>
        Path.Combine(AppContext.BaseDirectory, "art") is var packaged && Directory.Exists(packaged)
            ? packaged
            : Folders.FindAround(Path.Combine("art", "node_modules")));

    /// <summary>Without them no screen has a word on it.</summary>
    public static bool AreInstalled => Directory.Exists(Folder.Value);

    /// <summary>The place of a file that is named by its package and its path in there.</summary>
    public static string PathOf(string file)
    {
        string path = Path.Combine(Folder.Value, file);
        if (File.Exists(path)) return path;
        throw new FileNotFoundException(
            $"The font or icon file {file} is missing. Run 'npm ci' in the folder art/ of the source tree.", path);
    }
}
