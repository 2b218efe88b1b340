namespace ZorvathNet.Network.RestApi;

/// <summary>A call whose answer says only whether it has worked.</summary>
public abstract class Endpoint(Route route, OAuthGate? oauthGate) : BaseEndpoint(route, oauthGate)
{
    public void Execute(EndpointCallback? onComplete) => Run(_ => onComplete?.Invoke(null), error => onComplete?.Invoke(error));
}
