/*
 * Compares the cells of all GameTiles in one file and reports each that has a higher one in the
 * same column.
 */
using Orvik.Core;

namespace Rendmark.PackBuilder;

/// <summary>Nobody goes below a raised floor. With cells there, players would read two distances in one place.</summary>
public sealed class FloorCheck(Origins origins)
{
    public void Run(ContentFile file)
    {
        (ContentPart Tile, Cell3 Cell)[] cells =
            [.. file.PartsOf<GameTile>().SelectMany(part => CellsOf((GameTile)part.Thing), (part, cell) => (part, cell))];
        // With cells at (2, 0, 3) and (2, 1, 3), the column (2, 3) holds the levels 0 and 1, so
        // only the lower cell is reported. Equal levels pass.
        ILookup<Cell, int> levels = cells.ToLookup(entry => new Cell(entry.Cell.X, entry.Cell.Z), entry => entry.Cell.Y);
        foreach ((ContentPart tile, Cell3 cell) in cells)
            if (levels[new Cell(cell.X, cell.Z)].Any(level => level > cell.Y))
                origins.Report(tile, $"{CellNames.Of(cell)} lies below another floor: leave it out of this GameTile.");
    }

    private static IEnumerable<Cell3> CellsOf(GameTile tile) =>
        tile.PlacesOfCells.Select(place => Cell3.Nearest(tile.Transform.ToWorldPoint(place)));
}
