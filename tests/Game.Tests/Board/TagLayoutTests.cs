/*
 * Checks where TagLayout puts the tags of figures and things in a window of 800 by 600. A test
 * describes each tag by the area it names and its own size, calls Arrange, and reads the chosen
 * Place and Area from the same TagSpot. Areas are given as left, bottom, width and height, with y
 * growing upwards. Layout and spots live on between calls, so a later Arrange can depend on an
 * earlier one. Areas that merely touch don't count as overlapping, hence the checks for a width
 * and height above zero.
 */
namespace Rendmark.Game.Tests.Board;

public sealed class TagLayoutTests
{
    private static readonly Area Window = new(0, 0, 800, 600);

    private readonly TagLayout _layout = new();

    /// <summary>Two rows of three, in the middle and in the corners, with the tag of a thing where one of them stands.</summary>
    [Theory]
    [InlineData(300, 250)]
    [InlineData(2, 2)]
    [InlineData(655, 500)]
    public void Tags_cover_neither_each_other_nor_other_figures_and_stay_put_while_the_board_moves(float left, float bottom)
    {
        List<TagSpot> tags = [new() { Size = new Vector2(70, 18) }];
        for (int i = 0; i < 6; i++) tags.Add(new TagSpot { Size = new Vector2(34, 24), IsFigure = true });
        // The places of the previous round. The first round has none to compare with.
        int[] places = [];
        // The board drifts by almost 3 pixels in small steps. Only the first round is free to
        // choose; the later ones are told that the board is moving and must keep every place.
        for (float moved = 0; moved < 3; moved += 0.1f)
        {
            tags[0].Named = new Area(left + 30, bottom + moved, 70, 18);
            // Columns are 48 apart and figures 42 wide, which leaves gaps of 6. Rows are 37 apart
            // and figures 55 high, so the back row is covered by 18. Figure 4 is in column 1 and
            // row 1, at left + 48 and bottom + 37.
            for (int i = 0; i < 6; i++) tags[i + 1].Named = new Area(left + i % 3 * 48, bottom + i / 3 * 37 + moved, 42, 55);
            _layout.Arrange(tags, [], Window, isMoving: moved > 0);
            int[] now = [.. tags.Select(tag => tag.Place)];
            if (moved > 0) Assert.Equal(places, now);
            places = now;
        }
        Assert.All(tags, tag =>
        {
            // A tag may cover the figure that it names itself, but no other figure and no other
            // tag.
            TagSpot[] others = [.. tags.Where(other => other != tag)];
            IEnumerable<Area> figures = others.Where(other => other.IsFigure).Select(other => other.Named);
            Assert.All(figures.Concat(others.Select(other => other.Area)), other =>
                Assert.False(tag.Area.Intersect(other) is { Width: > 0, Height: > 0 }));
            // Cutting the tag at the window must leave its size as it was, so it lies wholly
            // inside. The tolerance is for rounding.
            Assert.Equal(tag.Area.Size, tag.Area.Intersect(Window).Size, (a, b) => Vector2.Distance(a, b) < 0.01f);
        });
    }

    [Fact]
    public void A_tag_goes_back_to_what_it_names_when_the_figure_there_has_left()
    {
        var tag = new TagSpot { Named = new Area(300, 300, 70, 18), Size = new Vector2(70, 18) };
        var figure = new TagSpot { Named = new Area(310, 290, 42, 55), Size = new Vector2(34, 24), IsFigure = true };
        // The figure covers 310 to 352 across and 290 to 345 upwards, right over the tag's own
        // spot.
        _layout.Arrange([tag, figure], [], Window, isMoving: false);
        Assert.NotEqual(tag.Named, tag.Area);
        _layout.Arrange([tag], [], Window, isMoving: false);
        Assert.Equal(tag.Named, tag.Area);
    }

    [Fact]
    public void The_name_of_a_thing_at_the_rim_makes_way_for_the_number_of_its_row()
    {
        var tag = new TagSpot { Named = new Area(300, 300, 70, 18), Size = new Vector2(70, 18) };
        // The number begins 8 before the tag's right end at 370. The other one ends at 284, so a
        // tag that moves down by more than 16 would cover it.
        Area number = new(362, 302, 12, 14), column = new(310, 270, 12, 14);
        _layout.Arrange([tag], [number, column], Window, isMoving: false);
        Assert.All([number, column], ruler => Assert.False(tag.Area.Intersect(ruler) is { Width: > 0, Height: > 0 }));

        // Where numbers are all around, it stays on what it names.
        _layout.Arrange([tag], [new Area(200, 200, 270, 218)], Window, isMoving: false);
        Assert.Equal(tag.Named, tag.Area);
    }

    /// <summary>Players are to use the thing in front of it. With another figure behind it, its foot is still the best place.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_name_of_a_figure_hangs_above_it_rather_than_on_a_thing(bool isInRow)
    {
        var figure = new TagSpot { Named = new Area(300, 300, 42, 55), Size = new Vector2(34, 24), IsFigure = true };
        var thing = new TagSpot { Named = new Area(295, 245, 70, 18), Size = new Vector2(70, 18), Thing = new Area(300, 260, 42, 45) };
        // Alone, the tag takes the foot, so any other place below is due to what is added.
        _layout.Arrange([figure], [], Window, isMoving: false);
        Assert.Equal(TagSpot.AtFoot, figure.Place);
        List<TagSpot> tags = [figure, thing];
        // This figure starts at 340, below the first one's top at 355, and so takes the room above
        // its head.
        if (isInRow) tags.Add(new TagSpot { Named = new Area(280, 340, 90, 55), Size = new Vector2(34, 24), IsFigure = true });
        _layout.Arrange(tags, [], Window, isMoving: false);
        // Above the head means that the tag's lower edge is higher than 355, the top of the
        // figure.
        Assert.Equal(!isInRow, figure.Area.Y > figure.Named.Top);
        Assert.Equal(isInRow, figure.Place == TagSpot.AtFoot);
    }

