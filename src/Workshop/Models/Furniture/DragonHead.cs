/*
 * Sets a carved stone head on a low masonry slab. The public Build lays the slab, moves the origin
 * onto it and hands over to the static Build, which melts skull, jaws and neck into one solid and
 * then adds horns, teeth and eyes on both sides. The static one takes paint and step from its
 * caller, and leaves b.Paint changed when it returns.
 */
namespace Rendmark.Workshop;

/// <summary>The stone head of a dragon, its mouth open.</summary>
public sealed class DragonHead : Model
{
    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Masonry;
        b.BlockAt(new(0, 0.06f, 0.05f), new(0.66f, 0.12f, 0.66f), 0.03f, 0.006f);
        using (b.At(new Vector3(0, 0.1f, 0.05f))) Build(b, Palette.Sandstone.Towards(Palette.Brass, 0.35f), 0.022f);
    }

    /// <summary>About 0.7 high; it looks along -z.</summary>
    internal static void Build(MeshBuilder b, Paint paint, float step)
    {
        Solid head = Solid.Melt(0.05f,
            Solid.Ellipsoid(new(0, 0.36f, 0.06f), new(0.2f, 0.19f, 0.22f)),
            Solid.Block(new(0, 0.33f, -0.2f), new(0.115f, 0.06f, 0.2f), 0.05f, new(-8, 0, 0)),
            Solid.Ellipsoid(new(-0.07f, 0.37f, -0.36f), new(0.045f, 0.04f, 0.05f)),
            Solid.Ellipsoid(new(0.07f, 0.37f, -0.36f), new(0.045f, 0.04f, 0.05f)),
            Solid.Block(new(0, 0.16f, -0.13f), new(0.1f, 0.035f, 0.2f), 0.03f, new(18, 0, 0)),
            Solid.Limb(new(-0.13f, 0.45f, -0.06f), new(-0.04f, 0.43f, -0.14f), 0.045f, 0.03f),
            Solid.Limb(new(0.13f, 0.45f, -0.06f), new(0.04f, 0.43f, -0.14f), 0.045f, 0.03f),
            Solid.Limb(new(0, 0.25f, 0.14f), new(0, 0.05f, 0.2f), 0.18f, 0.2f));
        b.Carve(head, paint, step);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Paint = Palette.Bone;
            b.Tube([new(side * 0.13f, 0.48f, 0.08f), new(side * 0.24f, 0.6f, 0.2f), new(side * 0.27f, 0.72f, 0.34f),
                new(side * 0.22f, 0.8f, 0.44f)], [0.05f, 0.04f, 0.024f, 0.004f], 7);
            // Four teeth a side hang from y 0.285 down to points at 0.21. They follow the snout as
            // it narrows: z runs from -0.12 to -0.33 while x shrinks from 0.085 to 0.073.
            for (int i = 0; i < 4; i++)
                using (b.Along(new(side * (0.085f - i * 0.004f), 0.285f, -0.12f - i * 0.07f), -Vector3.UnitY))
                    b.Loft(Outline.Round(5), [new(0.016f, 0), new(0.001f, 0.075f)], isSmooth: true);
            // The eye's radius is as small as 0.016, less than the step of 0.022 that Build passes
            // for the head, so it is carved with a finer one.
            b.Carve(Solid.Ellipsoid(new(side * 0.105f, 0.415f, -0.115f), new(0.022f, 0.016f, 0.02f)),
                new Paint("FFC24A", Grain.Cloth, 0) { Glow = 0.6f }, 0.008f);
        }
    }
}
