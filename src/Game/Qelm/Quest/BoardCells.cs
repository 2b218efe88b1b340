/*
 * Builds the board's dictionary from a grid place to the one cell that owns it, and the list of
 * line-of-sight objects. Reset empties both, sorts the tiles and sends each cell through
 * CanRegister to Register, which settles who owns a contested place. The first cell to arrive
 * normally wins, so the result depends on the sort.
 */
namespace Orvik.Qelm;

/// <summary>Tells the board which cells an encounter's tiles have, for lines of sight.</summary>
internal static class BoardCells
{
    private const string TAG_LOG_LOS = "LoS";

    private const string MissingPressed =
        "Tile {0} is missing its LineOfSightGameObject reference. This will exclude this tile from the LoS system.";

    /// <summary>Finds all cells anew. Where several lie in one place, one stands for the others.</summary>
    public static void Reset(GameTile[]? tiles)
    {
        GameSceneController board = GameSceneController.Instance;
        board.AllGameGridCoords.Clear();
        board.LineOfSightObjects.Clear();
        // Without tiles both collections stay empty, since they were cleared before this check.
        if (tiles == null) return;

        // Sorts the caller's own array, so EncounterBoard's AllTiles changes its order too.
        Array.Sort(tiles, SortTilesUnderlays);
        foreach (GameTile tile in tiles)
        {
            // A tile without this object is reported, but its cells are still registered below.
            if (tile.LineOfSightGameObject is { } pressed) board.LineOfSightObjects.Add(pressed);
            else OrvikDebug.LogError(string.Format(CultureInfo.InvariantCulture, MissingPressed, tile), GameController.TAG_LOG);
            foreach (GameGridCoordinates? cell in tile.LocalGridCoords)
                if (CanRegister(cell)) Register(cell!, tile, board.AllGameGridCoords);
        }
        OrvikDebug.Log($"{board.AllGameGridCoords.Count} grid coordinates registered.", TAG_LOG_LOS);
    }

    /// <summary>Underlays come last, since whatever lies on them covers them.</summary>
    private static int SortTilesUnderlays(GameTile a, GameTile b) => a.IsUnderlay.CompareTo(b.IsUnderlay);

    private static bool CanRegister(GameGridCoordinates? cell)
    {
        if (cell == null)
        {
            OrvikDebug.LogError("Null Grid Coordinate detected.", TAG_LOG_LOS);
            return false;
        }
        // Out of bounds is an ordinary case and passes without a log entry, unlike a null or
        // misaligned cell.
        if (cell.OutOfBounds) return false;
        if (GameGridCoordinates.IsOnGrid(cell.Transform.Position)) return true;
        OrvikDebug.LogError($"Grid Coordinate {cell.Object} is not grid-aligned.", TAG_LOG_LOS);
        return false;
    }

    private static void Register(GameGridCoordinates cell, GameTile tile, Dictionary<Cell3, GameGridCoordinates> board)
    {
        Cell3 place = cell.GetGridCoords();
        if (!board.TryGetValue(place, out GameGridCoordinates? owner))
        {
            Own(cell, place, board);
            return;
        }
        if (owner.Object.FindAbove<GameTile>(includeInactive: true) is not { } ownerTile)
        {
            OrvikDebug.LogError($"Unable to find GameTile in parent at {place}", GameController.TAG_LOG);
            return;
        }
        // Only terrain that meets an owner which is not terrain goes on to the height check. With
        // the owner at height 0, terrain at 0.5 takes the place over, while terrain at 0 is not
        // recorded there.
        if (ownerTile.isTerrain || !tile.isTerrain) owner.ObjectsAtThisCoord.Add(cell.Object);
        // Terrain that rises above the ground is what a figure stands on.
        else if (owner.Transform.Position.Y < cell.Transform.Position.Y) Own(cell, place, board);
    }

    private static void Own(GameGridCoordinates cell, Cell3 place, Dictionary<Cell3, GameGridCoordinates> board)
    {
        // The list starts afresh with the cell itself, so repeated resets don't pile up entries
        // for an owner.
        cell.ObjectsAtThisCoord = [cell.Object];
        board[place] = cell;
    }
}
