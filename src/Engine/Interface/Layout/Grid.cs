namespace Rendmark.Engine.Interface;

/// <summary>
/// Places its children in cells of one size, line by line; the alignment holds for each line, also a short last one. Its lines can
/// grow with what is in them.
/// </summary>
public sealed class Grid : LayoutGroup
{
    [Saved] private Vector2 _cellSize = new(100);
    [Saved] private Vector2 _spacing;
    [Saved] private int _columnCount;
    [Saved] private bool _growsLines;

    public Vector2 CellSize { get => _cellSize; set => Set(ref _cellSize, value); }

    /// <summary>Between two columns and between two lines.</summary>
    public Vector2 Spacing { get => _spacing; set => Set(ref _spacing, value); }

    /// <summary>0 gives as many columns as fit.</summary>
    public int ColumnCount { get => _columnCount; set => Set(ref _columnCount, value); }

    /// <summary>Makes a line higher than its cells where one of its children asks for more.</summary>
    public bool GrowsLines { get => _growsLines; set => Set(ref _growsLines, value); }

    public override LayoutNeed GetNeed(int axis)
    {
        List<LayoutRect> children = Placed;
        if (axis == 1)
        {
            float height = HeightOf(children) + Padding.Sum(1);
            return new(height, height);
        }
        float preferred = WidthOf(_columnCount > 0 ? _columnCount : children.Count) + Padding.Sum(0);
        return new(_columnCount > 0 ? preferred : WidthOf(Math.Min(1, children.Count)) + Padding.Sum(0), preferred);
    }

    protected internal override void Arrange(int axis)
    {
        List<LayoutRect> children = Placed;
        int columns = Columns;
        float top = Start(1, HeightOf(children));
        for (int first = 0; first < children.Count; first += columns)
        {
            int end = Math.Min(first + columns, children.Count);
            float left = Start(0, WidthOf(end - first)), height = HeightOfLine(children, first);
            for (int i = first; i < end; i++)
                if (axis == 0) children[i].PlaceInside(0, left + (i - first) * (_cellSize.X + _spacing.X), _cellSize.X);
                else children[i].PlaceInside(1, top, height);
            top += height + _spacing.Y;
        }
    }

    private int Columns => _columnCount > 0
        ? _columnCount
        : Math.Max(1, (int)((Room(0) + _spacing.X + 0.01f) / MathF.Max(1, _cellSize.X + _spacing.X)));

    private float WidthOf(int cells) => cells * _cellSize.X + Math.Max(0, cells - 1) * _spacing.X;

    private float HeightOf(List<LayoutRect> children)
    {
        float height = 0;
        for (int first = 0; first < children.Count; first += Columns)
            height += HeightOfLine(children, first) + (first > 0 ? _spacing.Y : 0);
        return height;
    }

    /// <param name="children">All of them.</param>
    /// <param name="first">Where the line begins.</param>
    private float HeightOfLine(List<LayoutRect> children, int first)
    {
        float height = _cellSize.Y;
        if (!_growsLines) return height;
        for (int i = first; i < Math.Min(first + Columns, children.Count); i++)
            if (children[i].GetNeed(1) is { IsPresentSize: false, Preferred: var wish }) height = MathF.Max(height, wish);
        return height;
    }
}
