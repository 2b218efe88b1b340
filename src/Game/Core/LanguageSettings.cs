namespace Orvik.Core;

/// <summary>What differs between languages besides the texts.</summary>
public sealed partial class LanguageSettings : DataAsset
{
    public string LanguageName = "";

    /// <summary>The colour of an enemy's base stands before its name.</summary>
    public bool ShowColorBeforeEnemyName;

    public bool IsEnglish => LanguageName == "English";
}
