/*
 * Builds the bed from five blocks, with the pillow and the higher board at positive z. Both boards
 * reach the ground, while the frame between them starts at 0.09.
 */
namespace Rendmark.Workshop;

/// <summary>A made bed along z.</summary>
public sealed class Bed : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Walnut;
        b.BlockAt(new(0, 0.14f, 0), new(0.6f, 0.1f, 0.92f), 0.012f);
        b.BlockAt(new(0, 0.25f, 0.47f), new(0.64f, 0.5f, 0.05f), 0.018f);
        b.BlockAt(new(0, 0.17f, -0.47f), new(0.64f, 0.34f, 0.05f), 0.018f);
        b.Paint = Palette.Cloth("7E8C94");
        // Sinks slightly into the frame and overlaps the pillow's near edge.
        b.BlockAt(new(0, 0.225f, -0.08f), new(0.59f, 0.1f, 0.72f), 0.035f, 0.01f, 4);
        b.Paint = Palette.Cloth("B9B09A");
        b.BlockAt(new(0, 0.25f, 0.33f), new(0.4f, 0.09f, 0.19f), 0.035f, 0.01f, 2);
    }
}
