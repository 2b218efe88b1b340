using Raylib_cs;

namespace Rendmark.Engine.Sound;

/// <summary>
/// Decodes streams on a thread of its own: long frames don't tear the music, and decoding takes nothing from a frame.
/// </summary>
internal sealed class StreamFeeder
{
    private const int RestMilliseconds = 20;

    private readonly List<Music> _streams = [];
    private bool _isClosed;

    public StreamFeeder() => new Thread(Run) { IsBackground = true, Name = "Music" }.Start();

    /// <summary>Whoever holds it finds no stream in the middle of its work.</summary>
    public Lock Gate { get; } = new();

    public void Add(Music stream)
    {
        lock (Gate) _streams.Add(stream);
    }

    public void Unload(Music stream)
    {
        lock (Gate)
        {
            _streams.Remove(stream);
            Raylib.UnloadMusicStream(stream);
        }
    }

    public void Close()
    {
        lock (Gate) _isClosed = true;
    }

    private void Run()
    {
        while (true)
        {
            lock (Gate)
            {
                if (_isClosed) return;
                foreach (Music stream in _streams) Raylib.UpdateMusicStream(stream);
            }
            Thread.Sleep(RestMilliseconds);
        }
    }
}
