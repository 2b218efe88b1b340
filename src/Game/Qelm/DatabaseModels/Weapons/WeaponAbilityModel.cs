namespace Orvik.Qelm;

/// <summary>What a weapon part can do in an attack besides damage.</summary>
public sealed class WeaponAbilityModel : ModelBase
{
    public string KeyName = "";
    public string KeyDesc = "";

    /// <summary>From 0 to 1.</summary>
    public float Chance;

    public EffectTiming EffectTiming;
    public bool ShowPostAttackMessage;
    public bool IsUpgrade;

    /// <summary>The ability of an A part always acts, so it is shown without a chance.</summary>
    public bool isPartA;

    public string GetFormattedDescription()
    {
        string description = OrvikLocalization.Get(KeyDesc);
        if (isPartA) return string.Format(CultureInfo.InvariantCulture, description);

        // Seven digits hide the rounding error of a single-precision chance.
        string percent = (Chance * 100).ToString("G7", CultureInfo.InvariantCulture);
        return OrvikLocalization.Format("UI_ABILITY_FORMAT", description, percent);
    }
}
