/*
 * Places three sacks, each melted from a body, a shoulder and a neck into one solid, with a string
 * around the neck.
 */
namespace Rendmark.Workshop;

/// <summary>A few tied sacks that lean on each other.</summary>
public sealed class Sacks : Model
{
    public override void Build(MeshBuilder b)
    {
        (Vector3 Place, float Lean)[] sacks = [(new(-0.13f, 0, 0.05f), 8), (new(0.14f, 0, 0.08f), -10), (new(0.02f, 0, -0.14f), 3)];
        // Lean is in degrees towards +x, hence the minus sign. The left sack has 8 and the right
        // one -10, so they tip towards each other.
        foreach ((Vector3 place, float lean) in sacks)
            using (b.At(Matrix4x4.CreateRotationZ(-lean * MathF.PI / 180) * Matrix4x4.CreateTranslation(place)))
            {
                b.Carve(Solid.Melt(0.04f, Solid.Ellipsoid(new(0, 0.12f, 0), new(0.13f, 0.14f, 0.11f)),
                    Solid.Ellipsoid(new(0, 0.24f, 0), new(0.09f, 0.08f, 0.08f)),
                    Solid.Limb(new(0, 0.3f, 0), new(0.01f, 0.38f, 0), 0.025f, 0.055f)),
                        Palette.Rope.Towards(Palette.Parchment, 0.4f).Vary(b.Random, 0.1f) with { Grain = Grain.Cloth }, 0.022f);
                b.Paint = Palette.Leather;
                b.Ring(new(0, 0.315f, 0), 0.033f, 0.008f, Vector3.UnitY, 9);
            }
    }
}
