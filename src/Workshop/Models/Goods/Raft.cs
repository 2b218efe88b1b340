namespace Rendmark.Workshop;

/// <summary>A ferry of logs with a rail, and a post for the rope that it runs on.</summary>
public sealed class Raft : Model
{
    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        for (int log = -3; log <= 3; log++)
        {
            b.Paint = Palette.Pine.Vary(b.Random, 0.16f);
            b.Rod(new(-0.46f + b.Jitter(0.03f), 0, log * 0.13f), new(0.46f + b.Jitter(0.03f), 0, log * 0.13f), 0.07f);
        }
        b.Paint = Palette.Oxblood;
        foreach (float x in (ReadOnlySpan<float>)[-0.34f, 0.34f]) b.Beam(new(x, 0, 0.42f), new(x, 0.62f, 0.42f), 0.06f);
        b.Beam(new(-0.38f, 0.3f, 0.42f), new(0.38f, 0.3f, 0.42f), 0.05f);
    }
}
