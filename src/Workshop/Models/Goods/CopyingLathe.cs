/*
 * Builds a bench on six splayed legs with a spoked wheel at its left end and, from a post at x
 * 0.5, two jointed brass arms. The arms and the two sticks below them mirror each other about that
 * post, so moving it means shifting the 0.5 in the arms and the ends of both sticks.
 */
namespace Rendmark.Workshop;

/// <summary>A treadle lathe, three cells long, whose brass arms feel along one stick and cut another to fit it.</summary>
public sealed class CopyingLathe : Model
{
    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Teal;
        // The legs lean inwards: their feet stand at z 0.28 and their tops at 0.168, under the
        // bench.
        foreach (float x in (ReadOnlySpan<float>)[-0.35f, 0.5f, 1.3f])
            foreach (float z in (ReadOnlySpan<float>)[-0.28f, 0.28f]) b.Beam(new(x, 0, z), new(x, 0.5f, z * 0.6f), 0.08f);
        b.Beam(new(-0.85f, 0, 0.1f), new(-0.85f, 0.75f, 0.1f), 0.1f);
        b.Beam(new(0.5f, 0.5f, 0.22f), new(0.5f, 1.35f, 0.22f), 0.08f);
        b.Paint = Palette.Oak;
        b.BlockAt(new(0.48f, 0.53f, 0), new(1.85f, 0.09f, 0.56f));
        // The hub lies in front of the post at z 0.1 and just below its top at 0.75, so the post
        // seems to carry it.
        BuildWheel(b, new(-0.85f, 0.72f, -0.05f));
        b.Paint = Palette.Brass;
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            Vector3 elbow = new(0.5f + side * 0.62f, 1.08f, 0);
            b.Rod(new(0.5f, 1.35f, 0.2f), elbow, 0.03f);
            // The arm ends at height 0.68, slightly inside the stick, whose top is at 0.69, so
            // that it visibly touches.
            b.Rod(elbow, new(0.5f + side * 0.42f, 0.68f, -0.1f), 0.024f);
            b.Ring(elbow, 0.06f, 0.022f, Vector3.UnitZ);
        }
        b.Paint = Palette.Bark;
        b.Rod(new(-0.3f, 0.64f, -0.1f), new(0.4f, 0.64f, -0.1f), 0.05f);
        b.Paint = Palette.Bone;
        b.Rod(new(0.6f, 0.64f, -0.1f), new(1.3f, 0.64f, -0.1f), 0.05f);
    }

    private static void BuildWheel(MeshBuilder b, Vector3 hub)
    {
        b.Paint = Palette.Oxblood;
        b.Ring(hub, 0.6f, 0.06f, Vector3.UnitZ, 22);
        b.Paint = Palette.Brass;
        for (int i = 0; i < 4; i++)
        {
            // A rod runs through the hub to both sides, so four of them make eight spokes. At 0.58
            // they end inside the rim of radius 0.6.
            Vector3 spoke = new Vector3(MathF.Cos(i * MathF.PI / 4), MathF.Sin(i * MathF.PI / 4), 0) * 0.58f;
            b.Rod(hub - spoke, hub + spoke, 0.022f);
        }
    }
}
