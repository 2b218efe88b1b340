using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Rendmark.Support;

/// <summary>
/// A running engine without a window, stepped by hand, with an empty data folder of its own. Keeps what is logged.
/// </summary>
public sealed class Headless : IRunningEngine, IDisposable
{
    public const float Frame = 1 / 60f;

    private const int QuickFrames = 20;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    private static int s_ownThreads = int.MaxValue;

    private readonly bool _isPlaythrough;
    private readonly string _playersFolder = Folders.Data;
    private readonly (int Width, int Height) _window = (Screen.Width, Screen.Height);
    private readonly SynchronizationContext? _gameThread;

    /// <param name="isPlaythrough">
    /// Nobody takes pictures and no server has to answer, so it doesn't paint, and waits only for threads that work.
    /// </param>
    public Headless(bool isPlaythrough = false)
    {
        _isPlaythrough = isPlaythrough;
        Drawing.IsSeen = !isPlaythrough;
        Folders.Data = Directory.CreateTempSubdirectory("rendmark").FullName;
        Log.Written += Keep;
        Application.Start();
        _gameThread = SynchronizationContext.Current;
    }

    /// <summary>
    /// Whether threads of the pool do more than the fewest that were ever seen at work, which are those that run the tests.
    /// </summary>
    private static bool AreOthersAtWork
    {
        get
        {
            ThreadPool.GetMaxThreads(out int most, out _);
            ThreadPool.GetAvailableThreads(out int free, out _);
            s_ownThreads = Math.Min(s_ownThreads, most - free);
            return most - free > s_ownThreads;
        }
    }

    public List<LogEntry> Entries { get; } = [];

    public IEnumerable<string> Errors =>
        Entries.Where(entry => entry.Severity is not (LogSeverity.Warning or LogSeverity.Log)).Select(entry => entry.Text);

    public void Step(int frames = 1)
    {
        // xunit lays a context of its own over a test, and would wait for ever for work that the last frame has left open.
        SynchronizationContext.SetSynchronizationContext(_gameThread);
        for (int i = 0; i < frames; i++) Application.Step(Frame);
    }

    /// <summary>
    /// Steps frames until the condition holds. The limit is a real time, since frames outrun any thread that reads the disk.
    /// </summary>
    public void StepUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string expected = "")
    {
        long start = Stopwatch.GetTimestamp();
        for (int frames = 0; !condition(); frames++)
        {
            if (Stopwatch.GetElapsedTime(start) > Patience)
                ScreenWatch.Fail($"Waited in vain for {expected}.\n{string.Join('\n', Errors)}");
            // The longer it takes, the likelier it is another thread's work, which needs time more than the game needs frames.
            if (frames > QuickFrames && (!_isPlaythrough || AreOthersAtWork))
                Thread.Sleep(frames > 100 * QuickFrames ? TimeSpan.FromSeconds(Frame) : TimeSpan.FromMilliseconds(1));
            Step();
        }
    }

    public void MovePointer(Vector2 place) => Pointer.MoveTo(place);

    public void PressButton() => Pointer.Press(0);

    public void ReleaseButton() => Pointer.Release(0);

    /// <summary>The path of a file in the data folder.</summary>
    public string PathOf(string file) => Path.Combine(Folders.Data, file);

    public void Dispose()
    {
        Application.End();
        Drawing.IsSeen = true;
        Screen.Resize(_window.Width, _window.Height);
        Log.Written -= Keep;
        Directory.Delete(Folders.Data, recursive: true);
        Folders.Data = _playersFolder;
    }

    private void Keep(LogEntry entry) => Entries.Add(entry);
}
