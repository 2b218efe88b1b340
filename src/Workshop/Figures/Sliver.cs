/*
 * Carves a thin figure without a Body: a lower and an upper limb that meet at the chest with the
 * same radius, then wings and eyes placed from that point. Of the pose it reads Look, which turns
 * the whole figure, and Lean, which bends it.
 */
namespace Rendmark.Workshop;

/// <summary>What is left in the air when a stick is split: a blade of pale wood on its point, with two splinters for wings.</summary>
internal sealed class Sliver : Character
{
    private static readonly Paint Sapwood = new("E8D49A", Grain.Cloth, 0.3f, 0.5f) { Thin = 0.6f, Glow = 0.15f };
    private static readonly Paint Bark = new("7A5A34", Grain.Cloth, 0.2f, 0.6f);

    public override Pose[] Poses { get; } = [new() { Look = -10 }, new() { Look = 18, Lean = new(0.06f, -0.03f) }];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        using IDisposable place = b.At(Vector3.Zero, pose.Look);
        // The foot stays where it is, the chest moves by Lean and the tip by twice as much: Lean.X
        // = 0.06 puts them at 0.11 and 0.29.
        Vector3 chest = new(0.05f + pose.Lean.X, 0.56f, pose.Lean.Y), tip = new(0.17f + pose.Lean.X * 2, 1.05f, pose.Lean.Y * 2);
        b.Carve(Solid.Melt(0.03f, Solid.Limb(new(-0.1f, 0.01f, 0), chest, 0.012f, 0.105f), Solid.Limb(chest, tip, 0.105f, 0.008f)),
            Sapwood, 0.015f);
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            Vector3 shoulder = chest + new Vector3(side * 0.07f, -0.03f, 0.05f);
            // Three splinters a side, shorter as they go down: they rise by 0.3, rise by 0.1 and
            // fall by 0.1.
            for (int i = 0; i < 3; i++)
                b.Carve(Solid.Limb(shoulder, shoulder + new Vector3(side * (0.32f - i * 0.05f), 0.3f - i * 0.2f, 0.08f), 0.034f, 0.005f),
                    i == 0 ? Sapwood : Bark, 0.012f);
            b.Carve(Solid.Ellipsoid(chest + new Vector3(side * 0.04f + 0.01f, 0.05f, -0.088f), new(0.017f, 0.04f, 0.02f)),
                Palette.Shadow, 0.008f);
        }
    }
}
