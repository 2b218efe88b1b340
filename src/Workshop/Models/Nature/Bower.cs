/*
 * Bends one row of eleven points into an arch, then hangs everything on it: three strands that
 * each stray from it a little, a flower at each point and, if HasPosy, a rope with a ball of
 * leaves.
 */
namespace Rendmark.Workshop;

/// <summary>An arch of thorn, trained to hold one posy.</summary>
public sealed class Bower : Model
{
    public bool HasPosy;

    public override void Build(MeshBuilder b)
    {
        // The root makes the sides steep: at i = 1 the sine 0.31 becomes 0.56, a height of 0.64
        // instead of 0.36. Abs guards the last point, where rounding can push the sine just below
        // 0 and the root would be NaN.
        Vector3[] arch = [.. Enumerable.Range(0, 11).Select(i => MathF.SinCos(i * MathF.PI / 10))
            .Select(turn => new Vector3(turn.Cos * 0.42f, MathF.Sqrt(MathF.Abs(turn.Sin)) * 1.15f, 0.1f))];
        b.Paint = Palette.Bark;
        for (int strand = 0; strand < 3; strand++) b.Tube([.. arch.Select(point => point + b.JitterVector(0.04f))], [0.025f], 5);
        foreach (Vector3 point in arch) Hedgerow.Flower(b, point, new Vector3(0.09f), 10, 3, Hedgerow.Blossom);
        if (!HasPosy) return;
        b.Paint = Palette.Rope;
        // Point 5 of 0 to 10 is the crown, at height 1.15.
        b.Rod(arch[5], new(0, 0.45f, 0.1f), 0.014f, 5);
        b.LeafBall(new Vector3(0, 0.66f, 0.08f), new Vector3(0.17f, 0.14f, 0.15f), 60, 0.05f,
            Palette.Cloth("6C58B8") with { Glow = 0.2f }, Palette.Cloth("F0C850") with { Glow = 0.3f });
    }
}
