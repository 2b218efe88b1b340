using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The piece of copper that shows which part of a list is in view.</summary>
public sealed class ScrollKnobPainter : IPainter
{
    public float Bleed => 20;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath knob = Shapes.Cut(r, MathF.Min(r.Width, r.Height));
        if (job.IsHover() || job.IsPressed()) Light.Glow(canvas, knob, Palette.Ember, 6, 0.7f);
        SKColor[] copper = [Palette.CopperHigh, Palette.Copper, Palette.CopperDeep];
        canvas.Fill(knob, r.Height > r.Width ? Gradients.Across(r, copper) : Gradients.Down(r, copper));
    }
}
