namespace ZorvathNet.Network.RestApi;

/// <summary>Reads what an account keeps for a game; without an id, the player's.</summary>
public sealed class UserGameDataGetEndpoint : UserGameDataEndpoint
{
    private const string Module = ".User.Game.GetGameData";

    public UserGameDataGetEndpoint(string game, OAuthGate? gate = null) : base("GET", "me", game, Module, gate) { }

    public UserGameDataGetEndpoint(string game, int userId, OAuthGate? gate = null) : base("GET", $"{userId}", game, Module, gate) { }
}
