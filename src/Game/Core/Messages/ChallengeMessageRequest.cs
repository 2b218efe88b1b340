namespace Orvik.Core;

/// <summary>Asks how many successes the players had on the table.</summary>
public sealed class ChallengeMessageRequest : MessageRequestBase
{
    [Saved] private int _luckyCharmAdditionalSuccesses;

    public Action<int>? CallbackSubmitResult;

    /// <summary>Nobody has more successes than dice.</summary>
    public int MostSuccesses = Answers.HighestNumber;

    public ChallengeMessageRequest() { }

    public ChallengeMessageRequest(string key, Action<int>? callbackSubmitResult = null)
        : this(key, null, callbackSubmitResult) { }

    public ChallengeMessageRequest(string key, List<MessageArgument>? arguments, Action<int>? callbackSubmitResult = null)
        : base(key, arguments) => CallbackSubmitResult = callbackSubmitResult;

    /// <summary>What a lucky charm adds; negative when nobody wears one.</summary>
    public int LuckyCharmAdditionalSuccesses
    {
        get => _luckyCharmAdditionalSuccesses;
        set => _luckyCharmAdditionalSuccesses = value;
    }
}
