/*
 * Joins login names into one query parameter and offers the checks that derived searches run on
 * them. Each name is escaped before joining, so a comma inside a name becomes %2C and can't be
 * taken for a separator. The checks are static because derived classes call them while working out
 * this constructor's arguments.
 */
using System.Globalization;

namespace ZorvathNet.Network.RestApi;

/// <summary>A search by login names, which have to be such as the service allows.</summary>
public abstract class BaseSearchByLoginEndpoint(string[] logins, Extras extras, int offset, int limit, string module, OAuthGate? gate)
    : UserSearchEndpoint($"login={string.Join(',', logins.Select(Uri.EscapeDataString))}", extras, offset, limit, module, gate)
{
    public const string kForbiddenChars = User.Builder.kLoginNameForbbidenCharacters;
    public const string kEmptyLoginArrayException = "Logins array cannot be null and must at least contain one item.";
    public const string kNullOrEmptyLoginException = "A login cannot be null or empty.";
    public const string kLoginToShortException = "A login must be {0} characters long minimum.";
    /// <summary>
    /// Left open at the end, since RequireAllowedCharacters appends the set.
    /// </summary>
    public const string kForbiddenCharacterException = "A login cannot contain item from the following set : ";

    protected static void RequireText(params string[] logins) =>
        Require(!logins.Any(string.IsNullOrEmpty), kNullOrEmptyLoginException);

    /// <summary>
    /// The minimum itself is allowed: with 4, "anna" passes and "ann" throws.
    /// </summary>
    protected static void RequireLength(int least, params string[] logins) => Require(
        logins.All(login => login.Length >= least), string.Format(CultureInfo.InvariantCulture, kLoginToShortException, least));

    protected static void RequireAllowedCharacters(params string[] logins) =>
        Require(!logins.Any(login => login.Any(kForbiddenChars.Contains)), kForbiddenCharacterException + kForbiddenChars);
}
