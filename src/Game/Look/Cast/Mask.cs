using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Puts a figure's plates together, from back to front; each throws a small shadow on those behind it.</summary>
internal static class Mask
{
    // Small masks keep a border that can be seen.
    private const float LeastBorder = 2.2f;

    /// <summary>Paints in real pixels, without the canvas's own scale, since the relief is made of them.</summary>
    /// <param name="place">From the figure's box of 512 to pixels.</param>
    /// <param name="size">Of the whole mask, in pixels.</param>
    public static void Paint(SKCanvas canvas, Figure figure, SKMatrix place, float size)
    {
        float border = MathF.Max(size * 0.034f, LeastBorder);
        bool isFirst = true;
        foreach (Plate plate in figure.Plates)
        {
            using SKPath shape = plate.Shape.Transformed(place);
            switch (plate.Make)
            {
                case Make.Paint:
                    canvas.Fill(shape, plate.Color);
                    break;
                case Make.Light:
                    Light.Glow(canvas, shape, plate.Color, size * 0.022f);
                    canvas.Fill(shape, Palette.Mix(plate.Color, SKColors.White, 0.55f));
                    break;
                default:
                    using (SKPath solid = plate.Make == Make.Wire ? Fatten(shape, border) : Solid(shape, border))
                    {
                        Light.Shadow(canvas, solid, size * (isFirst ? 0.05f : 0.018f), size * (isFirst ? 0.035f : 0.016f), 0.85f);
                        Relief.Paint(canvas, shape, solid, plate.Color, size);
                    }
                    break;
            }
            isFirst = false;
        }
    }

    /// <summary>The plate with its holes closed and a border all round.</summary>
    private static SKPath Solid(SKPath plate, float border)
    {
        using SKPaint pen = Pen(SKPaintStyle.StrokeAndFill, border);
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        foreach (SKPath contour in Contours(plate)) builder.AddPath(pen.GetFillPath(contour) ?? contour);
        SKPath all = builder.Detach();
        return all.Simplify() ?? all;
    }

    /// <summary>The plate with a border and its holes open.</summary>
    private static SKPath Fatten(SKPath plate, float border)
    {
        using SKPaint pen = Pen(SKPaintStyle.Stroke, border);
        return plate.Op(pen.GetFillPath(plate)!, SKPathOp.Union) ?? new SKPath(plate);
    }

    private static SKPaint Pen(SKPaintStyle style, float width) =>
        new() { Style = style, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round };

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
