namespace Orvik.Core;

/// <summary>
/// What all screens and dialogs share: the darkening behind a modal one, sounds, the blur of the board, and a length for
/// the way in and out.
/// </summary>
public abstract class UIDialogBase : Component, IUICanvasVisibility
{
    protected const string TAG_LOG = "UIDialogBase";

    /// <summary>A modal dialog darkens everything behind it.</summary>
    public bool IsModal = true;

    public DialogRoles Roles;

    /// <summary>The layer at which the darkening is placed.</summary>
    public UIDepths Depth;

    [Saved] protected float _tweenDuration = 0.3f;

    /// <summary>Plays the default sounds where no sound of its own is set.</summary>
    public bool PlayDefaultIfNoneSelected = true;

    public SoundEvent EventOnShow;
    public SoundEvent EventOnHide;

    /// <summary>The modal dialogs that show, the newest last. They share one darkening.</summary>
    private static readonly List<UIDialogBase> Darkeners = [];

    protected bool _isTweening;
    protected bool _isTweenShow;
    protected float _elapsedTweenTime;
    protected int _frameOfRequest;
    protected bool _hasFadeBegun;
    protected int _uniqueTweenerId = -1;

    /// <summary>Raised when the dialog is shown or hidden completely.</summary>
    public event Action<UIDialogBase, bool>? VisibilityChanged;

    public bool IsVisible => Object.IsActive && Canvas.Of(Object) is { Enabled: true };

    public virtual bool IsTweening => Tween.IsRunning(_uniqueTweenerId);

    /// <summary>Still visible, but on its way out.</summary>
    public bool IsClosing => _isTweening && !_isTweenShow;

    public float TweenDuration => Settings.SkipAnimations ? 0 : _tweenDuration;

    public void Show() => Show(tween: true);

    public void Show(bool tween) => Show(tween, blur: false);

    public void Show(bool tween, bool blur)
    {
        _isTweenShow = true;
        OnTweenShowStart();
        if (UIGame.IsInitialized) ClearTheStage(UIGame.Instance);
        if (blur && GameSceneController.IsInitialized) GameSceneController.Instance.CameraBlur.Enabled = true;

        bool animate = tween && !Settings.SkipAnimations;
        if (animate) PlaySound(EventOnShow, AudioConstants.UI_MENU_OPEN);
        Internal_Show(animate);
    }

    public void Hide() => Hide(tween: true);

    public void Hide(bool tween)
    {
        _isTweenShow = false;
        OnTweenHideStart();
        if (GameSceneController.IsInitialized) GameSceneController.Instance.CameraBlur.Enabled = false;

        bool animate = tween && !Settings.SkipAnimations;
        if (animate) PlaySound(EventOnHide, AudioConstants.UI_MENU_CLOSE);
        Internal_Hide(animate);
    }

    public void SetVisibility(bool isVisible, bool tween, bool blur)
    {
        if (isVisible) Show(tween, blur);
        else Hide(tween);
    }

    public virtual void SetVisibility(bool isVisible, bool tween) => SetVisibility(isVisible, tween, blur: false);

    protected abstract void Internal_Show(bool tween);

    protected abstract void Internal_Hide(bool tween);

    protected virtual void OnTweenShowStart() { }

    protected virtual void OnTweenHideStart() { }

    protected virtual void OnTweenShowFinished() { }

    protected virtual void OnTweenHideFinished() { }

    /// <summary>Times the fade by frames, so that its end never depends on the tween itself.</summary>
    protected override void OnUpdate()
    {
        // A tween that is asked for in an update begins with the next frame. A long one would end the timer before that.
        bool isTooEarly = !_hasFadeBegun && _frameOfRequest == Clock.FrameNumber;
        if (!_isTweening || isTooEarly) return;
        _elapsedTweenTime += Clock.FrameTime;
        if (_elapsedTweenTime < _tweenDuration) return;
        _isTweening = false;
        if (_isTweenShow) OnTweenShowFinished();
        else OnTweenHideFinished();
        _elapsedTweenTime = 0;
    }

    /// <summary>Lifts the dark behind a modal dialog, or hands it to another one that still shows.</summary>
    protected void LiftDarkness()
    {
        if (!IsModal || !UIGame.IsInitialized) return;
        Darkeners.RemoveAll(dialog => dialog == this || !dialog.Exists() || !dialog.IsVisible);
        if (Darkeners.Count == 0) UIGame.Instance.FullscreenDarknening.Enabled = false;
        else Darkeners[^1].StandBeforeDarkening(UIGame.Instance);
    }

    protected void RaiseVisibilityChanged(bool isVisible) => VisibilityChanged?.Invoke(this, isVisible);

    /// <summary>Darkens what lies behind and closes what would lie in the way.</summary>
    private void ClearTheStage(UIGame hub)
    {
        if (IsModal)
        {
            StandBeforeDarkening(hub);
            hub.FullscreenDarknening.Enabled = true;
            Darkeners.Remove(this);
            Darkeners.Add(this);
        }
        hub.OnCloseSubmenus(closeOptions: true, closeParty: true);
        hub.CloseLOS();
    }

    private void StandBeforeDarkening(UIGame hub)
    {
        hub.FullscreenDarknening.Object.SetParent(hub.GetDepthMarker(Depth), keepWorldPlace: false);
        hub.FullscreenDarknening.Object.MoveToFirst();
    }

    private void PlaySound(SoundEvent own, string usual)
    {
        if (own.IsSet) AudioController.Post(own.Name);
        else if (PlayDefaultIfNoneSelected) AudioController.Post(usual);
    }
}
