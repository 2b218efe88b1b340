/*
 * Builds a tree after giving it a random turn and scaling it by Size, with Kind choosing the
 * shape. Fir stacks rings of flat-sided boughs on a trunk of its own, while Crown and Willow start
 * from the shared Trunk and add balls of leaves or hanging twigs. Bough takes its colours from
 * b.Paint, so Fir sets the paint before each call. Out turns an angle and a radius into a point
 * for both Bough and Willow.
 */
namespace Rendmark.Workshop;

/// <summary>A tree that fills its cell.</summary>
public sealed class Tree : Model
{
    private static readonly Paint NeedleLow = new("22372F", Grain.Earth, 0.35f, 0.3f) { Thin = 0.25f };
    private static readonly Paint NeedleHigh = new("4C6B47", Grain.Earth, 0.35f, 0.4f) { Thin = 0.3f };

    public TreeKind Kind;
    public float Size = 1;

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(Vector3.Zero, b.Random.NextSingle() * 360, Size);
        switch (Kind)
        {
            case TreeKind.Fir: Fir(b); break;
            case TreeKind.Willow: Willow(b); break;
            case TreeKind.Golden: Crown(b, Leaf("7A3B1C"), Leaf("C08432")); break;
            // A kind without a case of its own gets this green crown.
            default: Crown(b, Leaf("2F4630"), Leaf("74884A")); break;
        }
    }

    private static Paint Leaf(string hex) => new(hex, Grain.Earth, 0.3f) { Thin = 0.5f };

    /// <summary>Rings of drooping, ridged boughs, each smaller, lighter and turned against the last.</summary>
    private static void Fir(MeshBuilder b)
    {
        const int rings = 7;
        const float height = 2;
        b.Paint = Palette.Bark.Vary(b.Random, 0.1f);
        b.Tube([new(0, -0.03f, 0), new(0, 0.12f, 0), new(0.01f, height * 0.5f, 0), new(0, height * 0.9f, 0)],
            [0.12f, 0.075f, 0.05f, 0.01f], 7);
        for (int i = 0; i < 4; i++) Plants.Root(b, i * 1.7f + b.Jitter(0.4f), 0.1f, 0.22f);
        for (int ring = 0; ring < rings; ring++)
        {
            // Runs from 0 at the lowest ring to 1 at the top, which needs at least two rings. From
            // it the height goes from 2 * 0.24 = 0.48 to 1.72, and the reach from 0.54 to about
            // 0.11 before jitter.
            float part = ring / (rings - 1f);
            int boughs = ring < 3 ? 11 : ring < 5 ? 9 : 7;
            for (int i = 0; i < boughs; i++)
            {
                b.Paint = NeedleLow.Towards(NeedleHigh, 0.15f + part * 0.6f + b.Jitter(0.2f)).Vary(b.Random, 0.08f);
                // Half a radian per ring keeps boughs from lining up above each other. The spread
                // is 0.64 of a step to either side, so neighbours overlap: with 11 boughs the step
                // is 0.57 and each bough is 0.73 wide.
                Bough(b, ring * 0.5f + i * MathF.Tau / boughs + b.Jitter(0.09f), MathF.Tau / boughs * 0.64f,
                    height * (0.24f + 0.62f * part),
                    0.54f * (1 - part * 0.8f) * (1 + b.Jitter(0.14f)));
            }
        }
    }

    /// <summary>
    /// One bough is a folded leaf shape: a raised ridge from the trunk with a face falling away on
    /// either side, and a drooping tip. The angles are in radians.
    /// </summary>
    private static void Bough(MeshBuilder b, float angle, float spread, float y, float reach)
    {
        float drop = reach * 0.5f;
        // Heights scale with reach, so small boughs keep the shape of large ones. For a reach of
        // 0.54 the drop is 0.27, which puts the top 0.2 above y and the tip 0.11 below it.
        Vector3 top = new(0, y + drop * 0.75f, 0), ridge = Out(angle, reach * 0.62f, y + drop * 0.08f),
            tip = Out(angle, reach, y - drop * 0.42f);
        Vector3 left = Out(angle - spread, reach * 0.74f, y - drop * 0.34f), right = Out(angle + spread, reach * 0.74f, y - drop * 0.34f);
        // Dark near the trunk, full colour on the ridge and the edge colour at the tip, which
        // gives depth without a texture.
        Vector3 color = b.Paint.Color, shade = color * 0.55f, side = color * 0.8f, edge = b.Paint.Edge;
        // Each face adds corners of its own instead of sharing them, because a shared corner could
        // hold only one normal and the ridge would look smooth.
        Face((top, shade), (ridge, color), (left, side), angle - spread * 0.7f);
        Face((top, shade), (right, side), (ridge, color), angle + spread * 0.7f);
        Face((left, side), (ridge, color), (tip, edge), angle - spread * 0.5f);
        Face((tip, edge), (ridge, color), (right, side), angle + spread * 0.5f);
        // The underside, so that the tree is closed when it is seen from low down.
        int under = b.Add(new(0, y - drop * 0.05f, 0), -Vector3.UnitY, shade), low = b.Add(tip, -Vector3.UnitY, shade);
        b.Triangle(-Vector3.UnitY, under, b.Add(left, -Vector3.UnitY, shade), low);
        b.Triangle(-Vector3.UnitY, under, low, b.Add(right, -Vector3.UnitY, shade));

        void Face((Vector3 Place, Vector3 Color) p, (Vector3 Place, Vector3 Color) q, (Vector3 Place, Vector3 Color) r, float lean)
        {
            // The sign of the cross product depends on the order of the corners, which differs
            // between the faces, so a normal that points down is flipped below.
            Vector3 flat = Vector3.Normalize(Vector3.Cross(q.Place - p.Place, r.Place - p.Place));
            // Leaning the normal outward, to the face's own side, makes the two halves of a bough
            // catch light differently.
            Vector3 normal = Vector3.Normalize((flat.Y < 0 ? -flat : flat) + Out(lean, 0.5f, 0.2f));
            b.Triangle(normal, b.Add(p.Place, normal, p.Color), b.Add(q.Place, normal, q.Color), b.Add(r.Place, normal, r.Color));
        }
    }

    private static Vector3 Out(float angle, float radius, float height)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        return new Vector3(cos * radius, height, sin * radius);
    }

    /// <summary>A swept trunk that forks, with a ball of leaves on every fork.</summary>
    private static void Crown(MeshBuilder b, Paint low, Paint high)
    {
        (Vector3 Center, float Radius)[] crowns =
        [
            (new(0.02f, 1.36f, 0), 0.46f), (new(0.42f, 1.1f, 0.08f), 0.36f), (new(-0.36f, 1.14f, 0.2f), 0.36f),
            (new(-0.12f, 1.06f, -0.38f), 0.34f), (new(0.2f, 1.02f, 0.4f), 0.3f),
        ];
        Trunk(b);
        foreach ((Vector3 center, float radius) in crowns)
        {
            b.Paint = Palette.Bark;
            // The limb starts inside the trunk at 0.6 and ends in the middle of its ball, so both
            // ends are hidden.
            b.Tube([new(0.03f, 0.6f, 0.04f), (new Vector3(0.03f, 0.58f, 0.04f) + center) / 2, center], [0.06f, 0.04f, 0.02f], 6);
            // The count grows with the square of the radius, as the surface does, so balls of
            // different sizes look equally dense. A radius of 0.46 gives 190 + 30 = 220 leaves,
            // and 0.36 gives 146.
            b.LeafBall(center, new Vector3(radius, radius * 0.82f, radius), (int)(900 * radius * radius) + 30, 0.105f, low, high);
        }
    }

    private static void Trunk(MeshBuilder b)
    {
        // This paint also colours the roots below, since Plants.Root sets none.
        b.Paint = Palette.Bark;
        b.Tube([new(0, -0.04f, 0), new(0.01f, 0.1f, 0), new(0.06f, 0.36f, 0.02f), new(0.02f, 0.66f, 0.05f), new(0.03f, 1, 0.02f)],
            [0.19f, 0.125f, 0.095f, 0.085f, 0.05f], 9);
        for (int i = 0; i < 6; i++) Plants.Root(b, i * 1.05f + b.Jitter(0.3f), 0.14f, 0.34f);
    }

    /// <summary>Long twigs that hang from a pollarded head.</summary>
    private static void Willow(MeshBuilder b)
    {
        Paint low = Leaf("3D4F33"), high = Leaf("93A45C");
        Trunk(b);
        for (int twig = 0; twig < 46; twig++)
        {
            // The turn between twigs never repeats a direction, and the square root spreads their
            // reach evenly over the area instead of crowding the middle.
            float angle = twig * 2.39996f, reach = 0.2f + 0.42f * MathF.Sqrt(b.Random.NextSingle()),
                length = 0.5f + 0.35f * b.Random.NextSingle();
            // Twelve leaves a twig, from 0 to 0.99 of its length. No twig is drawn, only the
            // leaves along it.
            for (float down = 0; down < 1; down += 0.09f)
            {
                // Moves out quickly from about 0.22 of reach and is at full reach by down 0.43.
                // From there the leaves hang straight down.
                float away = reach * MathF.Sqrt(MathF.Min(1, down * 2.2f + 0.05f));
                // The sine lifts the twig by 0.16 at down 0.2 and is spent by 0.4, while the
                // squared term pulls it down. The longest twig, 0.85, ends about 0.32 above the
                // ground.
                Vector3 place = Out(angle + b.Jitter(0.08f), away,
                    1.28f + 0.16f * MathF.Sin(MathF.Min(1, down * 2.5f) * MathF.PI) - length * down * down * 1.15f);
                // The last term makes leaves lighter towards the top of the twig.
                b.Paint = low.Towards(high, 0.25f + 0.55f * b.Random.NextSingle() + 0.2f * (1 - down));
                b.Leaf(place, Vector3.Normalize(Out(angle, 1, 0.7f) + b.JitterVector(0.5f)), 0.075f);
            }
        }
    }
}
