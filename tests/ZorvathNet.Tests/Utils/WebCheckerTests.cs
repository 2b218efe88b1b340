/*
 * Checks WebChecker against a real listener on the loopback address. The request runs as a
 * routine, so WaitForResult keeps stepping the engine until a callback has set _result. The
 * network flag is static: the constructor forces it on and Dispose restores it.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using static Rendmark.Engine.Web.Network;

namespace ZorvathNet.Tests;

public sealed class WebCheckerTests : IDisposable
{
    private readonly Headless _engine = new();
    /// <summary>
    /// Port 0 lets the system choose a free one.
    /// </summary>
    private readonly TcpListener _server = new(IPAddress.Loopback, 0);
    private readonly bool _wasReachable = IsReachable;
    private string? _result;

    public WebCheckerTests()
    {
        _server.Start();
        IsReachable = true;
    }

    private string Address => $"http://{_server.LocalEndpoint}/generate";

    public void Dispose()
    {
        _server.Stop();
        IsReachable = _wasReachable;
        _engine.Dispose();
    }

    [Fact]
    public async Task A_server_that_refuses_is_reachable()
    {
        Task answer = Task.Run(async () =>
        {
            using TcpClient client = await _server.AcceptTcpClientAsync();
            await new StreamReader(client.GetStream()).ReadLineAsync();
            await client.GetStream()
                .WriteAsync(Encoding.ASCII.GetBytes("HTTP/1.1 500 Broken\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"));
        });
        Check();
        Assert.Equal("reached", _result);
        // An await here would go on in the next frame, and nobody would step it.
        _engine.StepUntil(() => answer.IsCompleted);
        // Already completed, so it goes on at once; it only brings up an exception from the server
        // task.
        await answer;
    }

    [Fact]
    public void Without_a_server_or_a_network_there_is_an_error()
    {
        // Read before Stop, since a stopped listener no longer reports the port it was given.
        string address = Address;
        _server.Stop();
        RoutineRunner.Start(WebChecker.WebRequest(() => _result = "reached", () => _result = "failed", address));
        WaitForResult();
        Assert.Equal("failed", _result);

        _result = null;
        IsReachable = false;
        RoutineRunner.Start(WebChecker.WebRequest(null, () => _result = "failed at once", address));
        // No frame is stepped here: without a network the callback must come during Start.
        Assert.Equal("failed at once", _result);
    }

    private void Check()
    {
        RoutineRunner.Start(WebChecker.WebRequest(() => _result = "reached", () => _result = "failed", Address));
        WaitForResult();
    }

    /// <summary>
    /// After ten seconds it gives up without an error; _result is then still null and the caller's
    /// assertion fails.
    /// </summary>
    private void WaitForResult() => SpinWait.SpinUntil(() =>
    {
        _engine.Step();
        return _result != null;
    }, TimeSpan.FromSeconds(10));
}
