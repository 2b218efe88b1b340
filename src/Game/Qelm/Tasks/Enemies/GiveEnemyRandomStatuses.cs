namespace Orvik.Qelm.Tasks;

/// <summary>Inflicts conditions on an enemy that it neither has nor is immune to, as far as there are any.</summary>
public sealed class GiveEnemyRandomStatuses : SetEnemyField
{
    [Saved] private int numOfCondition = 1;

    protected override bool SetField(SerializedEnemy enemy)
    {
        EnemyConditions[] conditions = Enum.GetValues<EnemyConditions>();
        OrvikTools.Randomize(conditions);
        int given = 0;
        foreach (EnemyConditions condition in conditions)
        {
            if (enemy.IsImmuneTo(condition)) continue;
            if ((enemy.CurrentConditions & condition) == 0)
            {
                enemy.CurrentConditions |= condition;
                given++;
            }
            if (given >= numOfCondition) break;
        }
        return true;
    }
}
