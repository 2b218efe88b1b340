/*
 * Builds either of two animals from one plan, with IsCow choosing the girth, head height, hide and
 * what grows on the head. Trunk, neck and head are melted into one solid, while legs, horns or
 * ears and the tail are tubes laid against it. Most positions are worked out from girth and head,
 * so those parts follow when either changes.
 */
namespace Rendmark.Workshop;

/// <summary>A mule, or a red and white cow. It looks along -x.</summary>
public sealed class Livestock : Model
{
    public bool IsCow;

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        float girth = IsCow ? 0.17f : 0.12f, head = IsCow ? 0.5f : 0.62f;
        Paint hide = Palette.Cloth(IsCow ? "8A4526" : "7A6E64").Vary(b.Random, 0.15f), pale = Palette.Chalk;
        b.Carve(Solid.Melt(0.04f, Solid.Limb(new(-0.14f, 0.38f, 0), new(0.18f, 0.38f, 0), girth, girth),
            Solid.Limb(new(-0.18f, 0.42f, 0), new(-0.32f, head, 0), 0.09f, 0.065f),
            Solid.Limb(new(-0.33f, head, 0), new(-0.43f, head - 0.08f, 0), 0.07f, 0.05f)), hide, 0.025f);
        b.Carve(Solid.Ball(new(-0.45f, head - 0.1f, 0), 0.052f), pale, 0.02f);
        // The band is 0.008 thicker than the trunk, so it shows as a thin pale shell over the
        // hide.
        if (IsCow) b.Carve(Solid.Limb(new(0, 0.385f, 0), new(0.06f, 0.385f, 0), girth + 0.008f, girth + 0.008f), pale, 0.025f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Paint = hide;
            foreach (float x in (ReadOnlySpan<float>)[-0.17f, 0.21f])
                b.Tube([new(x, 0.34f, side * 0.07f), new(x + 0.01f, 0.15f, side * 0.075f), new(x, 0, side * 0.075f)], [0.05f, 0.028f], 6);
            // The horns are pale and the mule's ears keep the hide colour. The loop sets hide
            // again first, or the cow's second pair of legs would be pale.
            if (IsCow) b.Paint = pale;
            Vector3 root = new(-0.31f, head + 0.04f, side * 0.04f),
                reach = IsCow ? new(0, 0.08f, side * 0.1f) : new(0.03f, 0.2f, side * 0.05f);
            b.Tube([root, root + reach / 2, root + reach], [0.018f, 0.026f, 0.004f], 5);
        }
        b.Paint = Palette.Char;
        b.Tube([new(0.18f + girth, 0.42f, 0), new(0.23f + girth, 0.32f, 0), new(0.23f + girth, 0.16f, 0)], [0.012f, 0.014f, 0.024f], 5);
    }
}
