/*
 * Draws a zigzag wound from the top right corner to the bottom left as one closed polygon, laying
 * the glow first, then the dark inside, then the bright rim over both.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A cut that runs through a portrait from top to foot.</summary>
public sealed class InjuryPainter : IPainter
{
    private const int Turns = 6;

    public float Bleed => 30;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        var left = new List<SKPoint>();
        var right = new List<SKPoint>();
        for (int i = 0; i <= Turns; i++)
        {
            // The sine shuts the cut at both ends and opens it to 13 wide at i = 3, half way down.
            float part = i / (float)Turns, open = MathF.Sin(MathF.PI * part);
            float middle = r.Right - r.Width * part + (i % 2 == 0 ? 4 : -4) * open, y = r.Top + r.Height * part;
            left.Add(new(middle - 6.5f * open, y));
            // Put in front, so that this edge runs back up and the joined points go round without
            // crossing.
            right.Insert(0, new(middle + 6.5f * open, y));
        }
        using SKPath cut = Shapes.Poly([.. left, .. right]);
        Light.Glow(canvas, cut, Palette.Blood, 9, 0.9f);
        canvas.Fill(cut, new SKColor(0x22, 0x06, 0x08));
        canvas.Stroke(cut, new SKColor(0xFF, 0x6A, 0x54), 2.2f);
    }
}
