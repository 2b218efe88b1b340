namespace Orvik.Core;

// The language of the game.
public sealed partial class PersistentGameObject
{
    private LanguageSettings? _currentLanguageSettings;

    /// <summary>Null until the first language is loaded.</summary>
    public LanguageSettings? CurrentLanguageSettings
    {
        get => _currentLanguageSettings;
        set => _currentLanguageSettings = value;
    }
}
