using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The base of a figure, with notches so that it can be told without its colour.</summary>
internal static class Chip
{
    private const int MostInRing = 4;

    /// <summary>As a share of the base.</summary>
    private const float Notch = 0.085f;

    /// <summary>By the numbers of the bases. The fifth is that of figures which need no colour.</summary>
    private static readonly SKColor[] Colors =
        [.. Palette.Bases, Palette.Bone, Palette.BaseBlue, Palette.BaseRed, Palette.BaseSky];

    private static readonly string[] Names = ["Orange", "Green", "Yellow", "Purple", "", "Blue", "Red", "Sky"];

    private static readonly int[] Notches = [1, 2, 3, 4, 1, 5, 6, 7];

    public static int Count => Colors.Length;

    /// <summary>The number of the base that content calls by this name; -1 for none.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);

    public static void Paint(SKCanvas canvas, float x, float y, float size, int number)
    {
        SKColor color = Colors[number];
        using SKPath disc = Shapes.Disc(x, y, size / 2);
        Light.Shadow(canvas, disc, size * 0.08f, size * 0.04f, 0.7f);
        canvas.Fill(disc, Gradients.Radial(x - size * 0.2f, y - size * 0.25f, size,
            Palette.Mix(color, SKColors.White, 0.35f), color, Palette.Mix(color, Palette.Night, 0.55f)));
        canvas.Stroke(disc, Palette.Night.Fade(0.78f), size * 0.04f);
        PaintNotches(canvas, new SKPoint(x, y), size, Notches[number]);
    }

    /// <summary>Where many stand in a ring, the odd one stands in its middle: that is easier to tell than another in the ring.</summary>
    private static void PaintNotches(SKCanvas canvas, SKPoint middle, float size, int count)
    {
        bool hasMiddle = count is 1 or > MostInRing && int.IsOddInteger(count);
        int ring = hasMiddle ? count - 1 : count;
        float distance = size * (count > MostInRing ? 0.29f : 0.24f);
        if (hasMiddle) canvas.Fill(Shapes.Disc(middle.X, middle.Y, size * Notch), Palette.Night);
        for (int i = 0; i < ring; i++)
        {
            (float down, float across) = MathF.SinCos(i * MathF.Tau / ring - MathF.PI / 2);
            canvas.Fill(Shapes.Disc(middle.X + across * distance, middle.Y + down * distance, size * Notch), Palette.Night);
        }
    }
}
