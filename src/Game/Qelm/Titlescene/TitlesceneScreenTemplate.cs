/*
 * Fades a screen through the opacity of its group and switches its object on before and off after.
 * GoTo chains two screens: Hide fades this one out, Deactivate switches it off and then calls the
 * next one's Show. Both fades cancel the object's running tweens first, so the latest call
 * decides.
 */
namespace Orvik.Qelm.Titlescene;

/// <summary>A screen or pop-up of the title scene. Screens follow each other: one fades out, then the next one fades in.</summary>
public abstract class TitlesceneScreenTemplate : Component
{
    private const float FadeSeconds = 0.5f;

    private OpacityGroup? _canvas;
    /// <summary>
    /// Id of the last fade-out, by which Hide knows that the screen is already leaving; -1 before
    /// the first.
    /// </summary>
    private int _leavingTweenId = -1;

    public OpacityGroup MainCanvas => _canvas ??= Get<OpacityGroup>()!;

    protected static TitlesceneController Title => TitlesceneController.Instance;

    public virtual void Show(bool tween)
    {
        FadeIn(tween);
        Title.MainCameraBlur.Enabled = true;
    }

    public virtual void Hide(bool tween, HideDelegate? callback = null)
    {
        // A second click on the way out must not lead anywhere else.
        if (tween && Tween.IsRunning(_leavingTweenId)) return;
        Title.MainCameraBlur.Enabled = false;
        Tween fade = FadeOut(tween ? FadeSeconds : 0);
        if (tween)
        {
            fade.Then(() => Deactivate(callback, tween));
            return;
        }
        // Without a tween, Deactivate is not called: the object goes off right here, and an
        // override of Deactivate sees only faded exits.
        if (callback != null) fade.Then(() => callback(tween));
        Object.IsSwitchedOn = false;
    }

    public virtual void Deactivate(HideDelegate? callback, bool tween)
    {
        Object.IsSwitchedOn = false;
        callback?.Invoke(tween);
    }

    protected void GoTo(TitlesceneScreenTemplate next) => Hide(tween: true, next.Show);

    protected void FadeIn(bool tween)
    {
        MainCanvas.Interactable = true;
        Object.IsSwitchedOn = true;
        Tween.CancelAll(Object);
        MainCanvas.Alpha = 0;
        Tween.Alpha(MainCanvas, 1, tween ? FadeSeconds : 0);
    }

    protected Tween FadeOut(float seconds)
    {
        Tween.CancelAll(Object);
        // Locked from the first moment of the fade; only FadeIn unlocks it again.
        MainCanvas.Interactable = false;
        Tween fade = Tween.Alpha(MainCanvas, 0, seconds);
        _leavingTweenId = fade.Id;
        return fade;
    }
}
