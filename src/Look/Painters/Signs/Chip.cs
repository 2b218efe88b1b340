using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The base of a figure, with notches so that it can be told without its colour.</summary>
internal static class Chip
{
    /// <param name="notches">From 1 to 4; the colour goes with them.</param>
    public static void Paint(SKCanvas canvas, float x, float y, float size, int notches)
    {
        SKColor color = Palette.Bases[notches - 1];
        using SKPath disc = Shapes.Disc(x, y, size / 2);
        Light.Shadow(canvas, disc, size * 0.08f, size * 0.04f, 0.7f);
        canvas.Fill(disc, Gradients.Radial(x - size * 0.2f, y - size * 0.25f, size,
            Palette.Mix(color, SKColors.White, 0.35f), color, Palette.Mix(color, Palette.Night, 0.55f)));
        canvas.Stroke(disc, Palette.Night.Fade(0.78f), size * 0.04f);
        for (int i = 0; i < notches; i++)
        {
            (float down, float across) = MathF.SinCos(i * MathF.Tau / notches - MathF.PI / 2);
            float distance = notches == 1 ? 0 : size * 0.24f;
            canvas.Fill(Shapes.Disc(x + across * distance, y + down * distance, size * 0.085f), Palette.Night);
        }
    }
}
