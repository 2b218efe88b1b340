/*
 * Pairs the two lists by index and gives each mover the position and rotation of its target within
 * OnExecute, without animation.
 */
namespace Orvik.Core.Tasks;

/// <summary>Puts several things on the board to the places of others at once.</summary>
public sealed class MoveAllTo : ActionTask
{
    public Parameter<List<Transform>> transformsToMove = new();
    public Parameter<List<Transform>> transformsTarget = new();

    public override string Info => "<b>Move All Transforms in List</b>";

    protected override void OnExecute()
    {
        // Lists of unequal length move nothing at all; two empty ones pass without an error.
        if (transformsToMove.Value is { } movers && transformsTarget.Value is { } targets && movers.Count == targets.Count)
            for (int i = 0; i < movers.Count; i++) Move(movers[i].OrNone(), targets[i].OrNone(), i);
        else OrvikDebug.LogError("Transforms to Move and/or Move Targets are either null or do not match list size.");
        EndAction();
    }

    private static void Move(Transform? mover, Transform? target, int index)
    {
        // A gap skips only its own pair: if target 1 of 3 is missing, movers 0 and 2 still go.
        if (mover == null) OrvikDebug.LogWarning($"Transform to Move at index {index} is null, skipping...");
        else if (target == null) OrvikDebug.LogWarning($"Transform Target at index {index} is null, skipping...");
        else if (!Moves.IsThere(mover, target.Position, target.WorldAngles))
        {
            // Enrol notes the state, so it has to come before the place changes.
            mover.Get<GameVisibility>()?.Enrol();
            (mover.Position, mover.Rotation) = (target.Position, target.Rotation);
        }
    }
}
