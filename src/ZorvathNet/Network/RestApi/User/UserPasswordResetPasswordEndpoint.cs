namespace ZorvathNet.Network.RestApi;

/// <summary>Has the service send a mail with which a new password can be chosen.</summary>
public sealed class UserPasswordResetPasswordEndpoint : Endpoint
{
    public UserPasswordResetPasswordEndpoint(int userId, OAuthGate? gate = null)
        : base(Route.Public("DELETE", $"/main/v1/user/{userId}/password", ".User.Password.ResetPassword"), gate) => Parameters = ObjectOf();

    public UserPasswordResetPasswordEndpoint(OAuthGate? gate = null)
        : base(Route.Private("DELETE", "/main/v1/user/me/password", ".User.ResetPassword"), gate) => Parameters = ObjectOf();
}
