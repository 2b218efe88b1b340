/*
 * Carves a dragon as one melted body, then lays a wing, claws and a head on it. Back and Girth
 * define the trunk, and the turf, the wing and its fingers are worked out from them, while Tail
 * gives both the tail's limbs and its spikes. IsHalfAwake swaps the neck, raises the head, opens
 * the eyes and leaves out the neck spikes, and these must change together. Head and Neck are
 * static and use no state of the model, so other models can draw them alone.
 */
namespace Rendmark.Workshop;

/// <summary>Dravmir, asleep for so long that turf has grown on her. Her head is at the origin, and she fills nine cells by four.</summary>
public sealed class SleepingDragon : Model
{
    internal static readonly Paint Hide = new("A04E2C", Grain.Stone, 0.55f, 0.4f) { Gloss = 0.35f };
    internal static readonly Paint Wing = new("64281F", Grain.Cloth, 0.4f, 0.4f);
    private static readonly Paint Horn = Palette.Bone.Towards(Palette.Chalk, 0.6f);
    /// <summary>
    /// The centre and the radii of the ellipsoid that forms the trunk.
    /// </summary>
    private static readonly Vector3 Back = new(3.5f, 0.55f, 1.3f), Girth = new(2.3f, 1.25f, 1.15f);

    /// <summary>
    /// Joints from rump to tip. Their order matters, because neighbours are linked and the
    /// thickness falls with the index.
    /// </summary>
    private static readonly Vector3[] Tail =
        [new(5.4f, 0.5f, 1.4f), new(6.6f, 0.4f, 1), new(6.95f, 0.3f, 0), new(6.3f, 0.24f, -0.85f), new(5, 0.18f, -1.1f),
            new(3.7f, 0.1f, -1.05f)];

    /// <summary>She has lifted her head to see who it is.</summary>
    public bool IsHalfAwake;

    public override void Build(MeshBuilder b)
    {
        Body(b);
        FoldedWing(b);
        // The two paws go where the front and hind legs in Body end, about 0.1 further out, so
        // move them together.
        Paw(b, new(1.75f, 0.16f, -0.7f));
        Paw(b, new(4.3f, 0.16f, -0.25f));
        // The lift of 1.3 goes with the raised neck in Body, which ends at a height of 1.9 instead
        // of 0.55.
        using (b.At(new Vector3(-0.1f, IsHalfAwake ? 1.3f : 0, 0.1f), -16)) Head(b, IsHalfAwake);
    }

