/*
 * Paints a gorge and its rope bridge from back to front: sky, peaks, depths, the two banks, firs,
 * tents, bridge, people. The crossing picks day or night through IsNight and Glow, the shape of
 * the bridge through Deck and Rail, and the groups that PaintPeople draws. All of it is laid out
 * in coordinates from before the zoom, which Paint sets up first and undoes last. One seeded
 * generator passes through the steps, so their order also settles the random sizes.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// The Grevask's rope bridge, with the sun going down in the gorge behind it. Afterwards it is night: everybody is at the
/// fires on the far side, or the bridge hangs down and half of them walk away.
/// </summary>
public sealed class Gorge(GorgeCrossing crossing) : Upland
{
    /// <summary>
    /// The bridge hangs between posts at x Near and Far, with its ends at height Brink. The
    /// outlines of the banks, the blanket and the walker on the bridge repeat these places as plain
    /// numbers, so they have to move together.
    /// </summary>
    private const float Near = 790, Far = 1330, Brink = 410;

    // So near that even the lowest plank of the bridge is above the page.
    private const float Zoom = 1.12f;

    private static readonly SKColor[] Rags = [new(0xC8, 0x44, 0x34), new(0xF0, 0xBC, 0x50), new(0x48, 0xA0, 0x94)];

    private bool IsNight => crossing != GorgeCrossing.Waiting;

    private SKColor Glow => IsNight ? new(0x9C, 0xAC, 0xD8) : new(0xFF, 0xC4, 0x9C);

    protected override void Paint(SKCanvas canvas)
    {
        canvas.Save();
        // The middle of the bottom edge stays where it is, and everything else moves up and
        // outwards from it.
        canvas.Scale(Zoom, Zoom, Width / 2, Height);
        var random = new RandomGenerator(40);
        SKColor haze = IsNight ? new(0x3C, 0x48, 0x74) : new(0xE8, 0x98, 0x84);
        SKColor rock = IsNight ? new(0x30, 0x34, 0x50) : new(0x5C, 0x48, 0x60);
        PaintSky(canvas, 520, IsNight ? new(0x0A, 0x0E, 0x24) : new(0x38, 0x30, 0x68), Palette.Mix(haze, rock, 0.4f), haze);
        if (crossing == GorgeCrossing.Crossed) PaintSpecks(canvas, 260, 380, 0, random);
        PaintPeaks(canvas, 470, 340, Palette.Mix(rock, haze, 0.4f), Glow, haze, 4);
        PaintGlow(canvas, 1050, 400, 560, Glow, IsNight ? 0.2f : 0.7f);
        PaintDepths(canvas, Palette.Mix(rock, haze, 0.45f), random);
        SKColor turf = Palette.Mix(new(0x60, 0x70, 0x40), rock, IsNight ? 0.7f : 0.2f);
        PaintRock(canvas, "M0 452 L300 432 L560 418 L806 416 L822 470 L786 540 L836 640 L810 760 L890 900 L870 1080 L0 1080 Z",
            rock, turf, random);
        PaintRock(canvas, "M1314 416 L1600 410 L1920 380 V1080 H1210 L1240 880 L1296 760 L1272 620 L1326 520 L1300 462 Z", rock,
            turf, random);
        // Seven firs stand on the near bank, at x 0 to 312, and five on the far one, at 1694 to
        // 1902, clear of bridge and tents.
        for (int i = 0; i < 12; i++) PaintFir(canvas, i < 7 ? i * 52 : 1330 + i * 52, i < 7 ? 446 : 404, random.Float(130, 270), Ink);
        PaintTent(canvas, 1490, 408, 0.8f, Palette.Mix(Glow, rock, 0.35f));
        PaintTent(canvas, 1630, 402, 0.6f, Palette.Mix(Glow, rock, 0.5f));
        PaintBridge(canvas);
        PaintPeople(canvas, random);
        canvas.Restore();
    }

    private void PaintDepths(SKCanvas canvas, SKColor rock, RandomGenerator random)
    {
        var below = new SKRect(0, 470, Width, Height);
        // The gradient starts transparent, so that no hard edge shows at 470 where it meets the
        // peaks.
        PaintBox(canvas, below, Gradients.Down(below, rock.Fade(0), Palette.Mix(rock, Ink, 0.5f), Ink));
        PaintRock(canvas, "M600 470 L900 496 L950 580 L940 660 L1020 800 L1000 1080 H600 Z", rock, rock, random);
        PaintRock(canvas, "M1500 460 L1210 490 L1150 570 L1160 670 L1080 800 L1120 1080 H1500 Z", rock, rock, random);
        // The shine lies in the channel that the two rocks above leave open, about x 1020 to 1080
        // at its narrowest.
        PaintShine(canvas, new SKRect(990, 680, 1120, Height), 1050, Glow, 260, random);
        PaintFog(canvas, 520, 900, 0.25f);
    }

    private void PaintBridge(SKCanvas canvas)
    {
        foreach (float x in (float[])[Near, Far]) canvas.Line(x, Brink + 10, x, Brink - 150, Ink, 13);
        // There are 27 stretches from knot to knot. The last ends at part 1, exactly at the far
        // post.
        const int knots = 27;
        for (int i = 0; i < knots; i++)
        {
            SKPoint deck = Deck(i / (float)knots), next = Deck((i + 1f) / knots), rail = Rail(i / (float)knots),
                on = Rail((i + 1f) / knots);
            canvas.Line(deck.X, deck.Y, next.X, next.Y, Ink, 3);
            // The thick stroke covers only the first half of the stretch, so planks alternate with
            // gaps over the thin rope.
            canvas.Line(deck.X, deck.Y, (deck.X + next.X) / 2, (deck.Y + next.Y) / 2, Ink, 10);
            canvas.Line(rail.X, rail.Y, on.X, on.Y, Ink, 4);
            canvas.Line(rail.X, rail.Y, deck.X, deck.Y, Ink, 1.8f);
            using SKPath rag = Shapes.Poly(rail, on, new SKPoint(rail.X + 14, rail.Y + 26));
            // Odd knots alone carry a rag, and since the colours go by i % 3, knots 1, 3 and 5
            // still take all three in turn.
            if (i % 2 == 1) canvas.Fill(rag, Palette.Mix(Rags[i % Rags.Length], Ink, IsNight ? 0.4f : 0));
        }
    }

    /// <summary>
    /// Part runs from 0 at the near end to 1 at the far one. Tied, the deck sags by 220 / 4 = 55
    /// halfway. Untied, it hangs from the far post, with its loose end at (1260, 830); the square
    /// root spends half of the sideways drift in the top quarter, so that the rest drops steeply.
    /// </summary>
    private SKPoint Deck(float part) => crossing == GorgeCrossing.Untied
        ? new(Far - 70 * MathF.Sqrt(1 - part), Brink + 420 * (1 - part))
        : new(float.Lerp(Near, Far, part), Brink + 220 * part * (1 - part));

    /// <summary>
    /// The tied rail is 130 above the deck at the posts and 52.5 above it halfway. Untied, that
    /// height shrinks to nothing at the loose end, where the rail lies 40 to the left instead.
    /// </summary>
    private SKPoint Rail(float part) => Deck(part) - (crossing == GorgeCrossing.Untied
        ? new SKPoint(40 * (1 - part), 130 * part)
        : new SKPoint(0, 130 - 310 * part * (1 - part)));

    /// <summary>Nobody gets to the bridge but past her blanket.</summary>
    private void PaintAunt(SKCanvas canvas)
    {
        // The blanket reaches to x 782, just short of the near post at 790, and so fills the way
        // onto the bridge.
        canvas.Fill(Shapes.Poly((694, 400), (772, 400), (782, 420), (680, 420)), Palette.Mix(Rags[0], Ink, 0.2f));
        canvas.Line(683, 415, 779, 415, Rags[1], 2.5f);
        using SKPath aunt = RoadMeetings.Sitter.With(Outlines.Disc(-8, -96, 9)).At(748, 410, 0.85f, isMirrored: true);
        Silhouettes.PaintLit(canvas, aunt, Glow, 2.2f, Ink);
    }

    private void PaintPeople(SKCanvas canvas, RandomGenerator random)
    {
        if (crossing == GorgeCrossing.Waiting)
        {
            PaintCart(canvas, 440, 418, 0.8f, Glow);
            for (int i = 0; i < 5; i++) PaintWalker(canvas, 550 + i * 27, 410, random.Float(0.45f, 0.78f), i, Glow);
            PaintAunt(canvas);
            // 1060 is halfway between the posts, so Deck(0.5f) gives the height of the plank under
            // this walker's feet.
            PaintWalker(canvas, 1060, Deck(0.5f).Y, 0.85f, 1, Glow);
            return;
        }
        if (crossing == GorgeCrossing.Crossed) PaintFire(canvas, 1400, 402, 0.7f, random);
        else
        {
            // They walk to the left, back the way they came.
            canvas.Save();
            // Mirroring turns the walkers round and makes their x negative: -700 + i * 44 lands at
            // 700 down to 436 on the page. Restore has to come before the fog and the people on
            // the far side.
            canvas.Scale(-1, 1);
            for (int i = 0; i < 7; i++) PaintWalker(canvas, -700 + i * 44, 410 + i * 1.5f, random.Float(0.5f, 0.78f), i, Glow);
            canvas.Restore();
            PaintFog(canvas, 260, 620, 0.4f);
        }
        // Math.Min adds 70 from the second walker on, so the first stands at 1350 and the next at
        // 1450, with room for the fire at 1400 between them.
        for (int i = 0; i < 9; i++) PaintWalker(canvas, 1350 + i * 30 + Math.Min(i, 1) * 70, 408, random.Float(0.45f, 0.7f), i, Lamp);
    }
}
