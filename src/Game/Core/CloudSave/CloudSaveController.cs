using ZorvathNet.AWS;
using ZorvathNet.Foundation;
using ZorvathNet.UserInterface;

namespace Orvik.Core;

/// <summary>
/// Keeps the save slots in the player's cloud storage, one run at a time: a full sync, the sync of one slot, or a
/// deletion. Nothing is deleted on one side before the other has it, or the player has asked for it.
/// </summary>
public abstract partial class CloudSaveController : SingletonBehaviour<CloudSaveController>
{
    /// <summary>Seconds to wait for the connection to the cloud.</summary>
    public const float AWS_TIME_OUT = 10;

    /// <summary>Seconds without progress after which a run is given up.</summary>
    public const int SYNCING_TIME_OUT = 20;

    /// <summary>Who wants to play waits less for a cloud that says nothing.</summary>
    private const int GLANCE_TIME_OUT = 5;

    /// <summary>How long a save holds the game up for its copy in the cloud.</summary>
    private const float SavePatienceSeconds = 2;

    private List<CloudSlotData> _cloudSlotsData = [];

    /// <summary>The runs that have been asked for and haven't ended.</summary>
    private int _openRuns;

    private bool _isSyncing;
    private bool _isFullSyncOpen;
    private bool _isCloudSlow;
    private bool _isCalledOff;
    private CloudRun? _run;

    protected CloudSaveController() => CutOffSlots = new CutOffSlots(this);

    public static bool HasInternetConnection => Hub is { IsNetworkReachable: true };

    /// <summary>True while the network is there and a player is signed in.</summary>
    public static bool HasInternetAndLoggedToZorvConnect => Hub is { IsNetworkReachable: true, HasPrivateScopeToken: true };

    public static bool IsAWSInitializedAndIdentified =>
        AWSConfig is { IsS3ClientInitialized: true, IdentityId.Length: > 0, S3BucketName.Length: > 0 };

    /// <summary>A player stays signed in while the network is away.</summary>
    public static bool IsSignedIn => CoreApplication.HasInstance
        && CoreApplication.Instance.OAuthGate is { HasPrivateToken: true } or { RefreshToken: not null };

    /// <summary>True while files can be sent, too.</summary>
    public static bool CanSyncFiles => HasInternetAndLoggedToZorvConnect && IsAWSInitializedAndIdentified;

    /// <summary>There is an account whose cloud may know more than this computer.</summary>
    public static bool CanGlance => HasInternetAndLoggedToZorvConnect
        || HasInternetConnection && CoreApplication.Instance.OAuthGate is { HasPrivateToken: false, RefreshToken: not null };

    public static AWSConfiguration? AWSConfig => CoreApplication.HasInstance ? CoreApplication.Instance.AWSConfiguration : null;

    /// <summary>The player's folder in the cloud.</summary>
    public string AWSIdentityId => AWSConfig?.IdentityId ?? "";

    /// <summary>True while nothing runs or waits to.</summary>
    public bool IsSynced => _openRuns == 0;

    public bool HasCloudData => _cloudSlotsData.Count > 0;

    public CutOffSlots CutOffSlots { get; }

    /// <summary>What the last run has met.</summary>
    public SyncProblem Problem { get; private set; }

    public bool HasFailed => Problem != SyncProblem.None;

    /// <summary>A campaign has two copies between which the players have not chosen yet.</summary>
    public bool HasDispute => _cloudSlotsData.Exists(record => record.DisputedSave != null);

    /// <summary>Players who were about to play have not been asked yet whose a campaign is, or whether it goes.</summary>
    public abstract bool HasOpenQuestion { get; }

    /// <summary>Something has become of a campaign, and nobody has read yet what it was.</summary>
    public abstract bool HasNewsToRead { get; }

    /// <summary>The sync that runs was asked for by players who want to play.</summary>
    protected bool IsGlance { get; private set; }

    /// <summary>A full sync can be called off at any time; each slot is then as it was or as it should be.</summary>
    protected bool IsFullSyncOpen => _isFullSyncOpen;

    protected IReadOnlyList<CloudSlotData> CloudSlots => _cloudSlotsData;

    /// <summary>True while the player is asked something; the time limits stand still then.</summary>
    protected abstract bool WaitingForUserInput { get; }

    /// <summary>True while a campaign is opened or played, so that no slot may be replaced.</summary>
    protected abstract bool IsCampaignOpen { get; }

    private static CommunityHub? Hub => CoreApplication.HasInstance ? CoreApplication.Instance.CommunityHub : null;

