/*
 * Paints the river view from back to front: sky and hills, the two lands, cottages and barley, the
 * river, the dykes, the ferry and, at night, rain. Paint turns the fate into flags for morning,
 * wet village and wet barley, and these pick the colours, the number of stalks and what is left of
 * a cottage. At supplies the perspective that cottages, barley, river, dykes and ferry share, so a
 * change there moves them together. Later shapes cover the edges of earlier ones, so the order of
 * the calls matters.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A river that stands higher than the land, seen along it: Velmorand on the left, the Bench's barley on the right.</summary>
public sealed class TwoDykes(DykeFate fate) : Place
{
    /// <summary>
    /// At measures from these two. Its scale is 0.05 + 1.5 * near, so a river bank at 290 lies 14.5
    /// from Middle at the horizon and 449.5 from it at the picture's foot.
    /// </summary>
    private const float Horizon = 250, Middle = 1020;

    private const int Houses = 40;

    private static readonly SKColor Pale = new(0xE8, 0xE0, 0xB8), Ink = new(0x12, 0x1C, 0x20), Gold = new(0xD8, 0xAC, 0x48);

    /// <summary>
    /// Any other fate, BothDrowned among them, gives the rainy night.
    /// </summary>
    private bool IsMorning => fate is DykeFate.VillageDrowned or DykeFate.BarleyDrowned;

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(8);
        if (IsMorning) PaintSky(canvas, Horizon + 20, new(0x4C, 0x70, 0x8C), new(0xA0, 0xB0, 0xB0), Pale);
        else PaintSky(canvas, Horizon + 20, new(0x10, 0x1A, 0x26), new(0x30, 0x46, 0x52), new(0x94, 0xA4, 0x94));
        PaintGlow(canvas, Middle, Horizon - 30, 520, Pale, 0.6f);
        PaintHills(canvas, Horizon + 6, 80, 3, new(0x34, 0x48, 0x50));
        bool isVillageWet = fate is DykeFate.VillageDrowned or DykeFate.BothDrowned;
        bool isBarleyWet = fate is DykeFate.BarleyDrowned or DykeFate.BothDrowned;
        // Null stands for flooded land. The two boxes meet at Middle, in a seam that the river
        // covers later.
        PaintLand(canvas, new SKRect(0, Horizon, Middle, Height), isVillageWet ? null : new SKColor(0x40, 0x58, 0x3C), random);
        PaintLand(canvas, new SKRect(Middle, Horizon, Width, Height), isBarleyWet ? null : new SKColor(0xA0, 0x80, 0x3C), random);
        // With dice of their own, so that they stand in the same places whatever the land has come to.
        var plots = new RandomGenerator(8);
        // The square crowds the cottages towards the horizon: near runs from 0.03 to 0.03 + 1521 /
        // 3500, about 0.46. Counting upwards paints the far ones first, so that nearer ones cover
        // them.
        for (int house = 0; house < Houses; house++) PaintCottage(canvas, 0.03f + house * house / 3500f, isVillageWet, plots);
        PaintBarley(canvas, isBarleyWet ? 160 : 3600, random);
        using SKPath river = Shapes.Poly(At(-290, 0), At(290, 0), At(290, 1), At(-290, 1));
        canvas.Fill(river, Gradients.Down(river.Bounds, Pale, new(0x6C, 0x80, 0x78), new(0x34, 0x4A, 0x4C), Ink));
        canvas.Inside(river, () => PaintShine(canvas, river.Bounds, Middle, Pale, 600, random));
        // The crowns begin at 280 and the river ends at 290, so the dykes must come after the
        // river to hide its edge.
        foreach (int side in (int[])[-1, 1]) PaintDyke(canvas, side);
        PaintFerry(canvas);
        if (!IsMorning) PaintRain(canvas, random);
    }

    /// <summary>A point so far to the side of the river's middle, between the horizon at 0 and the picture's foot at 1.</summary>
    private static (float X, float Y) At(float aside, float near, float up = 0) =>
        (Middle + aside * (0.05f + 1.5f * near), Horizon + (Height - Horizon) * near - up * (0.05f + 1.5f * near));

    private static void PaintLand(SKCanvas canvas, SKRect land, SKColor? dry, RandomGenerator random)
    {
        SKColor tone = dry ?? new SKColor(0x5C, 0x7C, 0x84);
        PaintBox(canvas, land, Gradients.Down(land, Palette.Mix(tone, Pale, 0.3f), Palette.Mix(tone, Ink, 0.4f), Ink));
        // Only flooded land passes the shared generator on, so barley and rain drawn later can
        // fall differently from one fate to another.
        if (dry == null) PaintShine(canvas, land, land.MidX, Pale, 420, random);
    }

    private void PaintCottage(SKCanvas canvas, float near, bool isWet, RandomGenerator random)
    {
        // The cottages start 40 beyond the dyke's outer foot at -560. The single draw comes before
        // the test for water, so a cottage uses up the same dice wet or dry.
        float size = 0.25f + 2.2f * near, x = At(-560, near).X - 40 - random.Float(0, 420), y = At(0, near).Y;
        using SKPath walls = Outlines.Box(-34, -36, 34, 0).At(x, y, size);
        using SKPath roof = Outlines.Shape("M-42 0 L-26 -36 L10 -36 L10 -48 L20 -48 L20 -36 L26 -36 L42 0 Z")
            .At(x, y - (isWet ? 6 : 34) * size, size);
        using SKPath window = Outlines.Box(-20, -26, -8, -12).With(Outlines.Box(8, -26, 20, -12)).At(x, y, size);
        // Under water only the roof is left, let down from 34 to 6 above the foot.
        if (!isWet)
        {
            // The chimney's mouth is 34 + 48 = 82 above the foot and 15 to the right, so the smoke
            // begins just inside it.
            if (IsMorning) PaintSmoke(canvas, x + 15 * size, y - 80 * size, size);
            canvas.Fill(walls, Palette.Mix(new(0x8C, 0x8C, 0x7C), Ink, 0.3f + near));
            canvas.Fill(window, Lamp);
            Light.Glow(canvas, window, Lamp, 10 * size, 0.7f);
        }
        canvas.Fill(roof, Gradients.Down(roof.Bounds, Palette.Mix(new(0x70, 0x60, 0x44), Ink, near), Palette.Mix(Mist, Ink, 0.8f)));
    }

    private static void PaintSmoke(SKCanvas canvas, float x, float y, float size)
    {
        using SKPath smoke = Outlines.Shape("M-3 4 C-14 -24 14 -40 0 -70 C-12 -96 14 -108 12 -140 C32 -108 12 -96 20 -70 C28 -40 4 -24 3 4 Z")
            .At(x, y, size);
        canvas.Fill(smoke, Gradients.Down(smoke.Bounds, Pale.Fade(0), Pale.Fade(0.5f), Pale.Fade(0.7f)));
    }

    private static void PaintBarley(SKCanvas canvas, int stalks, RandomGenerator random)
    {
        for (int i = 0; i < stalks; i++)
        {
            // The power crowds the stalks at the horizon, and 0.7 ends the field short of the
            // picture's foot. Halfway through, near is about 0.2 and size about 16. A smaller
            // count thins the whole field, not just one end.
            float near = MathF.Pow((float)i / stalks, 1.8f) * 0.7f, size = 4 + 60 * near;
            // The slope of the dyke reaches out to 560 and is painted later, so starting at 500
            // leaves no bare strip beside it.
            float x = random.Float(At(500, near).X, Width), y = At(0, near).Y + 6;
            SKColor tone = Palette.Mix(Gold, Ink, near * 0.7f + random.Float(0, 0.3f));
            canvas.Line(x, y, x + size * 0.15f, y - size, tone, 1 + near * 2);
            canvas.Line(x + size * 0.15f, y - size, x + size * 0.45f, y - size * 1.2f, tone, 1.5f + near * 9);
        }
    }

    private static void PaintDyke(SKCanvas canvas, int side)
    {
        using SKPath slope = Shapes.Poly(At(side * 380, 0, 24), At(side * 560, 0, -20), At(side * 560, 1, -20), At(side * 380, 1, 24));
        using SKPath crown = Shapes.Poly(At(side * 280, 0), At(side * 380, 0, 24), At(side * 380, 1, 24), At(side * 280, 1));
        canvas.Fill(slope, Gradients.Down(slope.Bounds, new(0x3C, 0x50, 0x44), new(0x18, 0x28, 0x22), Ink));
        canvas.Fill(crown, Gradients.Down(crown.Bounds, new(0x8C, 0x98, 0x70), new(0x40, 0x54, 0x38), Ink));
        Grain.Sand.Lay(canvas, crown, 0.6f, 2);
        // Growing by a factor sets the posts close together far off and wide apart near by. It has
        // to start above zero, or near would never grow and the loop would not end.
        for (float near = 0.02f; near < 1; near *= 1.13f)
        {
            (float x, float y) = At(side * 284, near);
            canvas.Line(x, y, x, At(0, near, 34).Y, Ink, 1.5f + 14 * near);
        }
    }

    private static void PaintFerry(SKCanvas canvas)
    {
        // The scale here is 0.05 + 1.5 * 0.24 = 0.41, so the posts stand about 131 to either side
        // of Middle, on the crowns, and the ropes are tied about 70 above the water.
        const float near = 0.24f;
        (float left, float top) = At(-320, near, 170);
        float right = At(320, near).X, water = At(0, near).Y;
        foreach (float x in (float[])[left, right])
        {
            canvas.Line(x, water, x, top - 14, Ink, 7);
            PaintGlow(canvas, x, top - 20, 80, Lamp, 0.8f);
            PaintBox(canvas, Shapes.Square(x, top - 20, 11), Lamp);
        }
        using SKPath ferry = Outlines.Shape("M-52 -6 L52 -6 L44 8 L-44 8 Z M-18 -6 L-14 -36 L-2 -40 L14 -58 L17 -55 L2 -30 L2 -6 Z")
            .With(Outlines.Disc(-9, -46, 7), Outlines.Disc(24, -10, 9), Outlines.Disc(38, -10, 8)).At(Middle, water);
        canvas.Fill(ferry, Ink);
        // The ropes meet where the figure's raised arm ends in the ferry's outline, near (15,
        // -57). Move one and the other must follow.
        foreach (float x in (float[])[left, right]) canvas.Line(x, top, Middle + 15, water - 57, Ink, 2.5f);
    }

    private static void PaintRain(SKCanvas canvas, RandomGenerator random)
    {
        for (int i = 0; i < 700; i++)
        {
            // A streak falls 54, so starting as high as -60 brings rain to the top edge as well.
            float x = random.Float(0, Width), y = random.Float(-60, Height);
            canvas.Line(x, y, x + 20, y + 54, Mist.Fade(random.Float(0.08f, 0.34f)), 1.5f);
        }
    }
}
