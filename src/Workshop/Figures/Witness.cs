/*
 * Builds a dragon around the Spine table, inside one frame scaled by Size. Sculpt melts the trunk
 * and the legs into one solid, sets spikes along the same table, then adds the wings and last the
 * head, the one part that turns with the pose. Spike leaves b.Paint at Horn, so code that draws
 * after it with another paint has to set that first. The constructor's flag picks the paints and
 * decides whether turf is laid on the back.
 */
namespace Rendmark.Workshop;

/// <summary>An old gold dragon who has heard everything, with pale horns and half-open wings. She fills three cells by two.</summary>
/// <param name="isDravmir">The oldest has the colours that she has on her board, and turf on her back.</param>
internal sealed class Witness(bool isDravmir = false) : Character
{
    private const float Size = 1.7f, Step = 0.02f;

    private static readonly Paint Horn = new("C4B898", Grain.Cloth, 0.25f, 0.3f);

    /// <summary>
    /// Both paints depend on the constructor's flag, so they belong to the instance, unlike Horn.
    /// The oldest borrows hers from SleepingDragon, so a change there shows here as well.
    /// </summary>
    private readonly Paint _scales = isDravmir ? SleepingDragon.Hide : new("96762A", Grain.Stone, 0.6f, 0.5f) { Gloss = 0.5f };
    private readonly Paint _wing = isDravmir ? SleepingDragon.Wing : new("6A4A22", Grain.Cloth, 0.4f, 0.6f) { Thin = 0.4f };

    /// <summary>From the head to the tip of the tail, each with the body's radius there.</summary>
    private static readonly (Vector3 At, float Radius)[] Spine =
    [
        (new(0, 0.76f, -0.42f), 0.075f), (new(0, 0.58f, -0.33f), 0.1f), (new(0, 0.34f, -0.22f), 0.18f), (new(0, 0.28f, 0.02f), 0.2f),
        (new(0, 0.23f, 0.25f), 0.16f), (new(0.08f, 0.12f, 0.47f), 0.09f), (new(0.27f, 0.07f, 0.54f), 0.06f),
        (new(0.42f, 0.05f, 0.38f), 0.04f), (new(0.45f, 0.04f, 0.14f), 0.014f),
    ];

