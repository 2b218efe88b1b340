/*
 * Paints a cut plate that fades from the news colour into slate, then a pale sign on its coloured
 * end. The detail gives the colour's name first and the sign's second, so a sign needs a word
 * before it.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A piece of news: its colour runs out over the slate behind its sign.</summary>
public sealed class NewsPainter : IPainter
{
    public float Bleed => 44;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        SKColor color = Palette.Find(job.Word(0), Palette.Patina);
        using SKPath plate = Shapes.Cut(r, r.Height * 0.5f);
        Light.Shadow(canvas, plate, 14, 8, 0.7f);
        Slate.Piece(canvas, plate, Gradients.Across(r, Palette.Mix(Palette.SlateHigh, color, 0.4f), Palette.SlateHigh, Palette.Slate),
            color, 0.25f);
        // Without a second word the plate stays bare.
        if (job.Word(1) == "") return;
        using SKPath sign = Signs.Find(job.Word(1)).OutlineAt(r.Left + 52, r.MidY, 46);
        Light.Shadow(canvas, sign, 2.3f, 1.4f, 0.8f);
        canvas.Fill(sign, Palette.Mix(color, SKColors.White, 0.5f));
    }
}
