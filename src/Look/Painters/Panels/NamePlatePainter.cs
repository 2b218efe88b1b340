using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The name of a speaker lies on ember, that of a listener on slate.</summary>
public sealed class NamePlatePainter : IPainter
{
    public float Bleed => 34;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath plate = Shapes.Leaning(r);
        Light.Shadow(canvas, plate, 10, 5, 0.6f);
        (SKColor top, SKColor bottom) = job.IsOn() ? (ButtonColors.Main.Top, ButtonColors.Main.Bottom) : (Palette.SlateHigh, Palette.Slate);
        Slate.Piece(canvas, plate, Gradients.Down(r, top, bottom), job.IsOn() ? Palette.EmberHigh : Palette.SlateEdge, 0.3f);
    }
}
