using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The cuts that divide a bar into as many steps as the detail says.</summary>
public sealed class BarStepsPainter : IPainter
{
    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        float lean = r.Height * Shapes.Lean;
        int steps = job.Number(0);
        for (int i = 1; i < steps; i++)
        {
            float x = r.Left + lean + (r.Width - lean) * i / steps;
            canvas.Line(x, r.Top, x - lean, r.Bottom, new SKColor(6, 12, 14, 200), 2);
        }
    }
}
