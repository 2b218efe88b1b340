using Rendmark.Engine.Platform;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Storage;

namespace Rendmark.Engine.Tests;

/// <summary>
/// A running engine without a window, stepped by hand, with an empty data folder of its own. Keeps what is logged.
/// </summary>
public sealed class Headless : IDisposable
{
    public const float Frame = 1 / 60f;

    private readonly string _playersFolder = Folders.Data;

    public Headless()
    {
        Folders.Data = Directory.CreateTempSubdirectory("rendmark").FullName;
        Log.Written += Keep;
        Application.Start();
    }

    public List<LogEntry> Entries { get; } = [];

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++) Application.Step(Frame);
    }

    /// <summary>The path of a file in the data folder.</summary>
    public string PathOf(string file) => Path.Combine(Folders.Data, file);

    public void Dispose()
    {
        Application.End();
        Log.Written -= Keep;
        Directory.Delete(Folders.Data, recursive: true);
        Folders.Data = _playersFolder;
    }

    private void Keep(LogEntry entry) => Entries.Add(entry);
}
