/*
 * Build bends three legs around the bowl's place, turns the bowl itself, and fills it with a heap
 * of embers, over which Fires sets one flame.
 */
namespace Rendmark.Workshop;

/// <summary>An iron bowl of coals on three legs.</summary>
public sealed class Brazier : Model
{
    /// <summary>
    /// The flame stands 0.05 above the heap's base at 0.42, just over the rim. Move them together.
    /// </summary>
    public override IReadOnlyList<FireSpot> Fires => [new(new Vector3(0, 0.47f, 0), 0.22f, 0.9f)];

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Iron;
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 3 + 0.4f);
            b.Tube([new(cos * 0.22f, 0, sin * 0.22f), new(cos * 0.13f, 0.14f, sin * 0.13f), new(cos * 0.1f, 0.3f, sin * 0.1f),
                new(cos * 0.17f, 0.44f, sin * 0.17f)],
                [0.018f, 0.018f, 0.018f, 0.016f], 5);
        }
        // The profile climbs the outside, crosses the rim at 0.465 and comes back down inside to
        // 0.43. Without a lid it stays open for the coals.
        b.Loft(Outline.Round(14),
            [new(0.06f, 0.3f), new(0.14f, 0.34f), new(0.195f, 0.42f), new(0.215f, 0.435f), new(0.215f, 0.46f), new(0.185f, 0.465f),
            new(0.17f, 0.43f)],
            0.035f, hasLid: false);
        Embers.Heap(b, new Vector3(0, 0.42f, 0), 0.16f, 9);
    }
}
