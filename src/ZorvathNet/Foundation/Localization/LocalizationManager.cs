/*
 * Holds the chosen language and looks up texts by key in the XLIFF files for it. Init supplies the
 * files and, if no language was set before, takes the system's; the setter of CurrentLanguage
 * switches later and saves the choice. Both call _LoadLanguage, which only swaps in a new Lazy,
 * and then raise OnLanguageChanged. The first lookup after that runs ReadTexts, which finds,
 * parses and merges the files. Until Init has run there are no files, so a lookup outside the
 * game's tables gives back the key.
 */
using System.Globalization;
using System.Xml;

namespace ZorvathNet.Foundation.Localization;

/// <summary>The texts of the online services' own screens, from XLIFF files that come with the program.</summary>
public sealed class LocalizationManager
{
    /// <summary>
    /// The names are data: their first two letters are the language code, and the whole name is
    /// what gets saved as the preference. The order counts too, because GetLanguageFromString takes
    /// the first match: "zh" fits three names and gives zh_CN, the one with the lowest value.
    /// </summary>
    public enum Language
    {
        unknown = 0,
        zh_CN = 1,
        zh_CHS = 2,
        zh_CHT = 3,
        nl_NL = 4,
        en_US = 5,
        fr_FR = 6,
        de_DE = 7,
        it_IT = 8,
        ja_JP = 9,
        ko_KR = 10,
        pt_PT = 11,
        ru_RU = 12,
        es_ES = 13,
        sv_SE = 14,
    }

    public const Language DefaultLanguage = Language.en_US;

    private const string _kModuleName = "LocalizationManager";
    private const string _kCurrentLanguagePreferenceKey = "CurrentLanguage";

    /// <summary>The texts that the game can have in its own tables, with its terms for them.</summary>
    private static readonly Dictionary<string, string> GameTerms = new()
    {
        ["SSO.Error.UnableToConnect"] = "UI_UNABLE_TO_CONNECT",
        ["SSO.Error.LoginOrEmailNotFound"] = "UI_LOGIN_OR_EMAIL_NOT_FOUND",
        ["SSO.Error.LoginOrEmailBadlyFormatted"] = "UI_LOGIN_OR_EMAIL_BADLY_FORMATTED",
        ["SSO.Error.BadLoginPasswordCombination"] = "UI_BAD_LOGIN_PASSWORD_COMBINATION",
        ["SSO.LoginPanel.LoginEmailInvalidMessage"] = "UI_ZORV_CONNECT_18",
        ["SSO.CreateNewAccountPanel.LoginNameUnAvailable"] = "UI_LOGIN_NAME_UNAVAILABLE",
        ["SSO.CreateNewAccountPanel.PasswordLevel0"] = "UI_PASSWORD_LEVEL_0",
        ["SSO.CreateNewAccountPanel.PasswordLevel1"] = "UI_PASSWORD_LEVEL_1",
        ["SSO.CreateNewAccountPanel.PasswordLevel2"] = "UI_PASSWORD_LEVEL_2",
        ["SSO.CreateNewAccountPanel.PasswordLevel3"] = "UI_PASSWORD_LEVEL_3",
        ["SSO.CreateNewAccountPanel.PasswordLevel4"] = "UI_PASSWORD_LEVEL_4",
        ["SSO.AccountCreationSuccess.Title"] = "UI_ACCOUNT_CREATION_TITLE",
        ["SSO.AccountCreationSuccess.Message"] = "UI_ACCOUNT_CREATION_MESSAGE",
        ["SSO.PasswordReset.Title"] = "UI_PASSWORD_RESET_TITLE",
        ["SSO.PasswordReset.Message"] = "UI_PASSWORD_RESET_MESSAGE",
    };

    /// <summary>
    /// Checked by the setter of CurrentLanguage. With an empty list, which null also becomes, each
    /// language that is set turns into the default.
    /// </summary>
    private readonly IReadOnlyList<Language> _supportedLanguages;
    /// <summary>
    /// Null until Init or the setter of CurrentLanguage gives it a value; meanwhile CurrentLanguage
    /// reads as the default. Init relies on the null to tell that no choice was made.
    /// </summary>
    private Language? _currentLanguage;

    /// <summary>Read when a screen first asks: few starts lead to one, and players shouldn't wait for its texts.</summary>
    private Lazy<Texts> _texts = new(new Texts(null, false));

