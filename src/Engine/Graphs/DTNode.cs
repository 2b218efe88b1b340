namespace Rendmark.Engine.Graphs;

/// <summary>
/// A step of a dialogue tree. It does its work when the tree enters it, and continues the tree at once or when an
/// answer comes.
/// </summary>
[Holds(typeof(ActionTask), typeof(ActionNode))]
public abstract class DTNode
{
    [Saved] private string _actor = "";
    [Saved] private DTNode? _next;
    [Saved, Parts] private List<Branch> _branches = [];

    private DTConnection[] _outConnections = [];

    /// <summary>The node's place in its tree.</summary>
    public int Id { get; private set; }

    public DialogueTree Tree { get; private set; } = null!;

    public NodeStatus Status { get; protected set; } = NodeStatus.Resting;

    public IReadOnlyList<DTConnection> OutConnections => _outConnections;

    /// <summary>How many ways can lead on from here; -1 for any number.</summary>
    public virtual int MaxOutConnections => 1;

    /// <summary>Whom the node speaks through: the actor that it names, or whoever the tree was started for.</summary>
    public IDialogueActor? Actor => Tree.GetActorReferenceByName(_actor) ?? Tree.Agent.OrNone() as IDialogueActor;

    public bool IsFirst => Tree.First == this;

    /// <summary>
    /// True while the tree stands at this node and runs. An answer that comes at any other time is too late: the
    /// tree has gone on without it.
    /// </summary>
    protected bool IsWaiting => Tree.IsRunning && Tree.ActiveNode == this;

    /// <summary>Where a script goes after this step, if not to the next one.</summary>
    public DTNode? Next
    {
        get => _next;
        init => _next = value;
    }

    public List<Branch> Branches
    {
        get => _branches;
        init => _branches = value;
    }

    /// <summary>The ways on as a script writes them, in the order of the out-connections.</summary>
    protected internal virtual IReadOnlyList<Outcome> Outcomes => _branches;

    /// <summary>Once, when a tree was made for its owner.</summary>
    protected internal virtual void OnCreated() { }

    protected virtual void OnBeforeExecute() { }

    protected abstract NodeStatus OnExecute(Component agent, IBlackboard blackboard);

    /// <summary>A tree that this one started has ended. Only the active node hears of it.</summary>
    protected internal virtual void OnSubGraphFinished(DialogueTree? graph) { }

    /// <summary>Every node hears of a pause, also those that rest.</summary>
    protected internal virtual void OnGraphPaused() { }

    protected internal virtual void OnGraphUnpaused() { }

    /// <summary>The tree was stopped.</summary>
    protected virtual void OnReset() { }

    /// <summary>
    /// Takes the tree on through one of the out-connections, which enters the next node inside this call. Does
    /// nothing unless the tree stands here and runs.
    /// </summary>
    protected void Continue(int outConnection = 0)
    {
        if (IsWaiting) Tree.LeadTo(FindWay(outConnection));
    }

    /// <summary>An answer that comes after the tree has gone on would move it from the wrong place, so it is dropped.</summary>
    protected Action IfWaiting(Action answer) => () =>
    {
        if (IsWaiting) answer();
    };

    protected Action<int> IfWaiting(Action<int> answer) => data =>
    {
        if (IsWaiting) answer(data);
    };

    /// <summary>Where the first open way from this number on leads; null when none is open.</summary>
    public DTNode? FindWay(int outConnection)
    {
        for (int i = outConnection; i >= 0 && i < _outConnections.Length; i++)
            if (_outConnections[i].IsOpen) return _outConnections[i].Target;
        return null;
    }

    protected NodeStatus Error(string text)
    {
        Log.Error($"{this}: {text}", Tree.Owner);
        return NodeStatus.Error;
    }

    /// <summary>
    /// Runs step-by-step work that may outlive the tree and its scene; whoever starts it keeps the routine to stop it.
    /// </summary>
    protected static Routine Start(IEnumerator steps) => RoutineRunner.Start(steps);

    internal NodeStatus Execute(Component agent, IBlackboard blackboard)
    {
        try
        {
            OnBeforeExecute();
            return Status = OnExecute(agent, blackboard);
        }
        catch (Exception error)
        {
            Log.Exception(error, Tree.Owner);
            return Status = NodeStatus.Error;
        }
    }

    internal void Reset()
    {
        Status = NodeStatus.Resting;
        OnReset();
    }

    internal void Join(DialogueTree tree, int id)
    {
        (Tree, Id) = (tree, id);
        _outConnections = [];
    }

    internal void Add(DTConnection connection) => _outConnections = [.. _outConnections, connection];

    /// <summary>Once the tree is connected, the script's own words are not needed any more.</summary>
    internal void ForgetScript()
    {
        foreach (Outcome outcome in Outcomes) outcome.ForgetSteps();
        (_next, _branches) = (null, []);
    }

    public override string ToString() => $"{GetType().Name} {Id} of {Tree}";
}
