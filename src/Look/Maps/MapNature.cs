/*
 * Draws single trees, a mountain and a quarry in small units, with the foot near y = 0 and the
 * rest rising into negative y. Callers move and scale the canvas first, so the numbers here are
 * shapes and not places. What is painted later covers what came before, as a crown covers the top
 * of its trunk.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Trees and hills as a map draws them: standing on the origin, lit from the left.</summary>
internal static class MapNature
{
    private static readonly SKColor Rock = new(0xDF, 0xC7, 0x9C);
    private static readonly SKColor Shade = new(0x74, 0x50, 0x3A);

    public static void Fir(SKCanvas canvas)
    {
        canvas.Line(0, -3, 0, 2, MapInk.Line, 1.8f);
        canvas.Inked(Shape("M0 -30 L5 -19 L3 -19 L7.5 -11 L5 -11 L9.5 -3 L-9.5 -3 L-5 -11 L-7.5 -11 L-3 -19 L-5 -19 Z"), 1.3f,
            new(0xA9, 0xBE, 0x82), new(0x55, 0x77, 0x50), new(0x36, 0x52, 0x42));
    }

    public static void Oak(SKCanvas canvas)
    {
        canvas.Line(0, -6, 0, 2, MapInk.Line, 2.2f);
        canvas.Inked(Shape("M-7 -5 C-14 -6 -13 -15 -8 -16 C-8 -25 5 -26 7 -18 C14 -17 14 -6 7 -5 C3 -2 -3 -2 -7 -5 Z"), 1.3f,
            new(0xC8, 0xD2, 0x86), new(0x7E, 0x9A, 0x50), new(0x48, 0x64, 0x3C));
    }

    public static void Peak(SKCanvas canvas, float lean)
    {
        // Down reads no width, so zero will do. Four even colours fall at about -70, -45, -21 and
        // 4: the rock holds through the middle and then fades, so the foot melts into the ground.
        var height = new SKRect(0, -70, 0, 4);
        using SKPath body = Shapes.Poly((-46, 0), (-24, -31), (-14, -40), (lean, -70), (17, -36), (25, -25), (46, 0), (14, 6), (-18, 6));
        canvas.Fill(body, Gradients.Down(height, new(0xFB, 0xF2, 0xDC), Rock, Rock, Rock.Fade(0)));
        using SKPath shade = Shapes.Poly((lean, -70), (17, -36), (25, -25), (46, 0), (16, 3), (lean + 2, -16),
            (lean + 6, -26), (lean - 3, -42));
        canvas.Fill(shade, Gradients.Down(height, new(0x55, 0x3B, 0x30, 230), Shade.Fade(0.62f), Shade.Fade(0)));
        using SKPath ridge = Shape(FormattableString.Invariant($"M-44 -3 L-24 -31 L-14 -40 L{lean} -70 L17 -36 L25 -25 L44 -2"));
        // The ridge repeats the upper corners of the body and stays open below, so both must
        // change together. The invariant format keeps a decimal comma out of the path text.
        canvas.Pen(ridge, MapInk.Line, 2.4f);
        using SKPath hatching = Shape("M-16 -28 L-26 -10 M-4 -35 L-13 -11 M14 -26 L20 -10 M22 -19 L29 -6");
        canvas.Pen(hatching, MapInk.Line.Fade(0.55f), 1.2f);
    }

    /// <summary>A hill that was cut in steps.</summary>
    public static void Quarry(SKCanvas canvas)
    {
        canvas.Inked(Shape("M-76 0 L-58 -40 L-36 -62 L30 -66 L56 -42 L76 0 Z"), 2.4f, MapInk.Paper, Rock, Shade);
        for (int i = 0; i < 3; i++)
        {
            float half = 30 + i * 9, top = -50 + i * 17;
            canvas.Inked(Box(-half, top, half, top + 17), 1.5f, new(0xA8, 0x9C, 0x88), new(0xF2, 0xEC, 0xDC), new(0xE0, 0xD6, 0xC0));
            // The joints start at -20, -26 and -32 on the three steps; with 15 between them they
            // do not line up from step to step.
            for (float x = -half + 10 + i * 3; x < half; x += 15) canvas.Line(x, top + 3, x, top + 16, MapInk.Line.Fade(0.5f), 1);
        }
    }
}
