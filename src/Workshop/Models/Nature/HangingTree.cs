/*
 * Builds a tree in one pass: a trunk that ends at a fork, six roots, seven boughs that all start
 * from that fork, and last the optional rag. Bough arches one branch, hangs four sticks from it
 * through Hang, and adds leaves only when Leaves holds a colour. The builder keeps its current
 * paint between calls, so a part that needs another colour must set it before it draws.
 */
namespace Rendmark.Workshop;

/// <summary>A spreading tree hung with half sticks, with a rag round its trunk. Without a colour for its leaves it is bare.</summary>
public sealed class HangingTree : Model
{
    private const int Boughs = 7;

    private static readonly Paint Stick = Palette.Cloth("E8D4A0") with { Glow = 0.1f };

    public string Leaves = "";
    public string Rag = "";

    public override void Build(MeshBuilder b)
    {
        var fork = new Vector3(0.03f, 0.85f, 0);
        b.Paint = Palette.Bark;
        b.Tube([new(0, -0.04f, 0), new(0, 0.15f, 0), new(0.03f, 0.5f, 0), fork], [0.22f, 0.14f, 0.11f, 0.1f], 9);
        // Plants.Root sets no paint of its own, so the roots take the bark set for the trunk.
        for (int i = 0; i < 6; i++) Plants.Root(b, i * 1.05f, 0.16f, 0.38f);
        for (int i = 0; i < Boughs; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Boughs + b.Jitter(0.2f));
            // The ring of tips is flattened, 0.62 along x but 0.36 along z, and shifted 0.1
            // towards +z, where the tips also sit up to 0.12 higher before jitter.
            Bough(b, fork, new Vector3(cos * 0.62f, 1.35f + sin * 0.12f + b.Jitter(0.08f), sin * 0.36f + 0.1f));
        }
        // Without a rag the build ends here, so a part added below would be missing from such
        // trees.
        if (Rag == "") return;
        b.Paint = Palette.Cloth(Rag) with { Glow = 0.3f };
        b.Tube([new(0, 0.16f, 0), new(0.02f, 0.42f, 0)], [0.17f, 0.15f], 9);
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
            b.Tube([new(0, 0.32f, -0.15f), new(side * 0.16f, 0.2f, -0.27f), new(side * 0.26f, 0.04f, -0.38f)], [0.04f, 0.075f, 0.03f], 5);
    }

    /// <summary>A half stick on its string.</summary>
    internal static void Hang(MeshBuilder b, Vector3 knot, float drop)
    {
        Vector3 top = knot - Vector3.UnitY * drop;
        b.Paint = Palette.Bark;
        b.Tube([knot, top], [0.005f], 3);
        b.Paint = Stick.Vary(b.Random, 0.2f);
        b.Tube([top, top + new Vector3(b.Jitter(0.03f), -0.22f, 0)], [0.02f], 4);
    }

    private void Bough(MeshBuilder b, Vector3 fork, Vector3 tip)
    {
        // The midpoint is lifted by 0.1, which makes the bough arch instead of running straight.
        Vector3 elbow = (fork + tip) / 2 + new Vector3(0, 0.1f, 0);
        b.Paint = Palette.Bark;
        b.Tube([fork, elbow, tip], [0.07f, 0.04f, 0.018f], 6);
        for (int twig = 0; twig < 2; twig++) b.Tube([elbow, elbow + Vector3.UnitY * 0.3f + b.JitterVector(0.2f)], [0.025f, 0.008f], 4);
        // Dividing by 3 puts the four sticks at 0, 1/3, 2/3 and 1 of the way, so both elbow and
        // tip carry one.
        for (int i = 0; i < 4; i++) Hang(b, Vector3.Lerp(elbow, tip, i / 3f), 0.25f + b.Jitter(0.14f));
        if (Leaves == "") return;
        var leaf = new Paint(Leaves, Grain.Earth, 0.3f) { Thin = 0.5f };
        b.LeafBall((elbow + tip) / 2 + new Vector3(0, 0.14f, 0), new Vector3(0.3f, 0.17f, 0.24f), 80, 0.085f,
            leaf.Towards(Palette.Bark, 0.5f), leaf);
    }
}
