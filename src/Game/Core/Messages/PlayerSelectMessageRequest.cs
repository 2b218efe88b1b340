namespace Orvik.Core;

/// <summary>Asks for one of the heroes.</summary>
public sealed class PlayerSelectMessageRequest : MessageRequestBase
{
    /// <summary>Hears the place of the hero in the party.</summary>
    public Action<int>? CallbackSubmitResult;

    public PlayerSelectMessageRequest() : this("") { }

    public PlayerSelectMessageRequest(string key, Action<int>? callbackSubmitResult = null)
        : this(key, null, callbackSubmitResult) { }

    public PlayerSelectMessageRequest(string key, List<MessageArgument>? arguments, Action<int>? callbackSubmitResult = null)
        : base(key, arguments, showContinue: false) => CallbackSubmitResult = callbackSubmitResult;
}
