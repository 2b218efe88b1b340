namespace ZorvathNet.UserInterface;

/// <summary>Offers the newsletters as a step of its own, in templates that want that.</summary>
public sealed class SSOWelcomePanel : SSOBasePanel
{
    public override void Show()
    {
        base.Show();
        // Return leads on, but subscribes nobody who presses it once too often.
        if (Get<FocusableLayer>()?.firstFocusable is { } without) EventSystem.Current?.Focus(without.Object);
    }

    /// <summary>Gives the signed-in player every newsletter that there is.</summary>
    public void SubscribeToNewsletters(bool subscriptionStatus)
    {
        if (!subscriptionStatus) return;
        new SubscriptionsGetListEndpoint().Execute((offered, error) =>
        {
            if (offered != null) Subscribe([.. offered.Subscriptions.Select(newsletter => newsletter.Id)]);
            else Log.Error($"Error {error!.status} while gathering the list of available subscription newsletter : {error.error}");
        });
    }

    private static void Subscribe(int[] ids) => new UserSubscriptionsEditSubscriptionsEndpoint(ids).Execute(error =>
    {
        string? user = CoreApplication.Instance.OAuthGate.UserDetails?.Email;
        if (error == null) Log.Info($"Newsletters subscriptions for user '{user}' : has been updated");
        else Log.Error($"Error {error.status} while gathering newsletter for user '{user}' : {error.error}");
    });
}
