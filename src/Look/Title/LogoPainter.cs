/*
 * Paints the name twice, each time in full but inside another half of the picture, so that the
 * letters break along a slanting line. Paint scales the design to the job, measures where the cut
 * falls and builds both areas; PaintHalf shifts the letters, and the light goes over the seam
 * last.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Our name, cut in two where "Rend" meets "mark"; the halves have slipped along the cut.</summary>
public sealed class LogoPainter : IPainter
{
    private const float DesignWidth = 820;
    private const float DesignHeight = 260;
    private const float Top = 28;
    private const float Foot = 240;
    private const float Baseline = 200;

    private static readonly TextStyle Letters = new(Fonts.Display, 700, 190, Color.White);

    public float Bleed => 60;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        canvas.Scale(MathF.Min(job.Size.X / DesignWidth, job.Size.Y / DesignHeight));
        // The cut is measured in the same style as the name, so it follows the font. Lean is half
        // the sideways run between Top and Foot.
        float cut = WidthOf("Rend") + 5, lean = (Foot - Top) * Shapes.Lean / 2;
        using SKPath before = Shapes.Poly((-60, -60), (cut + lean + 18, -60), (cut - lean - 18, 320), (-60, 320));
        using SKPath behind = Shapes.Poly((cut + lean + 24, -60), (DesignWidth + 100, -60),
            (DesignWidth + 100, 320), (cut - lean - 12, 320));
        PaintHalf(canvas, before, 0, -5);
        PaintHalf(canvas, behind, 14, 7);
        Light.Rend(canvas, new(cut + lean + 20, Top - 22), new(cut - lean - 6, Foot + 26), 6);
    }

    private static TextLayout Lay(string text) => TextLayouts.Get(new(text, Letters, Letters.Size));

    private static float WidthOf(string text) => Lay(text).Size.X;

    private static void PaintHalf(SKCanvas canvas, SKPath side, float x, float y) => canvas.Inside(side, () =>
    {
        TextLayout name = Lay("Rendmark");
        // The shift happens inside the area, so the letters slip while the cut stays put. The
        // baselines land at 195 and 207.
        canvas.Translate(x, y + Baseline - name.Lines[0].Baseline);
        float middle = name.Lines[0].Baseline;
        using SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14);
        using var shadow = new SKPaint { Color = Palette.Night, IsAntialias = true, MaskFilter = soft };
        using var edge = new SKPaint { Color = Palette.CopperDeep, IsAntialias = true };
        using SKShader bone = Gradients.Down(new SKRect(0, middle - 140, 0, middle + 20), new(0xFF, 0xFA, 0xEE),
            Palette.Bone, new(0xE0, 0xB4, 0x86));
        using var face = new SKPaint { Shader = bone, IsAntialias = true };
        // From the back to the front: shadow 8 down, edge 4 down, and the face on top, which
        // leaves a strip of each showing below.
        Paint(canvas, name, shadow, 8);
        Paint(canvas, name, edge, 4);
        Paint(canvas, name, face, 0);
    });

    private static void Paint(SKCanvas canvas, TextLayout name, SKPaint paint, float drop)
    {
        canvas.Save();
        canvas.Translate(0, drop);
        name.Paint(canvas, paint);
        canvas.Restore();
    }
}
