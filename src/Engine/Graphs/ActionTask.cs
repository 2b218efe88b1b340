namespace Rendmark.Engine.Graphs;

/// <summary>
/// Something that a tree does. It ends by saying whether it succeeded, at once or in a later frame; the first word counts.
/// </summary>
public abstract class ActionTask : TreeTask
{
    private float _since;

    /// <summary>Null while the action is under way.</summary>
    internal bool? Result { get; private set; }

    /// <summary>Seconds since the action began.</summary>
    protected float ElapsedTime => Clock.Now - _since;

    protected abstract void OnExecute();

    /// <summary>Each frame until the action ends.</summary>
    protected virtual void OnUpdate() { }

    protected void EndAction(bool succeeded = true) => Result ??= succeeded;

    internal bool? Execute()
    {
        Result = null;
        _since = Clock.Now;
        return Run(OnExecute);
    }

    internal bool? Update() => Result == null ? Run(OnUpdate) : Result;

    /// <summary>An error in an action is its failure.</summary>
    private bool? Run(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Exception(error, Owner);
            EndAction(false);
        }
        return Result;
    }
}
