namespace Orvik.Qelm;

/// <summary>Brings the program from its start scene to the title screen. Then it is gone.</summary>
public sealed partial class Bootstrap : Component
{
    /// <summary>How long the content may take to load before the start screen offers to repair it.</summary>
    private const float Patience = 60;

    public SceneObject? ConnectionFailPopup;
    public SceneObject? DiskFailPopup;

    /// <summary>Written as a format: {0} is the data folder.</summary>
    public Label? TextDiskFail;

    /// <summary>Everything that the game always needs is loaded.</summary>
    [NotSaved] public bool MandatoryAssetsLoaded;

    private bool _resourcesCached;
    private bool _assetLoadingDone;
    private Routine? _initializeAssetBundles;

    protected override void OnFirstFrame()
    {
        LoadBudget.IsUrgent = true;
        Start(StartRoutine());
    }

    public void StopAssetBundlesInitialization() => _initializeAssetBundles?.Stop();

    public void StartApplication()
    {
        LevelLoader.Instance.LoadTitlescreen(isFirstStartup: true, displayFacts: false, enableCredits: false);
        SaveLoadController.RenameMisnamedLogFiles();
    }

    /// <summary>Offers a way out when loading has not ended after so many seconds.</summary>
    public IEnumerator AssetLoadingTimeOutRoutine(float timeOut)
    {
        float end = Clock.Now + timeOut;
        yield return Wait.Until(() => _assetLoadingDone || Clock.Now > end);
        if (!_assetLoadingDone) ShowLoadingFailed();
    }

    private static void ShowLoadingFailed()
    {
        if (!UIStart.IsInitialized) return;
        LoadBudget.IsUrgent = false;
        UIStart.Instance.ShowLoadingFailed();
    }

    private IEnumerator StartRoutine()
    {
        while (!PersistentGameObject.IsInitialized) yield return Wait.Frame;
        _initializeAssetBundles = Start(InitializeAssetBundlesRoutine());
        yield return _initializeAssetBundles;
        // Packs that are missing or damaged are only logged, but nothing works without the interface.
        if (!UIGame.IsInitialized)
        {
            ShowLoadingFailed();
            yield break;
        }
        MandatoryAssetsLoaded = true;
        StartApplication();
        Destroy();
    }
}
