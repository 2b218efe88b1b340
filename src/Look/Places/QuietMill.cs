/*
 * Paints a mill beside a pond, in the state that the constructor's fate names. IsRunning, HasCarts
 * and Sky turn the fate into switches and colours, and Paint and its helpers read those or the
 * fate itself. Paint works from back to front, from the sky through fog, land and pond to house,
 * wheel and people. One generator runs through fog, shine and falling water, so a change in one
 * alters what comes after it.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>
/// The mill of Nether Ambry on a white morning, with the carts on its lane and the fog behind the last house. Once they are packed,
/// the fog has the houses. Then the mill turns by night for nobody, or stands in the evening sun, or is hardly there.
/// </summary>
public sealed class QuietMill(MillFate fate) : Place
{
    /// <summary>
    /// Wheel and falling water are both placed from the hub and the radius, so they move together.
    /// </summary>
    private const float Ground = 620, HubX = 1010, HubY = 450, Radius = 190;
    private const int Carts = 7;

    private static readonly SKColor Timber = new(0x22, 0x1E, 0x26);
    private static readonly SKColor Pearl = new(0xDC, 0xD8, 0xE0);

    /// <summary>
    /// Lights the windows and lets the water fall. The wheel itself is painted alike either way.
    /// </summary>
    private bool IsRunning => HasCarts || fate == MillFate.Turning;

    private bool HasCarts => fate is MillFate.Packing or MillFate.Packed;

    /// <summary>
    /// Every arm needs three colours, because the painters read indexes 0 to 2 to tint hills,
    /// walls, edges and pond as well. Packing, Packed and Taken share the last arm.
    /// </summary>
    private SKColor[] Sky => fate switch
    {
        MillFate.Turning => [new(0x0A, 0x0E, 0x24), new(0x20, 0x28, 0x50), new(0x58, 0x60, 0x88)],
        MillFate.Still => [new(0x40, 0x38, 0x60), new(0xB0, 0x70, 0x70), new(0xFF, 0xC8, 0x80)],
        _ => [new(0x34, 0x36, 0x54), new(0x88, 0x84, 0xA0), new(0xEC, 0xDC, 0xD0)],
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(5);
        PaintSky(canvas, Ground, Sky);
        PaintGlow(canvas, 720, 330, 520, fate == MillFate.Still ? Lamp : Pearl, fate == MillFate.Turning ? 0.25f : 0.6f);
        PaintHills(canvas, 540, 150, 5, Palette.Mix(Sky[1], Timber, 0.25f));
        // From left to right the cottages grow from 0.55 to 0.95 and their share of timber colour
        // from 0.3 to 0.85, so the row comes nearer. They precede the fog, which then lies over
        // them.
        if (fate == MillFate.Packing)
            for (int i = 0; i < 6; i++) PaintCottage(canvas, 130 + i * 122, 560 + i * 6, 0.55f + i * 0.08f, 0.3f + i * 0.11f);
        PaintBanks(canvas, random, fate == MillFate.Packing ? 700 : 900, 0.2f);
        var land = new SKRect(0, Ground - 24, Width, Height);
        PaintBox(canvas, land, Gradients.Down(land, new(0x5C, 0x60, 0x58), new(0x24, 0x2C, 0x2C), Palette.Night));
        using SKPath pond = Shape("M800 604 L1260 604 C1420 700 1500 860 1700 1080 L420 1080 C620 860 760 720 800 604 Z");
        // Turns the sky's colours round, with Sky[2] at the far edge, as a reflection would.
        canvas.Fill(pond, Gradients.Down(pond.Bounds, Sky[2], Sky[0], Palette.Night));
        canvas.Inside(pond, () => PaintShine(canvas, pond.Bounds, 900, Pearl, 260, random));
        PaintHouse(canvas);
        PaintWheel(canvas);
        if (IsRunning) PaintFall(canvas, random);
        // Carts come nearer towards the left: the first stands at 755 with size 0.56, the last at
        // 107 with size 0.86. Without carts there are four labourers, unless the fog has taken the
        // place.
        if (HasCarts)
            for (int i = 0; i < Carts; i++) PaintCart(canvas, 755 - i * 108, Ground + 14 + i * 7, 0.56f + i * 0.05f);
        else if (fate != MillFate.Taken)
            for (int i = 0; i < 4; i++) Labourer.Paint(canvas, 470 + i * 92, Ground + 10, 1.25f, fate == MillFate.Still, Sky[2]);
        // A second, wider and denser fog goes over the finished picture, so that it veils the mill
        // too.
        if (fate == MillFate.Taken) PaintBanks(canvas, random, Width * 1.6f, 0.5f);
    }

    private static void PaintBanks(SKCanvas canvas, RandomGenerator random, float reach, float strength)
    {
        for (int i = 0; i < 26; i++)
        {
            // Multiplying two random shares crowds the banks to the left, and none is centred
            // beyond reach.
            float x = reach * random.Float(0, 1) * random.Float(0.3f, 1), y = random.Float(360, 640);
            // Strength sets the size as well as the opacity: at 0.2 the reach keeps its 160 to
            // 340, at 0.5 it becomes 256 to 544.
            canvas.Fill(Gradients.Radial(x, y, random.Float(160, 340) * (0.6f + 2 * strength), Pearl.Fade(strength), Pearl.Fade(0)));
        }
    }

    private void PaintCottage(SKCanvas canvas, float x, float y, float size, float nearness)
    {
        using SKPath house = Shape("M-60 60 L-60 -56 L-74 -56 L-40 -122 L22 -122 L22 -144 L38 -144 L40 -122 L74 -56 L60 -56 L60 60 Z")
            .Less(Box(-34, -40, -12, -14)).At(x, y, size);
        canvas.Fill(house, Palette.Mix(Sky[2], Timber, nearness));
    }

    private void PaintHouse(SKCanvas canvas)
    {
        using SKPath walls = Shapes.Poly((1090, Ground + 20), (1090, 250), (1290, 96), (1490, 250), (1490, 380), (1700, 400),
            (1700, Ground + 20));
        Light.Shadow(canvas, walls, 30, 0, 0.5f);
        canvas.Fill(walls, Gradients.Across(walls.Bounds, Palette.Mix(Sky[2], Timber, 0.45f), Palette.Mix(Sky[1], Timber, 0.75f)));
        Grain.Stone.Lay(canvas, walls, 0.35f);
        using SKPath frame = Line("M1096 640 V250 H1484 V640 M1096 390 H1484 M1096 520 H1700 M1226 250 V640 M1354 250 V640 M1290 110 V250 "
            + "M1096 390 L1226 250 M1484 390 L1354 250 M1354 520 L1484 390", 13, isRound: false);
        canvas.Fill(frame, Timber);
        using SKPath roof = Line("M1056 276 L1290 92 L1524 276 M1490 376 L1730 404", 36, isRound: false);
        Silhouettes.PaintLit(canvas, roof, Sky[2], 4, Timber);
        foreach (float top in (float[])[284, 420])
        {
            var window = SKRect.Create(1262, top, 56, 72);
            // The glow goes first, so that pane and bars stay sharp on top of it.
            if (IsRunning) PaintGlow(canvas, window.MidX, window.MidY, 170, Palette.Ember, 0.55f);
            PaintBox(canvas, window, IsRunning ? Lamp : Palette.Night);
            canvas.Line(window.MidX, window.Top, window.MidX, window.Bottom, Timber, 5);
            canvas.Line(window.Left, window.MidY, window.Right, window.MidY, Timber, 5);
        }
    }

    private void PaintWheel(SKCanvas canvas)
    {
        // Ten spokes 36 degrees apart close the circle, as do thirty buckets at 12. A change to
        // one number needs a change to the other.
        SKPath[] spokes = [.. Enumerable.Range(0, 10).Select(i => Box(0, -6, Radius, 6).At(HubX, HubY, 1, i * 36 + 8))];
        SKPath[] buckets = [.. Enumerable.Range(0, 30).Select(i => Box(Radius - 10, -4, Radius + 26, 4).At(HubX, HubY, 1, i * 12))];
        using SKPath wheel = Ring(HubX, HubY, Radius - 8, 28).With(Ring(HubX, HubY, 112, 12), Disc(HubX, HubY, 30))
            .With(spokes).With(buckets);
        // Rim, hub, spokes and buckets are one path here, so the light is laid on the wheel as a
        // single silhouette.
        Silhouettes.PaintLit(canvas, wheel, Sky[2], 3, Timber);
        // The trough lies just above the bucket tips, which reach up to 234, and runs back behind
        // x 1090 into the house.
        PaintBox(canvas, new SKRect(HubX - 20, 200, 1150, 226), Timber);
    }

    private static void PaintFall(SKCanvas canvas, RandomGenerator random)
    {
        for (int i = 0; i < 46; i++)
        {
            // The water lands between 760 and 820, left of the rim. Since x goes into path text,
            // the text is built with the invariant culture: a decimal comma would split the number
            // in two.
            float x = HubX - Radius - random.Float(0, 60);
            using SKPath thread =
                Shape(FormattableString.Invariant($"M{HubX - 20} {206 + i % 14} C{x + 50} 220 {x} 330 {x} {Ground + 20}"));
            canvas.Stroke(thread, SKColors.White.Fade(random.Float(0.06f, 0.3f)), random.Float(1, 3));
        }
        // Spray, painted over the lower ends of the threads.
        PaintGlow(canvas, HubX - Radius - 20, Ground + 10, 150, Pearl, 0.8f);
    }

    /// <summary>Bedding, the clock and a chair on top.</summary>
    private static void PaintCart(SKCanvas canvas, float x, float y, float size)
    {
        using SKPath cart = Box(-56, -62, 56, -36).With(Ring(0, -28, 26, 6), Line("M-26 -28 H26 M0 -54 V-2 M-56 -44 L-100 -26", 5),
            Shape("M-54 -60 C-58 -112 14 -116 16 -60 Z"), Box(22, -142, 46, -60).Less(Disc(34, -127, 8)),
            Line("M-38 -96 V-132 M-38 -108 H-10 V-134", 5)).At(x, y, size);
        Silhouettes.PaintLit(canvas, cart, Pearl, 2, Timber);
    }
}
