/*
 * Decides whether one cell can see another. IsClear steps from the source's column to the
 * target's, and LookDown checks each column from level 9 to 0 until the target is seen or the way
 * is barred. The fields carry what earlier columns showed (gaps, barred levels, the highest floor
 * reached, a drop below the source) into the next, so an instance serves a single IsClear call.
 */
namespace Orvik.Core;

/// <summary>
/// Walks over the board from one cell towards another and looks at each column of cells on the way from the top down:
/// bridges, ledges and upper floors hide what lies below or behind them.
/// </summary>
internal sealed class LineOfSight(
    Dictionary<Cell3, GameGridCoordinates> board, HashSet<Cell3> blockedCells, GameGridCoordinates source, GameGridCoordinates target)
{
    private const int MAX_LEVEL_INDEX = 9;

    private readonly bool[] _gaps = new bool[MAX_LEVEL_INDEX + 1];
    private readonly bool[] _blockedLevels = new bool[MAX_LEVEL_INDEX + 1];
    private readonly int _sourceLevel = source.GetGridCoords().Y;
    private int _floor = source.GetGridCoords().Y;
    private bool _hasCeiling = HasCeiling(board, source.GetGridCoords());
    private bool _hasDropped;

    /// <summary>What the walk knows after a cell: whether it goes on, and how it ends.</summary>
    private enum Finding
    {
        GoOn,
        Seen,
        Blocked,
    }

    public static bool HasCeiling(Dictionary<Cell3, GameGridCoordinates> board, Cell3 cell)
    {
        for (int level = cell.Y + 1; level <= MAX_LEVEL_INDEX; level++)
            if (board.TryGetValue(cell with { Y = level }, out GameGridCoordinates? above) && above.Object.IsActive) return true;
        return false;
    }

    public bool IsClear()
    {
        Vector3 start = source.Transform.Position, way = target.Transform.Position - start;
        int width = Math.Abs(Numbers.Round(way.X)), depth = Math.Abs(Numbers.Round(way.Z));
        int stepX = way.X > 0 ? 1 : -1, stepZ = way.Z > 0 ? 1 : -1;
        for (int x = 0, z = 0; x < width || z < depth;)
        {
            // Compares in whole numbers whether the line next crosses a cell border in x or in z;
            // a tie steps diagonally. Width 2 and depth 1 visit (1,0), (1,1) and (2,1).
            int nextX = (2 * x + 1) * depth, nextZ = (2 * z + 1) * width;
            if (nextX <= nextZ) x++;
            if (nextZ <= nextX) z++;
            Finding finding = LookDown(start with { X = start.X + x * stepX, Z = start.Z + z * stepZ });
            if (finding != Finding.GoOn) return finding == Finding.Seen;
        }
        // Also the answer for a target straight above or below the source, as the loop then never
        // runs.
        return false;
    }

    /// <summary>Looks at all levels of a column. One without anything to stand on ends the walk.</summary>
    private Finding LookDown(Vector3 column)
    {
        bool hasMet = false;
        for (int level = MAX_LEVEL_INDEX; level >= 0; level--)
        {
            Cell3 place = GameGridCoordinates.GetGridCoords(column with { Y = level });
            if (!board.TryGetValue(place, out GameGridCoordinates? cell))
            {
                _gaps[level] = true;
                continue;
            }
            // A level that had a gap stays hidden beneath a higher open cell, until a column where
            // nothing above it was met.
            if (_gaps[level])
            {
                if (hasMet) continue;
                _gaps[level] = false;
            }
            bool isBlocked = _blockedLevels[level] || blockedCells.Contains(cell.GetGridCoords());
            if (level != _sourceLevel && IsPassedOver(cell, level, isBlocked, hasMet)) continue;
            if (isBlocked)
            {
                _blockedLevels[level] = true;
                // A barred level stays barred in later columns; the walk survives it only if a
                // higher cell of this column was open.
                if (!hasMet || !_blockedLevels.Contains(false)) return Finding.Blocked;
                continue;
            }
            if (cell == target) return Finding.Seen;
            if (!cell.isActive)
            {
                if (level == 0) return Finding.Blocked;
                continue;
            }
            // The floor only rises, and the ceiling is checked anew from the cell that raised it.
            if (_floor <= level) (_hasCeiling, _floor) = (HasCeiling(board, cell.GetGridCoords()), level);
            hasMet = true;
        }
        return hasMet ? Finding.GoOn : Finding.Blocked;
    }

    private bool IsPassedOver(GameGridCoordinates cell, int level, bool isBlocked, bool hasMet)
    {
        if (level > _floor)
        {
            if (_hasCeiling || !cell.isActive) return true;
            if (!isBlocked) return false;
            _blockedLevels[level] = true;
            _hasCeiling = false;
            return true;
        }
        // Until the walk has dropped, a cell below the source is passed over if an open one lies
        // above it and the floor hasn't risen: from level 1, a column open at 1 and 0 skips 0.
        // Where only 0 exists it counts, and lower cells stay in play from then on.
        bool hadDropped = _hasDropped;
        _hasDropped |= level < _sourceLevel;
        if (hadDropped || level >= _sourceLevel || !hasMet) return false;
        _hasDropped = _floor > _sourceLevel && _floor > level;
        return !_hasDropped;
    }
}
