using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Shows figures: before a ground of their own, or the mask alone.</summary>
internal static class Portrait
{
    /// <summary>The bust stands on the lower edge of its ground.</summary>
    /// <param name="zoom">Makes the figure larger or smaller.</param>
    /// <param name="shift">Moves it by a part of the width: behind a leaning cut it stands to the left.</param>
    public static void Paint(SKCanvas canvas, Figure figure, SKRect r, float zoom = 1, float shift = 0) =>
        InPixels(canvas, r, (pixels, w, h) =>
    {
        pixels.ClipRect(new SKRect(0, 0, w, h));
        bool isTall = h > w * 1.2f;
        float size = MathF.Min(w * (isTall ? 1.18f : 1), h * 0.98f) * zoom;
        Ground(pixels, figure, w, h, size);
        float left = (w - size) / 2 + (shift - (isTall ? 0.08f : 0)) * w;
        Mask.Paint(pixels, figure, SKMatrix.CreateScale(size / 512, size / 512).PostConcat(SKMatrix.CreateTranslation(left, h - size)),
            size);

        // Names and bars sit at the foot, so it falls into shadow.
        var foot = new SKRect(0, h * 0.62f, w, h);
        pixels.Inside(Shapes.Cut(foot, 0), () => pixels.Fill(Gradients.Down(foot, Palette.Night.Fade(0), Palette.Night.Fade(0.67f))));
    });

    /// <summary>The mask alone, as large as fits, standing on the lower edge.</summary>
    public static void PaintToken(SKCanvas canvas, Figure figure, SKRect r) => InPixels(canvas, r, (pixels, w, h) =>
    {
        SKRect mask = BoundsOf(figure);
        float size = MathF.Min(w, h), fit = size * 0.93f / MathF.Max(mask.Width, mask.Height);
        SKMatrix place = SKMatrix.CreateScale(fit, fit)
            .PostConcat(SKMatrix.CreateTranslation(w / 2 - mask.MidX * fit, h * 0.965f - mask.Bottom * fit));
        using var shadow = new SKPaint
        {
            ImageFilter = SKImageFilter.CreateDropShadow(size * 0.02f, size * 0.033f, size * 0.045f,
                size * 0.045f, new SKColor(0, 4, 6, 220)),
        };
        pixels.SaveLayer(shadow);
        Mask.Paint(pixels, figure, place, size);
        pixels.Restore();
    });

    /// <summary>Pigment that glows, and the figure's sign as a faint halo.</summary>
    private static void Ground(SKCanvas canvas, Figure figure, float w, float h, float size)
    {
        canvas.Fill(Gradients.Radial(w * 0.42f, h * 0.34f, MathF.Max(w, h) * 0.75f,
            Palette.Mix(Palette.Slate, figure.Pigment, 0.5f), Palette.Mix(Palette.SlateDeep, figure.Pigment, 0.2f),
            Palette.Mix(Palette.Night, figure.Pigment, 0.04f)));
        SKColor halo = Palette.Mix(figure.Pigment, Palette.Night, 0.55f).Fade(0.47f);
        canvas.Fill(Signs.Find(figure.Sign).OutlineAt(w * 0.5f, h * 0.44f, size * 1.45f), halo);
        Grain.Sand.Lay(canvas, Shapes.Cut(new SKRect(0, 0, w, h), 0), 0.22f);
    }

    private static SKRect BoundsOf(Figure figure)
    {
        SKRect all = figure.Plates[0].Shape.Bounds;
        foreach (Plate plate in figure.Plates) all.Union(plate.Shape.Bounds);
        return all;
    }

    /// <summary>Paints with one unit for each real pixel, from the corner of the rectangle.</summary>
    internal static void InPixels(SKCanvas canvas, SKRect r, Action<SKCanvas, float, float> paint)
    {
        float scale = canvas.TotalMatrix.ScaleX;
        canvas.Save();
        canvas.Translate(r.Left, r.Top);
        canvas.Scale(1 / scale);
        paint(canvas, r.Width * scale, r.Height * scale);
        canvas.Restore();
    }
}
