/*
 * Carries a braced arm from a corner post out over the origin, where the pulley hangs above a pile
 * of sacks.
 */
namespace Rendmark.Workshop;

/// <summary>A post with a pulley, which lifts sacks to the level above.</summary>
public sealed class SackHoist : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Oak;
        b.Beam(new(0.38f, 0, 0.36f), new(0.38f, 1.6f, 0.36f), 0.09f);
        b.Beam(new(0.44f, 1.55f, 0.42f), new(-0.04f, 1.55f, -0.04f), 0.08f);
        b.Beam(new(0.38f, 1.2f, 0.36f), new(0.12f, 1.55f, 0.1f), 0.05f);
        b.Paint = Palette.Iron;
        b.Ring(new(0, 1.42f, 0), 0.07f, 0.025f, Vector3.UnitZ);
        b.Paint = Palette.Rope;
        // The ropes spread from 0.08 to 0.128 on either side and end near the height of the sacks'
        // necks.
        foreach (float x in (ReadOnlySpan<float>)[-0.08f, 0.08f]) b.Rod(new(x, 1.42f, 0), new(x * 1.6f, 0.36f, 0.05f), 0.014f, 5);
        new Sacks().Build(b);
    }
}
