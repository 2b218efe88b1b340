namespace Orvik.Core;

/// <summary>
/// While it is on, the players choose a cell, and the board shows which others can be seen from there and how far away
/// these are. The names of cells, by which they choose, can also stay without it.
/// </summary>
internal sealed class SightMode(GameSceneController board)
{
    private const int SightLayer = (int)SceneLayer.Sight;
    private const int FloorMarks = 1 << (int)SceneLayer.FloorMarks;
    private const int FloorNames = 1 << (int)SceneLayer.CellNames;
    private const float RayLength = 40;
    private const float QuarterTurn = 90;

    private const float SceneryOpacity = 0.3f;

    /// <summary>How large a name is that stays while the heroes act: it must leave room for their figures.</summary>
    private const float SizeOfStayingName = 0.75f;

    /// <summary>Shelves and the like still roll when their cells have changed already.</summary>
    private const float SecondsToRest = 2;

    /// <summary>A wall or flood round the whole board hides no name, and to follow its corners would take several frames.</summary>
    private const int Huge = 50_000;

    private static readonly Color HiddenName = Color.White.WithAlpha(0.5f);

    /// <summary>A floor that lies so much higher is another level for players, though the program counts a low one as ground.</summary>
    private const float LowestLedge = 0.32f;

    /// <summary>Marks, grass and the like hide nothing.</summary>
    private static readonly Vector3 AboveFloor = new(0, 0.1f, 0);

    /// <summary>Where a number or name can lie on its cell. A figure hides the second place, a raised floor in front the first.</summary>
    private static readonly Vector2[] TextPlaces = [new(0, -0.2f), new(0, 0.1f)];

    /// <summary>Where the smaller names that stay can lie, from the front of the cell to its back.</summary>
    private static readonly Vector2[] NamePlaces = [new(0, -0.2f), new(0, 0.1f), new(0, 0.4f)];

    /// <summary>From the middle of a name to the foot of its letters.</summary>
    private const float FootOfName = -0.15f;

    private readonly Dictionary<Transform, SceneObject> _marks = [];
    private readonly List<MeshRenderer> _clearedScenery = [];
    private GameGridCoordinates? _source;
    private bool _isOn;

    /// <summary>Looking it up takes memory, so no frame does.</summary>
    private bool _keepsNames = KeepsNames;

    /// <summary>Where the camera and the ground were in the last frame, and when the view was worked out.</summary>
    private (Vector3 Eye, int Ground) _last, _shown;

    private float _nextLook;

