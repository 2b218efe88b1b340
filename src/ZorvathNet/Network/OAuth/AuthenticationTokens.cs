namespace ZorvathNet.Network;

/// <summary>What the service answers to a request for a token. The names of the fields are its keys.</summary>
public sealed class AuthenticationTokens
{
    public string access_token = "";
    public string refresh_token = "";

    /// <summary>In seconds.</summary>
    public int expires_in;

    public string? scope = "";

    [NotSaved] public DateTime expirationDate;

    public AuthenticationTokens() => InitExpiration();

    /// <summary>Without a time to live, they have expired at once.</summary>
    public AuthenticationTokens(string accessToken, string refreshToken, int expiresIn = 0, string scope = "")
    {
        (access_token, refresh_token, expires_in, this.scope) = (accessToken, refreshToken, expiresIn, scope);
        InitExpiration();
    }

    public bool HasExpired => expirationDate.ToUniversalTime() <= DateTime.UtcNow;

    public bool HasPublicToken => !HasExpired && scope?.Contains("public") == true;

    public bool HasPrivateToken => !HasExpired && scope?.Contains("private") == true;

    // By way of universal time, or a change to summer time would cut a token's life short.
    public void InitExpiration() => expirationDate = DateTime.UtcNow.AddSeconds(expires_in).ToLocalTime();
}
