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

    /// <summary>Adds what a style looks like while the widget around the text stands in a state.</summary>
    public static void Add(string name, string state, TextStyle style) => Styles[KeyOf(name, state)] = style;

    public static bool Has(string name) => Styles.ContainsKey(name);

    /// <summary>The style of a text in a state, or else its usual one. An unknown name is logged once and gives blank letters.</summary>
    public static TextStyle Find(string name, string state = "")
    {
        if (state != "" && Styles.TryGetValue(KeyOf(name, state), out TextStyle? style)) return style;
        if (Styles.TryGetValue(name, out style)) return style;
        Log.Warning($"There is no text style called \"{name}\".");
        return Styles.GetOrAdd(name, new TextStyle(new FontAsset("none", FontFace.None), 400, 24, Color.White));
    }

    public static Func<TextFormat, TextFormat>? FindFormat(string name) => Formats.GetValueOrDefault(name);

    /// <summary>Reads a known name or "#RRGGBB" and "#RRGGBBAA".</summary>
    public static bool TryReadColor(string text, out Color color) =>
        text.StartsWith('#') ? Color.TryParse(text, out color) : Colors.TryGetValue(text, out color);

    private static string KeyOf(string name, string state) => $"{name}, {state}";
}
