namespace Orvik.Qelm.Titlescene;

/// <summary>
/// The time by which the parts of a picture move. It stands still on computers that can't draw the picture smoothly: there
/// a menu that answers at once matters more. Without a living picture above them, the parts don't move.
/// </summary>
public sealed class LivingPicture : Component
{
    private const float TrialSeconds = 2;
    private const int FewestFrames = 30;

    private float _trialSeconds;
    private int _frames;
    private bool _isResting;

    public float Now { get; private set; }

    public bool IsResting => _isResting || Settings.SkipAnimations;

    protected override void OnUpdate()
    {
        if (IsResting) return;
        Now += Clock.AmbientFrameTime;
        // A program that is left alone runs few frames on any computer.
        if (Clock.Liveliness < 1) return;
        _frames++;
        _trialSeconds += Clock.RealFrameTime;
        if (_trialSeconds < TrialSeconds) return;
        _isResting = _frames < FewestFrames;
        (_trialSeconds, _frames) = (0, 0);
    }
}
