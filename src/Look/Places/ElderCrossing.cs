/*
 * Paints a river gorge with a stone bridge in the middle and tents on both banks, as the fate
 * given to the constructor demands. Paint lays sky, peaks and water first, then the bridge under a
 * transform of its own, then banks, tents and whoever is about. Haze carries the mood of each fate
 * into nearly all the colours. Deck is the common height for the bridge, the face, the carts and
 * the soldiers.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The Elder Bridge with its face, between two camps. Afterwards carts cross it, or it lies on its back.</summary>
public sealed class ElderCrossing(ElderFate fate) : Upland
{
    private const float Middle = 1060, Deck = 370, River = 540;

    private static readonly SKColor League = new(0xC8, 0x44, 0x34), Bench = new(0x40, 0x68, 0xC0), Stone = new(0xA4, 0xA8, 0x90);

    /// <summary>
    /// Contested and Quiet share the last, greenish haze, so the sky alone doesn't tell them apart.
    /// </summary>
    private SKColor Haze => fate switch
    {
        ElderFate.Settled => new(0xF8, 0xC4, 0x80),
        ElderFate.Shut => new(0x60, 0x70, 0x7C),
        _ => new(0xD4, 0xE8, 0xC8),
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(24);
        PaintSky(canvas, River, new(0x18, 0x38, 0x48), Palette.Mix(new(0x40, 0x7C, 0x84), Haze, 0.3f), Haze);
        PaintPeaks(canvas, 480, 280, Palette.Mix(new(0x38, 0x5C, 0x64), Haze, 0.35f), Haze, Haze, 9);
        PaintGlow(canvas, Middle, 260, 520, Haze, 0.5f);
        var water = new SKRect(0, River - 40, Width, Height);
        PaintBox(canvas, water, Gradients.Down(water, Palette.Mix(Haze, new(0x20, 0x58, 0x60), 0.55f), new(0x10, 0x2C, 0x34), Ink));
        PaintShine(canvas, water, Middle, Haze, 900, random);
        // Save and Restore keep the turn to the bridge; without them the banks and tents would be
        // turned over too. The pivot height 460 is the middle of the body, which runs from 370 to
        // 550, so the bridge rolls over where it stands.
        canvas.Save();
        if (fate == ElderFate.Shut) canvas.RotateDegrees(176, Middle, 460);
        PaintArches(canvas, random);
        // The face goes inside the same transform as the arches, but a bridge on its back shows
        // none.
        if (fate != ElderFate.Shut) PaintFace(canvas);
        canvas.Restore();
        SKColor rock = new(0x44, 0x54, 0x50), turf = new(0x78, 0x84, 0x48);
        PaintRock(canvas, "M0 380 L340 388 L590 384 L604 480 L560 620 L430 800 L380 1080 H0 Z", rock, turf, random);
        PaintRock(canvas, "M1920 370 L1700 386 L1530 384 L1516 490 L1570 640 L1680 820 L1720 1080 H1920 Z", rock, turf, random);
        foreach ((float x, SKColor side) in ((float, SKColor)[])[(300, League), (460, League), (1660, Bench), (1810, Bench)])
            PaintTent(canvas, x, 380, 0.75f, Palette.Mix(side, Haze, 0.4f));
        if (fate == ElderFate.Contested) PaintArmies(canvas, random);
        if (fate == ElderFate.Settled)
            foreach (float x in (float[])[700, 1290]) PaintCart(canvas, x, Deck - 8, 0.8f, Haze);
        // For Shut the fog begins higher, at 300, and so reaches over the whole overturned bridge.
        PaintFog(canvas, fate == ElderFate.Shut ? 300 : 470, 720, 0.3f);
    }

    /// <summary>
    /// Three discs are cut from one block. The middle arch rises to 420 and the side ones to 445,
    /// which leaves 50 of stone under the deck at the thinnest.
    /// </summary>
    private static void PaintArches(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath openings = Disc(Middle, River + 30, 150)
            .With(Disc(Middle - 305, River + 10, 105), Disc(Middle + 305, River + 10, 105));
        using SKPath body = Box(Middle - 445, Deck, Middle + 445, River + 10).Less(openings);
        Light.Shadow(canvas, body, 16, 10, 0.5f);
        canvas.Fill(body, Gradients.Down(body.Bounds, Stone, Palette.Mix(Stone, Ink, 0.65f)));
        // The clip lets the courses be drawn across the full width. It also cuts away the half of
        // the rim that falls into the openings, so 15 of its 30 remain.
        canvas.Inside(body, () =>
        {
            for (float y = Deck; y < River; y += 26)
            {
                canvas.Line(0, y, Width, y, Ink.Fade(0.3f), 2);
                // Joints are spaced at random in each course, so they don't line up from one to
                // the next.
                for (float x = 600; x < 1520; x += random.Float(36, 76)) canvas.Line(x, y, x, y + 26, Ink.Fade(0.3f), 2);
            }
            canvas.Stroke(openings, Palette.Mix(Stone, SKColors.White, 0.2f), 30);
        });
        Grain.Stone.Lay(canvas, body, 0.6f);
        canvas.Line(Middle - 450, Deck, Middle + 450, Deck, Stone, 16);
    }

    private void PaintFace(SKCanvas canvas)
    {
        using SKPath head = Shape("M-84 -190 Q0 -214 84 -190 L76 -50 L52 34 H-52 L-76 -50 Z").At(Middle, Deck);
        using SKPath hollows = Shape("M-60 -124 h42 v28 h-42 Z M18 -124 h42 v28 h-42 Z M2 -120 L22 -48 H-18 L2 -58 Z M-36 -16 h72 v9 h-72 Z")
            .At(Middle, Deck);
        using SKPath brows = Line("M-70 -134 Q-42 -152 -14 -138 M70 -134 Q42 -152 14 -138", 16).At(Middle, Deck);
        Light.Shadow(canvas, head, 14, 8, 0.55f);
        canvas.Fill(head, Gradients.Across(head.Bounds, Palette.Mix(Stone, Haze, 0.4f), Palette.Mix(Stone, Ink, 0.4f)));
        Grain.Stone.Lay(canvas, head, 0.6f);
        canvas.Fill(hollows, Ink.Fade(0.8f));
        canvas.Fill(brows, new SKColor(0x54, 0x78, 0x38));
        // The scales tip only while the bridge is Contested. The beam then runs from 176 on the
        // left to 132 on the right, and pivot - side * lean gives each pan the height of its own
        // end.
        float lean = fate == ElderFate.Contested ? 22 : 0, pivot = Deck - 216;
        SKColor brass = new(0xB8, 0x84, 0x34);
        canvas.Line(Middle - 200, pivot + lean, Middle + 200, pivot - lean, brass, 10);
        foreach (int side in (int[])[-1, 1])
        {
            // The lamps must sit in the eye hollows of the outline above, whose centres are 39 to
            // either side and 110 over the deck.
            PaintGlow(canvas, Middle + side * 39, Deck - 110, 44, Lamp, 0.9f);
            PaintBox(canvas, Shapes.Square(Middle + side * 39, Deck - 110, 12), Lamp);
            using SKPath chains = Line("M-38 84 L0 0 L38 84", 3).At(Middle + side * 196, pivot - side * lean);
            using SKPath pan = Shape("M-46 82 H46 Q0 126 -46 82 Z").At(Middle + side * 196, pivot - side * lean);
            canvas.Fill(chains, brass);
            canvas.Fill(pan, side < 0 ? League : Bench);
        }
    }

    private void PaintArmies(SKCanvas canvas, RandomGenerator random)
    {
        foreach (SKColor side in (SKColor[])[League, Bench])
        {
            canvas.Save();
            // The second army is the first mirrored about Middle, so its pole at 572 appears at
            // 1548. Restore undoes the flip before the next painting.
            if (side == Bench) canvas.Scale(-1, 1, Middle, 0);
            canvas.Line(572, 380, 572, 170, Ink, 6);
            using SKPath flag = Shape("M572 172 Q620 160 676 184 L650 206 L680 236 Q620 216 572 234 Z");
            canvas.Fill(flag, side);
            for (int i = 0; i < 6; i++) PaintWalker(canvas, 636 + i * 32, Deck - 6, random.Float(0.6f, 0.75f), side == Bench ? 1 : i, Haze);
            canvas.Restore();
        }
    }
}
