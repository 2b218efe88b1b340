/*
 * Paints one of two separate pictures, chosen by the fate given to the constructor. Found fills
 * the canvas with a close view of violet cloth, where a card sticks out of a pocket; Offered shows
 * a wall, a rail and a man holding out a coat with its lining open. Both are stacked from back to
 * front and take no random generator, so the positions are all written out in the code.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>What was in the pocket of a violet coat. Or a gentleman, who holds one open for you.</summary>
public sealed class CoatRail(CoatFate fate) : Upland
{
    private const float Rail = 96;

    private static readonly SKColor Green = new(0x4C, 0x9C, 0x50);
    private static readonly SKColor Thread = new(0xE8, 0xB0, 0x3C);
    private static readonly SKColor Wood = new(0x34, 0x20, 0x1C);

    protected override void Paint(SKCanvas canvas)
    {
        // Found covers the whole canvas by itself, so wall, glow and rail are skipped.
        if (fate == CoatFate.Found)
        {
            PaintPocket(canvas);
            return;
        }
        var wall = new SKRect(0, 0, Width, Height);
        PaintBox(canvas, wall, Gradients.Down(wall, new(0x1C, 0x2C, 0x34), new(0x28, 0x40, 0x44), Ink));
        for (float x = 0; x < Width; x += 120) PaintBox(canvas, new SKRect(x, 0, x + 4, Height), Ink.Fade(0.4f));
        PaintGlow(canvas, 960, 250, 760, Lamp, 0.35f);
        canvas.Line(0, Rail, Width, Rail, Wood, 22);
        PaintOffer(canvas);
    }

    /// <summary>Any of the six may be the one, so it is seen too closely to tell which.</summary>
    private static void PaintPocket(SKCanvas canvas)
    {
        var cloth = new SKRect(0, 0, Width, Height);
        PaintBox(canvas, cloth, Gradients.Down(cloth, InShade(0.25f), InShade(0.7f), Ink));
        using SKPath whole = Box(0, 0, Width, Height);
        foreach (float x in (float[])[150, 480, 1390, 1720])
        {
            using SKPath fold = Shape("M-60 0 H30 C70 300 10 700 60 1080 H-90 C-30 700 -100 300 -60 0 Z").At(x, 0);
            canvas.Fill(fold, Gradients.Across(fold.Bounds, Ink.Fade(0.5f), Ink.Fade(0)));
        }
        Grain.Skin.Lay(canvas, whole, 0.6f);
        PaintGlow(canvas, 960, 330, 640, Lamp, 0.55f);
        using SKPath slit = Shape("M-330 -12 C-160 -46 160 -46 330 -12 L318 44 H-318 Z").At(960, 470);
        canvas.Fill(slit, Ink);
        // The card goes between slit and welt. Its lower edge, at about 372 + 130 * 1.15 = 521
        // before the tilt, reaches below the welt's upper edge, 514 in the middle, so the welt
        // painted next hides it and the card seems to stand in the pocket.
        PaintCard(canvas);
        using SKPath welt = Shape("M-346 20 C-180 52 180 52 346 20 L350 104 C180 132 -180 132 -350 104 Z").At(960, 470);
        Light.Shadow(canvas, welt, 18, -6, 0.6f);
        canvas.Fill(welt, Gradients.Down(welt.Bounds, Ballroom.Violet, InShade(0.45f)));
        Grain.Skin.Lay(canvas, welt, 0.5f);
        // The stitches that held it shut for two hundred years, snipped.
        for (int i = -5; i <= 5; i++)
        {
            float x = 960 + i * 62;
            // Even threads lean right by 16 and odd ones left by 12, with tops at 470, 462 or 454.
            // Abs keeps the remainder from turning negative: -4 % 3 is -1, which would put the end
            // at 478.
            canvas.Line(x, 500, x + (i % 2 == 0 ? 16 : -12), 470 - Math.Abs(i) % 3 * 8, Thread, 5);
        }
    }

    /// <summary>
    /// The share of Ink in the cloth: 0 gives plain violet, 1 gives Ink.
    /// </summary>
    private static SKColor InShade(float shade) => Palette.Mix(Ballroom.Violet, Ink, shade);

    /// <summary>
    /// Card and writing are separate shapes with the same place, size and tilt; change one alone
    /// and the writing slides off the card.
    /// </summary>
    private static void PaintCard(SKCanvas canvas)
    {
        using SKPath card = Box(-210, -130, 210, 130).At(960, 372, 1.15f, -6);
        using SKPath writing = Line("M-150 -78 q20 -26 40 0 t40 0 t40 0 t40 0 t40 0 "
            + "M-150 -30 q16 -20 32 0 t32 0 t32 0 t32 0 t32 0 t32 0 t32 0 M-150 18 q18 -22 36 0 t36 0 t36 0", 5).At(960, 372, 1.15f, -6);
        Light.Shadow(canvas, card, 30, 12, 0.8f);
        canvas.Fill(card, Gradients.Down(card.Bounds, new(0xFA, 0xF0, 0xD8), new(0xD0, 0xB8, 0x8C)));
        Grain.Cloud.Lay(canvas, card, 0.4f);
        canvas.Fill(writing, Wood);
    }

    /// <summary>Over the coat one sees only his smile.</summary>
    private static void PaintOffer(SKCanvas canvas)
    {
        // Shifts everything painted from here on down by 44 and is not undone here, so Paint has
        // to call this method last.
        canvas.Translate(0, 44);
        using SKPath head = Shape("M-56 -40 C-62 -128 62 -128 56 -40 C54 6 28 40 0 46 C-28 40 -54 6 -56 -40 Z").At(960, 190, 1.1f);
        using SKPath hair = Shape("M-62 -30 C-76 -146 76 -146 62 -30 C44 -66 20 -80 0 -80 C-20 -80 -44 -66 -62 -30 Z").At(960, 190, 1.1f);
        using SKPath smile = Line("M-24 14 C-12 24 12 24 24 14 M-36 -26 C-30 -20 -20 -20 -14 -26 M36 -26 C30 -20 20 -20 14 -26", 5).At(960, 190, 1.1f);
        canvas.Fill(head, Gradients.Down(head.Bounds, new(0xD8, 0xC8, 0xB8), new(0x88, 0x80, 0x84)));
        canvas.Fill(hair, new SKColor(0xD8, 0xD4, 0xCC));
        canvas.Fill(smile, Ink);
        using SKPath coat = Shape("M-330 250 C-260 200 -120 250 0 262 C120 250 260 200 330 250 L400 700 H-400 Z").At(960, 0);
        using SKPath lining = Shape("M-250 300 C-160 272 -80 296 0 304 C80 296 160 272 250 300 L300 700 H-300 Z").At(960, 0);
        using SKPath sleeves = Shape("M-330 250 L-250 300 L-290 480 L-396 470 Z M330 250 L250 300 L290 480 L396 470 Z").At(960, 0);
        Light.Shadow(canvas, coat, 30, 0, 0.7f);
        canvas.Fill(coat, Gradients.Down(coat.Bounds, Ballroom.Violet, Palette.Mix(Ballroom.Violet, Ink, 0.5f)));
        canvas.Fill(lining, Gradients.Down(lining.Bounds, Palette.Mix(Green, Ink, 0.3f), Ink));
        canvas.Fill(sleeves, Palette.Mix(Ballroom.Violet, Ink, 0.3f));
        // The grain follows the coat's outline but is laid after lining and sleeves, so it covers
        // them too where they lie within it.
        Grain.Skin.Lay(canvas, coat, 0.6f);
        // The hands come last, at 644 and 1276, to lie over the coat's shoulders at 630 and 1290.
        // The tilt changes sign with the side.
        foreach (int side in (int[])[-1, 1])
        {
            using SKPath hand = Shape("M-34 -16 C-20 -34 20 -34 34 -14 L30 26 C14 36 -16 36 -30 26 Z")
                .At(960 + side * 316, 256, 1.1f, side * 24);
            Light.Shadow(canvas, hand, 8, 4, 0.6f);
            canvas.Fill(hand, new SKColor(0xD0, 0xC4, 0xB8));
        }
    }
}