    public LocalizationManager(IReadOnlyList<Language>? supportedLanguages)
    {
        _supportedLanguages = supportedLanguages ?? [];
        ZorvLogger.Info(_kModuleName, () => $"Supported Languages: {string.Join(", ", _supportedLanguages)}");
    }

    /// <summary>
    /// Raised once the new texts are in place, so handlers can ask for them at once. Setting the
    /// same language again raises it too.
    /// </summary>
    public event Action<LocalizationManager>? OnLanguageChanged;

    /// <summary>
    /// Raised by Init alone, just before OnLanguageChanged, when texts can already be looked up.
    /// </summary>
    public event Action? LocalizationManagerInitializedEvent;

    public static string DefaultLanguageCode => GetLanguageCode(DefaultLanguage);

    public IReadOnlyList<BytesAsset> xliffFiles { get; private set; } = [];

    /// <summary>A language that isn't supported gives the default one.</summary>
    public Language CurrentLanguage
    {
        get => _currentLanguage ?? DefaultLanguage;
        set
        {
            bool isSupported = _supportedLanguages.Contains(value);
            if (!isSupported)
                ZorvLogger.Warning(_kModuleName, $"{value} is not part of supported languages "
                    + $"(Check CoreApplication > Supported Languages). Fall back to default: {DefaultLanguage}");
            // The order matters: saving and loading both read CurrentLanguage, so the field comes
            // first, and listeners come last because they look up texts. After a fallback it is
            // the default that gets saved, not the value asked for.
            _currentLanguage = isSupported ? value : DefaultLanguage;
            _WritePreferredLanguage();
            _LoadLanguage();
            OnLanguageChanged?.Invoke(this);
        }
    }

    public string CurrentLanguageCode => GetLanguageCode(CurrentLanguage);

    /// <summary>
    /// For example "fr" for fr_FR. The three Chinese entries share "zh", so a code doesn't always
    /// lead back to the same language.
    /// </summary>
    public static string GetLanguageCode(Language language) => language.ToString()[..2];

    /// <summary>Takes a name such as "fr_FR" or a code such as "fr"; anything else gives the default.</summary>
    public static Language GetLanguageFromString(string? text) => text?.Length is 2 or 5
        ? Enum.GetValues<Language>().FirstOrDefault(each => each.ToString().StartsWith(text, StringComparison.Ordinal), DefaultLanguage)
        : DefaultLanguage;

    /// <summary>Empty for a text that the game has no term for.</summary>
    public static string GetOrvikLocalizationKey(string zorvConnectKey) => GameTerms.GetValueOrDefault(zorvConnectKey, "");

    /// <param name="files">By default those of the program.</param>
    public void Init(IReadOnlyList<BytesAsset>? files = null)
    {
        xliffFiles = files ?? BuiltIn.LoadAll<BytesAsset>("Localization/");
        // A language that was set before Init is kept. The one found here isn't saved, as only the
        // setter writes the preference.
        _currentLanguage ??= _GetSystemLanguage();
        // Needed even if the language was set earlier: texts read before this point came from the
        // previous list of files.
        _LoadLanguage();
        LocalizationManagerInitializedEvent?.Invoke();
        OnLanguageChanged?.Invoke(this);
    }

    /// <summary>
    /// False while English stands in for a language without files, although GetLocalizedText then
    /// still finds a text. Asking reads the files if that hasn't happened yet.
    /// </summary>
    public bool HasTranslationInCurrentLanguage(string key) =>
        _texts.Value is { IsDefault: false, ByKey: { } texts } && texts.ContainsKey(key);

    /// <summary>A key without a text stands for itself.</summary>
    /// <param name="getOrvikLocalization">Asks the game's tables.</param>
    public string GetLocalizedText(string key, bool getOrvikLocalization = false)
    {
        // With a hook in place its answer is final: the XLIFF texts aren't tried after it, even
        // for a key without a game term. Without a hook the flag has no effect.
        if (getOrvikLocalization && GameHooks.Localize is { } localize) return localize(GetOrvikLocalizationKey(key));
        // No file was found even for the default language, or Init hasn't run. The key is returned
        // without a warning for each lookup.
        if (_texts.Value.ByKey is not { } texts) return key;
        if (texts.TryGetValue(key, out string? text)) return text;
        ZorvLogger.Warning(_kModuleName,
            $"The key: \"{key}\" is not defined in the .xliff file and therefore doesn't have any localization");
        return key;
    }

