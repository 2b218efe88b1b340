/*
 * Tests the model of the enemy from GetEnemy against up to two sets of traits, mechanical and
 * theme. Each test has its own switch and its own way to compare, and those switched on must both
 * pass.
 */
namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>Asks what kind of enemy it is. Without anything to check, any enemy will do.</summary>
public sealed class CheckEnemyHasTrait : EnemyConditionTask
{
    [Saved] private bool _checkMechanical;
    [Saved] private TraitCompareOperation _mechanicalCompare;
    [Saved] private EnemyMechanicalTraits _mechanicalTraits;
    [Saved] private bool _checkTheme;
    [Saved] private TraitCompareOperation _themeCompare;
    [Saved] private EnemyThemeTraits _themeTraits;

    public override string Info
    {
        get
        {
            string mechanical = $"Enemy {Name(_mechanicalCompare)} [<b>{_mechanicalTraits}</b>]";
            string theme = $"Enemy {Name(_themeCompare)} [<b>{_themeTraits}</b>]";
            return (_checkMechanical, _checkTheme) switch
            {
                (true, true) => $"{mechanical}\n AND\n {theme}",
                (true, false) => mechanical,
                (false, true) => theme,
                _ => "Not Used"
            };
        }
    }

    /// <summary>
    /// A test that is switched off counts as passed, so with both off the enemy only has to exist
    /// and have a model. Without an enemy or a model the answer is false.
    /// </summary>
    protected override bool OnCheck() => GetEnemy()?.Model is { } model
        && (!_checkMechanical || model.MeetsTraitCriteria(_mechanicalTraits, _mechanicalCompare))
        && (!_checkTheme || model.MeetsTraitCriteria(_themeTraits, _themeCompare));

    private static string Name(TraitCompareOperation operation) => operation switch
    {
        TraitCompareOperation.HasAny => "has any of",
        TraitCompareOperation.HasAll => "has all of",
        _ => "has none of"
    };
}
