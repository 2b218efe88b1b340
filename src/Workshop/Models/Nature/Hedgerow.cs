/*
 * Builds a hedge cell by cell: Build moves the builder along x and picks one routine by State, so
 * each routine draws a single cell around its own origin. Stems draws the woody part for the
 * blossoming, cut and burnt states, and Flower adds blossoming leaves for Grow and Lay. Height
 * matters to the blossoming, thin and burnt states; the others use fixed sizes. What a routine
 * draws at the cell's edges, 0.5 either side, has to meet the next cell.
 */
namespace Rendmark.Workshop;

/// <summary>A hawthorn hedge that fills a row of cells along x.</summary>
public sealed class Hedgerow : Model
{
    internal static readonly Paint Shade = new("22402C", Grain.Earth, 0.3f) { Thin = 0.5f };
    internal static readonly Paint Green = new("5C8440", Grain.Earth, 0.3f) { Thin = 0.5f };
    internal static readonly Paint Blossom = new("E6D6CC", Grain.Cloth, 0.1f) { Thin = 0.5f };
    private static readonly Paint Young = new("A4BC54", Grain.Earth, 0.3f) { Thin = 0.6f };
    private static readonly Paint Fresh = new("E4EC8C", Grain.Earth, 0.2f) { Thin = 0.6f };
    private static readonly Paint Rod = new("EEE2A2", Grain.Wood, 0.2f) { Thin = 0.3f };

    public int Length = 1;
    public float Height = 0.75f;
    public HedgeState State;

    /// <summary>
    /// Burnt hedges burn at every second cell, counted with rounding up: a Length of 5 gives (5 +
    /// 1) / 2 = 3 spots at x 0, 2 and 4, and a Length of 4 gives two, at 0 and 2. Each read builds
    /// the list again.
    /// </summary>
    public override IReadOnlyList<FireSpot> Fires => State != HedgeState.Burnt ? []
        : [.. Enumerable.Range(0, (Length + 1) / 2).Select(i => new FireSpot(new Vector3(i * 2, 0.1f, 0), 0.34f, 0.4f))];

    public override void Build(MeshBuilder b)
    {
        for (int cell = 0; cell < Length; cell++)
        {
            using IDisposable place = b.At(new Vector3(cell, 0, 0));
            switch (State)
            {
                case HedgeState.InBlossom: Grow(b); break;
                case HedgeState.Thin: Weave(b); break;
                case HedgeState.Sprouting: Sprout(b); break;
                // A height of 0.07 is under the 0.1 limit in Stems, which keeps the ends blunt
                // like cut stubs.
                case HedgeState.Cut: Stems(b, Palette.Pine, 0.07f, 9); break;
                case HedgeState.Laid: Lay(b); break;
                // Burnt lands here, as would a state that has no case above.
                default:
                    Stems(b, Palette.Char, Height, 10);
                    Embers.Heap(b, Vector3.Zero, 0.42f, 14);
                    break;
            }
        }
    }

    /// <summary>Leaves with blossom on their upper side.</summary>
    internal static void Flower(MeshBuilder b, Vector3 center, Vector3 radii, int leaves, int blossoms, Paint petals)
    {
        b.LeafBall(center, radii, leaves, 0.075f, Shade, Green);
        for (int i = 0; i < blossoms; i++)
        {
            // Adding 0.55 upward before normalising tips the random directions towards the sky,
            // which is what keeps blossom off the underside.
            Vector3 outward = Vector3.Normalize(b.JitterVector(1) + new Vector3(0, 0.55f, 0));
            b.Paint = petals.Vary(b.Random, 0.1f);
            // Multiplying by radii fits the direction to the ellipsoid, and 1.1 lifts it a tenth
            // clear of the leaves. The three petals share that point and differ only by their
            // jitter.
            for (int petal = 0; petal < 3; petal++) b.Leaf(center + outward * radii * 1.1f + b.JitterVector(0.035f), outward, 0.036f);
        }
    }

    private void Grow(MeshBuilder b)
    {
        Stems(b, Palette.Bark, Height * 1.1f, 4);
        foreach (float x in (ReadOnlySpan<float>)[-0.25f, 0.25f])
        {
            // The value serves as vertical radius and, nearly, as centre height, so the leaves
            // start just under the ground. At a Height of 0.75 without jitter it is 0.375, and
            // they reach 0.375 * 1.95, about 0.73.
            float half = Height * (0.5f + b.Jitter(0.06f));
            Flower(b, new Vector3(x, half * 0.95f, b.Jitter(0.05f)), new Vector3(0.37f, half, 0.38f), 110, 12, Blossom);
        }
    }

