using static Rendmark.Engine.Web.Network;
using Request = Rendmark.Engine.Web.WebRequest;

namespace ZorvathNet.Utils;

/// <summary>Tells whether the network can be used: at a glance, or by asking a server.</summary>
public static class WebChecker
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(5);

    /// <summary>Sends nothing, so it can be asked in every frame. A service on this computer needs no network.</summary>
    public static bool IsNetworkReachable => Settings is { IsOnThisComputer: true } || IsReachable;

    private static NetworkParameters? Settings => CoreApplication.HasInstance ? CoreApplication.Instance.NetworkParameters : null;

    /// <summary>Asks a server once, by default the service's own. Any answer is a success, even one that refuses.</summary>
    public static IEnumerator WebRequest(Action? success, Action? error, string? targetURL = null) =>
        WebRequest(Call(success), Call(error), targetURL);

    /// <summary>The same with routines: one of them runs to its end inside this one.</summary>
    public static IEnumerator WebRequest(IEnumerator success, IEnumerator error, string? targetURL = null)
    {
        if (!IsNetworkReachable)
        {
            yield return error;
            yield break;
        }
        var request = new Request(targetURL ?? Settings?.ConnectivityCheckURL ?? "") { LongestSilence = LongestWait };
        request.Send();
        yield return request;
        yield return request.Outcome == WebOutcome.ConnectionError ? error : success;
    }

    private static IEnumerator Call(Action? action)
    {
        action?.Invoke();
        yield break;
    }
}
