namespace Rendmark.Engine.Routines;

/// <summary>A running piece of step-by-step work. Yield it to wait for its end.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> _steps = new();
    private List<Routine>? _followers;
    private object? _waitingFor;
    private float _since, _realSince;
    private int _waitingSinceFrame;
    private bool _isInStep;

    internal Routine(Component? owner, IEnumerator steps, string name)
    {
        Owner = owner;
        Name = name;
        _steps.Push(steps);
    }

    /// <summary>True until the last step is done, an error ended it, or somebody stopped it.</summary>
    public bool IsRunning { get; private set; } = true;

    internal Component? Owner { get; }

    internal string Name { get; }

    /// <summary>The running step goes on to its next wait; after that nothing of the routine runs any more.</summary>
    public void Stop()
    {
        if (!IsRunning) return;
        IsRunning = false;
        if (!_isInStep) End();
    }

    internal bool IsReady()
    {
        if (_waitingSinceFrame == Clock.FrameNumber) return false;
        return _waitingFor switch
        {
            Wait wait => wait.IsOver(_since, _realSince),
            Task task => task.IsCompleted,
            IPending pending => pending.IsDone,
            _ => true,
        };
    }

    /// <summary>Runs up to the next wait.</summary>
    internal void Advance()
    {
        _isInStep = true;
        try
        {
            while (IsRunning && MoveOn()) { }
        }
        catch (Exception error)
        {
            Log.Exception(error, Owner);
            IsRunning = false;
        }
        _isInStep = false;
        if (!IsRunning) End();
    }

    /// <summary>One step; true when the next one follows at once.</summary>
    private bool MoveOn()
    {
        IEnumerator current = _steps.Peek();
        if (!current.MoveNext())
        {
            _steps.Pop();
            (current as IDisposable)?.Dispose();
            if (_steps.Count == 0) Finish();
            return IsRunning;
        }
        if (!IsRunning) return false;
        return WaitFor(current.Current);
    }

    private bool WaitFor(object? wait)
    {
        switch (wait)
        {
            case IEnumerator nested:
                _steps.Push(nested);
                return true;
            case Routine { IsRunning: true } other:
                (other._followers ??= []).Add(this);
                return false;
            case Routine { HasFinished: true }:
                return true;
            case Routine:
                // Whoever waits for a stopped routine waits for ever.
                return false;
        }
        _waitingFor = wait;
        _since = Clock.Now;
        _realSince = Clock.RealNow;
        _waitingSinceFrame = Clock.FrameNumber;
        RoutineRunner.WaitInLine(this, wait);
        return false;
    }

    private bool HasFinished { get; set; }

    private void Finish()
    {
        IsRunning = false;
        HasFinished = true;
        if (_followers == null) return;
        foreach (Routine follower in _followers)
            if (follower.IsRunning) RoutineRunner.Resume(follower);
    }

    private void End()
    {
        RoutineRunner.Forget(this);
        while (_steps.Count > 0)
        {
            try
            {
                (_steps.Pop() as IDisposable)?.Dispose();
            }
            catch (Exception error)
            {
                Log.Exception(error, Owner);
            }
        }
    }
}
