/*
 * Heaps three balls of leaves near the origin; Size scales their places and extents but not their
 * count of 46, so a larger bush looks thinner.
 */
namespace Rendmark.Workshop;

/// <summary>A low bush.</summary>
public sealed class Bush : Model
{
    public float Size = 1;

    public override void Build(MeshBuilder b)
    {
        Paint low = new("3A4E34", Grain.Earth, 0.25f) { Thin = 0.6f }, high = new("76884A", Grain.Earth, 0.25f) { Thin = 0.6f };
        for (int i = 0; i < 3; i++)
            b.LeafBall(new Vector3(b.Jitter(0.14f), 0.1f, b.Jitter(0.14f)) * Size, new Vector3(0.17f, 0.14f, 0.17f) * Size, 46,
                0.055f, low, high);
    }
}
