/*
 * Draws the small buildings of a map from fixed shapes in their own units. Each method works
 * around the canvas's current origin, with up as negative y, so the caller moves and scales the
 * canvas first. Most buildings are put together from Tower, and the citadel adds Rampart. Parts
 * painted later cover earlier ones, so the order of calls decides what stands in front.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Houses as a map draws them: standing on the origin, lit from the left.</summary>
internal static class MapBuildings
{
    private const float Outline = 1.6f;

    /// <summary>
    /// Each of these ramps runs from light to dark, and Inked takes them with three colours or, as
    /// for Wood, with two.
    /// </summary>
    private static readonly SKColor[] Wall = [new(0xFF, 0xF6, 0xE2), new(0xE4, 0xCE, 0xA6), new(0x9E, 0x7A, 0x5A)];
    private static readonly SKColor[] Tiles = [new(0xF0, 0x9A, 0x5C), new(0xB8, 0x54, 0x2C), new(0x74, 0x30, 0x1E)];
    private static readonly SKColor[] Slates = [new(0x9C, 0xB8, 0xC0), new(0x52, 0x72, 0x80), new(0x2C, 0x42, 0x4E)];
    private static readonly SKColor[] Wood = [new(0xD8, 0xAC, 0x72), new(0xA0, 0x70, 0x44)];

    public static void House(SKCanvas canvas) => Tower(canvas, 0, 0, 8.5f, 14, 12, Tiles);

    public static void LongHouse(SKCanvas canvas)
    {
        canvas.Inked(Box(-12, -11, 12, 0), Outline, Wall);
        canvas.Inked(Shape("M-15 -11 L-9 -21 L9 -21 L15 -11 Z"), Outline, Tiles);
        foreach (float x in (float[])[-6, 0, 6]) canvas.Line(x, -8, x, -4, MapInk.Line, 2);
    }

    public static void Steeple(SKCanvas canvas) => Tower(canvas, 0, 0, 7.5f, 32, 22, Slates);

    public static void Mill(SKCanvas canvas)
    {
        Tower(canvas, 0, 0, 10, 16, 13, Tiles);
        // The spokes below have this wheel's centre (13, -2) and radius 9 written into their path,
        // for instance 13 - 9 = 4 to 13 + 9 = 22, so change both together.
        canvas.Inked(Disc(13, -2, 9), Outline, Wood);
        using SKPath spokes = Shape("M4 -2 L22 -2 M13 -11 L13 7 M6.6 -8.4 L19.4 4.4 M6.6 4.4 L19.4 -8.4");
        canvas.Pen(spokes, MapInk.Line, 1.4f);
    }

    public static void Kilns(SKCanvas canvas)
    {
        // The kilns go from the rearmost to the nearest, by rising y, so that the front ones
        // overlap those behind.
        foreach ((float x, float y) in ((float, float)[])[(0, -14), (-24, 0), (22, 4)])
        {
            canvas.At(x, y, 1, () =>
            {
                using SKPath smoke = Shape("M0 -40 C-8 -50 10 -54 4 -66");
                canvas.Pen(smoke, MapInk.Line.Fade(0.35f), 3);
                canvas.Inked(Shape("M-14 0 C-16 -18 -5 -22 -4 -36 L4 -36 C5 -22 16 -18 14 0 Z"), Outline, Tiles);
                canvas.Line(0, -7, 0, 0, Palette.EmberHigh, 5);
            });
        }
    }

    /// <summary>Lies across the x axis, along which the water flows.</summary>
    public static void Bridge(SKCanvas canvas) =>
        canvas.Inked(Shape("M-6 -26 C-3 -10 -3 10 -6 26 L6 26 C3 10 3 -10 6 -26 Z"), Outline, Wall);

    /// <summary>Lies like a bridge.</summary>
    public static void Lock(SKCanvas canvas)
    {
        // The inner faces of the walls lie at -24 + 7 = -17 and at 17, where the gates end.
        foreach (float y in (float[])[-24, 17]) canvas.Inked(Box(-22, y, 22, y + 7), Outline, Wall);
        foreach (float x in (float[])[-13, 15]) canvas.Inked(Line("M0 -17 L-6 0 L0 17", 4.5f).At(x, 0), Outline, Wood);
    }

    public static void Citadel(SKCanvas canvas)
    {
        canvas.Inked(Shape("M-104 8 L-86 -20 L-70 -34 L70 -34 L88 -16 L106 8 C50 18 -50 18 -104 8 Z"), 2, Wall);
        for (int x = -84; x < 96; x += 13) canvas.Line(x * 0.85f, -16, x, 6, MapInk.Line.Fade(0.4f), 1);
        // From here the feet come forward step by step, -60, -54, -48, -44, -24, -22, and each
        // ring hides the foot of the one behind it.
        Tower(canvas, 0, -60, 12, 58, 30, Slates);
        foreach (float x in (float[])[-26, 28]) Tower(canvas, x, -54, 9, 40, 22, Slates);
        Rampart(canvas, 46, -48, 22);
        foreach (float x in (float[])[-46, 46]) Tower(canvas, x, -44, 8, 34, 16, Slates);
        Rampart(canvas, 70, -24, 20);
        foreach (float x in (float[])[-70, -18, 18, 70]) Tower(canvas, x, -22, 8, 30, 14, Slates);
        canvas.Line(0, -37, 0, -24, MapInk.Line, 10);
    }

    private static void Rampart(SKCanvas canvas, float half, float foot, float height)
    {
        // The battlements reach one unit into the wall, which is painted after them and hides the
        // seam. With half = 46 the last one spans 44 to 49, and the corner tower covers what juts
        // out.
        for (float x = -half; x < half; x += 9) canvas.Inked(Box(x, foot - height - 4, x + 5, foot - height + 1), 1, Wall);
        canvas.Inked(Box(-half, foot - height, half, foot), Outline, Wall);
    }

    private static void Tower(SKCanvas canvas, float x, float foot, float half, float height, float roof, SKColor[] cover)
    {
        // For a house this is 0 - 14 = -14, with the roof's tip at -26. The window ends 9 below
        // the eaves, so a tower must be higher than that.
        float eaves = foot - height;
        canvas.Inked(Box(x - half, eaves, x + half, foot), Outline, Wall);
        canvas.Inked(Shapes.Poly((x - half - 3, eaves), (x, eaves - roof), (x + half + 3, eaves)), Outline, cover);
        canvas.Line(x - 1, eaves + 4, x - 1, eaves + 9, MapInk.Line, 2.4f);
    }
}
