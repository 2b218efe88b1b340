using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Night over what lies behind a dialog: thinnest in the middle, where the dialog stands.</summary>
public sealed class VeilPainter : IPainter
{
    private const float Strength = 0.66f;

    public float Bleed => 0;

    public float Sharpness => 0.1f;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        canvas.Fill(Gradients.Radial(r.MidX, r.MidY, r.Width * 0.65f, Palette.Night.Fade(Strength * 0.75f),
            Palette.Night.Fade(Strength * 1.35f)));
    }
}
