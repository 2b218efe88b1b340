/*
 * Turns a small map in the detail into a picture: words are rows, letters are cells. Paint lays
 * all the ground first, then steps, ladders and figures, and at last the wolves, which span two
 * cells. The faint wolf comes before the full one, so that the full one lies on top where they
 * meet. Each letter has one meaning, shared between the constants, FigureOf and the wolf's four
 * letters.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// A piece of the board from above, for the rule book. A wolf fills two cells and shows its face in the front one: "Ww" where it
/// ends, and faintly "Ss" where it began.
/// </summary>
public sealed class CellsExamplePainter : IPainter
{
    private const char Wall = '#';
    private const char Reached = '+';
    /// <summary>
    /// Marked with a dot only; its ground is that of a common cell.
    /// </summary>
    private const char Passed = '*';

    /// <summary>A step at the foot of a ladder. The row above lies higher.</summary>
    private const char Ladder = '=';

    /// <summary>
    /// Out of 255, so the wolf's former place shows at about 43 in a hundred.
    /// </summary>
    private const byte Faint = 110;

    public float Bleed => 8;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        string[] rows = job.Detail.Split(' ');
        // Only the height sets the size of the square cells: 3 rows in a height of 300 make cells
        // of 100, and a long row runs as far right as it needs.
        float size = job.Size.Y / rows.Length;
        var cells = rows.SelectMany((cellsOfRow, row) => cellsOfRow.Select((kind, column) =>
            (Kind: kind, Room: SKRect.Create(column * size, row * size, size, size), IsHigh: IsHigh(rows, row)))).ToList();
        foreach ((char kind, SKRect room, bool isHigh) in cells) PaintCell(canvas, kind, room.Inset(size * 0.03f), isHigh);
        // A second pass, so that no ground painted later can cover what stands on a cell.
        foreach ((char kind, SKRect room, _) in cells)
        {
            if (kind is Passed or Ladder) PaintStep(canvas, room);
            if (kind == Ladder) PaintLadder(canvas, room);
            if (FigureOf(kind) is { } figure) Portrait.PaintToken(canvas, figure, room.Inset(size * 0.07f));
        }
        PaintWolf(canvas, RoomOf('S'), RoomOf('s'), Faint);
        PaintWolf(canvas, RoomOf('W'), RoomOf('w'), byte.MaxValue);

        // Finds the first cell of that kind, so the map holds one wolf of each sort. A missing
        // letter gives an empty rect, by which PaintWolf knows that there is nothing to paint.
        SKRect RoomOf(char kind) => cells.Find(cell => cell.Kind == kind).Room;
    }

    /// <summary>
    /// A row is high when a ladder stands in any row below it. In ".. =. .." only the first row is
    /// high; the ladder's own row is not.
    /// </summary>
    private static bool IsHigh(string[] rows, int row) => rows.Skip(row + 1).Any(below => below.Contains(Ladder));

    private static void PaintCell(SKCanvas canvas, char kind, SKRect r, bool isHigh)
    {
        using SKPath cell = Shapes.Poly((r.Left, r.Top), (r.Right, r.Top), (r.Right, r.Bottom), (r.Left, r.Bottom));
        // Walls and reached cells look the same at both heights; only the other kinds show how
        // high they lie.
        SKColor ground = kind switch
        {
            Wall => Palette.CopperDeep,
            Reached => Palette.Mix(Palette.SlateHigh, Palette.Patina, 0.6f),
            _ => isHigh ? Palette.Mix(Palette.SlateHigh, Palette.Copper, 0.45f) : Palette.SlateHigh,
        };
        Slate.Piece(canvas, cell, Gradients.Down(r, ground, Palette.Mix(ground, Palette.Night, 0.25f)), Palette.SlateEdge);
    }

    private static void PaintStep(SKCanvas canvas, SKRect r)
    {
        using SKPath step = Shapes.Disc(r.MidX, r.MidY, r.Width * 0.12f);
        canvas.Fill(step, Palette.Ember);
    }

    /// <summary>Across the edge between the step and the row above.</summary>
    private static void PaintLadder(SKCanvas canvas, SKRect step)
    {
        float half = step.Width * 0.17f, reach = step.Height * 0.3f;
        using var lines = new SKPathBuilder();
        foreach (float x in (float[])[step.MidX - half, step.MidX + half])
        {
            lines.MoveTo(x, step.Top - reach);
            lines.LineTo(x, step.Top + reach);
        }
        // Starts 0.7 of the reach above the edge and goes on by 0.47, which gives four rungs, at
        // -0.7, -0.23, 0.24 and 0.71.
        for (float y = step.Top - reach * 0.7f; y <= step.Top + reach; y += reach * 0.47f)
        {
            lines.MoveTo(step.MidX - half, y);
            lines.LineTo(step.MidX + half, y);
        }
        using SKPath ladder = lines.Detach();
        canvas.Stroke(ladder, Palette.CopperHigh, step.Width * 0.05f);
    }

    private static void PaintWolf(SKCanvas canvas, SKRect front, SKRect rest, byte opacity)
    {
        if (front.IsEmpty) return;
        using var faded = new SKPaint { Color = SKColors.White.WithAlpha(opacity) };
        // The layer fades footing and token as one picture. Faded one by one, the footing would
        // shine through the token.
        canvas.SaveLayer(faded);
        using SKPath footing = Shapes.Cut(SKRect.Union(front, rest).Inset(front.Width * 0.08f), front.Width * 0.2f);
        // One footing under both cells shows that they belong to one wolf, though the face is only
        // in the front one.
        canvas.Fill(footing, Palette.Patina.Fade(0.55f));
        canvas.Stroke(footing, Palette.CopperHigh, front.Width * 0.04f);
        Portrait.PaintToken(canvas, Cast.Find("Wolf")!, front.Inset(front.Width * 0.07f));
        canvas.Restore();
    }

    private static Figure? FigureOf(char kind) => kind switch
    {
        'H' => Cast.Find("HERO_TESSALY"),
        'E' => Cast.Find("Reanimate"),
        _ => null,
    };
}
