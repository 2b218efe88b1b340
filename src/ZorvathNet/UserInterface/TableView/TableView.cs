namespace ZorvathNet.UserInterface;

/// <summary>
/// A list of any length in the scroll view on its object. Only the rows in view have a cell; the others' cells are put
/// aside and used again. It logs nothing about its rows, since the console would make rows of that.
/// </summary>
public sealed class TableView : Component
{
    /// <summary>The end at which the first cell lies.</summary>
    public enum ScrollAnchor
    {
        Top = 0,
        Bottom = 1,
    }

    public enum CellAnchor
    {
        Top = 0,
        Bottom = 1,
        Middle = 2,
    }

    private const string _kModuleName = "TableView";

    /// <summary>Between two rows.</summary>
    public float spacing;

    [Saved] private ScrollAnchor _scrollingStartingOrder;
    [Saved] private float _scrollTimeToFocus = 0.4f;
    [Saved] private float _stabilizationDelay = 0.15f;

    private readonly List<Row> _rows = [];
    private readonly List<Row> _shown = [];
    private readonly Dictionary<string, Queue<TableViewCell>> _reusableCells = [];
    private Row? _selected;
    private Routine? _focusRoutine;
    private float? _focusTarget;
    private Routine? _stabilizationRoutine;
    private bool _requiresReloadData;
    private bool _requiresRefreshVisibleRows;
    private bool _wasResized;

    /// <summary>Where the view stood, and how high it was, when its rows were last shown.</summary>
    private float _shownOffset, _shownHeight;

    public event Action<int, bool>? OnCellVisibilityChanged;

    public event Action? OnScrollOver;

    /// <summary>When rows come and go, the selection stays on its cell, and both tell that the cell has another index.</summary>
    public event Action<int>? OnCellSelected;

    public event Action<int>? OnCellDeselected;

    public ITableViewDataSource? DataSource
    {
        get;
        set => (field, _requiresReloadData) = (value, true);
    }

    public ScrollAnchor ScrollingStartingOrder
    {
        get => _scrollingStartingOrder;
        set => (_scrollingStartingOrder, _requiresReloadData) = (value, true);
    }

    /// <summary>-1 for none.</summary>
    public int SelectedCellIndex
    {
        get => _selected?.Index ?? -1;
        set => _selected = _rows.ElementAtOrDefault(value);
    }

    public bool HasSelection => _selected != null;

    public int MaxIndex => _rows.Count - 1;

    public bool IsEmpty => DataSource == null || DataSource.GetNumberOfCellsInTableView(this) == 0;

    public float ContentWidth => View.Content!.Size.X;

    /// <summary>Counts rows from the top, whichever cell comes first. 0 while no row is in view, and so is the last one.</summary>
    public int IndexFirstCellVisible => ComputeVisibleRowRange(0).Start.Value;

    public int IndexLastCellVisible => ComputeVisibleRowRange(0).Last();

    private ScrollView View => Get<ScrollView>()!;

    private bool StartsAtTop => _scrollingStartingOrder == ScrollAnchor.Top;

    /// <summary>How far the view lies from the end with the first cell. Rows are measured from that end too.</summary>
    private float Offset
    {
        get => View.Hidden.Y * (StartsAtTop ? 1 - View.Position.Y : View.Position.Y);
        set
        {
            float part = View.Hidden.Y > 0 ? Numbers.Clamp(value / View.Hidden.Y, 0, 1) : 0;
            View.Position = new(0, StartsAtTop ? 1 - part : part);
        }
    }

    protected override void OnCreated() => View.Changed.Add(_ => OnScrolled());

    protected override void OnSizeChanged() => _requiresRefreshVisibleRows = _wasResized = true;

    protected override void OnLateUpdate()
    {
        if (_requiresReloadData) ReloadData();
        // A view that no longer holds all of its content goes to the upper end, where this list may have its last cell.
        // It may have shrunk in this very frame, and hear of it only in the next.
        if (_wasResized || View.Viewport.Size.Y != _shownHeight) Offset = _shownOffset;
        if (_requiresRefreshVisibleRows) _RefreshVisibleRows();
    }

    /// <summary>Asks for all rows anew, and shows the first cell.</summary>
    public void ReloadData()
    {
        _requiresReloadData = false;
        Deselect();
        foreach (Row row in _shown.ToArray()) _HideRow(row);
        _rows.Clear();
        _focusRoutine?.Stop();
        _focusTarget = null;
        int count = DataSource?.GetNumberOfCellsInTableView(this) ?? 0;
        for (int index = 0; index < count; index++) _rows.Add(MakeRow(index));
        Measure();
        Offset = _shownOffset = 0;
    }