    // Before the routines of the frame, so that the sync takes no further step once a campaign opens.
    protected override void OnUpdate()
    {
        if (_run is { IsRunning: true, YieldsToCampaign: true } && IsCampaignOpen) Reset();
    }

    public bool IsSlotSynced(int slotIndex) =>
        CanSyncFiles && _cloudSlotsData.Exists(record => record.LocalSlotIndex == slotIndex && record.IsSynced);

    /// <summary>The newest save of the copy in the cloud while the players have yet to choose between that and the one here.</summary>
    public SerializedSaveDataInfo? FindDisputedSave(string slotGUID) =>
        _cloudSlotsData.Find(record => record.SlotGUID == slotGUID)?.DisputedSave;

    /// <summary>The player tries again, and wants to hear how that ends even if it is no news.</summary>
    public abstract void TellProblemsAnew();

    /// <summary>Tells at the title what has become of a campaign, until its players have read it.</summary>
    public abstract void AddNews(string term, string campaign);

    /// <summary>Brings all slots here and in the cloud in line.</summary>
    public void SyncLocalAndCloud()
    {
        if (!HasInternetAndLoggedToZorvConnect)
            OrvikDebug.Log("Not logged in to ZorvConnect or no internet connection, can't Sync Cloud game files.");
        else if (_isFullSyncOpen) OrvikDebug.Log("ZorvConnect is already syncing.");
        else Start(FullSyncRoutine(CoroutineSyncLocalAndCloud));
    }

    /// <summary>
    /// Brings in what another computer has played since the last full sync, before a campaign opens. With a cloud that keeps
    /// silent this ends soon.
    /// </summary>
    public IEnumerator GlanceRoutine()
    {
        if (!HasInternetAndLoggedToZorvConnect) yield return ReconnectRoutine();
        IsGlance = true;
        try
        {
            if (HasInternetAndLoggedToZorvConnect) SyncLocalAndCloud();
            while (!IsSynced) yield return Wait.Frame;
        }
        finally
        {
            IsGlance = false;
        }
    }

    /// <summary>The service was away when the player was to be signed in. By now it may be back.</summary>
    public IEnumerator ReconnectRoutine()
    {
        bool hasEnded = false;
        void End() => hasEnded = true;
        (IsGlance, _isCalledOff, _openRuns) = (true, false, _openRuns + 1);
        try
        {
            DisplaySyncingUI();
            Hub!.RequireOnlineStatus(typeof(InternetConnectionWithPrivateScopeTokenRequiredStatus), End, End, silentFailure: true);
            for (float waited = 0; !hasEnded && !_isCalledOff && waited < GLANCE_TIME_OUT; waited += Clock.FrameTime)
                yield return Wait.Frame;
            // The hub hears of the sign-in in its next frame.
            yield return Wait.Frame;
            yield return Wait.Frame;
        }
        finally
        {
            (IsGlance, _openRuns) = (false, _openRuns - 1);
        }
    }

    /// <summary>The players won't wait for the present run any longer.</summary>
    public void CallOff()
    {
        _isCalledOff = true;
        _run?.Stop();
    }

    /// <summary>
    /// Sends what a save has added to a slot that the cloud knows. The caller is held up for a moment at most, and not at
    /// all once the cloud has proved slow; the rest is done behind the game.
    /// </summary>
    public IEnumerator CoroutineSyncCloudSlot(int slotIndex, string slotGUID)
    {
        string folder = SlotIndexDirectory(slotIndex);
        // Whose an older campaign without an account is, nobody knows yet.
        bool isNew = LocalSlot.HasSingleSave(folder) && !SlotHome.Is(folder) && !SlotOwner.IsNoted(folder);
        // At once, since with the next save it is no longer new, and the cloud may be away until then.
        if (isNew) SlotOwner.Present?.Write(folder);
        if (!HasInternetAndLoggedToZorvConnect) yield break;
        Routine run = Start(RunRoutine(cloud => CoroutineSyncCloudSlotImpl(cloud, slotIndex, slotGUID, isNew)));
        if (_isCloudSlow) yield break;
        for (float waited = 0; run.IsRunning && waited < SavePatienceSeconds; waited += Clock.RealFrameTime) yield return Wait.Frame;
        _isCloudSlow = run.IsRunning;
    }

    /// <summary>Deletes a slot's copy in the cloud; the slot itself follows, however that ends.</summary>
    public void ManuallyDeleteCloudSlot(int slotIndex)
    {
        if (HasInternetAndLoggedToZorvConnect) Start(DeletionRoutine(slotIndex));
        else OrvikDebug.Log("Not logged in to ZorvConnect or no internet connection, can't delete cloud slot data.");
    }

