namespace ZorvathNet.UserInterface;

/// <summary>
/// The one request that a screen waits for. Another one takes its place, and the answer to one that was replaced or
/// aborted is dropped. A screen aborts it when it closes.
/// </summary>
internal sealed class ScreenRequest
{
    private BaseEndpoint? _running;

    public bool IsRunning => _running != null;

    public void Run(Endpoint endpoint, Action<WebError?> onAnswer)
    {
        Replace(endpoint);
        endpoint.Execute(error =>
        {
            if (Ends(endpoint)) onAnswer(error);
        });
    }

    public void Run<T>(Endpoint<T> endpoint, Action<T?, WebError?> onAnswer) where T : class
    {
        Replace(endpoint);
        endpoint.Execute((result, error) =>
        {
            if (Ends(endpoint)) onAnswer(result, error);
        });
    }

    public void Abort() => Replace(null);

    private void Replace(BaseEndpoint? endpoint)
    {
        _running?.Abort();
        _running = endpoint;
    }

    private bool Ends(BaseEndpoint endpoint)
    {
        if (_running != endpoint) return false;
        _running = null;
        return true;
    }
}
