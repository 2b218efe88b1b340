/*
 * Sets two varied stones to the left and right of a faceted bowl, fills the bowl with a glossy red
 * disc and lets three strands run over its front.
 */
namespace Rendmark.Workshop;

/// <summary>A bowl of something red between two standing stones.</summary>
public sealed class BloodShrine : Model
{
    public override void Build(MeshBuilder b)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Paint = Palette.DarkStone.Vary(b.Random, 0.1f);
            b.Rock(new(side * 0.3f, 0.38f, 0.08f), new(0.11f, 0.44f, 0.13f), 12, 26, 3, 0.1f);
        }
        b.Paint = Palette.DarkStone;
        // The profile turns inwards and down after the rim; without a lid, the bowl stays open.
        b.Loft(Outline.Faceted(8),
            [new(0.17f, 0), new(0.17f, 0.05f), new(0.1f, 0.1f), new(0.09f, 0.26f), new(0.2f, 0.36f), new(0.22f, 0.42f),
            new(0.19f, 0.42f), new(0.17f, 0.38f)], hasLid: false);
        b.Paint = new Paint("9C1F1C", Grain.Cloth, 0.1f) { Gloss = 0.95f, Glow = 0.12f };
        // Its surface at 0.395 stays below the rim at 0.42.
        b.Loft(Outline.Round(14), [new(0.18f, 0.36f), new(0.185f, 0.395f)]);
        for (int i = 0; i < 3; i++)
            b.Tube([new(-0.1f + i * 0.1f, 0.41f, -0.17f), new(-0.1f + i * 0.1f, 0.33f - i % 2 * 0.06f, -0.205f)], [0.014f, 0.02f], 6);
    }
}
