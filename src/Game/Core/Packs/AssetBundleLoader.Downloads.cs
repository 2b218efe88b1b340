/*
 * Brings the manifest and the packs it lists from the base address into the cache. The address
 * must be set first; then come DownloadManifest, GetDownloadList with the manifest it gave, and
 * DownloadBundles with the packs found missing. These three each start a routine and return the
 * operation that the routine reports to and settles. The routines yield to the next frame while
 * they wait, so the game goes on meanwhile. DownloadBundles checks the cache again itself, so a
 * list with packs already there works too.
 */
using System.Diagnostics;

namespace Orvik.Core;

public sealed partial class AssetBundleLoader
{
    /// <summary>How long a frame may wait for the search through the cache.</summary>
    private static readonly TimeSpan LongestSearch = TimeSpan.FromSeconds(0.15);

    /// <summary>
    /// The most packs in flight at once: with 8 processors, 16.
    /// </summary>
    private readonly int _maxTaskCount = 2 * Environment.ProcessorCount;
    /// <summary>
    /// Null until the constructor or SetBaseUri gives an address, and null again when SetBaseUri
    /// asks for a server that has none.
    /// </summary>
    private Uri? _baseUri;
    private string? _assetBundleVersion;

    public AssetBundleLoader(Uri? baseUri = null) => _baseUri = baseUri;

    /// <summary>
    /// The root of the content on its server, a secure address. Empty when there is no server; then the packs that came
    /// with the program are all there are.
    /// </summary>
    public static string AssetBundlesURL { get; set; } =
        Environment.GetEnvironmentVariable("RENDMARK_CONTENT_SERVER") is { Length: > 0 } server ? $"{server.TrimEnd('/')}/qxv/prod" : "";

    /// <summary>True when there is a server that could be asked. Anybody could change what comes over an open line.</summary>
    public static bool IsServerReachable => Uri.TryCreate(AssetBundlesURL, UriKind.Absolute, out Uri? server)
        && (server.IsLoopback || (server.Scheme == Uri.UriSchemeHttps && Network.IsReachable));

    public static string GetPlatformName() => ProgramFacts.ContentPlatform;

    /// <summary>Where packs and manifest lie: beside the program, or on the server under version and platform.</summary>
    public static string GetServerAssetBundlesPath(bool isStreamingAssets) => isStreamingAssets
        ? new Uri(Folders.ShippedPacks + "/").AbsoluteUri
        : $"{AssetBundlesURL}/{ProgramFacts.Version}/{GetPlatformName()}/";

    /// <summary>Without a server its side has no address.</summary>
    public void SetBaseUri(bool isStreamingAsset) => _baseUri = isStreamingAsset || Uri.TryCreate(AssetBundlesURL, UriKind.Absolute, out _)
        ? new Uri(GetServerAssetBundlesPath(isStreamingAsset))
        : null;

    /// <summary>
    /// Needs a base address; without one this throws, and so does a download routine that calls it.
    /// </summary>
    public string GetAbsoluteUri(string relativePath) => Join(_baseUri!.AbsoluteUri, relativePath);

    /// <summary>
    /// Only the path, without scheme and host, which keeps the server's name out of the warnings.
    /// </summary>
    public string GetAbsolutePath(string relativePath) => Join(_baseUri!.AbsolutePath, relativePath);

    public string? GetAssetBundleVersion() => _assetBundleVersion;

    public void SetAssetBundleVersion(string version) => _assetBundleVersion = version;

    public void SetAssetBundleVersion(PackManifest manifest) =>
        SetAssetBundleVersion(manifest.ContentVersion.ToString(CultureInfo.InvariantCulture));

    public DownloadOperation<PackManifest> DownloadManifest(string relativePath = PackManifest.FileName)
    {
        var result = new DownloadOperation<PackManifest>();
        result.Run(DownloadManifestRoutine(relativePath, result));
        return result;
    }

    /// <summary>The packs of a manifest that the cache lacks.</summary>
    public Operation<List<PackRecord>> GetDownloadList(PackManifest manifest)
    {
        var result = new Operation<List<PackRecord>>();
        result.Run(GetDownloadListRoutine(manifest, result));
        return result;
    }

    /// <summary>Fetches many packs at once. The result is false when the server refused one; a disk that takes none is an error.</summary>
    public DownloadOperation<bool> DownloadBundles(List<PackRecord> bundles)
    {
        var result = new DownloadOperation<bool>();
        result.Run(DownloadAssetBundlesRoutine(bundles, result));
        return result;
    }

    /// <summary>True when the program came with packs that the cache lacks: it was replaced, or the cache was damaged.</summary>
    public bool LacksShippedPacks() => LocalManifests.ReadShipped()?.Packs.Any(pack => !_cache.Contains(pack)) == true;

    /// <summary>
    /// A folder with or without its closing slash gives the same result: "/a" and "/a/" with "x"
    /// both become "/a/x".
    /// </summary>
    private static string Join(string folder, string relativePath) =>
        folder.EndsWith('/') ? folder + relativePath : $"{folder}/{relativePath}";

