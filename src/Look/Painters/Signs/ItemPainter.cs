using SkiaSharp;

namespace Rendmark.Look;

/// <summary>An item by itself, lit in the colour of its rarity.</summary>
public sealed class ItemPainter : IPainter
{
    public float Bleed => 16;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        Sign sign = Signs.Find(job.Word(0));
        float size = MathF.Min(r.Width, r.Height);
        if (job.IsDisabled()) canvas.Fill(sign.OutlineAt(r.MidX, r.MidY, size), Palette.Dim);
        else Marks.Thing(canvas, sign, r.MidX, r.MidY, size, Palette.Rarity[Math.Clamp(job.Number(1), 0, 2)]);
    }
}