    /// <summary>Null when none of that kind has been put aside.</summary>
    public TableViewCell? GetReusableCell(string reuseIdentifier) =>
        _reusableCells.GetValueOrDefault(reuseIdentifier) is { Count: > 0 } cells ? cells.Dequeue() : null;

    public bool InsertCellAtIndex(int index)
    {
        if (!Check(index, _rows.Count, $"Unable to add the target row: {index} is out of range [0..{_rows.Count}]")) return false;
        int selected = SelectedCellIndex;
        _rows.Insert(index, MakeRow(index));
        Measure();
        TellIfSelectionMoved(selected);
        return true;
    }

    public void InsertCellAtIndexAndFocusOnIt(int index, CellAnchor cellAnchor, bool animated)
    {
        if (InsertCellAtIndex(index)) FocusOnCellAtIndex(index, cellAnchor, animated);
    }

    public bool RemoveCellAtIndex(int index)
    {
        if (!Check(index, MaxIndex, $"Unable to remove the target row: {index} is out of range [0..{MaxIndex}]")) return false;
        if (_selected == _rows[index]) Deselect();
        int selected = SelectedCellIndex;
        _HideRow(_rows[index]);
        _rows.RemoveAt(index);
        Measure();
        TellIfSelectionMoved(selected);
        return true;
    }

    public void NotifyCellDimensionsChangedAtIndex(int index)
    {
        if (!Check(index, MaxIndex, $"A cell is notifying that its dimension changed, but the index {index} is out of bounds")) return;
        _rows[index].Height = DataSource!.GetHeightForCellIndexInTableView(this, index);
        Measure();
    }

    /// <summary>Null while the row is out of view.</summary>
    public TableViewCell? GetCellAtIndex(int index) => _rows.ElementAtOrDefault(index)?.Cell;

    public bool IsCellVisibleAtIndex(int index) => GetCellAtIndex(index) != null;

    public int GetIndexOfCell(TableViewCell cell) => _shown.Find(row => row.Cell == cell)?.Index ?? -1;

    /// <summary>
    /// Scrolls until the cell lies at that place of the view, or as near to it as the list's ends allow. A way that is still
    /// under way is cut short: the view goes on from where it would have ended.
    /// </summary>
    public void FocusOnCellAtIndex(int index, CellAnchor cellAnchor, bool animated)
    {
        if (!Check(index, MaxIndex, $"Unable to focus on the target index: {index} is out of bounds")) return;
        float share = cellAnchor == CellAnchor.Middle ? 0.5f : cellAnchor == CellAnchor.Top == StartsAtTop ? 0 : 1;
        float target = _rows[index].Start - share * (View.Viewport.Size.Y - _rows[index].Height);
        _focusRoutine?.Stop();
        if (_focusTarget is { } end) Offset = end;
        _focusTarget = target;
        _focusRoutine = Start(FocusRoutine(target, animated ? _scrollTimeToFocus : 0));
    }

    /// <summary>The rows that have a cell, from the first one at or below a row up to the next gap. Rows count from the top.</summary>
    public Range ComputeVisibleRowRange(int startingRow)
    {
        bool HasCell(int row) => _rows[StartsAtTop ? row : MaxIndex - row].Cell != null;
        int from = startingRow;
        while (from <= MaxIndex && !HasCell(from)) from++;
        int end = from;
        while (end <= MaxIndex && HasCell(end)) end++;
        return end > from ? from..end : default;
    }

    /// <summary>For developers: the rows with a cell must follow each other without a gap.</summary>
    public bool CheckVisibleCellsContinuity()
    {
        int ranges = 0;
        for (Range range = ComputeVisibleRowRange(0); !range.Equals(default); range = ComputeVisibleRowRange(range.End.Value)) ranges++;
        return ZorvTester.Test(ranges < 2, ZorvLogger.Severity.Error, _kModuleName, $"{ranges} visible cells ranges detected");
    }

    /// <summary>For developers: a line for each row, as long as the row is high, with the cell that shows it.</summary>
    public override string ToString() => $"{_shown.Count} / {_rows.Count}" + string.Concat(_rows.Select(row =>
        $"\n#{row.Index,3} {new string('-', (int)row.Height / 10)} {row.Cell}{(row == _selected ? " <" : "")}"));