    /// <summary>Pale leaves under a net of young rods, which nobody takes for the hedge beside it.</summary>
    private void Weave(MeshBuilder b)
    {
        float top = Height * 0.9f;
        b.LeafBall(new Vector3(0, top * 0.42f, 0), new Vector3(0.52f, top * 0.56f, 0.38f), 150, 0.08f, Young, Fresh);
        // One buffer serves all six rods. It is allocated outside the loops because stackalloc
        // memory is freed only when the method returns.
        Span<Vector3> rod = stackalloc Vector3[9];
        // Each pair holds a rod's x at its two feet. The outer two rods run straight across the
        // hedge, and the four between form two crossings, which gives the woven look.
        foreach ((float near, float far) in (ReadOnlySpan<(float, float)>)
            [(-0.44f, -0.44f), (-0.44f, 0), (0, -0.44f), (0, 0.44f), (0.44f, 0), (0.44f, 0.44f)])
        {
            b.Paint = Rod.Vary(b.Random, 0.06f);
            for (int i = 0; i < rod.Length; i++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.PI * i / (rod.Length - 1));
                // Half an ellipse over the hedge: i = 0 is on the ground at near and z -0.42, i =
                // 4 is the peak at 1.06 of top, and i = 8 is on the ground at far and z 0.42. The
                // leaves end at 0.98 of top, so the rods arch above them.
                rod[i] = new Vector3(float.Lerp(near, far, (1 - cos) / 2), top * 1.06f * sin, -0.42f * cos);
            }
            b.Tube(rod, [0.026f], 5);
        }
    }

    private static void Sprout(MeshBuilder b)
    {
        for (int i = 0; i < 6; i++)
        {
            // Two rows of three: the remainder gives x -0.28, 0 or 0.28, and the whole-number
            // division gives z -0.17 or 0.17.
            Vector3 foot = new((i % 3 - 1) * 0.28f, 0, (i / 3 - 0.5f) * 0.34f), tip = foot + b.JitterVector(0.06f) + Vector3.UnitY * 0.2f;
            b.Paint = Palette.Bark;
            b.Tube([foot, tip], [0.022f, 0.008f], 5);
            b.LeafBall(Vector3.Lerp(foot, tip, 0.7f), new Vector3(0.09f), 18, 0.055f, Green, Young);
        }
    }

    private static void Stems(MeshBuilder b, Paint paint, float height, int count)
    {
        for (int i = 0; i < count; i++)
        {
            Vector3 foot = new(b.Jitter(0.42f), -0.02f, b.Jitter(0.26f)), up = Vector3.UnitY * height * (0.9f + b.Jitter(0.25f));
            b.Paint = paint.Vary(b.Random, 0.15f);
            // Bends grow with height. The last radius is 0.028 for stubs under 0.1, and 0.006 for
            // taller stems, which end in a point.
            b.Tube([foot, foot + up / 2 + b.JitterVector(height * 0.1f), foot + up + b.JitterVector(height * 0.18f)],
                [0.036f, 0.028f, height < 0.1f ? 0.028f : 0.006f], 5);
        }
    }

    private static void Lay(MeshBuilder b)
    {
        // Stakes stand at -0.375, -0.125, 0.125 and 0.375. The next cell's first is at 0.625, so
        // the spacing of 0.25 carries on across the border.
        for (float x = -0.375f; x < 0.5f; x += 0.25f)
        {
            b.Paint = Palette.Pine.Vary(b.Random, 0.1f);
            b.Rod(new(x, 0, 0), new(x, 0.56f, 0), 0.022f, 5);
            b.Paint = Palette.Bark.Vary(b.Random, 0.15f);
            b.Tube([new(x - 0.15f, 0, 0.06f), new(x, 0.17f, -0.05f), new(x + 0.3f, 0.4f, 0.04f)], [0.035f, 0.028f, 0.012f], 5);
            Flower(b, new Vector3(x, 0.16f, 0), new Vector3(0.17f, 0.16f, 0.26f), 30, 3, Blossom);
        }
        b.Paint = Palette.Rope;
        // Both ends have the same height and z, so the rope joins up with the one in the next
        // cell.
        b.Tube([new(-0.5f, 0.48f, 0.03f), new(-0.25f, 0.5f, -0.03f), new(0, 0.48f, 0.03f), new(0.25f, 0.5f, -0.03f),
            new(0.5f, 0.48f, 0.03f)], [0.018f], 5);
    }
}
