namespace Orvik.Core;

/// <summary>
/// Runs one dialogue tree of the content as a process, and brings it back with undo: its variables and the node at
/// which it stood.
/// </summary>
public sealed class DialogueTreeController : DialogueTreeOwner, IDialogueActor, IProcess, IUndoHandler
{
    private const int NoNode = -1;

    [Saved] private bool _ignoreSaveLoad;

    private readonly SmartStack<int> _serializedActiveNodeId = new(16);
    private readonly SmartStack<Bonds> _bondsHistory = new(16);
    private readonly VariableHistory _history = new();
    private int _pendingActiveIdSnapshot = NoNode;
    private Bonds _pendingBondsSnapshot;
    private object? _context;

    public string Name => Object.Name;

    /// <summary>Saved games leave this tree's variables out.</summary>
    public bool IgnoreSaveLoad => _ignoreSaveLoad;

    public DTNode? ActiveNode => Tree?.ActiveNode;

    Texture? IDialogueActor.Portrait => null;

    Color IDialogueActor.DialogueColor => Color.White;

    Vector3 IDialogueActor.DialoguePosition => Vector3.Zero;

    public OnFinishedDelegate? OnProcessFinishedCallback { get; set; }

    public IProcess? ParentProcess { get; set; }

    /// <summary>A record of the game, which every step back makes anew, is always the present one.</summary>
    public object? Context
    {
        get => SavedRecords.GetPresent(_context);
        set => _context = value;
    }

    public Component? Controller { get; set; }

    /// <summary>Whether the tree runs, which says nothing about the component.</summary>
    public new bool IsRunning => Tree is { IsRunning: true };

    /// <summary>The tree has begun and not ended yet, even if it waits for another one at present.</summary>
    public bool IsUnderWay => Tree is { IsRunning: true } or { IsPaused: true };

    public bool CanYield => ActiveNode is IYieldable;

    public bool CanBeInterrupted => true;

    public bool ForceYield { get; set; }

    public int Priority => 0;

    public bool IgnoreUndo
    {
        get => false;
        set { }
    }

    /// <summary>Starts or resumes the tree for someone, who speaks its lines if it is an actor; without one, for itself.</summary>
    public void StartDialogue(Component? instigator = null, Action<bool>? callback = null) =>
        Tree?.Start(instigator ?? this, callback);

    public void StartDialogue(DialogueTree newTree, Component? instigator = null, Action<bool>? callback = null)
    {
        Tree = newTree;
        StartDialogue(instigator, callback);
    }

    public void PauseDialogue() => Tree?.Pause();

    public void StopDialogue() => Tree?.Stop();

    public void SetActorReference(string name, IDialogueActor? actor) => Tree?.SetActorReference(name, actor);

    public IDialogueActor? GetActorReferenceByName(string name) => Tree?.GetActorReferenceByName(name);

    /// <summary>Moves the tree without entering the node.</summary>
    public void SetCurrentNode(DTNode? node) => Tree?.SetCurrentNode(node);

    /// <summary>The tree's own variables as saved games hold them; empty without a tree.</summary>
    public string SerializeVariables() =>
        Tree is { } tree ? BlackboardText.Write(tree.LocalBlackboard, SavedThings.NameOf) : "";

    /// <summary>False for a text that can't be read, and without a tree.</summary>
    public bool DeserializeVariables(string json) =>
        Tree is { } tree && BlackboardText.TryMerge(json, tree.LocalBlackboard, SavedThings.Find);

    /// <summary>Runs the tree at once, before whatever runs now.</summary>
    public void Run() => PersistentGameObject.Instance.ProcessStack.Schedule(this, this, startRunning: true);

    /// <summary>Runs the tree at once for someone. The callback hears of its end, and must leave then.</summary>
    public void Run(object? context, OnFinishedDelegate? finished = null, Component? instigator = null)
    {
        Context = context;
        // It is still there when the tree was stopped before its end.
        OnProcessFinishedCallback -= finished;
        OnProcessFinishedCallback += finished;
        PersistentGameObject.Instance.ProcessStack.Schedule(this, instigator ?? this, startRunning: true);
    }

    /// <summary>Tells someone once whether the tree succeeded, when it has ended.</summary>
    public void TellOfEnd(Action<bool> finished)
    {
        // It is still there when players went back to before the tree began.
        Tree?.Finished.Remove(finished);
        Tree?.Finished.Add(finished);
    }

    /// <summary>What enemies know the tree by. Null, with a warning, when its object has no GUID.</summary>
    public GameEntity? FindEntity()
    {
        if (Object.Get<GameEntity>() is { } entity) return entity;
        OrvikDebug.LogWarning($"{Object.Name} is missing its GameEntity component.", Name, Object);
        return null;
    }

