/*
 * Shows one difficulty as chosen or not and reports a press to the selection dialog, which calls
 * SetHighlights back on the panel left and on this one, so the panel never marks itself.
 */
namespace Orvik.Qelm;

/// <summary>One difficulty to choose. The chosen one stands out.</summary>
public sealed class UIQuestDifficultyPanel : Component
{
    private const float HighlightSeconds = 0.25f;

    public DifficultySetting Difficulty = DifficultySetting.Standard;
    public Graphic ImageBorderSelected = null!;
    public Graphic ImageSelected = null!;
    [NotSaved] public bool isHighlighted;
    public Vector3 scaleHighlight = new(1.05f);

    public void SetHighlights(bool isVisible, bool tween)
    {
        isHighlighted = isVisible;
        if (isVisible) Object.MoveToLast();
        float seconds = tween ? HighlightSeconds : 0, alpha = isVisible ? 1 : 0;
        // Running tweens are cancelled first, or a quick change of choice would leave an old fade
        // or scaling working against the new one.
        Tween.CancelAll(Object);
        foreach (Graphic image in (Graphic[])[ImageBorderSelected, ImageSelected])
        {
            Tween.CancelAll(image.Object);
            Tween.Alpha(image, alpha, seconds);
        }
        Tween.Scale(Transform, isVisible ? scaleHighlight : Vector3.One, seconds).Ease(Curve.InOutQuad);
    }

    public void OnSelectDifficulty()
    {
        // The flag changes before the tween ends, so a second press during the fade already stops
        // here, without sound or report.
        if (isHighlighted) return;
        AudioController.Post(Difficulty switch
        {
            DifficultySetting.Journey => AudioConstants.UI_JOURNEY,
            DifficultySetting.Standard => AudioConstants.UI_STANDARD,
            DifficultySetting.Heroic => AudioConstants.UI_HEROIC,
            DifficultySetting.Warfare => AudioConstants.UI_WARFARE,
            _ => AudioConstants.UI_CLICK,
        });
        UIGame.Instance.DifficultySelectDialog.OnDifficultySelected(this);
    }
}
