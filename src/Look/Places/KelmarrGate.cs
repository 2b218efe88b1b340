/*
 * Paints the gate in layers from sky to fog, with the fate given to the constructor deciding the
 * time of day, the state of the door, the length of the queue and how far the fog has come.
 * `Paint` sets the masonry before the rock, which hides its lower edge, and the ramp and the
 * people after the rock, because they are on top of it. `PaintStone` builds the wall, the
 * gatehouse and both towers. The fog comes last and swallows the end of the queue. One random
 * generator runs through all of it in this order.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The wall of Kelmarr above a sea of fog, and the queue that climbs out of the one to the other.</summary>
public sealed class KelmarrGate(GateFate fate) : Upland
{
    /// <summary>
    /// The x of the gate's middle and the y of its threshold. Door, ramp, towers and the head of
    /// the queue are placed from these, but the outline of the rock is not.
    /// </summary>
    private const float Middle = 1240, Sill = 470;

    private static readonly SKColor Bench = new(0x3C, 0x68, 0xB0), Fog = new(0xC4, 0xCC, 0xD4), Wood = new(0x34, 0x22, 0x18);

    private bool IsEvening => fate != GateFate.Shut;

    /// <summary>
    /// The colour of the light on the sky and the people. When the gate is lost it is that of the
    /// fog, so nothing warm falls on them.
    /// </summary>
    private SKColor Glow => fate == GateFate.Lost ? Fog : new(0xFF, 0xDC, 0xA4);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(21);
        SKColor haze = IsEvening ? new(0x5C, 0x64, 0x88) : new(0xE4, 0xD0, 0xB0);
        SKColor stone = IsEvening ? new(0x48, 0x48, 0x60) : new(0x94, 0x88, 0x7C);
        PaintSky(canvas, 520, IsEvening ? new(0x10, 0x16, 0x30) : new(0x38, 0x58, 0x84), Palette.Mix(haze, Bench, 0.3f), haze);
        PaintPeaks(canvas, 500, 280, Palette.Mix(stone, haze, 0.5f), Fog, haze, 11);
        PaintGlow(canvas, 620, 380, 620, Glow, IsEvening ? 0.12f : 0.5f);
        PaintStone(canvas, new SKRect(900, 290, Width, Sill + 40), Palette.Mix(stone, Ink, 0.25f), random);
        // The battlements are 32 wide with gaps of 24, and reach 2 into the wall so that no seam
        // shows.
        for (float x = 900; x < Width; x += 56) PaintBox(canvas, new SKRect(x, 264, x + 32, 292), Palette.Mix(stone, Ink, 0.25f));
        PaintStone(canvas, new SKRect(Middle - 110, 210, Middle + 110, Sill + 20), stone, random);
        // The towers cover x from 1032 to 1148 and from 1332 to 1448, and so overlap the gatehouse
        // by 18 on either side.
        foreach (float x in (float[])[Middle - 150, Middle + 150]) PaintTower(canvas, x, stone, random);
        PaintDoor(canvas);
        PaintRock(canvas, "M0 640 L420 560 L860 490 L1100 478 H1920 V1080 H0 Z", Palette.Mix(stone, Ink, 0.4f), stone, random);
        // Only here has the door left its arch, and it lies on the rock, so it must follow
        // `PaintRock`.
        if (fate == GateFate.Off) PaintRamp(canvas);
        PaintPeople(canvas, random);
        // The fog's front edge is at 430 before the gate opens, at 1080 when it is lost and at 760
        // otherwise.
        PaintFogBank(canvas, fate == GateFate.Shut ? 430 : fate == GateFate.Lost ? 1080 : 760, random);
    }

    private static void PaintStone(SKCanvas canvas, SKRect r, SKColor tone, RandomGenerator random)
    {
        using SKPath face = Shapes.Cut(r, 0);
        Light.Shadow(canvas, face, 18, 2, 0.4f);
        canvas.Fill(face, Gradients.Across(r, tone, Palette.Mix(tone, Ink, 0.5f)));
        // Rows start up to 40 left of the face and their last stone may run past its right side;
        // the clip cuts both off.
        canvas.Inside(face, () =>
        {
            for (float y = r.Top; y < r.Bottom; y += 20)
                for (float x = r.Left - random.Float(0, 40); x < r.Right; x += 42)
                    PaintBox(canvas, new SKRect(x, y, x + 40, y + 18), Fog.Fade(random.Float(0, 0.13f)));
        });
        Grain.Stone.Lay(canvas, face, 0.4f);
    }

    private static void PaintTower(SKCanvas canvas, float x, SKColor stone, RandomGenerator random)
    {
        PaintStone(canvas, new SKRect(x - 58, 170, x + 58, Sill + 20), stone, random);
        using SKPath roof = Shapes.Poly((x - 74, 174), (x, 50), (x + 74, 174));
        using SKPath banner = Shapes.Poly((x - 24, 250), (x + 24, 250), (x + 24, 370), (x, 346), (x - 24, 370));
        using SKPath fork = Line("M0 0 V-34 M-10 -62 V-40 Q0 -28 10 -40 V-62", 4).At(x, 332);
        canvas.Fill(roof, Gradients.Across(roof.Bounds, Bench, Ink));
        canvas.Fill(banner, Bench);
        canvas.Fill(fork, Lamp);
        PaintBox(canvas, new SKRect(x - 5, 196, x + 5, 226), Lamp);
    }

    private void PaintDoor(SKCanvas canvas)
    {
        using SKPath arch = Shape("M-64 0 V-120 C-64 -204 64 -204 64 -120 V0 Z").At(Middle, Sill);
        if (fate is GateFate.Opened or GateFate.Off)
        {
            canvas.Fill(arch, Gradients.Down(arch.Bounds, Flame, Lamp));
            PaintGlow(canvas, Middle, Sill - 60, 380, Flame, 0.5f);
            // With the door off there is no leaf left to hang in the arch; `PaintRamp` shows it on
            // the ground instead.
            if (fate == GateFate.Off) return;
            using SKPath leaf = Shape("M64 0 V-150 L24 -160 V8 Z").At(Middle, Sill);
            Silhouettes.PaintLit(canvas, leaf, Lamp, 2.5f, Wood);
            return;
        }
        canvas.Fill(arch, Wood);
        canvas.Inside(arch, () =>
        {
            // The lines go 200 up, past the crown of the arch at about 183, and rely on the clip
            // to end there.
            for (float x = Middle - 48; x < Middle + 64; x += 16) canvas.Line(x, Sill, x, Sill - 200, Ink, 2);
            foreach (float y in (float[])[Sill - 90, Sill - 136]) canvas.Line(Middle - 64, y, Middle + 64, y, Ink, 8);
        });
        // This small lit opening has to come after the boards and bars, which would otherwise
        // cross it.
        PaintBox(canvas, new SKRect(Middle - 30, Sill - 66, Middle - 4, Sill), Lamp);
        PaintGlow(canvas, Middle - 17, Sill - 30, 130, Lamp, 0.6f);
    }

    /// <summary>The gate on its face, with its foot on the sill.</summary>
    private static void PaintRamp(SKCanvas canvas)
    {
        using SKPath leaf = Shape("M-62 4 H62 L92 44 C100 92 -100 92 -92 44 Z").At(Middle, Sill);
        Light.Shadow(canvas, leaf, 14, 6, 0.6f);
        canvas.Fill(leaf, Gradients.Down(leaf.Bounds, Palette.Mix(Wood, Flame, 0.6f), Palette.Mix(Wood, Flame, 0.15f)));
        canvas.Inside(leaf, () =>
        {
            for (int plank = -3; plank <= 3; plank++)
                canvas.Line(Middle + plank * 16, Sill, Middle + plank * 27, Sill + 90, Ink, 2);
            foreach (float y in (float[])[Sill + 20, Sill + 48]) canvas.Line(Middle - 100, y, Middle + 100, y, Ink, 5);
        });
    }

    private void PaintPeople(SKCanvas canvas, RandomGenerator random)
    {
        // The queue always starts at 1184 and goes left to this x. With a tail of 1130 there is
        // room for two or three people only.
        float tail = fate == GateFate.Shut ? 200 : fate == GateFate.Lost ? 700 : 1130;
        int number = 0;
        for (float x = Middle - 56; x > tail; x -= random.Float(20, 32))
        {
            // The road is level down to x = 900 and then falls by 0.16 per step left, so at 200 it
            // is at 474 + 112 = 586.
            float road = 474 + MathF.Max(0, 900 - x) * 0.16f;
            // Every eleventh place is a cart. Taking 110 from x inside the call also moves the
            // loop on, which keeps the next walker clear of it.
            if (++number % 11 == 0) PaintCart(canvas, (x -= 110) + 30, road + 10, 0.7f, Glow);
            else PaintWalker(canvas, x, road, random.Float(0.45f, 0.75f), number, Glow);
        }
    }

    private static void PaintFogBank(SKCanvas canvas, float front, RandomGenerator random)
    {
        for (int i = 0; i < 46; i++)
        {
            // Puffs further behind the front are lifted, by up to 94 when the front is at 1080, so
            // the bank rises to the left. Their outermost colour is clear, so no rim shows.
            float x = random.Float(-100, front), y = random.Float(470, 760) - (front - x) * 0.08f;
            canvas.Fill(Gradients.Radial(x, y, random.Float(120, 260), Fog.Fade(0.3f), Fog.Fade(0.14f), Fog.Fade(0)));
        }
    }
}
