namespace ZorvathNet.UserInterface;

/// <summary>A level of online service that can be asked for. Any number of requests may wait for it at once.</summary>
public abstract class RequiredOnlineStatus
{
    protected static bool IsNetworkReachable => CoreApplication.Instance.CommunityHub is { IsNetworkReachable: true };

    protected static OAuthGate Gate => CoreApplication.Instance.OAuthGate;

    public void MeetRequirements(Action? onSuccess, Action? onFailure, bool silentFailure) => Meet(silentFailure, isMet =>
    {
        if (isMet) CallOnSuccess(onSuccess);
        else CallOnFailure(onFailure);
    });

    /// <summary>Answers once whether the level has been reached.</summary>
    protected abstract void Meet(bool silentFailure, Action<bool> answer);

    private void CallOnSuccess(Action? onSuccess)
    {
        ZorvLogger.Debug(GetType().Name, "Success");
        GameHooks.OnlineStatusMet?.Invoke();
        onSuccess?.Invoke();
    }

    private void CallOnFailure(Action? onFailure)
    {
        ZorvLogger.Warning(GetType().Name, "Failure");
        onFailure?.Invoke();
    }
}
