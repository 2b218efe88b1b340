/*
 * Sends the links to add and to remove in one PUT for the signed-in player.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>Links accounts at other services to the player's, and unlinks them.</summary>
public sealed class UserPartnerLinkUnlinkPartnersEndpoint : Endpoint
{
    public UserPartnerLinkUnlinkPartnersEndpoint(UserPartnerPartnerData[]? add, UserPartnerPartnerData[]? remove, OAuthGate? gate = null)
        : base(Route.Private("PUT", "/main/v1/user/me/link", ".User.Partner.PatchPartnerLink"), gate)
    {
        // A null array compares as false here, just like an empty one.
        Require(add?.Length > 0 || remove?.Length > 0, "'add' and 'remove' arrays cannot both be null or empty");
        ContentType = "application/prs.vuk-online-features-patch+json";
        // Both lists are sent even when one is empty, so adding alone still carries "remove":[].
        Parameters = ObjectOf(("add", Describe(add)), ("remove", Describe(remove)));
    }

    /// <summary>
    /// Lets the caller cast the error to reach the refusals of single partners.
    /// </summary>
    protected override WebError? _ParseError(WebRequest response) => response.ReadRecord<ApiResponseLinkUnlinkMultipleError>();

    private static JsonArray Describe(UserPartnerPartnerData[]? partners) =>
        [.. (partners ?? []).Select(partner => ObjectOf(("partner", partner.PartnerId), ("partner_user", partner.PartnerUser)))];
}
