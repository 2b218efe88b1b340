using SkiaSharp;

namespace Rendmark.Look;

/// <summary>One hero of the title picture, whose feet stand in the middle of the lower edge. The detail is the hero's id.</summary>
public sealed class TitlePerson : IPainter
{
    private const float Height = 300;

    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job) =>
        Silhouettes.Paint(canvas, job.Detail, job.Size.X / 2, job.Size.Y * 0.99f, job.Size.Y / Height);
}
