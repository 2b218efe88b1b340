/*
 * Plays the cloud's part in three steps. Identify gives a signed-in player an identity and a fresh
 * token, GiveCredentials trades the two for the store's key, and PassOn forwards the signed file
 * requests to the store. The first two share a dictionary from token to identity, so credentials
 * can be had only for a token that this instance has handed out.
 */
namespace Rendmark.StandIn;

/// <summary>Tells players who they are in the cloud, exchanges that for the store's key, and passes their files on.</summary>
internal sealed class CloudRoutes(SwiftStore? store, Tokens tokens)
{
    public const string Issuer = "identity.stand-in";

    private static readonly HttpClient ToStore = new(new SocketsHttpHandler { UseProxy = false });

    private readonly Dictionary<string, string> _identitiesByToken = [];

    public Answer Identify(Call call)
    {
        if (!tokens.Check(call, out Account? account) || account == null) return Answer.Refuse(401, "invalid_token");
        string token = tokens.MakeSecret();
        _identitiesByToken[token] = account.Identity;
        return Answer.Data(new
        {
            identityId = account.Identity,
            cognitoToken = token,
            expirationTime = 3600,
            identityPoolId = $"{SwiftStore.Region}:players",
            // The game has to turn this into the bucket's real name.
            s3Bucket = "saves-dev",
            s3BucketRegion = SwiftStore.Region,
        });
    }

    public Answer GiveCredentials(Call call)
    {
        if (call.Headers.GetValueOrDefault("x-amz-target") != "AWSCognitoIdentityService.GetCredentialsForIdentity") return new Answer(400);
        // A call without a login for this issuer finds no identity and ends in 403, as does a
        // token that belongs to a different identity than the one named.
        string? identity = _identitiesByToken.GetValueOrDefault((string?)call.Json["Logins"]?[Issuer] ?? "");
        if (identity == null || identity != (string?)call.Json["IdentityId"]) return new Answer(403);
        return Answer.Json(new
        {
            IdentityId = identity,
            Credentials = new
            {
                AccessKeyId = SwiftStore.Key,
                SecretKey = SwiftStore.Secret,
                SessionToken = tokens.MakeSecret(),
                Expiration = 1.9e9
            },
        });
    }

    /// <summary>The signature covers the target and the headers, the host among them, so they go on unchanged.</summary>
    public async Task<Answer> PassOn(Call call)
    {
        if (store == null) return new Answer(404);
        // Uri would otherwise tidy up escapes and dots in the path, and the target would no longer
        // match its signature.
        var target = new Uri(store.Address + call.Target, new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true });
        using var request = new HttpRequestMessage(new HttpMethod(call.Method), target) { Content = new ByteArrayContent(call.Body) };
        // Headers such as Content-Type are refused by the request and belong to its content, so
        // they are tried there next.
        foreach ((string name, string value) in call.Headers.Where(header => header.Key != "Expect"))
            if (!request.Headers.TryAddWithoutValidation(name, value)) request.Content.Headers.TryAddWithoutValidation(name, value);
        using HttpResponseMessage response = await ToStore.SendAsync(request);
        // The body has been read whole by now, so Transfer-Encoding no longer describes it and is
        // dropped.
        return new Answer((int)response.StatusCode, await response.Content.ReadAsByteArrayAsync())
        {
            Headers = response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated)
                .Where(header => header.Key != "Transfer-Encoding").ToDictionary(header => header.Key, header => header.Value.ToString()),
        };
    }
}
