namespace Orvik.Qelm;

/// <summary>A place in a tree for what happens at a hero's defeat. It passes at once.</summary>
public sealed class PerformHeroDefeatLogic : DTNode
{
    [Saved] private Parameter<string> _heroID = new();
    [Saved] private Parameter<int> _heroIndex = new();

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        Continue();
        return NodeStatus.Success;
    }
}
