namespace ZorvathNet.Network.RestApi;

/// <summary>Changes the e-mail address and the newsletter together.</summary>
public sealed class UserEmailNewsletterUpdateEndpoint(string email, bool newsletter, OAuthGate? gate = null)
    : EmailAndNewsletterEndpoint(Needed(email), newsletter, gate);
