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

    /// <summary>Something to stand on is there now. An underlay counts only where nothing lies on it.</summary>
    public bool isActive
    {
        get
        {
            GameTile? tile = null;
            foreach (SceneObject thing in ObjectsAtThisCoord)
                if (thing.IsActive && tile is not { IsUnderlay: false }) tile = thing.FindAbove<GameTile>();
            return tile != null;
        }
    }

    /// <summary>The highest thing that is there now, on which marks can lie.</summary>
    public Transform ActiveTransform
    {
        get
        {
            Transform? highest = null;
            foreach (SceneObject thing in ObjectsAtThisCoord)
                if (thing.IsActive && (highest == null || thing.Transform.Position.Y > highest.Position.Y)) highest = thing.Transform;
            return highest ?? Transform;
        }
    }

    public static Cell3 GetGridCoords(Vector3 worldPosition) => Cell3.Nearest(worldPosition);

    public Cell3 GetGridCoords(bool ignoreOverride = false) =>
        GetGridCoords(HasCoordinateOffset && !ignoreOverride ? Transform.Position + CoordinateOffset : Transform.Position);

    public static Cell GetTopViewGridCoords(Vector3 worldPosition) =>
        new(Numbers.Round(worldPosition.X), Numbers.Round(worldPosition.Z));

    /// <summary>Whether a place lies in the middle of a cell; its height does not matter.</summary>
    public static bool IsOnGrid(Vector3 worldPosition) => IsWhole(worldPosition.X) && IsWhole(worldPosition.Z);

    /// <summary>In cells, a diagonal step counting as one; levels do not matter.</summary>
    public static int Get2DGridDistance(Cell3 a, Cell3 b) => Math.Max(Math.Abs(a.X - b.X), Math.Abs(a.Z - b.Z));

    public static int Get2DGridDistance(GameGridCoordinates a, GameGridCoordinates b) =>
        Get2DGridDistance(a.GetGridCoords(), b.GetGridCoords());

    private static bool IsWhole(float value) => MathF.Abs(value - MathF.Round(value)) < GridTolerance;
}
