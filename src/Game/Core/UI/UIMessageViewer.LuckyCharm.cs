/*
 * Continue starts the reveal if the charm's panel is active, so ShowLuckyCharm has to set the
 * value first. Numbers flip for about 1.5 seconds, then charm and sum stay for two more before
 * Finish hides the box. Meanwhile _luckyCharmAnim locks Continue and the number buttons, but Back,
 * Skip or a new message stops the routine through ClearLuckyCharm.
 */
namespace Orvik.Core;

// A lucky charm adds successes to what the players enter. The box shows how many, after some suspense.
public partial class UIMessageViewer
{
    private const int NoCharm = -1;
    private const int Flips = 15;
    private const int MostOfCharm = 2;
    private const float ColorSeconds = 0.5f;

    private static readonly Wait BetweenFlips = Wait.Seconds(0.1f);
    private static readonly Wait ToRead = Wait.Seconds(2);
    private static readonly Color Lucky = Color.FromBytes(255, 235, 4);

    private int _luckyCharmAdditionalSuccesses = NoCharm;
    private bool _luckyCharmAnim;
    private Routine? _luckyCharmReveal;

    public virtual void ShowLuckyCharm(int value)
    {
        // Zero still shows the panel; only a negative value such as NoCharm hides it.
        ParentLuckyCharm.IsSwitchedOn = value >= 0;
        _luckyCharmAdditionalSuccesses = value;
        LabelLuckyCharmValue.Text = "?";
    }

    /// <summary>Whoever asked adds the charm's part to the answer; the box only shows the sum.</summary>
    private IEnumerator RevealLuckyCharm(int entered)
    {
        _luckyCharmAnim = true;
        int shown = Random.Shared.Next(0, MostOfCharm + 1);
        for (int i = 0; i < Flips; i++)
        {
            LabelLuckyCharmValue.Text = OrvikTools.GetNumeralString(shown);
            // A step of 1 or 2 modulo 3 never repeats a number: 2 becomes 0 or 1.
            shown = (shown + Random.Shared.Next(1, MostOfCharm + 1)) % (MostOfCharm + 1);
            yield return BetweenFlips;
        }
        Reveal(LabelLuckyCharmValue, _luckyCharmAdditionalSuccesses);
        Reveal(LabelChallengeNumber, _luckyCharmAdditionalSuccesses + entered);
        yield return ToRead;
        // Forgotten first, or ClearLuckyCharm would stop this very routine before Finish.
        _luckyCharmReveal = null;
        ClearLuckyCharm();
        Finish(entered, AudioConstants.LUCKY_CHARM);
    }

    private static void Reveal(Label label, int value)
    {
        label.Text = OrvikTools.GetNumeralString(value);
        Tween.Color(label, Lucky, ColorSeconds);
    }

    private void ClearLuckyCharm()
    {
        _luckyCharmReveal?.Stop();
        _luckyCharmReveal = null;
        _luckyCharmAnim = false;
        foreach (Label label in (Label[])[LabelLuckyCharmValue, LabelChallengeNumber])
        {
            // A colour tween still running would overwrite the white.
            Tween.CancelAll(label.Object);
            label.Color = Color.White;
        }
    }
}
