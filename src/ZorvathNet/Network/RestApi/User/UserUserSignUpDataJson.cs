namespace ZorvathNet.Network.RestApi;

/// <summary>The answer with a new account.</summary>
public sealed class UserUserSignUpDataJson : ApiAnswer<UserUserSignUpDataJson.Data>
{
    public sealed class Data
    {
        public int user_id;
        public string login_name = "";
    }
}
