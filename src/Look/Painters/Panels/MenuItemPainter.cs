using SkiaSharp;

namespace Rendmark.Look;

/// <summary>An entry of a menu that lies on a picture: only a leaning tick, which burns under the pointer.</summary>
public sealed class MenuItemPainter : IPainter
{
    public float Bleed => 30;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        float x = r.Left + 18;
        if (job.IsHover() || job.IsPressed()) Light.Rend(canvas, new(x + 8, r.MidY - 24), new(x - 8, r.MidY + 24), 3.5f);
        else canvas.Line(x + 4, r.MidY - 12, x - 4, r.MidY + 12, job.IsDisabled() ? Palette.Dim : Palette.Copper, 3);
    }
}
