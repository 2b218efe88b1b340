namespace Orvik.Qelm;

/// <summary>Which enemies an author wants to appear.</summary>
public sealed class EnemyFilter
{
    /// <summary>Belongs to no theme, and so fits every one.</summary>
    internal const string TarnishedMercenary = "ENEMY_MERCENARY_TARNISHED";

    /// <summary>Empty for all.</summary>
    public EnemyTypes[] Types = [];

    public EnemyTypes[] ExcludeTypes = [];
    public EnemyMechanicalTraits MechanicalAny;
    public EnemyMechanicalTraits MechanicalAll;
    public EnemyMechanicalTraits MechanicalExclude;
    public EnemyThemeTraits ThemeAny;
    public EnemyThemeTraits ThemeAll;
    public EnemyThemeTraits ThemeExclude;

    /// <param name="model">The enemy in question.</param>
    /// <param name="alsoExcluded">What the quest leaves out besides.</param>
    /// <param name="alsoExcludedThemes">The themes that the quest leaves out besides.</param>
    public bool IsValid(EnemyModel model, EnemyMechanicalTraits alsoExcluded, EnemyThemeTraits alsoExcludedThemes)
    {
        if (Types.Length > 0 && !Types.Contains(model.Type) || ExcludeTypes.Contains(model.Type)) return false;
        if (model.HasAny(MechanicalExclude | alsoExcluded) || !model.HasAll(MechanicalAll)) return false;
        if (MechanicalAny != 0 && !model.HasAny(MechanicalAny)) return false;
        if (model.Id == TarnishedMercenary) return true;
        return !model.HasAny(ThemeExclude | alsoExcludedThemes) && model.HasAll(ThemeAll) && (ThemeAny == 0 || model.HasAny(ThemeAny));
    }

    /// <summary>As above, with what the present quest leaves out.</summary>
    public bool IsValid(EnemyModel model)
    {
        SerializedGame game = GameData.Game;
        GameController quest = GameController.Instance;
        return IsValid(model,
            quest.ExcludedMechanicalTraits | (EnemyMechanicalTraits)game.DynamicExcludedEnemyMechanicalTraits,
            quest.ExcludedThemeTraits | (EnemyThemeTraits)game.DynamicExcludedEnemyThemeTraits);
    }
}
