namespace Orvik.Qelm;

public sealed partial class Bootstrap
{
    private const float ProgressInterval = 0.5f;

    private static readonly CultureInfo Invariant = CultureInfo.InvariantCulture;

    private AssetBundleLoader Loader => PersistentGameObject.Instance.ABLoader;

    /// <summary>
    /// Fills the cache from the packs that came with the program when this version starts for the first time, or when
    /// it brought packs that the cache lacks. Then asks the server for newer ones.
    /// </summary>
    public IEnumerator PrepareAssetBundlesRoutine()
    {
        bool isFirstStart = LocalManifests.ReadKept() == null;
        if (isFirstStart)
        {
            if (Loader.Cache.Clear()) OrvikDebug.Log("Cache successfully cleared!");
            else OrvikDebug.LogError("Cache could not be cleared properly.");
        }
        if (isFirstStart || Loader.LacksShippedPacks())
        {
            yield return DownloadAssetBundlesRoutine(isStreamingAsset: true);
            if (!_resourcesCached) OrvikDebug.LogError("Unable to prime cache with initial assetbundles");
        }
        yield return DownloadAssetBundlesRoutine(isStreamingAsset: false);
        // Every later step needs the packs.
        if (!_resourcesCached) ShowNoConnectionFailPopup();
    }

    /// <summary>One pass: manifest, packs that the cache lacks, and the way to all of them.</summary>
    public IEnumerator DownloadAssetBundlesRoutine(bool isStreamingAsset)
    {
        Loader.SetBaseUri(isStreamingAsset);
        _resourcesCached = false;
        ShowInfo("Looking for New Assets...");
        OrvikDebug.Log("Starting Asset Loading from " + (isStreamingAsset ? "Streaming Assets..." : "Server..."));

        PackManifest? manifest = null;
        if (isStreamingAsset || AssetBundleLoader.IsServerReachable)
        {
            DownloadOperation<PackManifest> download = Loader.DownloadManifest();
            yield return download;
            manifest = download.Result;
            if (manifest == null) LogMissingManifest(download.Error!, isStreamingAsset);
            else OrvikDebug.Log("Manifest Downloaded.");
        }
        if (manifest != null) yield return DownloadMissingRoutine(manifest, isStreamingAsset);
        else if (!isStreamingAsset && LocalManifests.ReadNewest() is { } known)
        {
            // Nothing can be fetched now, so the packs that are there have to do.
            Loader.SetAssetBundleVersion(known);
            CreateResources(known);
        }
    }

    /// <summary>Films are kept unpacked, so that they can be read from any place.</summary>
    public IEnumerator DownloadCutscenesAndroid(List<PackRecord> cutsceneBundleInfoList)
    {
        bool compressed = Loader.Cache.Compresses;
        Loader.Cache.Compresses = false;
        DownloadOperation<bool> download = Loader.DownloadBundles(cutsceneBundleInfoList);
        yield return download;
        Loader.Cache.Compresses = compressed;
        if (download.Error != null) OrvikDebug.LogError(download.Error);
    }

    /// <summary>Stops the whole start: without packs there is nothing to go on with.</summary>
    public void ShowNoConnectionFailPopup() => StopAt(ConnectionFailPopup);

    private void ShowDiskFailPopup()
    {
        if (TextDiskFail.Exists()) TextDiskFail.Text = string.Format(Invariant, TextDiskFail.Text, Folders.Data);
        StopAt(DiskFailPopup);
    }

    private void StopAt(SceneObject? popup)
    {
        LoadBudget.IsUrgent = false;
        if (popup.Exists()) popup.IsSwitchedOn = true;
        StopRoutines();
    }

    private static void ShowInfo(string text)
    {
        if (UIStart.IsInitialized) UIStart.Instance.UpdateInfoText(text);
    }

    private static void LogMissingManifest(string error, bool isStreamingAsset)
    {
        if (error.Contains("403") || error.Contains("404"))
            OrvikDebug.LogError(isStreamingAsset ? "No Assetbundles found in StreamingAssets folder"
                : "Assetbundles are missing from the server!");
        OrvikDebug.LogError(error);
    }

    private IEnumerator DownloadMissingRoutine(PackManifest manifest, bool isStreamingAsset)
    {
        Operation<List<PackRecord>> search = Loader.GetDownloadList(manifest);
        yield return search;
        if (search.Result is not { } missing)
        {
            OrvikDebug.LogError(search.Error);
            yield break;
        }
        OrvikDebug.Log("Download List Parsed.");
        if (missing.Count == 0) OrvikDebug.Log("Nothing new to download");
        else
        {
            ContentAhead.Forget();
            yield return AnnounceDownloadRoutine(missing, isStreamingAsset);
        }

        yield return DownloadCutscenesAndroid(missing.FindAll(pack => pack.Name.Contains("cutscenes")));
        OrvikDebug.Log("Cutscene AssetBundles downloaded.");

        DownloadOperation<bool> download = Loader.DownloadBundles(missing);
        yield return Wait.Frame;
        while (!download.IsDone)
        {
            if (UIStart.IsInitialized)
                UIStart.Instance.UpdateDownloadProgress(download.Bytes.GetCompletedSize(UNIT.MB), download.Bytes.GetTotalSize(UNIT.MB));
            yield return Wait.Seconds(ProgressInterval);
        }
        if (!download.Succeeded)
        {
            OrvikDebug.LogError(download.Error);
            ShowDiskFailPopup();
            yield break;
        }
        // What the server refuses has an older version in the cache; what the program should have brought has none.
        if (isStreamingAsset && !download.Result) yield break;
        OrvikDebug.Log("AssetBundles Downloaded.");
        CreateResources(manifest);
    }

    private void CreateResources(PackManifest manifest)
    {
        Loader.CreateResources(manifest);
        OrvikDebug.Log("Resources Created!");
        _resourcesCached = true;
    }

    private static IEnumerator AnnounceDownloadRoutine(List<PackRecord> missing, bool isStreamingAsset)
    {
        // Players look at a download for longer than at loading.
        LoadBudget.IsUrgent = false;
        if (!UIStart.IsInitialized) yield break;
        if (isStreamingAsset)
        {
            ShowInfo("Caching Provided Assets...");
            yield break;
        }
        float megabytes = missing.Sum(pack => pack.FileSize) / (float)(1 << 20);
        yield return UIStart.Instance.ShowAdditionalDownloadPopup(MathF.Ceiling(megabytes).ToString(Invariant));
        ShowInfo("Downloading New Assets...");
    }
}
