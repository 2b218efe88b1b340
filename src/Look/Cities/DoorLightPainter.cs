using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The light behind a house or a marker while the pointer is on it.</summary>
public sealed class DoorLightPainter : IPainter
{
    public float Bleed => 160;

    public float Sharpness => 0.15f;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        if (!job.IsHover() && !job.IsPressed()) return;
        SKRect r = job.Rect();
        using SKPath shape = Facade.Arch(r.MidX, r.Top, r.Width, r.Bottom);
        Light.Glow(canvas, shape, Facade.Lamp, MathF.Min(r.Width * 0.14f, 50), job.IsPressed() ? 0.8f : 0.55f);
    }
}
