/*
 * Starts turning the camera if the board has a default place for it, and ends the action once
 * _duration is over.
 */
namespace Orvik.Core.Tasks;

/// <summary>Turns the camera back to where the players first saw the board from.</summary>
public sealed class ResetCamera : ActionTask
{
    private const float TurnDuration = 0.5f;

    [Saved] private Parameter<float> _duration = 0.5f;
    [Saved] private Parameter<bool> _keepFocalPoint = true;

    protected override void OnExecute()
    {
        GameSceneController board = GameSceneController.Instance;
        if (board.DefaultEncounterCameraTransform.OrNone() is { } place)
            board.CameraEncounter.ResetOrientation(place, _keepFocalPoint.Value, TurnDuration);
        // Called here so that skipped animations or a duration of 0 end the action without waiting
        // for an update.
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (Settings.SkipAnimations || ElapsedTime >= _duration.Value) EndAction();
    }
}
