namespace Orvik.Qelm;

/// <summary>
/// Asks which of two copies of a campaign goes on. Players may put the answer off: then they are asked when the title opens
/// again or they press their name, but not each time they want to play.
/// </summary>
internal sealed class CopyQuestion
{
    /// <summary>The newest saves in the cloud that were to be decided about later.</summary>
    private readonly HashSet<string> _putOff = [];

    /// <summary>Players want to play: what was put off stays so.</summary>
    public bool IsHurried { get; set; }

    /// <param name="hasChanged">The players have just chosen, but meanwhile another computer has played on.</param>
    /// <param name="answer">Gets true for the copy on this computer, false for the cloud's, and null for neither yet.</param>
    public IEnumerator AskRoutine(CloudSlotData record, SerializedSaveDataInfo local, SerializedSaveDataInfo cloud, string twinName,
        bool hasChanged, Action<bool?> answer)
    {
        string subject = record.MostRecentSave!.CheckSum;
        if (IsHurried && _putOff.Contains(subject)) yield break;
        UICloudSaveConflict dialog = TitlesceneController.Instance.CloudSaveConflictPopup;
        UIDialogAlpha syncing = UITitlescreen.Instance.PanelZorvConnectSyncing;
        dialog.Reset();
        dialog.FillSlotInfo(SaveLoadController.GetExistingIndexes(ignoreDebug: true).IndexOf(record.LocalSlotIndex) + 1, local.PartyName);
        dialog.FillAdvice(twinName, hasChanged);
        dialog.FillSaves(local, cloud);
        dialog.Show();
        // The menu behind can't be used meanwhile, and shall not look as if it could.
        CameraBlur blur = TitlesceneController.Instance.MainCameraBlur;
        bool wasBlurred = blur.Enabled;
        blur.Enabled = true;
        syncing.Hide();
        UITitlescreen.Instance.ZorvConnectAccountDetails.OnUserCloseAccount();
        try
        {
            while (dialog is { UploadToCloudChoice: null, IsPutOff: false }) yield return Wait.Frame;
            if (dialog.IsPutOff) _putOff.Add(subject);
            answer(dialog.UploadToCloudChoice);
            syncing.Show();
        }
        finally
        {
            dialog.UploadToCloudChoice = null;
            if (dialog.Exists())
            {
                dialog.Hide();
                blur.Enabled = wasBlurred;
            }
        }
    }
}
