namespace ZorvathNet.Network.RestApi;

/// <summary>A search by login names, which have to be such as the service allows.</summary>
public abstract class BaseSearchByLoginEndpoint(string[] logins, Extras extras, int offset, int limit, string module, OAuthGate? gate)
    : UserSearchEndpoint($"login={string.Join(',', logins.Select(Uri.EscapeDataString))}", extras, offset, limit, module, gate)
{
    public const string kForbiddenChars = User.kLoginNameForbbidenCharacters;

    protected static void RequireText(params string[] logins) =>
        Require(!logins.Any(string.IsNullOrEmpty), "A login cannot be null or empty.");

    protected static void RequireLength(int least, params string[] logins) =>
        Require(logins.All(login => login.Length >= least), $"A login must be {least} characters long minimum.");

    protected static void RequireAllowedCharacters(params string[] logins) => Require(
        !logins.Any(login => login.Any(kForbiddenChars.Contains)),
        $"A login cannot contain item from the following set : {kForbiddenChars}");
}
