namespace Orvik.Core;

/// <summary>
/// Fits the picture of the board into what the interface leaves free, in a window of any shape. It changes only the lens,
/// so the camera moves and zooms as ever. Its object stands in the middle of the board.
/// </summary>
public sealed class BoardFrame : Component
{
    /// <summary>Room for the names of the cells around the board.</summary>
    private const float Rim = 0.8f, FrontRim = 1.1f;

    /// <summary>Beside a message the board keeps at least this much of its size, or nobody could count its cells.</summary>
    private const float LeastScale = 0.72f;

    /// <summary>
    /// A message that leads the camera this many cells from the middle is about one place, which is shown larger. A tall window
    /// has no room for that: the objective would hide the last row.
    /// </summary>
    private const float CloseUpDistance = 3, CloseUpScale = 1.5f;

    /// <summary>Pushed to the left, the board keeps below the objective: this part of the free height stays empty.</summary>
    private const float UnderObjective = 0.08f;

    private const float SettleRate = 7, Settled = 0.0005f;

    /// <summary>Between the objective and the board, in a tall window.</summary>
    private const float BelowObjective = 12;

    private const float ReturnSeconds = 0.5f;

    private static readonly Vector2 LayoutSize = new(1920, 1080);

    [Saved] private GameCamera _camera = null!;

    /// <summary>Where the camera shows the whole board from.</summary>
    [Saved] private Transform _firstPlace = null!;

    /// <summary>Cells along x and z.</summary>
    [Saved] private Cell _size = new(12, 8);

    /// <summary>Room for what stands on the last row.</summary>
    [Saved] private float _height = 1.3f;

    /// <summary>What the interface takes at the edges of the window, in its own units.</summary>
    [Saved] private Margins _taken;

    private Box _board;

    /// <summary>The board as the camera sees it from its first place, in tangents of the angles from the line of sight.</summary>
    private Area _seenBoard;

    /// <summary>The same for what is in view: the board, or the line-up of the enemies.</summary>
    private Area _seen;

    private Box? _lineUp;
    private bool _snaps = true, _isTall, _hadMessage;

    /// <summary>The pixels that the controls of a quest leave to the board.</summary>
    public Area FreeArea
    {
        get
        {
            Vector2 ratio = Screen.Size / (Screen.IsPortrait ? new Vector2(LayoutSize.Y, LayoutSize.X) : LayoutSize);
            float unit = MathF.Min(ratio.X, ratio.Y);
            var free = new Area(_taken.Left * unit, _taken.Bottom * unit, Screen.Width - _taken.Sum(0) * unit,
                Screen.Height - _taken.Sum(1) * unit);
            if (!Screen.IsPortrait || !UIGame.IsInitialized) return free;
            // The objective lies across the whole window there, and grows with its text.
            UIGame hub = UIGame.Instance;
            float top = MathF.Min(FootOf(hub.Objective.Object), FootOf(hub.QuestControls.CameraControlsNotification));
            return free with { Height = MathF.Min(free.Top, top - BelowObjective * unit) - free.Y };
        }
    }

    /// <summary>The pixels under a message that lies over the board.</summary>
    private static Area? Message => UIGame.IsInitialized ? UIGame.Instance.MessageDialog.CoveredArea : null;

    private List<WorldText> Rulers => field ??= Stage.FindObject("Rulers")?.FindAllBelow<WorldText>(includeInactive: true) ?? [];

    private float CloseUp => MathF.Min(1, Vector3.Distance(_camera.GetFocalPoint(), Transform.Position) / CloseUpDistance);

    protected override void OnCreated()
    {
        Vector3 half = new(_size.X / 2f + Rim, 0, _size.Y / 2f);
        _board = new Box(Transform.Position - half - Vector3.UnitZ * FrontRim, Transform.Position + half + Vector3.UnitY * _height);
        Begin();
    }

