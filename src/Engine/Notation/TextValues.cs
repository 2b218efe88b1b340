using System.Collections.Concurrent;
using System.Reflection;

namespace Rendmark.Engine.Notation;

/// <summary>
/// Reads plain values as content files write them: blanks separate the parts of one value ("1 0 2.5"), names of
/// flags too. A type of your own joins by implementing <see cref="IParsable{TSelf}"/>.
/// </summary>
public static class TextValues
{
    private static readonly ConcurrentDictionary<Type, Func<string, object?>?> Known = new()
    {
        [typeof(string)] = text => text,
        [typeof(float)] = text => ReadNumbers(text, 1) is { } n ? n[0] : null,
        [typeof(Vector2)] = text => ReadNumbers(text, 2) is { } n ? new Vector2(n) : null,
        [typeof(Vector3)] = text => ReadNumbers(text, 3) is { } n ? new Vector3(n) : null,
        [typeof(Margins)] = text => ReadNumbers(text, 4) is { } n ? new Margins(n[0], n[1], n[2], n[3]) : null,
        [typeof(Quaternion)] = text => ReadNumbers(text, 3) is { } n ? Angles.ToRotation(new Vector3(n)) : null,
        [typeof(Cell)] = text => ReadWholeNumbers(text, 2) is { } n ? new Cell(n[0], n[1]) : null,
        [typeof(Cell3)] = text => ReadWholeNumbers(text, 3) is { } n ? new Cell3(n[0], n[1], n[2]) : null,
        [typeof(Type)] = TypeNames.Find,
        [typeof(Color)] = text => Color.TryParse(text, out Color color) ? color : null,
    };

    /// <summary>
    /// The function that reads this type and answers null to nonsense; null for types that no text alone can hold.
    /// </summary>
    public static Func<string, object?>? For(Type type) => Known.GetOrAdd(type, Make);

    private static Func<string, object?>? Make(Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner) return For(inner);
        if (type.IsEnum) return text => ReadEnum(type, text);
        if (!type.GetInterfaces().Any(role => IsParsable(role, type))) return null;
        MethodInfo parser = typeof(TextValues).GetMethod(nameof(Parse), BindingFlags.Static | BindingFlags.NonPublic)!;
        return parser.MakeGenericMethod(type).CreateDelegate<Func<string, object?>>();
    }

    private static bool IsParsable(Type role, Type type) => role.IsGenericType
        && role.GetGenericTypeDefinition() == typeof(IParsable<>) && role.GenericTypeArguments[0] == type;

    private static object? Parse<T>(string text) where T : IParsable<T> =>
        T.TryParse(text, CultureInfo.InvariantCulture, out T? value) ? value : null;

    private static object? ReadEnum(Type type, string text)
    {
        // Numbers would hide what is meant, and pass even when no name has them.
        if (text.Length == 0 || char.IsDigit(text[0]) || text[0] is '-' or '+') return null;
        // Several names are added up, which makes a name that nobody wrote where only one can hold.
        if (text.AsSpan().ContainsAny(' ', ',') && !type.IsDefined(typeof(FlagsAttribute), inherit: false)) return null;
        return Enum.TryParse(type, text.Replace(' ', ','), ignoreCase: true, out object? value) ? value : null;
    }

    private static float[]? ReadNumbers(string text, int count)
    {
        var numbers = new float[count];
        int at = 0;
        foreach (Range part in text.AsSpan().Split(' '))
        {
            if (part.Start.Value == part.End.Value && text.Length > 0) continue;
            if (at == count || !TryRead(text.AsSpan(part), out numbers[at++])) return null;
        }
        return at == count ? numbers : null;
    }

    private static bool TryRead(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    private static int[]? ReadWholeNumbers(string text, int count) =>
        ReadNumbers(text, count) is { } numbers && numbers.All(float.IsInteger)
            ? Array.ConvertAll(numbers, number => (int)number)
            : null;
}
