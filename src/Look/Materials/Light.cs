using SkiaSharp;

namespace Rendmark.Look;

/// <summary>What light does to shapes: shadows, glow, lit edges, and the slit of ember that marks what matters now.</summary>
public static class Light
{
    private static readonly SKColor Dark = new(2, 6, 8);

    /// <summary>Drawn before the shape that throws it.</summary>
    public static void Shadow(SKCanvas canvas, SKPath path, float blur, float drop, float strength)
    {
        canvas.Save();
        canvas.Translate(0, drop);
        Blur(canvas, path, Dark.Fade(strength), blur, SKBlendMode.SrcOver);
        canvas.Restore();
    }

    /// <summary>The shadow of a panel, without the part under its middle: nobody sees that, and it is most of the work.</summary>
    public static void PanelShadow(SKCanvas canvas, SKPath panel, float blur, float drop, float strength)
    {
        canvas.Save();
        SKRect hidden = panel.Bounds.Inset(MathF.Max(panel.Bounds.Height * 0.1f, 60));
        if (hidden is { Width: > 0, Height: > 0 }) canvas.ClipRect(hidden, SKClipOperation.Difference);
        Shadow(canvas, panel, blur, drop, strength);
        canvas.Restore();
    }

    /// <summary>Light that spills from a shape. Drawn before it.</summary>
    public static void Glow(SKCanvas canvas, SKPath path, SKColor color, float blur, float strength = 1) =>
        Blur(canvas, path, color.Fade(strength), blur, SKBlendMode.Screen);

    /// <summary>Light on the upper edges, dark on the lower ones.</summary>
    public static void Bevel(SKCanvas canvas, SKPath path, SKColor light, float strength) => canvas.Inside(path, () =>
    {
        canvas.Translate(0, -1.2f);
        canvas.Stroke(path, SKColors.Black.Fade(0.67f * strength), 3);
        canvas.Translate(0, 2.2f);
        canvas.Stroke(path, light.Fade(strength), 2.4f);
    });

    /// <summary>A slit of light between two points.</summary>
    public static void Rend(SKCanvas canvas, SKPoint from, SKPoint to, float width, SKColor? color = null)
    {
        SKColor light = color ?? Palette.Ember;
        SKPoint way = to - from;
        SKPoint side = new(-way.Y / way.Length * width, way.X / way.Length * width);
        SKPoint middle = new(from.X + way.X / 2, from.Y + way.Y / 2);
        using SKPath slit = Shapes.Poly(from, middle + side, to, middle - side);
        Glow(canvas, slit, light, width * 7, 0.55f);
        Glow(canvas, slit, light, width * 2.2f, 0.95f);
        canvas.Fill(slit, color == null ? Palette.EmberHigh : Palette.Mix(light, SKColors.White, 0.7f));
    }

    private static void Blur(SKCanvas canvas, SKPath path, SKColor color, float blur, SKBlendMode mode)
    {
        using SKMaskFilter filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using var paint = new SKPaint { Color = color, IsAntialias = true, BlendMode = mode, MaskFilter = filter };
        canvas.DrawPath(path, paint);
    }
}
