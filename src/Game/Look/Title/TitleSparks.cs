/*
 * Paints eighty slanted streaks with a glow under each. Place, size and strength are worked out
 * anew from Drift on each call, so no spark is stored.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Sparks in front of everything.</summary>
public sealed class TitleSparks : TitleLayer
{
    protected override void Paint(SKCanvas canvas)
    {
        for (int i = 0; i < 80; i++)
        {
            float x = 860 + Drift(i * 3.3f, 71) * 1060, y = 160 + Drift(i * 5.7f, 72) * 860;
            // The cube favours small sparks: a drift of 0.5 gives about 1.8, a drift of 1 gives
            // 5.7.
            float size = 1.2f + 4.5f * MathF.Pow(Drift(i * 2.9f, 73), 3), strength = 0.25f + 0.75f * Drift(i * 1.7f, 74);
            using SKPath glow = Shapes.Disc(x, y, size * 1.5f);
            Light.Glow(canvas, glow, Palette.Ember, size * 1.6f, 0.47f * strength);
            canvas.Line(x + size * 0.35f, y - size, x - size * 0.35f, y + size, Palette.EmberHigh.Fade(0.9f * strength), size * 0.5f);
        }
    }
}
