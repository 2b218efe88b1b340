namespace Rendmark.Workshop;

/// <summary>What people carry. Everything is a little larger than life, or it would be lost on the board.</summary>
internal static class Gear
{
    /// <summary>A broad blade with a brass guard; the hand is around its grip.</summary>
    public static void Sword(MeshBuilder b, Vector3 hand, Vector3 direction, float length)
    {
        Vector3 along = Vector3.Normalize(direction);
        b.Paint = Palette.Rope;
        b.Rod(hand - along * 0.06f, hand + along * 0.05f, 0.014f);
        b.Paint = Palette.Brass;
        using (b.Along(hand + along * 0.045f, along))
        {
            b.BlockAt(new(0, 0.01f, 0), new(0.11f, 0.022f, 0.035f), 0.006f);
            Blade(b, length, 0.032f, 0.009f);
        }
        b.Paint = Palette.Brass;
        b.Rock(hand - along * 0.065f, new Vector3(0.02f), 8, 8, 1, 0);
    }

    /// <summary>A blade along y from the origin, in the present place.</summary>
    public static void Blade(MeshBuilder b, float length, float width, float thick)
    {
        b.Paint = Palette.Steel;
        float tip = width * 0.18f, edge = thick * 0.4f;
        b.Hexahedron(
        [
            new(-width, 0, -thick), new(width, 0, -thick), new(-tip, length, -edge), new(tip, length, -edge),
            new(-width, 0, thick), new(width, 0, thick), new(-tip, length, edge), new(tip, length, edge),
        ], thick * 0.9f);
    }

    /// <summary>
    /// A hooked blade in the plane of x and y of the present place. It leaves the origin along y and bends towards +x.
    /// </summary>
    /// <param name="bend">Degrees from its foot to its tip.</param>
    public static void HookedBlade(MeshBuilder b, float length, float bend, float width, float thick)
    {
        const int parts = 7;
        b.Paint = Palette.Steel with { Edge = Palette.Steel.Color * 1.1f };
        Vector2 at = Vector2.Zero, side = Vector2.UnitX;
        float step = length / parts, wide = width;
        for (int i = 0; i < parts; i++)
        {
            (float sin, float cos) = MathF.SinCos(bend * (i + 1) / parts * MathF.PI / 180);
            Vector2 along = new(sin, cos), next = at + along * step, nextSide = new(cos, -sin);
            float narrow = width * MathF.Sqrt(1 - (i + 1f) / (parts + 0.15f));
            b.Hexahedron(
            [
                At(at - side * wide, -thick), At(at + side * wide * 0.5f, -thick), At(next - nextSide * narrow, -thick),
                At(next + nextSide * narrow * 0.5f, -thick),
                At(at - side * wide, thick), At(at + side * wide * 0.5f, thick), At(next - nextSide * narrow, thick),
                At(next + nextSide * narrow * 0.5f, thick),
            ], 0.0004f, sides: Sides.All & ~(Sides.Bottom | Sides.Top));
            (at, side, wide) = (next, nextSide, narrow);
        }

        static Vector3 At(Vector2 place, float z) => new(place.X, place.Y, z);
    }

    /// <summary>A shaft through a hand, with so much of it above and below.</summary>
    public static void Shaft(MeshBuilder b, Vector3 hand, Vector3 direction, float above, float below, float radius, Paint paint)
    {
        Vector3 along = Vector3.Normalize(direction);
        b.Paint = paint;
        b.Tube([hand - along * below, hand, hand + along * above], [radius * 0.9f, radius, radius * 0.92f], 7);
    }

    /// <summary>A hammer whose head lies across the end of its handle.</summary>
    public static void Hammer(MeshBuilder b, Vector3 hand, Vector3 direction, float length, float head, Paint iron)
    {
        Shaft(b, hand, direction, length, 0.09f, 0.015f, Palette.Oak);
        Vector3 along = Vector3.Normalize(direction);
        using (b.Along(hand + along * (length - head * 0.3f), along))
        {
            b.Paint = iron;
            b.BlockAt(new(0, head * 0.3f, 0), new(head * 2, head * 0.9f, head * 0.9f), head * 0.12f);
            b.Paint = Palette.Brass;
            b.BlockAt(new(0, head * 0.3f, 0), new(head * 0.5f, head, head), head * 0.08f);
        }
    }

    /// <summary>A written strip that hangs from a hand and runs out on the floor.</summary>
    public static void Paper(MeshBuilder b, Vector3 top, float width)
    {
        const int lines = 10;
        Vector3 At(float part) => top with { Y = 0.02f + top.Y * (1 - part), Z = top.Z - 0.14f * part * part };
        for (int i = 0; i < lines; i++)
        {
            Vector3 from = At((i + 1f) / lines), up = At((float)i / lines) - from;
            using IDisposable place = b.Along(from, up);
            b.Paint = Palette.Chalk with { Edge = Palette.Chalk.Color };
            b.Block(new(-width / 2, -0.002f, -0.005f), new(width / 2, up.Length() + 0.002f, 0.005f), 0.001f);
            b.Paint = Palette.Shadow;
            b.BlockAt(new(0, up.Length() / 2, -0.005f), new(width * (0.7f - i % 3 * 0.14f), 0.011f, 0.004f), 0.001f);
        }
        b.Paint = Palette.Chalk;
        Vector3 across = new(width / 2, 0, 0);
        foreach (Vector3 roll in (ReadOnlySpan<Vector3>)[At(0), At(1)]) b.Rod(roll - across, roll + across, 0.026f);
    }

    /// <summary>Half a hazel stick: bark on one side, pale wood and notches on the other.</summary>
    public static void HalfStick(MeshBuilder b, Vector3 from, Vector3 to, float radius)
    {
        Vector3 along = to - from;
        using (b.Along(from, along))
        {
            float length = along.Length();
            b.Paint = Palette.Bark.Towards(Palette.Moss, 0.35f);
            b.Block(new(-radius, 0, 0), new(radius, length, radius), radius * 0.4f);
            b.Paint = Palette.Pine.Towards(Palette.Chalk, 0.4f);
            b.Block(new(-radius * 0.94f, 0.004f, -radius * 0.3f), new(radius * 0.94f, length - 0.004f, radius * 0.12f), radius * 0.2f);
            b.Paint = Palette.Shadow;
            for (int i = 0; i < 4; i++)
                b.BlockAt(new(0, length * (0.22f + i * 0.17f), -radius * 0.3f), new(radius * 1.9f, radius * 0.35f, radius * 0.2f), 0.001f);
        }
    }
}
