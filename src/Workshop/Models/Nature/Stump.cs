/*
 * Builds an open shell of bark, closes it with a core of pale wood whose top lies 0.001 under the
 * rim, and adds five roots.
 */
namespace Rendmark.Workshop;

/// <summary>What is left of a tree.</summary>
public sealed class Stump : Model
{
    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Bark;
        b.Loft(Outline.Faceted(9, 0.2f), [new(0.21f, -0.02f), new(0.165f, 0.06f), new(0.15f, 0.19f), new(0.138f, 0.205f)], hasLid: false);
        b.Paint = Palette.Pine;
        b.Loft(Outline.Faceted(9, 0.2f), [new(0.14f, 0.19f), new(0.136f, 0.204f)]);
        for (int i = 0; i < 5; i++) Plants.Root(b, i * 1.26f + b.Jitter(0.3f), 0.16f, 0.33f);
    }
}
