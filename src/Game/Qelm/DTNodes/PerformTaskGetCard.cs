namespace Orvik.Qelm;

/// <summary>Draws the card that the players are asked to fetch while they learn what is in the box.</summary>
public sealed class PerformTaskGetCard : DTNode
{
    [Output] public Parameter<string> OutputTargetCard = new();

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        int drawn = RandomGenerator.Rules.Int(1, GameData.GlobalBB?.GetValue<int>("CardCount") ?? 0);
        if (drawn != 0)
            OutputTargetCard.Value = drawn switch
            {
                1 => "CARD_WEAPON",
                3 or 4 => "CARD_SKILL_1B",
                _ => "CARD_HERO_SHEET"
            };
        if (drawn is < 0 or > 4) return Error($"There is no card {drawn}.");
        Continue();
        return NodeStatus.Success;
    }
}
