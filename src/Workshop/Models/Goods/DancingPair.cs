/*
 * Builds two masked dancers in separate turned frames, then joins their hands in the frame of the
 * pair. BuildGentleman and BuildLady draw their figure as if it stood alone at the origin facing
 * -z, and both call BuildHead for the head and mask. Gown colours the lady's dress, hair and
 * plumes.
 */
namespace Rendmark.Workshop;

/// <summary>A gentleman and a lady in mid-waltz, both masked. Their cell is full of gown.</summary>
public sealed class DancingPair : Model
{
    private static readonly Paint Tails = Palette.Cloth("26242E"), Mask = Palette.Cloth("E8DCC0") with { Glow = 0.12f };

    /// <summary>
    /// A colour in the same hex form as the other cloths, without a leading sign.
    /// </summary>
    public string Gown = "B83A4C";

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        // The turns of 70 and -110 degrees lie 180 apart, so the dancers face each other. Changing
        // one calls for the same change in the other.
        using (b.At(new Vector3(-0.15f, 0, 0.04f), 70)) BuildGentleman(b);
        using (b.At(new Vector3(0.13f, 0, -0.03f), -110)) BuildLady(b);
        // Their hands meet, and point the way.
        b.Paint = Tails;
        // Both arms are given in the pair's frame and end within about 0.02 of each other, near z
        // -0.35. They do not follow if a dancer is moved or turned above.
        b.Tube([new(-0.13f, 0.55f, -0.06f), new(-0.08f, 0.6f, -0.22f), new(0.02f, 0.64f, -0.34f)], [0.035f, 0.028f], 6);
        b.Paint = Mask;
        b.Tube([new(0.15f, 0.54f, -0.1f), new(0.12f, 0.6f, -0.24f), new(0.03f, 0.65f, -0.35f)], [0.03f, 0.024f], 6);
    }

    private static void BuildGentleman(MeshBuilder b)
    {
        b.Paint = Palette.Coal;
        foreach (float x in (ReadOnlySpan<float>)[-0.05f, 0.05f]) b.Rod(new(x, 0, 0), new(x, 0.32f, 0), 0.036f, 6);
        b.Paint = Tails;
        b.Loft(Outline.Round(11), [new(0.1f, 0.24f), new(0.085f, 0.42f), new(0.115f, 0.57f), new(0.04f, 0.64f)], isSmooth: true);
        // The coat tails hang behind the legs and spread as they fall, from x 0.05 to 0.075.
        foreach (float x in (ReadOnlySpan<float>)[-0.05f, 0.05f]) b.Beam(new(x, 0.34f, 0.08f), new(x * 1.5f, 0.1f, 0.13f), 0.06f);
        BuildHead(b, 0.71f, Palette.Walnut);
        b.Paint = Palette.Coal;
        // The brim starts at 0.765, below the top of the head at 0.782, so the hat sits on it
        // without a gap.
        b.Loft(Outline.Round(12), [new(0.115f, 0.765f), new(0.11f, 0.78f), new(0.07f, 0.785f), new(0.078f, 0.91f)], 0.02f);
    }

    private void BuildLady(MeshBuilder b)
    {
        Paint silk = Palette.Cloth(Gown) with { Gloss = 0.4f, Glow = 0.08f };
        b.Paint = silk;
        b.Loft(Outline.Round(18), [new(0.27f, 0), new(0.25f, 0.06f), new(0.17f, 0.22f), new(0.07f, 0.38f), new(0.085f, 0.52f),
            new(0.03f, 0.6f)], isSmooth: true);
        b.Paint = silk.Towards(Mask, 0.5f);
        // The hem ring is centred on the edge of the skirt, which is about 0.262 wide at this
        // height.
        b.Ring(new(0, 0.025f, 0), 0.265f, 0.022f, Vector3.UnitY, 18);
        BuildHead(b, 0.66f, silk);
        // BuildHead leaves the paint on Shadow, so the silk must be set again before the plumes.
        b.Paint = silk;
        for (int plume = -1; plume <= 1; plume++)
            b.Tube([new(plume * 0.03f, 0.72f, 0.03f), new(plume * 0.06f, 0.85f, 0.05f), new(plume * 0.1f, 0.9f, 0.1f)],
                [0.02f, 0.028f, 0.008f], 5);
    }

    private static void BuildHead(MeshBuilder b, float y, Paint hair)
    {
        b.Paint = hair;
        b.Rock(new(0, y, 0.015f), new(0.072f), 12, 3, 2, 0);
        b.Paint = Mask;
        // The mask reaches z -0.075 and the hair only -0.057, so the mask stands out in front. The
        // eyes are centred on its foremost plane.
        b.Rock(new(0, y, -0.03f), new(0.058f, 0.06f, 0.045f), 12, 4, 2, 0);
        b.Paint = Palette.Shadow;
        foreach (float x in (ReadOnlySpan<float>)[-0.024f, 0.024f])
            b.BlockAt(new(x, y + 0.01f, -0.075f), new(0.022f, 0.014f, 0.01f), 0.002f);
    }
}
