namespace ZorvathNet.Network.RestApi;

/// <summary>Replaces the list of newsletters that the player gets.</summary>
public class UserSubscriptionsEditSubscriptionsEndpoint : Endpoint
{
    public UserSubscriptionsEditSubscriptionsEndpoint(int[] subscriptionID, string? language = null, OAuthGate? gate = null)
        : this(subscriptionID, language, "", gate) { }

    protected UserSubscriptionsEditSubscriptionsEndpoint(int[] subscriptionID, string? language, string module, OAuthGate? gate)
        : base(Route.Private("PUT", UserSubscriptionsGetListEndpoint.PathOf(language), $".User.Subscription.EditSubscription{module}"),
            gate)
    {
        Require(subscriptionID != null, "'subscriptionID' argument cannot be null");
        Parameters = ObjectOf(("subscriptions", ArrayOf(subscriptionID)));
    }
}
