/*
 * Builds a counter with two posts behind it, up to six pies and a sloping awning. The awning comes
 * last because its tilted frame stays in force until the method ends.
 */
namespace Rendmark.Workshop;

/// <summary>A counter under a striped awning.</summary>
public sealed class MarketStall : Model
{
    private const int Stripes = 7;

    public bool HasPies = true;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Pine;
        b.Block(new(-0.42f, 0, -0.36f), new(0.42f, 0.38f, 0.1f), 0.02f, top: 3);
        b.Paint = Palette.Oak;
        foreach (float x in (ReadOnlySpan<float>)[-0.42f, 0.42f]) b.Beam(new(x, 0, 0.3f), new(x, 1.05f, 0.3f), 0.05f);
        // Two rows of three: pie 4 has column 1 and row 1, so it lies at x 0, z -0.05. Without
        // pies the loop never starts.
        for (int pie = 0; pie < 6 && HasPies; pie++)
        {
            b.Paint = Palette.Cloth("C08A3C").Vary(b.Random, 0.12f);
            using (b.At(new Vector3(-0.27f + pie % 3 * 0.27f, 0.38f, -0.25f + pie / 3 * 0.2f)))
                b.Loft(Outline.Round(10), [new(0.07f, 0), new(0.09f, 0.05f), new(0.03f, 0.08f)], 0.01f);
        }
        using IDisposable slope = b.At(Matrix4x4.CreateRotationX(-0.3f) * Matrix4x4.CreateTranslation(0, 1.02f, 0.2f));
        for (int stripe = 0; stripe < Stripes; stripe++)
        {
            b.Paint = stripe % 2 == 0 ? Palette.Cloth("A8382C") : Palette.Chalk;
            // Whole-number division makes stripe 3 the middle one, so the seven run from -0.42 to
            // 0.42. An even count would sit off centre.
            float x = (stripe - Stripes / 2) * 0.14f;
            b.BlockAt(new(x, 0, 0), new(0.14f, 0.02f, 0.56f), 0.004f);
            b.BlockAt(new(x, -0.04f, -0.28f), new(0.13f, 0.09f, 0.015f), 0.006f);
        }
    }
}
