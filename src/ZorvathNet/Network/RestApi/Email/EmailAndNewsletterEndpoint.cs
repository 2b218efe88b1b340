namespace ZorvathNet.Network.RestApi;

/// <summary>Changes the player's e-mail address, whether the newsletter goes there, or both.</summary>
public class EmailAndNewsletterEndpoint : Endpoint
{
    public EmailAndNewsletterEndpoint(string? email, bool? newsletter, OAuthGate? gate = null)
        : base(Route.Private("PUT", "/main/v1/user/me/email", ".User.Mail"), gate) =>
        Parameters = ObjectOf(("email", email), ("newsletter", newsletter));

    protected static string Needed(string? email) => email ?? throw new ArgumentException("\"email\" parameter cannot be null");
}
