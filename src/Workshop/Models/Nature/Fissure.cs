namespace Rendmark.Workshop;

/// <summary>A fresh crack that climbs a face of rock and forks. The rock stands behind it.</summary>
public sealed class Fissure : Model
{
    private const int Bends = 6;

    public float Height = 1;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Shadow;
        Vector3 from = Vector3.Zero;
        for (int i = 1; i <= Bends; i++)
        {
            var to = new Vector3((i % 2 - 0.5f) * 0.16f + b.Jitter(0.07f), Height * i / Bends, 0);
            b.Beam(from, to, 0.09f - 0.009f * i, 0.004f);
            // Forks of one length would look like limbs.
            float side = i % 4 == 0 ? 0.12f : -0.12f;
            if (i % 2 == 0 && i < Bends) b.Beam(to, to + new Vector3(side + b.Jitter(0.08f), 0.2f, 0), 0.03f, 0.004f);
            from = to;
        }
    }
}
