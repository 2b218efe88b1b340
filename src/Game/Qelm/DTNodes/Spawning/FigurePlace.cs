namespace Orvik.Qelm;

/// <summary>Finds the cells that a figure covers when an author has chosen one of them.</summary>
internal static class FigurePlace
{
    private static readonly Vector3[] s_neighbours = [Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitZ];

    /// <summary>The nearer and the farther row, each with the left and the right column: the order in which they are tried.</summary>
    private static readonly (int Row, int Column)[] s_blocks = [(0, 0), (1, 0), (0, 1), (1, 1)];

    public static List<Vector3> Find(EnemyModel model, Vector3 point)
    {
        List<Vector3>? found = model.Size switch
        {
            EnemySize.OneByOne => [point],
            EnemySize.TwoByOne => FindPair(point),
            EnemySize.TwoByTwo => FindSquare(point),
            _ => []
        };
        if (found != null) return found;
        OrvikDebug.LogWarning($"Enemy {model} cannot be spawn at position {point}. Model doesn't fit.");
        return [point];
    }

    private static List<Vector3>? FindPair(Vector3 point)
    {
        Vector3[] free = s_neighbours.Select(step => point + step).Where(place => IsFree(place, countsTiles: true)).ToArray();
        return free.Length == 0 ? null : [point, OrvikTools.GetRandomElement(free)];
    }

    private static List<Vector3>? FindSquare(Vector3 point)
    {
        foreach ((int row, int column) in s_blocks)
        {
            List<Vector3> block = [At(row, column), At(row + 1, column), At(row, column + 1), At(row + 1, column + 1)];
            if (block.TrueForAll(place => IsFree(place, countsTiles: false))) return block;
        }
        return null;

        Vector3 At(int row, int column) => point + new Vector3(column - 1, 0, row - 1);
    }

    /// <param name="place">A point in the middle of a cell.</param>
    /// <param name="countsTiles">Whether a tile that heroes can use as a whole is in the way.</param>
    private static bool IsFree(Vector3 place, bool countsTiles)
    {
        GameTile[] tiles = GameController.Instance.CurrentEncounter?.AllTiles ?? [];
        return tiles.Any(tile => tile.LocalGridCoords.Any(cell => cell.Exists() && SpawnSpaces.IsAt(cell!.Transform.Position, place)))
            && !tiles.Any(tile => tile.Object.FindAllBelow<ICanInteract>(includeInactive: false).Cast<Component>()
                .Any(thing => (countsTiles || thing.Object != tile.Object)
                    && Cell3.Nearest(thing.Transform.Position) == Cell3.Nearest(place)));
    }
}
