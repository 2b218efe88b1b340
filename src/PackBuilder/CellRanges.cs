using System.Text;
using System.Text.RegularExpressions;

namespace Rendmark.PackBuilder;

/// <summary>Keeps ranges of cells, such as "A1 to L3" and "D to F", on one line wherever a text is shown.</summary>
internal static partial class CellRanges
{
    public static byte[] KeepWhole(byte[] table) =>
        Encoding.UTF8.GetBytes(Range().Replace(Encoding.UTF8.GetString(table), range => range.Value.Replace(' ', '\u00A0')));

    [GeneratedRegex(@"\b[A-Z]\d{0,2} to [A-Z]\d{0,2}\b")]
    private static partial Regex Range();
}
