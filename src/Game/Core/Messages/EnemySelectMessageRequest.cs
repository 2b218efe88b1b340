namespace Orvik.Core;

/// <summary>Asks for one of the enemies in play.</summary>
public sealed class EnemySelectMessageRequest : MessageRequestBase
{
    /// <summary>Hears the enemy's place in the game's list; -1 when the players skip.</summary>
    public Action<int>? CallbackSubmitResult;

    /// <summary>The kinds that the question is about: they light up. None for all; whoever asks still answers to any of them.</summary>
    public List<EnemyTypes> Types = [];

    public EnemySelectMessageRequest() : this("") { }

    public EnemySelectMessageRequest(string key, Action<int>? callbackSubmitResult = null)
        : this(key, null, callbackSubmitResult) { }

    public EnemySelectMessageRequest(string key, List<MessageArgument>? arguments, Action<int>? callbackSubmitResult = null)
        : base(key, arguments, showContinue: false) => CallbackSubmitResult = callbackSubmitResult;
}
