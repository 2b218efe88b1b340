/*
 * Build works outwards in and upwards: the dish, the collar on it, the wax in the collar, the
 * drips down its side, and last the wick. The flame in Fires has its own fixed place at the wick's
 * end, so a change to the candle's height must be made there too.
 */
namespace Rendmark.Workshop;

/// <summary>A half-burnt candle on a brass dish, as large as those who sit at the table see it beside the board.</summary>
public sealed class Candle : Model
{
    public override IReadOnlyList<FireSpot> Fires => [new(new Vector3(0.02f, 1.3f, 0), 0.36f, 2.8f)];

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Brass;
        b.Loft(Outline.Round(28),
            [new(0.4f, 0), new(0.62f, 0.03f), new(0.7f, 0.1f), new(0.72f, 0.12f), new(0.69f, 0.125f), new(0.58f, 0.06f),
            new(0.3f, 0.05f)], 0.05f);
        b.Loft(Outline.Round(20), [new(0.33f, 0.04f), new(0.33f, 0.2f), new(0.35f, 0.23f), new(0.31f, 0.24f)], 0.05f, hasLid: false);
        b.Paint = new Paint("D9C49A", Grain.Cloth, 0.12f, 0.2f) { Gloss = 0.45f, Thin = 0.9f, Glow = 0.03f };
        // The wax begins at 0.1, hidden in the collar that ends at 0.24. Its profile rises to a
        // rim at 1.23 and sinks to 1.15 towards the middle, which is where the wick starts.
        b.Loft(Outline.Round(20),
            [new(0.29f, 0.1f), new(0.28f, 0.85f), new(0.29f, 1.18f), new(0.27f, 1.23f), new(0.2f, 1.19f), new(0.05f, 1.15f)], 0.01f,
            isSmooth: true);
        // Seven steps of 0.9 make 6.3, about one full turn, so the drips go once around before
        // jitter shifts them.
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 0.9f + b.Jitter(0.2f));
            float low = 0.45f + 0.5f * b.Random.NextSingle();
            // Each drip ends between 0.45 and 0.95, and its last radius is the largest, so it
            // closes in a thick drop.
            b.Tube([new(cos * 0.285f, 1.2f, sin * 0.285f), new(cos * 0.285f, (1.2f + low) / 2, sin * 0.285f),
                new(cos * 0.285f, low, sin * 0.285f)], [0.028f, 0.024f, 0.036f], 6);
        }
        b.Paint = Palette.Shadow;
        b.Tube([new(0, 1.15f, 0), new(0.01f, 1.26f, 0), new(0.03f, 1.32f, 0)], [0.016f], 5);
    }
}
