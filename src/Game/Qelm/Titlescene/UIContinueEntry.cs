namespace Orvik.Qelm.Titlescene;

/// <summary>Once there is a campaign, the main button of the menu goes on with the one that was saved last.</summary>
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
        List<int> slots = SaveLoadController.GetExistingIndexes(ignoreDebug: true);
        ButtonFirstCampaign.Object.IsSwitchedOn = slots.Count == 0;
        ButtonContinue.Object.IsSwitchedOn = ButtonAnotherCampaign.Object.IsSwitchedOn = slots.Count > 0;
        Start(FindNewestRoutine(slots));
    }

    /// <summary>Without a save that could be read, the list of campaigns says what is wrong.</summary>
    public void OnContinueClicked()
    {
        TitlesceneController title = TitlesceneController.Instance;
        if (_newest == null) title.Titlescreen.OnLoadCampaignClicked();
        else title.CampaignLoad.Continue(_newest);
    }

    protected override void OnEnabled() => Refresh();

    private IEnumerator FindNewestRoutine(List<int> slots)
    {
        Task<List<SerializedSaveDataInfo>?[]> reading = Task.WhenAll(slots.Select(SaveLoadController.GetSaveIndexInfoAsync));
        yield return reading;
        _newest = reading.Result.SelectMany(saves => saves ?? []).MaxBy(save => save.Timestamp);
        TextPartyName.Text = _newest?.PartyName ?? "";
    }
}
