using System.Globalization;
using static ZorvathNet.Foundation.Localization.LocalizationManager;

namespace ZorvathNet.Foundation.Localization;

/// <summary>Languages as files and systems name them.</summary>
public static class LanguageHelper
{
    /// <summary>Such as "fr-FR".</summary>
    public static string ToXsdLanguage(Language language) => language.ToString().Replace('_', '-');

    public static Language LanguageFromXsdLanguage(string? text) =>
        Enum.GetValues<Language>().FirstOrDefault(language => language.ToString() == text?.Replace('-', '_'));

    /// <summary>Null for a language that the online services don't know. A system without a language speaks the default one.</summary>
    public static Language? FromCulture(CultureInfo culture)
    {
        if (culture.Name == "") return DefaultLanguage;
        if (culture.Name == "zh") return Language.zh_CN;
        string code = culture.TwoLetterISOLanguageName;
        if (code == "zh") return Languages.FindCode(Languages.FindForSystem(culture)) == "zh-tw" ? Language.zh_CHT : Language.zh_CHS;
        Language language = GetLanguageFromString(code);
        return GetLanguageCode(language) == code ? language : null;
    }
}
