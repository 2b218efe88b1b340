/*
 * Builds small encounters from bare tiles and checks which marker the board keeps for a cell, and
 * how many objects it counts there. AddTile must run before BeginEncounter, after which the tests
 * read AllGameGridCoords. xUnit makes a new instance for each case, so every case has its own
 * stage and disposes it.
 */
namespace Rendmark.Game.Tests.Quests;

/// <summary>Which marker stands for a cell where several lie in one place.</summary>
public sealed class BoardCellTests : IDisposable
{
    private readonly QuestStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Hands back the cell so that a test can still change it before the encounter begins, as with
    /// OutOfBounds.
    /// </summary>
    private static GameGridCoordinates AddTile(
        GameEncounter encounter, string name, Vector3 place, bool isTerrain = false, bool isUnderlay = false)
    {
        var thing = new SceneObject(name);
        GameGridCoordinates cell = thing.Add<GameGridCoordinates>();
        thing.Add(new GameTile { isTerrain = isTerrain, IsUnderlay = isUnderlay, LocalGridCoords = [cell], LineOfSightGameObject = thing });
        thing.SetParent(encounter.Object);
        thing.Transform.Position = place;
        return cell;
    }

    [Theory]
    [InlineData(false, 0.4f, "ground", 2)]      // a second tile shares the cell
    [InlineData(true, 0.4f, "newcomer", 1)]     // a table is stood upon
    [InlineData(true, 0, "ground", 1)]          // rubble on the same height is not
    public void One_marker_owns_each_cell(bool isTerrain, float height, string owner, int count)
    {
        GameEncounter encounter = _stage.AddEncounter();
        AddTile(encounter, "ground", new Vector3(2, 0, 3));
        AddTile(encounter, "newcomer", new Vector3(2, height, 3), isTerrain);
        _stage.Quest.BeginEncounter(isResuming: false, 0);

        // The key has height 0 in every case, so a newcomer at 0.4 must still be filed under the
        // cell of the ground below it.
        GameGridCoordinates found = GameSceneController.Instance.AllGameGridCoords[new Cell3(2, 0, 3)];
        Assert.Equal((owner, count), (found.Object.Name, found.ObjectsAtThisCoord.Count));
        // Resetting must not count the same objects a second time.
        _stage.Quest.ResetLineOfSightCoordinates();
        Assert.Equal(count, found.ObjectsAtThisCoord.Count);
    }

    [Fact]
    public void An_underlay_yields_and_crooked_cells_are_reported()
    {
        GameEncounter encounter = _stage.AddEncounter();
        AddTile(encounter, "underlay", new Vector3(1, 0, 1), isUnderlay: true);
        AddTile(encounter, "tile", new Vector3(1, 0, 1));
        AddTile(encounter, "crooked", new Vector3(1.2f, 0, 5));
        AddTile(encounter, "edge", new Vector3(4, 0, 4)).OutOfBounds = true;
        _stage.Quest.BeginEncounter(isResuming: false, 0);

        // One of four tiles is left: the underlay yields to the tile although it came first, 1.2
        // is off the grid, and the edge is out of bounds.
        KeyValuePair<Cell3, GameGridCoordinates> only = Assert.Single(GameSceneController.Instance.AllGameGridCoords);
        Assert.Equal("tile", only.Value.Object.Name);
        // Only the crooked tile is reported; the underlay and the edge drop out without a
        // complaint.
        Assert.Equal("LoS: Grid Coordinate crooked is not grid-aligned.", Assert.Single(_stage.Campaign.Complaints));
    }
}
