namespace Orvik.Qelm;

/// <summary>Finds the cells that a figure covers when an author has chosen one of them.</summary>
internal static class FigurePlace
{
    private static readonly Vector3[] s_neighbours = [Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitZ];

    public static List<Vector3> Find(EnemyModel model, Vector3 point)
    {
        List<Vector3>? found = model.Size switch
        {
            EnemySize.OneByOne => [point],
            EnemySize.TwoByOne => FindPair(point),
            EnemySize.TwoByTwo => FindBlock(point, 2, 2),
            EnemySize.ThreeByTwo => FindBlock(point, 3, 2),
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

    /// <summary>The first free block that contains the point, tried from the near left.</summary>
    private static List<Vector3>? FindBlock(Vector3 point, int width, int depth)
    {
        for (int left = 1 - width; left <= 0; left++)
            for (int near = 1 - depth; near <= 0; near++)
            {
                List<Vector3> block = [.. Enumerable.Range(0, width * depth)
                    .Select(cell => point + new Vector3(left + cell / depth, 0, near + cell % depth))];
                if (block.TrueForAll(place => IsFree(place, countsTiles: false))) return block;
            }
        return null;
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
