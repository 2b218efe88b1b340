namespace Orvik.Core;

/// <summary>One answer to a question. In a tree, it also holds what follows it.</summary>
public sealed class MessageChoice : Outcome
{
    [Saved, LocalizedPreview] private string _key = "";

    /// <summary>Without a condition the answer can always be chosen.</summary>
    [Parts] public ConditionTask? Condition;

    /// <summary>Whether the condition held when the question was last asked.</summary>
    [NotSaved] public bool ConditionMet;

    /// <summary>Some answers lead back to their question, where players look for what they haven't asked yet.</summary>
    [NotSaved] public bool WasChosen;

    public MessageChoice() { }

    public MessageChoice(string key) => _key = key;

    public string Key => _key;

    public bool IsEnabled => Condition == null || ConditionMet;

    public string? GetResolvedMessage() => MessageRequestUtils.ResolveTerm(_key, null, colorArguments: false, chooseRandomKeys: true);
}
