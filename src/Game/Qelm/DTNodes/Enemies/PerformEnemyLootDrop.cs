/*
 * Runs the default loot tree for the enemy, steered by two values on that tree's blackboard.
 * Without such a tree it logs a warning, goes on and reports failure.
 */
namespace Orvik.Qelm;

/// <summary>Gives the party what the defeated enemy leaves behind.</summary>
public sealed class PerformEnemyLootDrop : EnemyDTNode
{
    /// <summary>For authors; no rule reads it.</summary>
    public Parameter<int> LootValue = new();

    public Parameter<int> GoldChance = new();
    public Parameter<bool> NoWeapons = new();

    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        if (GameDefaultDialogueTrees.Instance.EnemyLootDrop is { } tree)
        {
            // Both values must be set before the run, under the names the tree's variables have.
            tree.Blackboard?.SetValue("Gold Chance", GoldChance.Value);
            tree.Blackboard?.SetValue("No Items", NoWeapons.Value);
            return RunEnemyLogic(tree, enemy);
        }
        OrvikDebug.LogWarning("No default enemy loot DT found, skipping...");
        Continue();
        return NodeStatus.Failure;
    }
}
