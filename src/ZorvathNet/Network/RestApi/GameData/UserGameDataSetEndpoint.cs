/*
 * Checks the entries, posts them as one flat JSON object and lets the base class read the table in
 * the answer.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>Writes some entries of what the player's account keeps for a game.</summary>
public sealed class UserGameDataSetEndpoint : UserGameDataEndpoint
{
    public const int kMaxKeyLength = 32;
    public const int kMaxValueLength = 2048;

    public UserGameDataSetEndpoint(string game, IReadOnlyDictionary<string, string> keyAndValue, OAuthGate? gate = null)
        : base("POST", "me", game, ".User.GameData.SetGameData", gate)
    {
        Require(keyAndValue is { Count: > 0 }, "'keyAndValue' argument cannot be null or empty");
        // The limits are inclusive: a key of 32 characters passes, one of 33 doesn't. A single
        // entry that is too long refuses the whole call before anything is sent.
        Require(keyAndValue.All(entry => entry.Key.Length <= kMaxKeyLength && entry.Value.Length <= kMaxValueLength),
            $"'keyAndValue' argument cannot contain a key whose length is longer than {kMaxKeyLength} bytes "
            + $"or a value whose length is longer than {kMaxValueLength} bytes");
        Parameters = ObjectOf([.. keyAndValue.Select(entry => (entry.Key, (JsonNode?)entry.Value))]);
    }
}
