using static ZorvathNet.Network.RestApi.UserSubscriptionGetSubscriptionData;

namespace ZorvathNet.Sample;

/// <summary>Lists newsletters by their descriptions; the value of a row is its newsletter's id.</summary>
public sealed class NewsletterList : ListBehaviour<Subscription>
{
    public override void InitList(IEnumerable<Subscription> elements)
    {
        foreach (Subscription newsletter in elements) CreateListItem(newsletter.Id, newsletter.Description ?? "");
    }
}
