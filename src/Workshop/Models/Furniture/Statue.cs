/*
 * Stacks two plinth blocks and carves a robed figure on them as a single solid. The figure starts
 * at y 0.28, just under the plinth's top at 0.285, so no gap shows at its hem.
 */
namespace Rendmark.Workshop;

/// <summary>A worn stone figure on a plinth, its hood over its face.</summary>
public sealed class Statue : Model
{
    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Masonry;
        b.BlockAt(new(0, 0.06f, 0), new(0.58f, 0.12f, 0.58f), 0.03f, 0.006f);
        b.BlockAt(new(0, 0.2f, 0), new(0.44f, 0.17f, 0.44f), 0.025f, 0.005f);
        using IDisposable place = b.At(new Vector3(0, 0.28f, 0));
        // The hollow for the face is cut after the melt, so it goes through hood and robe alike.
        // It leaves a dark hole from the hood's front at z -0.105 back to -0.03.
        b.Carve(Solid.Melt(0.03f,
            Solid.Drape(Vector3.Zero, new(0, 0, -0.02f), [new(0, 0.17f), new(0.3f, 0.13f), new(0.56f, 0.14f), new(0.66f, 0.07f)],
                0.8f, 9, 0.1f),
            Solid.Ellipsoid(new(0, 0.75f, -0.01f), new(0.085f, 0.1f, 0.095f)),
            Solid.Limb(new(-0.13f, 0.55f, 0), new(-0.05f, 0.4f, -0.14f), 0.05f, 0.04f),
            Solid.Limb(new(0.13f, 0.55f, 0), new(0.05f, 0.4f, -0.14f), 0.05f, 0.04f),
            Solid.Ball(new(0, 0.4f, -0.16f), 0.045f))
            .Without(Solid.Ellipsoid(new(0, 0.73f, -0.1f), new(0.055f, 0.075f, 0.07f)), 0.015f),
                Palette.Masonry.Towards(Palette.Moss, 0.12f), 0.02f);
    }
}
