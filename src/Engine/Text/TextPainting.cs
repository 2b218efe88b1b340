using SkiaSharp;

namespace Rendmark.Engine.Text;

/// <summary>A text in white, so that one picture serves all colours; pictures between the letters keep their own.</summary>
internal sealed record TextPainting(TextLayout Layout, TextJob Job, float Scale) : Painting(Layout.Extent, Scale)
{
    // How far letters with tails, and shadows, reach out of their lines.
    private const float Overhang = 0.4f;

    private static readonly SKColor Shadow = new(0x0A, 0x12, 0x16, 230);

    public override float Bleed => Job.Size * Overhang;

    public override bool IsQuick => true;

    public override void Paint(SKCanvas canvas)
    {
        if (Job.Style.HasShadow) PaintShadow(canvas);
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        Layout.Paint(canvas, white);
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
