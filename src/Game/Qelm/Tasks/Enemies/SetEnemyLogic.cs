/*
 * Finds the entity of the chosen dialogue tree and stores its GUID in the enemy's override for
 * attack, defeat or preemptive logic.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Gives an enemy a tree of this quest in place of its usual one.</summary>
public sealed class SetEnemyLogic : SetEnemyField
{
    [Saved] private SerializedEnemy.LogicOverrideFields _field = SerializedEnemy.LogicOverrideFields.AttackLogic;
    [Saved] private DialogueTreeController? _logicOverrideDTC;

    public override string Info => $"Set Enemy <b>{_field}</b> to <b>{_logicOverrideDTC.OrNone()?.Name ?? "NULL"}</b>";

    protected override bool SetField(SerializedEnemy enemy)
    {
        // Without a tree, or without an entity for it, the enemy keeps the override it has; this
        // task can't clear one.
        if (_logicOverrideDTC.OrNone()?.FindEntity() is { } entity) Override(enemy, entity.GUID);
        // The base class refreshes the views only on true, so a new override leaves them alone.
        return false;
    }

    private void Override(SerializedEnemy enemy, string guid)
    {
        switch (_field)
        {
            case SerializedEnemy.LogicOverrideFields.AttackLogic: enemy.AttackLogicOverrideGUID = guid; break;
            case SerializedEnemy.LogicOverrideFields.DefeatLogic: enemy.DefeatLogicOverrideGUID = guid; break;
            case SerializedEnemy.LogicOverrideFields.PreemptiveLogic: enemy.PreemptiveLogicOverrideGUID = guid; break;
        }
    }
}
