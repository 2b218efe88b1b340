using System.Collections.Concurrent;

namespace Rendmark.Engine.Text;

/// <summary>What texts call by name: the styles of labels, the styles of words inside them, colours.</summary>
public static class StyleSheet
{
    private static readonly ConcurrentDictionary<string, TextStyle> Styles = new();
    private static readonly ConcurrentDictionary<string, Func<TextFormat, TextFormat>> Formats = new();
    private static readonly ConcurrentDictionary<string, Color> Colors = new(StringComparer.OrdinalIgnoreCase);

    public static void Add(string name, TextStyle style) => Styles[name] = style;

    /// <summary>Adds a style for words inside a text, called by the tag "style".</summary>
    public static void AddFormat(string name, Func<TextFormat, TextFormat> change) => Formats[name] = change;

    public static void AddColor(string name, Color color) => Colors[name] = color;

    public static TextStyle? Find(string name) => Styles.GetValueOrDefault(name);

    public static Func<TextFormat, TextFormat>? FindFormat(string name) => Formats.GetValueOrDefault(name);

    /// <summary>Reads a known name or "#RRGGBB" and "#RRGGBBAA".</summary>
    public static bool TryReadColor(string text, out Color color) =>
        text.StartsWith('#') ? Color.TryParse(text, out color) : Colors.TryGetValue(text, out color);
}
