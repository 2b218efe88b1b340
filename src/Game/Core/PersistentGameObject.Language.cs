namespace Orvik.Core;

// The language of the game.
public sealed partial class PersistentGameObject
{
    /// <summary>Null until the first language is loaded.</summary>
    public LanguageSettings? CurrentLanguageSettings { get; set; }
}
