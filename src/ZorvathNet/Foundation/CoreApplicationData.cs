namespace ZorvathNet.Foundation;

/// <summary>How an application watches the status page of the service.</summary>
public sealed class CoreApplicationData : DataAsset
{
    public List<string> InfrastructureStatusComponentIdsToMonitor = ["accounts"];

    /// <summary>In seconds.</summary>
    public float InfrastructureStatusMonitoringRefreshInterval = 15;

    public bool CheckInfrastructureStatusAtLaunchTime = true;
}
