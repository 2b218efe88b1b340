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

    public bool HasExpired => expirationDate.ToUniversalTime() <= DateTime.UtcNow;

    public bool HasPublicToken => !HasExpired && scope?.Contains("public") == true;

    public bool HasPrivateToken => !HasExpired && scope?.Contains("private") == true;

    // By way of universal time, or a change to summer time would cut a token's life short.
    public void InitExpiration() => expirationDate = DateTime.UtcNow.AddSeconds(expires_in).ToLocalTime();
}
