namespace Orvik.Qelm;

/// <summary>Binds the cloud save to the game's slots and to the panels of the title, where there is one.</summary>
public sealed class RendmarkCloudSaveController : CloudSaveController
{
    private const float FailureSeconds = 3;

    /// <summary>A quick look at the cloud shall not flash a panel.</summary>
    private const float QuietSeconds = 0.6f;

    private readonly CopyQuestion _question = new();
    private readonly HomeQuestion _homeQuestion = new();
    private readonly CloudNews _news = new();
    private bool _isTitleLocked;

    /// <summary>The players have closed a panel about it. From then on the line beside their name is enough.</summary>
    private SyncProblem _toldProblem;

    /// <summary>Whoever asked waits for the answer, and reads it in their own time. Only the title's first look is nobody's wish.</summary>
    private bool _isAsked;

    public override bool HasOpenQuestion => _homeQuestion.IsWaiting;

    public override bool HasNewsToRead => _news.IsWaiting;

    protected override bool WaitingForUserInput =>
        _homeQuestion.IsOpen || TitlesceneController.IsInitialized && TitlesceneController.Instance.CloudSaveConflictPopup.IsVisible;

    protected override bool IsCampaignOpen => !TitlesceneController.IsInitialized || SaveLoadController.Instance.IsLoading;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Whoever has answered a question wants to know what became of it.
        if (WaitingForUserInput) TellProblemsAnew();
        if (!IsSynced) return;
        if (_news.IsWaiting && !IsCampaignOpen && UITitleAnimationController.Instance.IsMenuOpen) _news.Show();
        if (!_isTitleLocked) return;
        _isTitleLocked = false;
        if (!HasFailed) (_toldProblem, _isAsked) = (SyncProblem.None, false);
        if (!UITitlescreen.IsInitialized) return;
        UITitlescreen.Instance.SetButtonsInteractivity(true);
        UITitlescreen.Instance.PanelZorvConnectSyncing.Hide();
        UITitlescreen.Instance.RefreshCampaigns();
    }

    public override void AddNews(string term, string campaign) => _news.Add(term, campaign);

    public override void TellProblemsAnew() => (_toldProblem, _isAsked) = (SyncProblem.None, true);

    public override IEnumerator ClearLocalSyncedSlots()
    {
        if (!CanSyncFiles) yield break;
        TellProblemsAnew();
        yield return FullSyncRoutine(ClearRoutine);
    }

    protected override void DisplaySyncingUI()
    {
        if (!UITitlescreen.IsInitialized) return;
        _isTitleLocked = true;
        UITitlescreen.Instance.Start(ShowSyncingRoutine(IsGlance ? QuietSeconds : 0));
        UITitlescreen.Instance.SkipSyncingButton.Object.IsSwitchedOn = IsFullSyncOpen || IsGlance;
        UITitlescreen.Instance.CloudState.Term = "";
        UITitlescreen.Instance.SetButtonsInteractivity(false);
    }

    protected override void DisplaySyncFailedUI()
    {
        if (!UITitlescreen.IsInitialized || Problem == _toldProblem) return;
        _toldProblem = Problem;
        UITitlescreen.Instance.TextSyncFailed.Text =
            IsSignedIn ? UITitlescreen.Instance.CloudState.DescribeForNotice() : OrvikLocalization.Get("UI_SIGNED_OUT_HERE");
        UITitlescreen.Instance.PanelZorvConnectSyncFailed.Show();
        if (!_isAsked) UITitlescreen.Instance.Start(CoroutineHideSyncFailed(UITitlescreen.Instance.PanelZorvConnectSyncFailed));
        _isAsked = false;
    }

    protected override string SlotIndexDirectory(int slotIndex) => SaveLoadController.GetSaveDirectory(slotIndex);

    protected override string? GetSlotGUID(int slotIndex) => SaveLoadController.GetSaveSlotGUID(slotIndex);

    protected override void DeleteLocalSlot(int slotIndex, bool isInCloud)
    {
        if (TitlesceneController.IsInitialized) TitlesceneController.Instance.CampaignLoad.DeleteLocalSlot(slotIndex, isInCloud);
    }

    protected override IEnumerator CoroutineCompareCloudAndLocal(CloudTransfers cloud, List<CloudSlotData> records,
        DeletedGUIDsOnCloud deleted)
    {
        _question.IsHurried = IsGlance;
        return new SlotComparison(cloud, records, deleted, _question, _homeQuestion, _news).Run();
    }

    /// <summary>
    /// The last sync may be hours old. By now the cloud may have lost files, and a slot may have been played on with the network away.
    /// </summary>
    private IEnumerator ClearRoutine(CloudTransfers cloud)
    {
        List<CloudSlotData> copies = [];
        yield return cloud.CoroutineListFilesOnS3Bucket((listed, _) => copies = listed);
        foreach (CloudSlotData record in CloudSlots.Where(record => record.IsSynced))
        {
            string folder = SlotIndexDirectory(record.LocalSlotIndex);
            if (!Directory.Exists(folder) || SlotHome.Is(folder)) continue;
            if (copies.Find(copy => copy.SlotGUID == record.SlotGUID) is { } copy && LocalSlot.Read(folder)?.IsWhollyIn(copy) == true)
                SlotSwap.Delete(record.LocalSlotIndex);
        }
    }

    private static IEnumerator CoroutineHideSyncFailed(UIDialogAlpha panel)
    {
        yield return Wait.Seconds(FailureSeconds);
        if (panel.IsVisible) panel.Hide();
    }

    private IEnumerator ShowSyncingRoutine(float delay)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        if (_isTitleLocked && !WaitingForUserInput) UITitlescreen.Instance.PanelZorvConnectSyncing.Show();
    }
}
