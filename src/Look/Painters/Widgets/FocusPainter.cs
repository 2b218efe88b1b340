using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The outline around what the keyboard has selected: a label, or the shape of the style that the detail names.</summary>
public sealed class FocusPainter : IPainter
{
    private const float Distance = 6;
    private const float Width = 5;

    public float Bleed => Distance + 2 * Width;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        if (job.Detail == WidgetStyles.TextField)
        {
            // Its label lies close above it, so the line takes the place of its edge.
            using SKPath edge = Shapes.Cut(r, r.Height * 0.4f);
            canvas.Stroke(edge, Palette.Bone, Width);
            return;
        }
        using SKPath outline = job.Detail == nameof(Label) ? Brackets(r) : Around(r, job.Detail);
        // On a bright and busy picture, as on the map, a pale line alone would be lost.
        canvas.Stroke(outline, Palette.Night, Width + 6);
        canvas.Stroke(outline, Palette.Bone, Width);
    }

    /// <summary>Beside a text only: other lines stand close above and below it.</summary>
    private static SKPath Brackets(SKRect r)
    {
        const float tick = 7, beside = tick + Width;
        using var path = new SKPathBuilder();
        foreach ((float x, float inwards) in ((float, float)[])[(r.Left - beside, tick), (r.Right + beside, -tick)])
        {
            path.MoveTo(x + inwards, r.Top);
            path.LineTo(x, r.Top);
            path.LineTo(x, r.Bottom);
            path.LineTo(x + inwards, r.Bottom);
        }
        return path.Detach();
    }

    private static SKPath Around(SKRect r, string style)
    {
        SKRect outer = r.Inset(-Distance);
        return style switch
        {
            WidgetStyles.Toggle or WidgetStyles.Tab or WidgetStyles.SliderKnob or WidgetStyles.MenuRow => Shapes.Leaning(outer),
            WidgetStyles.IconButton or WidgetStyles.DropDown => Shapes.Cut(outer, r.Height * 0.42f + 4),
            _ => Shapes.Cut(outer, MathF.Min(r.Height * 0.5f, 60) + 4),
        };
    }
}
