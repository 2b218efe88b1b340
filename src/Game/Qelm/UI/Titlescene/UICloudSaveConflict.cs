namespace Orvik.Qelm.UI.Titlescene;

/// <summary>Asks which copy of a campaign wins: the one on this computer or the one in the cloud.</summary>
public sealed class UICloudSaveConflict : UIDialogAlpha
{
    public Label TextSlot = null!;
}
