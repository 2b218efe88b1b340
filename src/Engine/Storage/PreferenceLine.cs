/*
 * Turns one preference into a line of text and back, with Append writing the form that TryRead
 * takes apart. Key and text are escaped so that no raw tab or line end is left in them, and a
 * split at tabs then gives exactly three parts. Numbers use the invariant culture, so the system's
 * language does not change how they read.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Rendmark.Engine.Storage;

/// <summary>An entry of the preferences as a line of text: its key, its kind and its value, with tabs between them.</summary>
internal static class PreferenceLine
{
    public static void Append(StringBuilder text, string key, object value)
    {
        AppendEscaped(text, key);
        // The value must be an int, a float or a string: another kind leaves only the key on the
        // line, which TryRead refuses.
        switch (value)
        {
            case int whole: text.Append("\tint\t").Append(whole.ToString(CultureInfo.InvariantCulture)); break;
            case float fraction: text.Append("\tfloat\t").Append(fraction.ToString("R", CultureInfo.InvariantCulture)); break;
            case string words: AppendEscaped(text.Append("\ttext\t"), words); break;
        }
        text.Append('\n');
    }

    /// <summary>
    /// Expects the line without its line end. The key is unescaped first because it must be set
    /// even when the result is false.
    /// </summary>
    public static bool TryRead(string line, out string key, [NotNullWhen(true)] out object? value)
    {
        value = null;
        string[] parts = line.Split('\t');
        if (!TryUnescape(parts[0], out key) || parts.Length != 3) return false;
        switch (parts[1])
        {
            case "int" when int.TryParse(parts[2], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int whole):
                value = whole;
                return true;
            case "float" when float.TryParse(parts[2], NumberStyles.Float, CultureInfo.InvariantCulture, out float fraction):
                value = fraction;
                return true;
            case "text" when TryUnescape(parts[2], out string words):
                value = words;
                return true;
            default:
                return false;
        }
    }

    // Half a surrogate pair has no place in a file, but may be part of an enciphered text.
    private static void AppendEscaped(StringBuilder text, string words)
    {
        foreach (char letter in words)
        {
            // A tab becomes \0009. The code has four digits each time, so the reader knows where
            // it ends without a closing mark.
            if (letter == '\\' || char.IsControl(letter) || char.IsSurrogate(letter))
                text.Append(CultureInfo.InvariantCulture, $"\\{(int)letter:x4}");
            else text.Append(letter);
        }
    }

    private static bool TryUnescape(string words, out string text)
    {
        text = words;
        if (!words.Contains('\\')) return !words.Any(char.IsControl);
        var plain = new StringBuilder(words.Length);
        for (int i = 0; i < words.Length; i++)
        {
            if (words[i] != '\\')
            {
                plain.Append(words[i]);
                continue;
            }
            // The fourth digit must still lie inside the text: \0041 has 5 characters, so from i =
            // 0 the last digit is at index 4. On failure the caller gets false and the words still
            // escaped.
            if (i + 4 >= words.Length || !ushort.TryParse(words.AsSpan(i + 1, 4), NumberStyles.AllowHexSpecifier,
                    CultureInfo.InvariantCulture, out ushort letter)) return false;
            plain.Append((char)letter);
            // Passes the four digits; the loop's own step passes the backslash.
            i += 4;
        }
        text = plain.ToString();
        return true;
    }
}
