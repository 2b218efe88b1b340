/*
 * Draws a stone figure in two forms, a detailed one close by and a small silhouette. Paint moves
 * the origin to the ground between the feet, so the outlines use negative y for height and x 0 as
 * the middle. It lays the boulders from back to front, then adds face, moss and a sprig with one
 * leaf on top. PaintFarOff has its own simpler outline and leaves the canvas transform alone.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The golem of the quarry with both hands against the rock, boulder on boulder, lit from the left.</summary>
internal static class StoneGolem
{
    private static readonly SKColor Lit = new(0xA4, 0xA2, 0x94), Dark = new(0x34, 0x38, 0x40), Moss = new(0x62, 0x80, 0x36);

    /// <summary>Those of its right half, from the rearmost on; the left half mirrors them.</summary>
    private static readonly string[] Limbs =
    [
        "M18 -150 L92 -156 L100 -50 L24 -44 Z",
        "M14 -52 L104 -58 L126 -22 L124 0 L10 0 Z",
        "M128 -316 L196 -340 L222 -296 L150 -250 Z",
        "M178 -312 L170 -404 L226 -412 L236 -318 L208 -292 Z",
        "M156 -398 L152 -458 L180 -476 L234 -468 L244 -404 L204 -388 Z",
        "M84 -330 L132 -342 L166 -306 L156 -252 L100 -244 Z",
    ];

    private const string Hips = "M-84 -206 L84 -206 L96 -140 L40 -120 L-44 -122 L-96 -142 Z";
    private const string Chest = "M-112 -326 L-40 -342 L50 -340 L114 -322 L106 -226 L72 -188 L-76 -190 L-108 -230 Z";
    private const string Head = "M-50 -416 L46 -420 L58 -396 L54 -332 L30 -316 L-34 -318 L-56 -336 L-58 -394 Z";

    /// <summary>
    /// Washing changes three things: the stone takes some of the light's colour, the mouth turns up
    /// and the moss is left out.
    /// </summary>
    public static void Paint(SKCanvas canvas, float x, float foot, bool isWashed, SKColor light)
    {
        // This saves the canvas now and restores it on leaving, even after an exception, so the
        // translation does not reach the caller.
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(x, foot);
        foreach (SKPath boulder in Boulders())
            using (boulder)
            {
                // The shadow is laid just before its own boulder, so it falls on those already
                // painted behind.
                Light.Shadow(canvas, boulder, 12, 6, 0.65f);
                canvas.Fill(boulder, Gradients.Diagonal(boulder.Bounds, isWashed ? Palette.Mix(Lit, light, 0.4f) : Lit, Dark));
                Grain.Stone.Lay(canvas, boulder, 0.7f);
                Light.Bevel(canvas, boulder, light, 0.6f);
            }
        PaintFace(canvas, isWashed, light);
        if (!isWashed) PaintMoss(canvas);
        // A wide dark line under a narrower pale one gives the stem an outline. It ends at 48,
        // -310, where the leaf begins.
        canvas.Line(8, -226, 44, -300, Dark, 20);
        canvas.Line(8, -228, 48, -310, new(0xE8, 0xC8, 0x8C), 11);
        using SKPath leaf = Outlines.Shape("M48 -310 C50 -336 70 -342 84 -340 C84 -322 70 -308 48 -310 Z");
        Light.Glow(canvas, leaf, light, 16, 0.6f);
        canvas.Fill(leaf, new SKColor(0x9C, 0xD4, 0x58));
    }

    /// <summary>Small and dark, on its way over the fields.</summary>
    public static void PaintFarOff(SKCanvas canvas, float x, float foot, SKColor ink)
    {
        // This is the right side only, begun on the middle line. Joined to its mirror image it
        // makes the whole body, which at 0.3 is 135 high.
        const string HeadAndNeck = "M0 -450 L44 -446 L62 -410 L52 -362 L24 -352 L28 -334";
        using SKPath half = Outlines.Shape(HeadAndNeck + " L140 -322 L180 -150 L124 -140 L100 -240 L96 -140 L116 0 L20 0 L0 -120 Z");
        using SKPath body = half.With(half.At(0, 0, isMirrored: true)).At(x, foot, 0.3f, -3);
        using SKPath shadow = Shapes.Poly((x - 34, foot - 3), (x + 34, foot - 3), (x + 190, foot + 22), (x + 110, foot + 24));
        // The shadow stretches to the right, away from the light on the left.
        canvas.Fill(shadow, ink.Fade(0.4f));
        canvas.Fill(body, ink);
    }

    /// <summary>
    /// Yields 15 paths in painting order: six limbs, each followed by its mirror image, then hips,
    /// chest and head, which cover the limbs' inner ends. Paths are made as they are asked for, and
    /// the caller has to dispose of each.
    /// </summary>
    private static IEnumerable<SKPath> Boulders() =>
        Limbs.SelectMany(limb => new[] { Outlines.Shape(limb), Outlines.Shape(limb).At(0, 0, 1, 0, isMirrored: true) })
            .Concat(new[] { Hips, Chest, Head }.Select(Outlines.Shape));

    private static void PaintFace(SKCanvas canvas, bool isContent, SKColor light)
    {
        canvas.Line(-44, -386, 44, -388, Dark, 9);
        foreach (int side in (int[])[-1, 1])
        {
            canvas.Line(side * 16, -372, side * 36, -372, Palette.Night, 14);
            canvas.Line(side * 23, -372, side * 29, -372, light, 6);
            // Up is negative, so -344 lifts the corners of the mouth 6 above its middle, and -334
            // drops them 4 below.
            canvas.Line(0, -338, side * 24, isContent ? -344 : -334, Palette.Night, 4);
        }
        canvas.Line(2, -380, 4, -354, Dark.Fade(0.7f), 9);
    }

    private static void PaintMoss(SKCanvas canvas)
    {
        // The moss has a generator of its own, so it does not depend on anything else drawn.
        var random = new RandomGenerator(11);
        // Four patches of 40 tufts lie on the head, both shoulders and one leg. They spread far
        // sideways but only 16 in height, like growth on a ledge.
        foreach ((float x, float y, float spread) in ((float, float, float)[])[(-2, -416, 52), (-112, -332, 36),
            (116, -332, 28), (-70, -52, 40)])
            for (int i = 0; i < 40; i++)
            {
                using SKPath tuft = Shapes.Disc(x + random.Float(-spread, spread), y + random.Float(-7, 9), random.Float(3, 9));
                canvas.Fill(tuft, Palette.Mix(Moss, Dark, random.Float(0, 0.55f)));
            }
    }
}
