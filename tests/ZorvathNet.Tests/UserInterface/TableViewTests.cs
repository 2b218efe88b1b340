/*
 * Checks scrolling, insertion, selection and cell reuse of TableView. The class is its own data
 * source: MakeTable hands `this` to the table, which then asks the three interface methods for
 * count, heights and cells. Tests change the table, step the headless engine so that it can lay
 * out and animate, and compare the visible indexes.
 */
namespace ZorvathNet.Tests;

public sealed class TableViewTests : IDisposable, ITableViewDataSource
{
    private readonly Headless _engine = new();
    private int _askedHeights;

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData(TableView.ScrollAnchor.Top)]
    [InlineData(TableView.ScrollAnchor.Bottom)]
    public void A_row_inserted_far_away_comes_into_view_and_the_selection_stays_on_its_cell(TableView.ScrollAnchor order)
    {
        // With rows of 50 in a view of 200, a centred row 50 leaves room for 2425 to 2625, which
        // touches rows 48 to 52. The insertion lies above the selected row 60, so the selection
        // moves to 61 and both events are raised.
        TableView table = MakeTable(order);
        table.SelectedCellIndex = 60;
        var told = new List<string>();
        table.OnCellDeselected += index => told.Add($"not {index}");
        table.OnCellSelected += index => told.Add($"{index}");
        table.InsertCellAtIndexAndFocusOnIt(50, TableView.CellAnchor.Middle, animated: true);
        _engine.Step(60);
        Assert.Equal([48, 49, 50, 51, 52], Enumerable.Range(0, table.MaxIndex).Where(table.IsCellVisibleAtIndex));
        Assert.Equal((48, 52, false), (table.IndexFirstCellVisible, table.IndexLastCellVisible, table.IsEmpty));
        Assert.Equal(61, table.SelectedCellIndex);
        Assert.StartsWith("5 / 101\n#  0 -----", table.ToString());
        Assert.Contains("\n# 61 -----  <\n", table.ToString());
        table.RemoveCellAtIndex(61);
        Assert.False(table.HasSelection);
        Assert.Equal(["not 60", "61", "not 61"], told);
    }

    [Fact]
    public void A_second_way_begins_where_the_first_would_have_ended()
    {
        TableView table = MakeTable(TableView.ScrollAnchor.Top);
        table.FocusOnCellAtIndex(80, TableView.CellAnchor.Top, animated: true);
        table.FocusOnCellAtIndex(84, TableView.CellAnchor.Top, animated: true);
        // After one frame the table must already be near row 80, the goal of the first way, though
        // that way had no time to play.
        _engine.Step();
        Assert.InRange(table.IndexFirstCellVisible, 80, 81);
        _engine.Step(60);
        Assert.Equal((84, 87), (table.IndexFirstCellVisible, table.IndexLastCellVisible));
    }

    [Fact]
    public void A_cell_that_was_used_again_and_again_asks_once_for_its_new_height()
    {
        TableView table = MakeTable(TableView.ScrollAnchor.Top);
        // Going back and forth with a frame between makes the table recycle its cells. A handler
        // left over from an earlier use would raise the count above one.
        foreach (int index in new[] { 50, 0, 50, 0 })
        {
            table.FocusOnCellAtIndex(index, TableView.CellAnchor.Top, animated: false);
            _engine.Step();
        }
        _askedHeights = 0;
        table.GetCellAtIndex(0)!.RequireDimensionUpdate();
        Assert.Equal(1, _askedHeights);
    }

    [Fact]
    public void A_row_between_those_in_view_is_a_gap_until_it_has_its_cell()
    {
        TableView table = MakeTable(TableView.ScrollAnchor.Top);
        // Rows 0 to 3 were in view; the old row 1 is now row 2, so row 0 and rows 2 onwards form
        // two ranges until the next frame.
        table.InsertCellAtIndex(1);
        Assert.False(table.CheckVisibleCellsContinuity());
        Assert.Contains(_engine.Errors, error => error.Contains("2 visible cells ranges detected"));
        _engine.Step();
        Assert.True(table.CheckVisibleCellsContinuity());
    }

    /// <summary>
    /// Stays 100 after an insertion too; the table counts the added row itself, as "5 / 101" shows.
    /// </summary>
    int ITableViewDataSource.GetNumberOfCellsInTableView(TableView tableView) => 100;

    float ITableViewDataSource.GetHeightForCellIndexInTableView(TableView tableView, int index)
    {
        _askedHeights++;
        return 50;
    }

    TableViewCell ITableViewDataSource.GetCellForIndexInTableView(TableView tableView, int index) =>
        tableView.GetReusableCell(nameof(TableViewCell)) ?? LayoutRect.Create("Cell").Object.Add<TableViewCell>();

    /// <summary>Four rows high.</summary>
    private TableView MakeTable(TableView.ScrollAnchor order)
    {
        LayoutRect view = LayoutRect.Create("View"), rows = LayoutRect.Create("Rows");
        rows.Object.SetParent(view.Object, keepWorldPlace: false);
        view.AnchorMin = view.AnchorMax = rows.AnchorMin = rows.AnchorMax = Vector2.Zero;
        view.SizeDelta = new(200);
        view.Object.Add<ScrollView>();
        TableView table = view.Object.Add<TableView>();
        (table.DataSource, table.ScrollingStartingOrder) = (this, order);
        // Lets the table load its first rows, on which the tests rely.
        _engine.Step(2);
        return table;
    }
}