    /// <summary>The language that was last chosen; null when there is none. A start doesn't ask: it follows the system.</summary>
    public static Language? _ReadPreferredLanguage()
    {
        string name = KeyValueStore.GetString(_kCurrentLanguagePreferenceKey, "");
        if (name == "")
        {
            ZorvLogger.Warning(_kModuleName, "No saved language preference found");
            return null;
        }
        ZorvLogger.Info(_kModuleName, $"Using saved language preference: {name}");
        return GetLanguageFromString(name);
    }

    private static Language _GetSystemLanguage()
    {
        CultureInfo system = CultureInfo.CurrentUICulture;
        if (LanguageHelper.FromCulture(system) is { } language)
        {
            ZorvLogger.Info(_kModuleName, $"Using system language: {language.ToString()}");
            return language;
        }
        ZorvLogger.Warning(_kModuleName, $"System language is not supported: {system.EnglishName}");
        ZorvLogger.Warning(_kModuleName, $"Couldn't detect language, falling back on default: {DefaultLanguage}");
        return DefaultLanguage;
    }

    private void _WritePreferredLanguage()
    {
        ZorvLogger.Info(_kModuleName, $"Save language preference: {CurrentLanguage}");
        KeyValueStore.SetString(_kCurrentLanguagePreferenceKey, CurrentLanguage.ToString());
        KeyValueStore.Save();
    }

    private void _LoadLanguage()
    {
        Language language = CurrentLanguage;
        // Nothing is read here. The Lazy runs ReadTexts at the first lookup and keeps the result
        // until the next call replaces it, so a language that is switched away from unused costs
        // no parsing.
        _texts = new(() => ReadTexts(language));
    }

    private Texts ReadTexts(Language language)
    {
        BytesAsset[] files = FindFiles(language);
        // Records that the chosen language has no files, even if English ones are found next. With
        // only French and English files, Japanese gives the English texts and true.
        bool isDefault = files.Length == 0;
        if (isDefault)
        {
            ZorvLogger.Warning(_kModuleName,
                $"No translation file for the language: {language} has been found, English (en-US) will be used instead");
            files = FindFiles(DefaultLanguage);
        }
        // Null means that there was no file at all. Files that were found but couldn't be parsed
        // give an empty table instead, and then each missing key is logged when it is asked for.
        if (files.Length == 0) return new(null, isDefault);
        var texts = new Dictionary<string, string>();
        foreach (BytesAsset file in files)
            if (LocalizationDataModel.CreateModelFromTextAsset(file) is { } model) Merge(model.KeyToTranslation, texts);
        return new(texts, isDefault);
    }

    private BytesAsset[] FindFiles(Language language) => [.. xliffFiles.Where(file => FindLanguage(file) == language)];

    private static Language? FindLanguage(BytesAsset file)
    {
        try
        {
            // Unknown becomes null so that such a file matches no language in FindFiles. Only the
            // start of the XML is read here, so damage further down shows up later, when the model
            // is created.
            return XliffUtility.GetXliffTargetLangFromXml(file.Text) is var language and not Language.unknown ? language : null;
        }
        catch (XmlException error)
        {
            ZorvLogger.Error(_kModuleName, $"{file.Path} is no translation file: {error.Message}");
            return null;
        }
    }

    /// <summary>The earlier file wins.</summary>
    private static void Merge(Dictionary<string, string> texts, Dictionary<string, string> into)
    {
        // This list only feeds the log. TryAdd below decides which text stays: if two files give
        // "A" as "Un" and then "Deux", the result is "Un", whereas within a single file the later
        // entry wins.
        string[] shared = [.. texts.Intersect(into, new CustomDictionnaryComparer()).Select(text => text.Key)];
        if (shared.Length > 0)
            ZorvLogger.Warning(_kModuleName, "2 files managing the same \"target-language\" have duplicated keys. Keys are");
        foreach (string key in shared) ZorvLogger.Warning(_kModuleName, key);
        foreach ((string key, string text) in texts) into.TryAdd(key, text);
    }

    /// <param name="IsDefault">The chosen language has no file, so these are the English ones.</param>
    private sealed record Texts(Dictionary<string, string>? ByKey, bool IsDefault);
}
