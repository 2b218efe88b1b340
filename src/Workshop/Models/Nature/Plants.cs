/*
 * Draws small plants and tree roots into the builder of another model, at a place that the caller
 * gives. Apart from Root, the methods set b.Paint themselves and leave it changed, so a caller
 * must set its own paint again before it draws on. Root uses whatever paint is current.
 */
namespace Rendmark.Workshop;

/// <summary>Small plants that other models grow.</summary>
internal static class Plants
{
    private static readonly string[] Petals = ["D8CFA8", "C99A3A", "7C86B8"];

    public static void Tuft(MeshBuilder b, Vector3 at, float size = 1)
    {
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.05f + b.Jitter(0.4f));
            // The lean is multiplied by the height below, so a tip moves out by 0.25 to 0.75 of
            // its blade's height whatever the size.
            float lean = 0.25f + 0.5f * b.Random.NextSingle(), height = (0.09f + 0.08f * b.Random.NextSingle()) * size;
            Vector3 outward = new(cos, 0, sin), across = new Vector3(-sin, 0, cos) * 0.014f * size;
            // Mostly upward, so that the blades catch light like the ground they stand on instead
            // of as upright faces.
            Vector3 normal = Vector3.Normalize(outward * 0.4f + Vector3.UnitY);
            b.Paint = Palette.Grass.Vary(b.Random, 0.2f) with { Thin = 0.6f };
            int left = b.Add(at - across, normal, b.Paint.Color * 0.7f), right = b.Add(at + across, normal, b.Paint.Color * 0.7f);
            int tip = b.Add(at + outward * lean * height + new Vector3(0, height, 0), normal, b.Paint.Edge);
            // The same three corners are drawn facing both ways, so that the flat blade can be
            // seen from either side.
            b.Triangle(outward, left, right, tip);
            b.Triangle(-outward, left, right, tip);
        }
    }

    public static void Flowers(MeshBuilder b, Vector3 at)
    {
        // Chosen once per call, so the flowers of one clump share a colour and differ only
        // slightly.
        Paint petals = new(Petals[b.Random.Next(Petals.Length)], Grain.Cloth, 0.1f) { Thin = 0.5f };
        for (int i = 0; i < 3; i++)
        {
            b.Paint = petals.Vary(b.Random, 0.1f);
            using (b.At(at + new Vector3(b.Jitter(0.09f), 0.05f + 0.04f * b.Random.NextSingle(), b.Jitter(0.09f))))
                b.Loft(Outline.Round(5), [new(0.006f, -0.008f), new(0.022f, 0.004f), new(0.008f, 0.01f)], 0.001f);
        }
    }

    public static void Reeds(MeshBuilder b, Vector3 at, int count = 7)
    {
        for (int i = 0; i < count; i++)
        {
            Vector3 foot = at + new Vector3(b.Jitter(0.05f), 0, b.Jitter(0.05f));
            Vector3 tip = foot + new Vector3(b.Jitter(0.08f), 0.28f + 0.16f * b.Random.NextSingle(), b.Jitter(0.08f));
            b.Paint = Palette.Grass.Vary(b.Random, 0.2f) with { Thin = 0.5f };
            b.Tube([foot, (foot + tip) / 2, tip], [0.008f, 0.006f, 0.002f], 3);
            // Reeds 0, 3, 6 and so on carry a brown head: three of the default 7, two when count
            // is 6.
            if (i % 3 != 0) continue;
            b.Paint = Palette.Soil;
            b.Tube([Vector3.Lerp(foot, tip, 0.72f), Vector3.Lerp(foot, tip, 0.92f)], [0.014f], 5);
        }
    }

    public static void LilyPad(MeshBuilder b, Vector3 at)
    {
        b.Paint = Palette.Moss.Vary(b.Random, 0.2f) with { Gloss = 0.4f };
        using (b.At(at)) b.Loft(Outline.Round(9), [new(0.035f + 0.03f * b.Random.NextSingle(), 0), new(0.04f, 0.006f)], 0.02f);
    }

    /// <summary>Roots that leave a trunk.</summary>
    public static void Root(MeshBuilder b, float angle, float radius, float length)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        // The root starts inside the trunk, at a fifth of radius, and dips to -0.03 so that its
        // end is buried. The angle is in radians.
        b.Tube([At(radius * 0.2f, 0.16f), At(radius, 0.06f), At(length, -0.03f)], [0.045f, 0.04f, 0.015f], 5);

        Vector3 At(float away, float height) => new(cos * away, height, sin * away);
    }
}
