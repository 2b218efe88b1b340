/// <summary>Turns the keys of texts into what players read in their language.</summary>
public static class OrvikLocalization
{
    /// <summary>The languages of the game by their codes.</summary>
    public static readonly IReadOnlyList<string> AllLanguageCodes =
        ["en", "es", "fr", "de", "it", "pt", "pl", "hu", "zh-cn", "cs", "ko", "ru", "zh-tw"];

    // The signs of the rules, which the game's texts show between their letters.
    public const char RT_GLYPH_HEA = '\uF5D0';
    public const char RT_GLYPH_ADV = '\uF5DE';
    public const char RT_GLYPH_WIL = '\uF5DE';
    public const char RT_GLYPH_SUR = '\uF5E1';
    public const char RT_GLYPH_UPG = '\uF5E2';
    public const char RT_GLYPH_FAT = '\uF5E3';
    public const char RT_GLYPH_ACT = '\uF5E4';
    public const char RT_GLYPH_ATT = '\uF5E4';
    public const char RT_GLYPH_DAM = '\uF5E5';
    public const char RT_GLYPH_SUC = '\uF5E8';
    public const char RT_GLYPH_POW = '\uF5E8';
    public const char RT_GLYPH_QXV04 = '\uF604';

    private const string NoBreakSpace = "U+00A0";

    private static readonly (string Tag, string Glyph)[] Tags =
    [
        ("[HEA]", $"{RT_GLYPH_HEA}"), ("[ADV]", $"{RT_GLYPH_ADV}"), ("[SUC]", $"{RT_GLYPH_SUC}"), ("[SUR]", $"{RT_GLYPH_SUR}"),
        ("[UPG]", $"{RT_GLYPH_UPG}"), ("[FAT]", $"{RT_GLYPH_FAT}"), ("[ACT]", $"{RT_GLYPH_ACT}"), ("[DAM]", $"{RT_GLYPH_DAM}"),
        ("[QXV04]", $"{RT_GLYPH_QXV04}"), ("[ATT]", $"{RT_GLYPH_ATT}"), ("[POW]", $"{RT_GLYPH_POW}"), ("[WIL]", $"{RT_GLYPH_WIL}"),
    ];

    // Some names are part of others, so a table's source depends on this order.
    private static readonly string[] Sources =
    [
        "MainLocalization", "EnemyLocalization", "GlossaryLocalization", "StoryAct1Localization", "ZorvConnectLocalization",
        "qxv04MainLocalization", "qxv04EnemyLocalization", "qxv04GlossaryLocalization", "StoryAct2Localization",
    ];

    static OrvikLocalization()
    {
        foreach (string name in Sources) TermTables.Add(new TermSource(name, isGlobal: true));
        TermTables.Finish = text => ReplaceTags(text);
    }

    /// <summary>The text of a term; a key without a text stands for itself.</summary>
    public static string Get(string key) => Get(key, returnKeyOnMissing: true)!;

    public static string? Get(string key, bool returnKeyOnMissing) =>
        TermTables.Find(key) is { } text ? ReplaceTags(text) : returnKeyOnMissing ? key : null;

    /// <summary>A text with these values in the places that it leaves for them.</summary>
    public static string Format(string key, params ReadOnlySpan<object?> values) =>
        string.Format(CultureInfo.InvariantCulture, Get(key), values);

    /// <summary>The key of a value's name, as "TERM_NEAR".</summary>
    public static string KeyOf(string prefix, Enum value) => prefix + value.ToString().ToUpperInvariant();

    public static bool Exists(string key) => TermTables.Find(key) != null;

    /// <summary>The text as the table has it, with its tags.</summary>
    public static string? GetWithoutUpdatingSources(string key) => TermTables.Find(key);

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(input))]
    public static string? ReplaceTags(string? input)
    {
        if (input == null || (!input.Contains('[') && !input.Contains(NoBreakSpace, StringComparison.Ordinal))) return input;
        foreach ((string tag, string glyph) in Tags) input = input.Replace(tag, glyph, StringComparison.OrdinalIgnoreCase);
        return input.Replace(NoBreakSpace, "\u00A0", StringComparison.Ordinal);
    }

    public static string GetCurrentLanguage() => TermTables.CurrentLanguage;

    public static string GetCurrentLanagueCode() => TermTables.CurrentCode;

    /// <summary>What a language is called in the current one.</summary>
    public static string GetLocalizedLanguageName(string languageInEnglish)
    {
        string name = languageInEnglish.Replace("(", "").Replace(")", "").Replace(' ', '_').ToUpperInvariant();
        return Get("UI_LANGUAGE_" + name);
    }

    /// <summary>Gives a table to the first source whose name is part of the table's path.</summary>
    public static void ImportLanguageCSV(string filePath, string csvData, ImportMode updateMode) =>
        TermTables.Import(filePath, csvData, updateMode);
}
