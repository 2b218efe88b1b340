using System.Text;
using System.Text.RegularExpressions;

namespace Rendmark.PackBuilder;

/// <summary>
/// Keeps on one line, wherever a text is shown, what is read as one: ranges of cells, such as "A1 to L3" and "D to F", terms
/// of play with their number, such as "2 Breath", and a count that ends a text, such as "Turnips left: {0}."
/// </summary>
internal static partial class UnbrokenPhrases
{
    public static byte[] KeepWhole(byte[] table) =>
        Encoding.UTF8.GetBytes(Phrase().Replace(Encoding.UTF8.GetString(table), phrase => phrase.Value.Replace(' ', '\u00A0')));

    [GeneratedRegex(@"\b[A-Z]\d{0,2} to [A-Z]\d{0,2}\b|\b\d+ (?=\p{Lu})|(?<=:) (?=(<b>)?\{\d\}(</b>)?\.(?! ))")]
    private static partial Regex Phrase();
}
