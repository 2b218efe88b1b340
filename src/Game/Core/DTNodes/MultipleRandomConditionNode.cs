namespace Orvik.Core;

/// <summary>
/// Takes one of its open branches at random. The draw leaves the random numbers of the rules as they were, so the
/// same state gives the same branch, and nothing later changes.
/// </summary>
public sealed class MultipleRandomConditionNode : DTNode
{
    /// <summary>Keeps the last branch for when no other is open.</summary>
    [Saved] private Parameter<bool> _hasFailSafe = false;

    public MultipleRandomConditionNode() { }

    public MultipleRandomConditionNode(bool hasFailSafe, params List<Branch> branches) =>
        (_hasFailSafe, Branches) = (hasFailSafe, branches);

    public override int MaxOutConnections => -1;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        int count = OutConnections.Count;
        if (count == 0) return Error("There are no connections on the Dialogue Condition Node");

        int chosen = Draw(_hasFailSafe.Value ? count - 1 : count);
        if (chosen < 0 && _hasFailSafe.Value) chosen = count - 1;
        if (chosen >= 0)
        {
            Continue(chosen);
            return NodeStatus.Success;
        }
        OrvikDebug.LogError("No condition is true. DT Stops", context: Tree.Owner);
        Tree.Stop(false);
        return NodeStatus.Failure;
    }

    private int Draw(int candidateCount)
    {
        RandomState before = RandomGenerator.Rules.State;
        List<int> candidates = Enumerable.Range(0, candidateCount).ToList();
        OrvikTools.Randomize(candidates);
        int found = candidates.FindIndex(candidate => OutConnections[candidate].IsOpen);
        RandomGenerator.Rules.State = before;
        return found < 0 ? found : candidates[found];
    }
}
