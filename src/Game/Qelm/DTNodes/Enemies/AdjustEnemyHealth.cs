/*
 * Applies one arithmetic operation to the enemy's health and stores the result. With health left,
 * the views are refreshed and the tree goes on; otherwise Defeat takes over, and the node keeps
 * running if it starts a tree.
 */
namespace Orvik.Qelm;

/// <summary>Heals or hurts the enemy, and defeats it when nothing of its health is left.</summary>
public sealed class AdjustEnemyHealth : EnemyDefeatDTNode
{
    [Saved] private Parameter<int> _value = new();

    /// <summary>Lets halving favour the enemy.</summary>
    [Saved] private Parameter<bool> _RoundUpValue = false;

    [Saved] private ArithmeticOperation _operation = ArithmeticOperation.Add;

    public AdjustEnemyHealth() { }

    public AdjustEnemyHealth(ArithmeticOperation operation, Parameter<int> value, bool roundUp = false) =>
        (_operation, _value, _RoundUpValue) = (operation, value, roundUp);

    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        int health = enemy.Health;
        // With 7 health and a value of 2, the division gets 8 and leaves 4.
        if (_operation == ArithmeticOperation.Divide && _RoundUpValue.Value) health++;
        SerializedEnemy.SetIntField(enemy, SerializedEnemy.IntFields.Health, _operation.Apply(health, _value.Value));
        // Asks for the stored health, because the local still holds the number from before.
        if (enemy.Health > 0) enemy.RefreshViews();
        else if (Defeat(enemy) != null) return NodeStatus.Running;
        return GoOn();
    }
}
