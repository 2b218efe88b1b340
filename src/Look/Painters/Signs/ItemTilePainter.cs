/*
 * Paints an item's tile from its sign and rarity, or a bare dark place when the detail is empty. A
 * filled tile is built from the back: shadow, glow, ground, grain, item, rim. PaintMarks comes
 * last, so its marks lie over the item.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A place for an item. Rarity glows behind it and shows as up to two cuts at the foot.</summary>
public sealed class ItemTilePainter : IPainter
{
    public float Bleed => 40;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        SKRect r = job.Rect();
        using SKPath tile = Shapes.Cut(r, CutOf(r));
        // Empty places return here, so they show neither hover nor the marks for chosen and
        // disabled.
        if (job.Detail == "")
        {
            canvas.Fill(tile, new SKColor(8, 16, 19, 190));
            canvas.Stroke(tile, Palette.SlateHigh.Fade(0.6f), 1.5f);
            return;
        }
        int rarity = Math.Clamp(job.Number(1), 0, 2);
        SKColor color = Palette.Rarity[rarity];
        Light.Shadow(canvas, tile, 8, 4, 0.6f);
        if (job.IsHover()) Light.Glow(canvas, tile, color, 12, 0.9f);
        // The lowest rarity gets hardly any tint, so that the glow sets the higher ones apart.
        float glow = rarity == 0 ? 0.1f : 0.42f;
        canvas.Fill(tile, Gradients.Radial(r.MidX, r.Top + r.Height * 0.42f, r.Height * 0.8f,
            Palette.Mix(Palette.SlateHigh, color, glow), Palette.Mix(Palette.Slate, color, glow * 0.28f), Palette.SlateDeep));
        Grain.Stone.Lay(canvas, tile, 0.4f);
        // An item without a sign still gets its tile, with rarity and marks.
        if (job.Word(0) != Signs.NoSign)
            Marks.Thing(canvas, Signs.Find(job.Word(0)), r.MidX, r.MidY - r.Height * 0.02f, r.Height * 0.66f, color);
        Light.Bevel(canvas, tile, Palette.SlateEdge, 0.5f);
        canvas.Stroke(tile, rarity == 0 ? Palette.SlateEdge : color, job.IsHover() ? 4 : 2.2f);
        PaintMarks(canvas, r, rarity, color, job);
    }

    /// <summary>
    /// A tile 100 high is cut by 26; from about 146 on the cut stays at 38. ChosenPainter calls
    /// this too, so its edge follows any change.
    /// </summary>
    internal static float CutOf(SKRect tile) => MathF.Min(tile.Height * 0.26f, 38);

    private static void PaintMarks(SKCanvas canvas, SKRect r, int rarity, SKColor color, PaintJob job)
    {
        // As many cuts as the rarity: none for 0, and for 2 one at 10 and one at 19 from the left.
        for (int i = 0; i < rarity; i++)
        {
            float x = r.Left + 10 + i * 9, y = r.Bottom - 7;
            canvas.Line(x, y, x + 4, y - 12, color, 3.5f);
        }
        if (job.IsOn()) Marks.Sign(canvas, Signs.Find("check-mark"), r.Right - 20, r.Top + 20, 26, Palette.Patina);
        // The veil goes on after everything else, so it dims the rarity cuts and the check mark
        // too.
        if (job.IsDisabled())
        {
            using SKPath tile = Shapes.Cut(r, CutOf(r));
            canvas.Fill(tile, Palette.Night.Fade(0.5f));
        }
    }
}
