namespace Rendmark.Engine.Storage;

/// <summary>Where files are. Tests and tools send them elsewhere before anything is read.</summary>
public static class Folders
{
    /// <summary>What players made: saved games and preferences.</summary>
    public static string Data { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        ProgramFacts.ProductName);

    /// <summary>What can be fetched again.</summary>
    public static string Cache => Path.Combine(Data, "Cache");

    /// <summary>The content packs that came with the program.</summary>
    public static string ShippedPacks { get; set; } = Path.GetDirectoryName(FindAround(Path.Combine("packs", PackManifest.FileName)))!;

    /// <summary>A file or folder beside the program, or else in the source tree that the program was built in.</summary>
    public static string FindAround(string path)
    {
        for (DirectoryInfo? place = new(AppContext.BaseDirectory); place != null; place = place.Parent)
            if (Path.Exists(Path.Combine(place.FullName, path))) return Path.Combine(place.FullName, path);
        return Path.Combine(AppContext.BaseDirectory, path);
    }
}
