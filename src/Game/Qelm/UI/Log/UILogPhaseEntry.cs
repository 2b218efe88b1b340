/*
 * Colours a quest log banner and writes its localized text according to the phase that UIQuestLog
 * passes in when it adds a phase entry.
 */
namespace Orvik.Qelm;

/// <summary>A banner in the quest log where a phase began.</summary>
public sealed class UILogPhaseEntry : Component
{
    [Saved] private Graphic _backgroundImage = null!;
    [Saved] private Label _phaseText = null!;
    [Saved] private Color _heroColor;
    [Saved] private Color _darknessColor;

    public void SetPhase(GamePhase phase)
    {
        // Any phase but these two leaves colour and text as they were.
        if (phase == GamePhase.Hero) Show(_heroColor, UIConstants.HERO_PHASE_BEGIN);
        else if (phase == GamePhase.Shadow) Show(_darknessColor, UIConstants.DARKNESS_PHASE_BEGIN);
    }

    private void Show(Color color, string key)
    {
        _backgroundImage.Color = color;
        _phaseText.Text = OrvikLocalization.Get(key);
    }
}
