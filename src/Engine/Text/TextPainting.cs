using SkiaSharp;

namespace Rendmark.Engine.Text;

/// <summary>A text in white, so that one picture serves all colours; pictures between the letters keep their own.</summary>
/// <param name="IsDark">
/// Whether it will be tinted in a dark colour. Dark letters on a bright ground look bolder than bright ones on a dark
/// ground, so their edges are drawn finer.
/// </param>
internal sealed record TextPainting(TextLayout Layout, TextJob Job, bool IsDark, float Scale) : Painting(Layout.Extent, Scale)
{
    // How far letters with tails, and shadows, reach out of their lines.
    private const float Overhang = 0.4f;

    private static readonly SKColor Shadow = new(0x0A, 0x12, 0x16, 230);

    private static readonly SKColorFilter ToWhite = SKColorFilter.CreateColorMatrix(
    [
        0, 0, 0, 0, 1,
        0, 0, 0, 0, 1,
        0, 0, 0, 0, 1,
        0, 0, 0, 1, 0,
    ]);

    public override float Bleed => Job.Size * Overhang;

    public override bool IsQuick => true;

    public override void Paint(SKCanvas canvas)
    {
        if (Job.Style.HasShadow) PaintShadow(canvas);
        using var white = new SKPaint { ColorFilter = IsDark ? ToWhite : null };
        using var letters = new SKPaint { Color = IsDark ? SKColors.Black : SKColors.White, IsAntialias = true };
        if (IsDark) canvas.SaveLayer(white);
        Layout.Paint(canvas, letters);
        if (IsDark) canvas.Restore();
        Layout.Ink.PaintPictures(canvas);
    }

    /// <summary>Twice, since one soft layer is too thin to read on a bright picture.</summary>
    private void PaintShadow(SKCanvas canvas)
    {
        using SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Job.Size * 0.09f);
        using var dark = new SKPaint { Color = Shadow, IsAntialias = true, MaskFilter = soft };
        canvas.Save();
        canvas.Translate(0, Job.Size * 0.04f);
        Layout.Paint(canvas, dark);
        Layout.Paint(canvas, dark);
        canvas.Restore();
    }
}
