/*
 * Stacks a walnut disc, a brass rim and a teal inlay, then draws an eye on the inlay. The heights
 * decide what shows: the inlay ends at 0.066, just below the rim's top at 0.074.
 */
namespace Rendmark.Workshop;

/// <summary>A thick wooden disc with an enamelled eye and a brass rim.</summary>
public sealed class SightToken : Model
{
    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Walnut;
        b.Loft(Outline.Round(28), [new(0.275f, 0), new(0.29f, 0.015f), new(0.29f, 0.045f), new(0.275f, 0.06f)], 0.03f);
        b.Paint = Palette.Brass;
        // Left open in the middle, as a lid would cover the inlay.
        b.Loft(Outline.Round(28),
            [new(0.262f, 0.055f), new(0.262f, 0.068f), new(0.252f, 0.074f), new(0.236f, 0.074f), new(0.228f, 0.066f)], 0.02f,
            hasLid: false);
        b.Paint = Palette.Teal with { Tint = 1 };
        b.Loft(Outline.Round(28), [new(0.236f, 0.05f), new(0.234f, 0.066f)]);
        Eye(b);
    }

    /// <summary>Two lids and a pupil, a little proud of the enamel.</summary>
    private static void Eye(MeshBuilder b)
    {
        b.Paint = Palette.Chalk with { Gloss = 0.6f };
        Span<Vector3> lid = stackalloc Vector3[11];
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The sine is zero at both ends and one in the middle, so the lids meet in the corners
            // at x ±0.165 and part by 0.085 each way at x 0.
            for (int i = 0; i < lid.Length; i++)
            {
                float part = i / (lid.Length - 1f);
                lid[i] = new Vector3(0.165f * (part * 2 - 1), 0.068f, side * 0.085f * MathF.Sin(part * MathF.PI));
            }
            b.Tube(lid, [0.013f], 6);
        }
        using (b.At(new Vector3(0, 0.064f, 0)))
            b.Loft(Outline.Round(16), [new(0.048f, 0), new(0.045f, 0.012f), new(0.035f, 0.017f)], 0.02f);
    }
}
