namespace Orvik.Qelm.Titlescene;

/// <summary>The title scene: holds its screens and pop-ups, and opens the packs that they show things from.</summary>
public sealed class TitlesceneController : SingletonBehaviour<TitlesceneController>
{
    private const string ProductBoxPack = "qelm/productbox";

    public TitlescreenController Titlescreen = null!;
    public LoadCampaignController CampaignLoad = null!;
    public PartyNameController PartyName = null!;
    public CreditsScreenController CreditsScreen = null!;
    public CompanionAppController CompanionAppPopup = null!;
    public ZorvathNetPopupController ZorvathNetPopup = null!;
    public UICloudSaveConflict CloudSaveConflictPopup = null!;
    public UpdateLogController UpdateLog = null!;
    public CollectionManagerController CollectionManager = null!;
    public CampaignSelectionController CampaignSelection = null!;
    public NextCampaignInstructionsController NextCampaignInstructions = null!;
    public OpacityGroup QuitWarning = null!;

    /// <summary>The title of the game in the language of the player.</summary>
    public RawImage LocalizedLogo = null!;

    /// <summary>Blurs the picture behind whatever screen is open.</summary>
    public CameraBlur MainCameraBlur = null!;

    public void ShowCompanionAppScreen() => CompanionAppPopup.Show(tween: true);

    public void ShowUpdateLog() => UpdateLog.Init();

    public void ShowZorvathNetPopup() => ZorvathNetPopup.Init();

    protected override void Initialize()
    {
        CampaignLoad.Initialize();
        CampaignLoad.Hide(tween: false);
        PartyName.Hide(tween: false);
        CloudSaveConflictPopup.Hide(tween: false);
        LocalizedLogo.Texture = PersistentGameObject.Instance.CurrentLanguageSettings?.LocalizedLogo;
        PersistentGameObject.Instance.LanguageSwitched += CollectionManager.ResetProductDisplaysAndDetails;
        Start(OpenPacksRoutine());
    }

    protected override void Shutdown()
    {
        if (PersistentGameObject.IsInitialized)
            PersistentGameObject.Instance.LanguageSwitched -= CollectionManager.ResetProductDisplaysAndDetails;
    }

    private static IEnumerator OpenPacksRoutine()
    {
        AssetBundleLoader packs = PersistentGameObject.Instance.ABLoader;
        yield return packs.LoadBundleRoutine(DataConstants.DATABASE_AB_NAME);
        yield return packs.LoadBundleRoutine(DataConstants.RULES_AB_NAME);
        yield return packs.LoadBundleRoutine(ProductBoxPack);
        // Players may add a box meanwhile.
        foreach (HeroModel hero in UserCollectionManager.GetHeroes(true).ToArray())
            if (hero.DataAssetBundleName != "") yield return packs.LoadBundleRoutine(hero.DataAssetBundleName);
        // The first message of a quest takes a snapshot of the whole game.
        yield return Task.Run(() => Json.GetReady(typeof(SerializedGame)));
    }
}
