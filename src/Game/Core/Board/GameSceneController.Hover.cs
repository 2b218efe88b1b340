/*
 * Casts a ray through the pointer and keeps at most one thing outlined as hovered.
 * PerformHighlightRaycast asks TryGetPointer for the place, lets FindHoverTarget choose among the
 * hits, and swaps the outline only when the target changes. The target and its collider are set
 * together and cleared together in ResetRayCastHover, which must run before another target takes
 * over.
 */
namespace Orvik.Core;

// The line around what lies below the pointer.
public sealed partial class GameSceneController
{
    private const float MAX_DIST = 100;

    private IGameOutline? _curHoverTarget;

    /// <summary>What a dragged hero would be dropped on.</summary>
    public Collider? CurrentHoverCollider { get; private set; }

    public Vector3 CurrentHoverCollisionPoint { get; private set; }

    public void ResetRayCastHover()
    {
        if (_curHoverTarget == null) return;
        // The component may have been destroyed while it was hovered. A thing that is also in
        // _currentOutlines goes back to its constant line instead of losing it.
        if ((_curHoverTarget as Component).Exists())
            _curHoverTarget.SetOutline(_currentOutlines.Contains(_curHoverTarget) ? GameOutlineType.Constant : GameOutlineType.None);
        _curHoverTarget = null;
        CurrentHoverCollider = null;
    }

    public void ClearRaycastHovers() => ResetRayCastHover();

    private void PerformHighlightRaycast()
    {
        if (CameraEncounter?.Camera is not { } camera || !TryGetPointer(out Vector2 pointer)) return;
        int count = InputController.RaycastScreen(camera.ScreenRay(pointer), out RayHit[] hits);
        if (count == 0 || EventSystem.IsPointerOverInterface)
        {
            ResetRayCastHover();
            return;
        }
        IGameOutline? target = FindHoverTarget(hits.AsSpan(0, count), out Collider? collider, out Vector3 point);
        // Set before the early return, so that the point keeps up with a target that moves while
        // it stays hovered.
        CurrentHoverCollisionPoint = point;
        if (target == _curHoverTarget) return;
        ResetRayCastHover();
        if (target == null) return;
        target.SetOutline(GameOutlineType.Hover);
        (_curHoverTarget, CurrentHoverCollider) = (target, collider);
    }

    /// <summary>A finger only hovers while it drags a hero.</summary>
    private bool TryGetPointer(out Vector2 pointer)
    {
        pointer = Pointer.Position;
        if (!TouchScreen.IsSupported) return true;
        // No finger or several end the hover. One finger without an active arc leaves it as it is.
        if (MultiTouchDetected || TouchScreen.Touches.Count != 1)
        {
            ResetRayCastHover();
            return false;
        }
        pointer = TouchScreen.Touches[0].Position;
        return TargetingArc is { Object.IsActive: true };
    }

    private static IGameOutline? FindHoverTarget(ReadOnlySpan<RayHit> hits, out Collider? collider, out Vector3 point)
    {
        IGameOutline? found = null;
        (collider, point) = (null, Vector3.Zero);
        float nearest = MAX_DIST;
        foreach (RayHit hit in hits)
        {
            // Of two outlined things at 5 and 3, the one at 3 wins in either order: it replaces
            // the other, or the other is skipped.
            if (hit.Distance >= nearest || hit.Collider is not { } touched) continue;
            if (touched.Object.FindAbove<GameInteractable>() is not { CanInteract: true, OnlyInteractWithClick: false } thing)
            {
                if (touched.Object.FindAbove<GameEnemiesOutline>() is { } enemy)
                    (found, collider, point) = (enemy, touched, touched.Transform.Position);
                break;
            }
            // A thing without an outline, or in the middle of a tween, does not lower the nearest
            // distance, so one behind it can still be found.
            if (thing.Get<GameObjectOutline>() is { } outline && thing.Get<GameVisibility>() is not { IsTweening: true })
                (found, collider, point, nearest) = (outline, touched, touched.Bounds.Center, hit.Distance);
        }
        return found;
    }
}