    /// <summary>Shows on the board what the tree is about: the object for which it was scheduled.</summary>
    public void SetHighlight(GameOutlineType outlineType)
    {
        if (!Controller.Exists() || !GameSceneController.IsInitialized) return;
        if (outlineType == GameOutlineType.None) GameSceneController.Instance.RemoveOutline(Controller.Object);
        if (outlineType == GameOutlineType.Constant) GameSceneController.Instance.AddOutline(Controller.Object);
    }

    public void OnProcessBegin(bool resume)
    {
        SetHighlight(GameOutlineType.Constant);
        EnrolGlobalBlackboards();
        UndoController.Enrol(this);
        if (resume && !CanYield && !ForceYield && ActiveNode is { } left && !TryMoveOnFrom(left)) StopDialogue();
        else StartDialogue();
    }

    public void OnProcessPaused()
    {
        SetHighlight(GameOutlineType.None);
        PauseDialogue();
    }

    public void OnProcessFinished()
    {
        SetHighlight(GameOutlineType.None);
        StopDialogue();
    }

    public void OnKill() => StopDialogue();

    public void OnSubProcessFinished(IProcess subProcess) =>
        Tree?.TellSubGraphFinished((subProcess as DialogueTreeController)?.Tree);

    /// <summary>One entry for each commit.</summary>
    public int GetHistoryCount() => _serializedActiveNodeId.Count;

    public void OnCaptureSnapshot()
    {
        if (Tree is { } tree) _history.Capture(tree.LocalBlackboard);
        _pendingActiveIdSnapshot = ActiveNode?.Id ?? NoNode;
        _pendingBondsSnapshot = new Bonds(ParentProcess, _context, OnProcessFinishedCallback, Tree?.Finished);
    }

    public void OnRecordUndo()
    {
        _history.Record();
        _serializedActiveNodeId.Push(_pendingActiveIdSnapshot);
        _bondsHistory.Push(_pendingBondsSnapshot);
    }

    public void OnClearSnapshot()
    {
        _history.ClearSnapshot();
        (_pendingActiveIdSnapshot, _pendingBondsSnapshot) = (NoNode, default);
    }

    public void OnClearHistory()
    {
        _history.Clear();
        _serializedActiveNodeId.Clear();
        _bondsHistory.Clear();
    }

    /// <summary>Brings the tree back to its node without entering it: the stack resumes the process that was current.</summary>
    public void OnUndo()
    {
        int id = _serializedActiveNodeId.Pop();
        Bonds bonds = _bondsHistory.Pop();
        if (Tree is not { } tree) return;
        _history.Undo(tree.LocalBlackboard, this, (name, value) => tree.LocalBlackboard.SetValue(name, value),
            name => OrvikDebug.LogWarning($"Variable {name} on DTC {Name} has no history, ignoring it"));

        // Everyone forgot the tree when it ended. If it is still to end once more, they wait again.
        bool isAwaited = PersistentGameObject.Instance.ProcessStack.Holds(this);
        ParentProcess = isAwaited ? bonds.Parent : null;
        (_context, OnProcessFinishedCallback) = (bonds.Context, bonds.Callback);
        tree.Rewind(tree.Nodes.ElementAtOrDefault(id), isAwaited && bonds.Finished != null ? bonds.Finished : new Signal<bool>());
        tree.Bind();
    }

    public void OnUndoAll()
    {
        _history.KeepOldest();
        _serializedActiveNodeId.Pop(_serializedActiveNodeId.Count - 1);
        _bondsHistory.Pop(_bondsHistory.Count - 1);
        OnUndo();
    }

    /// <summary>
    /// A node that waited for other processes does not wait again: the tree goes on behind it. False when no way
    /// leads on.
    /// </summary>
    private bool TryMoveOnFrom(DTNode node)
    {
        if (node.OutConnections.Count == 0) return false;
        int index = (node as IResumeData)?.OutConnectionIndex ?? 0;
        if (index < 0 || index >= node.OutConnections.Count)
        {
            OrvikDebug.LogError("Invalid out connection index found when resuming.");
            return false;
        }
        SetCurrentNode(node.FindWay(index));
        return ActiveNode != null;
    }

    /// <summary>Variables that trees share go back together with the trees.</summary>
    private static void EnrolGlobalBlackboards()
    {
        foreach (Blackboard board in GlobalBlackboards.All.OfType<Blackboard>().ToArray())
        {
            if (UndoController.Instance.IsRegistered(board)) continue;
            UndoController.Instance.Register(board);
            board.OnCaptureSnapshot();
            board.OnRecordUndo();
        }
    }

    /// <summary>Whom the tree is about, and who waits for its end.</summary>
    private readonly record struct Bonds(IProcess? Parent, object? Context, OnFinishedDelegate? Callback, Signal<bool>? Finished);
}
