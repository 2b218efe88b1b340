/*
 * Paints a finished DrawList on a Skia canvas, run after run, so that later runs cover earlier
 * ones. Each run's corners are split into arrays for Skia, joined into triangles and filled from a
 * shader of its texture. Drawing uses it to present on a canvas, and to take what lies behind a
 * graphic when no window is open.
 */
using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>Shows the interface on a Skia canvas, where there is no window.</summary>
internal static class CanvasPresenter
{
    private static readonly SKSamplingOptions Plain = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions Reducing = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static void Draw(DrawList list, SKCanvas canvas)
    {
        foreach (DrawRun run in list.Runs)
        {
            // Skips a texture that has no pixels. A run without any texture doesn't match and is
            // drawn in plain colour.
            if (run.Texture is { Pixels: null }) continue;
            // Skia can only narrow a clip, so without Restore each run would also be cut by those
            // before it.
            canvas.Save();
            canvas.ClipRect(run.Clip);
            Draw(run, list.Corners.Slice(run.First, run.Count), canvas);
            canvas.Restore();
        }
    }

    private static void Draw(DrawRun run, ReadOnlySpan<ScreenCorner> corners, SKCanvas canvas)
    {
        Vector2 size = run.Texture?.Size ?? Vector2.One;
        var places = new SKPoint[corners.Length];
        var points = new SKPoint[corners.Length];
        var colors = new SKColor[corners.Length];
        for (int i = 0; i < corners.Length; i++)
        {
            places[i] = new(corners[i].Place.X, corners[i].Place.Y);
            // Skia wants texture places in pixels: the fraction 0.5 of a texture 200 wide becomes
            // 100.
            points[i] = new(corners[i].Texture.X * size.X, corners[i].Texture.Y * size.Y);
            colors[i] = ToBytes(corners[i].Color);
        }
        using SKVertices triangles = SKVertices.CreateCopy(SKVertexMode.Triangles, places, points, colors, ListTriangles(corners.Length));
        using var paint = new SKPaint();
        using SKShader? shader = CreateShader(run);
        paint.Shader = shader;
        // Modulate multiplies shader and corner colours, so the white shader of an untextured run
        // leaves the corner colours as they are.
        canvas.DrawVertices(triangles, SKBlendMode.Modulate, paint);
    }

    private static SKShader CreateShader(DrawRun run)
    {
        if (run.Texture?.Pixels is not { } pixels) return SKShader.CreateColor(SKColors.White);
        SKShaderTileMode edge = run.Repeats ? SKShaderTileMode.Repeat : SKShaderTileMode.Clamp;
        return pixels.ToShader(edge, edge, run.Texture is Picture ? Reducing : Plain);
    }

    /// <summary>Every four corners make two triangles.</summary>
    private static ushort[] ListTriangles(int corners)
    {
        var triangles = new ushort[corners / 4 * 6];
        for (int i = 0; i < triangles.Length; i += 6)
        {
            // For the second piece i is 6 and first is 4, which gives the triangles 4, 5, 6 and 4,
            // 6, 7. The corners must therefore go round the piece in order.
            int first = i / 6 * 4;
            triangles[i] = triangles[i + 3] = (ushort)first;
            triangles[i + 1] = (ushort)(first + 1);
            triangles[i + 2] = triangles[i + 4] = (ushort)(first + 2);
            triangles[i + 5] = (ushort)(first + 3);
        }
        return triangles;
    }

    private static SKColor ToBytes(Color color) =>
        new(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A));

    /// <summary>
    /// The cast cuts off fractions, so adding a half rounds: 0.5 gives 128.
    /// </summary>
    private static byte ToByte(float part) => (byte)(Numbers.Clamp(part, 0, 1) * 255 + 0.5f);
}
