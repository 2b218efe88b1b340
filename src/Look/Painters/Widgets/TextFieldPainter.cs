using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A well for text. Its edge is bone while it has the keyboard; a list that opens shows an arrow.</summary>
public sealed class TextFieldPainter(bool opens) : IPainter
{
    public float Bleed => 4;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        bool isActive = job.IsOn() || job.IsPressed();
        SKColor rim = isActive ? Palette.Bone : job.IsDisabled() ? Palette.SlateHigh : job.IsHover() ? Palette.Copper : Palette.SlateEdge;
        using SKPath well = Shapes.Cut(r, r.Height * 0.4f);
        Slate.Well(canvas, well, rim, isActive ? 3 : 2);
        if (opens) Marks.Chevron(canvas, r.Right - 30, r.MidY, 8, job.IsDisabled() ? Palette.Dim : Palette.Copper, turn: 90);
    }
}
