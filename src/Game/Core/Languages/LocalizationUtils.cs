namespace Orvik.Core;

/// <summary>The languages that players can choose.</summary>
public sealed class LocalizationUtils : DataAsset
{
    public List<string> AvailableLanguages = [];

    /// <summary>In the same order as the names.</summary>
    public List<string> AvailableLanguageCodes = [];
}
