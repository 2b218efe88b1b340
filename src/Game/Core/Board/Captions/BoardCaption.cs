namespace Orvik.Core;

/// <summary>
/// Says what its parent is and on which cell that stands, facing whoever looks. It makes way for figures and other captions,
/// and stands aside while the board shows what can be seen from a cell, or it would cover the distances.
/// </summary>
public sealed class BoardCaption : Component
{
    /// <summary>How fast it goes to another place.</summary>
    private const float GlideRate = 10, Arrived = 0.003f;

    /// <summary>The pointer hangs this part of the way nearer to the eye, where no figure hides it.</summary>
    private const float PointerLift = 0.3f;

    /// <summary>How far the pointer reaches into what it points at.</summary>
    private const float PointerReach = 0.35f;

    /// <summary>What is no higher only marks the ground of a figure or thing, which is where its name belongs.</summary>
    private const float Flat = 0.02f;

    /// <summary>Its first place is taken at once.</summary>
    private const int None = -1;

    private static readonly List<BoardCaption> Shown = new(32);
    private static readonly List<TagSpot> Spots = new(32);
    private static readonly List<Area> RulerAreas = new(32);
    private static readonly TagLayout Layout = new();
    private static Matrix4x4 s_lastView;

    /// <summary>Without one, only the cell is named.</summary>
    public Parameter<string> Key = "";

    /// <summary>How many cells its parent covers. The parent stands in their middle.</summary>
    public Cell Covers = new(1, 1);

    /// <summary>How far the players have come with its parent, as in "1/4". Nothing is shown while the total is 0.</summary>
    public Parameter<int> Count = 0, Total = 0;

    /// <summary>However near or far the board is, its letters keep between these parts of the screen's shorter side.</summary>
    [Saved] private float _leastSize = 0.018f;
    [Saved] private float _greatestSize = 0.026f;

    /// <summary>Its parent is a figure, which no caption may cover.</summary>
    [Saved] private bool _isOfFigure;

    /// <summary>Leads from a caption that had to go elsewhere to what it names.</summary>
    [Saved] private LineRenderer? _pointer;

    private readonly TagSpot _spot = new();

    /// <summary>What is named: a figure, or a thing that heroes can use.</summary>
    private readonly List<MeshRenderer> _models = [];
    private Vector3 _home;
    private Quaternion _facing;
    private Vector3? _named;
    private (string Key, int Count, int Total) _told;

    /// <summary>Where its home is seen, and how many pixels a unit has there; 0 before it was laid out.</summary>
    private Vector2 _seenHome;
    private float _unit;

    private int _shownPlace;
    private Vector2 _shift, _wayLeft;

    /// <summary>Finds a place for each caption in the picture that this camera now shows.</summary>
    /// <param name="rulers">The names of rows and columns.</param>
    /// <param name="window">The pixels that are free for the board.</param>
    /// <param name="covered">What texts cover of them.</param>
    internal static void ArrangeAll(Camera eye, List<WorldText> rulers, Area window, params ReadOnlySpan<Area> covered)
    {
        Spots.Clear();
        RulerAreas.Clear();
        foreach (BoardCaption caption in Shown)
        {
            if (caption._named == null) continue;
            caption.Measure(eye);
            Spots.Add(caption._spot);
        }
        foreach (WorldText ruler in rulers) RulerAreas.Add(See(eye, ruler.Bounds, Vector3.Zero));
        Matrix4x4 view = eye.ViewProjection;
        Layout.Arrange(Spots, RulerAreas, window, isMoving: view != s_lastView, covered);
        s_lastView = view;
    }

    protected override void OnCreated() => _home = Transform.LocalPosition;

    protected override void OnEnabled()
    {
        TermTables.Refreshed += Forget;
        Forget();
        (_unit, _spot.Place, _shownPlace, _wayLeft) = (0, 0, None, Vector2.Zero);
        if (_pointer.Exists()) _pointer.Enabled = false;
        // Figures choose first, from front to back, whoever came first.
        int behind = Shown.FindIndex(IsBefore);
        Shown.Insert(behind < 0 ? Shown.Count : behind, this);
    }

