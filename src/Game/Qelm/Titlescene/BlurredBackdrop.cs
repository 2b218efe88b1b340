namespace Orvik.Qelm.Titlescene;

/// <summary>Puts everything behind an open screen out of focus, for as long as the scene's blur is on.</summary>
public sealed class BlurredBackdrop : Component
{
    private const float FadeSeconds = 0.25f;

    public CameraBlur Blur = null!;

    /// <summary>Lies between the menu and the screens.</summary>
    public OpacityGroup Veil = null!;

    /// <summary>Rests while nobody can see it.</summary>
    public SceneObject Picture = null!;

    private bool _isBlurred;

    protected override void OnUpdate()
    {
        if (Blur.Enabled == _isBlurred) return;
        _isBlurred = Blur.Enabled;
        Tween.CancelAll(Veil.Object);
        if (!Picture.IsSwitchedOn)
        {
            Picture.IsSwitchedOn = true;
            UITitleAnimationController.Instance.ResumePicture();
        }
        Veil.Object.IsSwitchedOn = true;
        Tween.Alpha(Veil, _isBlurred ? 1 : 0, FadeSeconds).Then(() =>
        {
            Veil.Object.IsSwitchedOn = _isBlurred;
            Picture.IsSwitchedOn = !_isBlurred;
        });
    }
}
