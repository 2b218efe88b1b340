/*
 * Labels a tab with its round and hands clicks to the quest log. UIQuestLog initializes each tab
 * after spawning it, and calls HighlightTab on all its tabs when another round is selected.
 */
namespace Orvik.Qelm;

/// <summary>Leads to one round of the quest log, or to its rules.</summary>
public sealed class UILogRoundTab : Component
{
    public Color DefaultColor = Color.White;
    public Color HighlightedColor = Color.White;

    [Saved] private Label _roundText = null!;
    [Saved] private Graphic? _coloredBG;

    public int RoundId { get; private set; }

    public void Initialize(int round)
    {
        SetRoundText(round);
        RoundId = round;
    }

    /// <summary>
    /// UIQuestLog.Rules is -2 and gets a title of its own; round 3 gives the localized prefix
    /// followed by 3.
    /// </summary>
    public void SetRoundText(int round) => _roundText.Text = round == UIQuestLog.Rules
        ? OrvikLocalization.Get("UI_LOG_RULES")
        : $"{OrvikLocalization.Get(UIConstants.ROUND_PREFIX)} {round}";

    public void HighlightTab(bool isOn)
    {
        if (_coloredBG != null) _coloredBG.Color = isOn ? HighlightedColor : DefaultColor;
    }

    public void OnClickTab()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        UIGame.Instance.QuestLog.OnSelectRound(RoundId);
    }
}
