/*
 * Paints a fixed interior in layers, with no settings, from the back wall to the lamp. `Paint`
 * lays the boards and a warm glow first, so that window, tools and bench stand out against it, and
 * adds the lamp's light last, so that it falls over what is already there. One random generator
 * varies boards, sticks and shavings, in that order; an extra draw early on changes everything
 * drawn from it later.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>A workshop after hours: tools on the wall, hazel sticks drying under the beam, and a lamp over the bench.</summary>
public sealed class JoinersShop : Place
{
    /// <summary>
    /// The y of the bench's top, where the light cone ends. The outlines of the legs and of the
    /// things on the bench have their own numbers, which must be moved along with it.
    /// </summary>
    private const float Bench = 560;

    private static readonly SKColor Timber = new(0x20, 0x14, 0x10);
    private static readonly SKColor Board = new(0x62, 0x42, 0x2A);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(19);
        PaintBox(canvas, new SKRect(0, 0, Width, Height), Timber);
        // Boards are 92 wide and 96 apart, so 4 of the dark ground shows between them. They end at
        // 820, and below that the ground itself is the floor.
        for (float x = 0; x < Width; x += 96)
        {
            using SKPath plank = Box(x, 0, x + 92, 820);
            canvas.Fill(plank, Gradients.Down(plank.Bounds, Timber, Palette.Mix(Board, Timber, random.Float(0, 0.35f)), Timber));
            Grain.Stone.Lay(canvas, plank, 0.3f);
        }
        PaintGlow(canvas, 1010, 330, 760, Palette.Ember, 0.45f);
        PaintWindow(canvas);
        PaintTools(canvas);
        // The beam's lower edge at 112 is where the sticks and the lamp's cord begin, so all three
        // have to move together.
        PaintBox(canvas, new SKRect(0, 60, Width, 112), Timber);
        for (int i = 0; i < 46; i++)
        {
            // The 46 sticks are spread from 300 to 1650, each shifted by up to 7, and hang between
            // 38 and 93 below the beam.
            float x = 300 + i * 30 + random.Float(-7, 7);
            canvas.Line(x, 112, x + random.Float(-5, 5), random.Float(150, 205), Palette.Mix(Board, Lamp, random.Float(0.1f, 0.6f)), 7);
        }
        PaintBench(canvas, random);
        using SKPath shade = Shape("M1006 112 H1014 V270 L1066 316 H954 L1006 270 Z");
        using SKPath beam = Shapes.Poly((960, 316), (1060, 316), (1290, Bench), (730, Bench));
        // The cone is painted over the finished bench and is almost clear at its foot, so the
        // things standing there are tinted but remain visible.
        canvas.Fill(beam, Gradients.Down(beam.Bounds, Lamp.Fade(0.4f), Lamp.Fade(0.05f)));
        PaintGlow(canvas, 1010, 322, 210, Lamp, 0.95f);
        // The shade comes after the glow, which would otherwise lighten it; it has to stay dark
        // against its own light.
        canvas.Fill(shade, Timber);
    }

    private static void PaintWindow(SKCanvas canvas)
    {
        var window = new SKRect(470, 240, 740, 490);
        // A negative inset enlarges the rectangle, so this is a frame of 14 around the pane that
        // is painted next.
        PaintBox(canvas, window.Inset(-14), Timber);
        PaintBox(canvas, window, Gradients.Down(window, new(0x14, 0x2C, 0x44), new(0x58, 0x84, 0x94)));
        using SKPath roofs = Shape("M470 490 V420 L520 376 L570 420 V440 H600 V360 L640 310 L680 360 V430 L740 400 V490 Z");
        canvas.Fill(roofs, Palette.SlateDeep);
        using SKPath bars = Line("M560 240 V490 M650 240 V490 M470 365 H740", 8, isRound: false);
        // The bars cut the 270 wide pane into thirds and halve its height. They follow the roofs,
        // which are outside and must lie behind them.
        canvas.Fill(bars, Timber);
    }

    /// <summary>A saw, a mallet, tongs, a square and a row of chisels.</summary>
    private static void PaintTools(SKCanvas canvas)
    {
        using SKPath tools = Shape("M1130 300 H1184 L1162 500 H1138 Z").With(Ring(1156, 278, 22, 11), Box(1212, 262, 1288, 306),
            Line("M1250 300 V450", 13), Line("M1326 266 C1300 300 1350 310 1356 470 M1340 266 C1366 300 1316 310 1310 470", 8),
            Line("M1400 266 V440 H1490", 16, isRound: false), Line("M1450 270 V370 M1484 270 V386 M1518 270 V360 M1552 270 V392", 10));
        // All the tools are joined into one outline, so one shadow and one lit edge do for the
        // whole row.
        Light.Shadow(canvas, tools, 8, 8, 0.6f);
        Silhouettes.PaintLit(canvas, tools, Lamp, 3, Palette.Slate);
        using SKPath wheel = Ring(850, 420, 62, 12).With(Line("M790 420 H910 M820 368 L880 472 M880 368 L820 472", 7));
        // The wheel hangs left of the lamp and the tools right of it, hence the opposite sign for
        // the lit edge.
        Silhouettes.PaintLit(canvas, wheel, Lamp, -2, Timber);
    }

    private static void PaintBench(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath legs = Line("M470 600 V940 M1500 600 V940 M470 800 H1500", 44, isRound: false);
        // The legs start at 600, behind the board that reaches down to 606, so no gap opens
        // between them.
        canvas.Fill(legs, Timber);
        var top = new SKRect(380, Bench, 1590, Bench + 46);
        // The five colours run from dark to bright and back, with the brightest at x = 985, nearly
        // below the lamp at 1010.
        PaintBox(canvas, top, Gradients.Across(top, Timber, Board, Palette.Copper, Board, Timber));
        using SKPath things = Shape("M1130 560 V540 H1160 V522 H1140 L1090 496 H1270 V522 H1230 V540 H1256 V560 Z")
            .With(Box(700, 530, 810, 560), Line("M722 530 L712 510 M764 530 L786 504", 10),
                Box(1390, 512, 1430, 560), Ring(1436, 534, 12, 6));
        Silhouettes.PaintLit(canvas, things, Lamp, 3, Timber);
        using SKPath halves = Line("M900 552 L1060 544 M912 540 L1052 520", 8);
        canvas.Fill(halves, Palette.EmberHigh);
        for (int i = 0; i < 14; i++)
        {
            using SKPath shaving = Ring(random.Float(620, 900), Bench - 6, random.Float(4, 8), 2);
            canvas.Fill(shaving, Palette.CopperHigh.Fade(0.7f));
        }
    }
}