    protected override void OnDisabled()
    {
        TermTables.Refreshed -= Forget;
        Shown.Remove(this);
    }

    protected override void OnLateUpdate()
    {
        WorldText text = Get<WorldText>()!;
        text.Enabled = !GameSceneController.IsInitialized || !GameSceneController.Instance.IsLosEnabled;
        if (Camera.Main is { } eye)
        {
            Face(eye, text);
            if (_unit > 0) Follow(eye, text);
        }
        Vector3 middle = Object.Parent!.Transform.Position with { Y = 0 };
        (string Key, int Count, int Total) told = (Key.Value ?? "", Count.Value, Total.Value);
        if (middle == _named && told == _told) return;
        (_named, _told) = (middle, told);
        string cells = CellNames.Of(middle, Covers), name = told.Key == "" ? cells : $"{TermTables.Show(told.Key)} {cells}";
        // One of one would tell nothing.
        text.Text = told.Total <= 1 ? name : $"{name} · {told.Count}/{told.Total}";
    }

    private bool IsBefore(BoardCaption other)
    {
        Vector3 own = Object.Parent!.Transform.Position, its = other.Object.Parent!.Transform.Position;
        return (!_isOfFigure, own.Z, own.X).CompareTo((!other._isOfFigure, its.Z, its.X)) < 0;
    }

    private void Face(Camera eye, WorldText text)
    {
        if (_facing != eye.Transform.Rotation) Transform.Rotation = _facing = eye.Transform.Rotation;
        var scale = new Vector3(FindScale(eye, text, Transform.Position));
        if (scale != Transform.LocalScale) Transform.LocalScale = scale;
    }

    private float FindScale(Camera eye, WorldText text, Vector3 place)
    {
        float size = (eye.ToScreen(place + eye.Transform.Up * text.Size).Y - eye.ToScreen(place).Y) / Math.Min(Screen.Width, Screen.Height);
        return size <= 0 ? Transform.LocalScale.X : Math.Clamp(size, _leastSize, _greatestSize) / size;
    }

    /// <summary>Tells the layout how it is seen. What is still falling or moving counts where it will come to rest.</summary>
    private void Measure(Camera eye)
    {
        WorldText text = Get<WorldText>()!;
        Vector3 wayLeft = FindWayLeft(), home = Object.Parent!.Transform.ToWorldPoint(_home) + wayLeft, seen = eye.ToScreen(home);
        _seenHome = new Vector2(seen.X, seen.Y);
        _unit = eye.ToScreen(home + eye.Transform.Up).Y - seen.Y;
        _spot.Size = text.PlateSize * FindScale(eye, text, home) * _unit;
        _spot.IsFigure = _isOfFigure;
        Area? models = SeeModels(eye, wayLeft);
        if (_isOfFigure) _spot.Named = Join(new Area(seen.X, seen.Y, 0, 0), models);
        else
        {
            _spot.Named = new Area(seen.X - _spot.Size.X / 2, seen.Y - _spot.Size.Y / 2, _spot.Size.X, _spot.Size.Y);
            _spot.Thing = models;
            _spot.HangAboveThing();
        }
    }

    private Vector3 FindWayLeft()
    {
        for (SceneObject? above = Object.Parent; above != null; above = above.Parent)
            if (above.Get<GameVisibility>() is { IsTweening: true } moving) return moving.TargetPosition - above.Transform.Position;
        return Vector3.Zero;
    }

    /// <summary>Null where the tag names a place and not a thing.</summary>
    private Area? SeeModels(Camera eye, Vector3 wayLeft)
    {
        if (_models.Count == 0) (_isOfFigure ? Object.Parent : Object.FindAbove<GameInteractable>()?.Object)?.FindAllBelow(_models);
        Area? all = null;
        foreach (MeshRenderer part in _models)
            if (part.Bounds.Size.Y > Flat) all = Join(See(eye, part.Bounds, wayLeft), all);
        return all;
    }

