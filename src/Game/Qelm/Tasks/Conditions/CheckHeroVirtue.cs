/*
 * Finds the player of the chosen hero and compares one of the two virtue values with a wanted
 * number. The same switch picks the virtue whose localized name Info shows.
 */
namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>Asks how far a hero's virtue has grown, whether or not the hero is in the party.</summary>
public sealed class CheckHeroVirtue : ConditionTask
{
    [Saved] private Parameter<int> _value = new();
    [Saved] private Comparison checkType = Comparison.Equal;
    [Saved] private HeroModel? _model;
    [Saved] private bool _secondaryVirtue;

    public override string Info
    {
        get
        {
            string virtue = _model == null
                ? "NULL virtue"
                : OrvikLocalization.Get(_secondaryVirtue ? _model.VirtueTwoKey : _model.VirtueOneKey);
            string hero = _model == null ? "NULL hero" : OrvikLocalization.Get(_model.KeyName);
            return $"{virtue}({hero}) {checkType.Symbol()} {_value}";
        }
    }

    /// <summary>
    /// activeOnly is false so that heroes outside the party are found too. Without a model or a
    /// player the check fails, even for a comparison that a value of 0 would meet.
    /// </summary>
    protected override bool OnCheck() =>
        _model != null && GameData.Game.GetPlayer(_model, activeOnly: false) is { } player
        && checkType.Holds(_secondaryVirtue ? player.VirtueTwoValue : player.VirtueOneValue, _value.Value);
}
