namespace Orvik.Core;

/// <summary>What differs between languages besides the texts.</summary>
public sealed class LanguageSettings : DataAsset
{
    public string LanguageName = "";

    /// <summary>The colour of an enemy's base stands before its name.</summary>
    public bool ShowColorBeforeEnemyName;

    /// <summary>The title in this language; the English one where there is none.</summary>
    public Texture? LocalizedLogo;

    /// <summary>Where players find answers about the rules; empty when there is no such page.</summary>
    public string FAQLink = "";

    /// <summary>Fonts that help out in headings.</summary>
    public List<FontAsset> headerFontAsset = [];

    /// <summary>Fonts that help out in all other texts.</summary>
    public List<FontAsset> fontAssets = [];

    public bool IsEnglish => LanguageName == Languages.English;
}
