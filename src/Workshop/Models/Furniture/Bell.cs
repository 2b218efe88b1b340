/*
 * Builds two pairs of legs that meet under a crossbeam, then hangs the bell, its clapper and a
 * rope between them. All heights are fixed, so moving the beam means moving the bell too.
 */
namespace Rendmark.Workshop;

/// <summary>A bronze bell in a timber frame.</summary>
public sealed class Bell : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Oak;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Beam(new(side * 0.36f, 0, -0.16f), new(side * 0.3f, 0.94f, 0), 0.07f);
            b.Beam(new(side * 0.36f, 0, 0.16f), new(side * 0.3f, 0.94f, 0), 0.07f);
        }
        b.Beam(new(-0.42f, 0.95f, 0), new(0.42f, 0.95f, 0), 0.09f);
        b.Paint = Palette.Brass;
        using (b.At(new Vector3(0, 0.42f, 0)))
            b.Loft(Outline.Round(22),
                [new(0.2f, 0.04f), new(0.235f, 0), new(0.225f, 0.03f), new(0.165f, 0.16f), new(0.14f, 0.32f), new(0.09f, 0.4f),
                new(0.03f, 0.42f), new(0.03f, 0.5f)],
                0.02f, isSmooth: true);
        b.Paint = Palette.Iron;
        b.Rod(new(0, 0.6f, 0), new(0.03f, 0.38f, 0), 0.012f, 6);
        // Hangs below the mouth at 0.42, so it can be seen.
        b.Rock(new(0.03f, 0.36f, 0), new(0.035f, 0.035f, 0.035f), 8, 6, 1, 0);
        b.Paint = Palette.Rope;
        b.Tube([new(0.2f, 0.92f, -0.05f), new(0.22f, 0.5f, -0.08f), new(0.2f, 0.12f, -0.07f)], [0.01f], 5);
    }
}
