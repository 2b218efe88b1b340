using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Rendmark.Game.Tests.Packs;

/// <summary>Serves a folder on this computer, as badly as it is told to.</summary>
public sealed class StaticServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly string _folder;

    public StaticServer(string folder)
    {
        _folder = folder;
        _listener.Start();
        _ = Serve();
    }

    public string Address => $"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}";

    /// <summary>Statuses to answer with instead of a file, by a part of its path.</summary>
    public Dictionary<string, int> Refused { get; } = [];

    /// <summary>How often to hang up without an answer.</summary>
    public int HangUps { get; set; }

    public bool SendsHalf { get; set; }

    /// <summary>The files that were asked for, manifests aside.</summary>
    public List<string> Asked { get; } = [];

    public void Dispose() => _listener.Stop();

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                using TcpClient client = await _listener.AcceptTcpClientAsync();
                await Answer(client.GetStream());
            }
        }
        catch (SocketException)
        {
            // Stopped.
        }
    }

    private async Task Answer(NetworkStream stream)
    {
        using var reader = new StreamReader(stream, leaveOpen: true);
        string path = Uri.UnescapeDataString((await reader.ReadLineAsync())!.Split(' ')[1]);
        while (await reader.ReadLineAsync() is { Length: > 0 }) { }
        if (!path.EndsWith(PackManifest.FileName)) Asked.Add(Path.GetFileName(path));
        if (HangUps-- > 0) return;

        string file = _folder + path;
        int status = Refused.FirstOrDefault(refused => path.Contains(refused.Key)).Value;
        if (status == 0) status = File.Exists(file) ? 200 : 404;
        byte[] body = status == 200 ? File.ReadAllBytes(file) : [];
        if (SendsHalf && !path.EndsWith(PackManifest.FileName)) body = body[..(body.Length / 2)];
        await stream.WriteAsync(
            Encoding.ASCII.GetBytes($"HTTP/1.1 {status} -\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"));
        await stream.WriteAsync(body);
    }
}
