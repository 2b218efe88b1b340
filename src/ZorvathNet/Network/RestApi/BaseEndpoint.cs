using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace ZorvathNet.Network.RestApi;

/// <summary>
/// One call of the account service: it waits for a token, sends its JSON to a pinned server and logs both ends. Wrong
/// arguments are refused by the constructors; everything else reaches the caller as an error value.
/// </summary>
public abstract class BaseEndpoint
{
    public const string KHttpVervPatch = "PATCH";
    public const string kRequestFailureError = "request_failure";

    private static readonly string[] Secrets = ["password", "access_token", "client_secret"];

    private readonly OAuthGate _OAuthGate;
    private readonly Route _route;
    private WebRequest? _HTTPRequest;
    private int? _getTokenCallbackId;

    /// <param name="oauthGate">Null for the application's.</param>
    protected BaseEndpoint(Route route, OAuthGate? oauthGate)
    {
        _OAuthGate = oauthGate ?? (CoreApplication.HasInstance ? CoreApplication.Instance.OAuthGate : null)
            ?? throw new ArgumentException("'oauthGate' must not be null");
        _route = route;
    }

    public string DebugModuleName => $"Endpoint{_route.Module}";

    /// <summary>Fails rather than opens the sign-in screens.</summary>
    public bool SilentFailure { get; set; }

    public bool Succeeded => _HTTPRequest?.Outcome == WebOutcome.Success;

    public bool IsFinished => _HTTPRequest is { IsDone: true };

    /// <summary>Null for no body.</summary>
    protected JsonNode? Parameters { get; init; }

    protected string ContentType { get; init; } = "application/json; charset=UTF-8";

    public int GetHTTPResponseStatus() => _HTTPRequest?.Status ?? -1;

    /// <summary>While the token is awaited, nobody is called back any more. Later the caller hears of a failure.</summary>
    public void Abort()
    {
        if (_getTokenCallbackId is { } id) _OAuthGate.CancelAccessTokenRequest(id);
        _getTokenCallbackId = null;
        _HTTPRequest?.Abort();
    }

    protected static void Require([DoesNotReturnIf(false)] bool condition, string otherwise)
    {
        if (!condition) throw new ArgumentException(otherwise);
    }

    protected static JsonArray ArrayOf<T>(IEnumerable<T> values) => [.. values.Select(value => JsonValue.Create(value))];

    /// <summary>Leaves out what has no value.</summary>
    protected static JsonObject ObjectOf(params (string Key, JsonNode? Value)[] members) =>
        new(members.Where(member => member.Value != null).Select(member => KeyValuePair.Create(member.Key, member.Value)));

    /// <summary>Calls exactly one of the two.</summary>
    protected void Run(Action<WebRequest> onSuccess, Action<WebError> onFailure)
    {
        _getTokenCallbackId = _route.IsPrivate
            ? _OAuthGate.GetPrivateAccessToken(SilentFailure, GoOn)
            : _OAuthGate.GetPublicAccessToken(GoOn);

        void GoOn(OAuthError? error)
        {
            _getTokenCallbackId = null;
            if (error != null) onFailure(error);
            else Send(_OAuthGate.NetworkParameters.RestAPIBaseUrl + _route.Path, onSuccess, onFailure);
        }
    }

    /// <summary>With the token of the moment, without waiting for one.</summary>
    protected void Send(string url, Action<WebRequest> onSuccess, Action<WebError> onFailure) =>
        CoreApplication.ExecuteCoroutine(SendRoutine(_HTTPRequest = MakeRequest(url), onSuccess, onFailure));

    /// <summary>Null when the body is no JSON.</summary>
    protected virtual WebError? _ParseError(WebRequest response)
    {
        ApiResponseError? error = response.ReadRecord<ApiResponseError>();
        if (error == null && response.Body.Length > 0)
            ZorvLogger.Error(DebugModuleName, "Json bad format", new() { ["Json"] = response.Text });
        return error;
    }

    /// <summary>What the log gets of a successful answer.</summary>
    protected virtual string DescribeResult(WebRequest response) => response.Text;

    private WebRequest MakeRequest(string url)
    {
        var verifier = new CertificateVerifier(_OAuthGate.NetworkParameters.RestAPIPinPublicKeys);
        var request = new WebRequest(url) { Method = _route.Method, AcceptsCertificate = verifier.ValidateCertificate };
        if (_OAuthGate.AccessToken is { Length: > 0 } token) request.Headers["Authorization"] = $"bearer {token}";
        request.Headers["User-Agent"] = CoreApplication.GetUserAgent();
        if (_route.Method == "GET") return request;
        request.Headers["Cache-Control"] = "no-cache";
        request.Headers["Content-Type"] = ContentType;
        if (Parameters != null) request.Upload = Encoding.UTF8.GetBytes(Parameters.ToJsonString());
        return request;
    }

    private IEnumerator SendRoutine(WebRequest request, Action<WebRequest> onSuccess, Action<WebError> onFailure)
    {
        var details = new Dictionary<string, object?> { ["url"] = request.Address, ["method"] = request.Method };
        ZorvLogger.Info($"{DebugModuleName}.sender", "Sending Request", new(details) { ["parameters"] = _GetCopyOfParameters() });
        request.Send();
        yield return request;
        details["http_status"] = $"{request.Status}";
        if (Succeeded)
        {
            ZorvLogger.Info($"{DebugModuleName}.receiver", "Request Success", new(details) { ["result"] = DescribeResult(request) });
            onSuccess(request);
            yield break;
        }
        WebError error = _ParseError(request) is { error.Length: > 0 } told ? told : new WebError(kRequestFailureError, request.Status);
        ZorvLogger.Log(request.IsAborted ? ZorvLogger.Severity.Info : ZorvLogger.Severity.Error, $"{DebugModuleName}.receiver",
            "Request Failure", new(details) { ["error"] = Reflection.HashtableFromObject(error) });
        onFailure(error);
    }

    private Dictionary<string, JsonNode?> _GetCopyOfParameters() =>
        (Parameters as JsonObject ?? []).Where(member => !Secrets.Contains(member.Key)).ToDictionary();
}
