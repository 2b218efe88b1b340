using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The left side falls into the dark, so that the menu needs no panel, and so does the foot.</summary>
public sealed class TitleShade : IPainter
{
    public float Bleed => 0;

    public float Sharpness => 0.2f;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        var side = new SKRect(0, 0, MathF.Max(r.Width * 0.52f, r.Height * 0.5f), r.Height);
        canvas.Fill(Gradients.Across(side, Palette.Night.Fade(0.88f), Palette.Night.Fade(0.59f), Palette.Night.Fade(0)));
        canvas.Fill(Gradients.Down(new SKRect(0, r.Height * 0.83f, 0, r.Height), Palette.Night.Fade(0), Palette.Night.Fade(0.59f)));
    }
}
