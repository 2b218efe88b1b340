/*
 * Paints a leaning plate and its sign in shades of one colour. The detail's first word is parsed
 * as a colour code, with copper when that fails; the second names the sign and may be missing.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A leaning plate in somebody's colour, with their sign.</summary>
public sealed class PlatePainter : IPainter
{
    public float Bleed => 18;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        SKColor color = SKColor.TryParse(job.Word(0), out SKColor read) ? read : Palette.Copper;
        using SKPath plate = Shapes.Leaning(r);
        Light.Shadow(canvas, plate, 5, 3, 0.5f);
        // Both ends are mixed towards night, so the pure edge and the whitened sign stand out.
        canvas.Fill(plate, Gradients.Down(r, Palette.Mix(color, Palette.Night, 0.38f), Palette.Mix(color, Palette.Night, 0.62f)));
        Grain.Stone.Lay(canvas, plate, 0.3f);
        canvas.Stroke(plate, color, 2);
        if (job.Word(1) == "") return;
        using SKPath sign = Signs.Find(job.Word(1)).OutlineAt(r.Left + r.Height * 0.82f, r.MidY, r.Height * 0.64f);
        canvas.Fill(sign, Palette.Mix(color, SKColors.White, 0.65f));
    }
}
