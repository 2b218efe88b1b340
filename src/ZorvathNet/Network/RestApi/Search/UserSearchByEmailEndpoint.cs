/*
 * Checks the address, then escapes it so that a "+" travels as %2B; the zeros for offset and limit
 * keep both out of the query.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>Finds the account with an e-mail address.</summary>
public sealed class UserSearchByEmailEndpoint(string email, Extras extras = Extras.None, OAuthGate? gate = null)
    : UserSearchEndpoint(Query(email), extras, 0, 0, ".SearchByEmail", gate)
{
    private static string Query(string email)
    {
        Require(EmailFormatValidator.IsValidEmail(email),
            "'email' parameter cannot be null or empty, and it must have a valid email format");
        return $"email={Uri.EscapeDataString(email)}";
    }
}
