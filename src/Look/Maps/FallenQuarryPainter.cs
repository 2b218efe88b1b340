/*
 * Paints a pale mound scaled to the job's size, then strews 90 stones over it from the top down,
 * so that lower stones overlap those above. The generator starts from a fixed seed, which keeps
 * the heap the same at each painting.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The heap of stone that is left of the quarry when nobody holds its cliff. It covers what the map showed there.</summary>
public sealed class FallenQuarryPainter : IPainter
{
    private const int Stones = 90;

    private static readonly SKColor Pale = new(0xF2, 0xEC, 0xDC), Dark = new(0x8C, 0x80, 0x70);

    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        float middle = job.Size.X / 2, foot = job.Size.Y - 6, top = 8;
        canvas.Inked(Shapes.Poly((8, foot), (middle * 0.5f, foot * 0.52f), (middle * 0.8f, top + 8), (middle * 1.1f, top),
            (middle * 1.5f, foot * 0.5f), (job.Size.X - 8, foot)), 2.4f, MapInk.Paper, Pale, Dark);
        var random = new RandomGenerator(2);
        for (int i = 0; i < Stones; i++)
        {
            // The stones spread wider towards the foot, to stay on the mound. At 200 by 134, y =
            // 68 gives a reach of 78 * 60 / 120 = 39.
            float y = float.Lerp(top + 14, foot, i / (float)Stones), reach = (middle - 22) * (y - top) / (foot - top);
            float x = middle + random.Float(-reach, reach), size = random.Float(4, 9);
            canvas.Inked(Shapes.Poly((x - size, y), (x - size * 0.5f, y - size), (x + size * 0.6f, y - size * 0.8f), (x + size, y)), 1.2f,
                Pale, Palette.Mix(Pale, Dark, random.Float(0.2f, 0.8f)));
        }
        canvas.Line(middle + 18, top + 20, middle + 34, top + 2, MapInk.Line, 2.6f);
    }
}
