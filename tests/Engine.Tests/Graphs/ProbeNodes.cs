/*
 * Supplies small nodes, an action and a condition with which tests drive a dialogue tree and watch
 * it. Say, Ask, Meddle and Nap write into the one static Say.Diary, so its order is the order in
 * which things ran. Say and Meddle continue by themselves, Ask waits for a call from the test, and
 * Nap waits for frames.
 */
using Rendmark.Engine.Graphs;
using Rendmark.Engine.Scenes;

namespace Rendmark.Engine.Tests.Graphs;

public sealed class TreeHolder : DialogueTreeOwner;

/// <summary>Writes its word down and goes on, with whatever status it is told to return.</summary>
public sealed class Say : DTNode
{
    /// <summary>
    /// Markup fills this from the attribute "word", as the scripts in ScriptTests do.
    /// </summary>
    [Saved] private string _word = "";
    [Saved] private NodeStatus _returns = NodeStatus.Success;

    public Say() { }

    public Say(string word, NodeStatus returns = NodeStatus.Success) => (_word, _returns) = (word, returns);

    public static List<string> Diary { get; } = [];

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        Diary.Add(_word);
        // Going on before returning is deliberate: the tree has been moved on by the time it
        // receives this node's status.
        Continue();
        return _returns;
    }
}

/// <summary>Waits for an answer, as a message does.</summary>
public sealed class Ask(string word) : DTNode
{
    [Saved] private string _word = word;

    private Ask() : this("") { }

    /// <summary>
    /// Lets an Ask carry several ways, where a Say is held to one.
    /// </summary>
    public override int MaxOutConnections => -1;

    public void Answer(int outConnection) => Continue(outConnection);

    protected override void OnBeforeExecute() => Say.Diary.Add($"before {_word}");

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        Say.Diary.Add(_word);
        // Running keeps the tree here until Answer is called.
        return NodeStatus.Running;
    }

    protected override void OnReset() => Say.Diary.Add($"reset {_word}");
}

/// <summary>Does something to its own tree in the middle of its work.</summary>
public sealed class Meddle : DTNode
{
    [Saved] private NodeStatus _returns;

    public Meddle() { }

    public Meddle(NodeStatus returns) => _returns = returns;

    /// <summary>
    /// Shared by all Meddle nodes and kept between tests, so a test sets it before the tree runs.
    /// </summary>
    public static Action<DialogueTree, Component> With { get; set; } = (_, _) => { };

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        Say.Diary.Add("meddle");
        With(Tree, agent);
        Continue();
        return _returns;
    }
}

/// <summary>Succeeds after a number of frames.</summary>
public sealed class Nap(int frames, bool succeeds = true) : ActionTask
{
    [Saved] private int _frames = frames;
    [Saved] private bool _succeeds = succeeds;

    private int _slept;

    private Nap() : this(0) { }

    protected override void OnExecute()
    {
        // A second run has to sleep its full time again.
        _slept = 0;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        // Nap(3) returns at counts 0, 1 and 2 and wakes on the fourth call. The first call comes
        // from OnExecute, so that is three frames later. Nap(0) wakes at once.
        if (_slept++ < _frames) return;
        Say.Diary.Add("awake");
        EndAction(_succeeds);
        // Contradicts the line above on purpose: only the first result may decide which way the
        // tree takes.
        EndAction(!_succeeds);
    }
}

public sealed class Holds(Parameter<bool> value) : ConditionTask
{
    [Saved] private Parameter<bool> _value = value;

    private Holds() : this(false) { }

    protected override bool OnCheck() => _value.Value;
}
