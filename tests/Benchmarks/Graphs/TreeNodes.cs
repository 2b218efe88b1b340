/*
 * Compares starting a dialogue tree of 1,000 nodes with a plain loop over 1,000 objects. Work
 * starts the tree, whose nodes each count and call Continue; Yardstick makes two virtual calls for
 * each object, of which the second counts. Both sides add to the same counter, so their bodies do
 * equal work and the difference is what the tree itself costs.
 */
using Orvik.Core;

namespace Rendmark.Benchmarks.Graphs;

/// <summary>How fast a tree goes through nodes that do nothing but lead on.</summary>
public sealed class TreeNodes : SideBySide
{
    private const int Count = 1000;

    private readonly DialogueTreeController _owner = new();
    private readonly DialogueTree _tree;
    private readonly Call[] _calls = Enumerable.Range(0, Count).Select(_ => (Call)new CountCall()).ToArray();

    public TreeNodes()
    {
        new SceneObject("owner").Add(_owner);
        _owner.Tree = new DialogueTree(Enumerable.Range(0, Count).Select(_ => (DTNode)new CountNode()).ToList());
        // Taken back from the owner, so that Work starts the tree that the owner holds.
        _tree = _owner.Tree!;
    }

    /// <summary>
    /// Gives each node and each call a visible effect, so that neither body is empty.
    /// </summary>
    private static int s_count;

    protected override string Name => $"{Count:N0} nodes of a dialogue tree";
    protected override string YardstickName => "a loop over the same virtual calls";
    protected override double Goal => 10;

    protected override void Work() => _tree.Start(_owner);

    protected override void Yardstick()
    {
        foreach (Call call in _calls)
        {
            // Does nothing, but its virtual call belongs to the cost that is compared.
            call.Before();
            call.Execute(_owner, _tree.LocalBlackboard);
        }
    }

    private sealed class CountNode : DTNode
    {
        protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
        {
            s_count++;
            Continue();
            return NodeStatus.Success;
        }
    }

    private abstract class Call
    {
        public virtual void Before() { }

        public abstract NodeStatus Execute(Component agent, IBlackboard blackboard);
    }

    private sealed class CountCall : Call
    {
        public override NodeStatus Execute(Component agent, IBlackboard blackboard)
        {
            s_count++;
            return NodeStatus.Success;
        }
    }
}
