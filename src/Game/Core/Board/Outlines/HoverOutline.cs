namespace Orvik.Core;

/// <summary>The line around what lies below the pointer and can be used, or can be a dragged hero's target.</summary>
internal sealed class HoverOutline(GameSceneController board)
{
    private const float MAX_DIST = 100;

    private IGameOutline? _target;

    /// <summary>What a dragged hero would be dropped on.</summary>
    public BoxCollider? Collider { get; private set; }

    public Vector3 Point { get; private set; }

    public void Clear()
    {
        if (_target == null) return;
        if ((_target as Component).Exists())
            _target.SetOutline(board.IsOutlined(_target) ? GameOutlineType.Constant : GameOutlineType.None);
        _target = null;
        Collider = null;
    }

    /// <summary>Looks once a frame what the pointer is on now.</summary>
    public void PerformHighlightRaycast()
    {
        if (board.CameraEncounter?.Camera is not { } camera || !TryGetPointer(out Vector2 pointer)) return;
        int count = InputController.RaycastScreen(camera.ScreenRay(pointer), out RayHit[] hits);
        if (count == 0 || EventSystem.IsPointerOverInterface)
        {
            Clear();
            return;
        }
        IGameOutline? target = FindTarget(hits.AsSpan(0, count), out BoxCollider? collider, out Vector3 point);
        Point = point;
        if (target == _target) return;
        Clear();
        if (target == null) return;
        target.SetOutline(GameOutlineType.Hover);
        (_target, Collider) = (target, collider);
    }

    /// <summary>A finger only hovers while it drags a hero.</summary>
    private bool TryGetPointer(out Vector2 pointer)
    {
        pointer = Pointer.Position;
        if (!TouchScreen.IsSupported) return true;
        if (board.MultiTouchDetected || TouchScreen.Touches.Count != 1)
        {
            Clear();
            return false;
        }
        pointer = TouchScreen.Touches[0].Position;
        return board.TargetingArc is { Object.IsActive: true };
    }

    private IGameOutline? FindTarget(ReadOnlySpan<RayHit> hits, out BoxCollider? collider, out Vector3 point)
    {
        IGameOutline? found = null;
        (collider, point) = (null, Vector3.Zero);
        float nearest = MAX_DIST;
        foreach (RayHit hit in hits)
        {
            if (hit.Distance >= nearest || hit.Collider is not { } touched || IsPassed(touched)) continue;
            if (touched.Object.FindAbove<GameInteractable>() is not { CanInteract: true, OnlyInteractWithClick: false } thing)
            {
                if (touched.Object.FindAbove<GameEnemiesOutline>() is { } enemy)
                    (found, collider, point) = (enemy, touched, touched.Transform.Position);
                break;
            }
            if (thing.Get<GameObjectOutline>() is { } outline && thing.Get<GameVisibility>() is not { IsTweening: true })
                (found, collider, point, nearest) = (outline, touched, touched.Bounds.Center, hit.Distance);
        }
        return found;
    }

    /// <summary>A hero who is dragged onto a mere name is dropped on what lies behind it.</summary>
    private bool IsPassed(BoxCollider touched) =>
        board.TargetingArc is { Object.IsActive: true } && touched.Object.FindAbove<CaptionHint>() is { ToldToHeroes: false };
}
