namespace ZorvathNet.Network;

/// <summary>Asks the service for tokens of one scope, one request at a time.</summary>
internal sealed class RequestSender(NetworkParameters settings, string scope)
{
    private WebRequest? _request;
    private Dictionary<string, object?> _logDetails = [];

    public bool IsBusy => _request != null;

    /// <summary>Sends a grant in place of any earlier one. The answer has either tokens or an error.</summary>
    /// <param name="fields">They are logged, unlike the secrets.</param>
    public void Send(
        string announcement, Dictionary<string, string> fields, Dictionary<string, string> secrets,
        Action<AuthenticationTokens?, OAuthError?> onComplete)
    {
        Reset();
        string url = $"{settings.RestAPIBaseUrl}/main/v2/oauth/token";
        fields["client_id"] = settings.RestAPIClientId;
        secrets["client_secret"] = settings.RestAPIClientSecret;
        _logDetails = fields.ToDictionary(field => field.Key, object? (field) => field.Value);
        _logDetails["url"] = url;
        ZorvLogger.Info($"{OAuthGate.kDebugModuleName}.sender", announcement, _logDetails);
        CoreApplication.ExecuteCoroutine(SendRequest(WebForm.Post(url, fields.Concat(secrets)), onComplete));
    }

    /// <summary>The request under way is never answered.</summary>
    public void Reset()
    {
        _request?.Abort();
        _request = null;
    }

    public void LogSuccess(string message, AuthenticationTokens tokens) => ZorvLogger.Info(
        $"{OAuthGate.kDebugModuleName}.receiver", message,
        new(_logDetails) { ["expires_in"] = tokens.expires_in, ["scope"] = tokens.scope });

    public void LogFailure(string message, OAuthError error, ZorvLogger.Severity severity = ZorvLogger.Severity.Error) => ZorvLogger.Log(
        severity, $"{OAuthGate.kDebugModuleName}.receiver", message,
        new(_logDetails) { ["status"] = error.status, ["error"] = error.error, ["error_description"] = error.error_description });

    private IEnumerator SendRequest(WebRequest request, Action<AuthenticationTokens?, OAuthError?> onComplete)
    {
        var verifier = new CertificateVerifier(settings.RestAPIPinPublicKeys);
        request.AcceptsCertificate = verifier.ValidateCertificate;
        request.Headers["User-Agent"] = CoreApplication.GetUserAgent();
        request.Headers["Cache-Control"] = "no-cache";
        _request = request;
        request.Send();
        yield return request;
        if (request.IsAborted) yield break;
        _request = null;
        if (request.Outcome == WebOutcome.Success) Read(request, onComplete);
        else if (verifier.isValid) onComplete(null, new OAuthError(WebError.kError, request.Error, request.Status));
        else onComplete(null, OAuthError.MakePublicKeyPinningError());
    }

    private void Read(WebRequest reply, Action<AuthenticationTokens?, OAuthError?> onComplete)
    {
        AuthenticationTokens? tokens = reply.ReadRecord<AuthenticationTokens>();
        tokens?.InitExpiration();
        // Services may leave the scope out of a public answer. A sign-in needs its own, or it would wait for itself.
        bool isUsable = tokens is { access_token.Length: > 0 } && (scope != "private" || tokens.HasPrivateToken);
        if (reply.ReadRecord<OAuthError>() is { error.Length: > 0 } refusal) onComplete(null, refusal);
        else if (isUsable) onComplete(tokens, null);
        else onComplete(null, new OAuthError(WebError.kError, $"The answer holds no {scope} token", reply.Status));
    }
}
