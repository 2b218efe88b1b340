using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A cow that has nowhere else to stand, black against the light.</summary>
internal static class Cow
{
    private const string Outline =
        "M-86 -104 C-60 -114 10 -110 48 -112 L62 -128 L58 -142 L70 -134 L88 -134 L100 -142 L96 -126 L108 -100 C110 -88 98 -82 88 -84 L74 -86 "
        + "C66 -66 58 -54 50 -48 L50 0 L36 0 L34 -44 L26 -42 L24 0 L12 0 L8 -42 L-38 -44 L-42 0 L-56 0 L-56 -40 L-64 -44 L-66 0 L-80 0 L-82 -56 "
        + "C-92 -70 -92 -84 -90 -92 L-98 -58 L-104 -58 L-98 -98 Z";

    /// <param name="x">Where it stands.</param>
    /// <param name="y">The ground below its feet.</param>
    public static void Paint(SKCanvas canvas, float x, float y, float size, bool looksLeft, SKColor ink, SKColor light)
    {
        using SKPath cow = Outlines.Shape(Outline).At(x, y, size, 0, looksLeft);
        canvas.Fill(cow, light.Fade(0.8f));
        canvas.Inside(cow, () =>
        {
            canvas.Translate(0, 3 * size + 0.6f);
            canvas.Fill(cow, ink);
        });
    }
}
