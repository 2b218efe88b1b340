namespace Orvik.Qelm;

/// <summary>Plays the card of the enemy's present activation, as its kind does it.</summary>
public sealed class StartEnemyActivationsTree : EnemyDTNode
{
    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        if (GameController.Instance.Logic.GetDefaultActivationDT(enemy.Model) is { } tree)
        {
            tree.Blackboard?.SetValue("ActivationId", enemy.ActivationId);
            return RunEnemyLogic(tree, enemy);
        }
        OrvikDebug.LogError(
            $"There is no activations tree for {enemy.Model?.Name}. Was it added to the model list of the enemy-logic object?");
        return GoOn();
    }
}