    /// <summary>At the left edge of the board, where nothing but the way across the numbers is near.</summary>
    [Fact]
    public void The_pointer_of_a_figure_runs_through_no_number()
    {
        var figure = new TagSpot { Named = new Area(300, 300, 49, 44), Size = new Vector2(40, 31), IsFigure = true };
        // A column from 280 to 294, just left of the figure, with gaps of only 2 between the
        // numbers.
        List<Area> numbers = [.. Enumerable.Range(0, 8).Select(row => new Area(280, 200 + 30 * row, 14, 28))];
        // The figure spans 300 to 349 across and 300 to 344 upwards. The first area begins at its
        // top, the second ends 5 below its foot and the third begins 3 to its right.
        Area above = new(250, 344, 160, 44), below = new(280, 240, 100, 55), beside = new(352, 300, 60, 44);
        _layout.Arrange([figure], numbers, Window, isMoving: false, above, below, beside);
        Assert.True(figure.IsAway);
        // 294 is the right edge of the numbers. A tag beyond it needs no pointer across them.
        Assert.True(figure.Area.X > 294);
    }

    /// <summary>In the far corner of the board, close below the upper edge of what is free for it.</summary>
    [Fact]
    public void The_tags_of_three_arrivals_leave_the_number_of_their_row_in_sight()
    {
        List<TagSpot> tags = [];
        // The second stands 42 left of the first and the third 37 below the second. As they are 49
        // wide and 44 high, neighbours overlap by 7.
        foreach ((int x, int y) in ((int, int)[])[(700, 500), (658, 500), (658, 463)])
            tags.Add(new TagSpot { Named = new Area(x, y, 49, 44), Size = new Vector2(40, 31), IsFigure = true });
        List<Area> numbers = [.. Enumerable.Range(0, 8).Select(row => new Area(756, 508 - 37 * row, 14, 18))];
        // The upper figures end at 544, which leaves 30 below the edge at 574: too little for a
        // tag 31 high.
        _layout.Arrange(tags, numbers, Window with { Height = 574 }, isMoving: false);
        Assert.All(tags, tag => Assert.All(numbers, number => Assert.False(tag.Area.Intersect(number) is { Width: > 0, Height: > 0 })));
    }

    /// <summary>At the foot of the thing, across its top, and in either place with the number of a row in the way.</summary>
    [Theory]
    [InlineData(292, false)]
    [InlineData(292, true)]
    [InlineData(340, false)]
    [InlineData(340, true)]
    public void The_name_of_a_thing_hides_no_more_of_it_than_its_foot(float bottom, bool isInTheWay)
    {
        var thing = new Area(310, 300, 40, 50);
        var tag = new TagSpot { Named = new Area(295, bottom, 70, 18), Size = new Vector2(70, 18), Thing = thing };
        tag.HangAboveThing();
        // Taken from Named after HangAboveThing has run, so that the number is level with the tag
        // wherever that call leaves it. It covers the tag's last 5 pixels, from 360 to 365.
        Area number = isInTheWay ? new(360, tag.Named.Y, 12, 14) : default;
        _layout.Arrange([tag], [number], Window, isMoving: false);
        Assert.False(tag.Area.Intersect(number) is { Width: > 0, Height: > 0 });
        // From 292 the name reaches up to 310, which is 10 into the thing that begins at 300. A
        // name that starts at 340 must hide nothing of it. No overlap counts as 0.
        Assert.InRange(tag.Area.Intersect(thing) is { Width: > 0, Height: var height } ? height : 0, 0, bottom < thing.Y ? 10 : 0);
    }

    /// <summary>A figure in front reaches up to the name, and there may be the tag of another one beside it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_name_of_a_thing_gives_way_on_its_own_ground_before_it_goes_above_the_thing(bool hasNeighbour)
    {
        // The name ends at 308 and its thing begins at 330, so there is free ground between them.
        // The figure reaches 2 into the name from below, the neighbour 2 from the left.
        var name = new TagSpot { Named = new Area(300, 290, 60, 18), Size = new Vector2(60, 18), Thing = new Area(290, 330, 80, 60) };
        var figure = new TagSpot { Named = new Area(310, 250, 42, 42), Size = new Vector2(34, 24), IsFigure = true };
        var neighbour = new TagSpot { Named = new Area(268, 290, 34, 55), Size = new Vector2(34, 24), IsFigure = true };
        _layout.Arrange(hasNeighbour ? [figure, neighbour, name] : [figure, name], [], Window, isMoving: false);
        // From the top of the figure at 292 to the highest spot where a name of 18 still ends
        // below the thing.
        Assert.InRange(name.Area.Y, 292, 330 - 18);
    }

    [Fact]
    public void The_tag_of_a_figure_behind_another_hangs_above_its_head_and_not_on_the_next_cell()
    {
        // Its top at 305 hides the lowest 15 of the figure behind, whose foot is at 290.
        var front = new TagSpot { Named = new Area(300, 250, 42, 55), Size = new Vector2(34, 24), IsFigure = true };
        var behind = new TagSpot { Named = new Area(305, 290, 42, 55), Size = new Vector2(34, 24), IsFigure = true };
        _layout.Arrange([front, behind], [], Window, isMoving: false);
        // Compared to one decimal place. A tag that had slipped sideways onto the next cell would
        // be off centre.
        Assert.Equal(behind.Named.Center.X, behind.Area.Center.X, 1);
        Assert.True(behind.Area.Y > behind.Named.Top);
    }
}