    private void Body(MeshBuilder b)
    {
        // The raised neck needs two limbs. They share a joint and its radius of 0.52, so the bend
        // has no step.
        Solid[] neck = IsHalfAwake
            ? [Solid.Limb(new(-0.1f, 1.9f, 0.6f), new(0.5f, 1.3f, 1.3f), 0.42f, 0.52f),
                Solid.Limb(new(0.5f, 1.3f, 1.3f), new(1.8f, 0.7f, 1.5f), 0.52f, 0.74f)]
            : [Solid.Limb(new(-0.1f, 0.55f, 0.9f), new(1.6f, 0.7f, 1.6f), 0.55f, 0.72f)];
        // Falls from 0.58 at joint 0 to 0.08 at joint 5. One more joint would give a negative
        // radius.
        static float Thickness(int joint) => 0.58f - joint * 0.1f;
        b.Carve(Solid.Melt(0.18f,
        [
            Solid.Ellipsoid(Back, Girth),
            .. neck,
            Solid.Ellipsoid(new(5.3f, 0.55f, 0.5f), new(0.85f, 0.8f, 0.65f)),
            Solid.Limb(new(5.4f, 0.22f, 0), new(4.4f, 0.18f, -0.2f), 0.3f, 0.22f),
            Solid.Limb(new(2.2f, 0.7f, 0.7f), new(2.4f, 0.28f, -0.05f), 0.5f, 0.3f),
            Solid.Limb(new(2.4f, 0.28f, -0.05f), new(1.8f, 0.18f, -0.6f), 0.3f, 0.23f),
            .. Enumerable.Range(0, Tail.Length - 1).Select(i => Solid.Limb(Tail[i], Tail[i + 1], Thickness(i), Thickness(i + 1))),
        ]), Hide, 0.07f);
        // Turf is a shell 0.07 above the hide, kept only inside two balls over the back.
        b.Carve(Solid.Ellipsoid(Back, Girth + new Vector3(0.07f)).Within(Solid.Melt(0.2f,
            Solid.Ball(new(3, 2, 1.4f), 0.85f), Solid.Ball(new(4.2f, 1.9f, 1.35f), 0.8f))), Palette.Grass, 0.05f);
        // The turf's crest is at 0.55 + 1.25 + 0.07 = 1.87, so a height of 1.76 roots the tufts in
        // it near the middle.
        for (int i = 0; i < 24; i++) Plants.Tuft(b, new Vector3(3.5f + b.Jitter(0.8f), 1.76f, 1.3f + b.Jitter(0.3f)), 1.2f);
        b.Paint = Horn;
        for (int i = 0; i < 15; i++)
        {
            // The whole part picks a stretch of tail and the fraction a place along it: 2.6 is 0.6
            // of the way from joint 2 to joint 3. The last spike gets 4.7. At 5 the lookup of the
            // next joint would run past the array.
            float joint = 0.5f + i * 0.3f;
            Vector3 middle = Vector3.Lerp(Tail[(int)joint], Tail[(int)joint + 1], joint % 1);
            // The foot is lifted by 0.04 less than the tail's thickness there, so each spike is
            // rooted in the hide.
            Spike(b, middle + Vector3.UnitY * (0.54f - joint * 0.1f), new(0, 0.34f - i * 0.012f, 0), 0.11f - i * 0.003f);
        }
        // These spikes follow the line of the resting neck and would hang in the air once it is
        // raised.
        for (int i = 0; i < 5 && !IsHalfAwake; i++)
            Spike(b, new(0.4f + i * 0.36f, 1.12f + i * 0.07f, 1.1f + i * 0.1f), new(0.1f, 0.36f, 0), 0.12f);
    }

    /// <summary>Its fingers follow the flank down from the shoulder.</summary>
    private static void FoldedWing(MeshBuilder b)
    {
        static Vector3 OnFlank(float x, float y)
        {
            // Solves the trunk's ellipsoid for the z of its near side. Over the centre, x 3.5 and
            // y 0.55, inside is 1 and z is 1.3 - 1.15 - 0.1 = 0.05, where the last 0.1 lifts the
            // finger off the skin. Beyond the outline inside turns negative, and the limit at 0
            // avoids the root of a negative number.
            float inside = 1 - MathF.Pow((x - Back.X) / Girth.X, 2) - MathF.Pow((y - Back.Y) / Girth.Y, 2);
            return new(x, y, Back.Z - Girth.Z * MathF.Sqrt(MathF.Max(inside, 0)) - 0.1f);
        }
        // The wing's shell is 0.09 thick, a little above the turf's 0.07, so the wing covers the
        // turf where they meet.
        b.Carve(Solid.Ellipsoid(Back, Girth + new Vector3(0.09f))
            .Within(Solid.Ellipsoid(new(3.6f, 1, 0.2f), new(1.35f, 0.62f, 0.8f))), Wing, 0.05f);
        b.Paint = Hide.Towards(Horn, 0.35f);
        var wrist = new Vector2(2.5f, 1.35f);
        // Six points on the straight line from wrist to tip are each moved onto the flank, so the
        // finger bends with the body instead of cutting through it.
        foreach (Vector2 tip in (ReadOnlySpan<Vector2>)[new(4.9f, 1.2f), new(4.7f, 0.7f), new(3.9f, 0.42f), new(3.1f, 0.42f)])
            b.Tube([.. Enumerable.Range(0, 6).Select(i => Vector2.Lerp(wrist, tip, i / 5f)).Select(at => OnFlank(at.X, at.Y))],
                [0.09f, 0.07f, 0.06f, 0.05f, 0.04f, 0.02f]);
    }

    private static void Paw(MeshBuilder b, Vector3 middle)
    {
        b.Paint = Horn;
        // The claws spread: -1, 0 and 1 shift both the foot and the direction along x. The foot of
        // the leg itself belongs to Body.
        for (int claw = -1; claw <= 1; claw++)
            Spike(b, middle + new Vector3(claw * 0.14f - 0.05f, 0, -0.08f - claw * 0.05f),
                new(claw * 0.08f - 0.2f, -0.12f, -0.28f), 0.075f);
    }

