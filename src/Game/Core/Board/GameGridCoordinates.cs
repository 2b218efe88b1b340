namespace Orvik.Core;

/// <summary>Marks one cell of a tile.</summary>
public sealed class GameGridCoordinates : Component
{
    private const float GridTolerance = 0.001f;

    /// <summary>No figure can stand here.</summary>
    public bool OutOfBounds;

    public bool HasCoordinateOffset;

    /// <summary>Lets the cell count as another one than that where it lies.</summary>
    public Vector3 CoordinateOffset;

    /// <summary>Everything that lies in the same cell of the board, this marker first.</summary>
    [NotSaved] public List<SceneObject> ObjectsAtThisCoord = [];

    public static Cell3 GetGridCoords(Vector3 worldPosition) => Cell3.Nearest(worldPosition);

    public Cell3 GetGridCoords(bool ignoreOverride = false) =>
        GetGridCoords(HasCoordinateOffset && !ignoreOverride ? Transform.Position + CoordinateOffset : Transform.Position);

    /// <summary>Whether a place lies in the middle of a cell; its height does not matter.</summary>
    public static bool IsOnGrid(Vector3 worldPosition) => IsWhole(worldPosition.X) && IsWhole(worldPosition.Z);

    private static bool IsWhole(float value) => MathF.Abs(value - MathF.Round(value)) < GridTolerance;
}
