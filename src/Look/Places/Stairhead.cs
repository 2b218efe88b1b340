/*
 * Draws a lit room seen through a cellar arch, with steps coming down from it into water. Paint
 * goes from back to front: the surgery, two vault rings around it, the steps, and then the cask
 * and lanterns. Landing is the shared floor line of room, cask and top step, and DoorHalf is the
 * half width of room, first ring and top step, so these must change together. One generator runs
 * through all of it, so an added draw alters what comes after.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The cellar stairs from below. At their top stands the cask, still dripping, and behind it lies the dry surgery.</summary>
public sealed class Stairhead(StairheadCask cask) : CaskVault
{
    private const float Landing = 466, CaskScale = 0.66f, DoorHalf = 470;

    private static readonly SKColor Plaster = new(0x7C, 0x96, 0x88), Red = new(0x9C, 0x34, 0x30), Glass = new(0xA8, 0xD0, 0xC4);

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(17);
        PaintSurgery(canvas, random);
        foreach (float radius in (float[])[DoorHalf, 700]) PaintVault(canvas, radius, Lamp, random);
        PaintSteps(canvas, random);
        canvas.Save();
        // The offset keeps the cask centred, since Middle * (1 - scale) + Middle * scale is
        // Middle. It also brings y 620 of the cask's own drawing to 462, just above the landing.
        canvas.Translate(Middle * (1 - CaskScale), Landing - 4 - 620 * CaskScale);
        canvas.Scale(CaskScale);
        // Only Writing shows it open.
        PaintCask(canvas, isOpen: cask == StairheadCask.Writing, random);
        canvas.Restore();
        foreach (float x in (float[])[570, 1350]) PaintLantern(canvas, x);
    }

    private static void PaintSurgery(SKCanvas canvas, RandomGenerator random)
    {
        var wall = new SKRect(Middle - DoorHalf, 0, Middle + DoorHalf, Landing);
        PaintBox(canvas, wall, Gradients.Down(wall, Palette.Mix(Plaster, Dark, 0.5f), Plaster));
        PaintBox(canvas, wall with { Top = Landing - 110 }, Palette.Mix(Oak, Dark, 0.3f));
        PaintGlow(canvas, Middle, 240, 480, Lamp, 0.6f);
        foreach (float y in (float[])[250, 340])
        {
            // Five jars fit, from 624 to 776, on a board that runs from 608 to 808. With its
            // stopper a jar is at most 63 high, so the lower row stays under the upper board.
            for (float x = 624; x < 800; x += 38)
            {
                float height = random.Float(34, 56);
                PaintBox(canvas, SKRect.Create(x, y - height, 26, height), Palette.Mix(Glass, Plum, random.Float(0, 0.5f)));
                PaintBox(canvas, SKRect.Create(x + 3, y - height - 7, 20, 8), Oak);
            }
            PaintBox(canvas, SKRect.Create(608, y, 200, 10), Palette.Mix(Oak, Dark, 0.4f));
        }
        var window = new SKRect(1130, 170, 1270, 330);
        PaintBox(canvas, window, Gradients.Down(window, new(0x40, 0x58, 0x88), new(0xE8, 0xA8, 0x80)));
        canvas.Line(window.MidX, window.Top, window.MidX, window.Bottom, Oak, 8);
        canvas.Line(window.Left, window.MidY, window.Right, window.MidY, Oak, 8);
        using SKPath frame = Shapes.Cut(window, 0);
        // The frame comes after the bars and covers their ends.
        canvas.Stroke(frame, Oak, 12);
        using SKPath chair = Outlines.Shape("M-56 0 V-74 H-42 V-138 Q0 -160 42 -138 V-74 H56 V0 Z").At(1210, Landing);
        Light.Shadow(canvas, chair, 12, 4, 0.6f);
        canvas.Fill(chair, Gradients.Down(chair.Bounds, Red, Palette.Mix(Red, Dark, 0.6f)));
    }

    /// <summary>They widen towards us, and the river stands on the lowest.</summary>
    private static void PaintSteps(SKCanvas canvas, RandomGenerator random)
    {
        const int steps = 8;
        // Steps deepen as they near the viewer: their tops are at 466, 489.5, 528 and so on to
        // 945.5, and Top(8), the foot of the last, is 1074.
        static float Top(int step) => Landing + 16 * step + 7.5f * step * step;
        // The sides spread 0.9 for each unit of descent from the landing, so treads and risers
        // share one slanting edge.
        static float Half(float y) => DoorHalf + (y - Landing) * 0.9f;
        for (int step = 0; step < steps; step++)
        {
            // The upper two fifths of each step are tread and the rest riser. For step 0 the edge
            // is at 475.4.
            float top = Top(step), foot = Top(step + 1), edge = top + (foot - top) * 0.4f;
            SKColor wood = Palette.Mix(Palette.Mix(Oak, Lamp, 0.3f), Dark, step / 11f);
            using SKPath tread = Shapes.Poly((Middle - Half(top), top), (Middle + Half(top), top), (Middle + Half(edge), edge),
                (Middle - Half(edge), edge));
            canvas.Fill(tread, wood);
            // It reaches a little below the next tread, or the light behind would show in the joint.
            PaintBox(canvas, new SKRect(Middle - Half(edge), edge, Middle + Half(edge), foot + 2), Palette.Mix(wood, Dark, 0.55f));
            canvas.Line(Middle - Half(edge), edge, Middle + Half(edge), edge, Palette.Mix(wood, Lamp, 0.3f), 3);
        }
        PaintShine(canvas, new SKRect(Middle - 260, Landing + 4, Middle + 260, Top(steps)), Middle, Plum, 160, random);
        // The water is painted over the steps. From 900 down it hides the whole last step and part
        // of the riser above it, along with the end of the shine.
        var water = new SKRect(0, 900, Width, Height);
        PaintBox(canvas, water, Gradients.Down(water, new(0x24, 0x48, 0x50), Dark));
        PaintShine(canvas, water, Middle, Lamp, 260, random);
    }
}
