/*
 * Paints the quay by day from back to front: sky gradient, sun glow, quay, chairs, bare table and
 * a single cup. The quay, the chair outline and the measures come from TitleSupper, so a change
 * there alters both pictures.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>
/// The morning after the supper: the sun comes up, the table is bare, and its chairs are pushed in. One cup is still in use.
/// </summary>
public sealed class TitleMorning : TitleLayer
{
    private static readonly SKColor Sun = new(0xFF, 0xE2, 0xA8);

    protected override void Paint(SKCanvas canvas)
    {
        var air = new SKRect(0, 0, Width, Height);
        canvas.Fill(Gradients.Down(air, new SKColor(0x5C, 0x9C, 0xB4).Fade(0.55f), new SKColor(0xC8, 0xD4, 0xC0).Fade(0.6f),
            Sun.Fade(0.8f), Sun.Fade(0.5f), Sun.Fade(0.25f)));
        canvas.Glow(1180, 640, 620, Sun, 0.9f);
        TitleSupper.PaintQuay(canvas);
        for (int i = 0; i < TitleSupper.Places; i++)
        {
            using SKPath chair = TitleSupper.Chair().At(TitleSupper.MiddleOf(i), TitleSupper.Floor, 1);
            Silhouettes.PaintLit(canvas, chair, Sun, 1.8f);
        }
        using SKPath table = Table();
        Silhouettes.PaintLit(canvas, table, Sun, 2.4f);
        // Place 6 has its middle at 1562, so the cup stands at 1606, with its foot at y 0 of its
        // outline and thus on the table top.
        PaintCup(canvas, TitleSupper.MiddleOf(6) + 44, TitleSupper.TableTop);
    }

    /// <summary>Without its cloth, it is four planks on six legs.</summary>
    private static SKPath Table()
    {
        // The middles run from 1010 to 1746; with 62 beyond each end the top spans 948 to 1808, as
        // wide as the laid table.
        float left = TitleSupper.MiddleOf(0) - 62, right = TitleSupper.MiddleOf(TitleSupper.Places - 1) + 62;
        SKPath table = Box(left, TitleSupper.TableTop, right, TitleSupper.TableTop + 13);
        // Legs stand at 972, 1378 and 1784. Each begins at the upper edge of the board, so that it
        // overlaps the board and leaves no seam.
        foreach (float x in (float[])[left + 24, (left + right) / 2, right - 24])
            table = table.With(Box(x - 7, TitleSupper.TableTop, x + 7, TitleSupper.Floor + 2));
        return table;
    }

    private static void PaintCup(SKCanvas canvas, float x, float y)
    {
        using SKPath cup = Shape("M-9 -17 L9 -17 L7 0 L-7 0 Z").With(Line("M9 -13 C17 -13 16 -4 8 -5", 3)).At(x, y, 1),
            steam = Line("M-3 -24 C-9 -34 5 -38 -1 -50 M4 -24 C-1 -32 10 -38 5 -46", 2).At(x, y, 1);
        Silhouettes.PaintLit(canvas, cup, Sun, 1.6f);
        canvas.Fill(steam, Palette.Bone.Fade(0.6f));
    }
}
