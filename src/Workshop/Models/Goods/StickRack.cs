namespace Rendmark.Workshop;

/// <summary>Hazel rods hung up to season, on a frame that runs along x from the origin.</summary>
public sealed class StickRack : Model
{
    public float Length = 2;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Walnut;
        foreach (float x in (ReadOnlySpan<float>)[0, Length]) b.Beam(new(x, 0, 0), new(x, 1.05f, 0), 0.07f);
        b.Beam(new(0, 1, 0), new(Length, 1, 0), 0.06f);
        for (float x = 0.12f; x < Length - 0.06f; x += 0.11f)
        {
            b.Paint = b.Chance(0.6f) ? Palette.Bone : Palette.Ochre;
            b.Rod(new(x, 0.98f, -0.04f), new(x + b.Jitter(0.03f), 0.42f + b.Jitter(0.14f), -0.04f), 0.026f, 5);
        }
    }
}
