namespace Orvik.Qelm;

/// <summary>Pages through the things that the party is given.</summary>
public partial class UIInventoryProvidedDialog : UIDialogAlpha
{
    /// <summary>True on the last page. There are no pages yet.</summary>
    public bool DialogCompleted => true;

    public virtual void SyncTo(bool completionRequired, Action? onCompleted) { }

    public void OnForwardArrowClicked() { }
}
