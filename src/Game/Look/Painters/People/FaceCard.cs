using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A plate whose head shows a face up to a leaning cut; the cut burns while the figure matters most.</summary>
internal static class FaceCard
{
    /// <param name="head">How wide the face is at the top.</param>
    /// <param name="light">What the cut and the edge burn in; null while the figure waits.</param>
    public static void Paint(SKCanvas canvas, SKRect r, SKPath plate, Figure figure, float head, float shift, SKShader fill, SKColor? light)
    {
        float lean = r.Height * Shapes.Lean, seam = r.Left + head;
        Light.Shadow(canvas, plate, 13, 7, 0.62f);
        if (light is { } glow) Light.Glow(canvas, plate, glow, 15, 0.6f);
        canvas.Fill(plate, fill);
        Grain.Stone.Lay(canvas, plate, 0.25f);
        canvas.Inside(plate, () =>
        {
            using SKPath face = Shapes.Poly((r.Left, r.Top), (seam, r.Top), (seam - lean, r.Bottom), (r.Left, r.Bottom));
            canvas.Inside(face, () => Portrait.Paint(canvas, figure, SKRect.Create(r.Left, r.Top, head, r.Height), 0.96f, shift));
            canvas.Line(seam + 1, r.Top, seam + 1 - lean, r.Bottom, light ?? Palette.CopperDeep, 3);
        });
        Light.Bevel(canvas, plate, light ?? Palette.SlateEdge, 0.75f);
        if (light == null) return;
        Light.Rend(canvas, new(seam + 4, r.Top - 7), new(seam - 2 - lean, r.Bottom + 7), 3.7f, light == Palette.Ember ? null : light);
    }
}
