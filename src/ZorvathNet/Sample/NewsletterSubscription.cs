/*
 * Lists the newsletters on offer, marks those that the player has, and sends the player's choice
 * back. GetUserNewsletterList chains two requests: the private RefreshNewsletterList rebuilds the
 * rows, and only then runs the callback that asks for the player's own subscriptions. Choices are
 * sent through Subscribe as the ids that the rows hold as values. Outcomes arrive in callbacks and
 * go to the log.
 */
namespace ZorvathNet.Sample;

/// <summary>Shows how a game lets players choose their newsletters.</summary>
public sealed class NewsletterSubscription : Component
{
    public Toggle m_SubscribeToggle = null!;
    public NewsletterList m_NewslettersList = null!;

    private static User? Player => CoreApplication.Instance.OAuthGate.UserDetails;

    public void RefreshNewsletterList() => RefreshNewsletterList(null);

    /// <summary>The rows come first, or the player's choice would find none to mark.</summary>
    public void GetUserNewsletterList() => RefreshNewsletterList(() => new UserSubscriptionsGetListEndpoint().Execute((own, error) =>
    {
        if (own == null) Report(error, "gathering newsletter", "");
        // The component may have been destroyed while the answer was on its way, and its rows must
        // not be touched then.
        if (own == null || IsDestroyed) return;
        // For a newsletter that has no row, FindItemByValue gives -1, which SetSelected ignores.
        foreach (int id in own.Subscriptions.Select(newsletter => newsletter.Id))
            m_NewslettersList.SetSelected(m_NewslettersList.FindItemByValue(id), true);
        // On if there is at least one subscription or the account's own setting is on, so it can
        // be on while no row is marked.
        m_SubscribeToggle.SetSilently(own.Subscriptions.Count > 0 || Player?.Newsletter == true);
    }));

    public void SetUserNewsletterList()
    {
        // Read once, so that the log names the value that was sent even if the toggle is flipped
        // before the answer.
        bool isOn = m_SubscribeToggle.IsOn;
        new UserEmailNewsletterUpdateSubscriptionEndpoint(isOn).Execute(error => Report(error, "updating newsletters subscription",
            $"Newsletters subscription setting for user '{Player?.LoginName}' has been updated to {isOn}"));
        // Doesn't wait for the request above, so the two answers may come in either order, and one
        // can fail without the other.
        Subscribe(m_NewslettersList.SelectedList, $"Newsletters subscriptions for user '{Player?.LoginName}' : has been updated");
    }

    /// <summary>To no newsletter at all.</summary>
    public void OnSubscribe() => Subscribe([], $"Updated newsletters subscriptions for user '{Player?.LoginName}'");

    public void OnGetNewsletterSubscriptions() => new UserSubscriptionsGetListEndpoint().Execute((own, error) =>
        Report(error, "gathering newsletters subscription", $"User '{Player?.LoginName}' has subscribed to {own?.Subscriptions.Count} "
            + $"newsletter(s) : {string.Join(", ", own?.Subscriptions.Select(newsletter => newsletter.Name) ?? [])}"));

    private void RefreshNewsletterList(Action? then) => new SubscriptionsGetListEndpoint().Execute((offered, error) =>
    {
        if (error != null) Log.Error($"Error {error.status} while gathering the list of available subscription newsletter : {error.error}");
        // After a failure the old rows stay, and the follow-up doesn't run.
        if (offered == null || IsDestroyed) return;
        // InitList only appends, so without this each refresh would repeat the rows.
        m_NewslettersList.ClearList();
        m_NewslettersList.InitList(offered.Subscriptions);
        then?.Invoke();
    });

    private static void Subscribe(int[] ids, string success) =>
        new UserSubscriptionsEditSubscriptionsEndpoint(ids).Execute(error => Report(error, "updating newsletters subscriptions", success));

    private static void Report(WebError? error, string work, string success)
    {
        if (error == null) Log.Info(success);
        else Log.Error($"Error {error.status} while {work} for user '{Player?.LoginName}' : {error.error}");
    }
}
