/*
 * Carries a failed token request to the caller as an error value with a name, a readable
 * description and a status; the factories pass -1, which is also what an endpoint reports before
 * it has a request.
 */
namespace ZorvathNet.Network;

/// <summary>Why no access token could be had, with a reason for people.</summary>
public sealed class OAuthError : WebError
{
    public string error_description = "";

    public OAuthError() { }

    public OAuthError(string errorName, string errorDescription, int status) : base(errorName, status) =>
        error_description = errorDescription;

    /// <summary>
    /// Hides the inherited factory, so that a call through OAuthError yields this type with its
    /// description.
    /// </summary>
    public static new OAuthError MakeNoResponseError() => new(kNoResponseError, "There was no response", -1);

    public static new OAuthError MakeTimeoutError() => new(kTimeoutError, "The request timed out", -1);

    public static new OAuthError MakePublicKeyPinningError() =>
        new(kPublicKeyPinningError, "The signature of the server's SSL certificate doesn't match expectations", -1);

    public static OAuthError MakeSilentAuthError() =>
        new(OAuthGate.kNoPrivateTokenError, "The OAuthGate required a private token but silently failed.", -1);
}
