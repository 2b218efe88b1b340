namespace Rendmark.Engine.Assets;

/// <summary>
/// The one pack that comes with the program and is always open: the scenes before any other pack can be had, and
/// resources that code asks for by name.
/// </summary>
public static class BuiltIn
{
    public const string PackName = "program";

    /// <summary>This pack refers to no other, so the first scene never waits until others are read.</summary>
    private static readonly ReadingTurn Turn = new();

    private static Pack? s_pack;

    /// <summary>Opened when it is first needed; tests put another one in its place.</summary>
    public static Pack Pack { get => s_pack ??= Open(); internal set => s_pack = value; }

    /// <summary>The scenes by their number; the program starts with the first.</summary>
    public static IReadOnlyList<string> SceneNames { get; } = ["Splash", "Start"];

    public static T? Load<T>(string name) where T : class => Pack.Load<T>(name);

    /// <summary>Starts one of the program's own scenes. It can also start the whole program over.</summary>
    public static Operation LoadScene(string name) => Pack.LoadScene(name);

    public static Operation LoadScene(int number) => LoadScene(SceneNames[number]);

    /// <summary>Gets the next scene ready while this one is still shown.</summary>
    public static void ReadAhead(int number) => Pack.ReadAhead(SceneNames[number]);

    /// <summary>Everything below a folder, in the order of the paths.</summary>
    public static List<T> LoadAll<T>(string folder) where T : class => Pack.AssetPaths
        .Where(path => path.StartsWith(folder, StringComparison.OrdinalIgnoreCase)).Select(Load<T>).OfType<T>().ToList();

    private static Pack Open()
    {
        string file = Path.Combine(Folders.ShippedPacks, PackName + ".pack");
        try
        {
            return new Pack(PackName, new PackFile(file)) { Turn = Turn };
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"The program's own content is missing: {error.Message}");
            return new Pack(PackName, new NoFiles()) { Turn = Turn };
        }
    }

    private sealed class NoFiles : IFileSource
    {
        public IReadOnlyList<string> Paths => [];

        public byte[] Read(string path) => throw new FileNotFoundException(path);
    }
}
