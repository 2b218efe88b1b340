/// <summary>What the players have read and done in the present quest.</summary>
public sealed partial class MasterMessageCache
{
    private readonly Stack<string> _pendingMessages = new();

    /// <summary>The newest entry first.</summary>
    public IReadOnlyCollection<string> PendingMessages => _pendingMessages;

    public void AddMessage(
        string localizedKey, QuestEntryType entryType, List<MessageArgument>? extraArgs, List<MessageArgument>? activationArgs) =>
        _pendingMessages.Push(string.Join("|", new[] { localizedKey }.Concat(GetResolvedMessageArguments(extraArgs))));

    public void UndoLastMessage() => _pendingMessages.TryPop(out _);

    /// <summary>The arguments as keys, so that the log can be read in any language.</summary>
    public static IEnumerable<string?> GetResolvedMessageArguments(List<MessageArgument>? args) =>
        (args ?? []).Select(argument => argument.ResolveArgument(returnAsKey: true, beginningOfSentence: true));
}
