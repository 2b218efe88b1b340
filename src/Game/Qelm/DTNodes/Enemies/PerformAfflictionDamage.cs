/*
 * Collects the afflicted enemies and leaves the showing to the message node it derives from, after
 * filling in the arguments and the small enemy tabs. When nobody is afflicted, no message appears
 * and the tree goes on.
 */
namespace Orvik.Qelm;

/// <summary>Tells the players which enemies their afflictions are about to hurt. The tree does that afterwards.</summary>
public sealed class PerformAfflictionDamage : MessageNode
{
    [Saved] private Parameter<int> _afflictionDmg = new();

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        List<SerializedEnemy> afflicted = GameData.Game.Enemies.FindAll(enemy => enemy.IsAfflicted);
        if (afflicted.Count == 0)
        {
            Continue();
            return NodeStatus.Success;
        }
        // The number comes first, then a name for each enemy: three afflicted enemies make four
        // arguments.
        _message.Arguments =
        [
            new MessageArgument(MessageArgumentTypes.RawText, OrvikTools.GetNumeralString(_afflictionDmg.Value)),
            .. afflicted.Select(enemy => new MessageArgument(MessageArgumentTypes.EntityName, new Parameter<string>(enemy.GUID)))
        ];
        // Negated, so damage of 2 reaches the tabs as -2.
        UIGame.Instance.MessageDialog.SetEnemyMiniTabs(afflicted, -_afflictionDmg.Value);
        return base.OnExecute(agent, blackboard);
    }
}