    /// <summary>Whether the players want to see the names of all cells while they play.</summary>
    public static bool KeepsNames
    {
        get => OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_KEEP_CELL_NAMES, true);
        set => OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_KEEP_CELL_NAMES, value);
    }

    /// <summary>What a press meets when the players choose a cell to look from.</summary>
    public List<SceneObject> PressedObjects { get; } = new(32);

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (value == _isOn) return;
            _isOn = value;
            foreach (SceneObject pressed in PressedObjects) pressed.Layer = value ? SightLayer : 0;
            board.InputSystem.ClickHandler = value ? TakeClick : null;
            _source = null;
            board.SetAllHighlightsVisibility(!value);
            if (value) board.ResetRayCastHover();
            ShowAgain();
        }
    }

    /// <summary>Takes every click, so that nothing on the board is used by mistake.</summary>
    public bool TakeClick(Vector2 screenPosition, bool pressed)
    {
        if (pressed) return false;
        AudioController.Post(AudioConstants.UI_CLICK);
        if (FindCell(screenPosition) is { } cell) ShowFrom(cell);
        return true;
    }

    public GameGridCoordinates? FindCell(Vector2 screenPosition)
    {
        if (board.CameraEncounter.Camera is not { } camera) return null;
        Ray ray = camera.ScreenRay(screenPosition);
        if (!Rays.TryHit(ray, RayLength, 1 << SightLayer, out RayHit hit)) return null;
        GameTile? tile = hit.Collider!.Object.FindAbove<GameTile>();
        return Array.Find(tile?.LocalGridCoords ?? [], cell =>
            cell != null && !board.IsDynamicallyBlocked(cell) && IsCrossed(cell, ray));
    }

    public void ShowFrom(GameGridCoordinates source)
    {
        _source = source;
        ClearMarks();
        bool showsDistance = OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_LOS_SHOW_DISTANCE, true);
        int quarterTurns = GetLabelTurns();
        AddMark(source.ActiveTransform, 0, CellNames.Of(source.GetGridCoords()), quarterTurns);
        foreach (GameGridCoordinates target in board.AllGameGridCoords.Values)
        {
            if (target == source || !IsOpen(target) || board.IsBlocked(source, target)) continue;
            int distance = GameGridCoordinates.Get2DGridDistance(source, target);
            AddMark(target.ActiveTransform, distance, showsDistance ? TellDistance(source, target, distance) : "", quarterTurns);
        }
        FitMarksToView();
    }

    /// <summary>
    /// Players find a cell by its name. On the floor, walls and figures hide many names, so here they lie on top of everything.
    /// </summary>
    private void ShowNames()
    {
        ClearMarks();
        int quarterTurns = GetLabelTurns();
        foreach (GameGridCoordinates cell in board.AllGameGridCoords.Values)
            if (IsOpen(cell) && cell.Object.FindAbove<GameTile>() is not { IsOutOfReach: true })
                AddMark(cell.ActiveTransform, null, CellNames.Of(cell.GetGridCoords()), quarterTurns);
        FitMarksToView();
    }

    /// <summary>Shows the same view again after the players have changed how.</summary>
    public void ShowAgain()
    {
        _keepsNames = KeepsNames;
        ShowFloorMarks();
        if (_source.Exists()) ShowFrom(_source);
        else if (_isOn || _keepsNames) ShowNames();
        else ClearMarks();
    }

    private void FitMarksToView()
    {
        if (board.CameraEncounter.Camera is not { } camera) return;
        _shown = (camera.Transform.Position, ReadGround());
        // For good, clear scenery would cost some boards half of what they show.
        if (_isOn) ClearSceneryBeforeMarks();
        PlaceTexts();
        if (!_isOn) KeepNamesInSight();
    }

    private void ShowFloorMarks()
    {
        if (board.CameraEncounter.Camera is not { } eye) return;
        int hidden = _isOn ? FloorMarks | FloorNames : _keepsNames ? FloorNames : 0;
        eye.Layers = (eye.Layers | FloorMarks | FloorNames) & ~hidden;
    }

    /// <summary>Cells that touch on different levels aren't next to each other, so a bare 1 would mislead.</summary>
    private static string TellDistance(GameGridCoordinates source, GameGridCoordinates target, int distance)
    {
        string number = OrvikTools.GetNumeralString(distance);
        float rise = target.ActiveTransform.Position.Y - source.ActiveTransform.Position.Y;
        return distance > 1 || MathF.Abs(rise) < LowestLedge ? number : number + (rise > 0 ? '↑' : '↓');
    }

    /// <summary>
    /// A camera that was turned has other things before the marks; pieces of the board come down on it, and doors open. The marks are
    /// worked out once all that rests.
    /// </summary>
    public void Follow()
    {
        if (!_isOn && !_keepsNames || board.View == GameView.Enemy) return;
        if (board.CameraEncounter.OrNone()?.Camera is not { } eye) return;
        (Vector3, int) now = (eye.Transform.Position, ReadGround());
        bool isNew = now != _shown;
        if (now == _last && (isNew || Clock.Now >= _nextLook))
        {
            _nextLook = float.PositiveInfinity;
            if (isNew) LookAgainSoon();
            ShowAgain();
        }
        _last = now;
    }

    /// <summary>What hid a cell may be gone, or another thing have come.</summary>
    public void LookAgainSoon() => _nextLook = Clock.Now + SecondsToRest;

    /// <summary>Another number whenever a cell opens, closes, rises or falls.</summary>
    private int ReadGround()
    {
        var ground = new HashCode();
        foreach ((Cell3 place, GameGridCoordinates cell) in board.AllGameGridCoords)
            if (IsOpen(cell)) ground.Add((place, cell.Transform.Position.Y));
        return ground.ToHashCode();
    }

    private bool IsOpen(GameGridCoordinates cell) => cell.isActive && !board.IsDynamicallyBlocked(cell);

    public void ClearMarks()
    {
        foreach (MeshRenderer thing in _clearedScenery) thing.Opacity = 1;
        _clearedScenery.Clear();
        foreach (SceneObject mark in _marks.Values) board.PoolGridHighlights!.Return(mark);
        _marks.Clear();
        _shown = default;
    }

    /// <summary>Otherwise the number of a cell behind a shelf would seem to lie on the shelf's own cell.</summary>
    private void ClearSceneryBeforeMarks()
    {
        _clearedScenery.AddRange(Stage.FindAll<MeshRenderer>().Where(thing => IsScenery(thing)
            && _marks.Keys.Any(cell => Hides(thing, cell.Position + AboveFloor, _shown.Eye))));
        foreach (MeshRenderer thing in _clearedScenery) thing.Opacity = SceneryOpacity;
    }

    /// <summary>
    /// Nothing covers a number or name, so that of a cell behind a raised floor would seem to lie on that floor. It goes where its cell is
    /// seen, or is hidden.
    /// </summary>
    private void PlaceTexts()
    {
        GameGridCoordinates[] floors = [.. board.AllGameGridCoords.Values.Where(cell => cell.isActive)];
        foreach (SceneObject mark in _marks.Values)
        {
            if (mark.FindBelow<WorldText>() is not { } text) continue;
            text.Enabled = Array.Exists(TextPlaces, place =>
            {
                text.Offset = place;
                return !IsBehind(floors, text.Bounds.Center);
            });
        }
    }

    /// <summary>
    /// A name that is read through a shelf seems to be that of the shelf's own cell. It goes where nothing hides it, or else is faint.
    /// </summary>
    private void KeepNamesInSight()
    {
        GameGridCoordinates[] floors = [.. board.AllGameGridCoords.Values.Where(cell => cell.isActive)];
        MeshRenderer[] scenery =
            [.. Stage.FindAll<MeshRenderer>().Where(thing => IsScenery(thing) && thing.Mesh is { Indices.Length: < Huge })];
        foreach (SceneObject mark in _marks.Values)
        {
            if (mark.FindBelow<WorldText>() is not { Enabled: true } name) continue;
            Vector2 usual = name.Offset;
            bool isInSight = Array.Exists(NamePlaces, place =>
            {
                name.Offset = place;
                return !IsBehind(floors, name.Bounds.Center) && !IsCovered(name, scenery);
            });
            if (!isInSight) (name.Offset, name.Color) = (usual, HiddenName);
        }
    }

    /// <summary>Asked of its middle and of its foot, which things in front hide first.</summary>
    private bool IsCovered(WorldText name, MeshRenderer[] scenery)
    {
        foreach (float height in (ReadOnlySpan<float>)[0, FootOfName])
        {
            Vector3 place = name.Transform.ToWorldPoint(new Vector3(name.Offset.X, name.Offset.Y + height, 0)) + AboveFloor;
            var sight = new Ray(place, Vector3.Normalize(_shown.Eye - place));
            if (Array.Exists(scenery, thing => thing.Bounds.TryHit(sight, out _) && thing.IsHitBy(sight))) return true;
        }
        return false;
    }

    private bool IsBehind(GameGridCoordinates[] floors, Vector3 place)
    {
        var sight = new Ray(place, Vector3.Normalize(_shown.Eye - place));
        return Array.Exists(floors, floor => floor.ActiveTransform.Position.Y > place.Y && IsCrossed(floor, sight));
    }

    private static bool IsCrossed(GameGridCoordinates cell, Ray sight) => IsCrossed(cell, sight, out _);

    /// <param name="cell">The cell, as thin as its floor.</param>
    /// <param name="sight">A ray through the board.</param>
    /// <param name="distance">Where the ray meets it.</param>
    public static bool IsCrossed(GameGridCoordinates cell, Ray sight, out float distance) =>
        Box.Around(cell.ActiveTransform.Position, new Vector3(1, 0.1f, 1)).TryHit(sight, out distance);

    /// <summary>Ground with cells on it stays solid, and so do figures. One looks through mist, a flat sheet over everything.</summary>
    private static bool IsScenery(MeshRenderer thing) => thing is { IsAlive: false, Object.Layer: (int)SceneLayer.Board }
        && thing.Bounds.Size.Y > 0 && thing.Get<GameTile>() == null;

    /// <summary>The box around a bridge holds the cells on it too, so only the mesh tells it from a table.</summary>
    private static bool Hides(MeshRenderer thing, Vector3 cell, Vector3 eye)
    {
        var sight = new Ray(cell, Vector3.Normalize(eye - cell));
        return thing.Bounds.TryHit(sight, out _) && (!thing.Bounds.Contains(cell) || thing.IsHitBy(sight));
    }

    private void AddMark(Transform? cell, int? range, string text, int quarterTurns)
    {
        if (!cell.Exists() || _marks.ContainsKey(cell)) return;
        if (board.SpawnMark(cell, range, text, quarterTurns) is not { } mark) return;
        if (!_isOn && mark.FindBelow<WorldText>() is { } name) name.Transform.LocalScale = new Vector3(SizeOfStayingName);
        StairSlope.Lift(mark.Transform, board.CameraEncounter.Transform.Forward);
        _marks[cell] = mark;
    }

    /// <summary>Numbers are turned with the camera, in quarters.</summary>
    public int GetLabelTurns()
    {
        float yaw = board.CameraEncounter.Transform.WorldAngles.Y;
        return yaw < QuarterTurn / 2 ? 0 : (4 - (int)((yaw + QuarterTurn / 2) / QuarterTurn)) % 4;
    }
}
