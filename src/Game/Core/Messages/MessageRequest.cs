/*
 * Holds what a plain message needs to be shown and continued. Both argument readers treat a
 * missing list as empty, and GetArgument answers null for an index outside it instead of throwing.
 */
namespace Orvik.Core;

/// <summary>A message to read and continue.</summary>
public sealed class MessageRequest : MessageRequestBase
{
    public Action? CallbackContinue;

    public MessageRequest() { }

    public MessageRequest(string key, Action? callbackContinue = null) : this(key, null, callbackContinue) { }

    public MessageRequest(string key, List<MessageArgument>? arguments, Action? callbackContinue = null)
        : base(key, arguments) => CallbackContinue = callbackContinue;

    public int GetArgumentCount() => Arguments?.Count ?? 0;

    public MessageArgument? GetArgument(int index) =>
        index >= 0 && index < GetArgumentCount() ? Arguments![index] : null;
}
