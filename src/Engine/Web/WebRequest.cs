using System.Text;

namespace Rendmark.Engine.Web;

/// <summary>
/// Asks a server, or reads a file under a "file:" address. Everything but the received bytes changes on the game's
/// thread only, and stays readable afterwards.
/// </summary>
public sealed class WebRequest(string address) : IPending
{
    private readonly CancellationTokenSource _abort = new();
    private long _receivedBytes;

    public string Address => address;

    public string Method { get; init; } = "GET";

    /// <summary>Sent as they are. Those that describe the body are left out when there is none.</summary>
    public Dictionary<string, string> Headers { get; } = [];

    /// <summary>The body to send; null for none.</summary>
    public byte[]? Upload { get; set; }

    /// <summary>
    /// Gets the server's encoded certificate and alone decides whether to go on. It is asked for each request, on
    /// another thread; without it the system decides. A request with such a check goes to https addresses only, and
    /// follows no redirect: either would lead around the check.
    /// </summary>
    public Func<byte[], bool>? AcceptsCertificate { get; set; }

    /// <summary>False for a request that carries a secret, which a redirect would send on to anywhere.</summary>
    public bool FollowsRedirects { get; init; } = true;

    /// <summary>A file that takes the answer, for those that are too large for the memory.</summary>
    public string? SaveTo { get; init; }

    /// <summary>How long the server may say nothing before the request counts as failed.</summary>
    public TimeSpan LongestSilence { get; init; } = TimeSpan.FromSeconds(20);

    public long ReceivedBytes => Interlocked.Read(ref _receivedBytes);

    public bool IsDone => Outcome != WebOutcome.None;

    public bool IsAborted => _abort.IsCancellationRequested;

    public WebOutcome Outcome { get; private set; }

    /// <summary>The server's number for the result, such as 404; 0 without an answer.</summary>
    public int Status { get; private set; }

    /// <summary>Empty on success. Names the status when the server refused, and says "aborted" after an abort.</summary>
    public string Error { get; private set; } = "";

    /// <summary>What the server sent, also with an error; empty when it went to a file.</summary>
    public byte[] Body { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Body);

    public void Send() => _ = Run();

    public void Abort() => _abort.Cancel();

    private async Task Run()
    {
        WebAnswer answer = await Task.Run(Receive);
        Status = answer.Status;
        Body = answer.Body;
        Error = answer.Error;
        Outcome = answer.Outcome;
    }

    private async Task<WebAnswer> Receive()
    {
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(_abort.Token);
        silence.CancelAfter(LongestSilence);
        try
        {
            var uri = new Uri(address);
            if (AcceptsCertificate != null && uri.Scheme != Uri.UriSchemeHttps) return new(0, [], "The address is not a secure one.");
            if (uri.IsFile) return new(200, await Take(File.OpenRead(uri.LocalPath), SaveTo, silence));
            using WebConnection connection = WebConnection.For(AcceptsCertificate, FollowsRedirects);
            using HttpRequestMessage message = MakeMessage(uri);
            using HttpResponseMessage answer = await connection.Send(message, silence.Token);
            string? file = (int)answer.StatusCode < WebAnswer.FirstErrorStatus ? SaveTo : null;
            byte[] body = await Take(await answer.Content.ReadAsStreamAsync(silence.Token), file, silence);
            return new((int)answer.StatusCode, body, answer.ReasonPhrase);
        }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            return new(404, [], address);
        }
        catch (Exception error)
        {
            // Whatever happened: callers wait for the end of the request.
            if (IsAborted) return new(0, [], "aborted");
            return new(0, [], error is OperationCanceledException ? "The server doesn't answer." : error.GetBaseException().Message);
        }
    }

    private HttpRequestMessage MakeMessage(Uri uri)
    {
        var message = new HttpRequestMessage(new HttpMethod(Method), uri);
        if (Upload != null) message.Content = new ByteArrayContent(Upload);
        foreach ((string name, string value) in Headers)
            if (!message.Headers.TryAddWithoutValidation(name, value)) message.Content?.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    private async Task<byte[]> Take(Stream source, string? file, CancellationTokenSource silence)
    {
        await using Stream from = source;
        await using Stream to = file == null ? new MemoryStream() : File.Create(file);
        var buffer = new byte[1 << 16];
        while (await from.ReadAsync(buffer, silence.Token) is > 0 and var count)
        {
            silence.CancelAfter(LongestSilence);
            await to.WriteAsync(buffer.AsMemory(0, count), silence.Token);
            Interlocked.Add(ref _receivedBytes, count);
        }
        return (to as MemoryStream)?.ToArray() ?? [];
    }
}
