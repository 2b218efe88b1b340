/*
 * Sets up rows, columns, grids and fitters below a root of 400 x 300, lets the engine step and
 * compares where the children end up. Layout happens in the step or on LayOutNow, so sizes are
 * read after one of these. AddChild and Ask state what a child is and wants, and Places turns the
 * results into whole numbers from the root's lower left corner. The small components at the end
 * stand in for a text whose height depends on its width, and for listeners to size changes.
 */
namespace Rendmark.Engine.Tests.Interface;

public sealed class LayoutTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly LayoutRect _root = LayoutRect.Create("Root");

    public LayoutTests() => _root.Size = new(400, 300);

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_column_stacks_from_the_top_and_a_growing_child_pushes_the_next()
    {
        var column = _root.Object.Add<Column>();
        // The order is left, top, right, bottom. The first child's top is at 300 - 20 = 280 and
        // its lower edge at 230; the next lies 5 + 30 lower, at 195. The switched off child takes
        // neither room nor spacing.
        column.Padding = new(10, 20, 30, 40);
        column.Spacing = 5;
        LayoutRect first = AddChild(100, 50), hidden = AddChild(100, 50), second = AddChild(60, 30);
        hidden.Object.IsSwitchedOn = false;
        _engine.Step();
        Assert.Equal([(10, 230, 100, 50), (10, 195, 60, 30)], Places(first, second));

        first.Size = new(100, 80);
        _engine.Step();
        Assert.Equal([(10, 200, 100, 80), (10, 165, 60, 30)], Places(first, second));

        // Switched on but ignored, the child still takes no room. From the lower right, the second
        // child sits on the bottom padding of 40 and the first at 40 + 30 + 5 = 75.
        hidden.Object.IsSwitchedOn = true;
        hidden.Object.Add<LayoutElement>().Ignore = true;
        column.Alignment = Alignment.LowerRight;
        _engine.Step();
        Assert.Equal([(270, 75, 100, 80), (310, 40, 60, 30)], Places(first, second));
    }

    /// <summary>
    /// The children want 100 + 200 and need at least 60 + 100. At 500, the spare 200 is shared 1 to
    /// 3, as 50 and 150. At 230, there are 70 of the 140 between least and wanted, so both get half
    /// of their own span: 60 + 20 and 100 + 50. At 100 both keep their least and the row overflows.
    /// </summary>
    [Theory]
    [InlineData(500, 0, 0, 100, 200)]       // room to spare stays free
    [InlineData(500, 1, 3, 150, 350)]       // or is shared out
    [InlineData(230, 1, 3, 80, 150)]        // too little room: each gives up the same part
    [InlineData(100, 0, 0, 60, 100)]        // nothing gets less than it must have
    public void A_row_shares_its_width(float width, float flexibleA, float flexibleB, float widthA, float widthB)
    {
        _root.Size = new(width, 100);
        _root.Object.Add<Row>();
        LayoutRect a = AddChild(1, 40), b = AddChild(1, 40);
        Ask(a, new(60, -1), new(100, -1), new(flexibleA, -1));
        Ask(b, new(100, -1), new(200, -1), new(flexibleB, -1));

        _engine.Step();

        Assert.Equal((widthA, widthB, 40), (a.Size.X, b.Size.X, b.Size.Y));
        // The offset counts from the root's middle, so half the width is added to get the distance
        // from its left edge. The second child must begin where the first ends.
        Assert.Equal(widthA, b.OffsetMin.X + width / 2, 0.01f);
    }

    [Fact]
    public void Heights_follow_the_widths_through_nested_groups_in_one_pass()
    {
        // A text of 600 units in lines of 20, beside a picture, in a dialog that is as high as its content.
        _root.Object.Add<Column>().Fills = true;
        _root.Object.Add<SizeToContent>().Vertical = SizeFit.Preferred;
        LayoutRect line = AddChild(0, 0);
        line.Object.Add<Row>();
        LayoutRect picture = AddChild(100, 30, line), text = AddChild(0, 0, line), below = AddChild(50, 50);
        var wrapping = text.Object.Add<WrappingText>();
        // The picture takes 100 of the 400, which leaves 300 for the text: 600 / 300 = 2 lines, or
        // 40. The line takes the taller of 30 and 40, and with the 50 below the root becomes 90
        // high.
        _engine.Step();
        Assert.Equal(new Vector2(300, 40), text.Size);
        Assert.Equal(new Vector2(400, 40), line.Size);
        Assert.Equal(90, _root.Size.Y);

        wrapping.Length = 1500;
        // Length is a plain field that reports no change, so the layout has to be marked by hand.
        text.MarkForLayout();
        // Asking a neighbour outside the changed row is enough to bring the whole tree up to date
        // without a step. The text now has 5 lines, so the root is 100 + 50 high.
        below.LayOutNow();
        Assert.Equal(100, text.Size.Y);
        Assert.Equal(150, _root.Size.Y);
        // The lower edges of the last child and of the root must meet.
        Assert.Equal(0, below.Area.Y + below.Position.Y - (_root.Position.Y + _root.Area.Y));
    }

    [Fact]
    public void Who_hears_of_a_new_size_can_change_the_layout_below()
    {
        LayoutRect frame = AddChild(0, 0);
        frame.Fill();
        AspectFitter shape = frame.Object.Add<AspectFitter>();
        shape.Enabled = false;
        // The listener must be in place before the size changes. Its call then enables the fitter
        // in the middle of the layout, and the same step has to take that in: 100 high makes 177.8
        // wide.
        _root.Object.Add<Listener>().Heard = () => shape.Enabled = true;
        _root.Size = new(400, 100);
        _engine.Step();
        Assert.Equal(100 * 16 / 9f, frame.Size.X, 0.1f);
    }

    private sealed class Listener : Component
    {
        public Action? Heard;

        protected override void OnSizeChanged() => Heard?.Invoke();
    }

    [Fact]
    public void What_fills_a_column_follows_it_when_it_narrows()
    {
        _root.Object.Add<Column>().Fills = true;
        LayoutRect line = AddChild(50, 50);
        _engine.Step();
        // The first step has stretched the line from 50 to 400. That given width must not count as
        // a wish that keeps the line from shrinking.
        _root.Size = _root.Size with { X = 200 };
        _engine.Step();
        Assert.Equal(200, line.Size.X);
    }

    /// <summary>
    /// A count of 0 lets the width decide: a fourth column would need 4 x 100 + 3 x 10 = 430.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]      // 3 x 100 + 2 x 10 fit into 400
    [InlineData(2, 2)]
    public void A_grid_breaks_into_lines(int columnCount, int columns)
    {
        var grid = _root.Object.Add<Grid>();
        grid.ColumnCount = columnCount;
        grid.Spacing = new(10);
        LayoutRect[] cells = [.. Enumerable.Range(0, 5).Select(_ => AddChild(5, 5))];

        _engine.Step();

        for (int i = 0; i < cells.Length; i++)
            Assert.Equal((i % columns * 110, 200 - i / columns * 110, 100, 100), Places(cells[i])[0]);
    }

    [Fact]
    public void A_short_last_line_of_a_grid_lies_where_the_others_do()
    {
        (_root.Object.Add<Grid>().ColumnCount, _root.Object.Get<Grid>()!.Alignment) = (3, Alignment.UpperCenter);
        LayoutRect[] cells = [.. Enumerable.Range(0, 5).Select(_ => AddChild(5, 5))];

        _engine.Step();

        // Each line is centred by itself: three cells leave 100 free and start at 50, two leave
        // 200 and start at 100.
        Assert.Equal([50, 150, 250, 100, 200], Places(cells).Select(place => place.X));
    }

    [Fact]
    public void A_line_of_a_grid_can_grow_with_its_tallest_child()
    {
        var grid = _root.Object.Add<Grid>();
        (grid.ColumnCount, grid.GrowsLines) = (2, true);
        LayoutRect[] cells = [.. Enumerable.Range(0, 4).Select(_ => AddChild(5, 500))];
        // The first line grows from 100 to 130, while the wish for 20 in the second can't push it
        // below the cell's 100. The children's own height of 500 doesn't count. The need is 130 +
        // 100 = 230.
        cells[1].Object.Add<LayoutElement>().PreferredSize = new(-1, 130);
        cells[2].Object.Add<LayoutElement>().PreferredSize = new(-1, 20);

        _engine.Step();

        Assert.Equal([(170, 130), (170, 130), (70, 100), (70, 100)], Places(cells).Select(place => (place.Y, place.Height)));
        Assert.Equal(230, grid.GetNeed(1).Preferred);
    }

    /// <summary>
    /// The largest square inside 400 x 300 is 300 wide and the smallest that covers it 400. The
    /// other two modes keep one side of the child's own 70 x 50.
    /// </summary>
    [Theory]
    [InlineData(AspectMode.FitInside, 300, 300)]
    [InlineData(AspectMode.Cover, 400, 400)]
    [InlineData(AspectMode.WidthFollowsHeight, 50, 50)]
    [InlineData(AspectMode.HeightFollowsWidth, 70, 70)]
    public void A_fitter_holds_the_shape(AspectMode mode, float width, float height)
    {
        LayoutRect square = AddChild(70, 50);
        var fitter = square.Object.Add<AspectFitter>();
        fitter.Ratio = 1;
        fitter.Mode = mode;
        _engine.Step();
        Assert.Equal(new Vector2(width, height), square.Size);

        fitter.Enabled = false;
        Assert.Equal(_root.Size, square.Size);
    }

    /// <summary>
    /// The focus is the upper right corner. Fitted inside, the square moves right by the free 100;
    /// covering, it lets the surplus 100 hang out below.
    /// </summary>
    [Theory]
    [InlineData(AspectMode.FitInside, 100, 0)]
    [InlineData(AspectMode.Cover, 0, -100)]
    public void A_fitter_keeps_its_focus_in_view(AspectMode mode, float x, float y)
    {
        LayoutRect square = AddChild(70, 50);
        var fitter = square.Object.Add<AspectFitter>();
        (fitter.Ratio, fitter.Mode, fitter.Focus) = (1, mode, Vector2.One);
        _engine.Step();
        Assert.Equal((x, y), (square.OffsetMin.X, square.OffsetMin.Y));
    }

    [Fact]
    public void Sizes_are_told_once_when_they_changed_and_are_valid_at_the_end_of_the_frame()
    {
        LayoutRect child = AddChild(0, 0);
        child.Fill(10, 10, 10, 10);
        var listener = child.Object.Add<SizeListener>();
        _engine.Step();
        // The first layout has already told a size, which must not be counted.
        listener.Told.Clear();

        _root.Size = new(500, 300);
        _root.AnchoredPosition = new(40, 40);
        _engine.Step(3);

        // 500 - 20 and 300 - 20. Moving the root adds no call, nor do the further frames.
        Assert.Equal([new(480, 280)], listener.Told);
    }

    private LayoutRect AddChild(float width, float height, LayoutRect? parent = null)
    {
        LayoutRect child = LayoutRect.Create("Child", (parent ?? _root).Object);
        child.Size = new(width, height);
        return child;
    }

    /// <summary>
    /// A value of -1 leaves that axis unasked, so the child keeps its own height.
    /// </summary>
    private static void Ask(LayoutRect rect, Vector2 min, Vector2 preferred, Vector2 flexible)
    {
        var element = rect.Object.Add<LayoutElement>();
        element.MinSize = min;
        element.PreferredSize = preferred;
        element.FlexibleSize = flexible;
    }

    /// <summary>Seen from the root's lower left corner.</summary>
    private (int X, int Y, int Width, int Height)[] Places(params LayoutRect[] rects) => Array.ConvertAll(rects, rect =>
    {
        // 200 and 150 are half of the root's starting size, which shifts the origin from its
        // middle to the lower left. The numbers fit only while the root is 400 x 300.
        Vector3 corner = rect.ToWorldPoint(new(rect.Area.X, rect.Area.Y, 0)) - _root.Position;
        return ((int)corner.X + 200, (int)corner.Y + 150, (int)rect.Size.X, (int)rect.Size.Y);
    });

    private sealed class WrappingText : Component, ILayoutNeed
    {
        public float Length = 600;

        /// <summary>
        /// The height is worked out from the width the text has now, so it is right only once the
        /// widths are given out. At 300 wide, a length of 1500 makes 5 lines of 20.
        /// </summary>
        public LayoutNeed GetNeed(int axis) => axis == 0
            ? new(0, Length)
            : new(-1, MathF.Ceiling(Length / ((LayoutRect)Transform).Size.X) * 20);
    }

    private sealed class SizeListener : Component
    {
        public readonly List<Vector2> Told = [];

        protected override void OnSizeChanged() => Told.Add(((LayoutRect)Transform).Size);
    }
}
