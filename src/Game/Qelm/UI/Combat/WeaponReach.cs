namespace Orvik.Qelm;

/// <summary>How far a weapon reaches now: a quest can give its owner something to carry in the other hand.</summary>
public static class WeaponReach
{
    /// <summary>A quest that does so declares this variable: the number of the hero, counted from 1, or 0 for nobody.</summary>
    private const string HeldBackVariable = "HeldBackHero";

    /// <summary>The range and how far that is, as in "Near · 3 cells"; empty for a weapon that names no range.</summary>
    public static string Describe(SerializedWeapon? weapon) => weapon?.Model is { HasRange: true } model
        ? OrvikLocalization.Get(IsHeldBack(weapon) ? "UI_RANGE_HELD_BACK" : OrvikLocalization.KeyOf("UI_RANGE_", model.RangeApproximation))
        : "";

    /// <summary>The same; a press on it opens the rule book there.</summary>
    public static string Link(SerializedWeapon? weapon)
    {
        if (weapon?.Model is not { HasRange: true } model) return "";
        TargetRanges reached = IsHeldBack(weapon) ? TargetRanges.Melee : model.RangeApproximation;
        return $"<link={OrvikLocalization.KeyOf("TERM_", reached)}>{Describe(weapon)}</link>";
    }

    private static bool IsHeldBack(SerializedWeapon weapon) => weapon.Model is { RangeApproximation: not TargetRanges.Melee }
        && GameData.Game.ActivePlayers.ElementAtOrDefault(QuestVariables.Read<int>(HeldBackVariable) - 1) is { } hero
        && hero.EquippedWeapons.Contains(weapon);
}
