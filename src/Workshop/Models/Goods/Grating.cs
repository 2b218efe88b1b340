namespace Rendmark.Workshop;

/// <summary>Iron bars across a channel that runs towards the players, with the weed that they have caught.</summary>
public sealed class Grating : Model
{
    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Iron;
        for (int i = -3; i <= 3; i++) b.Rod(new(i * 0.12f, -0.1f, 0.3f), new(i * 0.12f, 0.42f, 0), 0.018f, 6);
        b.Paint = Palette.Oak;
        b.Beam(new(-0.48f, 0.42f, 0), new(0.48f, 0.42f, 0), 0.07f);
        foreach (float x in (ReadOnlySpan<float>)[-0.44f, 0.44f]) b.Beam(new(x, -0.1f, 0), new(x, 0.48f, 0), 0.08f);
        for (int i = -1; i <= 1; i++)
            b.LeafBall(new(i * 0.24f, 0.04f, 0.2f), new(0.16f, 0.1f, 0.14f), 30, 0.06f, Palette.Moss, Palette.Grass);
    }
}
