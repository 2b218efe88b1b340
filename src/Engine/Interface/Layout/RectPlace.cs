using System.Diagnostics.CodeAnalysis;

namespace Rendmark.Engine.Interface;

/// <summary>
/// A rectangle's place as scene files write it: "right top 24 40 220 64" hangs on two edges, 24 and 40 inwards, and
/// has a width and a height. Without an edge, an axis counts from its middle. A size of "fill" reaches across and keeps
/// the distance at both ends. "fill 40 24 40 24" gives the distances from left, top, right and bottom; those with a "%"
/// are parts of the parent.
/// </summary>
public readonly record struct RectPlace(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position, Vector2 Size)
    : IParsable<RectPlace>
{
    public static readonly RectPlace Full = new(Vector2.Zero, Vector2.One, new(0.5f), Vector2.Zero, Vector2.Zero);

    public static RectPlace Parse(string text, IFormatProvider? culture = null) =>
        TryParse(text, culture, out RectPlace place) ? place : throw new FormatException($"\"{text}\" is no place.");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? culture, out RectPlace place)
    {
        place = Full;
        string[] words = (text ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words is ["fill"]) return true;
        if (words is ["fill", ..]) return TryReadDistances(words.AsSpan(1), ref place);

        // From the left and, since y points up, from the bottom: 0, 1, or the middle.
        float x = 0.5f, y = 0.5f;
        int edges = 0;
        for (; edges < words.Length && char.IsLetter(words[edges][0]); edges++)
        {
            switch (words[edges])
            {
                case "left": x = 0; break;
                case "right": x = 1; break;
                case "bottom": y = 0; break;
                case "top": y = 1; break;
                default: return false;
            }
        }
        if (words.Length != edges + 4
            || !TryReadAxis(words[edges], words[edges + 2], x, out Axis across)
            || !TryReadAxis(words[edges + 1], words[edges + 3], y, out Axis up)) return false;
        float height = y == 0.5f ? -up.Position : up.Position;
        place = new(
            new(across.Min, up.Min), new(across.Max, up.Max), new(across.Pivot, up.Pivot),
            new(across.Position, height), new(across.Size, up.Size));
        return true;
    }

    private static bool TryReadDistances(ReadOnlySpan<string> words, ref RectPlace place)
    {
        if (words.Length != 4) return false;
        Span<float> shares = stackalloc float[4], distances = stackalloc float[4];
        for (int i = 0; i < 4; i++)
        {
            bool isShare = words[i].EndsWith('%');
            if (!TryRead(words[i].TrimEnd('%'), out float number)) return false;
            if (isShare) shares[i] = number / 100;
            else distances[i] = number;
        }
        (float left, float top, float right, float bottom) = (distances[0], distances[1], distances[2], distances[3]);
        place = new(new(shares[0], shares[3]), new(1 - shares[2], 1 - shares[1]), new(0.5f),
            new((left - right) / 2, (bottom - top) / 2), new(-left - right, -top - bottom));
        return true;
    }

    private static bool TryReadAxis(string distance, string size, float edge, out Axis axis)
    {
        axis = default;
        if (!TryRead(distance, out float inwards)) return false;
        if (size == "fill")
        {
            axis = new Axis(0, 1, 0.5f, 0, -2 * inwards);
            return true;
        }
        if (!TryRead(size, out float length)) return false;
        axis = new Axis(edge, edge, edge, edge == 1 ? -inwards : inwards, length);
        return true;
    }

    private static bool TryRead(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    private readonly record struct Axis(float Min, float Max, float Pivot, float Position, float Size);
}
