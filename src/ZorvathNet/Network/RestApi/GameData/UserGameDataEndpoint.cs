namespace ZorvathNet.Network.RestApi;

/// <summary>A call that answers with the table of texts that an account keeps for a game. A value that is no text reads as null.</summary>
public abstract class UserGameDataEndpoint(string method, string user, string game, string module, OAuthGate? gate)
    : Endpoint<Dictionary<string, string?>>(Route.Private(method, PathOf(user, game), module), gate)
{
    internal static string PathOf(string user, string game)
    {
        Require(!string.IsNullOrEmpty(game), "'game' argument cannot be null or empty");
        return $"/main/v1/user/{user}/data/{game}";
    }

    /// <summary>An account that has never played the game has no table for it.</summary>
    protected override Dictionary<string, string?>? ProcessResponse(WebRequest response) =>
        response.ReadObject()?["data"] is JsonObject data
        ? (data[game] as JsonObject ?? []).ToDictionary(
            entry => entry.Key, entry => entry.Value is JsonValue value && value.TryGetValue(out string? text) ? text : null)
        : null;
}
