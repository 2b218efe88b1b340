using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Leaves by the handful, for crowns and hedges.</summary>
internal static class Foliage
{
    private const string Leaf = "M-10 0 C-5 -7 5 -7 11 0 C5 7 -5 7 -10 0 Z";

    /// <summary>A dark heart with loose leaves on it, which are lighter towards the top.</summary>
    public static void Paint(SKCanvas canvas, float x, float y, float radius, SKColor shade, SKColor light, RandomGenerator random)
    {
        using SKPath heart = Shapes.Disc(x, y, radius * 0.8f), leaf = Outlines.Shape(Leaf);
        canvas.Fill(heart, shade);
        for (int i = 0; i < radius * 1.6f; i++)
        {
            (float sin, float cos) = MathF.SinCos(random.Float(0, MathF.Tau));
            float away = MathF.Pow(random.Float(0, 1), 0.35f);
            using SKPath one = leaf.At(x + cos * away * radius, y + sin * away * radius, 0.55f + radius / 130, random.Float(0, 180));
            canvas.Fill(one, Palette.Mix(shade, light, (0.5f - 0.5f * sin * away) * random.Float(0.3f, 1)));
        }
    }
}
