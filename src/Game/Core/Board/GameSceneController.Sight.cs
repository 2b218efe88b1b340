/*
 * Hands the line-of-sight mode on to Sight, and answers here which cells are blocked. IsBlocked
 * builds a new LineOfSight from the board's cells and DynamicBlockedCoordinates at each call, so
 * it takes in the latest changes to both. The methods that add and remove blocking positions all
 * end in the SetBlocked that turns a world position into a cell.
 */
namespace Orvik.Core;

// Who on the board can see whom.
public sealed partial class GameSceneController
{
    /// <summary>Cells that something on the board blocks for the time being.</summary>
    public HashSet<Cell3> DynamicBlockedCoordinates { get; } = [];

    /// <summary>What a press meets when the players choose a cell to look from.</summary>
    public List<SceneObject> LineOfSightObjects => Sight.PressedObjects;

    public bool IsLosEnabled
    {
        get => Sight.IsOn;
        set
        {
            // A name still shown on a pressed cell goes back to the pool first, so that it does
            // not outlast the change of mode.
            ForgetNamedCell();
            Sight.IsOn = value;
        }
    }

    public void ReapplyLoSGridCoordinates() => Sight.ShowAgain();

    public bool OnLosClick(Vector2 screenPosition, bool pressed) => Sight.TakeClick(screenPosition, pressed);

    public GameGridCoordinates? GetGameGridFromClick(Vector2 screenPosition) => Sight.FindCell(screenPosition);

    public void OnLoSGridCoordUpdate(GameGridCoordinates source) => Sight.ShowFrom(source);

    public void ClearLOSHighlights() => Sight.ClearMarks();

    /// <summary>True when nobody on the one cell can see the other one.</summary>
    public bool IsBlocked(GameGridCoordinates source, GameGridCoordinates target) =>
        !new LineOfSight(AllGameGridCoords, DynamicBlockedCoordinates, source, target).IsClear();

    public bool CheckIfTileHasCeil(Cell3 coordinate) => LineOfSight.HasCeiling(AllGameGridCoords, coordinate);

    /// <summary>
    /// A marker with a coordinate offset is looked up under the shifted cell, the one it counts as.
    /// </summary>
    public bool IsDynamicallyBlocked(GameGridCoordinates cell) => DynamicBlockedCoordinates.Contains(cell.GetGridCoords());

    public void AddDynamicBlockingPosition(Vector3 worldPosition) => SetBlocked(worldPosition, isBlocked: true);

    public void RemoveDynamicBlockingPosition(Vector3 worldPosition) => SetBlocked(worldPosition, isBlocked: false);

    public void AddDynamicBlockingPositions(Transform?[]? transforms) => SetBlocked(transforms, isBlocked: true);

    public void RemoveDynamicBlockingPositions(Transform?[]? transforms) => SetBlocked(transforms, isBlocked: false);

    private void SetBlocked(Transform?[]? transforms, bool isBlocked)
    {
        // A null array counts as an empty one, and entries that are null or destroyed are skipped.
        foreach (Transform? transform in transforms ?? [])
            if (transform.Exists()) SetBlocked(transform.Position, isBlocked);
    }

    private void SetBlocked(Vector3 worldPosition, bool isBlocked)
    {
        Cell3 place = GameGridCoordinates.GetGridCoords(worldPosition);
        // Places off the board are ignored and enrol nothing, so AllGameGridCoords has to be
        // filled before cells are blocked.
        if (!AllGameGridCoords.ContainsKey(place)) return;
        UndoController.Enrol(this);
        // The set does not count: when two things block the same cell, removing one of them frees
        // it.
        if (isBlocked) DynamicBlockedCoordinates.Add(place);
        else DynamicBlockedCoordinates.Remove(place);
    }
}
