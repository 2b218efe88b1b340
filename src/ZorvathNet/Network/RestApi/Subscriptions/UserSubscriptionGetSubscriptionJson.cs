namespace ZorvathNet.Network.RestApi;

/// <summary>The answer with a list of newsletters.</summary>
public sealed class UserSubscriptionGetSubscriptionJson : ApiAnswer<UserSubscriptionGetSubscriptionJson.Data>
{
    public sealed class Data
    {
        public Entry[]? subscriptions;
    }

    public sealed class Entry
    {
        public int id;
        public string? name;
        public string? description;
    }
}
