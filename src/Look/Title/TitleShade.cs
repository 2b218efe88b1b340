using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// The left side falls into the dark, so that the menu needs no panel, and so does the foot. On a tall screen the menu
/// stands at the foot, and our name before the light.
/// </summary>
public sealed class TitleShade : IPainter
{
    public float Bleed => 0;

    public float Sharpness => 0.2f;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        if (r.Height > r.Width)
        {
            canvas.Fill(Gradients.Down(new SKRect(0, 0, 0, r.Height * 0.3f), Palette.Night.Fade(0.75f),
                Palette.Night.Fade(0.5f), Palette.Night.Fade(0)));
            canvas.Fill(Gradients.Down(new SKRect(0, r.Height * 0.5f, 0, r.Height), Palette.Night.Fade(0),
                Palette.Night.Fade(0.7f), Palette.Night.Fade(0.8f)));
            return;
        }
        var side = new SKRect(0, 0, MathF.Max(r.Width * 0.52f, r.Height * 0.5f), r.Height);
        canvas.Fill(Gradients.Across(side, Palette.Night.Fade(0.88f), Palette.Night.Fade(0.59f), Palette.Night.Fade(0)));
        canvas.Fill(Gradients.Down(new SKRect(0, r.Height * 0.83f, 0, r.Height), Palette.Night.Fade(0), Palette.Night.Fade(0.59f)));
    }
}