    public override Pose[] Poses { get; } = [new() { Look = 8 }, new() { Look = -24 }];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        using IDisposable place = b.At(Vector3.Zero, 0, Size);
        b.Carve(Solid.Melt(0.04f, [.. Spine.Zip(Spine.Skip(1), (from, to) => Solid.Limb(from.At, to.At, from.Radius, to.Radius)),
            Leg(-1, -0.24f, 0.075f), Leg(1, -0.24f, 0.075f), Leg(-1, 0.22f, 0.11f), Leg(1, 0.22f, 0.11f)]), _scales, Step);
        // Walks the spine in half steps: an even i stands on a point, since both indices are then
        // equal, and an odd i halfway to the next. With nine points i runs from 2 to 14, which
        // gives 13 spikes and leaves out the head's point and the thin end of the tail.
        for (int i = 2; i < 2 * Spine.Length - 3; i++)
        {
            ((Vector3 from, float thick), (Vector3 to, float thin)) = (Spine[i / 2], Spine[(i + 1) / 2]);
            // On the neck, up to the third point, the spikes lean well back; behind it they stand
            // nearly upright.
            Vector3 up = Vector3.Normalize(new(0, 1, i < 5 ? 1.2f : 0.2f));
            // The sum of both radii times 0.46 is 0.92 of their mean, so a spike's foot is just
            // under the skin and leaves no gap.
            Spike(b, (from + to) / 2 + up * (thick + thin) * 0.46f, up, 0.03f, 0.09f);
        }
        // The back is about 0.48 high here and the turf reaches 0.5, so little more than a thin
        // cap shows, and the spikes still stick out of it.
        if (isDravmir) b.Carve(Solid.Ellipsoid(new(0, 0.4f, 0.06f), new(0.15f, 0.1f, 0.2f)), Palette.Grass, Step);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) HalfOpenWing(b, side);
        // The pivot is close to the first point of the spine, so the end of the neck stays inside
        // the skull when the head turns.
        using (b.At(new Vector3(0, 0.8f, -0.46f), pose.Look)) Head(b);
    }

    private static Solid Leg(int side, float z, float thigh)
    {
        // The foot is set 0.14 ahead of the knee, towards -z. The caller's thigh radius makes the
        // hind legs heavier, 0.11 against 0.075.
        Vector3 knee = new(side * 0.24f, 0.14f, z), foot = new(side * 0.23f, 0.04f, z - 0.14f);
        return Solid.Melt(0.02f, [Solid.Limb(new(side * 0.15f, 0.26f, z), knee, thigh, 0.06f), Solid.Limb(knee, foot, 0.06f, 0.045f),
            .. Enumerable.Range(-1, 3).Select(toe =>
                Solid.Limb(foot, foot + new Vector3(toe * 0.05f, -0.02f, -0.09f), 0.028f, 0.012f))]);
    }

    private static void Spike(MeshBuilder b, Vector3 foot, Vector3 direction, float radius, float length)
    {
        b.Paint = Horn;
        using (b.Along(foot, direction)) b.Loft(Outline.Round(6), [new(radius, 0), new(0.002f, length)], isSmooth: true);
    }

    private void HalfOpenWing(MeshBuilder b, int side)
    {
        Vector3 shoulder = new(side * 0.13f, 0.44f, -0.16f), wrist = new(side * 0.34f, 0.74f, -0.1f);
        Vector3[] tips = [new(side * 0.56f, 0.42f, 0.06f), new(side * 0.44f, 0.38f, 0.26f), new(side * 0.26f, 0.38f, 0.32f),
            new(side * 0.12f, 0.42f, 0.06f)];
        b.Paint = _scales;
        b.Tube([shoulder, wrist], [0.045f, 0.028f]);
        // Four fingers spread from the wrist. Their order matters, since the skin is stretched
        // between neighbours in this array.
        foreach (Vector3 tip in tips) b.Tube([wrist, tip], [0.02f, 0.008f]);
        Spike(b, wrist, new(0, 1, -0.6f), 0.022f, 0.08f);
        b.Paint = _wing;
        for (int i = 1; i < tips.Length; i++)
        {
            // The middle of the edge is drawn 18 percent towards the wrist, so the skin sags
            // between the fingers. On side 1 the first two tips have their middle at (0.5, 0.4,
            // 0.16), and it moves to about (0.47, 0.46, 0.11).
            Vector3 slack = Vector3.Lerp((tips[i - 1] + tips[i]) / 2, wrist, 0.18f);
            Skin(b, wrist, tips[i - 1], slack);
            Skin(b, wrist, slack, tips[i]);
        }
        // The last piece joins the innermost finger to the shoulder and closes the wing against
        // the body.
        Skin(b, wrist, tips[^1], shoulder);
    }

    /// <summary>A triangle that is seen from both sides.</summary>
    private void Skin(MeshBuilder b, Vector3 wrist, Vector3 first, Vector3 second)
    {
        // Mirroring a wing flips this cross product, which does no harm because the triangle is
        // added with both normals. The three points must not lie on one line: the product would be
        // zero and Normalize would give NaN.
        Vector3 front = Vector3.Normalize(Vector3.Cross(first - wrist, second - wrist));
        foreach (Vector3 normal in (ReadOnlySpan<Vector3>)[front, -front])
            b.Triangle(b.Add(wrist, normal, _wing.Color), b.Add(first, normal, _wing.Edge), b.Add(second, normal, _wing.Edge));
    }

    private void Head(MeshBuilder b)
    {
        b.Carve(Solid.Melt(0.025f, Solid.Ellipsoid(Vector3.Zero, new(0.11f, 0.09f, 0.11f)),
                Solid.Limb(new(0, -0.02f, -0.06f), new(0, -0.06f, -0.21f), 0.072f, 0.048f),
                Solid.Limb(new(-0.03f, 0.04f, -0.1f), new(-0.1f, 0.065f, -0.04f), 0.018f, 0.022f),
                Solid.Limb(new(0.03f, 0.04f, -0.1f), new(0.1f, 0.065f, -0.04f), 0.018f, 0.022f))
            .Without(Solid.Block(new(0, -0.072f, -0.2f), new(0.1f, 0.005f, 0.1f), 0.002f), 0.008f), _scales, 0.011f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Carve(Solid.Ball(new(side * 0.066f, 0.02f, -0.082f), 0.022f), Palette.Lamplight, 0.007f);
            // Narrow and tall, and set a little ahead of the eyeball, so that it shows as an
            // upright slit.
            b.Carve(Solid.Ellipsoid(new(side * 0.07f, 0.02f, -0.1f), new(0.005f, 0.017f, 0.007f)), Palette.Shadow, 0.004f);
            b.Paint = Horn;
            // The horn curves out, up and in again; the second list holds one radius for each of
            // the four points.
            b.Tube([new(side * 0.06f, 0.05f, 0.02f), new(side * 0.16f, 0.11f, 0.05f), new(side * 0.2f, 0.21f, 0.06f),
                new(side * 0.15f, 0.32f, 0.04f)], [0.042f, 0.038f, 0.026f, 0.003f]);
            // Two spikes on each cheek: the upper points straight out and back, the lower also
            // downwards.
            for (int i = 0; i < 2; i++) Spike(b, new(side * 0.09f, -0.01f - i * 0.035f, 0.01f), new(side, -i * 0.5f, 0.5f), 0.026f, 0.11f);
        }
    }
}
