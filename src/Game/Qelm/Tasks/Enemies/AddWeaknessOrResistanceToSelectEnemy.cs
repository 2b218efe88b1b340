namespace Orvik.Qelm.Tasks;

/// <summary>Makes a certain enemy weak or resistant to a kind of damage.</summary>
public sealed class AddWeaknessOrResistanceToSelectEnemy : AddWeaknessOrResistanceToRandomEnemy
{
    [Saved] private Parameter<string> _enemyGUID = new();

    protected override string Target => "<b>Selected Enemy</b>";

    protected override SerializedEnemy? GetEnemy() =>
        GameEntity.Exists(_enemyGUID.Value) ? GameEntity.GetEntity(_enemyGUID.Value) as SerializedEnemy : null;
}
