/*
 * Searches with the checked text as a pattern, which the base class escapes: "an" becomes "an%"
 * and travels as "an%25".
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>Finds the accounts whose login names begin with a text.</summary>
public sealed class UserSearchByLoginNameEndpoint(
    string loginStart, Extras extras = Extras.None, int offset = 0, int limit = 0, OAuthGate? gate = null)
    : BaseSearchByLoginEndpoint([Pattern(loginStart)], extras, offset, limit, ".SearchByLoginName", gate)
{
    public const int kLoginMinimalLength = 2;

    private static string Pattern(string loginStart)
    {
        RequireText(loginStart);
        RequireAllowedCharacters(loginStart);
        RequireLength(kLoginMinimalLength, loginStart);
        // Added after the checks, so the sign doesn't count towards the minimal length.
        return $"{loginStart}%";
    }
}
