namespace Orvik.Qelm;

/// <summary>Breaks the damage of an enemy's activation down. The lines add up to it.</summary>
public sealed class UIEnemyAttackSummaryDrawer() : UISummaryDrawer(-345, -800)
{
    /// <summary>The drawer with its button. It goes when there is nothing to add up.</summary>
    public SceneObject Whole = null!;

    public void SyncTo(EnemyActivationData data)
    {
        Reset();
        int dealt = data.OriginalActivationBaseDamage + data.ActivationDamage + data.AdditionalAttackDamage;
        AddDamageDetail(OrvikLocalization.Format("UI_DAMAGE_FORMATTED", dealt));
        AddDifference(data.DamageDeltas + data.BaseAttack - data.OriginalActivationBaseDamage, "UI_BONUS_DAMAGE");
        AddDifference(data.DifficultyAdjustment, "UI_DIFFICULTY_MODIFIER");
        if (data.IsEnfeebled)
            AddDamageDetail($"{Minus(Math.Abs(data.EnfeebleAdjustment))} {OrvikLocalization.Get("UI_CONDITION_ENFEEBLED")}");
        Whole.IsSwitchedOn = LineCount > 1;
    }

    private void AddDifference(int difference, string source)
    {
        if (difference != 0) AddDamageDetail($"{(difference > 0 ? Plus(difference) : Minus(-difference))} {OrvikLocalization.Get(source)}");
    }
}
