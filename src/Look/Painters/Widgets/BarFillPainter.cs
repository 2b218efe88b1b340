using SkiaSharp;

namespace Rendmark.Look;

/// <summary>What fills a bar: lit from above, with a bright edge where it ends. The detail names its colour.</summary>
public sealed class BarFillPainter : IPainter
{
    public float Bleed => 2;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        float lean = r.Height * Shapes.Lean;
        if (r.Width <= lean) return;
        SKColor color = Palette.Find(job.Detail, Palette.Patina);
        using SKPath filling = Shapes.Leaning(r);
        canvas.Fill(filling, Gradients.Down(r, Palette.Mix(color, SKColors.White, 0.28f), color, Palette.Mix(color, Palette.Night, 0.42f)));
        canvas.Line(r.Right - 1, r.Top, r.Right - 1 - lean, r.Bottom, Palette.Mix(color, SKColors.White, 0.75f), 2.5f);
    }
}
