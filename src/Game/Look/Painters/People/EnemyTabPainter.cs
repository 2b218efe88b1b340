/*
 * Draws one enemy as a cut plate: the job's detail names the figure, and FaceCard does all the
 * layering, with ember light only while the job is on.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>An enemy's tab; the present target burns in ember.</summary>
public sealed class EnemyTabPainter : IPainter
{
    public float Bleed => 50;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        // A detail that Cast doesn't know leaves the canvas untouched.
        if (Cast.Find(job.Detail) is not { } figure) return;
        SKRect r = job.Rect();
        using SKPath plate = Shapes.Cut(r, r.Height * 0.49f);
        SKShader fill = Gradients.Across(r, Palette.SlateHigh.Fade(0.96f), Palette.Slate.Fade(0.96f));
        FaceCard.Paint(canvas, r, plate, figure, r.Height * 1.08f, -0.07f, fill, job.IsOn() ? Palette.Ember : null);
    }
}
