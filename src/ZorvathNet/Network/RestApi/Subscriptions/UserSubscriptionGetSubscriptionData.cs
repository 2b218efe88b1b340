using ZorvathNet.Utils.Extensions;

namespace ZorvathNet.Network.RestApi;

/// <summary>A list of newsletters. Two lists are equal when they hold the same, in whatever order.</summary>
public sealed record UserSubscriptionGetSubscriptionData(IReadOnlyList<UserSubscriptionGetSubscriptionData.Subscription> Subscriptions)
{
    public UserSubscriptionGetSubscriptionData(UserSubscriptionGetSubscriptionJson answer) : this([..
        (answer.data?.subscriptions ?? []).Where(entry => entry != null)
            .Select(entry => new Subscription(entry.id, entry.name, entry.description))])
    { }

    public bool Contains(int id) => Subscriptions.Any(subscription => subscription.Id == id);

    public bool Equals(UserSubscriptionGetSubscriptionData? other) => other != null && !Subscriptions.Diff(other.Subscriptions).Any();

    public override int GetHashCode() => Subscriptions.Distinct().Aggregate(0, (hash, subscription) => hash ^ subscription.GetHashCode());

    /// <summary>Null for an answer without a list.</summary>
    internal static UserSubscriptionGetSubscriptionData? Read(WebRequest response) =>
        response.ReadRecord<UserSubscriptionGetSubscriptionJson>() is { data.subscriptions: not null } answer ? new(answer) : null;

    public sealed record Subscription(int Id, string? Name, string? Description);
}
