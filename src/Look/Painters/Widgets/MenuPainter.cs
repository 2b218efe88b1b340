/*
 * Lays the ground of an open list in layers, shadow first and edge last, so that the stone grain
 * covers the fill but not the line around it.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The ground of an open list.</summary>
public sealed class MenuPainter : IPainter
{
    public float Bleed => 50;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath ground = Shapes.Cut(r, 18);
        Light.Shadow(canvas, ground, 16, 10, 0.8f);
        canvas.Fill(ground, Gradients.Down(r, Palette.SlateHigh, Palette.Slate));
        Grain.Stone.Lay(canvas, ground, 0.22f);
        canvas.Stroke(ground, Palette.SlateEdge, 2);
    }
}
