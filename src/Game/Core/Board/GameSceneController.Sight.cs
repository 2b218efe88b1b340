namespace Orvik.Core;

// Shows which cells can be seen from one that the players choose, and how far away they are.
public sealed partial class GameSceneController
{
    private const int SightLayer = (int)SceneLayer.Sight;
    private const float SightRayLength = 40;
    private const float QuarterTurn = 90;

    private readonly Dictionary<Transform, SceneObject> _LOSHighlights = [];
    private GameGridCoordinates? _prevLoSCoordinates;
    private bool _isLosEnabled;

    /// <summary>What a press meets when the players choose a cell to look from.</summary>
    public List<SceneObject> LineOfSightObjects { get; } = new(32);

    /// <summary>Cells that something on the board blocks for the time being.</summary>
    public HashSet<Cell3> DynamicBlockedCoordinates { get; } = [];

    public bool IsLosEnabled
    {
        get => _isLosEnabled;
        set
        {
            if (value == _isLosEnabled) return;
            _isLosEnabled = value;
            foreach (SceneObject pressed in LineOfSightObjects) pressed.Layer = value ? SightLayer : 0;
            InputSystem.ClickHandler = value ? OnLosClick : null;
            if (value) ResetRayCastHover();
            else
            {
                _prevLoSCoordinates = null;
                ClearLOSHighlights();
            }
            SetAllHighlightsVisibility(!value);
        }
    }

    /// <summary>Shows the same view again after the players have changed how.</summary>
    public void ReapplyLoSGridCoordinates()
    {
        if (_prevLoSCoordinates.Exists()) OnLoSGridCoordUpdate(_prevLoSCoordinates);
    }

    /// <summary>Takes every click, so that nothing on the board is used by mistake.</summary>
    public bool OnLosClick(Vector2 screenPosition, bool pressed)
    {
        if (pressed) return false;
        AudioController.Post(AudioConstants.UI_CLICK);
        if (GetGameGridFromClick(screenPosition) is { } cell) OnLoSGridCoordUpdate(cell);
        return true;
    }

    public GameGridCoordinates? GetGameGridFromClick(Vector2 screenPosition)
    {
        if (CameraEncounter.Camera is not { } camera) return null;
        Ray ray = camera.ScreenRay(screenPosition);
        if (!Rays.TryHit(ray, SightRayLength, 1 << SightLayer, out RayHit hit)) return null;
        GameTile? tile = hit.Collider!.Object.FindAbove<GameTile>();
        return Array.Find(tile?.LocalGridCoords ?? [], cell => cell != null && !IsDynamicallyBlocked(cell)
            && Box.Around(cell.Transform.Position, new Vector3(1, 0.1f, 1)).TryHit(ray, out _));
    }

    public void OnLoSGridCoordUpdate(GameGridCoordinates source)
    {
        _prevLoSCoordinates = source;
        ClearLOSHighlights();
        bool showsDistance = OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_LOS_SHOW_DISTANCE, true);
        int quarterTurns = GetLabelTurns();
        AddLOSHighlight(source.ActiveTransform, 0, 0, 0);
        foreach (GameGridCoordinates target in AllGameGridCoords.Values)
        {
            if (target == source || !target.isActive || IsDynamicallyBlocked(target) || IsBlocked(source, target)) continue;
            int distance = GameGridCoordinates.Get2DGridDistance(source, target);
            AddLOSHighlight(target.ActiveTransform, Math.Min(distance, FarthestRange), showsDistance ? distance : 0, quarterTurns);
        }
    }

    /// <summary>True when nobody on the one cell can see the other one.</summary>
    public bool IsBlocked(GameGridCoordinates source, GameGridCoordinates target) =>
        !new LineOfSight(AllGameGridCoords, DynamicBlockedCoordinates, source, target).IsClear();

    public bool CheckIfTileHasCeil(Cell3 coordinate) => LineOfSight.HasCeiling(AllGameGridCoords, coordinate);

    public void ClearLOSHighlights()
    {
        foreach (SceneObject mark in _LOSHighlights.Values) PoolGridHighlights!.Return(mark);
        _LOSHighlights.Clear();
    }

    public void AddDynamicBlockingPosition(Vector3 worldPosition) => SetBlocked(worldPosition, isBlocked: true);

    public void RemoveDynamicBlockingPosition(Vector3 worldPosition) => SetBlocked(worldPosition, isBlocked: false);

    public void AddDynamicBlockingPositions(Transform?[]? transforms) => SetBlocked(transforms, isBlocked: true);

    public void RemoveDynamicBlockingPositions(Transform?[]? transforms) => SetBlocked(transforms, isBlocked: false);

    private void AddLOSHighlight(Transform? cell, int range, int distance, int quarterTurns)
    {
        if (!cell.Exists() || _LOSHighlights.ContainsKey(cell)) return;
        if (SpawnMark(cell, range, distance > 0 ? OrvikTools.GetNumeralString(distance) : "", quarterTurns) is { } mark)
            _LOSHighlights[cell] = mark;
    }

    private bool IsDynamicallyBlocked(GameGridCoordinates cell) => DynamicBlockedCoordinates.Contains(cell.GetGridCoords());

    private void SetBlocked(Transform?[]? transforms, bool isBlocked)
    {
        foreach (Transform? transform in transforms ?? [])
            if (transform.Exists()) SetBlocked(transform.Position, isBlocked);
    }

    private void SetBlocked(Vector3 worldPosition, bool isBlocked)
    {
        Cell3 place = GameGridCoordinates.GetGridCoords(worldPosition);
        if (!AllGameGridCoords.ContainsKey(place)) return;
        UndoController.Enrol(this);
        if (isBlocked) DynamicBlockedCoordinates.Add(place);
        else DynamicBlockedCoordinates.Remove(place);
    }

    /// <summary>Numbers are turned with the camera, in quarters.</summary>
    private int GetLabelTurns()
    {
        float yaw = CameraEncounter.Transform.WorldAngles.Y;
        return yaw < QuarterTurn / 2 ? 0 : (4 - (int)((yaw + QuarterTurn / 2) / QuarterTurn)) % 4;
    }
}
