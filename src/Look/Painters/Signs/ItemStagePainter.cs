/*
 * Paints a stage for one item. The detail gives its sign, its rarity and, if wanted, how far
 * across it stands. Ground, rays and item share one middle, so they move together, and all are
 * kept inside the cut frame. The grain goes over the rays but under the item.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>An item as large as it deserves, before rays of its own light.</summary>
public sealed class ItemStagePainter : IPainter
{
    private const int Rays = 12;

    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        SKColor color = Palette.Rarity[Math.Clamp(job.Number(1), 0, 2)];
        // The third number is in hundredths of the width: 50 puts the item in the middle, and
        // without one it stands at 77.
        float x = r.Left + r.Width * job.Number(2, otherwise: 77) / 100, y = r.Top + r.Height * 0.45f, reach = r.Width * 0.67f;
        using SKPath stage = Shapes.Cut(r, 67);
        canvas.Inside(stage, () =>
        {
            canvas.Fill(Gradients.Radial(x, y, reach,
                Palette.Mix(Palette.SlateHigh, color, 0.55f), Palette.Mix(Palette.Slate, color, 0.22f), Palette.SlateDeep));
            // Rays start 0.52 apart and are 0.2 wide, which leaves dark gaps of about 0.32 between
            // them.
            for (int i = 0; i < Rays; i++) PaintRay(canvas, x, y, i * MathF.Tau / Rays + 0.12f, reach, color);
            Grain.Stone.Lay(canvas, stage, 0.25f);
            // The item takes the highest rarity's colour whatever its own is; that shows only in
            // the ground and the rays.
            if (job.Word(0) != Signs.NoSign)
                Marks.Thing(canvas, Signs.Find(job.Word(0)), x, y + 16, r.Height * 0.85f, Palette.Rarity[2]);
            canvas.Line(r.Left, r.Bottom - 1, r.Right, r.Bottom - 1, Palette.Copper.Fade(0.67f), 3);
        });
    }

    private static void PaintRay(SKCanvas canvas, float x, float y, float angle, float reach, SKColor color)
    {
        // The corners lie beyond the point where the light has faded out, so the ray's straight
        // end is not seen.
        SKPoint At(float turn) => new(x + MathF.Cos(turn) * reach * 1.2f, y + MathF.Sin(turn) * reach * 1.2f);
        using SKPath ray = Shapes.Poly(new SKPoint(x, y), At(angle), At(angle + 0.2f));
        canvas.Fill(ray, Gradients.Radial(x, y, reach * 0.9f, color.Fade(0.31f), color.Fade(0)), SKBlendMode.Screen);
    }
}
