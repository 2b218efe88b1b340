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
        if (_newest == null) title.Titlescreen.OnLoadCampaignClicked();
        else if (CloudSaveController.CanGlance) title.Start(ContinueRoutine(_newest));
        else title.CampaignLoad.Continue(_newest);
    }

    protected override void OnEnabled() => Refresh();

    /// <summary>
    /// Looks at the cloud, then goes on with the campaign that the player has chosen, also when a newer save of another comes. What
    /// the cloud has changed about the copies here has to be read first, and would be gone with the title.
    /// </summary>
    public static IEnumerator ContinueRoutine(SerializedSaveDataInfo chosen)
    {
        yield return CloudSaveController.Instance.GlanceRoutine();
        if (CloudSaveController.Instance.HasNewsToRead) yield break;
        Task<List<SerializedSaveDataInfo>> reading = ReadSavesAsync(SaveLoadController.GetExistingIndexes(ignoreDebug: true));
        yield return reading;
        // None is left when the campaign was deleted elsewhere; the menu shows it.
        // Two slots can hold the same one, as after a folder was copied.
        if (reading.Result.Where(save => save.SlotGUID == chosen.SlotGUID)
            .MaxBy(save => (save.Index == chosen.Index, save.Timestamp)) is { } newest)
            TitlesceneController.Instance.CampaignLoad.Continue(newest);
    }

    /// <summary>
    /// Who has just signed out without the network would take a menu without their campaign for its loss. Before it opens, they are
    /// warned as in the list.
    /// </summary>
    private static List<int> FindOfferedSlots()
    {
        List<int> all = SaveLoadController.GetExistingIndexes(ignoreDebug: true);
        if (!CloudSaveController.IsInitialized) return all;
        List<int> own = all.FindAll(slot => !CloudSaveController.Instance.IsForAbsentOwner(slot));
        return own.Count == 0 && !CloudSaveController.IsSignedIn ? all : own;
    }

    private static async Task<List<SerializedSaveDataInfo>> ReadSavesAsync(List<int> slots) =>
        [.. (await Task.WhenAll(slots.Select(SaveLoadController.GetSaveIndexInfoAsync))).SelectMany(saves => saves ?? [])];

    private IEnumerator FindNewestRoutine(List<int> slots)
    {
        Task<List<SerializedSaveDataInfo>> reading = ReadSavesAsync(slots);
        yield return reading;
        _newest = reading.Result.MaxBy(save => (!save.IsSetAside, save.Timestamp));
        TextPartyName.Text = _newest?.PartyName ?? "";
        // The party that played last has been to supper, and now it is morning.
        UITitleAnimationController.Instance.SetTimeTransition(_newest is { Occasion: SaveOccasion.AfterTheEnd } ? 1 : 0);
    }
}
