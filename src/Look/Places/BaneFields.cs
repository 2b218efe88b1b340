/*
 * Paints a field of violet plants on either side of a lane that leads to a barn, in one of four
 * versions chosen by the harvest given to the constructor. Paint works from back to front, since
 * later layers cover earlier ones: sky, glow, hills, ground and lane, then plants, barn, people
 * and fog. One generator with a constant seed passes through plants, barn and fog in that order,
 * so a draw added or dropped in one shifts the numbers the next receives.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Violet rows that run towards a drying barn, with pickers in them and fog on either hand.</summary>
public sealed class BaneFields(BaneHarvest harvest) : Upland
{
    private const float Middle = 1060, Horizon = 400;

    private static readonly SKColor Violet = new(0xA8, 0x68, 0xE8);

    /// <summary>
    /// Sky, hills, ground, lane and the light on the figures take this colour, so one arm re-tints
    /// the whole picture. Standing has no arm of its own and falls to the default.
    /// </summary>
    private SKColor Haze => harvest switch
    {
        BaneHarvest.Burnt => new(0xB0, 0x50, 0xC0),
        BaneHarvest.Bought => new(0xFF, 0xA0, 0x58),
        BaneHarvest.Sown => new(0x88, 0x94, 0x98),
        _ => new(0xD8, 0xD8, 0xB0),
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(27);
        PaintSky(canvas, Horizon, new(0x1C, 0x28, 0x34), Palette.Mix(Ink, Haze, 0.5f), Haze);
        PaintGlow(canvas, 700, harvest == BaneHarvest.Bought ? 370 : 190, 300, Haze, 0.9f);
        PaintHills(canvas, Horizon, 150, 4, Palette.Mix(Ink, Haze, 0.45f));
        var ground = new SKRect(0, Horizon, Width, Height);
        PaintBox(canvas, ground, Gradients.Down(ground, Palette.Mix(new(0x2C, 0x34, 0x2C), Haze, 0.3f), new(0x20, 0x24, 0x20), Ink));
        using SKPath lane = Shapes.Poly((Middle - 30, Horizon), (Middle + 30, Horizon), (Middle + 260, Height), (Middle - 260, Height));
        canvas.Fill(lane, Gradients.Down(ground, Haze.Fade(0.6f), Haze.Fade(0.05f)));
        PaintRows(canvas, random);
        PaintBarn(canvas, random);
        // Sown gets neither pickers nor walkers. For Burnt and Bought the walkers go from 960, 470
        // at size 0.7 to 588, 566 at 1.24, far to near, so that nearer ones overlap farther ones.
        if (harvest == BaneHarvest.Standing) PaintPickers(canvas);
        else if (harvest != BaneHarvest.Sown)
            for (int i = 0; i < 7; i++) PaintWalker(canvas, 960 - i * 62, 470 + i * 16, 0.7f + i * 0.09f, i, Haze);
        if (harvest is BaneHarvest.Standing or BaneHarvest.Sown) PaintBanks(canvas, random);
    }

    private void PaintRows(SKCanvas canvas, RandomGenerator random)
    {
        bool isCut = harvest is BaneHarvest.Bought or BaneHarvest.Sown;
        // Growing by 7 percent a step gives 52 bands, close together at the horizon and wide apart
        // in front, painted from far to near.
        for (float near = 0.03f; near < 1; near *= 1.07f)
            for (int row = -22; row <= 22; row++)
            {
                // Keeps the lane open: row 1 would stand 26 + 230 * near from Middle, inside the
                // lane's half width of 30 + 230 * near.
                if (Math.Abs(row) < 2) continue;
                float x = Middle + row * (26 + 230 * near) + random.Float(-20, 20) * near, y = Horizon + near * (Height - Horizon);
                float tall = (8 + 130 * near) * random.Float(0.7f, 1.2f) * (isCut ? 0.2f : 1);
                // The draw happens only for Burnt, because && stops early, so later numbers differ
                // from one harvest to another.
                SKColor bloom = harvest == BaneHarvest.Burnt && random.Float(0, 1) < 0.4f ? Flame : Violet;
                foreach (float lean in (float[])[-0.3f, 0.04f, 0.32f])
                {
                    canvas.Line(x, y, x + lean * tall, y - tall, new SKColor(0x30, 0x4C, 0x38), 1 + 4 * near);
                    if (isCut) continue;
                    SKColor tone = Palette.Mix(bloom, Ink, near * 0.6f + random.Float(0, 0.3f));
                    canvas.Line(x + lean * tall * 0.55f, y - tall * 0.55f, x + lean * tall, y - tall, tone, 3 + 13 * near);
                }
            }
    }

    private void PaintBarn(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath barn = Shape("M-150 0 V-84 H-172 L-124 -146 H-52 L-14 -250 V-278 L22 -296 L16 -272 H58 V-266 H14 V-250 L52 -146 "
            + "H124 L172 -84 H150 V0 Z").At(Middle, Horizon + 24);
        if (harvest == BaneHarvest.Burnt) PaintGlow(canvas, Middle, 280, 620, Violet, 0.9f);
        Silhouettes.PaintLit(canvas, barn, Haze, 4, Ink);
        if (harvest == BaneHarvest.Bought)
        {
            using SKPath padlock = Ring(0, -16, 11, 5).With(Box(-16, -14, 16, 12)).At(Middle, Horizon - 14);
            canvas.Fill(padlock, Lamp);
            // Bought stops here: the padlock stands in for the lit opening and the bunches that
            // hang in it.
            return;
        }
        PaintBox(canvas, new(Middle - 126, Horizon - 52, Middle + 126, Horizon + 22), Lamp.Fade(0.75f));
        for (float x = Middle - 112; x < Middle + 120; x += 22)
            canvas.Line(x, Horizon - 48, x, Horizon - random.Float(10, 26), Palette.Mix(Violet, Ink, 0.5f), 12);
        if (harvest != BaneHarvest.Burnt) return;
        foreach (float x in (float[])[480, 960, 1150, 1560]) PaintFire(canvas, x, Horizon + 30, random.Float(0.9f, 1.4f), random);
    }

    private void PaintPickers(SKCanvas canvas)
    {
        // Size follows the foot: (470 - 330) / 170 is 0.82 and (590 - 330) / 170 is 1.53. The
        // figure leans right, so those beyond Middle are mirrored and all bend towards the lane.
        // The one at 800 comes last because it overlaps the one at 860.
        foreach ((float x, float foot) in ((float, float)[])[(860, 470), (700, 500), (520, 560), (1290, 480), (1450, 540), (800, 590)])
        {
            using SKPath picker = Shape("M-20 0 C-20 -30 -16 -60 6 -82 L22 -76 C16 -56 16 -30 20 0 Z")
                .With(Disc(22, -88, 10), Shape("M0 -102 L28 -108 L44 -84 Z"), Line("M14 -70 L36 -44", 7),
                    Line("M36 -44 C56 -48 58 -28 44 -24", 3))
                .At(x, foot, (foot - 330) / 170, isMirrored: x > Middle);
            Silhouettes.PaintLit(canvas, picker, Haze, 2.4f, Ink);
        }
    }

    /// <summary>Once the seed is in, the fog no longer keeps to the sides.</summary>
    private void PaintBanks(SKCanvas canvas, RandomGenerator random)
    {
        float reach = harvest == BaneHarvest.Sown ? 960 : 440;
        for (int i = 0; i < 26; i++)
        {
            float inwards = random.Float(0, reach);
            PaintGlow(canvas, i % 2 == 0 ? inwards : Width - inwards, random.Float(340, 540), random.Float(180, 300), SKColors.White, 0.3f);
        }
    }
}
