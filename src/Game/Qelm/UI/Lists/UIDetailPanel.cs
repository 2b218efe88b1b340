/*
 * Moves a panel's content between ShownX and HiddenX while its alpha runs between 0 and 1, and
 * gives the placeholder the opposite alpha. SetVisibility does it all: it records the new state,
 * cancels running tweens, then either sets the end values at once or starts new tweens towards
 * them.
 */
namespace Orvik.Qelm;

/// <summary>A panel that fades and slides in beside a list.</summary>
public sealed class UIDetailPanel : Component
{
    public OpacityGroup Content = null!;

    /// <summary>Shows in its place while it is away.</summary>
    public OpacityGroup? Placeholder;

    public float Seconds = 0.25f;
    public float ShownX;
    public float HiddenX;

    /// <summary>False from the moment that it begins to leave.</summary>
    public bool IsOpen { get; private set; }

    public void SetVisibility(bool isVisible, bool tween)
    {
        // A repeated animated call leaves the running tweens alone; without tween the end values
        // are set even if the state is the same.
        if (tween && isVisible == IsOpen) return;
        IsOpen = isVisible;
        var rect = (LayoutRect)Content.Transform;
        Tween.CancelAll(Content.Object);
        if (Placeholder != null) Tween.CancelAll(Placeholder.Object);
        Content.BlocksPointer = isVisible;
        float alpha = isVisible ? 1 : 0, x = isVisible ? ShownX : HiddenX;
        if (!tween || Settings.SkipAnimations || !Object.IsActive)
        {
            Content.Alpha = alpha;
            Placeholder?.Alpha = 1 - alpha;
            rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
            Content.Object.IsSwitchedOn = isVisible;
            return;
        }
        // Content has to be on while it moves, so hiding switches it off only after the slide.
        Content.Object.IsSwitchedOn = true;
        Tween.Alpha(Content, alpha, Seconds);
        if (Placeholder != null) Tween.Alpha(Placeholder, 1 - alpha, Seconds);
        Tween.MoveAnchoredX(rect, x, Seconds).Ease(Curve.InOutQuad).Then(() => Content.Object.IsSwitchedOn = isVisible);
    }
}
