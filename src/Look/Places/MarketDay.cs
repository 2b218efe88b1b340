/*
 * Paints one street in one of three states, chosen by the verdict: the pig in the street, the pig
 * small before the court, or a dark supper without it. Paint lays sky, hills and street at page
 * scale, then shrinks the canvas for the court, the houses and what the verdict asks for. One
 * random generator runs through the street's shine and then the houses, so their order decides how
 * the houses look. Neither step looks at the verdict, so the houses are alike in the three states.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A street that climbs to a court, past a cookshop, with a pig in it. In the evening there may be no pig.</summary>
public sealed class MarketDay(Verdict verdict) : Place
{
    /// <summary>
    /// Both are measured before the canvas shrinks. Court is also the pivot of that scale, so x
    /// 1100 stays at 1100, while the ground comes to 520 * 0.78 = 405.6 on the page.
    /// </summary>
    private const float Ground = 520, Court = 1100;

    /// <summary>All stands so small that the pig keeps above the page, also where answers push that up.</summary>
    private const float Away = 0.78f;

    private static readonly SKColor Ink = new(0x2C, 0x20, 0x22);
    private static readonly SKColor Cream = new(0xF0, 0xE2, 0xC4);
    private static readonly SKColor Tape = new(0xC4, 0x3C, 0x30);

    private SKColor[] Sky => verdict switch
    {
        Verdict.Heard => [new(0x48, 0x58, 0x90), new(0xE0, 0xA0, 0x84), new(0xFF, 0xD8, 0x90)],
        Verdict.Eaten => [new(0x14, 0x18, 0x34), new(0x48, 0x38, 0x58), new(0x9C, 0x58, 0x4C)],
        _ => [new(0x3C, 0x7C, 0xB4), new(0x94, 0xC4, 0xD4), new(0xF4, 0xEC, 0xC8)],
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(17);
        // Sky, hills and street come before the scale so that they fill the whole width. Their
        // heights therefore take Away by hand, to meet what is scaled later.
        PaintSky(canvas, Ground * Away, Sky);
        PaintHills(canvas, 500 * Away, 190, 3, new(0x6C, 0x90, 0x70));
        var street = new SKRect(0, (Ground - 30) * Away, Width, Height);
        PaintBox(canvas, street, Gradients.Down(street, new(0xC4, 0xAC, 0x84), new(0x64, 0x54, 0x48), new(0x20, 0x1C, 0x1C)));
        PaintShine(canvas, street, Court, Cream, 900, random);
        canvas.Save();
        canvas.Scale(Away, Away, Court, 0);
        PaintCourt(canvas);
        // Goes from the far pair to the near one, so that nearer houses cover farther ones. The
        // squared term widens the gaps: the offsets from the court are 290, 466, 694, 974 and
        // 1306, while the size grows from 0.8 to 1.88.
        for (int i = 0; i < 5; i++)
            foreach (int side in (int[])[-1, 1])
                PaintHouse(canvas, Court + side * (290 + i * 150 + i * i * 26), Ground + i * 34, 0.8f + i * 0.27f, random);
        if (verdict == Verdict.Eaten) PaintSupper(canvas);
        else if (verdict == Verdict.Heard) PaintPig(canvas, Court, 500, 0.62f);
        else PaintPig(canvas, 900, Ground, 1.05f);
        if (verdict != Verdict.Heard) PaintTurnip(canvas, 1190, Ground);
        canvas.Restore();
    }

    private static void PaintCourt(SKCanvas canvas)
    {
        PaintBox(canvas, new SKRect(Court - 180, 270, Court + 180, 480), new SKColor(0x7C, 0x54, 0x48));
        PaintBox(canvas, new SKRect(Court - 34, 350, Court + 34, 480), Palette.Mix(Tape, Ink, 0.4f));
        // The tower has to come before the gable, which hides its foot: the tower reaches down to
        // 220, the gable's peak is at 180.
        PaintBox(canvas, new SKRect(Court - 28, 120, Court + 28, 220), Cream);
        using SKPath cupola = Shapes.Poly((Court - 42, 122), (Court, 64), (Court + 42, 122)), clock = Outlines.Ring(Court, 150, 16, 5);
        canvas.Fill(cupola, new SKColor(0x3C, 0x80, 0x7C));
        canvas.Fill(clock, Ink);
        using SKPath gable = Shapes.Poly((Court - 210, 290), (Court - 210, 268), (Court, 180), (Court + 210, 268), (Court + 210, 290));
        Light.Shadow(canvas, gable, 10, 10, 0.5f);
        canvas.Fill(gable, Cream);
        Grain.Stone.Lay(canvas, gable, 0.5f);
        foreach (float x in (float[])[-165, -70, 70, 165])
        {
            var column = new SKRect(Court + x - 16, 290, Court + x + 16, 480);
            PaintBox(canvas, column, Gradients.Across(column, Cream, Palette.Mix(Cream, Ink, 0.5f)));
        }
        // Goes downwards, with each step 28 wider than the one above. The first starts at 476 and
        // so covers the lowest 4 units of wall, door and columns.
        for (int i = 0; i < 4; i++)
        {
            var step = new SKRect(Court - 200 - i * 14, 476 + i * 13, Court + 200 + i * 14, 489 + i * 13);
            PaintBox(canvas, step, Gradients.Down(step, Cream, Palette.Mix(Cream, Ink, 0.5f)));
        }
    }

    /// <summary>
    /// Draws around the middle of the foot, so that scale and lean leave that point where the
    /// caller put it. It takes three random values, for lean, wash and stripe; one more would
    /// change the houses that follow.
    /// </summary>
    private static void PaintHouse(SKCanvas canvas, float x, float foot, float size, RandomGenerator random)
    {
        canvas.Save();
        canvas.Translate(x, foot);
        canvas.Scale(size);
        canvas.Skew(random.Float(-0.04f, 0.04f), 0);
        using SKPath front = Shapes.Poly((-90, 0), (-96, -200), (0, -290), (96, -200), (90, 0));
        // Nearer houses are darker: the share of ink is 0.12 at size 0.8 and about 0.44 at size
        // 1.88.
        SKColor wash = Palette.Mix(Palette.Mix(Cream, new(0xD0, 0x88, 0x60), random.Float(0, 1)), Ink, size * 0.3f - 0.12f);
        Light.Shadow(canvas, front, 18, 0, 0.5f);
        canvas.Fill(front, wash);
        Grain.Stone.Lay(canvas, front, 0.4f);
        using SKPath beams = Outlines.Shape("M-106 -192 L0 -292 L106 -192 M-94 -198 L94 -198 M-92 -116 L92 -116 M0 -290 L0 -116 "
            + "M-92 -198 L-88 0 M92 -198 L88 0");
        canvas.Stroke(beams, Ink, 8);
        foreach (float left in (float[])[-64, 28]) PaintBox(canvas, SKRect.Create(left, -180, 36, 44), new SKColor(0x30, 0x40, 0x4C));
        PaintBox(canvas, new SKRect(-70, -80, 70, -26), Ink);
        SKColor stripe = random.Float(0, 1) < 0.5f ? Tape : new(0x3C, 0x80, 0x7C);
        // The awning flares: its strips are 20 wide at the top and 24 at the hem, so it grows from
        // 160 to 192 and stays centred. Neighbours share their corners, which leaves no gaps.
        for (int i = 0; i < 8; i++)
        {
            using SKPath cloth = Shapes.Poly((-80 + i * 20, -108), (-60 + i * 20, -108), (-72 + i * 24, -68), (-84 + i * 24, -60),
                (-96 + i * 24, -68));
            canvas.Fill(cloth, i % 2 == 0 ? stripe : Cream);
        }
        canvas.Restore();
    }

    private static void PaintPig(SKCanvas canvas, float x, float foot, float size)
    {
        canvas.Save();
        canvas.Translate(x, foot);
        canvas.Scale(size);
        using SKPath pig = Outlines.Shape("M-120 -90 C-124 -160 -20 -172 60 -150 C100 -144 122 -120 134 -104 L164 -98 L164 -66 L130 -60 "
            + "C110 -46 90 -46 76 -44 L70 0 L48 0 L42 -36 C10 -30 -30 -30 -62 -38 L-72 0 L-94 0 L-100 -48 C-112 -58 -120 -72 -120 -90 Z");
        Light.Shadow(canvas, pig, 12, 8, 0.55f);
        canvas.Fill(pig, Gradients.Down(pig.Bounds, new(0xFF, 0xD0, 0xBC), new(0xE8, 0x9C, 0x90), new(0xA0, 0x5C, 0x60)));
        using SKPath spots = Shapes.Disc(-74, -128, 30).With(Shapes.Disc(-48, -112, 20), Shapes.Disc(0, -78, 15),
            Shapes.Disc(120, -104, 5));
        // Clipped to the body, because the spots on the back reach over its outline. Ear and tail
        // stick out of it and are filled without the clip.
        canvas.Inside(pig, () => canvas.Fill(spots, new SKColor(0x4C, 0x3C, 0x44)));
        Grain.Sand.Lay(canvas, pig, 0.4f, 2);
        using SKPath ear = Outlines.Shape("M78 -140 C96 -172 130 -160 142 -122 C116 -112 94 -120 78 -140 Z");
        using SKPath tail = Outlines.Line("M-118 -110 C-150 -104 -156 -140 -138 -138 C-124 -134 -142 -112 -160 -124", 6);
        foreach (SKPath part in (SKPath[])[ear, tail]) canvas.Fill(part, new SKColor(0xD4, 0x84, 0x80));
        canvas.Line(56, -150, 78, -48, Tape, 10);
        using SKPath seal = Shapes.Disc(78, -48, 14);
        canvas.Fill(seal, Lamp);
        canvas.Restore();
    }

    private static void PaintTurnip(SKCanvas canvas, float x, float foot)
    {
        // The leaves start at foot - 50, inside the root, whose top is at foot - 58. Filled
        // afterwards, the root hides where they begin.
        for (int i = -1; i <= 1; i++) canvas.Line(x, foot - 50, x + i * 18, foot - 92, new SKColor(0x5C, 0x94, 0x40), 10);
        using SKPath root = Shapes.Disc(x, foot - 28, 30);
        Light.Shadow(canvas, root, 8, 6, 0.5f);
        canvas.Fill(root, Gradients.Down(root.Bounds, new(0x8C, 0x38, 0x98), new(0xC8, 0x90, 0xC0), Cream, Cream));
    }

    private static void PaintSupper(SKCanvas canvas)
    {
        // The veil darkens the finished street, so the lights must come after it or they would be
        // dimmed too.
        canvas.Fill(Gradients.Down(new SKRect(0, 0, Width, Height), Palette.Night.Fade(0.5f), Palette.Night.Fade(0.7f)));
        // The middle of the second house on the right, 1100 + 466 = 1566. The lit box fits the
        // opening of its stall, so both must move if the spacing of the houses changes.
        PaintGlow(canvas, 1566, 500, 340, Lamp, 0.9f);
        PaintBox(canvas, new SKRect(1492, 492, 1640, 526), Lamp);
        // Smoke that rises from above that roof and bends to the left by the square of i: from
        // (1560, 250) with reach 50 to (1236, 82) with reach 134.
        for (int i = 0; i < 7; i++) PaintGlow(canvas, 1560 - i * i * 9, 250 - i * 28, 50 + i * 14, Cream, 0.22f);
        using SKPath tape = Outlines.Line("M940 540 C1000 510 1060 570 1110 536 C1060 510 1010 570 1160 560", 9);
        canvas.Fill(tape, Tape);
    }
}
