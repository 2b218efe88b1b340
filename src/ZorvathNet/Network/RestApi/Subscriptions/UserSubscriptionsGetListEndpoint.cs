namespace ZorvathNet.Network.RestApi;

/// <summary>Reads which newsletters the player gets.</summary>
public sealed class UserSubscriptionsGetListEndpoint(string? language = null, OAuthGate? gate = null)
    : Endpoint<UserSubscriptionGetSubscriptionData>(Route.Private("GET", PathOf(language), ".User.Subscription.GetSubscription"), gate)
{
    internal static string PathOf(string? language) =>
        $"/main/v1/user/me/subscriptions{(string.IsNullOrWhiteSpace(language) ? "" : $"/{language}")}";

    protected override UserSubscriptionGetSubscriptionData? ProcessResponse(WebRequest response) =>
        UserSubscriptionGetSubscriptionData.Read(response);
}
