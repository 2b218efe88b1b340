/*
 * Build lays the slats and then calls BuildSide for each edge, which strings two ropes, hangers
 * with rags, and a pole at either end. Slats, ropes and poles get their places from Along, so they
 * keep to the same span when Size.X changes. Size.Y isn't read here.
 */
namespace Rendmark.Workshop;

/// <summary>Slats on ropes along x, hung from poles with coloured rags. Its first cell lies at the origin.</summary>
public sealed class RopeBridge : Model
{
    private const float Half = 0.4f, Sag = 0.16f, Pole = 1.15f;

    private static readonly string[] Rags = ["A8382C", "D0A03C", "3C8078", "C8C0A8"];

    /// <summary>Its cells.</summary>
    public Cell Size = new(4, 1);

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        for (int i = 0, slats = Size.X * 5; i < slats; i++)
        {
            // Every fifth slat is dark, so that the cells can be counted.
            b.Paint = (i % 5 == 0 ? Palette.Walnut : Palette.Pine).Vary(b.Random, 0.16f);
            // Slats lie 0.2 apart and are 0.16 wide, which leaves gaps of 0.04. The sag equals
            // that of the lower rope, so that the walkway follows it.
            using (b.At(Along((i + 0.1f) / slats, -0.02f, Sag, 0), b.Jitter(4)))
                b.BlockAt(Vector3.Zero, new(0.16f, 0.035f, 2 * Half + 0.1f + b.Jitter(0.06f)), 0.008f);
        }
        foreach (float z in (ReadOnlySpan<float>)[-Half, Half]) BuildSide(b, z);
    }

    /// <summary>
    /// The term 4 * part * (1 - part) is 0 at both ends and 1 in the middle, so sag is the drop at
    /// mid-span. With four cells, part 0.5 gives x = 1.5 and a height lowered by the full sag. The
    /// -0.5 puts the start at the near edge of the first cell.
    /// </summary>
    private Vector3 Along(float part, float height, float sag, float z) =>
        new(part * Size.X - 0.5f, height - sag * 4 * part * (1 - part), z);

    private void BuildSide(MeshBuilder b, float z)
    {
        const int knots = 12;
        Vector3[] Rope(float height, float sag) => [.. Enumerable.Range(0, knots + 1).Select(i => Along(i / (float)knots, height, sag, z))];
        // The upper rope falls from 0.95 at the poles to 0.27 in the middle. Both ropes have knots
        // at the same parts, so low[i] and high[i] share their x and the hangers stand upright.
        Vector3[] low = Rope(-0.05f, Sag), high = Rope(Pole - 0.2f, 0.68f);
        b.Paint = Palette.Rope;
        b.Tube(low, [0.028f], 6);
        b.Tube(high, [0.028f], 6);
        // The first and last knots are left out, because the poles stand there.
        for (int i = 1; i < knots; i++)
        {
            b.Paint = Palette.Rope;
            b.Rod(low[i], high[i], 0.011f, 4);
            b.Paint = Palette.Cloth(Rags[i % Rags.Length]);
            b.BlockAt(high[i] + new Vector3(0.12f, -0.09f, 0), new(0.12f, 0.17f, 0.012f), 0.003f, 0.012f);
        }
        foreach (int end in (ReadOnlySpan<int>)[0, 1])
        {
            b.Paint = Palette.Bark;
            b.Tube([Along(end, -0.4f, 0, z), Along(end, Pole, 0, z)], [0.075f, 0.05f]);
            b.Paint = Palette.Oxblood;
            b.Ring(Along(end, Pole - 0.2f, 0, z), 0.07f, 0.035f, Vector3.UnitY, 8);
        }
    }
}
