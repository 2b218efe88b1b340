using Rendmark.Engine.Platform;
using Rendmark.Engine.Scenes;

namespace Rendmark.Engine.Tests;

/// <summary>A running engine without a window, stepped by hand. Keeps what is logged.</summary>
public sealed class Headless : IDisposable
{
    public const float Frame = 1 / 60f;

    public Headless()
    {
        Log.Written += Keep;
        Application.Start();
    }

    public List<LogEntry> Entries { get; } = [];

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++) Application.Step(Frame);
    }

    public void Dispose()
    {
        Application.End();
        Log.Written -= Keep;
    }

    private void Keep(LogEntry entry) => Entries.Add(entry);
}
