/*
 * Moves the thing by tweens or at once, depending on Time. OnExecute ends the action itself when
 * something is missing, when the thing is there already or when the move is immediate; otherwise
 * OnUpdate ends it once the time is up.
 */
namespace Orvik.Core.Tasks;

/// <summary>Moves a thing on the board to the place of another.</summary>
public sealed class MoveTo : ActionTask
{
    public Parameter<Transform> transformToMove = new();
    public Parameter<Transform> transformTarget = new();
    [Saved] private Parameter<bool> _usetargetRotation = true;
    [Saved] private Parameter<bool> _isGlobalRotation = true;
    [Saved] private Parameter<Vector3> _specificEulerRotation = new();
    public float duration;

    public override string Info => $"Move {transformToMove} to {transformTarget}";

    /// <summary>
    /// Read anew on each update, so switching SkipAnimations on midway ends the wait at the next
    /// one.
    /// </summary>
    private float Time => Settings.SkipAnimations ? 0 : duration;

    protected override void OnExecute()
    {
        if (transformToMove.Value.OrNone() is not { } mover || transformTarget.Value.OrNone() is not { } target)
        {
            OrvikDebug.LogWarning($"Nothing to move, or nowhere to move it: {Info}");
            EndAction();
            return;
        }
        Vector3 angles = _usetargetRotation.Value ? target.WorldAngles : _specificEulerRotation.Value;
        // Angles taken from the target are world angles, so _isGlobalRotation counts only for
        // _specificEulerRotation.
        bool isGlobal = _usetargetRotation.Value || _isGlobalRotation.Value;
        if (Moves.IsThere(mover, target.Position, angles))
        {
            EndAction();
            return;
        }
        // Stands behind the check above, so that a thing already in place notes nothing, and
        // before the first change.
        mover.Get<GameVisibility>()?.Enrol();
        if (Time > 0)
        {
            Tween.Move(mover, target.Position, Time);
            if (isGlobal) Tween.Turn(mover, angles, Time);
            else Tween.TurnLocal(mover, angles, Time);
        }
        else
        {
            mover.Position = target.Position;
            if (isGlobal) mover.WorldAngles = angles;
            else mover.LocalAngles = angles;
            EndAction();
        }
    }

    protected override void OnUpdate()
    {
        if (ElapsedTime >= Time) EndAction();
    }
}
