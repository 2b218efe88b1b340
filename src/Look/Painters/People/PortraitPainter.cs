using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A person in a copper frame of the house shape. Whoever speaks glows in their pigment.</summary>
public sealed class PortraitPainter : IPainter
{
    public float Bleed => 60;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        if (Cast.Find(job.Detail) is not { } figure) return;
        SKRect r = job.Rect();
        float cut = r.Width * 0.3f;
        using SKPath frame = Shapes.Cut(r, cut);
        if (job.IsOn()) Light.Glow(canvas, frame, figure.Pigment, 24, 0.55f);
        Light.Shadow(canvas, frame, 12, 6, 0.65f);
        canvas.Inside(frame, () => Portrait.Paint(canvas, figure, r));
        canvas.Stroke(frame, Slate.CopperOf(r), 4);
        using SKPath inner = Shapes.Cut(r.Inset(4), cut - 2);
        canvas.Stroke(inner, Palette.Night.Fade(0.8f), 2);
    }
}
