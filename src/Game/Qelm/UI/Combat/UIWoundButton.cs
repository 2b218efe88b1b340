namespace Orvik.Qelm;

/// <summary>
/// Wounds one hero from an enemy's card. It counts the wounds of before, since the heroes' own cards lie in the dark then,
/// and says so when the next one loses the quest.
/// </summary>
public sealed class UIWoundButton : Component
{
    [Saved] private Button _button = null!;
    [Saved] private Label _text = null!;

    /// <summary>One for each wound that a hero can bear.</summary>
    [Saved] private Panel[] _wounds = [];

    public void SyncTo(SerializedPlayer player)
    {
        bool losesQuest = player.HealthState == HeroHealth.MajorInjury;
        _button.Style = losesQuest ? WidgetStyles.DangerButton : WidgetStyles.Button;
        _text.Text = OrvikLocalization.Format(losesQuest ? "UI_WOUND_HERO_LAST" : "UI_WOUND_HERO",
            OrvikLocalization.Get(player.Model!.KeyName));
        foreach ((int i, Panel wound) in _wounds.Index())
            wound.State = i < (int)player.HealthState ? WidgetStates.On : WidgetStates.Normal;
    }
}
