namespace Orvik.Qelm;

/// <summary>Shows the party what it is given, page by page; the last page answers the message.</summary>
public sealed class InventoryProvidedMessageNode : MessageNode
{
    [Saved, Inlined] private StoryMessageSettings _settings = new();

    /// <summary>For a quest that the party has set out on from the map.</summary>
    [Saved] private bool _isPartyChosen;

    protected override void Display()
    {
        UIGame.Instance.StoryMessageDialog.IsInventoryProvided = true;
        UIGame.Instance.InventoryProvidedDialog.SyncTo(completionRequired: true, onCompleted: null, _isPartyChosen);
        PersistentGameObject.Instance.StoryMessages.DisplayMessage(_message, _settings, isVirtue: false);
    }

    protected override void OnMessageFinished()
    {
        CloseInventory();
        base.OnMessageFinished();
    }

    protected override void OnMessageUndo()
    {
        CloseInventory();
        base.OnMessageUndo();
    }

    private static void CloseInventory()
    {
        UIGame.Instance.StoryMessageDialog.IsInventoryProvided = false;
        UIGame.Instance.InventoryProvidedDialog.Hide(tween: true);
    }
}
