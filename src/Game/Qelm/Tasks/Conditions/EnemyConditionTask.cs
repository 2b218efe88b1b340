namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>A question about one enemy: the one whom a variable names, or else whom the tree runs for.</summary>
public abstract class EnemyConditionTask : ConditionTask
{
    [Saved] private protected Parameter<string> _enemyGUID = new();

    protected SerializedEnemy? GetEnemy() => (GameEntity.Exists(_enemyGUID.Value)
        ? GameEntity.GetEntity(_enemyGUID.Value)
        : (Owner as IProcess)?.Context) as SerializedEnemy;
}
