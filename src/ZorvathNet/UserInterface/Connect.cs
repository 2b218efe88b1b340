using Rendmark.Engine.Scenes;

/// <summary>Asks for a signed-in account, so that a screen needs to know nothing of the services behind it.</summary>
public sealed class Connect : Component
{
    public Signal m_OnConnectionSucceeded = new();
    public Signal m_OnConnectionFailed = new();

    public void OnConnect() => OnConnect(silentFailure: false);

    /// <summary>There is no service to ask yet.</summary>
    /// <param name="silentFailure">Fails rather than shows the player how to sign in.</param>
    public void OnConnect(bool silentFailure) => m_OnConnectionFailed.Raise();
}
