using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The base of a figure, with notches so that it can be told without its colour.</summary>
internal static class Chip
{
    private const int MostNotches = 4;

    /// <summary>By the numbers of the bases. The fifth is that of figures which need no colour.</summary>
    private static readonly SKColor[] Colors =
        [.. Palette.Bases, Palette.Bone, Palette.BaseBlue, Palette.BaseRed, Palette.BaseSky];

    private static readonly string[] Names = ["Orange", "Green", "Yellow", "Purple", "", "Blue", "Red", "Sky"];

    public static int Count => Colors.Length;

    /// <summary>The number of the base that content calls by this name; -1 for none.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);

    public static void Paint(SKCanvas canvas, float x, float y, float size, int number)
    {
        SKColor color = Colors[number];
        int notches = number % MostNotches + 1;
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
