/*
 * Stacks two stones, a splayed four-legged stand, a hopper and its heap of grain.
 */
namespace Rendmark.Workshop;

/// <summary>A pair of millstones below their hopper.</summary>
public sealed class Millstones : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Chalk;
        // One profile makes both stones; the step in to 0.36 is the groove between them.
        b.Loft(Outline.Round(18), [new(0.43f, 0), new(0.43f, 0.12f), new(0.36f, 0.125f), new(0.39f, 0.14f), new(0.39f, 0.26f)], 0.02f);
        b.Paint = Palette.Oak;
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) b.Beam(new(x * 0.36f, 0, z * 0.36f), new(x * 0.17f, 0.66f, z * 0.17f), 0.045f);
        b.Paint = Palette.Pine;
        b.Loft(Outline.Round(8), [new(0.05f, 0.33f), new(0.3f, 0.74f), new(0.27f, 0.75f), new(0.25f, 0.7f)], 0.015f);
        b.Paint = new("C89A40", Grain.Earth);
        // Starts on the hopper's inner edge, radius 0.25 at height 0.7, so no gap shows.
        b.Loft(Outline.Round(10), [new(0.25f, 0.7f), new(0.03f, 0.82f)], isSmooth: true);
    }
}
