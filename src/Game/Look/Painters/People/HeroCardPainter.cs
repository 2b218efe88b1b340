using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A hero's card; patina burns in the cut of whoever acts, and a veil lies over whoever is done.</summary>
public sealed class HeroCardPainter : IPainter
{
    public float Bleed => 56;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        if (Cast.Find(job.Detail) is not { } figure) return;
        SKRect r = job.Rect();
        using SKPath card = Shapes.Cut(r, 48);
        SKShader fill = Gradients.Down(r, Palette.Mix(Palette.SlateHigh, figure.Pigment, 0.1f), Palette.Slate);
        float head = MathF.Min(r.Height, r.Width * 0.47f);
        FaceCard.Paint(canvas, r, card, figure, head, -0.11f, fill, job.IsOn() ? Palette.Patina : null);
        if (!job.IsDisabled()) return;
        canvas.Fill(card, Palette.Night.Fade(0.47f));
        using SKPath done = Signs.Find("check-mark").OutlineAt(r.Left + 56, r.Bottom - 40, 54);
        Light.Shadow(canvas, done, 2.7f, 1.6f, 0.8f);
        canvas.Fill(done, Palette.Patina);
    }
}
