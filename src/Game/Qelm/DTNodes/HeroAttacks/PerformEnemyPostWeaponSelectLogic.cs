namespace Orvik.Qelm;

/// <summary>Lets the enemy answer to the weapon that is raised against it.</summary>
public sealed class PerformEnemyPostWeaponSelectLogic : EnemyDTNode
{
    private const int WithoutEnemy = 1;

    [Saved] private Parameter<string> _selectedWeapon = new();

    /// <summary>Gets whether the answer failed.</summary>
    [Saved] private Parameter<bool> _failure = new();

    public override int MaxOutConnections => 2;

    protected override void OnBeforeExecute() => _failure.Value = false;

    protected override NodeStatus Skip() => GoOn(WithoutEnemy);

    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        if (FindTree(enemy) is not { } tree)
        {
            Continue();
            return NodeStatus.Running;
        }
        tree.Blackboard?.SetValue("UsedWeapon", _selectedWeapon.Value);
        tree.TellOfEnd(OnLogicFinished);
        return RunEnemyLogic(tree, enemy);
    }

    private void OnLogicFinished(bool succeeded) => _failure.Value = !succeeded;

    private static DialogueTreeController? FindTree(SerializedEnemy enemy) =>
        GameController.FindOwnLogic(enemy.PostWeaponSelectLogicOverrideGUID, "post weapon select") ?? GameController.Instance.GetDefaultPostWeaponSelectDT(enemy.Model);
}
