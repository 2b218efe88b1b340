/*
 * Builds a table top on a faceted post with four slanting feet, then stands a candle and a mug on
 * it. Both stand at y 0.42, where the top's profile ends, and must move with it.
 */
namespace Rendmark.Workshop;

/// <summary>A round wooden table; somebody has left a mug and a candle on it.</summary>
public sealed class RoundTable : Model
{
    /// <summary>
    /// It shares x and z with the candle in Build, and lies 0.017 above the wick end at 0.548.
    /// </summary>
    public override IReadOnlyList<FireSpot> Fires => [new(new Vector3(0.1f, 0.565f, 0.06f), 0.07f, 0.7f, 0.4f)];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Oak;
        b.Loft(Outline.Round(22), [new(0.3f, 0.36f), new(0.34f, 0.375f), new(0.34f, 0.405f), new(0.325f, 0.42f)], 0.03f);
        b.Paint = Palette.Walnut;
        b.Loft(Outline.Faceted(8), [new(0.06f, 0.04f), new(0.05f, 0.2f), new(0.08f, 0.37f)]);
        for (int i = 0; i < 4; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 2 + 0.6f);
            b.Beam(new(cos * 0.25f, 0, sin * 0.25f), new(0, 0.12f, 0), 0.05f);
        }
        b.Paint = Palette.Chalk with { Thin = 0.8f, Gloss = 0.4f };
        using (b.At(new Vector3(0.1f, 0.42f, 0.06f)))
            b.Loft(Outline.Round(9), [new(0.03f, 0), new(0.027f, 0.12f), new(0.016f, 0.128f)], 0.02f);
        b.Paint = Palette.Teal;
        using (b.At(new Vector3(-0.12f, 0.42f, -0.08f)))
        {
            // The last point turns back down inside the rim, which gives the mug a lip.
            b.Loft(Outline.Round(10), [new(0.036f, 0), new(0.042f, 0.07f), new(0.036f, 0.075f), new(0.034f, 0.06f)], 0.01f);
            b.Ring(new(0.05f, 0.038f, 0), 0.02f, 0.007f, Vector3.UnitZ, 9);
        }
    }
}
