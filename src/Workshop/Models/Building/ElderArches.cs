/*
 * Builds the bridge front as thin vertical strips whose lower edges follow the arches, with a dark
 * block behind them so that the openings look deep. Rings of wedge stones then cover the stepped
 * edges of the strips, and piers and parapets complete it. Spans and Rise describe the curve for
 * both SoffitAt and BuildRing, so strips and rings stay aligned.
 */
namespace Rendmark.Workshop;

/// <summary>The three arches and the parapets of the Elder Bridge, around a tile of seven cells by three one level up.</summary>
public sealed class ElderArches : Model
{
    private const float Length = 7, Width = 3, Water = -1.2f;
    private const int Stones = 11;

    private static readonly (float Middle, float Half)[] Spans = [(1, 0.7f), (3.5f, 1.2f), (6, 0.7f)];

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        b.Paint = Palette.Shadow;
        b.Block(new(0.05f, Water, 0.7f), new(Length - 0.05f, -0.2f, Width), 0.01f);
        for (float x = 0; x < Length - 0.01f; x += 0.125f)
        {
            b.Paint = Palette.Masonry.Towards(Palette.Moss, 0.3f).Vary(b.Random, 0.08f);
            // The strip's underside is sampled near its middle, 0.06 into a width of 0.125.
            // Between two spans it reaches down to the water and so forms the pier.
            b.Block(new(x, SoffitAt(x + 0.06f), -0.12f), new(x + 0.125f, -0.03f, 0.7f), 0.004f);
        }
        foreach ((float middle, float half) in Spans) BuildRing(b, middle, half);
        foreach (float x in (ReadOnlySpan<float>)[2, 5])
            using (b.At(new Vector3(x, 0, -0.12f)))
            {
                b.Paint = Palette.Limestone.Towards(Palette.Moss, 0.3f);
                b.Loft(Outline.Round(6), [new(0.36f, Water), new(0.3f, -0.5f), new(0.04f, -0.15f)]);
            }
        foreach ((float z, float height) in (ReadOnlySpan<(float, float)>)[(-0.08f, 0.04f), (Width + 0.14f, 0.13f)])
            using (b.At(new Vector3(0, 0, z)))
            {
                Masonry.Courses(b, Length, 0.2f, -0.16f, _ => height, Palette.Masonry, 0.18f, 0.5f);
                Masonry.Coping(b, Length, height, 0.26f, Palette.Limestone);
            }
    }

    private static void BuildRing(MeshBuilder b, float middle, float half)
    {
        for (int i = 0; i < Stones; i++)
        {
            // Each stone takes an eleventh of the half turn, less 0.012 radians at either end for
            // the joint.
            float from = MathF.PI * i / Stones + 0.012f, to = MathF.PI * (i + 1) / Stones - 0.012f;
            b.Paint = Palette.Chalk.Towards(Palette.Moss, 0.25f).Vary(b.Random, 0.1f);
            b.Hexahedron(
            [
                At(from, -0.05f, -0.2f), At(to, -0.05f, -0.2f), At(from, 0.18f, -0.2f), At(to, 0.18f, -0.2f),
                At(from, -0.05f, 0.1f), At(to, -0.05f, 0.1f), At(from, 0.18f, 0.1f), At(to, 0.18f, 0.1f),
            ], 0.02f);
        }

        // Angle 0 is the left springing and pi the right one, both at water level.
        Vector3 At(float angle, float outwards, float z) =>
            new(middle - MathF.Cos(angle) * (half + outwards), Water + MathF.Sin(angle) * (Rise(half) + outwards), z);
    }

    private static float Rise(float half) => 0.55f + half * 0.28f;

    /// <summary>
    /// Outside a span the root is clamped to 0, which leaves Water. At x = 1 the first span gives
    /// -1.2 + 0.746 = -0.454.
    /// </summary>
    private static float SoffitAt(float x) =>
        Water + Spans.Max(span => Rise(span.Half) * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow((x - span.Middle) / span.Half, 2))));
}
