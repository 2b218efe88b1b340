namespace Orvik.Qelm;

/// <summary>
/// Lets the players wound an enemy's target from its card. The card comes back after the wound, and then says that it is
/// the same one, so that nobody takes the blow twice.
/// </summary>
public sealed class UIWoundOffer : Component
{
    [Saved] private SceneObject _button = null!;
    [Saved] private Label _buttonText = null!;
    [Saved] private Label _hint = null!;

    /// <summary>Of the whole party, when the card was first shown.</summary>
    private int? _woundsBefore;

    /// <param name="target">Null when the card names no hero.</param>
    public void SyncTo(HeroModel? target)
    {
        int wounds = GameData.Game.ActivePlayers.Sum(player => (int)player.HealthState);
        _woundsBefore ??= wounds;
        bool isNoted = wounds > _woundsBefore;
        _button.IsSwitchedOn = target != null && !isNoted;
        _buttonText.Text = target == null ? "" : ItemTexts.Format("UI_WOUND_TARGET", OrvikLocalization.Get(target.KeyName));
        _hint.Object.IsSwitchedOn = !_button.IsSwitchedOn;
        _hint.Term = isNoted ? "UI_WOUND_NOTED" : "UI_PUT_ASIDE_HINT";
    }

    /// <summary>The next card is another blow.</summary>
    public void Forget() => _woundsBefore = null;
}
