namespace Orvik.Qelm.UI.Titlescene;

/// <summary>Says that the cloud holds no more campaigns.</summary>
public sealed class UIUnableToSync : UIDialogAlpha
{
    public Label TextUnableToSyncReason = null!;

    /// <summary>Too many here or too many there: players can do the same about both.</summary>
    public void SetReason(bool tooManyLocal)
    {
        TextUnableToSyncReason.Term = "UI_ZORVATH_NET_TOO_MANY_GAMES";
        Show(tween: true);
    }
}
