using System.Collections.Concurrent;

namespace Rendmark.Engine.Routines;

/// <summary>Brings awaited work back to the game's one thread, at a fixed place in the frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    private const int TurnsInAFrame = 8;

    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _queue = new();
    private readonly Thread _thread = Thread.CurrentThread;
    private readonly SynchronizationContext? _before = Current is MainThread ? null : Current;

    private static MainThread s_current = new();

    public static bool IsCurrent => Thread.CurrentThread == s_current._thread;

    /// <summary>Runs a call in the next frame; any thread may ask for it.</summary>
    public static void Run(Action call) => s_current.Post(_ => call(), null);

    public override void Post(SendOrPostCallback call, object? state) => _queue.Enqueue((call, state));

    public override void Send(SendOrPostCallback call, object? state)
    {
        if (Thread.CurrentThread == _thread) call(state);
        else throw new NotSupportedException("The game's thread is never waited for; post the call.");
    }

    /// <summary>Makes the calling thread the game's thread.</summary>
    internal static void Adopt()
    {
        s_current = new MainThread();
        SetSynchronizationContext(s_current);
    }

    /// <summary>Gives the thread back: work that it awaits from now on would wait for frames that never come.</summary>
    internal static void Release()
    {
        if (Current == s_current) SetSynchronizationContext(s_current._before);
    }

    /// <summary>
    /// Runs what has arrived and what follows from it, so that a task and its success end in the same frame. Work
    /// that queues itself for ever gets only so many turns.
    /// </summary>
    internal static void RunQueue()
    {
        for (int turn = 0; turn < TurnsInAFrame && !s_current._queue.IsEmpty; turn++) RunArrived();
    }

    private static void RunArrived()
    {
        for (int left = s_current._queue.Count; left > 0; left--)
        {
            if (!s_current._queue.TryDequeue(out (SendOrPostCallback Call, object? State) next)) return;
            try
            {
                next.Call(next.State);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
