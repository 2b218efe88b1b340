namespace Orvik.Qelm;

/// <summary>Pages through the things that the party is given.</summary>
public partial class UIInventoryProvidedDialog : Component
{
    public virtual void SyncTo(bool completionRequired, Action? onCompleted) { }

    public virtual void Hide(bool tween) { }
}
