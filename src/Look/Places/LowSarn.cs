/*
 * Paints a tower standing in a lake, and lets the ebb given to the constructor decide how much of
 * the place is out of the water. `WaterLine` is the link between the parts: the tower ends there
 * and the fog lies around it. `Paint` goes from the sky over the lake to the ruins in it, then
 * adds either the churchyard or the ringing bell, and the fog last. The random generator is shared
 * by the painters, so their order affects the result.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The tower of a drowned parish under the moon, with gables and gravestones that only low water shows.</summary>
public sealed class LowSarn(Ebb ebb) : Place
{
    /// <summary>
    /// `Shore` is the far edge of the lake, not the height of the water at the tower, and stays the
    /// same at every ebb.
    /// </summary>
    private const float Middle = 980, Shore = 470;

    private static readonly SKColor Dark = new(0x0A, 0x18, 0x20);
    private static readonly SKColor Stone = new(0x4C, 0x66, 0x68);
    private static readonly SKColor Weed = new(0x24, 0x4C, 0x38);
    private static readonly SKColor Moon = new(0xDC, 0xF0, 0xE4);
    private static readonly SKColor Bronze = new(0xE0, 0xA8, 0x48);

    private SKColor Shine => ebb == Ebb.Rung ? Lamp : Moon;

    /// <summary>
    /// A larger y is lower down, so 600 is the lowest water. Any value other than the two named
    /// gets the highest, 490.
    /// </summary>
    private float WaterLine => ebb switch { Ebb.Low => 600, Ebb.Rung => 540, _ => 490 };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(13);
        PaintSky(canvas, Shore + 20, new(0x08, 0x14, 0x26), new(0x18, 0x3C, 0x50), Palette.Mix(Mist, Shine, 0.45f));
        if (ebb != Ebb.Missed) PaintMoon(canvas);
        PaintHills(canvas, Shore, 170, 5, new(0x20, 0x3C, 0x48));
        // The lake begins at `Shore`, above the lower end of the sky at `Shore` + 20, so no strip
        // between them stays unpainted.
        var lake = new SKRect(0, Shore, Width, Height);
        PaintBox(canvas, lake, Gradients.Down(lake, new(0x4C, 0x74, 0x78), new(0x16, 0x30, 0x3A), Dark));
        // The shine is centred on 720, the same x as the moon in `PaintMoon`; move one and the
        // other must follow.
        PaintShine(canvas, lake, 720, Shine, 520, random);
        // The second number is half a roof's width and also sets how near it is: `PaintGable` puts
        // larger ones lower in the picture.
        if (ebb != Ebb.Missed)
            foreach ((float x, float size) in ((float, float)[])[(300, 90), (520, 60), (1290, 70), (1480, 104), (1720, 64)])
                PaintGable(canvas, x, size);
        PaintTower(canvas, random);
        // The mud must follow the tower, since it lies over the dark image that `PaintTower`
        // leaves below the foot.
        if (ebb == Ebb.Low) PaintChurchyard(canvas, random);
        if (ebb == Ebb.Rung) PaintPeal(canvas);
        PaintFog(canvas, WaterLine - 90, WaterLine + 190, ebb == Ebb.Missed ? 0.55f : 0.3f);
    }

    private void PaintMoon(SKCanvas canvas)
    {
        PaintGlow(canvas, 720, 210, 620, Shine, 0.5f);
        using SKPath moon = Shapes.Disc(720, 210, 74);
        Light.Glow(canvas, moon, Shine, 36, 0.8f);
        canvas.Fill(moon, Palette.Mix(Shine, Moon, 0.6f));
    }

    /// <summary>What is left of a roof: rafters, and a chimney.</summary>
    private void PaintGable(SKCanvas canvas, float x, float size)
    {
        // Low water shows twice as much of the roof. With size 104 the foot is at about 553, and
        // the top at 428 when low but 490 otherwise.
        float foot = 480 + size * 0.7f, top = foot - size * (ebb == Ebb.Low ? 1.2f : 0.6f);
        using SKPath gable = Shapes.Poly((x - size, foot), (x - size * 0.3f, top), (x + size * 0.4f, foot));
        canvas.Fill(gable, Palette.Mix(Stone, Dark, 0.7f));
        canvas.Line(x - size * 0.3f, top + 4, x + size, top + 10, Dark, 6);
        // Each rafter leans right by two thirds of the size on its way down.
        for (int i = 0; i < 4; i++) canvas.Line(x + i * size / 3, top + 8, x + (i + 2) * size / 3, foot, Dark, 5);
        PaintBox(canvas, SKRect.Create(x - size * 0.42f, top - size * 0.3f, size * 0.24f, size * 0.5f), Dark);
    }

    private void PaintTower(SKCanvas canvas, RandomGenerator random)
    {
        // When the ebb is missed the whole top moves 200 down while the foot stays at the water,
        // so the tower looks sunk rather than shortened. Spire, louvre and weed are measured from
        // `top` and move with it.
        float foot = WaterLine, top = ebb == Ebb.Missed ? 330 : 130;
        using SKPath tower = Shapes.Poly((Middle - 118, foot), (Middle - 96, top), (Middle - 108, top), (Middle - 8, top - 104),
            (Middle + 20, top - 60), (Middle + 44, top - 66), (Middle + 108, top), (Middle + 96, top), (Middle + 124, foot));
        Light.Shadow(canvas, tower, 24, 0, 0.5f);
        canvas.Fill(tower, Gradients.Across(tower.Bounds, Palette.Mix(Stone, Shine, 0.25f), Stone, Dark));
        Grain.Stone.Lay(canvas, tower, 0.5f);
        canvas.Inside(tower, () =>
        {
            for (float y = top; y < foot; y += 26)
            {
                // The courses cross the full width and are cut to the tower by the clip.
                canvas.Line(0, y, Width, y, Dark.Fade(0.3f), 2);
                for (float x = 850 + random.Float(0, 40); x < 1110; x += 52) canvas.Line(x, y, x, y + 26, Dark.Fade(0.3f), 2);
            }
            // The weed hangs from 190 below the top. When the ebb is missed that is y = 520, under
            // the foot at 490, so the clip leaves none of it.
            for (float x = 850; x < 1110; x += 7) canvas.Line(x, top + 190, x + 3, top + random.Float(200, 290), Weed.Fade(0.8f), 5);
        });
        using SKPath louvre = Lancet(top + 24, top + 170, 58), door = Lancet(480, 600, 36);
        canvas.Fill(louvre, Dark);
        // The door is fixed at 480 to 600 and does not move with the tower. Only low water, at
        // 600, leaves it uncovered.
        if (ebb == Ebb.Low) canvas.Fill(door, Gradients.Down(door.Bounds, Dark, Bronze));
        var image = new SKRect(Middle - 120, foot, Middle + 124, foot + 260);
        PaintBox(canvas, image, Gradients.Down(image, Dark.Fade(0.7f), Dark.Fade(0)));
    }

    /// <summary>
    /// Builds a pointed opening around `Middle`: straight sides up to `top` + `half`, then two
    /// slopes to the tip. The foot must be below that shoulder. For the door, with half 36, the
    /// shoulders are at 516 and the tip at 480.
    /// </summary>
    private static SKPath Lancet(float top, float foot, float half) => Shapes.Poly((Middle - half, foot), (Middle - half, top + half),
        (Middle - half * 0.6f, top + half * 0.35f), (Middle, top), (Middle + half * 0.6f, top + half * 0.35f), (Middle + half, top + half),
        (Middle + half, foot));

    private static void PaintChurchyard(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath mud = Shapes.Poly((480, 640), (640, 596), (1320, 596), (1500, 644), (1160, 690), (760, 686));
        canvas.Fill(mud, Gradients.Down(mud.Bounds, Weed, Dark));
        for (int i = 0; i < 11; i++)
        {
            // The jump of 280 after the fifth stone keeps the row clear of the tower's foot, which
            // covers 862 to 1104: the fifth is at 794 and the sixth at 1120.
            float x = 610 + i * 46 + (i > 4 ? 280 : 0), y = random.Float(600, 622);
            using SKPath stone = Outlines.Line($"M{x:0} {y:0} L{x + random.Float(-12, 12):0} {y - random.Float(30, 54):0}", 24);
            // The outline's text is built with whole numbers, so no decimal sign of the current
            // culture gets into it.
            canvas.Fill(stone, Palette.Mix(Stone, Dark, random.Float(0, 0.5f)));
        }
        PaintGlow(canvas, Middle, 580, 170, Lamp, 0.5f);
    }

    private static void PaintPeal(SKCanvas canvas)
    {
        PaintGlow(canvas, Middle, 240, 320, Lamp, 0.7f);
        using SKPath bell = Outlines.Shape("M-46 84 C-22 60 -40 0 0 0 C40 0 22 60 46 84 Z").At(Middle - 6, 194, 1, -14);
        canvas.Fill(bell, Gradients.Across(bell.Bounds, Moon, Bronze, Palette.Mix(Bronze, Dark, 0.5f)));
        // The rings have radii from 170 to 720 and weaken from 0.4 to about 0.07. Counting starts
        // at 1 because `i` also divides the strength.
        for (int i = 1; i < 7; i++)
        {
            using SKPath wave = Shapes.Disc(Middle, 240, 60 + i * 110);
            canvas.Stroke(wave, Lamp.Fade(0.4f / i), 5);
        }
    }
}
