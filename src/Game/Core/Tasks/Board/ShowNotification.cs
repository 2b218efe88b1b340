/*
 * Resolves the message and hands it to the UI, as empty text if it resolves to null, then ends
 * without waiting for the players.
 */
namespace Orvik.Core.Tasks.UI;

/// <summary>Tells the players some short news.</summary>
public sealed class ShowNotification : ActionTask
{
    [Saved, Inlined] private MessageRequest _message = new();

    public override string Info => $"Show {_message.Key}";

    protected override void OnExecute()
    {
        UIGame.Instance.ShowNotification(_message.GetResolvedMessage() ?? "");
        EndAction();
    }
}
