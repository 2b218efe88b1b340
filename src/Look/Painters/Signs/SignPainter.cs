/*
 * Paints the sign named by the first word, centred and as large as the shorter side allows.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A bare sign, for rows of text and tabs.</summary>
public sealed class SignPainter : IPainter
{
    public float Bleed => 4;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        // A readable colour in the second word wins even when disabled; null leaves the colour to
        // Marks.Sign.
        SKColor? color = SKColor.TryParse(job.Word(1), out SKColor read) ? read : job.IsDisabled() ? Palette.Dim : null;
        Marks.Sign(canvas, Signs.Find(job.Word(0)), r.MidX, r.MidY, MathF.Min(r.Width, r.Height), color);
    }
}