    private IEnumerator DownloadManifestRoutine(string relativePath, DownloadOperation<PackManifest> result)
    {
        var progress = new Progress();
        result.Report(progress);
        var request = new WebRequest(GetAbsoluteUri(relativePath));
        request.Send();
        while (!request.IsDone)
        {
            Report(request.ReceivedBytes);
            yield return Wait.Frame;
        }
        Report(request.ReceivedBytes);
        // Reported once more after the loop, since bytes may have come in after the last look. A
        // failed request settles the operation here, and the version stays as it was.
        if (request.Outcome != WebOutcome.Success)
        {
            result.Fail(request.Error);
            yield break;
        }
        try
        {
            // Parsing comes before keeping, so a text that Parse rejects with a FormatException is
            // neither kept nor changes the version. The version is whatever Keep returns for the
            // text.
            PackManifest manifest = LocalManifests.Parse(request.Text);
            SetAssetBundleVersion(LocalManifests.Keep(request.Text));
            result.Succeed(manifest);
        }
        catch (FormatException error)
        {
            result.Fail(error.Message);
        }

        void Report(long received)
        {
            if (received > 0) progress.CompletedSize = (ulong)received;
            result.Report(progress);
        }
    }

    private IEnumerator GetDownloadListRoutine(PackManifest manifest, Operation<List<PackRecord>> result)
    {
        var missing = new List<PackRecord>(manifest.Packs.Count);
        long since = Stopwatch.GetTimestamp();
        for (int i = 0; i < manifest.Packs.Count; i++)
        {
            // The search runs on within one frame until LongestSearch is exceeded, then yields.
            // The clock restarts after the yield, so time spent outside the search doesn't count
            // against it.
            if (Stopwatch.GetElapsedTime(since) > LongestSearch)
            {
                yield return Wait.Frame;
                since = Stopwatch.GetTimestamp();
            }
            // Counts the pack about to be looked up: the first of four gives 0.25, the last 1.
            result.Progress = (i + 1f) / manifest.Packs.Count;
            if (!_cache.Contains(manifest.Packs[i])) missing.Add(manifest.Packs[i]);
        }
        result.Succeed(missing);
    }

    private IEnumerator DownloadAssetBundlesRoutine(List<PackRecord> bundles, DownloadOperation<bool> result)
    {
        List<PackRecord> missing = bundles.FindAll(pack => !_cache.Contains(pack));
        // Packs already in the cache count as done from the start. With packs of 10, 20 and 30
        // bytes and the first one cached, progress begins at 10 of 60.
        long downloaded = bundles.Except(missing).Sum(pack => pack.FileSize);
        var failed = new List<PackDownload>();
        var progress = new Progress { TotalSize = (ulong)bundles.Sum(pack => pack.FileSize), CompletedSize = (ulong)downloaded };
        yield return Wait.Frame;

        var inFlight = new List<PackDownload>();
        // Goes on until no pack is left to start and none is in flight; next moves only when a
        // pack is started.
        for (int next = 0; next < missing.Count || inFlight.Count > 0;)
        {
            while (next < missing.Count && inFlight.Count < _maxTaskCount) inFlight.Add(Fetch(missing[next++]));
            // Runs backwards because RemoveAt shifts the later entries down, and those have been
            // looked at already.
            for (int i = inFlight.Count - 1; i >= 0; i--)
            {
                PackDownload download = inFlight[i];
                if (!download.IsDone) continue;
                if (!download.Succeeded) WarnOfFailure(download);
                if (download.IsConnectionError)
                {
                    // A lost connection is no refusal: the same pack is asked for again in the
                    // same slot, each time it happens, and never lands in failed.
                    inFlight[i] = Fetch(download.Pack);
                    continue;
                }
                inFlight.RemoveAt(i);
                if (download.Succeeded) downloaded += download.Pack.FileSize;
                else failed.Add(download);
            }
            // Finished packs count with their size from the manifest, those in flight with the
            // bytes received so far.
            progress.CompletedSize = (ulong)(downloaded + inFlight.Sum(download => download.ReceivedBytes));
            result.Report(progress);
            yield return Wait.Frame;
        }
        // Judged only when all other packs are through, so one failure doesn't stop the rest. A
        // disk error goes before a refusal, which merely makes the result false.
        if (failed.Find(download => download.IsDiskError) is { } unwritten) result.Fail(unwritten.Error!);
        else result.Succeed(failed.Count == 0);
    }

    private PackDownload Fetch(PackRecord pack)
    {
        var download = new PackDownload(_cache, pack, GetAbsoluteUri(pack.FileName));
        download.Send();
        return download;
    }

    private void WarnOfFailure(PackDownload download) => OrvikDebug.LogWarning(
        $"AssetBundle {download.Pack.FileName} failed to download from {GetAbsolutePath(download.Pack.FileName)}. {download.Error}",
        TAG_LOG);
}
