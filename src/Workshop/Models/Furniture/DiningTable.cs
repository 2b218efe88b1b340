/*
 * Builds six legs under a solid block of cloth, lays a runner along it and sets out candlesticks
 * and a roast. Build reads its own Fires to place the candlesticks, so flames and candles can't
 * drift apart. Heights derive from Top.
 */
namespace Rendmark.Workshop;

/// <summary>A table for nine along z, under a dark cloth, with the roast and two candlesticks. Its middle is the origin.</summary>
public sealed class DiningTable : Model
{
    /// <summary>
    /// Flame is an absolute height; the candlesticks are Flame - Top = 0.42 tall.
    /// </summary>
    private const float Top = 0.46f, Width = 1.24f, Length = 3.2f, Flame = Top + 0.42f;

    public override IReadOnlyList<FireSpot> Fires =>
        [new(new Vector3(0, Flame, -0.75f), 0.09f, 1.3f, 0.5f), new(new Vector3(0, Flame, 0.75f), 0.09f, 1.3f, 0.5f)];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Walnut;
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 0, 1])
                using (b.At(new Vector3(x * (Width / 2 - 0.12f), 0, z * (Length / 2 - 0.1f))))
                    b.Loft(Outline.Round(9), [new(0.035f, 0), new(0.07f, 0.2f), new(0.045f, 0.26f), new(0.06f, Top - 0.05f)]);
        b.Paint = Palette.Cloth("40202C");
        b.Block(new(-Width / 2, Top - 0.16f, -Length / 2), new(Width / 2, Top, Length / 2), 0.025f, 0.004f, 12);
        b.Paint = Palette.Cloth("6E6654");
        // Slightly larger than the cloth at the top and both ends, so their faces don't coincide.
        b.Block(new(-0.16f, Top - 0.22f, -Length / 2 - 0.008f), new(0.16f, Top + 0.005f, Length / 2 + 0.008f), 0.004f, top: 10);
        foreach (FireSpot fire in Fires) PlaceSetting.Candlestick(b, fire.Place with { Y = Top }, Flame - Top);
        Roast(b);
    }

    /// <summary>
    /// Works from the middle of the table top as origin.
    /// </summary>
    private static void Roast(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(0, Top, 0));
        b.Paint = Palette.Steel;
        b.Loft(Outline.Round(18), [new(0.14f, 0), new(0.22f, 0.03f), new(0.2f, 0.03f), new(0.14f, 0.015f)], 0.01f);
        b.Carve(Solid.Limb(new(0, 0.1f, 0.05f), new(0.03f, 0.1f, -0.1f), 0.11f, 0.05f), Palette.Leather with { Gloss = 0.7f }, 0.016f);
        b.Paint = Palette.Bone;
        // Starts at the thin end of the meat and sticks out of it.
        b.Rod(new(0.03f, 0.1f, -0.1f), new(0.06f, 0.15f, -0.25f), 0.022f);
    }
}
