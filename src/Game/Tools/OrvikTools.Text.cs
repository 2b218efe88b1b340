using System.Text.RegularExpressions;

// Numbers, times and letters as players read them.
public static partial class OrvikTools
{
    private static readonly string[] PositiveNumericLiterals = MakeLiterals(1);
    private static readonly string[] NegativeNumericLiterals = MakeLiterals(-1);

    private static readonly Color[] s_ArgColors =
    [
        Color.FromBytes(255, 0, 0), Color.FromBytes(255, 165, 0), Color.FromBytes(255, 255, 0), Color.FromBytes(0, 255, 0),
        Color.FromBytes(0, 0, 255), Color.FromBytes(0, 255, 255), Color.FromBytes(111, 0, 250), Color.FromBytes(128, 0, 128),
    ];

    /// <summary>The number as text; small ones, which the interface shows in each frame, cost nothing.</summary>
    public static string GetNumeralString(int num)
    {
        if (num >= 0 && num < PositiveNumericLiterals.Length) return PositiveNumericLiterals[num];
        if (num < 0 && num > -NegativeNumericLiterals.Length) return NegativeNumericLiterals[-num];
        return num.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Whole hours, minutes and seconds, such as 01:02:05; a long campaign has more than 99 hours.</summary>
    public static string FormattedTimeInSeconds(float timeInSeconds)
    {
        long milliseconds = (long)Math.Round(timeInSeconds * 1000.0, MidpointRounding.AwayFromZero);
        TimeSpan time = TimeSpan.FromMilliseconds(milliseconds);
        return string.Format(CultureInfo.InvariantCulture, "{0:D2}:{1:D2}:{2:D2}", (int)time.TotalHours, time.Minutes, time.Seconds);
    }

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(str))]
    public static string? FirstCharToUpper(string? str) =>
        str is { Length: > 1 } ? char.ToUpper(str[0], CultureInfo.CurrentCulture) + str[1..] : str?.ToUpper(CultureInfo.CurrentCulture);

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(str))]
    public static string? FirstCharToLower(string? str) =>
        str is { Length: > 1 } ? char.ToLower(str[0], CultureInfo.CurrentCulture) + str[1..] : str?.ToLower(CultureInfo.CurrentCulture);

    /// <summary>Before a number, the dash of a list would read as a minus.</summary>
    public static string DotLists(string text) => text.Replace("\n  - ", "\n  • ", StringComparison.Ordinal);

    public static string StripHTMLTags(string input) => Tag().Replace(input, "");

    /// <summary>The colour that marks an argument of a message; white beyond the eight that have one.</summary>
    public static Color GetArgColor(int argNum) =>
        argNum >= 0 && argNum < s_ArgColors.Length ? s_ArgColors[argNum] : Color.White;

    [GeneratedRegex("<.*?>")]
    private static partial Regex Tag();

    private static string[] MakeLiterals(int sign) =>
        Enumerable.Range(0, 100).Select(number => (sign * number).ToString(CultureInfo.InvariantCulture)).ToArray();
}
