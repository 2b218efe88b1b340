/*
 * Paints the dam in layers from the sky to the fog, with the fate given to the constructor
 * deciding the light, who works or sits, and where water comes through. `Paint` calls the wall
 * before the crest, since bells and labourers stand on the wall's top edge, and the breach after
 * both, since it covers a part of them. `PaintWater` serves the thin leak as well as the burst.
 * All painters share one random generator, so the order of the calls is part of the picture.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>
/// The dam from below, under the moon: four bells on its crest and the dead in a row between them. They sit down gang by
/// gang, and when it is decided whether the last sits too, the sun is up; once it has burst there is a gap in the row.
/// </summary>
public sealed class HighDam(DamFate fate) : Place
{
    /// <summary>
    /// The y of the wall's top and bottom. The props in `PaintWall` have 760 written into their
    /// outline, so they do not follow a change of `Foot`.
    /// </summary>
    private const float Crest = 340, Foot = 760;

    /// <summary>Whoever speaks stands to the left of it.</summary>
    private const float FirstBell = 580;

    /// <summary>
    /// The four bells stand at 580, 870, 1160 and 1450. Each needs room for two labourers, the
    /// second 184 to its right.
    /// </summary>
    private const float BellToBell = 290;

    private static readonly SKColor Moon = new(0xC8, 0xDC, 0xF4);
    private static readonly SKColor Stone = new(0x4A, 0x54, 0x66);

    private bool IsMorning => fate is DamFate.Seated or DamFate.UnderProtest;

    /// <summary>
    /// One colour serves the disc in the sky, the lit edges and the reflection, so they change
    /// together between moon and sun.
    /// </summary>
    private SKColor Shine => IsMorning ? Lamp : Moon;

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(10);
        if (IsMorning) PaintSky(canvas, Foot, new(0x4A, 0x6C, 0x98), new(0xFF, 0xC4, 0x8C), Lamp);
        else PaintSky(canvas, Foot, new(0x0A, 0x12, 0x2C), new(0x44, 0x60, 0x8C), Moon);
        PaintGlow(canvas, 980, 240, 620, Shine, 0.6f);
        using SKPath disc = Disc(980, 240, 128);
        Light.Glow(canvas, disc, Shine, 40, 0.8f);
        canvas.Fill(disc, Palette.Mix(Shine, SKColors.White, 0.6f));
        Grain.Cloud.Lay(canvas, disc, 0.25f);
        // The disc reaches down to 240 + 128 = 368, below the crest at 340, so the wall has to
        // come after it to hide its lower rim.
        PaintWall(canvas, random);
        PaintCrest(canvas);
        var pool = new SKRect(0, Foot, Width, Height);
        PaintBox(canvas, pool, Gradients.Down(pool, new(0x24, 0x38, 0x4C), Palette.Night));
        PaintShine(canvas, pool, 980, Shine, 260, random);
        if (fate == DamFate.Seated) PaintWater(canvas, random, 1070, 480, 1, 16);
        // The breach comes after the pool because its water reaches 40 below `Foot`, over the
        // surface.
        if (fate == DamFate.Burst) PaintBreach(canvas, random);
        using SKPath slopes = Shape("M0 110 L130 170 L210 300 L300 350 L380 600 L520 800 L0 1080 Z")
            .With(Shape("M1920 80 L1780 190 L1720 320 L1640 370 L1570 620 L1440 800 L1920 1080 Z"));
        Silhouettes.PaintLit(canvas, slopes, Shine.Fade(0.6f), 3, Palette.SlateDeep);
        Grain.Stone.Lay(canvas, slopes, 0.3f);
        PaintFog(canvas, 620, 880, 0.3f);
    }

    private void PaintWall(SKCanvas canvas, RandomGenerator random)
    {
        PaintBox(canvas, new SKRect(0, Crest, Width, Foot), Palette.Night);
        // Stones of 81 by 32 on a grid of 84 by 35 let the dark base show as joints. Each row
        // starts up to 80 further left, so that upright joints do not line up.
        for (float y = Crest; y < Foot; y += 35)
            for (float x = -random.Float(0, 80); x < Width; x += 84)
            {
                SKColor lit = Palette.Mix(Stone, Shine, random.Float(0, 0.2f));
                // Rows darken downwards: the first is mixed with no night at all, the last, at y =
                // 725, with 385 / 620 or about 0.62.
                PaintBox(canvas, SKRect.Create(x, y, 81, 32), Palette.Mix(lit, Palette.Night, (y - Crest) / 620));
            }
        for (float x = 420; x < 1600; x += 186)
        {
            using SKPath prop = Line("M0 400 V760 M0 420 L-60 760 M0 420 L60 760 M-30 590 H30", 11, isRound: false).At(x, 0);
            Silhouettes.PaintLit(canvas, prop, Shine.Fade(0.7f), 2, Palette.SlateDeep);
        }
    }

    private void PaintCrest(SKCanvas canvas)
    {
        for (int i = 0; i < 4; i++)
        {
            float x = FirstBell + i * BellToBell;
            // The bells at 870 and 1160 stood where the gap now is, between 720 and 1240.
            if (fate == DamFate.Burst && i is 1 or 2) continue;
            using SKPath frame = Line("M-40 0 L-30 -150 H30 L40 0 M-52 -142 L0 -180 L52 -142", 10, isRound: false).At(x, Crest);
            canvas.Fill(frame, Palette.Night);
            // The last gang has the bell on the left, as on the board.
            bool rings = fate == DamFate.Working || (fate is DamFate.LastBell or DamFate.UnderProtest && i == 0);
            // All four bells ring while the gangs work, and only the leftmost in the two fates
            // where a single gang is left standing.
            if (rings) PaintGlow(canvas, x, Crest - 116, 130, Palette.Ember, 0.7f);
            using SKPath bell = Shape("M-26 50 C-14 36 -20 4 0 2 C20 4 14 36 26 50 Z")
                .At(x, Crest - 146, 1, rings ? 16 : 0);
            canvas.Fill(bell, rings ? Lamp : Palette.CopperDeep);
            // The outer bells stay after a burst, but without labourers; the second one beside the
            // first bell would be at 764, in the gap.
            if (fate == DamFate.Burst) continue;
            bool sits = fate == DamFate.Seated || (fate is DamFate.LastBell or DamFate.UnderProtest && i > 0);
            // `hangsLegs` only has an effect for those who sit, so it can be passed for standing
            // ones too.
            for (int hand = 1; hand <= 2; hand++) Labourer.Paint(canvas, x + hand * 92, Crest, 0.92f, sits, Shine, hangsLegs: true);
        }
    }

    private static void PaintBreach(SKCanvas canvas, RandomGenerator random)
    {
        // The remainder only varies the height of the three jets: they start at 450, 480 and 440.
        foreach (float x in (float[])[640, 1090, 1330]) PaintWater(canvas, random, x, 440 + x % 70, 4, 30);
        using SKPath gap = Shapes.Poly((720, Crest - 1), (1240, Crest - 1), (1200, 450), (1250, 560), (1330, Foot + 40), (630, Foot + 40),
            (730, 570), (770, 450));
        // The gap starts one above the crest, so no line of wall is left along its top.
        canvas.Fill(gap, Gradients.Down(gap.Bounds, new(0x30, 0x54, 0x70), Moon, Moon.Fade(0.2f)));
        for (float x = 790; x < 1200; x += 48) PaintWater(canvas, random, x, Crest + 10, 30, 50);
    }

    private static void PaintWater(SKCanvas canvas, RandomGenerator random, float x, float top, float width, int threads)
    {
        for (int i = 0; i < threads; i++)
        {
            // The same `aside` is used at both ends, so a thread keeps its side while the fall
            // widens by 30. With x = 1090, width 4 and `aside` 1 it starts at 1094 and ends at
            // 1090 + 34 + 11 = 1135; the last term leans falls away from 980, the middle of the
            // light.
            float aside = random.Float(-1, 1);
            canvas.Line(x + aside * width, top + random.Float(0, 40), x + aside * (width + 30) + (x - 980) * 0.1f, Foot + 10,
                Moon.Fade(random.Float(0.04f, 0.2f)), 2);
        }
        PaintGlow(canvas, x, Foot, 110, Moon, 0.3f);
    }
}
