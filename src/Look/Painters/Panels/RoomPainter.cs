/*
 * Builds the room from back to front: a ground warmed from the lower right, stone grain, the
 * shadow of the sign that the detail names, firelight, then sparks. The firelight is screened over
 * the shadow and so brightens it too. Width and height serve directly as coordinates, which works
 * because the job's rectangle begins at zero.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A stone wall with a fire in its corner, and the shadow of a sign as large as the room.</summary>
public sealed class RoomPainter : IPainter
{
    private const int Sparks = 60;

    public float Bleed => 0;

    public float Sharpness => 0.5f;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        float reach = MathF.Max(r.Width, r.Height);
        canvas.Fill(Gradients.Radial(r.Width * 0.78f, r.Height * 0.9f, reach * 0.78f,
            new SKColor(0x4A, 0x2A, 0x1E), new SKColor(0x1C, 0x2A, 0x2C), new SKColor(0x0F, 0x1C, 0x21), Palette.Night));
        using SKPath all = Shapes.Cut(r, 0);
        Grain.Stone.Lay(canvas, all, 0.45f, 2.2f);
        if (job.Detail != "")
        {
            using SKPath shadow = Signs.Find(job.Detail).OutlineAt(r.Width * 0.76f, r.Height * 0.58f, MathF.Min(r.Width, r.Height));
            canvas.Fill(shadow, Palette.Night.Fade(0.42f));
        }
        canvas.Fill(Gradients.Radial(r.Width * 0.81f, r.Height * 1.05f, reach * 0.4f,
            Palette.Ember.Fade(0.47f), Palette.EmberDeep.Fade(0.2f), Palette.Ember.Fade(0)), SKBlendMode.Screen);
        PaintSparks(canvas, r);
    }

    private static void PaintSparks(SKCanvas canvas, SKRect r)
    {
        // The fixed seed puts the sparks in the same places at each paint, so they don't jump.
        var random = new Random(3);
        for (int i = 0; i < Sparks; i++)
        {
            // Sparks keep to the right two fifths, and the power crowds them near the floor: a
            // draw of 0.5 becomes about 0.22, which puts y at 0.85 of the height.
            float x = r.Width * (0.6f + 0.4f * random.NextSingle()), y = r.Height * (1 - 0.7f * MathF.Pow(random.NextSingle(), 2.2f));
            float size = 1 + 2.2f * random.NextSingle();
            canvas.Line(x + size, y - size * 2.5f, x - size, y + size * 2.5f, Palette.EmberHigh.Fade(0.6f * random.NextSingle()), size);
        }
    }
}
