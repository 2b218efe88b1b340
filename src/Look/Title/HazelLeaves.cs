/*
 * Paints seven leaves on stalks beside the split. Paint places each one with Split.At, draws its
 * stalk from the edge of the bark and then has PaintLeaf cover the stalk's end.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The leaves on the half that still grows.</summary>
internal static class HazelLeaves
{
    /// <summary>
    /// The parts gather round the knots of the green half in TitleHazel, at 0.12, 0.40 and 0.71, so
    /// the two tables have to change together.
    /// </summary>
    private static readonly (float Part, float Beside, float Size, float Turn)[] Leaves =
    [
        (0.075f, 176, 1.15f, -64), (0.095f, 214, 0.9f, -112), (0.13f, 182, 0.8f, -150), (0.385f, 150, 0.95f, -58),
        (0.405f, 184, 0.75f, -108), (0.70f, 136, 0.72f, -66), (0.715f, 160, 0.56f, -118),
    ];

    /// <param name="bark">How far the outer edge of the stick lies from the split.</param>
    public static void Paint(SKCanvas canvas, Func<float, float> bark)
    {
        foreach ((float part, float beside, float size, float turn) in Leaves)
        {
            // The root sits about 12 pixels farther down and 6 inside the bark, so that no gap
            // shows.
            SKPoint place = Split.At(part, beside), root = Split.At(part + 0.014f, bark(part) - 6);
            canvas.Line(root.X, root.Y, place.X, place.Y, new(0x46, 0x58, 0x30), 7 * size);
            PaintLeaf(canvas, place, size, turn);
        }
    }

    private static void PaintLeaf(SKCanvas canvas, SKPoint place, float size, float turn)
    {
        using SKPath leaf = Outlines.Shape("M0 -78 C42 -50 48 4 0 64 C-48 4 -42 -50 0 -78 Z").At(place.X, place.Y, size, turn);
        using SKPath veins = Outlines.Shape("M0 -60 L0 60 M0 -20 L24 -34 M0 -20 L-24 -34 M0 14 L26 0 M0 14 L-26 0")
            .At(place.X, place.Y, size, turn);
        Light.Shadow(canvas, leaf, 6, 3, 0.5f);
        // These ends don't turn with the leaf: its bright side stays on the right, towards the
        // split.
        canvas.Fill(leaf, Gradients.Line(new(place.X + 60 * size, place.Y), new(place.X - 60 * size, place.Y),
            new(0xF6, 0xF0, 0x9C), new(0x96, 0xCC, 0x58), new(0x2C, 0x6A, 0x44)));
        canvas.Stroke(veins, new SKColor(0x1E, 0x44, 0x2C, 200), 3);
    }
}
