/*
 * Keeps one flag for each translated language and looks it up by exact, case-sensitive match.
 * "German" and "de" both read the German flag, while "DE" matches no case and gives false, as does
 * any language not listed.
 */
namespace Orvik.Qelm;

/// <summary>The languages that a product's content is translated into. English always is.</summary>
public record struct LanguageSupport
{
    /// <summary>
    /// A flag left unset is false, so a default value supports English alone, which has no flag
    /// because the switch answers true for it.
    /// </summary>
    public bool Spanish;
    public bool French;
    public bool German;
    public bool Italian;
    public bool Portuguese;
    public bool Polish;
    public bool Hungarian;
    public bool Czech;
    public bool ChineseSimplified;
    public bool ChineseTraditional;
    public bool Russian;
    public bool Korean;

    /// <summary>Takes the name of a language or its code.</summary>
    public readonly bool IsLanguageSupported(string language) => language switch
    {
        "English" or "en" => true,
        "Spanish" or "es" => Spanish,
        "French" or "fr" => French,
        "German" or "de" => German,
        "Italian" or "it" => Italian,
        "Portuguese" or "pt" => Portuguese,
        "Polish" or "pl" => Polish,
        "Hungarian" or "hu" => Hungarian,
        "Czech" or "cs" => Czech,
        "Chinese (Simplified)" or "zh-cn" => ChineseSimplified,
        "Chinese (Traditional)" or "zh-tw" => ChineseTraditional,
        "Russian" or "ru" => Russian,
        "Korean" or "ko" => Korean,
        _ => false
    };
}
