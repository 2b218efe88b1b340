namespace Rendmark.Support;

/// <summary>The working copy that the tests were built from, for tests of the shipped content.</summary>
public static class Repository
{
    public static string Root { get; } = FindRoot(AppContext.BaseDirectory.TrimEnd(Path.DirectorySeparatorChar));

    private static string FindRoot(string folder) =>
        File.Exists(Path.Combine(folder, "Rendmark.slnx")) ? folder : FindRoot(Path.GetDirectoryName(folder)!);
}
