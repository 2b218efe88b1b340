using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>Work for one of the game's painters.</summary>
internal sealed record StylePainting(PaintJob Job, IPainter Painter) : Painting(Job.Size, Job.Scale * Painter.Sharpness)
{
    public override float Bleed => Painter.Bleed;

    public override void Paint(SKCanvas canvas) => Painter.Paint(canvas, Job);
}
