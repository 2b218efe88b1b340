/*
 * Sets a door, a window and a chimney on a plain block and builds the roof from six shrinking
 * slabs.
 */
namespace Rendmark.Workshop;

/// <summary>A small whitewashed house under thatch, for the edge of a board.</summary>
public sealed class Cottage : Model
{
    private static readonly Paint Thatch = new("8C7038", Grain.Wood, 0.8f, 0.4f);

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Chalk.Vary(b.Random);
        b.Block(new(-0.55f, 0, -0.33f), new(0.55f, 0.56f, 0.33f));
        b.Paint = Palette.Teal;
        b.BlockAt(new(-0.22f, 0.19f, -0.33f), new(0.2f, 0.38f, 0.04f), 0.01f);
        b.Paint = Palette.Lamplight;
        b.BlockAt(new(0.22f, 0.27f, -0.33f), new(0.18f, 0.16f, 0.03f), 0.005f);
        // Slabs are 0.11 high but only 0.08 apart, so they overlap. The first overhangs the front
        // and back walls by 0.09 and starts below their top at 0.56, which closes the eaves.
        for (int course = 0; course < 6; course++)
        {
            b.Paint = Thatch.Vary(b.Random, 0.1f);
            float half = 0.42f - course * 0.07f, y = 0.52f + course * 0.08f;
            b.Block(new(-0.64f + course * 0.025f, y, -half), new(0.64f - course * 0.025f, y + 0.11f, half), 0.045f, 0.012f, 3);
        }
        b.Paint = Palette.Brick;
        // Reaches from 0.83 to 1.17, rooted in the thatch, whose top is at 1.03.
        b.BlockAt(new(0.34f, 1, 0.05f), new(0.15f, 0.34f, 0.15f), 0.015f);
    }
}
