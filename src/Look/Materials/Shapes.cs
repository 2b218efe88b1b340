using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The shapes that everything is cut from. Every cut leans one across to three up.</summary>
public static class Shapes
{
    public const float Lean = 1 / 3f;

    public static SKPath Poly(params ReadOnlySpan<SKPoint> points)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(points, close: true);
        return builder.Detach();
    }

    public static SKPath Poly(params ReadOnlySpan<(float X, float Y)> points)
    {
        var corners = new SKPoint[points.Length];
        for (int i = 0; i < points.Length; i++) corners[i] = new(points[i].X, points[i].Y);
        return Poly(corners);
    }

    /// <summary>The house shape: a rectangle that lacks its upper left and its lower right corner.</summary>
    /// <param name="cut">How far down the cut begins.</param>
    public static SKPath Cut(SKRect r, float cut)
    {
        float across = cut * Lean;
        return Poly((r.Left + across, r.Top), (r.Right, r.Top), (r.Right, r.Bottom - cut), (r.Right - across, r.Bottom),
            (r.Left, r.Bottom), (r.Left, r.Top + cut));
    }

    /// <summary>A bar with two leaning ends.</summary>
    public static SKPath Leaning(SKRect r)
    {
        float across = r.Height * Lean;
        return Poly((r.Left + across, r.Top), (r.Right, r.Top), (r.Right - across, r.Bottom), (r.Left, r.Bottom));
    }

    public static SKPath Disc(float x, float y, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddCircle(x, y, radius);
        return builder.Detach();
    }

    /// <summary>The rectangle made smaller on all sides; a negative distance makes it larger.</summary>
    public static SKRect Inset(this SKRect r, float distance) =>
        new(r.Left + distance, r.Top + distance, r.Right - distance, r.Bottom - distance);

    public static SKRect Moved(this SKRect r, float x, float y) => new(r.Left + x, r.Top + y, r.Right + x, r.Bottom + y);

    public static SKRect Square(float x, float y, float size) => SKRect.Create(x - size / 2, y - size / 2, size, size);
}
