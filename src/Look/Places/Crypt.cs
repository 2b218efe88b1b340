/*
 * Paints a stone vault from back to front: the wall, four niches of skulls, the recess with its
 * slit of daylight, the floor, the tomb, and last the light and the fog that lie over it. Paint
 * sets that order and passes one random generator through the niches to the skulls and then to the
 * shine on the floor. A draw added or dropped in one of them therefore changes what comes after
 * it.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A founder's tomb under one shaft of daylight, between shelves of skulls that still keep their promises.</summary>
public sealed class Crypt : Place
{
    /// <summary>
    /// The arches end on FloorLine and the floor begins there, so no gap shows between them.
    /// </summary>
    private const float Middle = 960, FloorLine = 560;

    private static readonly SKColor Dark = new(0x0A, 0x10, 0x14);
    private static readonly SKColor Stone = new(0x4A, 0x58, 0x58);
    private static readonly SKColor Bone = new(0xD8, 0xCC, 0xAC);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(9);
        using SKPath all = Shapes.Cut(new SKRect(0, 0, Width, Height), 0);
        canvas.Fill(all, Gradients.Radial(Middle, 300, 1100, Stone, Palette.Mix(Stone, Dark, 0.6f), Dark));
        Grain.Stone.Lay(canvas, all, 0.5f);
        // The niches stand at 200, 560, 1360 and 1720. Each reaches 130 to either side, which
        // keeps them clear of the recess between 770 and 1150.
        foreach (float away in (float[])[-760, -400, 400, 760]) PaintShelves(canvas, Middle + away, random);
        using SKPath apse = Lancet(Middle, 190, 30);
        canvas.Fill(apse, Gradients.Down(apse.Bounds, Palette.Mix(Stone, Dark, 0.5f), Dark));
        canvas.Stroke(apse, Stone, 22);
        using SKPath slit = Shapes.Poly((944, 230), (944, 130), (Middle, 100), (976, 130), (976, 230));
        Light.Glow(canvas, slit, Bone, 26);
        canvas.Fill(slit, Bone);
        var floor = new SKRect(0, FloorLine, Width, Height);
        PaintBox(canvas, floor, Gradients.Down(floor, Palette.Mix(Stone, Dark, 0.45f), Dark));
        PaintShine(canvas, floor, Middle, Bone, 260, random);
        PaintTomb(canvas);
        using SKPath shaft = Shapes.Poly((944, 150), (976, 150), (1180, 600), (740, 600));
        // The shaft comes after the tomb so that it falls on the stone. It starts as wide as the
        // slit, 944 to 976, and opens to 740 to 1180, about the width of the chest.
        Light.Glow(canvas, shaft, Bone, 24, 0.2f);
        PaintFog(canvas, 500, 760, 0.25f);
    }

    /// <summary>
    /// The shoulders sit as far below the tip as the arch is half wide. With half 190 and top 30
    /// they are at 220, and the sides run straight down from there.
    /// </summary>
    private static SKPath Lancet(float x, float half, float top) => Shapes.Poly((x - half, FloorLine), (x - half, top + half),
        (x - half * 0.7f, top + half * 0.45f), (x, top), (x + half * 0.7f, top + half * 0.45f), (x + half, top + half),
        (x + half, FloorLine));

    private static void PaintShelves(SKCanvas canvas, float x, RandomGenerator random)
    {
        using SKPath niche = Lancet(x, 130, 70);
        canvas.Fill(niche, Dark);
        // Boards come at 250, 342, 434 and 526; the next, 618, would lie below the floor line.
        for (float y = 250; y < FloorLine; y += 92)
        {
            // A skull set 36 above y has its jaw end at y - 2, just where the upper edge of the
            // board begins.
            for (int i = -1; i <= 1; i++) PaintSkull(canvas, x + i * 76 + random.Float(-6, 6), y - 36, random);
            canvas.Line(x - 130, y + 4, x + 130, y + 4, Palette.Mix(Stone, Dark, 0.3f), 12);
        }
        // The rim goes on last to cover the ends of the boards, which run the full width of the
        // niche.
        canvas.Stroke(niche, Palette.Mix(Stone, Dark, 0.2f), 16);
    }

    private static void PaintSkull(SKCanvas canvas, float x, float y, RandomGenerator random)
    {
        SKColor tone = Palette.Mix(Bone, Dark, random.Float(0.3f, 0.6f));
        using SKPath crown = Shapes.Disc(x, y, 26), nose = Shapes.Poly((x, y + 10), (x + 4, y + 19), (x - 4, y + 19));
        canvas.Fill(crown, tone);
        PaintBox(canvas, SKRect.Create(x - 15, y + 14, 30, 20), tone);
        canvas.Fill(nose, Dark);
        // Drawn once per skull, outside the loop, so both eyes agree. About one skull in four gets
        // the sparks.
        bool isOwing = random.Float(0, 1) < 0.25f;
        foreach (float eye in (float[])[x - 11, x + 11])
        {
            using SKPath socket = Shapes.Disc(eye, y + 3, 7.5f), spark = Shapes.Disc(eye, y + 3, 3);
            canvas.Fill(socket, Dark);
            if (isOwing) canvas.Fill(spark, Palette.Promise);
        }
    }

    private static void PaintTomb(SKCanvas canvas)
    {
        using SKPath sleeper = Shapes.Poly((770, 440), (774, 400), (800, 384), (830, 396), (842, 410), (880, 388), (916, 386), (930, 352),
            (944, 390), (1040, 404), (1110, 412), (1128, 378), (1146, 382), (1150, 440));
        canvas.Fill(sleeper, Gradients.Down(sleeper.Bounds, Bone, Stone));
        var chest = new SKRect(750, 462, 1170, 610);
        PaintBox(canvas, chest, Gradients.Down(chest, Stone, Palette.Mix(Stone, Dark, 0.7f)));
        PaintBox(canvas, new SKRect(728, 438, 1192, 464), Palette.Mix(Stone, Bone, 0.45f));
        // Four panels start at 772, 870, 968 and 1066, with gaps of 18 between them.
        for (float x = 772; x < 1150; x += 98) PaintBox(canvas, SKRect.Create(x, 484, 80, 100), Dark.Fade(0.35f));
        foreach (float x in (float[])[690, 1230])
        {
            canvas.Line(x, 430, x, 606, Dark, 8);
            canvas.Line(x, 396, x, 432, Bone, 12);
            PaintGlow(canvas, x, 380, 170, Lamp, 0.75f);
            using SKPath flame = Shapes.Poly((x, 362), (x + 6, 382), (x, 390), (x - 6, 382));
            canvas.Fill(flame, Lamp);
        }
    }
}
