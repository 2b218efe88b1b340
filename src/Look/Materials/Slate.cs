using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Cut slate: what the rules are written on.</summary>
public static class Slate
{
    private const float InlayDistance = 9;

    /// <summary>A panel with its shadow and a line of copper that follows the cut.</summary>
    public static void Slab(SKCanvas canvas, SKRect r, float cut)
    {
        using SKPath slab = Shapes.Cut(r, cut);
        Light.PanelShadow(canvas, slab, 22, 12, 0.65f);
        canvas.Fill(slab, Gradients.Down(r,
            Palette.Mix(Palette.Slate, Palette.SlateHigh, 0.45f),
            Palette.Mix(Palette.Slate, Palette.SlateDeep, 0.7f)));
        Grain.Slab.Lay(canvas, slab, 0.31f);
        Light.Bevel(canvas, slab, Palette.SlateEdge, 0.8f);

        using SKPath inlay = Shapes.Cut(r.Inset(InlayDistance), cut - 5);
        canvas.Stroke(inlay, CopperOf(r, 0.9f, 0.6f), 1.6f);
    }

    /// <summary>A smaller piece that lies on a slab: a button, a row, a tab.</summary>
    public static void Piece(SKCanvas canvas, SKPath piece, SKShader fill, SKColor edge, float grain = 0.28f, float bevel = 0.8f)
    {
        canvas.Fill(piece, fill);
        Grain.Stone.Lay(canvas, piece, grain);
        Light.Bevel(canvas, piece, edge, bevel);
    }

    /// <summary>A hollow that things lie in or text is typed into.</summary>
    public static void Well(SKCanvas canvas, SKPath well, SKColor rim, float rimWidth)
    {
        canvas.Fill(well, Gradients.Down(well.Bounds, new SKColor(0x07, 0x0F, 0x12), Palette.SlateDeep));
        canvas.Stroke(well, rim, rimWidth);
    }

    /// <summary>Copper that catches the light at the upper left.</summary>
    public static SKShader CopperOf(SKRect r, float strong = 1, float quiet = 1) => Gradients.Diagonal(r,
        Palette.CopperHigh.Fade(strong), Palette.Copper.Fade(quiet), Palette.CopperDeep.Fade(quiet), Palette.Copper.Fade(strong));
}
