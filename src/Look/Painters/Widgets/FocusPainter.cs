using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The outline around what the keyboard has selected. It follows the shape of the style that the detail names.</summary>
public sealed class FocusPainter : IPainter
{
    private const float Distance = 6;

    public float Bleed => Distance + 2;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        using SKPath outline = Around(job.Rect(), job.Detail);
        canvas.Stroke(outline, Palette.Bone, 3);
    }

    private static SKPath Around(SKRect r, string style)
    {
        SKRect outer = r.Inset(-Distance);
        return style switch
        {
            WidgetStyles.Toggle or WidgetStyles.Tab or WidgetStyles.SliderKnob or WidgetStyles.MenuRow => Shapes.Leaning(outer),
            WidgetStyles.IconButton or WidgetStyles.TextField or WidgetStyles.DropDown => Shapes.Cut(outer, r.Height * 0.42f + 4),
            _ => Shapes.Cut(outer, MathF.Min(r.Height * 0.5f, 60) + 4),
        };
    }
}
