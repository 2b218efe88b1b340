namespace ZorvathNet.Network.RestApi;

/// <summary>Stops all newsletters.</summary>
public sealed class UserSubscriptionsUnsubscribeEndpoint(string? language = null, OAuthGate? gate = null)
    : UserSubscriptionsEditSubscriptionsEndpoint([], language, ".User.Subcription.Unsubscription", gate);
