/*
 * Runs up to three camera movements one after another: OnExecute starts the first, and OnUpdate
 * starts the orbit and the zoom, each once the deadline before it has passed, then ends the
 * action.
 */
namespace Orvik.Core.Tasks;

/// <summary>Leads the camera to a thing on the board; then, if wanted, around it and closer.</summary>
public sealed class FocusCameraOn : ActionTask
{
    public Parameter<Transform> transformTarget = new();
    public bool overrideZoom;
    public float zoom = 0.75f;
    public bool overrideRotation;
    public float rotation;
    public float duration = 0.5f;

    private bool _rotated, _zoomed;

    /// <summary>When the present movement is over.</summary>
    private float _end;

    public override string Info => $"{nameof(FocusCameraOn)} {transformTarget}";

    private static GameCamera Camera => GameSceneController.Instance.CameraEncounter;

    protected override void OnExecute()
    {
        (_rotated, _zoomed, _end) = (false, false, duration);
        GameSceneController.Instance.View = GameView.Normal;
        if (transformTarget.Value.OrNone() is { } target)
            Camera.FocusOn(target.Get<ITransformTarget>()?.GetTargetPosition() ?? target.Position, duration);
    }

    protected override void OnUpdate()
    {
        // With animations skipped no deadline holds, yet each update still starts only one step,
        // so a wanted orbit and zoom are not lost.
        if (!Settings.SkipAnimations && ElapsedTime < _end) return;
        if (overrideRotation && !_rotated)
        {
            Camera.OrbitTo(rotation, _end);
            _rotated = true;
            _end *= 2;
        }
        else if (overrideZoom && !_zoomed)
        {
            Camera.ZoomTo(zoom, _end, cancelCurrentTweens: false);
            _zoomed = true;
            // With a duration of 0.5 the deadlines are 0.5, 1 and 1.5; without an orbit they are
            // 0.5 and 1.
            _end *= _rotated ? 1.5f : 2;
        }
        else EndAction();
    }
}
