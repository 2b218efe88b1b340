/*
 * Paints the slot first and the knob over it, both as leaning shapes; the on state moves the knob
 * from the left end to the right and changes the colours of both.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A piece that slides along a leaning slot; the slot fills with patina when it is on.</summary>
public sealed class TogglePainter : IPainter
{
    private const float KnobWidth = 0.55f;

    public float Bleed => 22;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath slot = Shapes.Leaning(r);
        canvas.Fill(slot, job.IsOn()
            ? Gradients.Down(r, Palette.Mix(Palette.Patina, Palette.Night, 0.55f), Palette.Mix(Palette.Patina, Palette.Night, 0.25f))
            : Gradients.Down(r, new SKColor(0x08, 0x10, 0x13), Palette.SlateDeep));
        canvas.Stroke(slot, job.IsDisabled() ? Palette.SlateHigh : job.IsOn() ? Palette.Patina : Palette.SlateEdge, 2);

        float width = r.Width * KnobWidth, lean = r.Height * Shapes.Lean * 0.3f;
        // Either way the knob reaches 2 past its end of the slot, less the lean, so the two
        // positions mirror each other.
        float left = job.IsOn() ? r.Right - width + 2 - lean : r.Left - 2 + lean;
        // A tenth of the height stands out above and below: in a slot 40 high the knob is 48 high
        // and starts 4 above it.
        SKRect place = SKRect.Create(left, r.Top - r.Height * 0.1f, width, r.Height * 1.2f);
        using SKPath knob = Shapes.Leaning(place);
        Light.Shadow(canvas, knob, 5, 3, 0.6f);
        if (job.IsHover()) Light.Glow(canvas, knob, Palette.Ember, 9, 0.8f);
        canvas.Fill(knob, KnobOf(job, place));
        Light.Bevel(canvas, knob, SKColors.White, job.IsDisabled() ? 0.15f : 0.5f);
    }

    private static SKShader KnobOf(PaintJob job, SKRect place)
    {
        if (job.IsDisabled()) return Gradients.Down(place, Palette.SlateHigh, Palette.Slate);
        return job.IsOn()
            ? Gradients.Down(place, new SKColor(0xFF, 0xF6, 0xE4), new SKColor(0xB9, 0xE4, 0xD4))
            : Gradients.Down(place, Palette.Ash, new SKColor(0x6A, 0x7D, 0x78));
    }
}
