/*
 * Thickens a shape's outline with a pen that rounds the corners, half of its width falling on
 * either side of the edge. Wire is stroked as a whole, so its holes stay open, only narrower. For
 * a plate, Around takes the contours one by one from Contours, which rebuilds each through Add,
 * and fills each alone: a hole thus becomes a solid patch that closes itself.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Gives plates a border all round.</summary>
internal static class Border
{
    /// <param name="keepsHoles">Wire can be looked through; the holes of a plate are closed and dark.</param>
    public static SKPath Around(SKPath plate, float width, bool keepsHoles)
    {
        using var pen = new SKPaint
        {
            Style = keepsHoles ? SKPaintStyle.Stroke : SKPaintStyle.StrokeAndFill,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
        };
        if (keepsHoles) return plate.With(pen.GetFillPath(plate)!);
        // Nonzero winding keeps contours filled where they overlap; even-odd would cut them out
        // again. Simplify then merges them, and where it fails the unmerged path serves.
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        foreach (SKPath contour in Contours(plate)) builder.AddPath(pen.GetFillPath(contour) ?? contour);
        SKPath all = builder.Detach();
        return all.Simplify() ?? all;
    }

    private static IEnumerable<SKPath> Contours(SKPath path)
    {
        SKPathBuilder? contour = null;
        using SKPath.RawIterator steps = path.CreateRawIterator();
        var points = new SKPoint[4];
        for (SKPathVerb verb = steps.Next(points); verb != SKPathVerb.Done; verb = steps.Next(points))
        {
            if (verb == SKPathVerb.Move)
            {
                if (contour != null) yield return contour.Detach();
                contour = new SKPathBuilder();
            }
            Add(contour!, verb, points, steps);
        }
        if (contour != null) yield return contour.Detach();
    }

    private static void Add(SKPathBuilder contour, SKPathVerb verb, SKPoint[] points, SKPath.RawIterator steps)
    {
        // Except for a move, index 0 holds the point where the last step ended, so new points
        // start at index 1.
        switch (verb)
        {
            case SKPathVerb.Move: contour.MoveTo(points[0]); break;
            case SKPathVerb.Line: contour.LineTo(points[1]); break;
            case SKPathVerb.Quad: contour.QuadTo(points[1], points[2]); break;
            case SKPathVerb.Conic: contour.ConicTo(points[1], points[2], steps.ConicWeight()); break;
            case SKPathVerb.Cubic: contour.CubicTo(points[1], points[2], points[3]); break;
            case SKPathVerb.Close: contour.Close(); break;
        }
    }
}
