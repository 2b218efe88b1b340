namespace ZorvathNet.Network.RestApi;

/// <summary>The refusals that a screen can explain.</summary>
public static class ApiErrorCodes
{
    public const string API_ERR_EMAIL_CONFLICT = "API011";
    public const string API_ERR_PARTNER_LINK_CONFLICT = "API012";
    public const string API_ERR_LOGIN_CONFLICT = "API013";
}
