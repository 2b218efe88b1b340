namespace Rendmark.Workshop;

/// <summary>A brass cone on a long stick, which leans on a stand and waits for the end of the evening.</summary>
public sealed class Snuffer : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 0.9f;
        b.Paint = Palette.Walnut;
        b.Loft(Outline.Round(12), [new(0.13f, 0), new(0.11f, 0.03f), new(0.03f, 0.06f), new(0.025f, 0.3f)], 0.01f);
        b.Paint = Palette.Oak;
        b.Rod(new(-0.12f, 0.02f, -0.05f), new(0.1f, 0.72f, 0.02f), 0.016f);
        b.Paint = Palette.Brass with { Glow = 0.12f };
        using (b.Along(new Vector3(0.1f, 0.78f, 0.02f), new Vector3(0.5f, -0.85f, 0)))
            b.Loft(Outline.Round(12), [new(0.012f, 0), new(0.075f, 0.15f), new(0.085f, 0.155f)], 0.006f);
    }
}
