namespace ZorvathNet.Network.RestApi;

/// <summary>The answer with an account.</summary>
public sealed class UserUserGetUserDetailsDataJson : ApiAnswer<UserUserGetUserDetailsDataJson.Data>
{
    public sealed class Data
    {
        public UserJson? user;
    }
}
