/*
 * Paints a bank of fog across its whole rectangle: cloud noise is recoloured so that its
 * brightness becomes alpha, and two crossed gradients then cut that alpha down to nothing at all
 * four sides.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A bank of fog that fades at all its edges, to drift in front of things.</summary>
public sealed class TitleMist : IPainter
{
    public float Bleed => 0;

    public float Sharpness => 0.25f;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        // Colour is fixed and alpha is 2.6 * red - 0.8, so noise with red below about 0.31 is
        // clear and above about 0.69 solid.
        float[] toCloud = [0, 0, 0, 0, 0.79f, 0, 0, 0, 0, 0.8f, 0, 0, 0, 0, 0.73f, 2.6f, 0, 0, 0, -0.8f];
        using SKColorFilter filter = SKColorFilter.CreateColorMatrix(toCloud);
        using SKShader grain = Grain.Cloud.ToShader(SKMatrix.CreateScale(3.4f, 1.7f)), clouds = grain.WithColorFilter(filter);
        using SKShader high = Gradients.Down(r, SKColors.White.Fade(0), SKColors.White, SKColors.White.Fade(0));
        using SKShader wide = Gradients.Across(r, SKColors.White.Fade(0), SKColors.White, SKColors.White, SKColors.White.Fade(0));
        using SKShader edges = SKShader.CreateCompose(high, wide, SKBlendMode.DstIn);
        canvas.Fill(SKShader.CreateCompose(clouds, edges, SKBlendMode.DstIn));
    }
}
