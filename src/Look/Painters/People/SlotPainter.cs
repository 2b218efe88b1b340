using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A small leaning place that fills up: with an injury, or with the sign of what a hero did.</summary>
public sealed class SlotPainter(SKColor full, SKColor fullRim, SKColor emptyRim) : IPainter
{
    public float Bleed => 2;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        bool isFull = job.IsOn() || job.Detail != "";
        using SKPath slot = Shapes.Leaning(r);
        canvas.Fill(slot, isFull
            ? Gradients.Down(r, full, Palette.Mix(full, Palette.Night, 0.3f))
            : Gradients.Down(r, new SKColor(8, 16, 19, 220), Palette.SlateDeep));
        canvas.Stroke(slot, isFull ? fullRim : emptyRim, 1.8f);
        if (job.Detail != "") canvas.Fill(Signs.Find(job.Detail).OutlineAt(r.MidX, r.MidY, r.Height * 0.72f), Palette.InkOnPatina);
    }
}
