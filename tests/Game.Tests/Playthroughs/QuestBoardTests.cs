/*
 * Checks sight, camera, outlines, see-through models, distance numbers and name tags on running
 * quests. Each test makes its own quest and settles it before it touches the board, which Board
 * reads from a global instance. Many then step a fixed number of frames, because positions on the
 * screen are only worth comparing once camera and figures have stopped.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What every board does, tried on that of the first quest.</summary>
[Trait("Category", "Slow")]
public sealed class QuestBoardTests
{
    private static readonly Cell3 Yard = new(7, 0, 6), Room = new(2, 0, 6), Towpath = new(2, 0, 1);

    private static GameSceneController Board => GameSceneController.Instance;

    [Fact]
    public void Walls_and_a_shut_door_block_sight_until_the_door_is_used_and_again_after_Back()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1");
        quest.Table.Settle();
        // The yard is not active until Q01_LOOK is used, so the sight checks have to come after
        // that.
        Assert.False(Board.AllGameGridCoords[Yard].isActive);
        quest.Table.Use(0, "Q01_LOOK");
        Assert.Equal((false, false), (Sees(Yard, Room), Sees(Towpath, Room)));
        string shut = ShippedQuest.Situation;

        // Only begins the action: it halts at the message about the room, while it can still be
        // taken back. By then the door no longer blocks the yard, but the wall still blocks the
        // towpath.
        quest.Table.BeginToUse(0, TablePlayer.Thing("Q01_DOOR"));
        quest.Table.SettleUntil(() => UIGame.Instance.MessageDialog.TextMessage.Text == OrvikLocalization.Get("Q01_LAY_ROOM"));
        Assert.Equal((true, false), (Sees(Yard, Room), Sees(Towpath, Room)));
        Assert.True(TablePlayer.Thing("Q01_ODO").Object.IsActive);

        quest.Table.Press(UIGame.Instance.MessageDialog.ButtonBack.Object);
        // Back restores the board over some frames, so the door is awaited before the whole
        // situation is compared with the one saved.
        quest.Engine.StepUntil(() => TablePlayer.Thing("Q01_DOOR").Object.IsActive);
        Assert.Equal(shut, ShippedQuest.Situation);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(720, 1280)]
    public void No_cell_lies_under_the_interface_or_off_the_screen(int width, int height)
    {
        using var quest = new ShippedQuest("STORY_QUEST_1", window: new Cell(width, height));
        quest.Table.Settle();
        quest.Table.Use(0, "Q01_LOOK");
        quest.Engine.Step(90);
        Assert.All(Board.AllGameGridCoords.Keys, cell =>
        {
            Vector3 seen = Board.CameraEncounter.Camera.ToScreen(cell.ToVector());
            var place = new Vector2(seen.X, seen.Y);
            Assert.True(new Area(0, 0, width, height).Contains(place));
            // Compares the name and not just the presence, so that a failure tells which part of
            // the interface covers the cell.
            Assert.Null(HitTest.Foremost(place)?.Object.Name);
            Assert.False(ScreenSpace.Cover((LayoutRect)UIGame.Instance.Objective.Transform).Contains(place));
        });
    }

    [Fact]
    public void Pointing_at_a_name_tag_outlines_its_thing_unless_that_cannot_be_used()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1");
        quest.Table.Settle();
        quest.Table.Use(0, "Q01_LOOK");
        quest.Engine.Step(90);
        foreach (GameInteractable thing in Stage.FindAll<GameInteractable>())
        {
            Vector3 tag = Board.CameraEncounter.Camera.ToScreen(thing.Object.FindBelow<BoardCaption>()!.Transform.Position);
            SceneObject outline = thing.Get<GameObjectOutline>()!.OutlineGameObjects[0]!;
            Pointer.MoveTo(new Vector2(tag.X, tag.Y));
            quest.Engine.Step(2);
            Assert.True(outline.IsActive, thing.Object.Name);
            // The pointer stays on the tag, so it can only be the loss of the flags that puts the
            // outline out.
            thing.Flags = InteractFlags.None;
            quest.Engine.Step(2);
            Assert.False(outline.IsActive, thing.Object.Name);
        }
    }

    [Fact]
    public void Players_look_through_shelves_before_the_cells_that_they_ask_about()
    {
        using var quest = new ShippedQuest("STORY_QUEST_9");
        quest.Table.Settle();
        Board.IsLosEnabled = true;
        Board.OnLoSGridCoordUpdate(Board.AllGameGridCoords[new Cell3(7, 0, 4)]);
        Assert.Equal(3, CountClearShelves());

        Board.CameraEncounter.OrbitTo(180, duration: 0);
        quest.Engine.Step(3);
        // Counted before the cell is asked about again. The same count afterwards shows that
        // turning the camera was enough to choose the shelves anew, and a count other than 3 that
        // the turn made a difference.
        int fromBehind = CountClearShelves();
        Board.OnLoSGridCoordUpdate(Board.AllGameGridCoords[new Cell3(7, 0, 4)]);
        Assert.Equal(CountClearShelves(), fromBehind);
        Assert.NotEqual(3, fromBehind);
        Board.IsLosEnabled = false;
        Assert.Equal(0, CountClearShelves());

        static int CountClearShelves() =>
            Stage.FindAll<MeshRenderer>().Count(thing => thing.Object.Name == "RollingShelf" && thing.Opacity < 1);
    }

    [Fact]
    public void Players_look_through_what_covers_a_cell_that_they_ask_about_but_not_through_what_stands_at_its_edge()
    {
        using var quest = new ShippedQuest("STORY_QUEST_9");
        quest.Table.Settle();
        Board.IsLosEnabled = true;
        Board.OnLoSGridCoordUpdate(Board.AllGameGridCoords[new Cell3(8, 0, 7)]);
        Assert.True(IsClear("GreatLedger"));
        Assert.False(IsClear("CardIndex"));

        // First throws if no such model stands on the board, so the check that CardIndex is not
        // clear cannot pass merely because it is missing.
        static bool IsClear(string model) => Stage.FindAll<MeshRenderer>().First(thing => thing.Object.Name == model).Opacity < 1;
    }

    [Fact]
    public void No_two_distances_lie_over_each_other_beside_a_raised_floor_and_its_stair()
    {
        using var quest = new ShippedQuest("STORY_QUEST_1");
        quest.Table.Settle();
        quest.Table.Use(0, "Q01_LOOK");
        quest.Table.Settle();
        quest.Engine.Step(90);
        Board.IsLosEnabled = true;
        Board.OnLoSGridCoordUpdate(Board.AllGameGridCoords[new Cell3(9, 0, 7)]);
        // Marks come from a pool, so those that are switched off or have no text are left out.
        Vector2[] numbers = [.. Board.PoolGridHighlights!.Select(mark => mark.FindBelow<WorldText>()!)
            .Where(number => number.Enabled && number.Text != "").Select(SeePlace)];
        // The lower bound keeps the next check from passing on an empty or nearly empty board; the
        // upper one allows one number for each cell.
        Assert.InRange(numbers.Length, 70, Board.AllGameGridCoords.Count);
        // Each number finds itself at distance 0, so a single match means that no other lies
        // within 20 pixels.
        Assert.All(numbers, number => Assert.Single(numbers, other => Vector2.Distance(number, other) < 20));

        static Vector2 SeePlace(WorldText number)
        {
            Vector3 seen = Board.CameraEncounter.Camera.ToScreen(number.Bounds.Center);
            return new Vector2(seen.X, seen.Y);
        }
    }

    [Fact]
    public void A_large_newcomer_colours_the_cells_that_it_covers_on_their_level()
    {
        using var quest = new ShippedQuest("STORY_QUEST_10");
        FigureGround? ground = null;
        // The condition also keeps the ground that it finds, for use after the wait.
        quest.Table.SettleUntil(() => (ground = Stage.FindAll<FigureGround>().FirstOrDefault()) != null);
        quest.Engine.Step(120);
        Box colored = ground!.Get<MeshRenderer>()!.Bounds;
        Assert.Equal(new Cell3(2, 0, 2), Cell3.Nearest(colored.Size));
        // A size of 2 by 2 around this centre covers x from 5.5 to 7.5 and z from 3.5 to 5.5. The
        // height of 2 is what ties the colour to the right level.
        Assert.InRange(Vector3.Distance(colored.Center, new Vector3(6.5f, 2, 4.5f)), 0, 0.05f);
    }

    /// <summary>The text is long, so that the board makes way for it while the figures come down.</summary>
    [Fact]
    public void Names_stay_where_they_are_when_newcomers_are_put_down_elsewhere()
    {
        using var quest = new ShippedQuest("STORY_QUEST_5");
        quest.Table.Settle();
        quest.Table.EndRound();
        Transform[] names = Array.ConvertAll(["Q05_GRATING", "Q05_HOIST", "Q05_BIN", "Q05_HOPPER"],
            guid => TablePlayer.Thing(guid).Object.FindBelow<BoardCaption>()!.Transform);
        Vector3[] places = Array.ConvertAll(names, name => name.LocalPosition);
        quest.Table.BeginToUse(0, TablePlayer.Thing("Q05_GEARS"));
        quest.Engine.StepUntil(() => PersistentGameObject.Instance.Messages.IsShowingMessage);
        for (int frame = 0; frame < 120; frame++)
        {
            quest.Engine.Step();
            // Measured from the place before the newcomers and not from the last frame, so a slow
            // drift fails too. Local positions leave out any movement of the parent.
            Assert.All(names, (name, i) => Assert.InRange(Vector3.Distance(name.LocalPosition, places[i]), 0, 0.1f));
        }
    }

    /// <summary>
    /// Both cells must belong to the board, or the lookup throws.
    /// </summary>
    private static bool Sees(Cell3 from, Cell3 to) => !Board.IsBlocked(Board.AllGameGridCoords[from], Board.AllGameGridCoords[to]);
}
