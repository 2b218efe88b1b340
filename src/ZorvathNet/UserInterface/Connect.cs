namespace ZorvathNet.UserInterface;

/// <summary>Asks for a signed-in account, so that a screen needs to know nothing of the services behind it.</summary>
public sealed class Connect : Component
{
    public Signal m_OnConnectionSucceeded = new();
    public Signal m_OnConnectionFailed = new();

    public void OnConnect() => OnConnect(silentFailure: false);

    /// <param name="silentFailure">Fails rather than shows the player how to sign in.</param>
    public void OnConnect(bool silentFailure)
    {
        if (CoreApplication.IsServiceSet && CoreApplication.Instance.CommunityHub is { } hub)
            hub.RequireOnlineStatus(typeof(InternetConnectionWithPrivateScopeTokenRequiredStatus),
                () => Tell(m_OnConnectionSucceeded), () => Tell(m_OnConnectionFailed), silentFailure);
        else Tell(m_OnConnectionFailed);
    }

    /// <summary>The answer may come when the screen that asked is gone.</summary>
    private void Tell(Signal outcome)
    {
        if (!IsDestroyed) outcome.Raise();
    }
}
