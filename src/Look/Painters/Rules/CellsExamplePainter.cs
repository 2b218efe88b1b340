using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A piece of the board from above, for the rule book.</summary>
public sealed class CellsExamplePainter : IPainter
{
    private const char Wall = '#';
    private const char Reached = '+';
    private const char Passed = '*';

    /// <summary>One figure across two cells.</summary>
    private const string Wolf = "WW";

    public float Bleed => 8;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        string[] rows = job.Detail.Split(' ');
        float size = job.Size.Y / rows.Length;
        for (int row = 0; row < rows.Length; row++)
            for (int column = 0; column < rows[row].Length; column++)
                PaintCell(canvas, rows[row][column], SKRect.Create(column * size, row * size, size, size).Inset(size * 0.03f));
        for (int row = 0; row < rows.Length; row++)
            if (rows[row].IndexOf(Wolf, StringComparison.Ordinal) is >= 0 and int column)
                Portrait.PaintToken(canvas, Cast.Find("Wolf")!, SKRect.Create(column * size, row * size, Wolf.Length * size, size));
    }

    private static void PaintCell(SKCanvas canvas, char kind, SKRect r)
    {
        using SKPath cell = Shapes.Poly((r.Left, r.Top), (r.Right, r.Top), (r.Right, r.Bottom), (r.Left, r.Bottom));
        SKColor ground = kind switch
        {
            Wall => Palette.CopperDeep,
            Reached => Palette.Mix(Palette.SlateHigh, Palette.Patina, 0.6f),
            _ => Palette.SlateHigh,
        };
        Slate.Piece(canvas, cell, Gradients.Down(r, ground, Palette.Mix(ground, Palette.Night, 0.25f)), Palette.SlateEdge);
        if (kind == Passed)
        {
            using SKPath step = Shapes.Disc(r.MidX, r.MidY, r.Width * 0.13f);
            canvas.Fill(step, Palette.Ember);
        }
        if (FigureOf(kind) is { } figure) Portrait.PaintToken(canvas, figure, r.Inset(r.Width * 0.04f));
    }

    private static Figure? FigureOf(char kind) => kind switch
    {
        'H' => Cast.Find("HERO_TESSALY"),
        'E' => Cast.Find("Reanimate"),
        _ => null,
    };
}
