namespace Orvik.Core;

// Cells that a quest points out.
public sealed partial class GameSceneController
{
    private const int FarthestRange = 3;
    private const float SecondsNamed = 3;

    private static readonly Color PlateOfNamedCell = Color.FromBytes(12, 24, 28);

    private readonly Dictionary<Transform, SceneObject> _persistentHighlights = new(16);

    private SceneObject? _namedCell;
    private float _namedUntil;

    /// <summary>Cells that the quest has marked.</summary>
    public HashSet<Cell3> HighlightsCoordinates { get; } = [];

    public void AddPersistentHighlight(Transform? cellTransform)
    {
        if (!cellTransform.Exists() || _persistentHighlights.ContainsKey(cellTransform)) return;
        UndoController.Enrol(this);
        if (SpawnMark(cellTransform, FarthestRange, "", 0) is not { } mark) return;
        mark.IsSwitchedOn = !IsLosEnabled;
        _persistentHighlights[cellTransform] = mark;
        Cell3 place = GameGridCoordinates.GetGridCoords(cellTransform.Position);
        if (AllGameGridCoords.ContainsKey(place)) HighlightsCoordinates.Add(place);
    }

    public void RemovePersitentHighlight(Transform? cellTransform)
    {
        if (cellTransform == null || !_persistentHighlights.TryGetValue(cellTransform, out SceneObject? mark)) return;
        UndoController.Enrol(this);
        PoolGridHighlights!.Return(mark);
        _persistentHighlights.Remove(cellTransform);
        HighlightsCoordinates.Remove(GameGridCoordinates.GetGridCoords(cellTransform.Position));
    }

    public void ClearAllHighlights()
    {
        if (_persistentHighlights.Count == 0) return;
        _persistentHighlights.Clear();
        ClearLOSHighlights();
        PoolGridHighlights!.ReturnAll();
        HighlightsCoordinates.Clear();
    }

    /// <summary>Says for a moment which cell players have pressed: things can hide the name on its floor.</summary>
    /// <param name="press">A ray through the pointer, or from the thing that was pressed down to its cell.</param>
    public void NameCell(Ray press)
    {
        ForgetNamedCell();
        if (FindFirstCell(press) is not { } cell) return;
        _namedCell = SpawnMark(cell.ActiveTransform, 0, CellNames.Of(cell.GetGridCoords()), Sight.GetLabelTurns());
        if (_namedCell == null) return;
        StairSlope.Lift(_namedCell.Transform, CameraEncounter.Transform.Forward);
        // The name that stays on the cell would lie across it, or a label hide both.
        if (_namedCell.FindBelow<WorldText>() is { } name) (name.Plate, name.IsForemost) = (PlateOfNamedCell, true);
        PoolGridHighlights!.Return(_namedCell, SecondsNamed);
        _namedUntil = Clock.Now + SecondsNamed;
    }

    private void ForgetNamedCell()
    {
        if (Clock.Now < _namedUntil) PoolGridHighlights!.Return(_namedCell);
        _namedUntil = 0;
    }

    private GameGridCoordinates? FindFirstCell(Ray press)
    {
        (GameGridCoordinates? first, float nearest) = (null, float.PositiveInfinity);
        foreach (GameGridCoordinates cell in AllGameGridCoords.Values)
            if (cell.isActive && SightMode.IsCrossed(cell, press, out float distance) && distance < nearest)
                (first, nearest) = (cell, distance);
        return first;
    }

    /// <summary>Marks the cells of a loaded game again.</summary>
    public void RestoreAllHighlights()
    {
        foreach (Cell3 place in HighlightsCoordinates.ToArray()) AddPersistentHighlight(GetGameGridTransform(place));
    }

    public void SetAllHighlightsVisibility(bool visible)
    {
        foreach (SceneObject mark in _persistentHighlights.Values) mark.IsSwitchedOn = visible;
    }

    public Transform? GetGameGridTransform(Cell3 coordinate) => AllGameGridCoords.GetValueOrDefault(coordinate)?.ActiveTransform;

    /// <summary>Puts a mark with a number on a cell. The number can be turned towards the players in quarters.</summary>
    /// <param name="range">Colours the cell; without one there is only the text.</param>
    internal SceneObject? SpawnMark(Transform cell, int? range, string text, int quarterTurns)
    {
        if (PoolGridHighlights?.Spawn(cell.Position, active: true) is not { } mark) return null;
        if (mark.FindBelow<MeshRenderer>() is { } surface)
        {
            surface.Enabled = range != null;
            surface.SharedMaterial = MaterialRanges.ElementAtOrDefault(Math.Min(range ?? 0, FarthestRange));
        }
        if (mark.FindBelow<WorldText>() is { } label)
        {
            // The line of sight hides and moves some.
            (label.Text, label.Enabled, label.Offset) = (text, true, Vector2.Zero);
            (label.Color, label.Plate, label.IsForemost) = (Color.White, Color.Clear, false);
            label.Transform.LocalAngles = new Vector3(90, 0, 90 * quarterTurns);
            label.Transform.LocalScale = Vector3.One;
        }
        return mark;
    }
}
