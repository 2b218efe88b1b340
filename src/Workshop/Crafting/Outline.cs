namespace Rendmark.Workshop;

/// <summary>The ground plan of a turned or many-sided piece, of radius 1 around the vertical axis.</summary>
public sealed class Outline
{
    private Outline(Side[] sides) => Sides = sides;

    public Side[] Sides { get; }

    /// <summary>With half as many sides, if it is round and has plenty.</summary>
    public Outline Coarse => Sides.Length < 8 || Sides.Any(side => side.IsWorn) ? this
        : new Outline([.. Sides.Chunk(2).Select(pair => pair[0] with { To = pair[^1].To, NormalTo = pair[^1].NormalTo })]);

    public static Outline Round(int sides)
    {
        var result = new Side[sides];
        for (int i = 0; i < sides; i++)
        {
            Vector2 from = Direction(i, sides), to = Direction(i + 1, sides);
            result[i] = new Side(from, to, from, to, false);
        }
        return new Outline(result);
    }

    /// <summary>An even polygon with bevelled upright edges.</summary>
    public static Outline Faceted(int count, float bevel = 0.12f)
    {
        var result = new Side[count * 2];
        for (int i = 0; i < count; i++)
        {
            Vector2 a = Direction(i + 0.5f, count), b = Direction(i + 1.5f, count), c = Direction(i + 2.5f, count);
            Vector2 normal = Vector2.Normalize(a + b), next = Vector2.Normalize(b + c);
            result[i * 2] = new Side(Vector2.Lerp(a, b, bevel), Vector2.Lerp(b, a, bevel), normal, normal, false);
            result[i * 2 + 1] = new Side(Vector2.Lerp(b, a, bevel), Vector2.Lerp(b, c, bevel), normal, next, true);
        }
        return new Outline(result);
    }

    private static Vector2 Direction(float part, int count)
    {
        (float sin, float cos) = MathF.SinCos(part * MathF.Tau / count);
        return new Vector2(cos, sin);
    }

    /// <summary>One side, with the normal at either end.</summary>
    public readonly record struct Side(Vector2 From, Vector2 To, Vector2 NormalFrom, Vector2 NormalTo, bool IsWorn);
}
