namespace ZorvathNet.Network.RestApi;

/// <summary>Switches the newsletter on or off.</summary>
public sealed class UserEmailNewsletterUpdateSubscriptionEndpoint(bool newsletter, OAuthGate? gate = null)
    : EmailAndNewsletterEndpoint(null, newsletter, gate);
