using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A leaning bar in one colour: a caret, the ground of selected text.</summary>
public sealed class PlainPainter(SKColor color) : IPainter
{
    public float Bleed => 2;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        using SKPath bar = Shapes.Leaning(job.Rect());
        canvas.Fill(bar, color);
    }
}
