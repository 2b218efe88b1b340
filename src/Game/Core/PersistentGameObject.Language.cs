namespace Orvik.Core;

// The language of the game: its settings and fonts, its texts, and its voices.
public sealed partial class PersistentGameObject
{
    private const string LanguageSettingsError = "Error loading language settings for '{0}'";

    /// <summary>The tables of texts that each language has; {0} is its code.</summary>
    public static readonly IReadOnlyList<string> AllCSVPaths =
    [
        "Qelm/Localization/QXV01/{0}/MainLocalization.csv",
        "Qelm/Localization/QXV01/{0}/EnemyLocalization.csv",
        "Qelm/Localization/QXV01/{0}/GlossaryLocalization.csv",
        "Qelm/Localization/QXV01/{0}/StoryAct1Localization.csv",
        "Qelm/Localization/QXV01/{0}/ZorvConnectLocalization.csv",
        "Qelm/Localization/QXV04/{0}/qxv04MainLocalization.csv",
        "Qelm/Localization/QXV04/{0}/qxv04EnemyLocalization.csv",
        "Qelm/Localization/QXV04/{0}/qxv04GlossaryLocalization.csv",
        "Qelm/Localization/QXV04/{0}/StoryAct2Localization.csv",
    ];

    /// <summary>Null until the first language is loaded.</summary>
    public LanguageSettings? CurrentLanguageSettings { get; set; }

    public bool IsSwitchingLanguage { get; private set; }

    /// <summary>
    /// Told when everything speaks the new language. Labels that show a term have changed by themselves; whoever
    /// built texts of several terms builds them again.
    /// </summary>
    public event Action? LanguageSwitched;

    public void SwitchLanguage(string language, string langCode)
    {
        IsSwitchingLanguage = true;
        Start(SwitchLanguageRoutine(language, langCode));
    }

    public void LoadLanguageSettings(string language) => Start(LoadLanguageSettingsRoutine(language));

    public void ReloadGlossaryTerms() => Start(ReloadGlossaryTermsRoutine());

    public IEnumerator LoadLanguageSettingsRoutine(string language)
    {
        string name = CompactName(language);
        yield return _abLoader.LoadBundleRoutine("language/" + name.ToLowerInvariant());
        var settings = _abLoader.LoadAsset<LanguageSettings>($"Qelm/Language Settings/{name}Settings.asset");
        if (settings == null)
        {
            OrvikDebug.LogErrorFormat(LanguageSettingsError, language);
            yield break;
        }
        CurrentLanguageSettings = settings;
        if (settings.LocalizedLogo == null)
        {
            yield return _abLoader.LoadBundleRoutine("language/english");
            settings.LocalizedLogo = _abLoader.LoadAsset<Texture>("Qelm/Textures/Titlescreen/Logo_EN.png");
        }
        if (TitlesceneController.IsInitialized) TitlesceneController.Instance.LocalizedLogo.Texture = settings.LocalizedLogo;
    }

    /// <summary>Takes in the texts of a language. A table that is missing costs its texts only.</summary>
    public IEnumerator LoadLanguageRoutine(string languageCode, ImportMode updateMode)
    {
        string code = languageCode.ToLowerInvariant();
        yield return _abLoader.LoadBundleRoutine("loc/" + code);
        foreach (string format in AllCSVPaths)
        {
            string path = format.Replace("{0}", code);
            if (_abLoader.LoadAsset<BytesAsset>(path) is { } table) OrvikLocalization.ImportLanguageCSV(path, table.Text, updateMode);
            else OrvikDebug.LogErrorFormat("Error loading csv file {0}", path);
        }
    }

    public IEnumerator LoadLanguageAudioRoutine(string language)
    {
        string platform = AssetBundleLoader.GetPlatformName().ToLowerInvariant();
        yield return _abLoader.LoadBundleRoutine($"audio/{platform}/{CompactName(language).ToLowerInvariant()}");
        _audioController.LoadPackage(language);
    }

    /// <summary>Gives both fonts the language's own for letters that they lack.</summary>
    public IEnumerator LoadFallBackFontsRoutine()
    {
        if (CurrentLanguageSettings is not { } settings)
        {
            OrvikDebug.LogErrorFormat(LanguageSettingsError, CompactName(OrvikLocalization.GetCurrentLanguage()));
            yield break;
        }
        (List<FontAsset> body, List<FontAsset> headings) = (settings.fontAssets, settings.headerFontAsset);
        if (body.Count == 0)
        {
            yield return _abLoader.LoadBundleRoutine("language/english");
            var english = _abLoader.LoadAsset<LanguageSettings>("Qelm/Language Settings/EnglishSettings.asset");
            body = headings = english?.fontAssets ?? [];
        }
        MainFont.Fallbacks = body;
        MainFont2.Fallbacks = headings;
    }

    /// <summary>Pack and asset names hold the name of a language without its brackets and blanks.</summary>
    private static string CompactName(string language) => language.Replace("(", "").Replace(")", "").Replace(" ", "");

    private IEnumerator SwitchLanguageRoutine(string language, string langCode)
    {
        try
        {
            yield return LoadLanguageSettingsRoutine(language);
            yield return LoadLanguageRoutine(langCode, ImportMode.Merge);
            // Its texts stand in for those that the language lacks.
            if (langCode != Languages.EnglishCode) yield return LoadLanguageRoutine(Languages.EnglishCode, ImportMode.Merge);
            TermTables.CurrentLanguage = language;
            TermTables.RefreshLabels();
            yield return LoadFallBackFontsRoutine();
            yield return SwitchVoicesRoutine(language);
            ReloadGlossaryTerms();
            LanguageSwitched?.Invoke();
        }
        finally
        {
            // Players wait for it, even when something failed.
            IsSwitchingLanguage = false;
        }
    }

    private IEnumerator SwitchVoicesRoutine(string language)
    {
        string[] banks = FindVoiceBanks();
        foreach (string bank in banks) SoundBanks.Release(bank);
        if (banks.Length > 0) SoundBanks.CarryOutReleases();
        Sounds.Language = language;
        yield return LoadLanguageAudioRoutine(language);
        foreach (string bank in banks) SoundBanks.Load(bank);
    }

    /// <summary>The voices of the act that is played; none on the title screen.</summary>
    private static string[] FindVoiceBanks()
    {
        if (LevelLoader.CurrentScene == Scene.Titlescene || GameData.Current is not { } game) return [];
        string act = game.CurrentAct.AsString()!;
        return [AudioConstants.SOUNDBANK_HERO_VOICES + act, AudioConstants.SOUNDBANK_VILLAIN_VOICES + act];
    }

    private IEnumerator ReloadGlossaryTermsRoutine()
    {
        UserCollectionManager.ResetGlossary();
        yield return _abLoader.LoadBundleRoutine(DataConstants.DATABASE_AB_NAME);
        var database = _abLoader.LoadAsset<DatabaseModel>(DataConstants.DATABASE_AB_NAME, "_Database.asset");
        if (database != null) UserCollectionManager.AddGlossaryTerms(database.TitleTerms);
        if (UIGame.IsInitialized) UIGame.Instance.Glossary.SortTitleTerms();
    }
}
