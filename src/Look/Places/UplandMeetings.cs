/*
 * Draws the one encounter that stands on the upland road, chosen by the traffic value. Paint is
 * the way in: it saves the canvas, shrinks it for some encounters, calls the painter that fits and
 * restores the canvas. The painters join outlines into whole figures before filling them, and
 * place them by fixed picture coordinates, mostly around Ground. No state is kept here; the
 * generator belongs to the caller, and only the fog, the stove and the queue draw from it.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;
using static Rendmark.Look.RoadMeetings;

namespace Rendmark.Look;

/// <summary>What the party meets on the road through the uplands, each with one thing in colour.</summary>
internal static class UplandMeetings
{
    /// <summary>
    /// The line where feet and wheels stand, lower in the picture than the horizon of the road.
    /// </summary>
    private const float Ground = 640;

    /// <summary>
    /// The fourth value of Shade is its opacity, about a quarter, so folds darken the linen without
    /// hiding it.
    /// </summary>
    private static readonly SKColor Ink = new(0x10, 0x1A, 0x1C), Shade = new(0x50, 0x50, 0x80, 0x40);

    private static readonly SKColor Red = new(0xB4, 0x34, 0x2C), Blue = new(0x34, 0x5C, 0xA8), Linen = new(0xDC, 0xDC, 0xE8),
        Walnut = new(0x7C, 0x48, 0x2C), Lamp = new(0xFF, 0xC2, 0x78), Fog = new(0xD4, 0xDC, 0xE4);

    /// <summary>Somebody with both arms to the right, to hold or to pull.</summary>
    private static SKPath Hauler => Stander.With(Line("M4 -122 L44 -104 M4 -112 L42 -92", 11));

    public static void Paint(SKCanvas canvas, UplandTraffic traffic, RandomGenerator random)
    {
        // The scaling below and the shifts in PaintEcho and PaintGoat are undone only by the
        // Restore at the end. Without the pair, whatever the caller paints next would be moved
        // too.
        canvas.Save();
        // Three answers cover more of the picture than two.
        if (traffic is UplandTraffic.Tolls or UplandTraffic.TollsLeftOpen or UplandTraffic.TollsRightOpen or UplandTraffic.Goat)
            canvas.Scale(0.76f, 0.76f, 1050, 500);
        // A value without a case paints nothing, and the canvas is still restored.
        switch (traffic)
        {
            case UplandTraffic.Fog: PaintFollower(canvas, random); break;
            case UplandTraffic.Tolls or UplandTraffic.TollsLeftOpen or UplandTraffic.TollsRightOpen: PaintTolls(canvas, traffic); break;
            case UplandTraffic.Gentleman: PaintGentleman(canvas); break;
            case UplandTraffic.Wardrobe: PaintWardrobe(canvas, new(0xA8, 0x68, 0x3C), Walnut, new(0x3C, 0x20, 0x1C)); break;
            // The fire lights it from below.
            case UplandTraffic.WardrobeOnFire: PaintWardrobe(canvas, new(0x3C, 0x24, 0x20), Ink, new(0x6C, 0x2C, 0x18)); break;
            case UplandTraffic.Stove: PaintStove(canvas, random); break;
            case UplandTraffic.Echo: PaintEcho(canvas); break;
            case UplandTraffic.Goat: PaintGoat(canvas); break;
            case UplandTraffic.Queue: PaintQueue(canvas, random); break;
            case UplandTraffic.Sheet: PaintSheet(canvas); break;
        }
        canvas.Restore();
    }

    /// <summary>A wall of fog that stands in the road like a dog, behind the last cart.</summary>
    private static void PaintFollower(SKCanvas canvas, RandomGenerator random)
    {
        // Driver and hat are placed in the cart's own units before the whole is enlarged by 1.6,
        // so the driver's origin lands at 1120 + 32 = 1152 across and 640 - 153.6 = 486.4 down.
        SKPath driver = Sitter.At(20, -96, 0.8f, 0, isMirrored: true).With(Hat.At(16, -171, 0.8f));
        Cut(canvas, Cart.With(driver, Disc(-44, -100, 40)).At(1120, Ground, 1.6f));
        for (int i = 0; i < 60; i++)
            Glow(canvas, random.Float(560, 800), random.Float(330, 640), random.Float(50, 120), Fog.Fade(0.3f));
        // The two dark spots come after the puffs, which would otherwise veil them.
        foreach (int x in (int[])[742, 792]) canvas.Fill(Disc(x, 470, 7), Fade(0.35f));

        static SKColor Fade(float strength) => new SKColor(0x2C, 0x34, 0x4C).Fade(strength);
    }

    /// <summary>Each side owns half of the bar, and lifts only that.</summary>
    private static void PaintTolls(SKCanvas canvas, UplandTraffic traffic)
    {
        // Both sides share one set of shapes. The right one is mirrored, so that guard, flag and
        // bar all point to the middle.
        foreach ((float x, SKColor flag, bool isMirrored) in ((float, SKColor, bool)[])[(800, Blue, false), (1330, Red, true)])
        {
            SKPath hut = Shape("M-62 0 V-150 L0 -206 L62 -150 V0 Z").Less(Box(-22, -110, 30, -46));
            Cut(canvas, hut.With(Line("M-66 -148 L0 -208 L66 -148", 12)).At(x, Ground, 1.3f));
            // The window cut from the hut has its middle 78 up, which at 1.3 is about 101, so the
            // glow sits in it.
            Glow(canvas, x, Ground - 100, 110, Lamp.Fade(0.5f));
            canvas.Fill(Shape("M0 -276 L70 -258 L0 -238 Z").At(x, Ground, 1.3f, 0, isMirrored), flag);
            canvas.Line(x, Ground - 260, x, Ground - 366, Ink, 5);
            Cut(canvas, Stander.With(Hat.At(0, -166)).At(x + (isMirrored ? -110 : 110), Ground + 14, 1.15f, 0, isMirrored));
            int side = isMirrored ? -1 : 1;
            canvas.Save();
            // Only the half named by the traffic turns, around its inner end beside the hut. The
            // angle changes sign with the side, because a negative turn lifts an end that points
            // right and a positive one an end that points left.
            if (traffic == (isMirrored ? UplandTraffic.TollsRightOpen : UplandTraffic.TollsLeftOpen))
                canvas.RotateDegrees(-64 * side, x + 70 * side, Ground - 62);
            // Five pieces of 38 reach from 70 to 260. The left half thus ends at 1060 and the
            // right at 1070, and closed they nearly touch.
            for (int i = 0; i < 5; i++)
                canvas.Line(x + side * (70 + 38 * i), Ground - 62, x + side * (108 + 38 * i), Ground - 62, i % 2 == 0 ? flag : Linen, 13);
            canvas.Restore();
        }
    }

    /// <summary>He has an umbrella, and it isn't raining yet.</summary>
    private static void PaintGentleman(SKCanvas canvas)
    {
        Glow(canvas, 1060, 470, 260, Fog.Fade(0.5f));
        SKPath umbrella = Shape("M-96 -196 C-84 -268 84 -268 96 -196 Q80 -208 64 -196 Q48 -208 32 -196 Q16 -208 0 -196 "
            + "Q-16 -208 -32 -196 Q-48 -208 -64 -196 Q-80 -208 -96 -196 Z");
        SKPath man = Shape("M-8 -140 L8 -140 C26 -132 28 -90 38 -26 L-38 -26 C-28 -90 -26 -132 -8 -140 Z")
            .With(Disc(0, -154, 15), Line("M-10 -30 L-12 -2 M10 -30 L14 -2", 13), Box(-20, -176, 20, -168), Box(-13, -206, 13, -172));
        // The stick stands at 1040 + 40 * 1.5 = 1100, the middle of the umbrella placed below. The
        // umbrella is filled later and covers its tip, so the two must be moved together.
        Cut(canvas, man.With(Line("M16 -122 L40 -116 L40 -250", 7)).At(1040, Ground, 1.5f));
        canvas.Fill(umbrella.At(1100, Ground - 48, 1.4f),
            Gradients.Down(new SKRect(0, 210, 0, 330), new(0x7C, 0x3C, 0x64), new(0x34, 0x1C, 0x38)));
        PaintTrunk(canvas);
    }

    private static void PaintTrunk(SKCanvas canvas)
    {
        using SKPath trunk = Shape("M-36 0 V-34 Q-36 -50 -20 -50 H20 Q36 -50 36 -34 V0 Z").At(890, Ground + 2, 1.5f);
        // The handle reaches below the lid and is painted first, so that the trunk hides its ends.
        canvas.Fill(Line("M-12 -48 V-58 H12 V-48", 5).At(890, Ground + 2, 1.5f), Ink);
        Light.Shadow(canvas, trunk, 12, 5, 0.5f);
        canvas.Fill(trunk, Gradients.Down(trunk.Bounds, new(0xA8, 0x68, 0x3C), Walnut, new(0x3C, 0x20, 0x1C)));
        Grain.Skin.Lay(canvas, trunk, 0.4f);
        // The straps rise to 52 but the lid only to 50, so they are cut to the trunk's outline.
        canvas.Inside(trunk, () =>
        {
            canvas.Fill(Line("M-22 0 V-52 M22 0 V-52", 7).With(Line("M-40 -30 H40", 3)).At(890, Ground + 2, 1.5f), Ink);
            canvas.Fill(Box(-5, -34, 5, -22).At(890, Ground + 2, 1.5f), Lamp);
        });
    }

    /// <summary>
    /// The colours run across the body from left to right. Body, doors, knobs and sleeve share one
    /// placement (1050, Ground, 1.25, 7) and must keep it to stay together; the legs have their
    /// own.
    /// </summary>
    private static void PaintWardrobe(SKCanvas canvas, params SKColor[] wood)
    {
        SKPath legs = Line("M-60 -60 L-70 0 M-44 -60 L-30 0 M40 -60 L30 0 M56 -60 L70 0", 14);
        // The tops of the legs reach up to 84 * 1.5 = 126 above the ground, past the body's lower
        // edge at about 100. The body comes next and hides them.
        Cut(canvas, legs.With(Box(-74, -84, -32, -52), Box(28, -84, 70, -52)).At(1050, Ground, 1.5f));
        using SKPath body = Shape("M-110 -80 V-300 Q0 -350 110 -300 V-80 Z").At(1050, Ground, 1.25f, 7);
        canvas.Fill(body, Gradients.Across(body.Bounds, wood));
        Grain.Stone.Lay(canvas, body, 0.35f);
        SKPath doors = Line("M0 -326 V-80 M-92 -292 V-100 H-14 V-300 M92 -292 V-100 H14 V-300", 4);
        canvas.Fill(doors.At(1050, Ground, 1.25f, 7), new SKColor(0x2C, 0x18, 0x18));
        foreach (int x in (int[])[-10, 10]) canvas.Fill(Disc(x, -190, 5).At(1050, Ground, 1.25f, 7), Lamp);
        // Somebody's sleeve has been shut in the door.
        canvas.Fill(Shape("M-4 -130 L-26 -96 L-44 -100 L-34 -120 L-4 -150 Z").At(1050, Ground, 1.25f, 7), Red);
    }

    /// <summary>Far down the lane, in the fog, something is still warm.</summary>
    private static void PaintStove(SKCanvas canvas, RandomGenerator random)
    {
        for (int i = 0; i < 70; i++)
            Glow(canvas, random.Float(820, 1500), random.Float(340, 660), random.Float(90, 240), Fog.Fade(0.2f));
        SKPath house = Shape("M-90 0 V-120 L0 -190 L90 -120 V0 Z").With(Box(40, -210, 62, -150)).At(1230, Ground - 20, 1.2f);
        canvas.Fill(house, new SKColor(0x54, 0x5C, 0x78).Fade(0.45f));
        // The window's middle is at 1230 - 17 * 1.2, about 1210, and the glow is centred there.
        // Glow and window follow the fog, so no puff dulls them.
        Glow(canvas, 1210, Ground - 86, 150, new(0xFF, 0x8C, 0x30));
        canvas.Fill(Box(-40, -88, 6, -46).At(1230, Ground - 20, 1.2f), Lamp);
        Cut(canvas, Hauler.With(Hat.At(0, -166)).At(850, Ground + 6, 1.45f));
    }

    /// <summary>Pellam leans back on a rock and shouts, and the hills pass it on. Lower down, the answers would cover him.</summary>
    private static void PaintEcho(SKCanvas canvas)
    {
        // Moves everything below, the knoll included: the caller at (930, 628) appears at (770,
        // 478).
        canvas.Translate(-160, -150);
        PaintKnoll(canvas);
        Cut(canvas, Silhouettes.Caller.At(930, 628, 1.6f, -7));
        canvas.Fill(Ring(917, 386, 8, 3).With(Disc(917, 386, 4)), Lamp);
        // Two rows grow and fade with i. The shout runs right from 1010 to 1314, its opacity
        // falling from 0.85 to 0.29; the mirrored answer comes back from 1640 to 1416.
        for (int i = 0; i < 5; i++)
        {
            canvas.Fill(Crescent(34 + 24 * i).At(1010 + 76 * i, 372 - 6 * i, 1, -5), Lamp.Fade(0.85f - 0.14f * i));
            canvas.Fill(Crescent(30 + 12 * i).At(1640 - 56 * i, 330 + 8 * i, 1, 0, isMirrored: true), Linen.Fade(0.75f - 0.13f * i));
        }

        // Two curves share their tips, and their control points lie 18 apart, which makes the
        // crescent 9 thick in the middle. Reach 34 gives control points 31 and 13. Rounding to
        // whole numbers also keeps a decimal comma out of the path text.
        static SKPath Crescent(int reach) => Shape($"M0 {-reach} Q{0.9f * reach:0} 0 0 {reach} Q{0.9f * reach - 18:0} 0 0 {-reach} Z");
    }

    private static void PaintKnoll(SKCanvas canvas)
    {
        using SKPath knoll = Shape("M480 1000 C640 860 690 640 840 618 C980 604 1200 604 1330 618 C1480 640 1530 860 1690 1000 Z");
        using SKShader foot = SKShader.CreateLinearGradient(
            new(0, 800), new(0, 990), [SKColors.Black, SKColors.Transparent], SKShaderTileMode.Clamp);
        // DstIn keeps what is already there in proportion to the shader's opacity: all of it above
        // 800, half at 895, nothing below 990. The knoll ends at 1000, so its lower edge is never
        // seen.
        using var melting = new SKPaint { Shader = foot, BlendMode = SKBlendMode.DstIn };
        // The knoll gets a layer to itself. Without one, the melting paint would wipe out the
        // scenery behind it as well.
        canvas.SaveLayer();
        canvas.Fill(knoll, Gradients.Down(knoll.Bounds, new(0x84, 0x60, 0x74), new(0x50, 0x3C, 0x58), new(0x34, 0x28, 0x40)));
        Grain.Sand.Lay(canvas, knoll, 0.4f, 2);
        canvas.DrawPaint(melting);
        canvas.Restore();
    }

    /// <summary>The goat keeps shop, and the woman is with it. Lower down, the answers would cover them.</summary>
    private static void PaintGoat(SKCanvas canvas)
    {
        // This shift happens inside the 0.76 scaling that Paint has set for the goat, so the goat
        // at (900, 628) lands near (814, 392).
        canvas.Translate(-160, -270);
        PaintKnoll(canvas);
        canvas.Fill(Shapes.Poly((880, 606), (1290, 606), (1350, 668), (820, 668)), Red);
        canvas.Line(838, 654, 1334, 654, Lamp, 4);
        Cut(canvas, Line("M-70 -18 L40 -18", 36).With(Disc(62, -24, 15), Line("M40 -12 L84 -8", 9)).At(1210, 640, 1.25f));
        canvas.Fill(Box(-18, -46, 18, 0).With(Box(-12, -56, 12, -46)).At(1050, 650, 1.1f), new SKColor(0x5C, 0xA0, 0x94));
        Cut(canvas, Goat.At(900, 628, 2.1f));
        // The hat is placed by its own numbers and does not follow when the goat is moved.
        Cut(canvas, Hat.At(992, 430, 1.3f, -8));
    }

    private static void PaintQueue(SKCanvas canvas, RandomGenerator random)
    {
        // Counts down from the far end, so that nearer people cover those behind. The farthest
        // stands near (1342, 554) at size 0.35, the nearest at (760, 646) at size 1.4.
        for (int i = 13; i >= 0; i--)
        {
            float far = i / 13f, x = 760 + 620 * far + 40 * MathF.Sin(5 * far), size = 1.4f - 1.05f * far;
            // Numbers 2, 6 and 10 sit on a box, and their hats below are set lower to match.
            SKPath person = i % 4 == 2 ? Sitter.At(0, -30).With(Box(-20, -30, 22, 0)) : Stander;
            // The die is thrown for everybody, hat or not, so the queue takes 14 draws from the
            // caller's generator.
            if (random.Float(0, 1) < 0.5f) person = person.With(Hat.At(i % 4 == 2 ? 6 : 0, i % 4 == 2 ? -124 : -166));
            Cut(canvas, person.At(x, Ground + 6 - 92 * far, size));
        }
        canvas.Line(1384, 552, 1384, 470, Ink, 4);
        canvas.Fill(Box(1350, 456, 1420, 492), Linen);
        canvas.Line(1360, 474, 1408, 474, Red, 4);
    }

    /// <summary>Eight men and a horse, put away until they are needed.</summary>
    private static void PaintSheet(SKCanvas canvas)
    {
        // These come before the sheet, which covers the shafts and leaves the prongs standing out
        // above it.
        foreach (int x in (int[])[850, 930, 1010, 1180, 1260])
            canvas.Fill(Line("M0 130 V0 M-12 -26 V0 H12 V-26", 6).At(x, Ground - 330), Ink);
        using SKPath sheet = Shape("M-300 6 Q-270 -100 -262 -196 Q-240 -236 -214 -200 Q-180 -236 -140 -204 Q-100 -240 -64 -206 "
            + "Q-30 -210 0 -176 Q40 -170 66 -206 Q100 -240 134 -204 Q170 -236 206 -200 Q250 -190 300 -150 Q330 -140 326 -100 Q290 -60 310 6 "
            + "Q250 -14 200 8 Q140 -12 90 6 Q30 -14 -30 8 Q-90 -12 -150 6 Q-220 -12 -300 6 Z").At(1050, Ground, 1.15f);
        Light.Shadow(canvas, sheet, 20, 6, 0.5f);
        canvas.Fill(sheet, Gradients.Across(sheet.Bounds, Linen, new(0xB0, 0xB0, 0xC8), new(0x70, 0x70, 0x98)));
        canvas.Inside(sheet, () =>
        {
            // The folds fan out, 56 apart at the top and 60 at the bottom. They run on to 650,
            // below the hem, and are cut to the sheet.
            for (int fold = 0; fold < 12; fold++)
                canvas.Fill(Shapes.Poly((740 + 56 * fold, 400), (720 + 60 * fold, 650), (738 + 60 * fold, 650)), Shade);
        });
        Grain.Skin.Lay(canvas, sheet, 0.3f);
        canvas.Fill(Box(-36, -20, 36, 20).At(1060, 520, 1.2f, -5), new SKColor(0xF6, 0xEC, 0xD4));
        // The red rows take the same placement as the card, so that they tilt with it.
        foreach (int y in (int[])[-7, 3]) canvas.Fill(Line($"M-26 {y} H24", 4).At(1060, 520, 1.2f, -5), Red);
    }
}
