namespace Orvik.Qelm;

// What players call an enemy.
public sealed partial class SerializedEnemy
{
    public string GetNameKey() => KeyName;

    /// <summary>
    /// The name with the colour of the figure's base, as the language orders them. A character is called by its kind,
    /// with its own name behind.
    /// </summary>
    public string GetNameLocalized(bool ignoreIsNamedSyntax)
    {
        bool isCharacter = IsNamed && !ignoreIsNamedSyntax;
        string chip = string.Format(CultureInfo.InvariantCulture, "<sprite={0}>", (int)PlasticId);
        string name = Localize(isCharacter ? Model?.GetBasicNameKeyFromType() : KeyName);
        bool isColorFirst = PersistentGameObject.Instance.CurrentLanguageSettings is { ShowColorBeforeEnemyName: true };
        string full = isColorFirst ? $"{chip} {name}" : $"{name} {chip}";
        return isCharacter ? $"{full} ({GetLocalizedNameNoColor()})" : full;
    }

    public string GetLocalizedNameNoColor() => Localize(KeyName);

    private static string Localize(string? key) =>
        string.IsNullOrEmpty(key) ? "NULL" : OrvikLocalization.Get(key, Settings.ShowMissingKeys) ?? "";
}
