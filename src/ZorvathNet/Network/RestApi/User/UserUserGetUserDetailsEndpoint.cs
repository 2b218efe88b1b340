namespace ZorvathNet.Network.RestApi;

/// <summary>Reads the player's account, or what is public of another.</summary>
public sealed class UserUserGetUserDetailsEndpoint : Endpoint<User>
{
    private const string Module = ".User?User.GetUserDetails";

    public UserUserGetUserDetailsEndpoint(Extras extras, OAuthGate? gate = null)
        : base(Route.Private("GET", $"/main/v1/user/me{Query(extras)}", Module), gate) { }

    public UserUserGetUserDetailsEndpoint(int userId, Extras extras, OAuthGate? gate = null)
        : base(Route.Public("GET", $"/main/v1/user/{userId}{Query(extras)}", Module), gate) { }

    protected override User? ProcessResponse(WebRequest response) =>
        response.ReadRecord<UserUserGetUserDetailsDataJson>() is { data.user: not null } details
            ? new User.Builder(details).Build(mustValidate: false).Value
            : null;

    private static string Query(Extras extras) => extras == Extras.None ? "" : $"?extras={string.Join(',', extras.Names())}";
}
