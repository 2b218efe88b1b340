/*
 * Build hangs two rings on a rod, with arms and candles around the lower one. CandleAt gives each
 * candle's foot to both Build and Fires, so a flame stands over its candle whatever the Height.
 * Heights are counted from the floor at y = 0.
 */
namespace Rendmark.Workshop;

/// <summary>Two gilded rings of candles on a chain. Its origin is the floor below it.</summary>
public sealed class Chandelier : Model
{
    private const int Candles = 10;
    private const float Wide = 0.72f;

    /// <summary>From the floor up to the lower ring.</summary>
    public float Height = 1.7f;

    /// <summary>From the lower ring up to the end of the chain.</summary>
    public float Chain = 0.9f;

    /// <summary>
    /// One spot sits in the middle of the ring, followed by one for each candle, eleven in all. The
    /// candles end 0.18 above their foot and the flames stand at 0.23, just clear of them.
    /// </summary>
    public override IReadOnlyList<FireSpot> Fires =>
    [
        new(new Vector3(0, Height + 0.1f, 0), 0, 3.4f, 1.1f),
        .. Enumerable.Range(0, Candles).Select(i => new FireSpot(CandleAt(i) + new Vector3(0, 0.23f, 0), 0.075f, 0, 0.14f)),
    ];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Brass;
        b.Ring(new(0, Height, 0), Wide, 0.032f, Vector3.UnitY, 24);
        b.Ring(new(0, Height + 0.3f, 0), Wide * 0.45f, 0.026f, Vector3.UnitY, 16);
        // The arms below start at Height + 0.5, so Chain has to be at least 0.5 for them to begin
        // on this rod.
        b.Rod(new(0, Height - 0.12f, 0), new(0, Height + Chain, 0), 0.022f);
        b.Loft(Outline.Round(12), [new(0.01f, Height - 0.24f), new(0.09f, Height - 0.14f), new(0.03f, Height - 0.04f)], 0.02f);
        for (int i = 0; i < Candles; i++)
        {
            Vector3 foot = CandleAt(i);
            // The last candle left the paint at Lamplight, so brass is set again before each arm
            // and dish.
            b.Paint = Palette.Brass;
            // Every second candle has an arm, five in all. Its middle point lies at 0.45 of the
            // way out and 0.3 up, right on the smaller ring, which seems to carry it.
            if (i % 2 == 0) b.Tube([new(0, Height + 0.5f, 0), new(foot.X * 0.45f, Height + 0.3f, foot.Z * 0.45f), foot], [0.016f], 5);
            using (b.At(foot))
            {
                b.Loft(Outline.Round(9), [new(0.025f, 0), new(0.065f, 0.04f), new(0.055f, 0.045f)], 0.01f);
                b.Paint = Palette.Lamplight;
                b.Rod(new(0, 0.04f, 0), new(0, 0.18f, 0), 0.027f);
            }
        }
    }

    /// <summary>
    /// The candles stand 36 degrees apart, from number 0 on the +x side, and 0.02 above the ring's
    /// own line.
    /// </summary>
    private Vector3 CandleAt(int number)
    {
        (float sin, float cos) = MathF.SinCos(number * MathF.Tau / Candles);
        return new Vector3(cos * Wide, Height + 0.02f, sin * Wide);
    }
}
