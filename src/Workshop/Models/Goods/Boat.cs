/*
 * Builds a hollow hull as a carved solid, then adds floor boards, three benches, a pole and a coil
 * of rope. Hull gives the shape for both the outside and the hollow, and the parts along x are
 * placed in proportion to Length.
 */
namespace Rendmark.Workshop;

/// <summary>A flat-bottomed boat along x, with its pole in it. It floats at height 0.</summary>
public sealed class Boat : Model
{
    public float Length = 1.7f;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        float half = Length / 2;
        Solid hull = Hull(half, 0.27f, 0.17f);
        // The smaller hull taken out leaves a wall of 0.045 at the sides and 0.035 below. The
        // block then cuts the top off, which opens the boat.
        b.Carve(hull.Without(Hull(half - 0.045f, 0.225f, 0.135f),
            0.01f).Within(Solid.Block(new(0, -0.1f, 0), new(half + 0.1f, 0.2f, 0.4f), 0.01f)),
            Palette.Teal.Towards(Palette.Oak, 0.3f) with { Grain = Grain.Wood, Contrast = 0.5f }, 0.022f, isThin: true);
        b.Paint = Palette.WetWood;
        b.BlockAt(new(0, 0.012f, 0), new(Length * 0.72f, 0.02f, 0.3f), 0.006f, top: 4);
        b.Paint = Palette.Pine;
        // Here x is a fraction of the half length, and the square root narrows a bench towards the
        // ends: at 0.5 it is 0.398 wide. Values must stay between -1 and 1.
        foreach (float x in (ReadOnlySpan<float>)[-0.42f, 0.05f, 0.5f])
            b.BlockAt(new(x * half, 0.05f, 0), new(0.14f, 0.024f, 0.46f * MathF.Sqrt(1 - x * x)), 0.007f);
        b.Rod(new(-half * 0.85f, 0.115f, 0.06f), new(half * 0.95f, 0.13f, -0.07f), 0.014f, 6);
        b.Paint = Palette.Rope;
        for (int i = 0; i < 3; i++) b.Ring(new(half * 0.72f, -0.01f + i * 0.017f, 0.01f), 0.06f - i * 0.006f, 0.01f, Vector3.UnitY, 11);
    }

    /// <summary>Pointed at both ends, where it also rises.</summary>
    private static Solid Hull(float half, float wide, float deep) => new(point =>
    {
        // The sheer grows with the square of the distance from the middle: 0.0175 half way, 0.07
        // at the tip. With the fixed lift of 0.03 that makes the 0.1 added to the top of the box.
        float part = Math.Clamp(MathF.Abs(point.X) / half, 0, 1), sheer = 0.07f * part * part;
        // The sample point is bent instead of the shape: lowering y raises the hull, and adding to
        // z narrows it.
        var p = new Vector3(point.X, point.Y - sheer - 0.03f, MathF.Abs(point.Z) + wide * 0.55f * part * part * part);
        return Solid.Ellipsoid(Vector3.Zero, new(half, deep, wide)).Distance(p) * 0.8f;
    }, new Box(new(-half, -deep, -wide), new(half, deep + 0.1f, wide)));
}
