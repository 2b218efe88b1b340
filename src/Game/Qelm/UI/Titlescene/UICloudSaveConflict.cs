namespace Orvik.Qelm.UI.Titlescene;

/// <summary>Asks with which copy of a campaign the players go on: the one on this computer or the one in the cloud.</summary>
public sealed class UICloudSaveConflict : UIDialogAlpha
{
    public Label TextSlot = null!;
    public Label TextPartyName = null!;
    public Label TextAdvice = null!;
    public UISaveConflictInfo LocalConflictInfo = null!;
    public UISaveConflictInfo CloudConflictInfo = null!;

    /// <summary>Null until the player chooses; true keeps the copy here and sends it to the cloud.</summary>
    public bool? UploadToCloudChoice { get; set; }

    /// <summary>The player would rather decide later.</summary>
    public bool IsPutOff { get; private set; }

    public void Reset()
    {
        (UploadToCloudChoice, IsPutOff) = (null, false);
        LocalConflictInfo.Reset();
        CloudConflictInfo.Reset();
    }

    public void FillSlotInfo(int slotIndex, string partyName)
    {
        TextSlot.Text = OrvikTools.GetNumeralString(slotIndex);
        TextPartyName.Text = partyName;
    }

    /// <param name="twinName">What the other copy will be called.</param>
    /// <param name="hasChanged">The same question comes again, since one of the copies is another by now.</param>
    public void FillAdvice(string twinName, bool hasChanged) =>
        TextAdvice.Text = OrvikLocalization.Format(hasChanged ? "UI_CONFLICT_CHANGED" : "UI_CONFLICT_INFO", twinName);

    public void FillSaves(SerializedSaveDataInfo local, SerializedSaveDataInfo cloud)
    {
        bool isLocalNewer = local.Timestamp > cloud.Timestamp;
        LocalConflictInfo.FillProgress(local);
        FillLocalFileInfo(local.StorySlot?.TotalSlotTime ?? 0, local.Timestamp, isLocalNewer);
        CloudConflictInfo.FillProgress(cloud);
        CloudConflictInfo.NameComputer(cloud.Computer);
        FillRemoteFileInfo(cloud.StorySlot?.TotalSlotTime ?? 0, cloud.Timestamp, !isLocalNewer);
    }

    public void FillLocalFileInfo(float totalTime, long lastPlayedTicks, bool isNewer) =>
        LocalConflictInfo.SyncTo(totalTime, lastPlayedTicks, isNewer);

    public void FillRemoteFileInfo(float totalTime, long lastPlayedTicks, bool isNewer) =>
        CloudConflictInfo.SyncTo(totalTime, lastPlayedTicks, isNewer);

    public void OnUploadToCloudSelected() => Choose(uploads: true);

    public void OnDownloadLocallySelected() => Choose(uploads: false);

    public void OnLaterClicked() => IsPutOff = UploadToCloudChoice == null;

    private void Choose(bool uploads)
    {
        UploadToCloudChoice = uploads;
        LocalConflictInfo.SetConflictInfoNonInteractable(isSelected: uploads);
        CloudConflictInfo.SetConflictInfoNonInteractable(isSelected: !uploads);
    }
}
