/*
 * Carves the head as one blended solid on a masonry block that reaches down to -1.2, then adds
 * mouth, eyes and brows as separate shapes, since each has a paint of its own. The face looks
 * towards negative z.
 */
namespace Rendmark.Workshop;

/// <summary>The face of the Elder Bridge on its pier, which reaches down a level: lit eyes, and moss for eyebrows.</summary>
public sealed class ElderFace : Model
{
    public override void Build(MeshBuilder b)
    {
        Paint stone = Palette.Limestone.Towards(Palette.Moss, 0.15f);
        b.Paint = Palette.Masonry;
        b.Block(new(-0.8f, -1.2f, -0.45f), new(0.8f, 0.12f, 0.5f), 0.05f);
        // The parts are melted together before the two eye sockets are cut, so the hollows go
        // through the finished blend and not just one part.
        b.Carve(Solid.Melt(0.07f,
                Solid.Block(new(0, 0.9f, 0.05f), new(0.66f, 0.82f, 0.4f), 0.22f),
                Solid.Limb(new(0, 1.2f, -0.36f), new(0, 0.76f, -0.5f), 0.08f, 0.15f),
                Solid.Limb(new(-0.26f, 0.42f, -0.36f), new(0.26f, 0.42f, -0.36f), 0.13f, 0.13f),
                Solid.Ellipsoid(new(-0.7f, 0.95f, 0), new(0.11f, 0.26f, 0.14f)),
                Solid.Ellipsoid(new(0.7f, 0.95f, 0), new(0.11f, 0.26f, 0.14f)))
            .Without(Solid.Ellipsoid(new(-0.32f, 1.06f, -0.42f), new(0.2f, 0.14f, 0.16f)), 0.03f)
            .Without(Solid.Ellipsoid(new(0.32f, 1.06f, -0.42f), new(0.2f, 0.14f, 0.16f)), 0.03f), stone, 0.035f);
        b.Paint = Palette.Shadow;
        b.BlockAt(new(0, 0.44f, -0.47f), new(0.56f, 0.06f, 0.1f), 0.02f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The eyeballs sit at z = -0.31, behind the socket centres at -0.42, and so look
            // sunken.
            b.Carve(Solid.Ball(new(side * 0.32f, 1.04f, -0.31f), 0.09f), Palette.Lamplight, 0.02f);
            b.Carve(Solid.Limb(new(side * 0.14f, 1.36f, -0.34f), new(side * 0.54f, 1.3f, -0.3f), 0.08f, 0.06f), Palette.Moss, 0.03f);
        }
    }
}
