namespace ZorvathNet.Network.RestApi;

/// <summary>A call whose answer says only whether it has worked.</summary>
public abstract class Endpoint(Route route, OAuthGate? oauthGate) : BaseEndpoint(route, oauthGate)
{
    /// <param name="onComplete">No error means success.</param>
    public void Execute(Action<WebError?>? onComplete) => Run(_ => onComplete?.Invoke(null), error => onComplete?.Invoke(error));
}
