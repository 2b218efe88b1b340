namespace Orvik.Qelm;

/// <summary>Tells what a reward has changed in the party's bags.</summary>
public sealed partial class UIInventoryChangedCallout : Component
{
    public void SyncTo(InventoryChange[]? gained, InventoryChange[]? removed) { }

    public void CloseCallout() { }
}
