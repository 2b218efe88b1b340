using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// A tab along the head of a screen: plain words, with the sign that the detail names before them. The chosen one
/// stands on a patina edge.
/// </summary>
public sealed class TabPainter : IPainter
{
    public float Bleed => 24;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        float lean = r.Height * Shapes.Lean;
        if (job.IsOn()) PaintPlate(canvas, r, lean);
        else if (job.IsHover()) canvas.Fill(Shapes.Leaning(r), Gradients.Down(r, Palette.SlateHigh.Fade(0), Palette.SlateHigh.Fade(0.7f)));
        if (job.Detail == "") return;
        SKColor ink = job.IsDisabled() ? Palette.Dim : job.IsOn() ? Palette.Bone : job.IsHover() ? Palette.CopperHigh : Palette.Copper;
        canvas.Fill(Signs.Find(job.Detail).OutlineAt(r.Left + r.Height * 0.65f, r.MidY, r.Height * 0.55f), ink);
    }

    private static void PaintPlate(SKCanvas canvas, SKRect r, float lean)
    {
        canvas.Fill(Shapes.Leaning(r), Gradients.Down(r, Palette.Patina.Fade(0.12f), Palette.Patina.Fade(0.5f)));
        float top = r.Bottom - 4, foot = r.Bottom + 4;
        using SKPath edge = Shapes.Poly((r.Left + 2, top), (r.Right - lean + 3, top), (r.Right - lean, foot), (r.Left - 1, foot));
        Light.Glow(canvas, edge, Palette.Patina, 9, 0.8f);
        canvas.Fill(edge, Palette.Mix(Palette.Patina, SKColors.White, 0.3f));
    }
}
