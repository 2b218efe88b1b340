using System.Net.Security;

namespace Rendmark.Engine.Web;

/// <summary>
/// The way to servers. A request that checks certificates gets a connection of its own, since a connection in use
/// would not ask again.
/// </summary>
internal sealed class WebConnection : IDisposable
{
    private static readonly HttpClient Shared = Make(new SocketsHttpHandler());

    private readonly HttpClient _client;

    private WebConnection(HttpClient client) => _client = client;

    public static WebConnection For(Func<byte[], bool>? acceptsCertificate, bool followsRedirects)
    {
        if (acceptsCertificate == null) return new(followsRedirects ? Shared : Make(new SocketsHttpHandler { AllowAutoRedirect = false }));
        var handler = new SocketsHttpHandler
        {
            AllowAutoRedirect = false,
            SslOptions = new SslClientAuthenticationOptions
            {
                RemoteCertificateValidationCallback = (_, certificate, _, _) =>
                    certificate != null && acceptsCertificate(certificate.GetRawCertData()),
            },
        };
        return new(Make(handler));
    }

    public Task<HttpResponseMessage> Send(HttpRequestMessage message, CancellationToken stop) =>
        _client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stop);

    public void Dispose()
    {
        if (_client != Shared) _client.Dispose();
    }

    // Each request keeps its own time.
    private static HttpClient Make(SocketsHttpHandler handler) => new(handler) { Timeout = Timeout.InfiniteTimeSpan };
}
