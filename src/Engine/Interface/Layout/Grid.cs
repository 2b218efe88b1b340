namespace Rendmark.Engine.Interface;

/// <summary>Places its children in cells of one size, line by line.</summary>
public sealed class Grid : LayoutGroup
{
    [Saved] private Vector2 _cellSize = new(100);
    [Saved] private Vector2 _spacing;
    [Saved] private int _columnCount;

    public Vector2 CellSize { get => _cellSize; set => Set(ref _cellSize, value); }

    /// <summary>Between two columns and between two lines.</summary>
    public Vector2 Spacing { get => _spacing; set => Set(ref _spacing, value); }

    /// <summary>0 gives as many columns as fit.</summary>
    public int ColumnCount { get => _columnCount; set => Set(ref _columnCount, value); }

    public override LayoutNeed GetNeed(int axis)
    {
        int count = Placed.Count;
        if (axis == 1)
        {
            float height = Extent(1, Lines(count)) + Padding.Sum(1);
            return new(height, height);
        }
        float preferred = Extent(0, _columnCount > 0 ? _columnCount : count) + Padding.Sum(0);
        return new(_columnCount > 0 ? preferred : Extent(0, Math.Min(1, count)) + Padding.Sum(0), preferred);
    }

    protected internal override void Arrange(int axis)
    {
        List<LayoutRect> children = Placed;
        int columns = Columns;
        float start = Start(axis, Extent(axis, axis == 0 ? Math.Min(columns, children.Count) : Lines(children.Count)));
        for (int i = 0; i < children.Count; i++)
        {
            int cell = axis == 0 ? i % columns : i / columns;
            children[i].PlaceInside(axis, start + cell * (_cellSize[axis] + _spacing[axis]), _cellSize[axis]);
        }
    }

    private int Columns => _columnCount > 0
        ? _columnCount
        : Math.Max(1, (int)((Room(0) + _spacing.X + 0.01f) / MathF.Max(1, _cellSize.X + _spacing.X)));

    private int Lines(int children) => (children + Columns - 1) / Columns;

    private float Extent(int axis, int cells) => cells * _cellSize[axis] + Math.Max(0, cells - 1) * _spacing[axis];
}
