/*
 * Answers no at once without a network; otherwise it asks the gate for a public token and takes a
 * null error as success.
 */
namespace ZorvathNet.UserInterface;

/// <summary>Needs the service to know the application.</summary>
public sealed class InternetConnectionWithPublicScopeTokenStatus : RequiredOnlineStatus
{
    protected override void Meet(bool silentFailure, Action<bool> answer)
    {
        if (IsNetworkReachable) Gate.GetPublicAccessToken(error => answer(error == null));
        else answer(false);
    }
}
