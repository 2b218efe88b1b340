namespace ZorvathNet.Network.RestApi;

/// <summary>Changes the e-mail address alone.</summary>
public sealed class UserEmailNewsletterUpdateEmailEndpoint(string email, OAuthGate? gate = null)
    : EmailAndNewsletterEndpoint(Needed(email), null, gate);
