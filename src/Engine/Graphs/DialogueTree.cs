using System.Runtime.CompilerServices;

namespace Rendmark.Engine.Graphs;

/// <summary>
/// A story or a rule as a graph of nodes that is walked from one to the next. Content holds trees as shared assets;
/// each owner runs a copy of its own. Any hook or callback may pause, stop, rewind and start the tree again.
/// </summary>
public sealed class DialogueTree : DataAsset, IAfterReading
{
    /// <summary>
    /// Asking whether the stack has room takes as long as a node. It has room for far more than these when the answer becomes no.
    /// </summary>
    private const int NodesPerStackCheck = 16;

    /// <summary>Loops go over its own list of nodes: over <see cref="Nodes"/> they would allocate.</summary>
    [Saved, Inlined] private GraphSerializationData _stored = new();

    private int _run;
    private int _depth;

    public DialogueTree() => Blackboard = LocalBlackboard;

    /// <summary>Logs when trees resume.</summary>
    public static bool IsLoggingEnabled { get; set; }

    /// <summary>Makes a tree in code the way a script writes it.</summary>
    public DialogueTree(params List<DTNode> steps) : this()
    {
        _stored.Nodes = steps;
        _stored.Reconstruct(this);
    }

    /// <summary>
    /// Told once when the tree ends, with success or failure, and then forgotten. Handlers are added before a start
    /// and stay over pauses.
    /// </summary>
    public Signal<bool> Finished { get; private set; } = new();

    public bool IsRunning { get; private set; }

    public bool IsPaused { get; private set; }

    public IReadOnlyList<DTNode> Nodes => _stored.Nodes;

    public DTNode? First => Nodes.Count > 0 ? Nodes[0] : null;

    public DTNode? ActiveNode { get; private set; }

    /// <summary>For whom the tree runs. The tree speaks through it if it is an actor.</summary>
    public Component? Agent { get; private set; }

    /// <summary>Where the nodes find their variables: the tree's own blackboard or one that its owner put in its place.</summary>
    public IBlackboard Blackboard { get; private set; }

    public BlackboardSource LocalBlackboard => _stored.LocalBlackboard;

    public DialogueTreeOwner? Owner { get; private set; }

    /// <summary>
    /// Enters the current node, or the first one when there is none. That resumes a paused tree too. Without a
    /// callback, those added earlier stay.
    /// </summary>
    public void Start(Component agent, Action<bool>? finished = null)
    {
        if (finished != null) Finished.Add(finished);
        Agent = agent;
        bool wasPaused = IsPaused;
        (IsRunning, IsPaused) = (true, false);
        if (wasPaused)
        {
            if (IsLoggingEnabled) Log.Info($"<b>DialogueTree:</b> Dialogue Resumed '{Name}'", Owner);
            foreach (DTNode node in _stored.Nodes) node.OnGraphUnpaused();
        }
        if ((ActiveNode ?? First) is { } start) Enter(start);
        else Stop();
    }

    /// <summary>Also brings a stopped tree to its pause, from which it resumes at the current node.</summary>
    public void Pause()
    {
        bool wasRunning = IsRunning;
        (IsRunning, IsPaused) = (false, true);
        if (!wasRunning) return;
        foreach (DTNode node in _stored.Nodes) node.OnGraphPaused();
    }

    public void Stop(bool succeeded = true)
    {
        if (!IsRunning && !IsPaused) return;
        (IsRunning, IsPaused, ActiveNode) = (false, false, null);
        _run++;
        foreach (DTNode node in _stored.Nodes) node.Reset();
        Signal<bool> finished = Finished;
        Finished = new Signal<bool>();
        finished.Raise(succeeded);
    }

    /// <summary>
    /// Takes the tree back to an earlier moment: paused at this node, or not begun. Nobody hears of an end now; those
    /// who waited for it then do so again.
    /// </summary>
    public void Rewind(DTNode? node, Signal<bool> waiting)
    {
        Finished = new Signal<bool>();
        ActiveNode = node;
        if (node == null) Stop();
        else Pause();
        Finished = waiting;
    }

    /// <summary>Leaves the current node, and enters the next one inside this call. Without one, the tree has succeeded.</summary>
    internal void LeadTo(DTNode? next)
    {
        if (next != null) Enter(next);
        else Stop();
    }

    /// <summary>Moves the tree without entering the node: the next start does that.</summary>
    public void SetCurrentNode(DTNode? node) => ActiveNode = node;

    public void TellSubGraphFinished(DialogueTree? graph) => ActiveNode?.OnSubGraphFinished(graph);

    public IDialogueActor? GetActorReferenceByName(string name) =>
        _stored.Actors.Find(role => role.Name == name)?.Actor.OrNone() as IDialogueActor;

    public void SetActorReference(string name, IDialogueActor? actor)
    {
        ActorRole? role = _stored.Actors.Find(role => role.Name == name);
        if (role == null) _stored.Actors.Add(role = new ActorRole { Name = name });
        role.Actor = actor as Component;
    }

    /// <summary>Tells all parameters and tasks anew which blackboard they stand for.</summary>
    public void Bind()
    {
        foreach (DTNode node in _stored.Nodes)
        {
            TreeBinder.Bind(node, this);
            foreach (DTConnection connection in node.OutConnections) TreeBinder.Bind(connection.Condition, this);
        }
    }

    /// <summary>A copy for one owner, which keeps the variables and the state of its nodes over all runs.</summary>
    internal DialogueTree CopyFor(DialogueTreeOwner owner, IBlackboard? blackboard)
    {
        DialogueTree copy = Copy(new RecordCopier());
        copy.Owner = owner;
        copy.Blackboard = blackboard ?? copy.LocalBlackboard;
        copy.Bind();
        foreach (DTNode node in copy._stored.Nodes) node.OnCreated();
        return copy;
    }

    /// <summary>A tree that is written inside a scene refers to objects there, so a copied scene needs its own.</summary>
    internal override Asset InCopy(RecordCopier copier) => Path.Length > 0 ? this : Copy(copier);

    void IAfterReading.AfterReading()
    {
        _stored.Reconstruct(this);
        Blackboard = LocalBlackboard;
    }

    private DialogueTree Copy(RecordCopier copier)
    {
        var copy = (DialogueTree)copier.Twin(this);
        (copy.Name, copy.Path) = (Name, Path);
        copier.CopyFields(this, copy);
        return copy;
    }

    private void Enter(DTNode node)
    {
        if (_depth % NodesPerStackCheck == 0 && !RuntimeHelpers.TryEnsureSufficientExecutionStack())
        {
            StopEndless(node);
            return;
        }
        int run = _run;
        ActiveNode = node;
        _depth++;
        NodeStatus status = node.Execute(Agent!, Blackboard);
        _depth--;
        if (status == NodeStatus.Error && run == _run) Stop(false);
    }

    /// <summary>A tree that goes round without ever waiting would end the whole program.</summary>
    private void StopEndless(DTNode node)
    {
        Log.Error($"{Name} goes round in circles without a pause and was stopped at {node}.", Owner);
        Stop(false);
    }
}