    protected override void OnLateUpdate()
    {
        Camera eye = _camera.Camera;
        FollowView();
        Area free = FreeArea, room = BesideMessage(free);
        float pixels = MathF.Max(PixelsPerTangent(room), PixelsPerTangent(free) * LeastScale);
        if (room != free && _lineUp == null && !Screen.IsPortrait)
            pixels = float.Lerp(pixels, PixelsPerTangent(free) * CloseUpScale, CloseUp);
        float fieldOfView = float.RadiansToDegrees(2 * MathF.Atan(Screen.Height / 2f / pixels));
        Vector2 middle = room.Center;
        // It moves only as far aside as it must, since the objective hangs at the other edge.
        if (room.Right < free.Right) middle.X = MathF.Max(middle.X, MathF.Min(free.Center.X, room.Right - _seen.Width * pixels / 2));
        Vector2 shift = (middle - _seen.Center * pixels) / Screen.Size - new Vector2(0.5f);

        bool isThere = MathF.Abs(fieldOfView / eye.FieldOfView - 1) < Settled && Vector2.Distance(shift, eye.Shift) < Settled;
        float part = _snaps || isThere || Settings.SkipAnimations ? 1 : 1 - MathF.Exp(-SettleRate * Clock.FrameTime);
        (eye.FieldOfView, eye.Shift, _snaps) = (float.Lerp(eye.FieldOfView, fieldOfView, part),
            Vector2.Lerp(eye.Shift, shift, part), false);
        if (_lineUp == null) BoardCaption.ArrangeAll(eye, Rulers, room);
    }

    /// <summary>Windows of another shape see the board from another place.</summary>
    private void Begin()
    {
        _camera.ResetOrientation(_firstPlace, keepFocalPoint: false, duration: 0);
        (_seenBoard, _isTall, _snaps) = (See(_board), Screen.IsPortrait, true);
    }

    /// <summary>The line-up is measured anew when it comes into view or changes, and while the camera goes to one of its figures.</summary>
    private void FollowView()
    {
        Box? lineUp = GameSceneController.Instance.View == GameView.Enemy && EnemyView.IsInitialized ? EnemyView.Instance.Bounds : null;
        _snaps |= lineUp.HasValue != _lineUp.HasValue;
        if (lineUp is not { } now) FollowBoard();
        else if (now != _lineUp || _camera.IsOnFocus) _seen = See(now);
        _lineUp = lineUp;
    }

    /// <summary>
    /// In a tall window a message leaves just enough room for the board. So it begins with all of the board in sight; from there
    /// players can move it.
    /// </summary>
    private void FollowBoard()
    {
        bool hasMessage = Message != null;
        if (_isTall != Screen.IsPortrait) Begin();
        else if (_isTall && hasMessage && !_hadMessage)
            _camera.ResetOrientation(_firstPlace, keepFocalPoint: false, Settings.SkipAnimations ? 0 : ReturnSeconds);
        (_seen, _hadMessage) = (_seenBoard, hasMessage);
    }

    /// <summary>The lower edge of a part of the interface, in pixels; far above while it is hidden.</summary>
    private static float FootOf(SceneObject part) =>
        part.IsActive ? ScreenSpace.Cover((LayoutRect)part.Transform).Y : float.PositiveInfinity;

    /// <summary>From the foot of a box's front to the top of its back, as the camera sees it now.</summary>
    private Area See(Box box)
    {
        Matrix4x4.Invert(_camera.Camera.Transform.ToWorld, out Matrix4x4 toEye);
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (float side in (ReadOnlySpan<float>)[box.Min.X, box.Max.X])
            foreach (Vector3 edge in (ReadOnlySpan<Vector3>)[box.Min, box.Max])
            {
                Vector3 corner = Vector3.Transform(edge with { X = side }, toEye);
                Vector2 seen = new Vector2(corner.X, corner.Y) / corner.Z;
                (min, max) = (Vector2.Min(min, seen), Vector2.Max(max, seen));
            }
        return new Area(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    /// <summary>What a message leaves above, below or left of it, whichever shows the board largest.</summary>
    private Area BesideMessage(Area free)
    {
        if (Message is not { } box) return free;
        Area above = free.Intersect(free with { Y = MathF.Max(free.Y, box.Top) });
        Area below = free.Intersect(free with { Y = MathF.Min(free.Top, box.Y) - free.Height });
        Area higher = above.Height > below.Height ? above : below;
        var left = new Area(0, free.Y, Math.Clamp(box.X, 0, free.Right), free.Height * (1 - UnderObjective));
        return PixelsPerTangent(left) > PixelsPerTangent(higher) ? left : higher;
    }

    private float PixelsPerTangent(Area room) => MathF.Max(1, MathF.Min(room.Width / _seen.Width, room.Height / _seen.Height));
}
