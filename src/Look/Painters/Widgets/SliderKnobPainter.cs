/*
 * Paints a slider's leaning knob from the back forwards: shadow, ember light while hovered or
 * pressed, body, then bevel.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The piece of copper that a player pushes along a slider.</summary>
public sealed class SliderKnobPainter : IPainter
{
    public float Bleed => 30;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath knob = Shapes.Leaning(r);
        Light.Shadow(canvas, knob, 6, 3, 0.7f);
        if (job.IsHover() || job.IsPressed()) Light.Glow(canvas, knob, Palette.Ember, 10, 0.9f);
        // Only the body turns to slate when disabled; shadow and bevel stay as they are.
        canvas.Fill(knob, job.IsDisabled()
            ? Gradients.Down(r, Palette.SlateHigh, Palette.Slate)
            : Gradients.Down(r, Palette.CopperHigh, Palette.Copper, Palette.CopperDeep));
        Light.Bevel(canvas, knob, SKColors.White, 0.5f);
    }
}
