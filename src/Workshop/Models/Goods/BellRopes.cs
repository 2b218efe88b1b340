/*
 * Builds an oak frame with three ropes hanging from its crossbeam, their ends trailing forward
 * over the floor. A woollen grip is wrapped round each rope in the colour from Wools.
 */
namespace Rendmark.Workshop;

/// <summary>Three ropes on a gallows, with woollen grips in red, white and green.</summary>
public sealed class BellRopes : Model
{
    private const float Top = 1.15f;

    private static readonly string[] Wools = ["D8382C", "EEE8DA", "3CB454"];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Oak;
        foreach (float x in (ReadOnlySpan<float>)[-0.42f, 0.42f]) b.Beam(new(x, 0, 0.2f), new(x, Top, 0.2f), 0.07f);
        b.Beam(new(-0.48f, Top, 0.2f), new(0.48f, Top, 0.2f), 0.08f);
        for (int i = 0; i < Wools.Length; i++)
        {
            // Subtracting 1 centres exactly three ropes, at -0.24, 0 and 0.24. Another number of
            // wools would need another offset.
            float x = (i - 1) * 0.24f;
            b.Paint = Palette.Rope;
            b.Tube([new(x, Top, 0.16f), new(x, 0.2f, 0), new(x, 0.03f, -0.06f), new(x + b.Jitter(0.1f), 0.02f, -0.3f)], [0.016f], 5);
            b.Paint = Palette.Cloth(Wools[i]) with { Glow = 0.15f };
            // The grip follows the lean of the rope, which is at z 0.11 at height 0.86.
            b.Tube([new(x, 0.86f, 0.11f), new(x, 0.78f, 0.1f), new(x, 0.38f, 0.03f), new(x, 0.3f, 0.02f)], [0.02f, 0.065f, 0.065f, 0.02f]);
        }
    }
}
