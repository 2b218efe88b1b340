namespace Orvik.Qelm.UI.Titlescene;

/// <summary>Asks which copy of a campaign wins: the one on this computer or the one in the cloud.</summary>
public sealed class UICloudSaveConflict : UIDialogAlpha
{
    public Label TextSlot = null!;
    public Label TextPartyName = null!;
    public Label TextAdvice = null!;
    public UISaveConflictInfo LocalConflictInfo = null!;
    public UISaveConflictInfo CloudConflictInfo = null!;

    /// <summary>Null until the player chooses; true keeps the copy here and sends it to the cloud.</summary>
    public bool? UploadToCloudChoice { get; set; }

    public void Reset()
    {
        UploadToCloudChoice = null;
        LocalConflictInfo.Reset();
        CloudConflictInfo.Reset();
    }

    public void FillSlotInfo(int slotIndex, string partyName)
    {
        TextSlot.Text = OrvikTools.GetNumeralString(slotIndex);
        TextPartyName.Text = partyName;
    }

    /// <param name="isCloudBehind">Nobody has played on elsewhere, so this computer's copy has all that the other one has.</param>
    public void FillAdvice(bool isCloudBehind) => TextAdvice.Term = isCloudBehind ? "UI_CONFLICT_ONLY_HERE" : "UI_CONFLICT_INFO";

    public void FillLocalFileInfo(float totalTime, long lastPlayedTicks, bool isNewer) =>
        LocalConflictInfo.SyncTo(totalTime, lastPlayedTicks, isNewer);

    public void FillRemoteFileInfo(float totalTime, long lastPlayedTicks, bool isNewer) =>
        CloudConflictInfo.SyncTo(totalTime, lastPlayedTicks, isNewer);

    public void OnUploadToCloudSelected() => Choose(uploads: true);

    public void OnDownloadLocallySelected() => Choose(uploads: false);

    private void Choose(bool uploads)
    {
        UploadToCloudChoice = uploads;
        LocalConflictInfo.SetConflictInfoNonInteractable(isSelected: uploads);
        CloudConflictInfo.SetConflictInfoNonInteractable(isSelected: !uploads);
    }
}
