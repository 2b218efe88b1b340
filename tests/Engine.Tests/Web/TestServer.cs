/*
 * Accepts connections on the loopback address and answers what it reads from them with whatever
 * the given function returns. The constructor starts listening and leaves the accept loop to the
 * thread pool; the loop hands each client to its own serving task, so several can be open at once.
 * A certificate exists only when encryption was asked for, and its presence decides both the
 * scheme of the address and whether a client gets a TLS handshake.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Rendmark.Engine.Tests.Web;

/// <summary>A small server on this computer, encrypted on demand. It keeps connections open, as real ones do.</summary>
public sealed class TestServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free one. The address reads the real number back from the
    /// listener.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly Func<string, string?> _answer;

    /// <summary>The answer gets the whole request and gives a whole response; null keeps silent.</summary>
    public TestServer(Func<string, string?> answer, bool isEncrypted = false)
    {
        _answer = answer;
        if (isEncrypted) Certificate = MakeCertificate();
        _listener.Start();
        // Away from the game's thread: a test would never end while something waits for a frame that nobody runs.
        Task.Run(Accept);
    }

    public X509Certificate2? Certificate { get; }

    public string Address => $"{(Certificate == null ? "http" : "https")}://localhost:{((IPEndPoint)_listener.LocalEndpoint).Port}/";

    /// <summary>
    /// The length counts characters, so the body must be ASCII for it to match the bytes sent:
    /// "why" gives 3.
    /// </summary>
    public static string Respond(int status, string body) =>
        $"HTTP/1.1 {status} Some Reason\r\nContent-Length: {body.Length}\r\n\r\n{body}";

    public void Dispose()
    {
        _listener.Dispose();
        Certificate?.Dispose();
    }

    private async Task Accept()
    {
        while (true)
        {
            try
            {
                _ = Serve(await _listener.AcceptTcpClientAsync());
            }
            catch (Exception error) when (error is SocketException or ObjectDisposedException)
            {
                // Disposing the listener makes the waiting accept throw, and that is how the loop
                // ends.
                return;
            }
        }
    }

    private async Task Serve(TcpClient client)
    {
        using TcpClient connection = client;
        Stream stream = client.GetStream();
        try
        {
            if (Certificate != null)
            {
                var encrypted = new SslStream(stream);
                await encrypted.AuthenticateAsServerAsync(Certificate);
                stream = encrypted;
            }
            var buffer = new byte[1 << 16];
            // A read of 0 bytes means that the client has closed its side; until then one
            // connection can carry several requests.
            while (await stream.ReadAsync(buffer) is > 0 and var count)
            {
                if (_answer(Encoding.UTF8.GetString(buffer, 0, count)) is { } response)
                    await stream.WriteAsync(Encoding.UTF8.GetBytes(response));
            }
        }
        catch (Exception error) when (error is IOException or System.Security.Authentication.AuthenticationException)
        {
            // The other side has left.
        }
    }

    private static X509Certificate2 MakeCertificate()
    {
        using var key = RSA.Create(2048);
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        using X509Certificate2 made = request.CreateSelfSigned(DateTimeOffset.Now.AddDays(-1), DateTimeOffset.Now.AddDays(1));
        // The key and the first certificate are disposed on return, so the caller gets one loaded
        // from the exported bytes, private key included.
        return X509CertificateLoader.LoadPkcs12(made.Export(X509ContentType.Pkcs12), null);
    }
}
