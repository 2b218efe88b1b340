/*
 * Paints a dam with nine arches above a city, from the sky down to the near roofs. Paint lays the
 * upper river first, so that the wall stands in front of it, then the lower river, the arches with
 * their falls, the people on the crest, fog, roofs and rain. The fate sets sky and light, and
 * IsDone swaps boards, council and rain for open arches and carts. One seeded generator goes
 * through the steps in turn, so their order is part of the result.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// The Great Weir from the roofs of Ysketh: nine arches, a river that stands higher than the chimneys, and one lamp on top.
/// Once the council has risen, the windows are dark. Once the city is done, all nine run, and the carts go along the crest into the
/// morning.
/// </summary>
public sealed class GreatWeir(WeirFate fate) : Place
{
    /// <summary>
    /// Crest and Foot are the wall's top and bottom, with y growing downwards. Middle is the x of
    /// the central arch and Span the distance from one arch to the next.
    /// </summary>
    private const float Crest = 330, Foot = 640, Middle = 1000, Span = 168;

    private static readonly SKColor Ink = new(0x0C, 0x12, 0x1E);
    private static readonly SKColor Foam = new(0xDC, 0xEC, 0xF0);
    private static readonly SKColor Moon = new(0xC8, 0xD8, 0xFF);

    private bool IsDone => fate == WeirFate.Done;

    private SKColor[] Sky => fate switch
    {
        WeirFate.Done => [new(0x48, 0x6C, 0x9C), new(0xD8, 0xA8, 0x9C), new(0xFF, 0xDC, 0x9C)],
        WeirFate.Adjourned => [new(0x0A, 0x0E, 0x14), new(0x22, 0x2C, 0x34), new(0x4C, 0x58, 0x5E)],
        _ => [new(0x0A, 0x0E, 0x2A), new(0x22, 0x2C, 0x5C), new(0x62, 0x6C, 0x9C)],
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(14);
        PaintSky(canvas, Crest, Sky);
        // An adjourned council has neither moon nor sun, though the shine on the water is painted
        // for all fates.
        if (fate != WeirFate.Adjourned) PaintOrb(canvas, IsDone ? 1300 : 1420, IsDone ? 215 : 150, IsDone ? Lamp : Moon);
        PaintHills(canvas, 275, 100, 6, IsDone ? new(0x84, 0x78, 0x8C) : new(0x1C, 0x26, 0x46));
        PaintWater(canvas, new SKRect(0, 268, Width, Crest + 10), random);
        PaintWall(canvas, random);
        PaintWater(canvas, new SKRect(0, Foot, Width, Height), random);
        // The remainder is 0 for -3, 0 and 3, so three of the nine boarded arches leak. When all
        // is done, all nine run.
        for (int arch = -4; arch <= 4; arch++) PaintArch(canvas, Middle + arch * Span, IsDone || arch % 3 == 0, random);
        if (IsDone) PaintCarts(canvas, random);
        else PaintCouncil(canvas);
        PaintFog(canvas, 540, 720, 0.3f);
        // The small far roofs come before the large near ones, which overlap them.
        PaintRoofs(canvas, 690, 0.75f, random);
        PaintRoofs(canvas, 850, 1.2f, random);
        if (!IsDone) PaintRain(canvas, fate == WeirFate.Adjourned ? 900 : 220, random);
    }

    private static void PaintOrb(SKCanvas canvas, float x, float y, SKColor light)
    {
        PaintGlow(canvas, x, y, 720, light, 0.6f);
        using SKPath orb = Shapes.Disc(x, y, 62);
        Light.Glow(canvas, orb, light, 36, 0.9f);
        canvas.Fill(orb, Palette.Mix(light, SKColors.White, 0.7f));
    }

    private void PaintWater(SKCanvas canvas, SKRect water, RandomGenerator random)
    {
        PaintBox(canvas, water, Gradients.Down(water, Sky[2], Palette.Mix(Sky[0], Ink, 0.4f)));
        PaintShine(canvas, water, 1280, IsDone ? Lamp : Moon, 260, random);
    }

    private void PaintWall(SKCanvas canvas, RandomGenerator random)
    {
        var wall = new SKRect(0, Crest, Width, Foot);
        SKColor stone = IsDone ? new(0xA4, 0x88, 0x78) : new(0x46, 0x50, 0x6C);
        using SKPath face = Shapes.Cut(wall, 0);
        canvas.Fill(face, Gradients.Down(wall, stone, Palette.Mix(stone, Ink, 0.7f)));
        // Ten courses of 31 fill the wall exactly, as 640 - 330 = 310. Odd courses start half a
        // stone to the left, and stones of 69 by 28 leave joints of 3.
        for (int row = 0; row < 10; row++)
            for (float x = row % 2 * -36; x < Width; x += 72)
                PaintBox(canvas, SKRect.Create(x, Crest + row * 31, 69, 28), Foam.Fade(random.Float(0.01f, 0.09f)));
        Grain.Stone.Lay(canvas, face, 0.5f);
        // The half span puts the piers midway between arches: the first is at 76, and the
        // outermost left arch, at 328, stands between those at 244 and 412.
        for (float x = Middle - 5.5f * Span; x < Width; x += Span)
        {
            using SKPath pier = Shapes.Poly((x - 16, Crest), (x + 16, Crest), (x + 28, Foot), (x - 28, Foot));
            Light.Shadow(canvas, pier, 12, 0, 0.6f);
            canvas.Fill(pier, Gradients.Across(pier.Bounds, Palette.Mix(stone, Ink, 0.6f), stone));
        }
        // The coping goes on last to cover the heads of the piers.
        PaintBox(canvas, new SKRect(0, Crest - 4, Width, Crest + 16), Palette.Mix(stone, Foam, 0.2f));
    }

    /// <summary>Boarded up, an arch only leaks. Open, it reaches down to the river, so that no sill shows through the fall.</summary>
    private void PaintArch(SKCanvas canvas, float x, bool isWet, RandomGenerator random)
    {
        // The outline is drawn from the crown of the arch at 392, so the sill is turned into a
        // distance from there: 130 when boarded, 248 when open.
        float sill = IsDone ? Foot : 522;
        using SKPath arch = Outlines.Shape($"M-48 {sill - 392} L-48 48 C-48 -16 48 -16 48 48 L48 {sill - 392} Z").At(x, 392);
        canvas.Stroke(arch, Foam.Fade(0.16f), 14);
        canvas.Fill(arch, Ink);
        // The four boards end at 521, just above the boarded sill at 522.
        for (int board = 0; board < 4 && !IsDone; board++)
            PaintBox(canvas, SKRect.Create(x - 48, 444 + board * 20, 96, 17), new SKColor(0x6A, 0x52, 0x3C).Fade(random.Float(0.5f, 1)));
        if (!isWet) return;
        for (int i = 0; i < (IsDone ? 170 : 46); i++)
        {
            // Leaks start no higher than 505, at the lowest board. The streaks spread by a quarter
            // on their way down, from 44 to 55 at the edge, and the lowest end past Foot, in the
            // river.
            float away = random.Float(-44, 44), top = random.Float(IsDone ? 440 : 505, 570);
            canvas.Line(x + away, top, x + away * 1.25f, top + 84, Foam.Fade(random.Float(0.08f, 0.45f)), random.Float(1.5f, 4));
        }
        PaintGlow(canvas, x, Foot, IsDone ? 150 : 90, Foam, 0.5f);
    }

    private void PaintCouncil(SKCanvas canvas)
    {
        PaintGlow(canvas, Middle + 50, Crest - 100, 380, Lamp, 0.85f);
        canvas.Line(Middle + 50, Crest, Middle + 50, Crest - 120, Ink, 5);
        PaintBox(canvas, SKRect.Create(Middle + 40, Crest - 140, 20, 28), Lamp);
        // The reader is painted before the desk, which then hides part of the figure. This figure
        // stays when the council has adjourned.
        PaintPerson(canvas, Middle, 1.5f);
        using SKPath desk = Shapes.Poly((Middle - 56, Crest), (Middle - 56, Crest - 52), (Middle - 20, Crest - 62), (Middle - 20, Crest));
        canvas.Fill(desk, Ink);
        using SKPath list = Outlines.Shape("M0 0 L22 -4 C-6 60 30 110 8 190 L-14 196 C8 110 -28 60 0 0 Z").At(Middle - 66, Crest - 54);
        canvas.Fill(list, Palette.Vellum);
        for (int seat = 0; seat < 9; seat++)
        {
            // Four seats stand at 630 to 834 and five at 1132 to 1404, which leaves the middle to
            // the reader, the desk and the lamp.
            float x = seat < 4 ? Middle - 370 + seat * 68 : Middle - 140 + seat * 68;
            PaintBox(canvas, SKRect.Create(x + 14, Crest - 70, 6, 70), Ink);
            PaintBox(canvas, SKRect.Create(x - 16, Crest - 28, 34, 6), Ink);
            canvas.Line(x - 13, Crest - 26, x - 13, Crest, Ink, 5);
            // The chairs are there in both council scenes, but people sit in them only during the
            // reading.
            if (fate == WeirFate.Reading) PaintPerson(canvas, x, seat == 7 ? 0.7f : 1);
        }
    }

    private static void PaintCarts(SKCanvas canvas, RandomGenerator random)
    {
        for (float x = 90; x < Width; x += random.Float(190, 250))
        {
            // The load lifts only the two top corners, so the cart's bed keeps its height while
            // the heap varies.
            float load = random.Float(26, 58);
            using SKPath cart = Shapes.Poly((x - 40, Crest - 22), (x - 46, Crest - 44), (x - 28, Crest - 44 - load),
                (x + 16, Crest - 36 - load), (x + 42, Crest - 44), (x + 76, Crest - 34), (x + 38, Crest - 22));
            using SKPath wheel = Outlines.Ring(x, Crest - 19, 16, 6);
            canvas.Fill(cart, Ink);
            canvas.Fill(wheel, Ink);
            PaintPerson(canvas, x + 84, 0.95f);
            PaintPerson(canvas, x + 116, random.Float(0.5f, 0.9f));
        }
    }

    /// <summary>
    /// The outline has its origin at the feet and is set on Crest, so it fits only people on top of
    /// the wall. At size 1 it is 66 high.
    /// </summary>
    private static void PaintPerson(SKCanvas canvas, float x, float size)
    {
        using SKPath person = Outlines.Shape("M-15 0 L-11 -40 C-10 -52 10 -52 11 -40 L15 0 Z").With(Shapes.Disc(0, -57, 9))
            .At(x, Crest, size);
        canvas.Fill(person, Ink);
    }

    private void PaintRoofs(SKCanvas canvas, float foot, float size, RandomGenerator random)
    {
        // The width is declared in the loop's head because the step to the next house needs the
        // value that the body drew.
        for (float x = -30, width; x < Width; x += width + random.Float(2, 40) * size)
        {
            width = random.Float(80, 130) * size;
            float eaves = foot - random.Float(20, 90) * size;
            using SKPath house = Shapes.Poly((x, foot + 70), (x, eaves), (x + width / 2, eaves - width * 0.6f), (x + width, eaves),
                (x + width, foot + 70));
            // Dividing by the size gives far houses more of the sky's colour: at night up to 0.3 /
            // 0.75 = 0.4, against 0.25 in the near row.
            SKColor tone = Palette.Mix(Ink, Sky[1], (IsDone ? 0.2f : 0.3f) / size * random.Float(0.5f, 1));
            // The chimney comes before the house, so that the slope of the roof hides its lower
            // end.
            PaintBox(canvas, SKRect.Create(x + width * 0.68f, eaves - width * 0.56f, width * 0.12f, width * 0.4f), tone);
            canvas.Fill(house, Gradients.Down(house.Bounds, tone, tone, tone.Fade(0.2f)));
            // Windows are lit only during the reading, and then a draw below 0.25 leaves one dark.
            // For other fates the test stops early and draws no number.
            for (int window = 0; window < 2; window++)
                PaintBox(canvas, SKRect.Create(x + width * (0.24f + window * 0.36f), eaves + 4, width * 0.16f, width * 0.22f),
                    fate != WeirFate.Reading || random.Float(0, 1) < 0.25f ? Ink : Lamp.Fade(random.Float(0.5f, 1)));
        }
    }

    private static void PaintRain(SKCanvas canvas, int drops, RandomGenerator random)
    {
        for (int i = 0; i < drops; i++)
        {
            // Drops may start above the page and up to 100 beyond its right edge, because they
            // slant to the left and would otherwise leave that corner bare.
            float x = random.Float(0, Width + 100), y = random.Float(-60, Height);
            canvas.Line(x, y, x - 22, y + 60, Foam.Fade(random.Float(0.04f, 0.18f)), 1.5f);
        }
    }
}
