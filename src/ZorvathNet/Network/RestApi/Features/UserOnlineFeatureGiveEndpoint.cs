/*
 * Posts a feature's tag to the player's account, where the chosen constructor decides on the
 * token: the one with a receipt parameter needs a signed-in player, even if the receipt is null.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>Gives the signed-in account a feature; one that was bought comes with its receipt.</summary>
public sealed class UserOnlineFeatureGiveEndpoint : Endpoint
{
    public UserOnlineFeatureGiveEndpoint(string tag, OAuthGate? gate = null) : this(isPrivate: false, tag, null, gate) { }

    public UserOnlineFeatureGiveEndpoint(string tag, string? receipt, OAuthGate? gate = null)
        : this(isPrivate: true, tag, receipt, gate) { }

    private UserOnlineFeatureGiveEndpoint(bool isPrivate, string tag, string? receipt, OAuthGate? gate)
        : base(new Route(isPrivate, "POST", "/main/v2/user/me/features", ".User.OnlineFeatures.GiveFeature"), gate)
    {
        Require(!string.IsNullOrWhiteSpace(tag), "'tag' parameters can not be empty");
        // A blank receipt is left out of the body, not sent as empty text.
        Parameters = ObjectOf(("tag", tag), ("receipt", string.IsNullOrWhiteSpace(receipt) ? null : receipt));
    }
}
