/*
 * Starts the activation through GameController and waits if that returns true; otherwise the tree
 * goes on.
 */
namespace Orvik.Qelm;

/// <summary>Lets the enemy act.</summary>
public sealed class PerformEnemyActivation : EnemyDTNode
{
    protected override NodeStatus Execute(SerializedEnemy enemy) =>
        GameController.Instance.PerformEnemyActivation(enemy) ? NodeStatus.Running : GoOn();
}
