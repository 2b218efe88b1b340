namespace ZorvathNet.Network.RestApi;

/// <summary>A call that answers with a result.</summary>
public abstract class Endpoint<TResult>(Route route, OAuthGate? oauthGate) : BaseEndpoint(route, oauthGate) where TResult : class
{
    /// <param name="onComplete">Gets either a result or an error.</param>
    public void Execute(Action<TResult?, WebError?>? onComplete) =>
        Run(response => Deliver(response, onComplete), error => onComplete?.Invoke(null, error));

    /// <summary>Null when the answer doesn't hold what it should; the call has failed then.</summary>
    protected abstract TResult? ProcessResponse(WebRequest response);

    protected void Deliver(WebRequest response, Action<TResult?, WebError?>? onComplete)
    {
        TResult? result = ProcessResponse(response);
        if (result == null) ZorvLogger.Error(DebugModuleName, "The answer holds no result");
        onComplete?.Invoke(result, result == null ? new WebError(kRequestFailureError, response.Status) : null);
    }
}
