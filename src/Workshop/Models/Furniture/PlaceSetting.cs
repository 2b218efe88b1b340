namespace Rendmark.Workshop;

/// <summary>Plate, cutlery and a lit candle for somebody who sits towards +z. It stands on a table, whose top is at height 0.</summary>
public sealed class PlaceSetting : Model
{
    private static readonly Vector3 Flame = new(0.24f, 0.24f, -0.06f);

    /// <summary>The guest has left: his napkin is a swan, and there is wine in his glass.</summary>
    public bool IsGuests;

    public override IReadOnlyList<FireSpot> Fires => IsGuests ? [] : [new(Flame, 0.075f, 0.25f, 0.3f)];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 0.8f;
        if (IsGuests)
        {
            Swan(b);
            return;
        }
        b.Paint = Palette.Bone with { Gloss = 0.7f };
        b.Loft(Outline.Round(16), [new(0.11f, 0), new(0.175f, 0.028f), new(0.125f, 0.02f)], 0.01f);
        b.Paint = Palette.Chalk with { Gloss = 0.7f };
        b.Loft(Outline.Round(16), [new(0.12f, 0), new(0.115f, 0.026f)], 0.01f);
        b.Paint = Palette.Steel;
        foreach (float x in (ReadOnlySpan<float>)[-0.25f, -0.205f]) b.BlockAt(new(x, 0.008f, 0.02f), new(0.025f, 0.014f, 0.26f), 0.004f);
        Candlestick(b, Flame with { Y = 0 }, Flame.Y);
    }

    /// <param name="height">Up to the flame.</param>
    internal static void Candlestick(MeshBuilder b, Vector3 foot, float height)
    {
        using IDisposable place = b.At(foot);
        b.Paint = Palette.Brass;
        b.Loft(Outline.Round(10), [new(0.06f, 0), new(0.016f, 0.03f), new(0.016f, height * 0.4f), new(0.045f, height * 0.45f)], 0.01f);
        b.Paint = Palette.Chalk with { Thin = 0.8f, Glow = 0.1f };
        b.Loft(Outline.Round(9), [new(0.026f, height * 0.45f), new(0.023f, height - 0.02f)], 0.01f);
    }

    private static void Swan(MeshBuilder b)
    {
        b.Carve(Solid.Melt(0.03f, Solid.Ellipsoid(new(0, 0.07f, 0), new(0.15f, 0.07f, 0.08f)),
            Solid.Limb(new(-0.08f, 0.08f, 0), new(-0.2f, 0.19f, 0), 0.06f, 0.01f),
            Solid.Limb(new(0.11f, 0.09f, 0), new(0.08f, 0.3f, 0), 0.035f, 0.022f),
            Solid.Limb(new(0.08f, 0.3f, 0), new(0.18f, 0.26f, 0), 0.03f, 0.008f)), Palette.Chalk with { Glow = 0.15f }, 0.012f);
        b.Paint = Palette.Oxblood with { Gloss = 0.9f };
        using (b.At(new Vector3(0, 0, 0.2f)))
            b.Loft(Outline.Round(10), [new(0.04f, 0), new(0.008f, 0.015f), new(0.008f, 0.08f), new(0.05f, 0.17f)], 0.01f);
    }
}
