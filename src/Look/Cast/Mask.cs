using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Puts a figure's plates together, from back to front; each throws a small shadow on those behind it.</summary>
internal static class Mask
{
    private const float LeastBorder = 2.2f;

    /// <summary>Paints in real pixels, without the canvas's own scale, since the relief is made of them.</summary>
    /// <param name="place">From the figure's box of 512 to pixels.</param>
    /// <param name="size">Of the whole mask, in pixels.</param>
    public static void Paint(SKCanvas canvas, Figure figure, SKMatrix place, float size) => Paint(canvas, figure.Plates, place, size);

    /// <summary>The same for a thing that is made like a mask.</summary>
    public static void Paint(SKCanvas canvas, IReadOnlyList<Plate> plates, SKMatrix place, float size)
    {
        foreach (Plate plate in plates)
        {
            using SKPath shape = plate.Shape.Transformed(place);
            switch (plate.Make)
            {
                case Make.Paint:
                    canvas.Fill(shape, plate.Color);
                    break;
                case Make.Light:
                    Light.Glow(canvas, shape, plate.Color, size * 0.022f);
                    canvas.Fill(shape, Palette.Mix(plate.Color, SKColors.White, 0.55f));
                    break;
                default:
                    using (SKPath solid = plate.WithBorder(LeastBorder / place.ScaleX).Transformed(place))
                    {
                        bool isRearmost = plate == plates[0];
                        Light.Shadow(canvas, solid, size * (isRearmost ? 0.05f : 0.018f), size * (isRearmost ? 0.035f : 0.016f), 0.85f);
                        Relief.Paint(canvas, shape, solid, plate.Color, size);
                    }
                    break;
            }
        }
    }
}
