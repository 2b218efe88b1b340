/*
 * Names the partner and its user in the query, escaping the user so that "a&b" becomes "a%26b" and
 * the "&" doesn't start another parameter.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>Finds the account that is linked to one at another service.</summary>
public sealed class UserSearchByPartnerEndpoint(int partnerId, string partnerUser, Extras extras = Extras.None, OAuthGate? gate = null)
    : UserSearchEndpoint(Query(partnerId, partnerUser), extras, 0, 0, ".SearchByPartner", gate)
{
    private static string Query(int partnerId, string partnerUser)
    {
        Require(!string.IsNullOrEmpty(partnerUser), "'partnerUser' cannot be null or empty");
        return $"partner={partnerId}&partner_user={Uri.EscapeDataString(partnerUser)}";
    }
}
