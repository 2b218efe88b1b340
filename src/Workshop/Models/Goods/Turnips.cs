/*
 * Draws each turnip from two lofts and a tuft of leaves, and spreads a heap in a spiral from its
 * middle.
 */
namespace Rendmark.Workshop;

/// <summary>One prize turnip, or a heap of them.</summary>
public sealed class Turnips : Model
{
    public int Count = 1;

    /// <summary>Yellow, and on a plate.</summary>
    public bool IsButtered;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Chalk with { Gloss = 0.6f };
        if (IsButtered) b.Loft(Outline.Round(14), [new(0.16f, 0), new(0.26f, 0.04f), new(0.2f, 0.03f)]);
        // Turning by about 137.5 degrees while the distance grows with the square root of i fills
        // the heap evenly. Turnip 0 stands in the middle; number 4 lies up to 0.21 away along x or
        // 0.12 along z.
        for (int i = 0; i < Count; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.39996f);
            using IDisposable place = b.At(new Vector3(cos * 1.4f, 0, sin * 0.8f) * 0.075f * MathF.Sqrt(i), i * 50, Count > 1 ? 0.55f : 1);
            b.Paint = Palette.Cloth(IsButtered ? "F0C030" : "E0D8C4");
            // The lower half ends at radius 0.155 and height 0.15, just where the upper one
            // starts, so it needs no lid.
            b.Loft(Outline.Round(10), [new(0.02f, 0), new(0.12f, 0.06f), new(0.155f, 0.15f)], isSmooth: true, hasLid: false);
            if (!IsButtered) b.Paint = Palette.Cloth("9440A0");
            b.Loft(Outline.Round(10), [new(0.155f, 0.15f), new(0.125f, 0.24f), new(0.03f, 0.29f)], isSmooth: true);
            b.LeafBall(new Vector3(0, 0.37f, 0), new Vector3(0.06f, 0.1f, 0.06f), 12, 0.07f, Hedgerow.Shade, Hedgerow.Green);
        }
    }
}
