using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// A plate for one thing in a list; what can't be had stays dark. Only the chosen one glows: below the pointer an edge lights up.
/// </summary>
public sealed class RowPainter : IPainter
{
    public float Bleed => 40;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath row = Shapes.Cut(r, CutOf(r));
        Light.Shadow(canvas, row, 8, 4, 0.5f);
        if (job.IsOn()) Light.Glow(canvas, row, Palette.Patina, 12, 0.8f);
        SKColor from = job.IsOn()
            ? Palette.Mix(Palette.SlateHigh, Palette.Patina, 0.45f)
            : Palette.Mix(Palette.Slate, Palette.SlateHigh, job.IsDisabled() ? 0.25f : 0.9f);
        SKColor edge = job.IsOn() ? Palette.Patina : job.IsHover() ? Palette.CopperHigh : Palette.SlateEdge;
        SKShader fill = Gradients.Across(r, from, job.IsOn() ? Palette.SlateHigh : Palette.Slate);
        Slate.Piece(canvas, row, fill, edge, bevel: job.IsDisabled() ? 0.35f : 0.8f);
    }

    internal static float CutOf(SKRect row) => MathF.Min(row.Height * 0.38f, 44);
}
