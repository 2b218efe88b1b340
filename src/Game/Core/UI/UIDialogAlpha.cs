namespace Orvik.Core;

/// <summary>A dialog that fades in and out.</summary>
public class UIDialogAlpha : UIDialogBase
{
    /// <summary>How large a modal dialog is while it can't be seen yet.</summary>
    private const float ScaleAtRest = 0.97f;

    /// <summary>A dialog that never comes would be worse than one in pieces.</summary>
    private const float LongestPainting = 2;

    [Saved] protected OpacityGroup? _canvasGroup;

    /// <summary>What is painted for the first time would come later than the texts on it, so all of it waits.</summary>
    private Operation? _painting;
    private float _paintingSince;

    public override bool IsTweening => _painting != null || base.IsTweening;

    private OpacityGroup? CanvasGroup => _canvasGroup = _canvasGroup.OrNone() ?? Get<OpacityGroup>();

    protected override void OnUpdate()
    {
        if (_painting != null && (_painting.IsDone || Clock.RealNow - _paintingSince > LongestPainting))
        {
            _painting = null;
            TweenTo(_canvasGroup!, 1);
        }
        base.OnUpdate();
    }

    protected override void Internal_Show(bool tween)
    {
        OpacityGroup? group = CanvasGroup;
        Object.IsSwitchedOn = true;
        CancelFade();
        if (group != null) Fade(group, 0);
        if (tween && group != null)
        {
            if (Window.IsOpen) (_painting, _paintingSince) = (PaintShop.PaintAhead(Object), Clock.RealNow);
            else TweenTo(group, 1);
            return;
        }
        if (group != null) Fade(group, 1);
        OnTweenShowFinished();
    }

    protected override void Internal_Hide(bool tween)
    {
        OpacityGroup? group = CanvasGroup;
        CancelFade();
        if (tween && group != null)
        {
            TweenTo(group, 0);
            return;
        }
        if (group != null) Fade(group, 0);
        OnTweenHideFinished();
    }

    protected override void OnTweenShowFinished()
    {
        RaiseVisibilityChanged(true);
        if (!_canvasGroup.Exists())
        {
            OrvikDebug.LogError("Error tweening finished on null canvasGroup", TAG_LOG, this);
            return;
        }
        if (_canvasGroup.Alpha >= 1) return;
        OrvikDebug.LogWarning($"Canvasgroup {_canvasGroup.Object.Name} alpha still 0 after tweening, manually setting to 1", TAG_LOG, this);
        // A last step of the tween that is still to come would hide the dialog for good.
        Tween.Cancel(_uniqueTweenerId);
        Fade(_canvasGroup, 1);
    }

    protected override void OnTweenHideFinished()
    {
        LiftDarkness();
        Object.IsSwitchedOn = false;
        RaiseVisibilityChanged(false);
    }

    private void TweenTo(OpacityGroup group, float alpha)
    {
        _isTweening = true;
        _elapsedTweenTime = 0;
        _frameOfRequest = Clock.FrameNumber;
        _hasFadeBegun = false;
        _uniqueTweenerId = Tween.Number(group, group.Alpha, alpha, _tweenDuration, value => ContinueFade(group, value))
            .Ease(alpha > 0 ? Curve.OutCubic : Curve.InCubic).Id;
    }

    private void ContinueFade(OpacityGroup group, float alpha)
    {
        _hasFadeBegun = true;
        Fade(group, alpha);
    }

    /// <summary>Whoever cancels a fade forgets its timer too, or its end would be told a second time.</summary>
    private void CancelFade()
    {
        _painting = null;
        Tween.Cancel(_uniqueTweenerId);
        _isTweening = false;
        _elapsedTweenTime = 0;
    }

    private void Fade(OpacityGroup group, float alpha)
    {
        group.Alpha = alpha;
        if (IsModal) Transform.LocalScale = new Vector3(float.Lerp(ScaleAtRest, 1, alpha));
    }
}
