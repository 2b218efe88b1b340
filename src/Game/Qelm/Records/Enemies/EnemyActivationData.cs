namespace Orvik.Qelm;

/// <summary>What the damage of an enemy's current activation is made of.</summary>
public sealed record EnemyActivationData
{
    public int BaseAttack;
    public int ActivationDamage;

    /// <summary>Rolled for the attack points of the card.</summary>
    public int AdditionalAttackDamage;

    public int DifficultyAdjustment;
    public int DamageDeltas;

    /// <summary>Mostly below 0, as it takes damage away.</summary>
    public int EnfeebleAdjustment;

    /// <summary>What the enemy's tier deals before anything changes it.</summary>
    public int OriginalActivationBaseDamage;

    public bool IsEnfeebled => EnfeebleAdjustment != 0;

    public void Reset()
    {
        BaseAttack = ActivationDamage = AdditionalAttackDamage = DifficultyAdjustment = 0;
        DamageDeltas = EnfeebleAdjustment = OriginalActivationBaseDamage = 0;
    }

    /// <summary>The whole damage. Also works out what the enemy's weakness takes from it.</summary>
    public int CalculateDamage(bool enfeebled)
    {
        int total = CalculateDamageMinusEnfeeble();
        EnfeebleAdjustment = 0;
        if (enfeebled) CalculateEnfeeblementDamage(total);
        return total + EnfeebleAdjustment;
    }

    public int CalculateDamageMinusEnfeeble() =>
        BaseAttack + ActivationDamage + AdditionalAttackDamage + DifficultyAdjustment + DamageDeltas;

    public void CalculateEnfeeblementDamage(int total)
    {
        float share = GameConstants.DEFAULT_ENFEEBLE_DMG_REDUCTION;
        if (GameData.Current?.GetEquippedTrinketOnActive(TrinketModel.TrinketAbilityType.HeartThornRoot, out _) == true)
            share += GameConstants.HEART_THORN_ROOT_ENFEEBLE_MODIFIER;
        EnfeebleAdjustment = (int)MathF.Round(share * total);
    }

    /// <summary>How much the damage differs from that of the enemy's tier.</summary>
    public int GetAdditionalDamage(int tierBaseAttack) => DamageDeltas + EnfeebleAdjustment + BaseAttack - tierBaseAttack;

    /// <summary>In a hard game enemies grow stronger as the rounds pass.</summary>
    public static int GetAdjustment(DifficultySetting difficulty) => difficulty switch
    {
        DifficultySetting.Journey => -1,
        DifficultySetting.Heroic => GameController.Instance.RoundCount / 6,
        DifficultySetting.Warfare => GameController.Instance.RoundCount / 4,
        _ => 0
    };
}
