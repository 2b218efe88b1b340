using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A line of an open list: nothing at rest, patina when it is chosen.</summary>
public sealed class MenuRowPainter : IPainter
{
    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        float strength = (job.IsOn() ? 0.35f : 0) + (job.IsHover() || job.IsPressed() ? 0.2f : 0);
        if (strength == 0) return;
        using SKPath row = Shapes.Leaning(job.Rect());
        canvas.Fill(row, (job.IsOn() ? Palette.Patina : Palette.CopperHigh).Fade(strength));
    }
}
