using static ZorvathNet.Network.StatusEntry;

namespace ZorvathNet.Network;

/// <summary>
/// Reads the service's status page, and shows it in a toaster when something is wrong. From then on it keeps reading,
/// until the page can't be read or the player closes the toaster.
/// </summary>
/// <param name="monitoringInterval">In seconds.</param>
public sealed class InfrastructureStatusMonitor(IReadOnlyList<string> componentIdsToMonitor, float monitoringInterval)
{
    public enum StatusIndicatorType
    {
        Unknown = 0,
        None = 1,
        Minor = 2,
        Major = 3,
        Critical = 4,
        Maintenance = 5,
    }

    private const string _kModuleName = "InfrastructureStatusMonitor";

    private Routine? _monitoringTimer;
    private Toaster? _toaster;
    private InfrastructureStatusController? _infrastructureStatusController;

    public bool HasReceivedData { get; private set; }

    public StatusIndicatorType StatusIndicator { get; private set; }

    public string? StatusDescription { get; private set; }

    public bool IsInfrastructureOperational => StatusIndicator == StatusIndicatorType.None;

    public IReadOnlyList<StatusEntry> Components { get; private set; } = [];

    /// <summary>The open ones only, as with the maintenances.</summary>
    public IReadOnlyList<StatusEntry> Incidents { get; private set; } = [];

    public IReadOnlyList<StatusEntry> ScheduledMaintenances { get; private set; } = [];

    /// <summary>Any thread may ask.</summary>
    public void RunInfrastructureStatusCheck(Action? completion) =>
        CoreApplication.ExecuteCoroutine(ReadRoutine(completion), preferablyOnMainThread: true);

    public void CheckInfrastructureStatus(bool forceDisplay)
    {
        LogStep();
        RunInfrastructureStatusCheck(() =>
        {
            if (!HasReceivedData) StopAndHide();
            else if (forceDisplay || !IsInfrastructureOperational)
            {
                DisplayInfrastructureStatus();
                StartMonitoringInfrastructureStatus();
            }
        });
    }

    public void DisplayInfrastructureStatus()
    {
        LogStep();
        if (_toaster == null)
        {
            _infrastructureStatusController = BuiltIn.Load<SceneObject>("InfrastructureStatus")!.Copy()
                .Get<InfrastructureStatusController>()!;
            _toaster = ToasterController.InstantiateToaster(
                (LayoutRect)_infrastructureStatusController.Transform, showCloseButton: true, ToasterController.Anchor.TopCenter);
            _toaster.OnToasterWillBeRemoved += OnToasterWillBeRemoved;
        }
        _infrastructureStatusController!.Setup(this, InfrastructureStatusController.DisplayedContent.All);
    }

    public void HideInfrastructureStatus()
    {
        LogStep();
        _toaster?.Dismiss();
        (_toaster, _infrastructureStatusController) = (null, null);
    }

    /// <summary>Keeps a toaster current, and opens one when trouble begins.</summary>
    public void StartMonitoringInfrastructureStatus()
    {
        if (_monitoringTimer != null) return;
        LogStep();
        _monitoringTimer = CoreApplication.Instance.Start(MonitorRoutine());
    }

    public void StopMonitoringInfrastructureStatus()
    {
        if (_monitoringTimer == null) return;
        LogStep();
        _monitoringTimer.Stop();
        _monitoringTimer = null;
    }

    private void StopAndHide()
    {
        StopMonitoringInfrastructureStatus();
        HideInfrastructureStatus();
    }

    private void OnToasterWillBeRemoved(Toaster toaster)
    {
        if (toaster == _toaster) StopAndHide();
    }

    private IEnumerator MonitorRoutine()
    {
        while (true)
        {
            yield return Wait.RealSeconds(monitoringInterval);
            // Inside this routine, so that an answer can't bring back a toaster that has been closed meanwhile.
            yield return ReadRoutine(null);
            if (!HasReceivedData) StopAndHide();
            else if (_toaster != null || !IsInfrastructureOperational) DisplayInfrastructureStatus();
        }
    }

    private IEnumerator ReadRoutine(Action? completion)
    {
        var request = new WebRequest($"{CoreApplication.Instance.OAuthGate.NetworkParameters.StatusPageURL}/api/v2/summary.json");
        request.Send();
        yield return request;
        StatusPageDataJson? page = request.ReadRecord<StatusPageDataJson>() is { status: not null } summary ? summary : null;
        (HasReceivedData, StatusDescription) = (page != null, page?.status!.description);
        StatusIndicator = ReadWord<StatusIndicatorType>(page?.status!.indicator);
        Components = [.. Read(page?.components?.Where(component => componentIdsToMonitor.Contains(component?.id)))];
        Incidents = [.. Read(page?.incidents)
            .Where(each => each.Status is StatusType.Investigating or StatusType.Identified or StatusType.Monitoring)];
        ScheduledMaintenances =
            [.. Read(page?.scheduled_maintenances)
                .Where(each => each.IsUpcoming || each.IsActive)];
        completion?.Invoke();
    }

    private void LogStep([System.Runtime.CompilerServices.CallerMemberName] string step = "") =>
        ZorvLogger.Debug(_kModuleName, $"{step} {(_toaster == null ? " " : "[_toaster] [_infrastructureStatusController]")}");
}
