using Rendmark.Look;
using SkiaSharp;

namespace Rendmark.Game.Tests.Look;

/// <summary>A leaning piece in the colour that the detail gives, as it is.</summary>
internal sealed class SwatchPainter : IPainter
{
    public float Bleed => 1;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        using SKPath piece = Shapes.Leaning(SKRect.Create(job.Size.X, job.Size.Y));
        canvas.Fill(piece, SKColor.Parse(job.Detail));
        canvas.Stroke(piece, Palette.SlateEdge, 1.5f);
    }
}
