namespace ZorvathNet.Network;

/// <summary>Why a request to the account service failed. No error means success. Servers send it as JSON.</summary>
public class WebError
{
    public const string kError = "error";
    public const string kNoResponseError = "no_response";
    public const string kTimeoutError = "timeout";
    public const string kPublicKeyPinningError = "public_key_pinning_error";

    public string error = "";

    /// <summary>The server's number for the result; -1 when there is none.</summary>
    public int status = -1;

    public WebError() { }

    public WebError(string error, int status)
    {
        this.error = error;
        this.status = status;
    }

    public static WebError MakeNoResponseError() => new(kNoResponseError, -1);

    public static WebError MakeTimeoutError() => new(kTimeoutError, -1);

    public static WebError MakePublicKeyPinningError() => new(kPublicKeyPinningError, -1);

    public OAuthError? GetOAuthError() => ToChildError<OAuthError>();

    /// <summary>This error, if it is one of that kind.</summary>
    public T? ToChildError<T>() where T : WebError => this as T;

    public override string ToString() => $"[{status}] {error}";
}
