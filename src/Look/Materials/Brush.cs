/*
 * Puts fills, strokes and clipping on the canvas as single calls. A paint is made and disposed of
 * within its call, so no setting carries over to the next. The overloads with a shader dispose of
 * it too, so a caller makes a new one for each call and must not keep it.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The strokes of all painters in a word each. Shaders that they are given are used up.</summary>
public static class Brush
{
    public static void Fill(this SKCanvas canvas, SKPath path, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawPath(path, paint);
    }

    public static void Fill(this SKCanvas canvas, SKPath path, SKShader shader, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using (shader)
        using (var paint = new SKPaint { Shader = shader, IsAntialias = true, BlendMode = mode })
            canvas.DrawPath(path, paint);
    }

    /// <summary>Fills everything that may be painted.</summary>
    public static void Fill(this SKCanvas canvas, SKShader shader, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        // Without a path the current clip is the limit, so inside a clip this fills just that
        // shape.
        using (shader)
        using (var paint = new SKPaint { Shader = shader, BlendMode = mode })
            canvas.DrawPaint(paint);
    }

    public static void Stroke(this SKCanvas canvas, SKPath path, SKColor color, float width)
    {
        using SKPaint pen = Pen(color, width);
        canvas.DrawPath(path, pen);
    }

    public static void Stroke(this SKCanvas canvas, SKPath path, SKShader shader, float width)
    {
        using (shader)
        using (SKPaint pen = Pen(SKColors.White, width))
        {
            // The shader takes the place of the white, whose full alpha leaves the shader's own
            // opacity as it is.
            pen.Shader = shader;
            canvas.DrawPath(path, pen);
        }
    }

    public static void Line(this SKCanvas canvas, float x1, float y1, float x2, float y2, SKColor color, float width)
    {
        using SKPaint pen = Pen(color, width);
        canvas.DrawLine(x1, y1, x2, y2, pen);
    }

    /// <summary>Paints with everything outside a path cut away.</summary>
    public static void Inside(this SKCanvas canvas, SKPath path, Action paint)
    {
        // Restore also undoes any move or scale made in the paint action, which must balance its
        // own saves.
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
        paint();
        canvas.Restore();
    }

    /// <summary>
    /// No cap is set, so strokes end flat at their last point, unlike the round ends of the map's
    /// pen.
    /// </summary>
    private static SKPaint Pen(SKColor color, float width) => new()
    {
        Color = color,
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Miter,
    };
}
