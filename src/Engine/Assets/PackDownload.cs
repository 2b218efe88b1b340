namespace Rendmark.Engine.Assets;

/// <summary>Fetches one pack into the cache.</summary>
public sealed class PackDownload(PackCache cache, PackRecord pack, string address) : Operation
{
    /// <summary>Callers ask again at once, and a server that is away must not be asked in every frame.</summary>
    private const float ShortestFailure = 2;

    private WebRequest? _request;

    public PackRecord Pack => pack;

    public string Address => address;

    /// <summary>True when the server wasn't reached, so that it is worth another try.</summary>
    public bool IsConnectionError { get; private set; }

    /// <summary>True when the cache is full or can't be written, so that no other pack will fare better.</summary>
    public bool IsDiskError { get; private set; }

    public long ReceivedBytes => Math.Min(_request?.ReceivedBytes ?? 0, pack.FileSize);

    public void Send() => Run(Steps());

    private IEnumerator Steps()
    {
        float start = Clock.RealNow;
        if (MakeFile() is not { } file) yield break;
        // What came with the program needn't lie on the disk twice.
        bool isThere = new Uri(address) is { IsFile: true } local && HardLink.TryMake(file, local.LocalPath);
        if (!isThere) yield return FetchSteps(file, start);
        if (IsDone) yield break;
        Task storing = Task.Run(() => cache.Store(pack));
        yield return storing;
        if (storing.IsCompletedSuccessfully) Succeed();
        else Fail(storing.Exception!.InnerException!);
    }

    private IEnumerator FetchSteps(string file, float start)
    {
        _request = new WebRequest(address) { SaveTo = file };
        _request.Send();
        yield return _request;

        if (_request.Outcome != WebOutcome.Success)
        {
            File.Delete(file);
            bool hasRoom = new DriveInfo(Path.GetDirectoryName(file)!).AvailableFreeSpace > pack.FileSize;
            bool isBrokenOff = _request.Outcome == WebOutcome.ConnectionError;
            // A copy from a folder of this computer has no connection to lose.
            IsDiskError = !hasRoom || (isBrokenOff && new Uri(address).IsFile);
            IsConnectionError = isBrokenOff && !IsDiskError;
            if (IsConnectionError) yield return Wait.Until(() => Clock.RealNow - start >= ShortestFailure);
            Fail(hasRoom ? _request.Error : "The disk is full.");
        }
    }

    /// <summary>A request would take a file that can't be made for a lost connection.</summary>
    private string? MakeFile()
    {
        try
        {
            string file = cache.UnfinishedPathOf(pack);
            // What a killed program left may be a second name of a pack, which must stay whole.
            File.Delete(file);
            File.WriteAllBytes(file, []);
            return file;
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            Fail(error);
            return null;
        }
    }

    private void Fail(Exception error)
    {
        IsDiskError = Files.IsDiskError(error);
        Fail(error.Message);
    }
}
