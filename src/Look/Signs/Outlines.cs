using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Tools for cutting signs and masks out of plain shapes, all in a box of 512.</summary>
internal static class Outlines
{
    private const float Middle = 256;

    private static readonly SKMatrix Across = SKMatrix.CreateScale(-1, 1, Middle, 0);

    /// <summary>An outline in the words of SVG paths.</summary>
    public static SKPath Shape(string path) => SKPath.ParseSvgPathData(path) ?? throw new FormatException($"'{path}' is no path.");

    /// <summary>A line with a width, as a cut or a rod.</summary>
    public static SKPath Line(string path, float width = 46, bool isRound = true)
    {
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = isRound ? SKStrokeCap.Round : SKStrokeCap.Butt,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using SKPath line = Shape(path);
        SKPath rod = pen.GetFillPath(line) ?? new SKPath();
        return rod.Simplify() ?? rod;
    }

    public static SKPath Box(float left, float top, float right, float bottom) =>
        Shapes.Poly((left, top), (right, top), (right, bottom), (left, bottom));

    public static SKPath Disc(float x, float y, float radius) => Shapes.Disc(x, y, radius);

    public static SKPath Ring(float x, float y, float radius, float width) =>
        Disc(x, y, radius + width / 2).Less(Disc(x, y, radius - width / 2));

    /// <summary>A star whose points lie on two circles in turn.</summary>
    public static SKPath Star(float x, float y, int points, Func<int, float> radius, float turn = -MathF.PI / 2)
    {
        var corners = new SKPoint[points * 2];
        for (int i = 0; i < corners.Length; i++)
        {
            float angle = i * MathF.PI / points + turn;
            corners[i] = new(x + MathF.Cos(angle) * radius(i), y + MathF.Sin(angle) * radius(i));
        }
        return Shapes.Poly(corners);
    }

    public static SKPath Star(float x, float y, float radius) => Star(x, y, 5, i => i % 2 == 0 ? radius : radius * 0.45f);

    /// <summary>A glint with four hollow sides.</summary>
    public static SKPath Glint(float x, float y, float radius) =>
        Shape("M0 -100 C10 -30 30 -10 100 0 C30 10 10 30 0 100 C-10 30 -30 10 -100 0 C-30 -10 -10 -30 0 -100 Z").At(x, y, radius / 100);

    /// <summary>A package's icon with its middle at a point.</summary>
    public static SKPath Icon(string name, float x, float y, float size, float turn = 0, bool isMirrored = false) =>
        GameIcons.Find(name)!.Transformed(SKMatrix.CreateTranslation(-Middle, -Middle)).At(x, y, size / 512, turn, isMirrored);

    /// <summary>A left half together with its mirror image.</summary>
    public static SKPath Half(string path) => Both(Shape(path));

    public static SKPath Both(string path) => Both(Shape(path));

    public static SKPath Both(SKPath part) => part.With(part.Transformed(Across));

    public static SKPath Less(this SKPath path, params ReadOnlySpan<SKPath> holes) => Join(path, holes, SKPathOp.Difference);

    public static SKPath With(this SKPath path, params ReadOnlySpan<SKPath> more) => Join(path, more, SKPathOp.Union);

    /// <summary>Moves what was drawn around 0,0 to a place, turned by degrees.</summary>
    public static SKPath At(this SKPath path, float x, float y, float scale = 1, float turn = 0, bool isMirrored = false) =>
        path.Transformed(SKMatrix.CreateScale(isMirrored ? -scale : scale, scale)
            .PostConcat(SKMatrix.CreateRotationDegrees(turn))
            .PostConcat(SKMatrix.CreateTranslation(x, y)));

    public static SKPath Transformed(this SKPath path, SKMatrix matrix)
    {
        using var builder = new SKPathBuilder { FillType = path.FillType };
        builder.AddPath(path, matrix);
        return builder.Detach();
    }

    private static SKPath Join(SKPath path, ReadOnlySpan<SKPath> others, SKPathOp how)
    {
        foreach (SKPath other in others) path = path.Op(other, how) ?? path;
        return path;
    }
}
