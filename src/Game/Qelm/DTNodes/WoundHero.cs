namespace Orvik.Qelm;

/// <summary>Gives a hero a wound, as the button on their card does: the third loses the quest.</summary>
public sealed class WoundHero : DTNode
{
    public Parameter<int> PlayerIndex = new();

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (Casualties.Wound(PlayerIndex.Value)) return NodeStatus.Running;
        Continue();
        return NodeStatus.Failure;
    }
}
