/*
 * Builds one line whenever the component is enabled, a localized label and then a run of signs,
 * from the saved fields, so a change to them shows only at the next enabling.
 */
namespace Orvik.Qelm;

/// <summary>A line that says with coloured signs how a difficulty changes the enemies.</summary>
public sealed class UIQuestDifficultyHandicapText : Component
{
    private const string PLUS_SIGN = "+";
    private const string MINUS_SIGN = "-";
    private const string ENEMY_HEALTH = "UI_ENEMY_HEALTH";
    private const string ENEMY_DAMAGE = "UI_ENEMY_DAMAGE";
    private const string ENEMY_DEFENCE = "UI_ENEMY_DEFENCE";
    private const string ENEMY_TACTICS = "UI_ENEMY_TACTICS";

    /// <summary>So much larger than the text are the signs.</summary>
    private const int SignGrowth = 5;

    [Saved] private HandicapType _handicapType;
    [Saved] private HandicapSign _signType;
    [Saved] private int _signCount;
    [Saved] private Label _handicapText = null!;

    public string GetHandicapLabel() => _handicapType switch
    {
        HandicapType.EnemyHealth => OrvikLocalization.Get(ENEMY_HEALTH),
        HandicapType.EnemyDamage => OrvikLocalization.Get(ENEMY_DAMAGE),
        HandicapType.EnemyDefence => OrvikLocalization.Get(ENEMY_DEFENCE),
        HandicapType.EnemyTactics => OrvikLocalization.Get(ENEMY_TACTICS),
        _ => "",
    };

    protected override void OnEnabled()
    {
        // A minus is green whatever the count; a plus is yellow below two and red from two on, so
        // EnemyDamage with Plus and 2 gives the damage label and two red plus signs.
        Color color = _signType == HandicapSign.Minus ? DataConstants.COLOR_DIFFICULTY_HANDICAP_GREEN
            : _signCount < 2 ? DataConstants.COLOR_DIFFICULTY_HANDICAP_YELLOW
            : DataConstants.COLOR_DIFFICULTY_HANDICAP_RED;
        string sign = string.Format(CultureInfo.InvariantCulture, "<color=#{0}><size={1}>{2}</size></color>",
            color.ToHex(), (int)_handicapText.Size + SignGrowth, _signType == HandicapSign.Minus ? MINUS_SIGN : PLUS_SIGN);
        // A count of 0 leaves the label with a trailing space, and a negative one makes Repeat
        // throw.
        _handicapText.Text = GetHandicapLabel() + " " + string.Concat(Enumerable.Repeat(sign, _signCount));
    }
}
