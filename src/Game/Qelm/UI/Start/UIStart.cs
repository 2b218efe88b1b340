namespace Orvik.Qelm;

/// <summary>The start screen: how far loading is, and what the player has to decide before it can go on.</summary>
public sealed class UIStart : SingletonBehaviour<UIStart>
{
    public Label TextLoading = null!;
    public Label TextLoadingInfo = null!;
    public Label TextDownloadProgress = null!;

    /// <summary>As wide as the part that is done.</summary>
    public Transform LoaderBar = null!;

    public SceneObject LoadingBarBG = null!;
    public SceneObject ButtonRepairAssets = null!;
    public UIDialogAlpha PopupAdditionalDownload = null!;

    /// <summary>Written as a format: {0} is the size in megabytes.</summary>
    public Label TextAdditionalDownload = null!;

    public SceneObject ButtonQuitAdditionalDownload = null!;
    public UIDialogAlpha PopupRestartApp = null!;
    public SceneObject ButtonQuitRestart = null!;

    private bool _proceedDownload;
    private int _currentLoaded;
    private int _totalItemsToLoad;

    public void UpdateInfoText(string text) => TextLoadingInfo.Text = text;

    public void StartLoading(int totalSteps) => (_currentLoaded, _totalItemsToLoad) = (0, totalSteps);

    /// <summary>One more step is done.</summary>
    public void UpdateLoadingBar()
    {
        float done = (float)++_currentLoaded / _totalItemsToLoad;
        ShowDone(done);
        TextLoading.Text = $"{Numbers.Round(done * 100)}%";
    }

    public void UpdateDownloadProgress(float completedSize, float totalSize) => TextDownloadProgress.Text =
        $"{Numbers.Round(completedSize)} MB/{Numbers.Round(totalSize)} MB ({Numbers.Round(completedSize / totalSize * 100)}%)";

    public void DownloadDone()
    {
        TextDownloadProgress.Text = "";
        LoadingBarBG.IsSwitchedOn = true;
    }

    /// <summary>Waits until the player agrees to the download.</summary>
    public IEnumerator ShowAdditionalDownloadPopup(string size)
    {
        TextAdditionalDownload.Text = string.Format(CultureInfo.InvariantCulture, TextAdditionalDownload.Text, size);
        PopupAdditionalDownload.Show();
        yield return Wait.Until(() => _proceedDownload);
        PopupAdditionalDownload.Hide();
    }

    public void OnProceedDownloadClicked() => _proceedDownload = true;

    /// <summary>Gives up this start. The next one takes nothing for granted and fills the cache anew.</summary>
    public void OnRepairAssetsClicked()
    {
        if (!PersistentGameObject.IsInitialized) return;
        PersistentGameObject.Instance.ABLoader.UnloadAllBundles();
        PopupRestartApp.Show();
        Stage.Find<Bootstrap>()?.StopAssetBundlesInitialization();
        OrvikPlayerPrefs.DeleteKey(PlayerPrefConstants.PREF_CURRENT_VERSION_CACHED_MANIFEST);
    }

    public void OnQuitAppClicked() => Application.Quit();

    /// <summary>Offers the repair, since waiting longer won't help.</summary>
    public void ShowLoadingFailed()
    {
        ButtonRepairAssets.IsSwitchedOn = true;
        UpdateInfoText("Loading Assets Failed!");
        TextLoadingInfo.Color = Color.FromBytes(255, 235, 4);
        EnableClicks();
    }

    public void EnableClicks()
    {
        if (Stage.Find<EventSystem>(includeInactive: true) is { } events) events.Object.IsSwitchedOn = true;
    }

    protected override void Initialize()
    {
        TextLoading.Text = "0%";
        ShowDone(0);
        LoadingBarBG.IsSwitchedOn = false;
        TextLoadingInfo.Text = "";
        ButtonRepairAssets.IsSwitchedOn = false;
        _proceedDownload = false;
    }

    private void ShowDone(float part) => LoaderBar.LocalScale = new Vector3(Numbers.Clamp(part, 0, 1), 1, 1);
}
