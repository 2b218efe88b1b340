/*
 * Sends real requests to a local server or to file addresses and checks outcome, status, error and
 * text. The tests build a request, pass it to a helper that sends it and runs engine frames until
 * it is done, and then read the results from the same object. The server answers on other threads,
 * while the test's own thread runs the frames.
 */
using System.Text;
using Rendmark.Engine.Web;

namespace Rendmark.Engine.Tests.Web;

public sealed class WebRequestTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// Sending alone is not enough: the request is finished by stepping the engine, so this runs
    /// frames until it reports that it is done.
    /// </summary>
    private WebRequest Finish(WebRequest request)
    {
        request.Send();
        _engine.StepUntil(() => request.IsDone);
        return request;
    }

    /// <summary>
    /// The expected error is the status line just as the server wrote it, and it is empty only for
    /// the 200.
    /// </summary>
    [Theory]
    [InlineData(200, WebOutcome.Success, "")]
    [InlineData(304, WebOutcome.ProtocolError, "HTTP/1.1 304 Some Reason")]
    [InlineData(403, WebOutcome.ProtocolError, "HTTP/1.1 403 Some Reason")]
    [InlineData(500, WebOutcome.ProtocolError, "HTTP/1.1 500 Some Reason")]
    public void The_status_decides_and_the_body_stays_readable(int status, WebOutcome outcome, string error)
    {
        // HTTP allows no body with a 304, so that case sends and expects an empty one.
        using var server = new TestServer(_ => TestServer.Respond(status, status == 304 ? "" : "why"));
        WebRequest request = Finish(new WebRequest(server.Address));
        Assert.Equal((outcome, status, error, status == 304 ? "" : "why"), (request.Outcome, request.Status, request.Error, request.Text));
    }

    /// <summary>
    /// Four ways to get no answer: text that is no address, a scheme other than the web's, a port
    /// where no server is expected, and a name under "invalid", which is reserved and never
    /// resolves.
    /// </summary>
    [Theory]
    [InlineData("no address")]
    [InlineData("ftp://localhost/")]
    [InlineData("http://localhost:1/")]
    [InlineData("http://no.such.name.invalid/")]
    public void Without_an_answer_there_is_an_error_and_no_status(string address)
    {
        WebRequest request = Finish(new WebRequest(address));
        Assert.Equal((WebOutcome.ConnectionError, 0), (request.Outcome, request.Status));
        Assert.NotEmpty(request.Error);
    }

    [Fact]
    public void A_silent_server_and_an_abort_end_the_request()
    {
        using var server = new TestServer(_ => null);
        // The server takes the request but stays silent with the connection open, so only the
        // limit of 0.1 seconds can end the wait.
        WebRequest silent = Finish(new WebRequest(server.Address) { LongestSilence = TimeSpan.FromSeconds(0.1) });
        Assert.Equal(WebOutcome.ConnectionError, silent.Outcome);

        var aborted = new WebRequest(server.Address);
        // The abort comes before the request is sent. Sending it afterwards must still lead to a
        // finished request, or the helper would wait in vain.
        aborted.Abort();
        Finish(aborted);
        Assert.Equal((WebOutcome.ConnectionError, "aborted"), (aborted.Outcome, aborted.Error));
    }

    [Theory]
    [InlineData("DELETE", "{}")]
    [InlineData("PATCH", "{\"a\":1}")]
    [InlineData("GET", null)]
    public void Method_headers_and_body_arrive_as_given(string method, string? body)
    {
        string received = "";
        using var server = new TestServer(request =>
        {
            // This runs on a server thread, but before the response goes out, so the text is there
            // once the request has succeeded.
            received = request;
            return TestServer.Respond(200, "");
        });
        var request = new WebRequest(server.Address) { Method = method, Upload = body == null ? null : Encoding.UTF8.GetBytes(body) };
        // The slash at the end has no version after it, which a strict header parser would refuse.
        // It must arrive unchanged.
        request.Headers["User-Agent"] = "Rendmark (odd; form/1)/";
        request.Headers["Content-Type"] = "application/prs.test+json";
        Finish(request);

        Assert.StartsWith($"{method} / HTTP/1.1", received);
        Assert.Contains("User-Agent: Rendmark (odd; form/1)/\r\n", received);
        // A content type describes a body, so it must be missing when there is none, although the
        // header was set for the GET as well.
        Assert.Equal(body != null, received.Contains("Content-Type: application/prs.test+json"));
        Assert.EndsWith("\r\n\r\n" + body, received);
    }

    [Fact]
    public void Each_request_asks_its_own_hook_about_the_certificate()
    {
        using var server = new TestServer(_ => TestServer.Respond(200, "secret"), isEncrypted: true);
        // The hook raises this count, which must be 1 after the first request and 2 after the
        // second. A connection reused without asking again would leave it at 1.
        int asked = 0;
        for (int i = 0; i < 2; i++)
        {
            WebRequest accepted = Finish(new WebRequest(server.Address)
            {
                AcceptsCertificate = certificate => ++asked > 0 && certificate.AsSpan().SequenceEqual(server.Certificate!.RawData),
            });
            Assert.Equal((WebOutcome.Success, "secret", i + 1), (accepted.Outcome, accepted.Text, asked));
        }
        Assert.Equal(WebOutcome.ConnectionError, Finish(new WebRequest(server.Address) { AcceptsCertificate = _ => false }).Outcome);
        // Without a hook the self-signed certificate must fail, even though the same server was
        // accepted twice before.
        Assert.Equal(WebOutcome.ConnectionError, Finish(new WebRequest(server.Address)).Outcome);
    }

    [Fact]
    public void Files_answer_like_a_server_and_a_refusal_is_never_saved_as_one()
    {
        // The space in the name becomes %20 in the address, so the request has to turn it back to
        // find the file.
        string source = _engine.PathOf("a b.txt"), copy = _engine.PathOf("copy.txt");
        File.WriteAllText(source, "content");
        Assert.Equal("", Finish(new WebRequest(new Uri(source).AbsoluteUri) { SaveTo = copy }).Error);
        Assert.Equal("content", File.ReadAllText(copy));
        Assert.Contains("404", Finish(new WebRequest(new Uri(source + "x").AbsoluteUri)).Error);

        using var server = new TestServer(_ => TestServer.Respond(404, "no such page"));
        WebRequest refused = Finish(new WebRequest(server.Address) { SaveTo = copy });
        // The copy still holds the text of the earlier download: the 404 page went into the
        // request's text and not over the file.
        Assert.Equal(("content", "no such page"), (File.ReadAllText(copy), refused.Text));
    }
}
