namespace Rendmark.Engine.World;

/// <summary>A line through points of the world that always shows its whole width.</summary>
public sealed class LineRenderer : Renderer
{
    private Vector3[] _points = [];
    private int _count;

    public Color StartColor = Color.White;
    public Color EndColor = Color.White;
    public float Width = 0.08f;
    public float WidthMultiplier = 1;

    /// <summary>The length of the ticks that the line is cut into; 0 leaves it whole.</summary>
    public float TickLength;

    public ReadOnlySpan<Vector3> Points => _points.AsSpan(0, _count);

    public override Box Bounds
    {
        get
        {
            if (_count == 0) return default;
            Vector3 min = _points[0], max = min;
            foreach (Vector3 point in Points)
            {
                min = Vector3.Min(min, point);
                max = Vector3.Max(max, point);
            }
            Vector3 reach = new(Width * WidthMultiplier / 2);
            return new Box(min - reach, max + reach);
        }
    }

    /// <summary>Flat things have no paint to be lit.</summary>
    internal override MaterialKind Kind => base.Kind == MaterialKind.Paint ? MaterialKind.Print : base.Kind;

    /// <summary>Takes over a copy, so a line can be set anew in every frame.</summary>
    public void SetPoints(ReadOnlySpan<Vector3> points)
    {
        if (_points.Length < points.Length) _points = new Vector3[points.Length];
        points.CopyTo(_points);
        _count = points.Length;
    }
}
