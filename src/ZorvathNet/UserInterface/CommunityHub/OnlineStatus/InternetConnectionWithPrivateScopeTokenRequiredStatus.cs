namespace ZorvathNet.UserInterface;

/// <summary>Needs a signed-in player, and may open the sign-in screens for that.</summary>
public class InternetConnectionWithPrivateScopeTokenRequiredStatus : RequiredOnlineStatus
{
    protected override void Meet(bool silentFailure, Action<bool> answer)
    {
        if (IsNetworkReachable) Gate.GetPrivateAccessToken(silentFailure, error => answer(error == null));
        else answer(false);
    }
}
