using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// Ysketh: nine bridges one behind the other, with mills and houses on all of them, and the fog coming up between.
/// Painted in two layers, the far rows and the near ones.
/// </summary>
public sealed class TitleCity(int firstRow, int endRow) : TitleLayer
{
    public const int Rows = 9;

    protected override void Paint(SKCanvas canvas)
    {
        for (int i = firstRow; i < endRow; i++)
        {
            var row = new CityRow(i);
            row.Paint(canvas);
            if (i < Rows - 1) PaintFog(canvas, row, i);
        }
        if (endRow == Rows) PaintRoofFog(canvas);
    }

    private static void PaintFog(SKCanvas canvas, CityRow row, int number)
    {
        float top = row.Foot - 130 * row.Scale, bottom = row.Foot + 130 * row.Scale + 10;
        SKMatrix place = SKMatrix.CreateScale(1.6f + 2 * row.Scale, 0.7f + 1.2f * row.Scale)
            .PostConcat(SKMatrix.CreateTranslation(number * 310, number * 130));
        Fog(canvas, new SKRect(-480, top, Width + 480, bottom), place, new(0xCA, 0xCC, 0xBA), 2.5f, -0.62f, 0.92f - 0.35f * row.Depth);
    }

    /// <summary>Fog stands over the roofs, thickest where nobody is at work.</summary>
    private static void PaintRoofFog(SKCanvas canvas)
    {
        SKMatrix place = SKMatrix.CreateScale(3, 2.3f).PostConcat(SKMatrix.CreateTranslation(240, 420));
        Fog(canvas, new SKRect(-480, 600, Width + 480, 1000), place, new(0xBD, 0xCC, 0xBD), 3, -1.22f, 0.59f);
    }

    /// <summary>Clouds that are thick in the middle of a band and gone at its edges.</summary>
    /// <param name="contrast">How sharply cloud and clear air part, and <paramref name="shift"/> how much cloud there is.</param>
    private static void Fog(SKCanvas canvas, SKRect band, SKMatrix place, SKColor color, float contrast, float shift, float strength)
    {
        float[] toCloud =
        [
            0, 0, 0, 0, color.Red / 255f,
            0, 0, 0, 0, color.Green / 255f,
            0, 0, 0, 0, color.Blue / 255f,
            contrast, 0, 0, 0, shift,
        ];
        using SKColorFilter filter = SKColorFilter.CreateColorMatrix(toCloud);
        using SKShader clouds = Grain.Cloud.ToShader(place);
        using SKShader cloudy = clouds.WithColorFilter(filter);
        using SKShader edges = Gradients.Down(band, SKColors.White.Fade(0), SKColors.White.Fade(strength), SKColors.White.Fade(0));
        using SKPath area = Shapes.Cut(band, 0);
        canvas.Fill(area, SKShader.CreateCompose(cloudy, edges, SKBlendMode.DstIn));
    }
}
