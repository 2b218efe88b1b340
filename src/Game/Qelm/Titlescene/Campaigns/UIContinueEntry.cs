namespace Orvik.Qelm.Titlescene;

/// <summary>
/// Once there is a campaign, the main button of the menu goes on with the one that was played last. Those that wait for another
/// account are left to the list of campaigns, unless nobody is signed in and there is no other.
/// </summary>
public sealed class UIContinueEntry : Component
{
    public Button ButtonContinue = null!;
    public Label TextPartyName = null!;

    /// <summary>"New Campaign" as the main button, and as the plain entry that it is below "Continue".</summary>
    public Button ButtonFirstCampaign = null!;
    public Button ButtonAnotherCampaign = null!;

    private SerializedSaveDataInfo? _newest;

    /// <summary>The campaign that was to go on when news came first, and with them perhaps newer saves of others.</summary>
    private string? _pressedGUID;

    /// <summary>Looks through the slots anew, since the list of campaigns and the cloud change them.</summary>
    public void Refresh()
    {
        if (!Object.IsActive) return;
        StopRoutines();
        (_newest, TextPartyName.Text) = (null, "");
        List<int> slots = FindOfferedSlots();
        ButtonFirstCampaign.Object.IsSwitchedOn = slots.Count == 0;
        ButtonContinue.Object.IsSwitchedOn = ButtonAnotherCampaign.Object.IsSwitchedOn = slots.Count > 0;
        Start(FindNewestRoutine(slots));
    }

    /// <summary>Without a save that could be read, the list of campaigns says what is wrong.</summary>
    public void OnContinueClicked()
    {
        TitlesceneController title = TitlesceneController.Instance;
        _pressedGUID = _newest?.SlotGUID;
        if (_newest == null) title.Titlescreen.OnLoadCampaignClicked();
        else title.CampaignLoad.Open(_newest);
    }

    protected override void OnEnabled() => Refresh();

    /// <summary>
    /// Who has just signed out without the network would take a menu without their campaign for its loss. Before it opens, they are
    /// warned as in the list.
    /// </summary>
    private static List<int> FindOfferedSlots()
    {
        List<int> all = SaveLoadController.GetExistingIndexes(ignoreDebug: true);
        List<int> own = all.FindAll(slot => !SlotOwner.IsAbsent(SaveLoadController.GetSaveDirectory(slot)));
        return own.Count == 0 && !CloudSaveController.IsSignedIn ? all : own;
    }

    private IEnumerator FindNewestRoutine(List<int> slots)
    {
        Task<List<SerializedSaveDataInfo>> reading = LoadCampaignController.ReadSavesAsync(slots);
        yield return reading;
        _newest = reading.Result.MaxBy(save => (save.SlotGUID == _pressedGUID, !save.IsSetAside, save.Timestamp));
        TextPartyName.Text = _newest?.PartyName ?? "";
        // The party that played last has been to supper, and now it is morning.
        UITitleAnimationController.Instance.SetTimeTransition(_newest is { Occasion: SaveOccasion.AfterTheEnd } ? 1 : 0);
    }
}
