/*
 * Sets out Count people in a spiral around the middle of the cell and gives each a small random
 * turn and size. The index plus Seed becomes a person's number, which alone picks coat, skin and
 * headwear, while the builder's random source only varies shades and placing.
 */
namespace Rendmark.Workshop;

/// <summary>People who stand together in one cell, in coats and hats, with what they could carry.</summary>
public sealed class Folk : Model
{
    private static readonly string[] Coats = ["8C4A34", "4C6478", "A08440", "5C7048", "78506C", "A09884"];
    private static readonly string[] Skins = ["C8946C", "A06C48", "D4A888"];

    public int Count = 5;

    /// <summary>Below 1 for children.</summary>
    public float Size = 1;

    public override void Build(MeshBuilder b)
    {
        for (int i = 0; i < Count; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f + Seed);
            // The square root keeps the crowd evenly dense instead of bunched in the middle: with
            // five people the second stands at 0.185 and the last at 0.37. Max avoids 0 / 0 for a
            // single person.
            float away = 0.37f * MathF.Sqrt(i / MathF.Max(1, Count - 1));
            using (b.At(new Vector3(cos * away, 0, sin * away), b.Jitter(60), Size * (1 + b.Jitter(0.12f)))) BuildPerson(b, i + Seed);
        }
    }

    /// <summary>
    /// The number must not be negative, as its remainders index the arrays.
    /// </summary>
    private static void BuildPerson(MeshBuilder b, int number)
    {
        b.Paint = Palette.Leather;
        foreach (float x in (ReadOnlySpan<float>)[-0.04f, 0.04f]) b.Rod(new(x, 0, 0), new(x, 0.16f, 0), 0.028f, 5);
        b.Paint = Palette.Cloth(Coats[number % Coats.Length]).Vary(b.Random);
        b.Loft(Outline.Round(9), [new(0.115f, 0.11f), new(0.085f, 0.3f), new(0.09f, 0.41f), new(0.03f, 0.47f)], isSmooth: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            b.Tube([new(side * 0.08f, 0.41f, 0), new(side * 0.125f, 0.3f, -0.02f), new(side * 0.06f, 0.26f, -0.1f)], [0.032f, 0.026f], 5);
        b.Paint = Palette.Cloth(Skins[number % Skins.Length]);
        b.Rock(new(0, 0.52f, -0.01f), new(0.062f), 12, 3, 2, 0);
        // Even numbers get a brimmed hat and end here; odd ones go on to a head covering and a
        // bundle at the back.
        if (number % 2 == 0)
        {
            b.Paint = Palette.Rope.Vary(b.Random, 0.2f);
            b.Loft(Outline.Round(9), [new(0.1f, 0.555f), new(0.055f, 0.575f), new(0.045f, 0.62f)]);
            return;
        }
        // Two places on in six colours can't be the coat's own: number 3 wears coat 3 and covering
        // 5.
        b.Paint = Palette.Cloth(Coats[(number + 2) % Coats.Length]);
        b.Rock(new(0, 0.54f, 0.018f), new(0.068f), 12, 3, 2, 0);
        b.Paint = Palette.Parchment.Vary(b.Random, 0.15f);
        b.Rock(new(0, 0.38f, 0.12f), new(0.09f, 0.1f, 0.07f), 12, 6, 1, 0);
    }
}
