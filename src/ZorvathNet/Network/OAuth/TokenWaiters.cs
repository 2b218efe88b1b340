namespace ZorvathNet.Network;

/// <summary>Those who wait for a token of one scope. All of them hear the outcome of one request.</summary>
internal sealed class TokenWaiters
{
    private static int nextCallbackID;

    private readonly OrderedDictionary<int, OAuthCallback?> _waiting = [];

    // Taken out of the table before anybody is called, so that whoever asks again from a callback begins a new wait.
    private readonly OrderedDictionary<int, (OAuthCallback? Callback, OAuthError? Error)> _answered = [];
    private bool _isFlushingCallbacks;

    public int Count => _waiting.Count;

    public int Add(OAuthCallback? callback)
    {
        _waiting.Add(nextCallbackID, callback);
        return nextCallbackID++;
    }

    /// <summary>True until the waiter has been called.</summary>
    public bool Holds(int id) => _waiting.ContainsKey(id) || _answered.ContainsKey(id);

    public bool Remove(int id) => _waiting.Remove(id) || _answered.Remove(id);

    /// <summary>Calls everybody back. A flush that one of them causes follows this one.</summary>
    public void Flush(OAuthError? error)
    {
        foreach ((int id, OAuthCallback? callback) in _waiting) _answered.Add(id, (callback, error));
        _waiting.Clear();
        if (_isFlushingCallbacks) return;
        _isFlushingCallbacks = true;
        while (_answered.Count > 0)
        {
            (OAuthCallback? callback, OAuthError? outcome) = _answered.GetAt(0).Value;
            _answered.RemoveAt(0);
            Call(callback, outcome);
        }
        _isFlushingCallbacks = false;
    }

    private static void Call(OAuthCallback? callback, OAuthError? error)
    {
        try
        {
            callback?.Invoke(error);
        }
        catch (Exception exception)
        {
            ZorvLogger.Error(OAuthGate.kDebugModuleName,
                $"OAuthGate was executing callbacks (with attached error) when something bad happened{error}",
                Reflection.HashtableFromObject(error));
            ZorvLogger.LogException(exception, OAuthGate.kDebugModuleName, ZorvLogger.Severity.Error);
        }
    }
}
