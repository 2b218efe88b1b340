/*
 * Builds a book on a slope between two upright candles. Build makes the supports, candles and
 * chains first, while the axes are still level, and then tilts them for the cover and pages; the
 * tilt lasts until the method returns, so Leaves needs no placing of its own. The edge towards -z
 * is the low one. Fires and Support share the Candles distance, which keeps flames and wax
 * together.
 */
namespace Rendmark.Workshop;

/// <summary>An open book two cells wide, chained to its stand between two candles. Its middle is the origin.</summary>
public sealed class GreatLedger : Model
{
    private const float Page = 0.74f, Half = 0.46f, Candles = 0.92f;

    /// <summary>Somebody has been at the page with red ink.</summary>
    public bool IsMarked;

    /// <summary>
    /// The wax ends at y 0.95 in Support, and the flame floats 0.03 above it.
    /// </summary>
    public override IReadOnlyList<FireSpot> Fires =>
        [new(new(-Candles, 0.98f, 0.25f), 0.07f, 0.8f, 0.4f), new(new(Candles, 0.98f, 0.25f), 0.07f, 0.8f, 0.4f)];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Support(b, side);
        using IDisposable slope = b.At(Matrix4x4.CreateRotationX(-0.55f) * Matrix4x4.CreateTranslation(0, 0.55f, 0));
        b.Paint = Palette.Oxblood;
        b.BlockAt(Vector3.Zero, new(2 * Page + 0.12f, 0.06f, 2 * Half + 0.1f), 0.015f, top: 4);
        b.BlockAt(new(0, 0.1f, -0.1f), new(0.04f, 0.05f, 2 * Half + 0.25f), 0.004f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Leaves(b, side);
    }

    private static void Support(MeshBuilder b, int side)
    {
        b.Paint = Palette.Walnut;
        b.BlockAt(new(side * 0.55f, 0.05f, 0), new(0.2f, 0.1f, 0.8f), 0.02f);
        b.BlockAt(new(side * 0.55f, 0.28f, 0.06f), new(0.12f, 0.5f, 0.24f), 0.02f);
        using (b.At(new Vector3(side * Candles, 0, 0.25f)))
        {
            b.Paint = Palette.Brass;
            b.Loft(Outline.Round(10), [new(0.09f, 0), new(0.02f, 0.07f), new(0.02f, 0.72f), new(0.07f, 0.77f)]);
            b.Paint = Palette.Chalk;
            b.Loft(Outline.Round(8), [new(0.03f, 0.77f), new(0.028f, 0.95f)], 0.01f);
        }
        b.Paint = Palette.Steel;
        // Links are 0.065 apart but 0.072 across, and each is turned a quarter against the last,
        // so they pass through one another like a chain.
        for (int link = 0; link < 5; link++)
            b.Ring(new(side * 0.78f, 0.04f + link * 0.065f, -0.38f), 0.036f, 0.011f, link % 2 == 0 ? Vector3.UnitZ : Vector3.UnitX, 8);
    }

    private void Leaves(MeshBuilder b, int side)
    {
        const int lines = 10;
        // The page block begins 0.01 from the middle, which leaves a gap of 0.02 between the two
        // sides.
        float middle = side * (Page / 2 + 0.01f);
        b.Paint = Palette.Chalk;
        b.BlockAt(new(middle, 0.08f, 0), new(Page, 0.11f, 2 * Half), 0.03f, top: 4);
        for (int line = 0; line < lines; line++)
        {
            float length = 0.3f + 0.24f * b.Random.NextSingle();
            // Red ink goes only on the page towards +x, on the six lines nearest the low edge.
            b.Paint = IsMarked && side > 0 && line < 6 ? Palette.Cloth("B0301C") : Palette.Shadow;
            // Lines start together at 0.28 before the page's middle and are 0.3 to 0.54 long, so
            // the longest still ends inside the page. They stand 0.004 above the paper.
            b.BlockAt(new(middle - 0.28f + length / 2, 0.136f, -0.36f + line * 0.08f), new(length, 0.006f, 0.022f), 0.001f);
        }
    }
}
