/*
 * Paints one die with the pips of the detail's first number. The state alone decides whether it
 * looks like a hit; the number is not compared with anything here, so the caller must set both to
 * agree.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A die. A hit is vellum in the light, everything else stays slate.</summary>
public sealed class DiePainter : IPainter
{
    /// <summary>
    /// The index is the number of pips. Each pair counts steps from the middle of the die, so (-1,
    /// 1) is bottom left.
    /// </summary>
    private static readonly (int X, int Y)[][] Pips =
    [
        [],
        [(0, 0)],
        [(-1, -1), (1, 1)],
        [(-1, -1), (0, 0), (1, 1)],
        [(-1, -1), (1, -1), (-1, 1), (1, 1)],
        [(-1, -1), (1, -1), (0, 0), (-1, 1), (1, 1)],
        [(-1, -1), (1, -1), (-1, 0), (1, 0), (-1, 1), (1, 1)],
    ];

    public float Bleed => 26;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        bool isHit = job.IsOn();
        using SKPath die = Shapes.Cut(r, r.Height * 0.3f);
        Light.Shadow(canvas, die, 7, 4, 0.6f);
        if (isHit) Light.Glow(canvas, die, Palette.Patina, 8, 0.5f);
        canvas.Fill(die, isHit
            ? Gradients.Down(r, new SKColor(0xF7, 0xEC, 0xD3), Palette.VellumShade)
            : Gradients.Down(r, Palette.SlateHigh, Palette.Slate));
        Light.Bevel(canvas, die, isHit ? SKColors.White : Palette.SlateEdge, 0.6f);
        // Clamped to the rows of the table: a 9 shows six pips, and a number below 0 shows a blank
        // face.
        foreach ((int x, int y) in Pips[Math.Clamp(job.Number(0), 0, 6)])
        {
            using SKPath pip = Shapes.Disc(r.MidX + x * r.Width * 0.22f, r.MidY + y * r.Height * 0.22f, r.Width * 0.085f);
            canvas.Fill(pip, isHit ? Palette.Ink : Palette.Dim);
        }
    }
}
