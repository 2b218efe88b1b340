using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Board;

/// <summary>Who sees whom on small boards, drawn as rows of cells from left to right.</summary>
public sealed class LineOfSightTests : IDisposable
{
    private readonly QuestStage _stage = new();

    private static GameSceneController Board => GameSceneController.Instance;

    public void Dispose() => _stage.Dispose();

    /// <param name="ground">The lowest level: a cell (.), a blocked one (x), one that is not shown yet (o) or none.</param>
    /// <param name="upper">The same one level higher.</param>
    /// <param name="from">The column and level of the eye.</param>
    /// <param name="to">The column and level that it looks for.</param>
    [Theory]
    [InlineData(".....", "", 0, 0, 4, 0, true)]
    [InlineData(".. ..", "", 0, 0, 4, 0, false)]        // nothing there: a wall or a chasm
    [InlineData("..o..", "", 0, 0, 4, 0, false)]        // nobody has laid that tile yet
    [InlineData("..x..", "", 0, 0, 4, 0, false)]
    [InlineData("..x..", "", 0, 0, 1, 0, true)]         // what stands behind the target hides nothing
    [InlineData("....x", "", 0, 0, 4, 0, false)]
    [InlineData("...  ", "   ..", 0, 0, 4, 1, true)]    // up a ledge
    [InlineData("...  ", "   ..", 4, 1, 0, 0, true)]    // and down from it
    [InlineData(" ... ", ".   .", 0, 1, 4, 1, true)]    // from ledge to ledge, across a gorge
    [InlineData(".....", "  .  ", 0, 0, 4, 0, true)]    // under a bridge
    [InlineData(".....", "  .  ", 2, 0, 2, 1, false)]   // never through the floor above
    public void Sees(string ground, string upper, int from, int fromLevel, int to, int toLevel, bool isSeen)
    {
        Lay(ground, 0);
        Lay(upper, 1);
        GameGridCoordinates source = Board.AllGameGridCoords[new Cell3(from, fromLevel, 0)];
        GameGridCoordinates target = Board.AllGameGridCoords[new Cell3(to, toLevel, 0)];
        Assert.Equal(isSeen, !Board.IsBlocked(source, target));
    }

    [Fact]
    public void A_diagonal_step_passes_between_two_missing_cells()
    {
        Lay(".", 0);
        GameGridCoordinates corner = AddCell(new Vector3(1, 0, 1));
        Assert.False(Board.IsBlocked(Board.AllGameGridCoords[default], corner));
    }

    private static void Lay(string row, int level)
    {
        for (int x = 0; x < row.Length; x++)
        {
            if (row[x] == ' ') continue;
            GameGridCoordinates cell = AddCell(new Vector3(x, level, 0));
            if (row[x] == 'x') Board.AddDynamicBlockingPosition(cell.Transform.Position);
            cell.Object.IsSwitchedOn = row[x] != 'o';
        }
    }

    private static GameGridCoordinates AddCell(Vector3 place)
    {
        SceneObject tile = Stage.Create("tile");
        tile.Transform.Position = place;
        tile.Add<GameTile>();
        GameGridCoordinates cell = tile.Add<GameGridCoordinates>();
        cell.ObjectsAtThisCoord = [tile];
        return Board.AllGameGridCoords[cell.GetGridCoords()] = cell;
    }
}
