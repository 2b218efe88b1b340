namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>Asks whether an enemy suffers more, or less, from a kind of damage.</summary>
public sealed class CheckWeaknessOrResistance : ConditionTask
{
    [Saved] private Parameter<string> _enemyGUID = new();
    [Saved] private Parameter<DamageTraits> _dmgType = new();
    [Saved] private Parameter<bool> _isWeakness = true;

    protected override bool OnCheck() => EnemyActionTask.FindEnemy(_enemyGUID, this, Tree) is { } enemy
        && enemy.IsWeakOrResistAgainst(_dmgType.Value, _isWeakness.Value ? EnemyTraitType.Weakness : EnemyTraitType.Resistance);
}
