namespace ZorvathNet.Network.RestApi;

/// <summary>Removes some entries of what the player's account keeps for a game.</summary>
public sealed class UserGameDataRemoveEndpoint : Endpoint
{
    public UserGameDataRemoveEndpoint(string game, string[] keys, OAuthGate? gate = null)
        : base(Route.Private("DELETE", UserGameDataEndpoint.PathOf("me", game), ".User.GameData.RemoveGameGameData"), gate)
    {
        Require(keys is { Length: > 0 }, "'keys' argument cannot be null or empty");
        Parameters = ArrayOf(keys);
    }
}
