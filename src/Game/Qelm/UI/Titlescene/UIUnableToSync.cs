namespace Orvik.Qelm.UI.Titlescene;

/// <summary>Says that the cloud holds no more campaigns.</summary>
public sealed class UIUnableToSync : UIDialogAlpha
{
    public Label TextUnableToSyncReason = null!;
}
