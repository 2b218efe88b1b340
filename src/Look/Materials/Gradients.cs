using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Colours that run into each other, evenly spaced.</summary>
public static class Gradients
{
    public static SKShader Down(SKRect r, params SKColor[] colors) => Line(new(r.Left, r.Top), new(r.Left, r.Bottom), colors);

    public static SKShader Across(SKRect r, params SKColor[] colors) => Line(new(r.Left, r.Top), new(r.Right, r.Top), colors);

    /// <summary>From the upper left corner to the lower right one.</summary>
    public static SKShader Diagonal(SKRect r, params SKColor[] colors) => Line(new(r.Left, r.Top), new(r.Right, r.Bottom), colors);

    public static SKShader Line(SKPoint from, SKPoint to, params SKColor[] colors) =>
        SKShader.CreateLinearGradient(from, to, colors, SKShaderTileMode.Clamp);

    public static SKShader Radial(float x, float y, float radius, params SKColor[] colors) =>
        SKShader.CreateRadialGradient(new(x, y), radius, colors, SKShaderTileMode.Clamp);
}
