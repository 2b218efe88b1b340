namespace ZorvathNet.Network.RestApi;

/// <summary>Creates an account. Without a login name the service chooses one.</summary>
public sealed class UserUserSignUpEndpoint : Endpoint<UserUserSignUpDataJson>
{
    public const int kLoginMinimalLength = 4;
    public const int kPasswordMinimalLength = 1;

    public UserUserSignUpEndpoint(string? loginName, string password, string email, bool subscribeToNewsletter, OAuthGate? gate = null)
        : base(Route.Public("POST", "/main/v2/user", ".User.User.SignUp"), gate)
    {
        Require(!string.IsNullOrEmpty(email), "'email' must not be null or empty");
        Require(!string.IsNullOrEmpty(password), "'password' must not be null or empty");
        Parameters = ObjectOf(
            ("password", password), ("email", email), ("newsletter", subscribeToNewsletter),
            ("login_name", loginName == "" ? null : loginName));
    }

    protected override UserUserSignUpDataJson? ProcessResponse(WebRequest response) =>
        response.ReadRecord<UserUserSignUpDataJson>() is { data: not null } answer ? answer : null;
}
