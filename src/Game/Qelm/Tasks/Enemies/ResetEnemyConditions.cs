/*
 * Clears flags of the enemy through SetBoolField. A doomed enemy loses only Doom and keeps its
 * other conditions, which a second run would then clear; without Doom, the listed conditions go
 * together.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Frees an enemy of its conditions. Doom goes first, and alone.</summary>
public sealed class ResetEnemyConditions : SetEnemyField
{
    private static readonly SerializedEnemy.BoolFields[] s_conditions =
    [
        SerializedEnemy.BoolFields.IsAfflicted, SerializedEnemy.BoolFields.IsDazed, SerializedEnemy.BoolFields.IsEnfeebled,
        SerializedEnemy.BoolFields.IsExposed, SerializedEnemy.BoolFields.IsSlowed, SerializedEnemy.BoolFields.IsConfused
    ];

    protected override bool SetField(SerializedEnemy enemy)
    {
        if (enemy.IsDoomed) SerializedEnemy.SetBoolField(enemy, SerializedEnemy.BoolFields.IsDoomed, false);
        else
            foreach (SerializedEnemy.BoolFields condition in s_conditions) SerializedEnemy.SetBoolField(enemy, condition, false);
        // Stands after the if and else, so HasDefended is cleared in both cases.
        SerializedEnemy.SetBoolField(enemy, SerializedEnemy.BoolFields.HasDefended, false);
        return true;
    }
}
