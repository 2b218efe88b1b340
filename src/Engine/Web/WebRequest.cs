using System.Text;

namespace Rendmark.Engine.Web;

/// <summary>
/// Reads from a server, or from a file under a "file:" address. Everything but the received bytes changes on the
/// game's thread only, and stays readable afterwards.
/// </summary>
public sealed class WebRequest(string address) : IPending
{
    private static readonly HttpClient Client = new(new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(10) })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    private readonly CancellationTokenSource _abort = new();
    private long _receivedBytes;

    public string Address => address;

    /// <summary>A file that takes the answer, for those that are too large for the memory.</summary>
    public string? SaveTo { get; init; }

    /// <summary>How long the server may say nothing before the request counts as failed.</summary>
    public TimeSpan LongestSilence { get; init; } = TimeSpan.FromSeconds(20);

    public long ReceivedBytes => Interlocked.Read(ref _receivedBytes);

    public bool IsDone => Outcome != WebOutcome.None;

    public WebOutcome Outcome { get; private set; }

    /// <summary>Empty on success. Names the status when the server refused.</summary>
    public string Error { get; private set; } = "";

    public byte[] Body { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Body);

    public void Send() => _ = Run();

    public void Abort() => _abort.Cancel();

    private async Task Run()
    {
        (WebOutcome outcome, string error, byte[] body) = await Task.Run(Receive);
        Body = body;
        Error = error;
        Outcome = outcome;
    }

    private async Task<(WebOutcome, string, byte[])> Receive()
    {
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(_abort.Token);
        silence.CancelAfter(LongestSilence);
        try
        {
            var uri = new Uri(address);
            if (uri.IsFile) return await Take(File.OpenRead(uri.LocalPath), silence);
            using HttpResponseMessage answer = await Client.GetAsync(uri, HttpCompletionOption.ResponseHeadersRead, silence.Token);
            if (!answer.IsSuccessStatusCode)
                return (WebOutcome.ProtocolError, $"HTTP/1.1 {(int)answer.StatusCode} {answer.ReasonPhrase}", []);
            return await Take(await answer.Content.ReadAsStreamAsync(silence.Token), silence);
        }
        catch (FileNotFoundException)
        {
            return (WebOutcome.ProtocolError, $"404 {address}", []);
        }
        catch (OperationCanceledException)
        {
            return (WebOutcome.ConnectionError, _abort.IsCancellationRequested ? "aborted" : "The server doesn't answer.", []);
        }
        catch (Exception error) when (error is HttpRequestException or IOException or UriFormatException or NotSupportedException or UnauthorizedAccessException)
        {
            return (WebOutcome.ConnectionError, error.Message, []);
        }
    }

    private async Task<(WebOutcome, string, byte[])> Take(Stream source, CancellationTokenSource silence)
    {
        await using Stream from = source;
        await using Stream to = SaveTo == null ? new MemoryStream() : File.Create(SaveTo);
        var buffer = new byte[1 << 16];
        while (await from.ReadAsync(buffer, silence.Token) is > 0 and var count)
        {
            silence.CancelAfter(LongestSilence);
            await to.WriteAsync(buffer.AsMemory(0, count), silence.Token);
            Interlocked.Add(ref _receivedBytes, count);
        }
        return (WebOutcome.Success, "", (to as MemoryStream)?.ToArray() ?? []);
    }
}
