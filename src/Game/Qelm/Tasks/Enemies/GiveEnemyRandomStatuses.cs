namespace Orvik.Qelm.Tasks;

/// <summary>Inflicts conditions on an enemy that it neither has nor is immune to, as far as there are any.</summary>
public sealed class GiveEnemyRandomStatuses : SetEnemyField
{
    [Saved] private int numOfCondition = 1;

    protected override bool SetField(SerializedEnemy enemy)
    {
        enemy.GiveRandomConditions(numOfCondition);
        return true;
    }
}
