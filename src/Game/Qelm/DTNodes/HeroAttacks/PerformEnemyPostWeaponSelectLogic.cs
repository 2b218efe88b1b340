namespace Orvik.Qelm;

/// <summary>Lets the enemy answer to the weapon that is raised against it.</summary>
public sealed class PerformEnemyPostWeaponSelectLogic : EnemyReactionDTNode
{
    [Saved] private Parameter<string> _selectedWeapon = new();

    protected override DialogueTreeController? FindTree(SerializedEnemy enemy)
    {
        DialogueTreeController? tree = QuestLogic.FindOwnLogic(enemy.PostWeaponSelectLogicOverrideGUID, "post weapon select")
            ?? GameController.Instance.Logic.GetDefaultPostWeaponSelectDT(enemy.Model);
        tree?.Blackboard?.SetValue("UsedWeapon", _selectedWeapon.Value);
        return tree;
    }
}
