namespace ZorvathNet.Network.RestApi;

/// <summary>The answer with a page of accounts.</summary>
public sealed class UserSearchSearchDataJson : ApiAnswer<UserSearchSearchDataJson.Data>
{
    public sealed class Data
    {
        public int total;
        public Links? _links;
        public UserJson[]? users;
    }
}
