namespace ZorvathNet.Network;

/// <summary>
/// Reads the service's status page, and shows it in a toaster when something is wrong. From then on it keeps reading,
/// until the page can't be read or the player closes the toaster.
/// </summary>
public sealed partial class InfrastructureStatusMonitor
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

    private IReadOnlyList<string> _componentIdsToMonitor = [];
    private float _monitoringInterval;
    private Routine? _monitoringTimer;
    private Toaster? _toaster;
    private InfrastructureStatusController? _infrastructureStatusController;

    public bool HasReceivedData { get; private set; }

    public StatusIndicatorType StatusIndicator { get; private set; }

    public string? StatusDescription { get; private set; }

    public bool IsInfrastructureOperational => StatusIndicator == StatusIndicatorType.None;

    /// <summary>The watched ones only.</summary>
    public IReadOnlyList<Component> Components { get; private set; } = [];

    /// <summary>The open ones only, as with the maintenances.</summary>
    public IReadOnlyList<Incident> Incidents { get; private set; } = [];

    public IReadOnlyList<ScheduledMaintenance> ScheduledMaintenances { get; private set; } = [];

    /// <param name="interval">In seconds.</param>
    public void Init(IReadOnlyList<string> componentIds, float interval) =>
        (_componentIdsToMonitor, _monitoringInterval) = (componentIds, interval);

    /// <summary>Any thread may ask.</summary>
    public void RunInfrastructureStatusCheck(Action? completion) =>
        CoreApplication.ExecuteCoroutine(ReadRoutine(completion), preferablyOnMainThread: true);

    public void CheckInfrastructureStatus(bool forceDisplay)
    {
        LogStep();
        RunInfrastructureStatusCheck(() => ShowWhatWasRead(forceDisplay));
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

    /// <summary>What is shown already stays as it is while all is well.</summary>
    private void ShowWhatWasRead(bool forceDisplay)
    {
        if (!HasReceivedData)
        {
            StopMonitoringInfrastructureStatus();
            HideInfrastructureStatus();
        }
        else if (forceDisplay || !IsInfrastructureOperational)
        {
            DisplayInfrastructureStatus();
            StartMonitoringInfrastructureStatus();
        }
    }

    private void OnToasterWillBeRemoved(Toaster toaster)
    {
        if (toaster != _toaster) return;
        LogStep();
        StopMonitoringInfrastructureStatus();
        (_toaster, _infrastructureStatusController) = (null, null);
    }

    private IEnumerator MonitorRoutine()
    {
        while (true)
        {
            yield return Wait.RealSeconds(_monitoringInterval);
            LogStep(nameof(CheckInfrastructureStatus));
            // Inside this routine, so that an answer can't bring back a toaster that has been closed meanwhile.
            yield return ReadRoutine(() => ShowWhatWasRead(forceDisplay: false));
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
        Components = [.. (page?.components ?? []).Where(entry => _componentIdsToMonitor.Contains(entry?.id))
            .Select(entry => new Component(entry))];
        Incidents = [.. (page?.incidents ?? []).OfType<StatusPageDataJson.Entry>().Select(entry => new Incident(entry))
            .Where(incident => incident.Status != Incident.StatusType.Unknown)];
        ScheduledMaintenances = [.. (page?.scheduled_maintenances ?? []).OfType<StatusPageDataJson.Entry>()
            .Select(entry => new ScheduledMaintenance(entry)).Where(maintenance => maintenance.IsUpcoming || maintenance.IsActive)];
        completion?.Invoke();
    }

    private void LogStep([System.Runtime.CompilerServices.CallerMemberName] string step = "") =>
        ZorvLogger.Debug(_kModuleName, $"{step} {(_toaster == null ? " " : "[_toaster] [_infrastructureStatusController]")}");
}