    /// <summary>At sign-out: asks the cloud once more what it holds, and deletes the slots of which every file is there.</summary>
    public abstract IEnumerator ClearLocalSyncedSlots();

    /// <summary>Ends the present run and forgets what is in the cloud, until the next full sync.</summary>
    public void Reset()
    {
        _run?.Stop();
        _cloudSlotsData = [];
    }

    protected abstract void DisplaySyncingUI();

    protected abstract void DisplaySyncFailedUI();

    protected abstract string SlotIndexDirectory(int slotIndex);

    protected abstract string? GetSlotGUID(int slotIndex);

    /// <param name="isInCloud">The copies in the cloud are still to go, or may be.</param>
    protected abstract void DeleteLocalSlot(int slotIndex, bool isInCloud);

    /// <summary>Settles each slot of both sides, and adds the records of those that it uploads.</summary>
    protected abstract IEnumerator CoroutineCompareCloudAndLocal(CloudTransfers cloud, List<CloudSlotData> records,
        DeletedGUIDsOnCloud deleted);

    /// <summary>For what concerns all slots. Players may call it off, and opening a campaign does.</summary>
    protected IEnumerator FullSyncRoutine(Func<CloudTransfers, IEnumerator> flow)
    {
        (_isFullSyncOpen, _isCloudSlow) = (true, false);
        try
        {
            DisplaySyncingUI();
            yield return RunRoutine(flow, yieldsToCampaign: true);
        }
        finally
        {
            _isFullSyncOpen = false;
        }
    }

    private IEnumerator DeletionRoutine(int slotIndex)
    {
        bool isInCloud = true;
        SyncProblem lastProblem = Problem;
        DisplaySyncingUI();
        yield return RunRoutine(cloud => CoroutineManuallyDeleteCloudSlot(cloud, slotIndex, lastProblem, () => isInCloud = false));
        DeleteLocalSlot(slotIndex, isInCloud);
    }

    /// <summary>Waits for its turn and for the connection, then runs a flow under the watchdog.</summary>
    private IEnumerator RunRoutine(Func<CloudTransfers, IEnumerator> flow, bool yieldsToCampaign = false)
    {
        _openRuns++;
        while (_isSyncing) yield return Wait.Frame;
        (_isSyncing, _isCalledOff) = (true, false);
        try
        {
            yield return CoroutineWaitForAWSInitialization();
            Problem = _isCalledOff || !IsAWSInitializedAndIdentified ? SyncProblem.NoAnswer : SyncProblem.None;
            if (!HasFailed) yield return WatchedRoutine(flow, yieldsToCampaign);
            else if (!_isCalledOff) OrvikDebug.LogError($"AWS initialization timed out after {AWS_TIME_OUT} seconds.");
        }
        finally
        {
            _isSyncing = false;
            _openRuns--;
        }
    }

    private IEnumerator CoroutineWaitForAWSInitialization()
    {
        // A sign-in tells those who wait for it before it makes the new connection.
        yield return Wait.Frame;
        bool hasTriedAnew = false;
        float waited = 0;
        for (; !IsAWSInitializedAndIdentified && !_isCalledOff && waited <= AWS_TIME_OUT; waited += Clock.FrameTime)
        {
            // Refused twice, it won't come in the next seconds either.
            if (hasTriedAnew && AWSConfig is { IsOver: true } && CoreApplication.Instance.OAuthGate.UserDetails != null) break;
            hasTriedAnew = hasTriedAnew || HasInternetConnection && CoreApplication.Instance.ReconnectAWS();
            yield return Wait.Frame;
        }
        if (waited > 0) OrvikDebug.Log($"Waited {waited} seconds for AWS initialization");
    }

    private IEnumerator WatchedRoutine(Func<CloudTransfers, IEnumerator> flow, bool yieldsToCampaign)
    {
        if (yieldsToCampaign && IsCampaignOpen) yield break;
        using var cloud = new CloudTransfers(AWSConfig!);
        var run = new CloudRun(this, cloud, yieldsToCampaign);
        _run = run;
        yield return run.CoroutineSyncTimedOut(flow);
        Problem = run.FindProblem();
        if (!HasFailed)
        {
            CutOffSlots.ForgetAccepted();
            yield break;
        }
        Reset();
        // How a deletion has ended, whoever deletes the slot itself says.
        if (yieldsToCampaign && !_isCalledOff && !IsGlance) DisplaySyncFailedUI();
    }
}
