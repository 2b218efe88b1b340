/*
 * Fetches the newsletters for a language under the signed-in player's token.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>Reads which newsletters there are.</summary>
/// <param name="language">A code such as "en".</param>
public sealed class SubscriptionsGetListEndpoint(string? language = null, OAuthGate? gate = null)
    : Endpoint<UserSubscriptionGetSubscriptionData>(Route.Private("GET", PathOf(language), ".Subscription.GetSubscription"), gate)
{
    /// <summary>
    /// A null from Read makes Deliver report a request failure.
    /// </summary>
    protected override UserSubscriptionGetSubscriptionData? ProcessResponse(WebRequest response) =>
        UserSubscriptionGetSubscriptionData.Read(response);

    /// <summary>
    /// Null, empty or blank text falls back to the default language, so the path doesn't end in a
    /// bare slash.
    /// </summary>
    private static string PathOf(string? language) =>
        $"/main/v1/subscriptions/{(string.IsNullOrWhiteSpace(language) ? LocalizationManager.DefaultLanguageCode : language)}";
}
