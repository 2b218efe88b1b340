/*
 * Paints one small map sign for a job. Paint picks a routine by the first word of the detail and
 * hands it the job's rectangle; an unknown word throws. The pin and its light share one outline,
 * so with equal rectangles the light fits the pin. Flag and bird are drawn in units of their own
 * and brought to size by At.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The small things on a map. The detail names one, and then its colour or sign where it has any.</summary>
public sealed class MapMarkPainter : IPainter
{
    public float Bleed => 40;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        // Looked up before the kind is known, so a stop's sign passes through here too; the pin
        // alone uses the result.
        SKColor color = Palette.Find(job.Word(1), Palette.Bone);
        switch (job.Word(0))
        {
            case "Pin": PaintPin(canvas, r, color); break;
            case "PinLight": PaintPinLight(canvas, r); break;
            case "Ribbon": PaintRibbon(canvas, r); break;
            case "Clearing": PaintClearing(canvas, r); break;
            case "Stop": PaintStop(canvas, r, job.Word(1)); break;
            case "Flag": PaintFlag(canvas, r); break;
            case "Tick": canvas.Inked(Shapes.Leaning(r.Inset(r.Height * 0.1f)), r.Height * 0.12f, SKColors.White, SKColors.White); break;
            case "Bird": PaintBird(canvas, r); break;
            case "Ripples": PaintRipples(canvas, r); break;
            default: throw new InvalidDataException($"There is no map mark called \"{job.Word(0)}\".");
        }
    }

    /// <summary>Its point stands on the place.</summary>
    private static SKPath CutPin(SKRect r)
    {
        // The head's height follows the width and the point takes the rest: at 100 wide and 150
        // high the head ends at 104 and the point is 46 long. The height must exceed 1.04 times
        // the width.
        float head = r.Top + r.Width * 1.04f;
        return Shapes.Poly((r.Left + r.Width * 0.17f, r.Top), (r.Right, r.Top), (r.Right, head - r.Width * 0.22f),
            (r.MidX + r.Width * 0.1f, head), (r.MidX, r.Bottom), (r.MidX - r.Width * 0.1f, head), (r.Left, head - r.Width * 0.14f),
            (r.Left, r.Top + r.Width * 0.5f));
    }

    private static void PaintPin(SKCanvas canvas, SKRect r, SKColor color)
    {
        using SKPath pin = CutPin(r);
        Light.Shadow(canvas, pin, r.Width * 0.05f, r.Width * 0.04f, 0.7f);
        canvas.Fill(pin, Gradients.Down(r, Palette.Mix(color, SKColors.White, 0.25f), color, Palette.Mix(color, Palette.Night, 0.55f)));
        // Grain blends with what is already on the canvas, so it comes after the fill; the outline
        // follows and stays free of it.
        Grain.Stone.Lay(canvas, pin, 0.3f);
        canvas.Pen(pin, Palette.Mix(color, Palette.Night, 0.74f), r.Width * 0.035f);
    }

    private static void PaintPinLight(SKCanvas canvas, SKRect r)
    {
        using SKPath pin = CutPin(r);
        Light.Glow(canvas, pin, Palette.Ember, 14);
        Light.Glow(canvas, pin, Palette.Ember, 6);
        canvas.Pen(pin, Palette.EmberHigh, 10);
    }

    private static void PaintRibbon(SKCanvas canvas, SKRect r)
    {
        using SKPath ribbon = Shapes.Leaning(r);
        Light.Shadow(canvas, ribbon, 5, 3, 0.5f);
        canvas.Fill(ribbon, Gradients.Down(r, new(0x5C, 0x33, 0x22), new(0x38, 0x1E, 0x17)));
        canvas.Stroke(ribbon, Palette.Copper, 2);
    }

    /// <summary>Bare vellum behind a name.</summary>
    private static void PaintClearing(SKCanvas canvas, SKRect r)
    {
        using SKPath room = Shapes.Leaning(r.Inset(4));
        Light.Glow(canvas, room, MapInk.Paper, 9, 0.92f);
    }

    private static void PaintStop(SKCanvas canvas, SKRect r, string sign)
    {
        canvas.Inked(Disc(r.MidX, r.MidY, r.Width / 2), r.Width * 0.08f, MapInk.Paper, Palette.Vellum);
        if (sign != "") canvas.Fill(Signs.Find(sign).OutlineAt(r.MidX, r.MidY, r.Width * 0.62f), new SKColor(0x5C, 0x33, 0x22));
    }

    private static void PaintFlag(SKCanvas canvas, SKRect r) => canvas.At(r.MidX, r.Bottom, r.Height / 80, () =>
    {
        // Drawn 80 units high from the foot up, so a rectangle 160 high doubles it. The pole comes
        // second and covers the edge of the cloth.
        canvas.Inked(Shape("M2 -76 C16 -84 28 -68 46 -74 L36 -58 L46 -42 C28 -36 16 -52 2 -44 Z"), 3, Palette.EmberHigh, Palette.Ember);
        canvas.Inked(Line("M0 0 L0 -78", 5), 2.4f, Palette.Bone, Palette.Copper);
    });

    private static void PaintBird(SKCanvas canvas, SKRect r) => canvas.At(r.MidX, r.MidY, r.Width / 64, () =>
    {
        using SKPath bird = Shape("M0 10 C-6 -2 -16 -8 -31 -4 C-18 -16 -6 -12 0 0 C6 -12 18 -16 31 -4 C16 -8 6 -2 0 10 Z");
        canvas.Fill(bird, MapInk.Line);
    });

    /// <summary>Fits onto itself from left to right.</summary>
    private static void PaintRipples(SKCanvas canvas, SKRect r)
    {
        const int count = 7;
        for (int i = 0; i < count; i++)
        {
            // Three and seven share no factor, so i * 3 % 7 runs 0, 3, 6, 2, 5, 1, 4 and no two
            // strokes share a height.
            float x = r.Width * (i + 0.1f) / count, y = r.Height * (0.2f + 0.6f * (i * 3 % count) / (count - 1));
            // Starting 0.1 into its slot, a stroke with a hash of 1 ends at 0.95, short of the
            // right edge.
            canvas.Line(x, y, x + r.Width / count * (0.45f + 0.4f * Noise.Hash(i)), y, MapInk.Foam.Fade(0.85f), r.Height * 0.08f);
        }
    }
}
