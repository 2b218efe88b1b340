using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>One of the working dead, black against the light but for the spark in his eye.</summary>
internal static class Labourer
{
    private static readonly SKPath Head = Disc(0, 0, 11).With(Shape("M-14 -4 C-12 -19 12 -19 14 -7 L23 -3 Z"));

    private static readonly SKPath Carrying = Head.At(8, -96).With(Line("M2 -78 L-3 -44", 24),
        Line("M-6 -40 L-18 -4 M2 -40 L14 -22 L12 -4", 10),
        Line("M6 -76 L26 -68 L30 -84", 7), Line("M-52 -78 L52 -90", 9, isRound: false));

    private static readonly SKPath Body = Head.At(2, -64).With(Line("M-2 -44 L-5 -12", 24));

    private static readonly SKPath Sitting = Body.With(Line("M0 -7 L24 -26 L34 -4", 11), Line("M2 -44 L24 -30", 7));

    private static readonly SKPath OnAnEdge = Body.With(Line("M0 -7 L20 -6 L18 26 L27 28", 11), Line("M2 -44 L18 -14", 7));

    /// <param name="y">The ground below him.</param>
    /// <param name="hangsLegs">He sits on an edge, and there is nothing below his feet.</param>
    public static void Paint(SKCanvas canvas, float x, float y, float size, bool isSeated, SKColor light, bool hangsLegs = false)
    {
        using var before = new SKAutoCanvasRestore(canvas);
        canvas.Translate(x, y);
        canvas.Scale(size);
        Silhouettes.PaintLit(canvas, !isSeated ? Carrying : hangsLegs ? OnAnEdge : Sitting, light, 1.6f, Palette.Night);
        using SKPath eye = isSeated ? Disc(7, -62, 2) : Disc(13, -94, 2);
        canvas.Fill(eye, Palette.Promise);
    }
}
