using System.Net.NetworkInformation;

namespace Rendmark.Engine.Web;

/// <summary>Whether there is any way out of this computer. The system tells of changes; nothing is sent.</summary>
public static class Network
{
    static Network() => NetworkChange.NetworkAvailabilityChanged += (_, change) => IsReachable = change.IsAvailable;

    /// <summary>A field read, so it can be asked in every frame. Tests pretend with it.</summary>
    public static bool IsReachable { get; set; } = NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Whether nobody can read or change what goes to an address: it is enciphered, or stays on this computer.</summary>
    public static bool IsSecure(string address) => Uri.TryCreate(address, UriKind.Absolute, out Uri? server)
        && (server.Scheme == Uri.UriSchemeHttps || (server.Scheme == Uri.UriSchemeHttp && server.IsLoopback));
}
