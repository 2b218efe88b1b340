/*
 * Scatters lumps of coal over a jittered grid, with blocks beneath to close the gaps. The height
 * of the heap rises from front to back and falls off towards both ends.
 */
namespace Rendmark.Workshop;

/// <summary>A long heap of coal along x, higher at the back.</summary>
public sealed class CoalHeap : Model
{
    public float Length = 2;
    public float Depth = 0.6f;
    public float Height = 0.5f;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        // Both counts are divisors below, so Length and Depth must be at least 0.12. A length of 2
        // gives 16 steps and thus 17 lumps in a row.
        int across = (int)(Length / 0.12f), deep = (int)(Depth / 0.12f);
        for (int row = 0; row <= deep; row++)
            for (int i = 0; i <= across; i++)
            {
                float x = Length * (i / (float)across - 0.5f) + b.Jitter(0.05f), z = Depth * (row / (float)deep - 0.5f) + b.Jitter(0.05f);
                // This is 0.1 at the very end and reaches 1 about 0.41 further in.
                float end = MathF.Min(1, (Length / 2 - MathF.Abs(x)) * 2.2f + 0.1f);
                // Jitter can push z past the front edge, where the square root would have no value
                // without the clamp.
                float rise = Height * end * MathF.Sqrt(Math.Clamp((z + Depth / 2) / Depth, 0, 1))
                    * (0.75f + 0.35f * Noise.Value(x * 2.3f + Seed, z * 2));
                float size = 0.085f + 0.05f * b.Random.NextSingle();
                b.Paint = Palette.Coal.Vary(b.Random, 0.3f);
                b.Rock(new Vector3(x, rise - size * 0.4f, z), new Vector3(size, size * 0.85f, size * 0.95f), 9, 26, 1);
                // A core, so that nothing shows between the pieces.
                if (rise > 0.16f) b.BlockAt(new Vector3(x, rise / 2 - 0.05f, z), new Vector3(0.17f, rise - 0.06f, 0.17f), 0.02f,
                    sides: Sides.NoBottom);
            }
    }
}
