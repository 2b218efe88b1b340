namespace Orvik.Qelm;

/// <summary>Lets feats see how the round went, and begins their counts for the next one.</summary>
public sealed class EndOfRound : DTNode
{
    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        PersistentGameObject.Instance.FeatController.ProgressEndOfRound();
        SerializedGame game = GameData.Game;
        foreach (SerializedFeatProgress progress in game.FeatProgresses) progress.EndOfRoundReset();
        game.FeatsData.EndOfRoundClear();
        Continue();
        return NodeStatus.Success;
    }
}