    /// <summary>What shows of her where she has only put her head in.</summary>
    internal static void Neck(MeshBuilder b) =>
        b.Carve(Solid.Limb(new(0, 0.6f, 0.5f), new(0.3f, 0.9f, 2.2f), 0.56f, 0.75f), Hide, 0.05f);

    /// <summary>
    /// The head faces -z and is modelled around the caller's origin, so the caller places and turns
    /// it with At.
    /// </summary>
    internal static void Head(MeshBuilder b, bool seesYou = false)
    {
        b.Carve(Solid.Melt(0.1f,
            Solid.Ellipsoid(new(0, 0.62f, 0.3f), new(0.76f, 0.62f, 0.75f)),
            Solid.Block(new(0, 0.46f, -0.65f), new(0.42f, 0.2f, 0.68f), 0.18f),
            Solid.Ball(new(-0.24f, 0.64f, -1.1f), 0.17f), Solid.Ball(new(0.24f, 0.64f, -1.1f), 0.17f),
            Solid.Limb(new(-0.66f, 1.06f, 0.15f), new(-0.2f, 1.04f, -0.16f), 0.14f, 0.1f),
            Solid.Limb(new(0.66f, 1.06f, 0.15f), new(0.2f, 1.04f, -0.16f), 0.14f, 0.1f)), Hide, 0.04f);
        b.Carve(Solid.Block(new(0, 0.12f, -0.5f), new(0.4f, 0.12f, 0.76f), 0.1f), Hide.Towards(Horn, 0.55f), 0.05f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Carve(Solid.Ball(new(side * 0.25f, 0.7f, -1.19f), 0.085f), Palette.Ember, 0.025f);
            Eye(b, side, seesYou);
            b.Carve(Solid.Ellipsoid(new(side * 1.02f, 0.98f, 0.42f), new(0.46f, 0.26f, 0.09f), new(0, 0, side * 22)), Wing, 0.035f);
            b.Paint = Horn;
            b.Tube([new(side * 0.38f, 1.05f, 0.5f), new(side * 0.55f, 1.45f, 0.8f), new(side * 0.58f, 1.65f, 1.25f),
                new(side * 0.45f, 1.9f, 1.55f)], [0.19f, 0.15f, 0.09f, 0.01f], 9);
            for (int tooth = 0; tooth < 4; tooth++) Spike(b, new(side * 0.41f, 0.34f, -1.15f + tooth * 0.22f), new(0, -0.2f, 0), 0.05f);
        }
        for (int i = 0; i < 4; i++) Spike(b, new(0, 1.12f + i * 0.02f, -0.05f + i * 0.24f), new(0, 0.24f, 0.1f), 0.08f);
    }

    private static void Eye(MeshBuilder b, int side, bool isOpen)
    {
        var middle = new Vector3(side * 0.44f, 0.86f, -0.18f);
        // The same ellipsoid is an eyeball when open and a lid in a paler hide when shut.
        b.Carve(Solid.Ellipsoid(middle, new(0.22f, 0.15f, 0.17f)), isOpen ? Palette.Lamplight : Hide.Towards(Horn, 0.5f), 0.03f);
        b.Paint = Palette.Shadow;
        // The slit reaches 0.2 in front of the eye's middle and the eyeball only 0.17, so it
        // stands out. A shut eye gets a curved line instead.
        if (isOpen) b.Carve(Solid.Ellipsoid(middle + new Vector3(0, 0.01f, -0.15f), new(0.035f, 0.12f, 0.05f)), Palette.Shadow, 0.015f);
        else b.Tube([new(side * 0.24f, 0.9f, -0.29f), new(side * 0.36f, 0.84f, -0.35f), new(side * 0.52f, 0.84f, -0.35f),
            new(side * 0.65f, 0.91f, -0.25f)], [0.028f]);
    }

    /// <summary>
    /// The direction and length come from reach. The spike keeps 0.65 of its radius past the middle
    /// and then narrows quickly to a point.
    /// </summary>
    private static void Spike(MeshBuilder b, Vector3 foot, Vector3 reach, float radius) =>
        b.Tube([foot, foot + reach * 0.55f, foot + reach], [radius, radius * 0.65f, 0.005f], 6);
}
