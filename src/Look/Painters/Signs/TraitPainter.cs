/*
 * Paints one trait's sign on a plate whose shape and rim depend on the kind given at construction.
 * The sign's own colour tints plate and sign alike, while an unknown trait is greyed but keeps its
 * shape.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>What an enemy is weak to stands on a diamond, what it resists on a shield, so that the shape alone tells.</summary>
public sealed class TraitPainter(bool isWeakness) : IPainter
{
    public float Bleed => 22;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        float size = MathF.Min(r.Width, r.Height);
        // An empty detail counts as unknown, so a plate is painted in any case.
        Sign sign = Signs.Find(job.Detail == "" ? "Unknown" : job.Detail);
        // Asks the sign that was found, not the detail, so both ways to the unknown sign look the
        // same.
        bool isUnknown = sign.Name == "Unknown";
        SKColor color = isUnknown ? Palette.SlateEdge : sign.Color;
        using SKPath plate = isWeakness ? Diamond(r, size / 2) : Shield(r, size / 2);
        Light.Shadow(canvas, plate, 6, 3, 0.6f);
        canvas.Fill(plate, Gradients.Down(r, Palette.Mix(color, Palette.Night, 0.58f), Palette.Mix(color, Palette.Night, 0.8f)));
        canvas.Stroke(plate, isUnknown ? Palette.Dim : isWeakness ? Palette.Patina : Palette.BloodText, size * 0.045f);
        canvas.Fill(sign.OutlineAt(r.MidX, r.MidY, size * 0.46f), isUnknown ? Palette.Dim : Palette.Mix(color, SKColors.White, 0.5f));
    }

    private static SKPath Diamond(SKRect r, float half) =>
        Shapes.Poly((r.MidX, r.MidY - half), (r.MidX + half, r.MidY), (r.MidX, r.MidY + half), (r.MidX - half, r.MidY));

    /// <summary>
    /// The outline reaches about 1 each way from the middle, hence half the size is passed, a
    /// little less so that it sits within the diamond's height.
    /// </summary>
    private static SKPath Shield(SKRect r, float half) =>
        Outlines.Shape("M-.80 -.86 L.80 -.86 L.80 .10 C.76 .56 .40 .82 0 1 C-.40 .82 -.76 .56 -.80 .10 Z").At(r.MidX, r.MidY, half * 0.94f);
}
