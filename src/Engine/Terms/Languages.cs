namespace Rendmark.Engine.Terms;

/// <summary>Languages go by name in the program and by code in files.</summary>
public static class Languages
{
    public const string English = "English";
    public const string EnglishCode = "en";

    private static readonly (string Name, string Code)[] Known =
    [
        (English, EnglishCode), ("Spanish", "es"), ("French", "fr"), ("German", "de"), ("Italian", "it"),
        ("Portuguese", "pt"), ("Polish", "pl"), ("Hungarian", "hu"), ("Chinese (Simplified)", "zh-cn"), ("Czech", "cs"),
        ("Korean", "ko"), ("Russian", "ru"), ("Chinese (Traditional)", "zh-tw"),
    ];

    /// <summary>The code of a language; a name that isn't known stands for itself.</summary>
    public static string FindCode(string name) =>
        Known.FirstOrDefault(language => Same(language.Name, name)).Code ?? name.ToLowerInvariant();

    /// <summary>What the player's system speaks, or English when we don't.</summary>
    public static string FindForSystem(CultureInfo system)
    {
        string code = system.TwoLetterISOLanguageName;
        if (code == "zh") code = system.Name.Contains("Hant") || system.Name is "zh-TW" or "zh-HK" or "zh-MO" ? "zh-tw" : "zh-cn";
        return Known.FirstOrDefault(language => language.Code == code).Name ?? English;
    }

    /// <summary>
    /// How the language sorts, writes capitals and names days. Numbers look the same everywhere, in files as on screen.
    /// </summary>
    public static CultureInfo FindCulture(string code)
    {
        CultureInfo culture;
        try
        {
            culture = new CultureInfo(code);
        }
        catch (CultureNotFoundException)
        {
            culture = new CultureInfo(EnglishCode);
        }
        culture.NumberFormat = CultureInfo.InvariantCulture.NumberFormat;
        return culture;
    }

    private static bool Same(string a, string b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);
}