    private static Area Join(Area one, Area? more)
    {
        if (more is not { } other) return one;
        float left = MathF.Min(one.X, other.X), bottom = MathF.Min(one.Y, other.Y);
        return new Area(left, bottom, MathF.Max(one.Right, other.Right) - left, MathF.Max(one.Top, other.Top) - bottom);
    }

    /// <summary>Figures, their bases and letters are round, so the corners of their boxes would only keep tags away.</summary>
    private static Area See(Camera eye, Box box, Vector3 wayLeft)
    {
        Vector3 half = box.Size / 2;
        Span<Vector3> edges = stackalloc Vector3[8];
        for (int i = 0; i < edges.Length; i++)
        {
            Vector3 side = (i & 1) == 0 ? new Vector3(half.X, 0, 0) : new Vector3(0, 0, half.Z);
            edges[i] = box.Center + wayLeft + ((i & 2) == 0 ? side : -side) + new Vector3(0, (i & 4) == 0 ? half.Y : -half.Y, 0);
        }
        return eye.Cover(edges);
    }

    /// <summary>Goes where the layout wants it: with the camera at once, and gently to another place.</summary>
    private void Follow(Camera eye, WorldText text)
    {
        Vector2 shift = (_spot.Area.Center - _seenHome) / _unit;
        if (_shownPlace != None && _shownPlace != _spot.Place) _wayLeft += _shift - shift;
        (_shift, _shownPlace) = (shift, _spot.Place);
        _wayLeft *= MathF.Exp(-GlideRate * Clock.FrameTime);
        if (_wayLeft.Length() < Arrived || Settings.SkipAnimations) _wayLeft = Vector2.Zero;
        Quaternion fromParent = Quaternion.Inverse(Object.Parent!.Transform.Rotation);
        Vector3 place = _home + Vector3.Transform(OnPicture(eye, shift + _wayLeft), fromParent);
        if (place != Transform.LocalPosition) Transform.LocalPosition = place;
        if (_pointer.Exists()) Point(_pointer, eye, text);
    }

    private void Point(LineRenderer pointer, Camera eye, WorldText text)
    {
        Area tag = _spot.Area, named = _spot.Thing ?? _spot.Named;
        Vector2 rim = Nearest(named, tag.Center), end = Vector2.Lerp(rim, named.Center, PointerReach);
        if (!_isOfFigure && MeetsFigure(end)) end = rim;
        pointer.Enabled = text.Enabled && _spot.IsAway && (_isOfFigure || !MeetsFigure(end));
        if (!pointer.Enabled) return;
        Vector2 start = Nearest(tag, end);
        Vector3 home = Object.Parent!.Transform.ToWorldPoint(_home), eyePlace = eye.Transform.Position;
        Vector3 from = home + OnPicture(eye, (start - _seenHome) / _unit + _wayLeft), to = home + OnPicture(eye, (end - _seenHome) / _unit);
        pointer.SetPoints([Vector3.Lerp(from, eyePlace, PointerLift), Vector3.Lerp(to, eyePlace, PointerLift)]);
        pointer.WidthMultiplier = text.Size * Transform.LocalScale.X * (1 - PointerLift);
        // The plate of a thing is as dark as many a floor.
        pointer.StartColor = pointer.EndColor = (_isOfFigure && text.Plate is { } plate ? plate : text.Color) with { A = 1 };
    }

    /// <summary>A pointer that ended there would seem to name the figure.</summary>
    private static bool MeetsFigure(Vector2 point)
    {
        foreach (TagSpot spot in Spots)
            if (spot.IsFigure && spot.Named.Contains(point)) return true;
        return false;
    }

    private static Vector3 OnPicture(Camera eye, Vector2 shift) => eye.Transform.Right * shift.X + eye.Transform.Up * shift.Y;

    private static Vector2 Nearest(Area area, Vector2 point) =>
        Vector2.Clamp(point, new Vector2(area.X, area.Y), new Vector2(area.Right, area.Top));

    /// <summary>A figure from a pool has been turned since it was last shown, and may be another one.</summary>
    private void Forget()
    {
        (_named, _facing) = (null, default);
        _models.Clear();
    }
}
