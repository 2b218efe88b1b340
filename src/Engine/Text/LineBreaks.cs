namespace Rendmark.Engine.Text;

/// <summary>
/// Where a line may end. Western and Korean texts break at spaces and after hyphens, Chinese ones between any two
/// characters, save that no line begins with a closing mark or ends with an opening one. Double names stay whole.
/// </summary>
internal static class LineBreaks
{
    public const char NoBreakSpace = '\u00A0';
    private const char NarrowNoBreakSpace = '\u202F', FigureSpace = '\u2007', WordJoiner = '\u2060';

    /// <summary>Without the short dash: one that touches letters joins the ends of a range, as in "A1–L3".</summary>
    private const string Hyphens = "-\u2010\u2014\u200B";

    private const string NeverFirst = "、。，．：；！？）」』】〕〉》”’…—～·%‰℃,.:;!?)]}\u30FB";
    private const string NeverLast = "（「『【〔〈《“‘([{¥$￥#";

    /// <summary>Whether a line may end between two neighbours.</summary>
    public static bool IsAllowed(int before, int after)
    {
        if (IsSpace(after) || Glues(before) || Glues(after)) return false;
        if (IsSpace(before)) return true;
        if (before == '-' && IsCapital(after)) return false;
        if (Contains(Hyphens, before)) return !Contains(NeverFirst, after) && !IsDigit(after);
        if (!IsIdeograph(before) && !IsIdeograph(after)) return false;
        return !Contains(NeverFirst, after) && !Contains(NeverLast, before);
    }

    /// <summary>Spaces that hang over the end of a line instead of starting a new one.</summary>
    public static bool IsSpace(int character) =>
        character is ' ' or '\t' or '\u3000' || character is >= 0x2000 and <= 0x200A && character != FigureSpace;

    private static bool Glues(int character) => character is NoBreakSpace or NarrowNoBreakSpace or FigureSpace or WordJoiner;

    private static bool Contains(string set, int character) => character < 0x10000 && set.Contains((char)character);

    private static bool IsCapital(int character) => character < 0x10000 && char.IsUpper((char)character);

    private static bool IsDigit(int character) =>
        character < 0x10000 && CharUnicodeInfo.GetUnicodeCategory((char)character) == UnicodeCategory.DecimalDigitNumber;

    // Chinese characters with their marks and full-width forms, without the Korean syllables.
    private static bool IsIdeograph(int character) => character is
        >= 0x2E80 and <= 0x312F or >= 0x31A0 and <= 0xA4CF or >= 0xF900 and <= 0xFAFF
            or >= 0xFF00 and <= 0xFF60 or >= 0x20000 and <= 0x3FFFF;
}
