/*
 * Build stacks its pieces from the ground up: a square foot to 0.13, a lidless collar to 0.24, the
 * drums, and then a closing piece. An unbroken pillar is closed by Head, a broken one by a rough
 * rock. The two share the octagon and paint, and the height where the shaft ends is handed to Head
 * as its foot.
 */
namespace Rendmark.Workshop;

/// <summary>An eight-sided column of drums on a square foot, with a moulded head.</summary>
public sealed class Pillar : Model
{
    public float Height = 1.55f;
    public bool IsBroken;

    public override void Build(MeshBuilder b)
    {
        Paint paint = Palette.Sandstone;
        Outline octagon = Outline.Faceted(8, 0.13f);
        b.Paint = paint.Vary(b.Random, 0.05f);
        b.Block(new(-0.33f, 0, -0.33f), new(0.33f, 0.13f, 0.33f), 0.03f, 0.004f, sides: Sides.NoBottom);
        b.Loft(octagon, [new(0.3f, 0.13f), new(0.305f, 0.17f), new(0.28f, 0.2f), new(0.235f, 0.24f)], hasLid: false);

        // This is the height where the drums end, not their length. The 0.24 taken off is what
        // Head adds again: at 1.55 the drums end at 1.31 and the top slab ends at 1.55. Change
        // both together.
        float shaft = IsBroken ? Height * 0.55f : Height - 0.24f;
        int drums = IsBroken ? 2 : 3;
        for (int i = 0; i < drums; i++)
        {
            // The drums share the span from 0.24 to the shaft's end equally, so each starts where
            // the last one stops: at 1.55 the first of three runs from 0.24 to about 0.597.
            float low = float.Lerp(0.24f, shaft, i / (float)drums), high = float.Lerp(0.24f, shaft, (i + 1) / (float)drums);
            float radius = 0.222f - 0.008f * i;
            b.Paint = paint.Vary(b.Random, 0.07f);
            using (b.At(new Vector3(b.Jitter(0.006f), 0, b.Jitter(0.006f)), b.Jitter(3)))
                b.Loft(octagon, [new(radius - 0.02f, low), new(radius, low + 0.02f), new(radius - 0.008f, high - 0.02f),
                    new(radius - 0.028f, high)]);
        }
        if (IsBroken) b.Rock(new Vector3(0.02f, shaft + 0.02f, 0), new Vector3(0.19f, 0.13f, 0.18f), 10, 26, 2);
        else Head(b, paint, octagon, shaft);
    }

    private static void Head(MeshBuilder b, Paint paint, Outline octagon, float foot)
    {
        b.Paint = Palette.Brass;
        // The brass starts 0.02 below the drum's top and ends above the start of the stone head at
        // foot + 0.02, so neither joint can gape.
        b.Loft(octagon, [new(0.2f, foot - 0.02f), new(0.225f, foot), new(0.225f, foot + 0.03f), new(0.2f, foot + 0.045f)], hasLid: false);
        b.Paint = paint.Vary(b.Random, 0.05f);
        b.Loft(octagon, [new(0.2f, foot + 0.02f), new(0.215f, foot + 0.06f), new(0.29f, foot + 0.13f), new(0.3f, foot + 0.16f)]);
        b.Block(new(-0.31f, foot + 0.15f, -0.31f), new(0.31f, foot + 0.24f, 0.31f), 0.025f, 0.004f);
    }
}
