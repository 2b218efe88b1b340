using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Dark stone behind a screen that has no picture of its own.</summary>
public sealed class GroundPainter : IPainter
{
    public float Bleed => 0;

    public float Sharpness => 0.5f;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        canvas.Fill(Gradients.Radial(r.Width * 0.47f, r.Height * 0.28f, r.Width * 0.78f,
            new SKColor(0x14, 0x23, 0x28), Palette.SlateDeep, Palette.Night));
        using SKPath all = Shapes.Cut(r, 0);
        Grain.Stone.Lay(canvas, all, 0.18f);
    }
}
