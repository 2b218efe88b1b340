using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Rendmark.StandIn;

/// <summary>Gives out tokens for the three grants, and knows whose they are until they expire.</summary>
public sealed class Tokens(Accounts accounts)
{
    public const string ClientId = "rendmark";

    /// <summary>A token that was valid when it was sent still counts when it arrives.</summary>
    private const int GraceSeconds = 60;

    private readonly Dictionary<string, (Account? Account, DateTime End)> _given = [];

    public string ClientSecret => field ??= MakeSecret();

    public int LifetimeSeconds { get; set; } = 3600;

    /// <summary>Every secret that was given out, for tests that search logs and files for them.</summary>
    public ConcurrentBag<string> Secrets { get; } = [];

    internal string MakeSecret()
    {
        string secret = RandomNumberGenerator.GetHexString(32);
        Secrets.Add(secret);
        return secret;
    }

    /// <summary>False without a token that holds. The application's own token belongs to no account.</summary>
    internal bool Check(Call call, out Account? account)
    {
        account = null;
        if (call.Headers.GetValueOrDefault("Authorization")?.Split(' ') is not ["bearer", var token]
            || !_given.TryGetValue(token, out (Account? Account, DateTime End) given) || given.End < DateTime.UtcNow) return false;
        account = given.Account;
        return true;
    }

    internal Answer Grant(Call call)
    {
        if (!IsFromClient(call)) return Answer.Refuse(401, "invalid_client");
        if (call.Form("grant_type") == "client_credentials") return Give(null);
        Account? account = call.Form("grant_type") switch
        {
            "password" when accounts.Find(call.Form("username")) is { } named
                && named.PasswordHash == named.Hash(call.Form("password") ?? "") => named,
            "refresh_token" =>
                accounts.All.FirstOrDefault(each => each.RefreshTokenHashes.Remove(each.Hash(call.Form("refresh_token") ?? ""))),
            _ => null,
        };
        return account == null ? Answer.Refuse(400, "invalid_grant") : Give(account);
    }

    internal Answer GiveWebCode(Call call) =>
        IsFromClient(call) ? Answer.Json(new { code = MakeSecret() }) : Answer.Refuse(401, "invalid_client");

    private bool IsFromClient(Call call) => call.Form("client_id") == ClientId && call.Form("client_secret") == ClientSecret;

    private Answer Give(Account? account)
    {
        string token = MakeSecret();
        string? refreshToken = account == null ? null : MakeSecret();
        _given[token] = (account, DateTime.UtcNow.AddSeconds(LifetimeSeconds + GraceSeconds));
        account?.RefreshTokenHashes.Add(account.Hash(refreshToken!));
        string scope = account == null ? "public" : "public private";
        return Answer.Json(new
        {
            access_token = token,
            refresh_token = refreshToken,
            token_type = "bearer",
            expires_in = LifetimeSeconds,
            scope
        });
    }
}
