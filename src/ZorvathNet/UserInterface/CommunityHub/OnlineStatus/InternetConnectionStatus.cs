/*
 * Answers by one of two tests: the hub's own reachability flag, at once, or a web request run as a
 * coroutine, whose callbacks carry the answer. The silentFailure argument makes no difference to
 * either.
 */
namespace ZorvathNet.UserInterface;

/// <summary>Needs a network.</summary>
public sealed class InternetConnectionStatus : RequiredOnlineStatus
{
    public enum Method
    {
        ApplicationInternetReachability = 0,
        HttpRequestToURL = 1,
    }

    public Method method;

    /// <summary>Null for the service's own address.</summary>
    public string? targetURL;

    protected override void Meet(bool silentFailure, Action<bool> answer)
    {
        if (method == Method.ApplicationInternetReachability) answer(IsNetworkReachable);
        else CoreApplication.ExecuteCoroutine(WebChecker.WebRequest(() => answer(true), () => answer(false), targetURL));
    }
}