    private static bool Check(int index, int most, string otherwise)
    {
        bool isInside = index >= 0 && index <= most;
        if (!isInside) ZorvLogger.Error(_kModuleName, otherwise);
        return isInside;
    }

    private Row MakeRow(int index) => new() { Height = DataSource!.GetHeightForCellIndexInTableView(this, index) };

    private void Select(TableViewCell cell)
    {
        Deselect();
        SelectedCellIndex = GetIndexOfCell(cell);
        OnCellSelected?.Invoke(SelectedCellIndex);
    }

    private void TellIfSelectionMoved(int from)
    {
        if (SelectedCellIndex == from) return;
        OnCellDeselected?.Invoke(from);
        OnCellSelected?.Invoke(SelectedCellIndex);
    }

    private void OnCellRequiresDimensionUpdate(TableViewCell cell)
    {
        if (GetIndexOfCell(cell) is >= 0 and int index) NotifyCellDimensionsChangedAtIndex(index);
    }

    private void Deselect()
    {
        if (_selected != null) OnCellDeselected?.Invoke(_selected.Index);
        _selected = null;
    }

    private void Measure()
    {
        float offset = Offset, end = 0;
        for (int index = 0; index < _rows.Count; index++)
        {
            (_rows[index].Index, _rows[index].Start) = (index, end);
            end += _rows[index].Height + spacing;
        }
        View.Content!.SizeDelta = View.Content.SizeDelta with { Y = end };
        Offset = offset;
        _requiresRefreshVisibleRows = true;
    }

    private void OnScrolled()
    {
        _requiresRefreshVisibleRows = true;
        _stabilizationRoutine?.Stop();
        if (IsRunning) _stabilizationRoutine = Start(StabilizationRoutine());
    }

    private IEnumerator StabilizationRoutine()
    {
        yield return Wait.Seconds(_stabilizationDelay);
        OnScrollOver?.Invoke();
    }

    private IEnumerator FocusRoutine(float target, float seconds)
    {
        float from = Offset;
        for (float time = 0; time < seconds; time += Clock.FrameTime)
        {
            Offset = float.Lerp(from, target, time / seconds);
            yield return Wait.Frame;
        }
        Offset = target;
        _focusTarget = null;
    }

    private void _RefreshVisibleRows()
    {
        _requiresRefreshVisibleRows = _wasResized = false;
        _shownHeight = View.Viewport.Size.Y;
        float from = _shownOffset = Offset, to = from + _shownHeight;
        bool IsInView(Row row) => row.Start + row.Height > from && row.Start < to;
        foreach (Row row in _shown.FindAll(row => !IsInView(row))) _HideRow(row);
        foreach (Row row in _rows.FindAll(IsInView)) _ShowRow(row);
    }

    private void _ShowRow(Row row)
    {
        bool isNew = row.Cell == null;
        TableViewCell cell = row.Cell ??= DataSource!.GetCellForIndexInTableView(this, row.Index);
        cell.Object.SetParent(View.Content!.Object, keepWorldPlace: false);
        cell.Object.IsSwitchedOn = true;
        var place = (LayoutRect)cell.Transform;
        float end = StartsAtTop ? 1 : 0;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (new(0, end), new(1, end), new(0.5f, end));
        (place.SizeDelta, place.AnchoredPosition) = (new(0, row.Height), new(0, StartsAtTop ? -row.Start : row.Start));
        if (!isNew) return;
        cell.OnSelection = Select;
        cell.OnCellRequiresDimensionUpdate -= OnCellRequiresDimensionUpdate;
        cell.OnCellRequiresDimensionUpdate += OnCellRequiresDimensionUpdate;
        _shown.Add(row);
        OnCellVisibilityChanged?.Invoke(row.Index, true);
    }

    private void _HideRow(Row row)
    {
        if (row.Cell is not { } cell) return;
        row.Cell = null;
        _shown.Remove(row);
        PutAside(cell);
        OnCellVisibilityChanged?.Invoke(row.Index, false);
    }

    /// <summary>A cell without a kind can't be asked for again.</summary>
    private void PutAside(TableViewCell cell)
    {
        if (cell.ReuseIdentifier == "")
        {
            cell.Object.Destroy();
            return;
        }
        cell.Clean();
        if (!cell.Exists()) return;
        cell.Object.IsSwitchedOn = false;
        _reusableCells.TryAdd(cell.ReuseIdentifier, []);
        _reusableCells[cell.ReuseIdentifier].Enqueue(cell);
    }

    private sealed class Row
    {
        public int Index;
        public float Start;
        public float Height;
        public TableViewCell? Cell;
    }
}
