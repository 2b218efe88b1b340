/*
 * Searches the game's enemies for the GUID itself, without GetEnemy's fallback to the context. An
 * empty GUID fails.
 */
namespace Orvik.Qelm.Tasks.Conditions;

public sealed class CheckEnemyIsInPlay : EnemyConditionTask
{
    public override string Info => $"<b>{_enemyGUID}</b> is in-play";

    protected override bool OnCheck() =>
        _enemyGUID.Value is { Length: > 0 } guid && GameData.Game.Enemies.Exists(enemy => enemy.GUID == guid);
}
