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

    private const float SettleRate = 7, Settled = 0.0005f;

    /// <summary>Between a panel and the board.</summary>
    private const float Air = 12;

    /// <summary>A line of the objective, and by how much it must shrink before the board takes the place back.</summary>
    private const float ObjectiveLine = 36, LessObjective = 4 * ObjectiveLine;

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

    /// <summary>Leads from the world to the camera in its first place.</summary>
    private Matrix4x4 _toFirstEye;

    /// <summary>Null until the cells of the board are known.</summary>
    private BoardOutline? _outline;

    private Box? _lineUp;
    private bool _snaps = true, _isTall, _hadMessage;

    /// <summary>The room in the lower right corner that a text has taken since the players last acted, in the interface's units.</summary>
    private Vector2 _textCorner;

    private Area? _lastText;

    /// <summary>What a text covers. Its box has its size only a frame after it opens, and until then this is empty.</summary>
    private Area _settledText;

    /// <summary>How far down the objective may reach before the board makes way, in the interface's units.</summary>
    private float _roomForObjective;

    /// <summary>Of the lens: its angle and its shift, by second.</summary>
    private Vector3 _speed;

    /// <summary>The pixels that the controls of a quest leave to the board.</summary>
    public Area FreeArea
    {
        get
        {
            float unit = Unit;
            var free = new Area(_taken.Left * unit, _taken.Bottom * unit, Screen.Width - _taken.Sum(0) * unit,
                Screen.Height - _taken.Sum(1) * unit);
            if (!Screen.IsPortrait || !UIGame.IsInitialized) return free;
            // The objective lies across the whole window there, and grows with its text.
            UIGame hub = UIGame.Instance;
            float top = MathF.Min(FootOf(hub.Objective.Object), FootOf(hub.QuestControls.CameraControlsNotification));
            return free with { Height = MathF.Min(free.Top, top - Air * unit) - free.Y };
        }
    }

    /// <summary>The pixels that a unit of the interface takes.</summary>
    private static float Unit
    {
        get
        {
            Vector2 ratio = Screen.Size / (Screen.IsPortrait ? new Vector2(LayoutSize.Y, LayoutSize.X) : LayoutSize);
            return MathF.Min(ratio.X, ratio.Y);
        }
    }

    /// <summary>The pixels under a message that lies over the board.</summary>
    private static Area? Message => UIGame.IsInitialized ? UIGame.Instance.MessageDialog.CoveredArea : null;

    /// <summary>The pixels under the objective, beside which the board may reach the edge of the window.</summary>
    private static Area Objective =>
        UIGame.IsInitialized && UIGame.Instance.Objective.Object is { IsActive: true, Transform: LayoutRect shown }
            ? ScreenSpace.Cover(shown) : default;

    /// <summary>Nobody sees the board move then.</summary>
    private static bool IsBlurred => UIGame.IsInitialized && UIGame.Instance.MessageDialog is { BlursBoard: true, IsTweening: false };

    private List<WorldText> Rulers => field ??= Stage.FindObject("Rulers")?.FindAllBelow<WorldText>(includeInactive: true) ?? [];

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
        FollowTexts();
        // The board may lie below the objective, though it is best in the middle of what lies beside it.
        Area free = FreeArea, whole = free with { X = 0, Width = free.Right };
        (float pixels, Vector2 middle) = Fit(free, whole);
        float fieldOfView = float.RadiansToDegrees(2 * MathF.Atan(Screen.Height / 2f / pixels));
        Vector2 shift = (middle - _seen.Center * pixels) / Screen.Size - new Vector2(0.5f);

        TurnLens(eye, fieldOfView, shift);
        if (_lineUp == null) BoardCaption.ArrangeAll(eye, Rulers, whole, _settledText, Objective);
    }

    /// <summary>Starts as gently as it stops, also when it has to go elsewhere on the way.</summary>
    private void TurnLens(Camera eye, float fieldOfView, Vector2 shift)
    {
        bool isThere = MathF.Abs(fieldOfView / eye.FieldOfView - 1) < Settled && Vector2.Distance(shift, eye.Shift) < Settled;
        if (_snaps || isThere || Settings.SkipAnimations) (eye.FieldOfView, eye.Shift, _speed) = (fieldOfView, shift, Vector3.Zero);
        else
        {
            Vector3 goal = new(fieldOfView, shift.X, shift.Y), wayLeft = new Vector3(eye.FieldOfView, eye.Shift.X, eye.Shift.Y) - goal;
            Vector3 pull = (_speed + SettleRate * wayLeft) * Clock.FrameTime;
            float rest = MathF.Exp(-SettleRate * Clock.FrameTime);
            _speed = (_speed - SettleRate * pull) * rest;
            Vector3 now = goal + (wayLeft + pull) * rest;
            (eye.FieldOfView, eye.Shift) = (now.X, new Vector2(now.Y, now.Z));
        }
        _snaps = false;
    }

    /// <summary>How large all that is in view can be, and where its middle lies then.</summary>
    private (float Pixels, Vector2 Middle) Fit(Area free, Area whole)
    {
        bool hasCorners = _lineUp == null && !Screen.IsPortrait && (Message == null || UIGame.Instance.MessageDialog.IsBesideBoard);
        if (!hasCorners || FindOutline() is not { } outline)
        {
            Area room = FindRoom(free);
            return (MathF.Max(PixelsPerTangent(room), PixelsPerTangent(free) * LeastScale), room.Center);
        }
        // The place of a low box is always free, so that the board stands still when one opens.
        var lowText = new Vector2(Screen.Width / Unit, UIGame.IsInitialized ? UIGame.Instance.MessageDialog.FreeBesideBoard : 0);
        var alone = new BoardRoom(whole, FindObjective() ?? new Vector2(0, whole.Top), FindTextCorner(lowText));
        float most = PixelsPerTangent(whole), least = most * LeastScale;
        (float pixels, Vector2 middle) = outline.Fit(alone, free.Center, least, most);
        if (_textCorner.Y <= lowText.Y) return (pixels, middle);
        return outline.MakeWay(alone with { LowerRight = FindTextCorner(_textCorner) }, middle, least, pixels);
    }

    /// <summary>Where the corner of a text of this size points at the board, with some air.</summary>
    private Vector2 FindTextCorner(Vector2 size) =>
        new Vector2(Screen.Width, 0) + new Vector2(-1, 1) * (size + new Vector2(Air)) * Unit;

    /// <summary>The corner of the objective that points at the board, with some air. Null when none hangs beside it.</summary>
    private Vector2? FindObjective()
    {
        if (!UIGame.IsInitialized) return null;
        UIObjective objective = UIGame.Instance.Objective;
        if (!objective.Object.IsActive) return null;
        Area covered = ScreenSpace.Cover((LayoutRect)objective.Transform);
        // With a line to spare, or the board would move whenever one comes or goes.
        float height = (Screen.Height - covered.Y) / Unit;
        if (height > _roomForObjective || height < _roomForObjective - LessObjective) _roomForObjective = height + ObjectiveLine;
        return new Vector2(covered.Right + Air * Unit, Screen.Height - (_roomForObjective + Air) * Unit);
    }

    private BoardOutline? FindOutline()
    {
        if (_outline == null && GameSceneController.Instance.AllGameGridCoords is { Count: > 0 } cells)
            _outline = new BoardOutline(cells.Keys, _height, Rulers, _toFirstEye, _seenBoard);
        return _outline;
    }

    /// <summary>Windows of another shape see the board from another place.</summary>
    private void Begin()
    {
        _camera.ResetOrientation(_firstPlace, keepFocalPoint: false, duration: 0);
        (_seenBoard, _outline, _isTall, _snaps) = (See(_board), null, Screen.IsPortrait, true);
        Matrix4x4.Invert(_camera.Camera.Transform.ToWorld, out _toFirstEye);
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

    /// <summary>
    /// The board makes way for a text no more than it must, and comes back as soon as no other follows or one in the middle
    /// blurs it. So it moves only when the players have just pressed something: in between they reach for it, and would miss.
    /// </summary>
    private void FollowTexts()
    {
        Area? text = Message;
        _settledText = text == _lastText ? text.GetValueOrDefault() : default;
        if (_settledText != default && UIGame.Instance.MessageDialog.IsBesideBoard)
        {
            Vector2 corner = new Vector2(Screen.Width - _settledText.X, _settledText.Top) / Unit;
            // Room for a tall text and a wide one together would leave a board far smaller than either needs.
            if (corner.X > _textCorner.X || corner.Y > _textCorner.Y) _textCorner = corner;
        }
        else if (text == null && (IsBlurred || !PersistentGameObject.Instance.ProcessStack.IsProcessing)) _textCorner = Vector2.Zero;
        _lastText = text;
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

    /// <summary>All that is free, or what a message leaves above, below or left of it, whichever shows the board largest.</summary>
    private Area FindRoom(Area free)
    {
        if (Message is not { } box) return free;
        Area above = free.Intersect(free with { Y = MathF.Max(free.Y, box.Top) });
        Area below = free.Intersect(free with { Y = MathF.Min(free.Top, box.Y) - free.Height });
        Area higher = above.Height > below.Height ? above : below;
        var left = new Area(0, free.Y, Math.Clamp(box.X, 0, free.Right), free.Height);
        return PixelsPerTangent(left) > PixelsPerTangent(higher) ? left : higher;
    }

    private float PixelsPerTangent(Area room) => MathF.Max(1, MathF.Min(room.Width / _seen.Width, room.Height / _seen.Height));
}
