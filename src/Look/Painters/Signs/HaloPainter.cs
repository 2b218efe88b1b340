using SkiaSharp;

namespace Rendmark.Look;

/// <summary>White light that runs out, to be coloured and laid behind something small.</summary>
public sealed class HaloPainter : IPainter
{
    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        canvas.Fill(Shapes.Disc(r.MidX, r.MidY, r.Width / 2),
            Gradients.Radial(r.MidX, r.MidY, r.Width / 2, SKColors.White, SKColors.White.Fade(0.75f), SKColors.White.Fade(0)));
    }
}
