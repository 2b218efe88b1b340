/*
 * Compares the language name in the current settings with the author's text, and logs the outcome
 * whichever way it goes.
 */
namespace Orvik.Qelm.Tasks.Conditions;

/// <summary>For texts that only some languages need.</summary>
public sealed class CheckCurrentLanguage : ConditionTask
{
    [Saved] private Parameter<string> _language = new();

    public override string Info => $"Game Language == {_language}";

    protected override bool OnCheck()
    {
        string? current = PersistentGameObject.Instance.CurrentLanguageSettings?.LanguageName;
        // Letter case and spaces around the author's text don't count, so " french " matches
        // "French". Without settings, current is null and only a null text matches.
        bool matches = string.Equals(_language.Value?.Trim(), current, StringComparison.OrdinalIgnoreCase);
        OrvikDebug.Log($"Current language {current} {(matches ? "matches" : "did not match checked")} language of {_language.Value}.");
        return matches;
    }
}
