/*
 * Paints a dark vertical gradient, works two turned and scaled layers of cloud noise into it, adds
 * three warm lights centred on points of the split, and sets the stars on top. The order matters,
 * because soft light and screen blend with what is already on the canvas. Star places come from
 * the seeded Drift, so they are the same on every paint.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Night sky with clouds that the split lights from within.</summary>
public sealed class TitleSky : TitleLayer
{
    private const int Stars = 160;

    public override float Sharpness => 0.5f;

    protected override void Paint(SKCanvas canvas)
    {
        var sky = new SKRect(0, 0, Width, 800);
        canvas.Fill(Gradients.Down(sky, new(0x06, 0x10, 0x1A), new(0x0B, 0x24, 0x32), new(0x17, 0x45, 0x50), new(0x3F, 0x6E, 0x6C)));
        LayClouds(canvas, 4, -30, 0.8f);
        LayClouds(canvas, 2, -36, 0.55f);
        Warm(canvas, 0.35f, 700, new(0xB8, 0x3A, 0x18), 0.59f);
        Warm(canvas, 0.55f, 430, Palette.Ember, 0.59f);
        Warm(canvas, 0.98f, 560, new(0xFF, 0x9A, 0x50), 0.67f);
        for (int i = 0; i < Stars; i++) PaintStar(canvas, i);
    }

    private static void LayClouds(SKCanvas canvas, float scale, float turn, float strength)
    {
        using SKShader clouds = Grain.Cloud.ToShader(SKMatrix.CreateScale(scale, scale).PostConcat(SKMatrix.CreateRotationDegrees(turn)));
        using var paint = new SKPaint { BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.Fade(strength), Shader = clouds };
        canvas.DrawPaint(paint);
    }

    /// <summary>The light of the split on the air: gone before it reaches the menu.</summary>
    private static void Warm(SKCanvas canvas, float part, float reach, SKColor color, float strength)
    {
        SKPoint middle = Split.At(part);
        canvas.Fill(Gradients.Radial(middle.X, middle.Y, reach,
            color.Fade(strength), color.Fade(strength * 0.3f), color.Fade(0)), SKBlendMode.Screen);
    }

    private static void PaintStar(SKCanvas canvas, int number)
    {
        float x = Drift(number * 7.31f, 5) * Width, y = Drift(number * 3.77f, 6) * 520;
        // The distance in x from a line that starts at Split.Top.X and shifts by -Shapes.Lean for
        // each unit of y.
        float fromSplit = MathF.Abs(x - Split.Top.X + y * Shapes.Lean);
        // Stars within 150 of that line get strength 0, and the factor grows to 1 at 750; at 450
        // it is 0.5.
        float strength = 0.8f * Drift(number * 1.9f, 7) * Math.Clamp(fromSplit / 600 - 0.25f, 0, 1);
        canvas.Fill(Shapes.Disc(x, y, 0.7f + 1.5f * Drift(number * 2.3f, 8)), Palette.Bone.Fade(strength));
    }
}
