namespace Orvik.Core;

/// <summary>A message that the players answer by touching something on the board, or by continuing.</summary>
public sealed class InteractMessageRequest : MessageRequestBase
{
    public Action? CallbackContinue;

    /// <summary>For whoever shows the request outside a tree; in a tree, the node itself hears what was touched.</summary>
    public Action<SceneObject>? CallbackInteracted;

    public InteractMessageRequest() { }

    public InteractMessageRequest(string key, Action? callbackContinue, Action<SceneObject>? callbackInteracted)
        : this(key, null, callbackContinue, callbackInteracted) { }

    public InteractMessageRequest(
        string key, List<MessageArgument>? arguments, Action? callbackContinue, Action<SceneObject>? callbackInteracted)
        : base(key, arguments) => (CallbackContinue, CallbackInteracted) = (callbackContinue, callbackInteracted);
}
