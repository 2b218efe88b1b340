/*
 * Draws a hill town either on fire or on the morning after, and nearly every colour and several
 * shapes turn on Burns. Paint sets sky, glow, hills and smoke first, then three streets from the
 * top down, then the river and last fog or sparks. PaintStreet walks along its row and hands each
 * plot to PaintKiln, PaintRuin or PaintHouse, with flames behind some of them. All share one
 * generator, and burning takes extra draws, so the two hours do not have the same row of houses.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The kiln town: three streets up a hill above the river, with bottle kilns between the gables.</summary>
public sealed class Tolvane(TolvaneHour hour) : Place
{
    private const float Shore = 660, Middle = 1020;

    private static readonly SKColor Blaze = new(0xFF, 0x7A, 0x24), Heart = new(0xFF, 0xE0, 0x8A), Dawn = new(0xFF, 0xE2, 0xB8);
    private static readonly SKColor Soot = new(0x1A, 0x0E, 0x12);

    private bool Burns => hour == TolvaneHour.Burning;

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(7);
        if (Burns) PaintSky(canvas, Shore, new(0x1C, 0x0C, 0x16), new(0x6A, 0x1E, 0x18), new(0xD8, 0x5C, 0x20));
        else PaintSky(canvas, Shore, new(0x48, 0x68, 0x88), new(0xB0, 0xA8, 0xA8), Dawn);
        PaintGlow(canvas, Burns ? Middle : 420, Burns ? 260 : 480, 820, Burns ? Blaze : Dawn, 0.75f);
        PaintHills(canvas, Shore - 20, 220, 6, Burns ? new(0x3C, 0x18, 0x1A) : new(0x7C, 0x84, 0x90));
        // Five plumes, 130 apart, are centred on Middle and stand behind the streets.
        for (int plume = 0; plume < 5; plume++) PaintSmoke(canvas, 760 + plume * 130, random);
        for (int street = 0; street < 3; street++) PaintStreet(canvas, street, random);
        // The river comes after the streets and hides the foot of the lowest wall, which reaches
        // 750 while the shore is at 660.
        var river = new SKRect(0, Shore, Width, Height);
        PaintBox(canvas, river, Gradients.Down(river, Burns ? new(0x8A, 0x34, 0x18) : new(0xA8, 0xA4, 0x9C), new(0x24, 0x22, 0x2A), Soot));
        PaintShine(canvas, river, Middle, Burns ? Heart : Dawn, 520, random);
        if (!Burns) PaintFog(canvas, 520, 740, 0.4f);
        else PaintSparks(canvas, random);
    }

    private void PaintSmoke(SKCanvas canvas, float x, RandomGenerator random)
    {
        for (int puff = 0; puff < 16; puff++)
        {
            SKColor smoke = Burns ? Soot : new SKColor(0x70, 0x6C, 0x74);
            // The squared drift bends the plume to the right. In the fire the last puff is 495
            // across with a radius of 146, by day only 67.5 across with a radius of 71.
            canvas.Fill(Gradients.Radial(x + puff * puff * (Burns ? 2.2f : 0.3f) + random.Float(-14, 14), 280 - puff * 19,
                26 + puff * (Burns ? 8 : 3), smoke.Fade(0.3f), smoke.Fade(0)));
        }
    }

    /// <summary>The highest street is the first, and the shortest.</summary>
    private void PaintStreet(SKCanvas canvas, int street, RandomGenerator random)
    {
        // The streets stand at 340, 475 and 610, with half widths of 340, 610 and 880.
        float foot = 340 + street * 135, half = 340 + street * 270;
        // Each lower street is mixed further towards the dark, which sets it off from the one
        // behind.
        SKColor tone = Burns ? Palette.Mix(new(0x6A, 0x2A, 0x1C), Soot, 0.25f + street * 0.3f)
            : Palette.Mix(new(0xA8, 0x78, 0x64), new(0x40, 0x30, 0x34), 0.2f + street * 0.3f);
        // Starting the count at the street's number shifts the kilns, so they do not line up: the
        // first is plot 2 in the top street, plot 1 in the middle one and plot 4 in the lowest.
        int house = street;
        // The width is drawn inside the body before the step adds it. At 62 or more it always
        // moves on, and no plot starts within 60 of the end.
        for (float x = Middle - half, width; x < Middle + half - 60; x += width, house++)
        {
            width = random.Float(62, 92);
            // The chance of flames falls from 1 to 0.58 to 0.16 down the hill, and their height
            // from 190 to 150 to 110. They come before the building, so they rise from behind it.
            // By day the test stops at Burns and takes no draw.
            if (Burns && random.Float(0, 1) < 1 - street * 0.42f) PaintFlames(canvas, x + width / 2, foot - 60, 190 - street * 40, random);
            // Kilns are tested first, so they stay whole even in a burnt street.
            if (house % 4 == 1) PaintKiln(canvas, x + width / 2, foot, tone, random);
            else if (!Burns && IsBurnt(street, house)) PaintRuin(canvas, SKRect.Create(x, foot - 70, width - 3, 72), tone, random);
            else PaintHouse(canvas, SKRect.Create(x, foot - 70, width - 3, 72), tone, street, random);
        }
        using SKPath wall = Shapes.Poly((Middle - half - 20, foot), (Middle + half + 20, foot), (Middle + half + 220, foot + 140),
            (Middle - half - 220, foot + 140));
        // The retaining wall is 140 high and the next street lies 135 lower, so that street's
        // houses stand in front of it and no gap is left.
        canvas.Fill(wall, Gradients.Down(wall.Bounds, Palette.Mix(tone, Burns ? Blaze : Dawn, 0.22f), Palette.Mix(tone, Soot, 0.5f)));
        Grain.Stone.Lay(canvas, wall, 0.5f);
        // The stairs change sides, at 1220 for the first and third streets and 760 for the second,
        // and widen downwards from 34 to 58 either side.
        float head = Middle + (street % 2 == 0 ? 200 : -260);
        for (int step = 0; step < 9; step++)
            canvas.Line(head - 34 - step * 3, foot + 4 + step * 8, head + 34 + step * 3, foot + 4 + step * 8, Heart.Fade(0.35f), 3);
    }

    private void PaintHouse(SKCanvas canvas, SKRect r, SKColor tone, int street, RandomGenerator random)
    {
        // Eaves vary from 16 above the plot's top to 8 below it, which breaks up the roof line.
        float eaves = r.Top - random.Float(-8, 16);
        using SKPath house = Shapes.Poly((r.Left, r.Bottom), (r.Left, eaves), (r.MidX, eaves - 42), (r.Right, eaves), (r.Right, r.Bottom));
        Light.Shadow(canvas, house, 8, 2, 0.4f);
        canvas.Fill(house, Gradients.Across(r, Palette.Mix(tone, Burns ? Blaze : Dawn, random.Float(0, 0.16f)), tone));
        foreach (float side in (float[])[-1, 1])
        {
            canvas.Line(r.MidX, eaves - 42, r.MidX + side * (r.Width / 2 + 3), eaves + 2, Soot, 6);
            // While the town burns a window is lit with a chance of 1, 0.75 or 0.5 from the top
            // street down; by day none is.
            bool isLit = Burns && random.Float(0, 1) > street * 0.25f;
            PaintBox(canvas, SKRect.Create(r.MidX + side * 16 - 6, eaves + 14, 12, 18), isLit ? Heart : Soot.Fade(0.8f));
        }
    }

    /// <summary>The fire began at the top, and had all night there. It spared the street by the river.</summary>
    private static bool IsBurnt(int street, int house) => street == 0 || street == 1 && house % 3 != 0;

    /// <summary>Black walls without a roof, and two rafters that still stand.</summary>
    private static void PaintRuin(SKCanvas canvas, SKRect r, SKColor tone, RandomGenerator random)
    {
        SKColor charred = Palette.Mix(tone, Soot, 0.75f);
        // The broken top is lowest near the middle, at most 40 down a plot 72 high, so at least 32
        // of wall is left.
        float left = r.Top + random.Float(4, 22), middle = r.Top + random.Float(24, 40), right = r.Top + random.Float(0, 26);
        // The rafters are painted before the walls, which hide their feet.
        canvas.Line(r.Left + 8, r.Bottom, r.MidX + 2, r.Top - random.Float(14, 34), Soot, 5);
        canvas.Line(r.Right - 12, r.Bottom, r.MidX + random.Float(4, 14), r.Top - random.Float(0, 16), Soot, 5);
        using SKPath walls = Shapes.Poly((r.Left, r.Bottom), (r.Left, left), (r.Left + 12, left + 6), (r.MidX - 8, middle),
            (r.MidX + 10, middle - 7), (r.Right - 10, right + 5), (r.Right, right), (r.Right, r.Bottom));
        Light.Shadow(canvas, walls, 8, 2, 0.4f);
        canvas.Fill(walls, Gradients.Down(r, Soot, charred));
        // The opening is faint dawn light, as though nothing stood behind it; ruins are painted
        // only by day.
        PaintBox(canvas, SKRect.Create(r.MidX + 12, r.Bottom - 30, 12, 18), Dawn.Fade(0.4f));
    }

    private void PaintKiln(SKCanvas canvas, float x, float foot, SKColor tone, RandomGenerator random)
    {
        // The flames start 6 below the rim and are painted first, so they seem to come out of the
        // neck.
        if (Burns) PaintFlames(canvas, x, foot - 176, 70, random);
        using SKPath kiln =
            Outlines.Shape("M-52 2 C-58 -90 -16 -110 -14 -172 L-19 -182 L19 -182 L14 -172 C16 -110 58 -90 52 2 Z").At(x, foot);
        Light.Shadow(canvas, kiln, 10, 2, 0.5f);
        canvas.Fill(kiln, Gradients.Across(kiln.Bounds, Palette.Mix(tone, Burns ? Blaze : Dawn, 0.35f), tone, Soot));
        canvas.Inside(kiln, () =>
        {
            // Five bands, from 40 to 160 above the foot, are drawn wider than the kiln and cut to
            // its curve by the clip.
            for (float y = foot - 40; y > foot - 170; y -= 30) canvas.Line(x - 60, y, x + 60, y, Soot.Fade(0.5f), 3);
        });
        using SKPath mouth = Outlines.Shape("M-11 0 L-11 -16 C-11 -32 11 -32 11 -16 L11 0 Z").At(x, foot);
        canvas.Fill(mouth, Burns ? Heart : Soot);
    }

    private static void PaintFlames(SKCanvas canvas, float x, float foot, float height, RandomGenerator random)
    {
        PaintGlow(canvas, x, foot - height / 3, height, Blaze, 0.4f);
        // The outline is 100 high, so height / 100 gives the first tongue the full height, and
        // each later one loses 16 percent of it: 190, 160, 129 and 99 for a height of 190. Odd
        // ones are mirrored for variety.
        for (int tongue = 0; tongue < 4; tongue++)
        {
            using SKPath flame =
                Outlines.Shape("M-16 0 C-34 -34 4 -48 -4 -72 C6 -80 10 -88 10 -100 C26 -74 14 -60 22 -40 C26 -24 22 -10 16 0 Z")
                .At(x + random.Float(-0.14f, 0.14f) * height, foot, height / 100 * (1 - tongue * 0.16f), random.Float(0, 14),
                    tongue % 2 == 1);
            // Later, smaller tongues lie in front and are hotter at the middle, going from Blaze
            // to Heart as tongue / 3 runs from 0 to 1.
            canvas.Fill(flame, Gradients.Down(flame.Bounds, Blaze.Fade(0.6f), Palette.Mix(Blaze, Heart, tongue / 3f), Heart));
        }
    }

    private static void PaintSparks(SKCanvas canvas, RandomGenerator random)
    {
        for (int i = 0; i < 260; i++)
        {
            float x = random.Float(420, 1800), y = random.Float(20, 640), size = random.Float(1.2f, 3.4f);
            // Each spark is a short streak rising to the right, the way the smoke drifts, and
            // larger ones are longer as well as thicker.
            canvas.Line(x, y, x + size * 3, y - size * 2, Heart.Fade(random.Float(0.2f, 0.9f)), size);
        }
    }
}
