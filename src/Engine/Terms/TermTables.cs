namespace Rendmark.Engine.Terms;

/// <summary>
/// Every text that players see, by its key, in their language. What that language lacks is shown in English.
/// </summary>
public static class TermTables
{
    private const string LanguagePreference = "LANGUAGE";
    private const string TouchVariant = "[touch]";

    private static readonly List<TermSource> AllSources = [];

    private static string? s_language;
    private static string s_code = "";

    /// <summary>Raised when labels have to look up their texts again.</summary>
    public static event Action? Refreshed;

    /// <summary>What the game does to a text before a label shows it, such as putting signs in.</summary>
    public static Func<string, string> Finish { get; set; } = text => text;

    /// <summary>In the order in which they are asked.</summary>
    public static IReadOnlyList<TermSource> Sources => AllSources;

    /// <summary>
    /// The language by its name. The player's last choice is remembered; before the first one it is the system's.
    /// </summary>
    public static string CurrentLanguage
    {
        get
        {
            if (s_language == null)
                Use(PreferenceStore.Instance.Get(LanguagePreference, Languages.FindForSystem(CultureInfo.InstalledUICulture)));
            return s_language!;
        }
        set
        {
            Use(value);
            PreferenceStore.Instance.Set(LanguagePreference, value);
            PreferenceStore.Instance.Save();
        }
    }

    public static string CurrentCode
    {
        get
        {
            _ = CurrentLanguage;
            return s_code;
        }
    }

    public static void Add(TermSource source) => AllSources.Add(source);

    /// <summary>Drops the terms that a scene brought along.</summary>
    public static void RemoveNonGlobalSources()
    {
        for (int i = AllSources.Count - 1; i >= 0; i--)
        {
            if (AllSources[i].IsGlobal) continue;
            Log.Info($"Removing {AllSources[i].Name} from LocalizationManager");
            AllSources.RemoveAt(i);
        }
    }

    /// <summary>Gives a table to the first source whose name is part of the table's path. Without one nothing happens.</summary>
    public static void Import(string path, string table, ImportMode mode) =>
        AllSources.Find(source => path.Contains(source.Name, StringComparison.Ordinal))?.Import(table, mode);

    /// <summary>Null when neither the current language nor English has a text for the key.</summary>
    public static string? Find(string key) =>
        (TouchScreen.IsSupported ? FindAnywhere(key + TouchVariant) : null) ?? FindAnywhere(key);

    /// <summary>The text for a label; a key without one shows itself.</summary>
    public static string Show(string key) => Find(key) is { } text ? Finish(text) : key;

    public static void RefreshLabels() => Refreshed?.Invoke();

    /// <summary>Forgets all terms and the language, which the next start reads again.</summary>
    internal static void Clear()
    {
        AllSources.RemoveAll(source => !source.IsGlobal);
        foreach (TermSource source in AllSources) source.Clear();
        s_language = null;
    }

    private static string? FindAnywhere(string key) => Find(key, CurrentCode) ?? Find(key, Languages.EnglishCode);

    private static string? Find(string key, string code)
    {
        foreach (TermSource source in AllSources)
            if (source.Find(key, code) is { } text) return text;
        return null;
    }

    private static void Use(string language)
    {
        s_language = language;
        s_code = Languages.FindCode(language);
        CultureInfo.DefaultThreadCurrentCulture = Languages.FindCulture(s_code);
    }
}
