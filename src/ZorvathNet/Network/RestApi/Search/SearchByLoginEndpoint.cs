/*
 * Checks all the names while the base constructor's arguments are worked out, so a bad one throws
 * before a query exists.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>Finds the accounts with exactly these login names.</summary>
public sealed class SearchByLoginEndpoint(string[] logins, Extras extras = Extras.None, int offset = 0,
    int limit = 0, OAuthGate? gate = null)
    : BaseSearchByLoginEndpoint(Checked(logins), extras, offset, limit, "", gate)
{
    public const int kLoginMinimalLength = 4;

    public SearchByLoginEndpoint(string login, Extras extras = Extras.None, int offset = 0, int limit = 0, OAuthGate? gate = null)
        : this([login], extras, offset, limit, gate) { }

    private static string[] Checked(string[] logins)
    {
        Require(logins is { Length: > 0 }, kEmptyLoginArrayException);
        // Has to come before the length check, which reads Length and would throw
        // NullReferenceException on a null name.
        RequireText(logins);
        RequireLength(kLoginMinimalLength, logins);
        RequireAllowedCharacters(logins);
        return logins;
    }
}
