/*
 * Loads the content that the game needs before the title screen can open.
 * InitializeAssetBundlesRoutine is the path through it: it makes sure of the packs, starts a
 * timer, then runs the routines for languages, sound and texts, database and interface one after
 * another. StartRoutine starts it and waits for its end. The flag _assetLoadingDone is shared with
 * the timeout routine, which offers help when it stays false too long. Texts come before the
 * database, because glossary terms are indexed by their localized titles.
 */
namespace Orvik.Qelm;

// What the game always needs, in the order in which one thing builds on the other.
public sealed partial class Bootstrap
{
    /// <summary>
    /// Equals the calls of UpdateLoadingBarWrapper: one at the start, one for languages, two for
    /// sound and texts, two for the database and four in the loop over packs, so 1 + 1 + 2 + 2 + 4
    /// = 10. Adding or removing a call means changing this number.
    /// </summary>
    private const int LoadingSteps = 10;

    private static PersistentGameObject Root => PersistentGameObject.Instance;

    public IEnumerator InitializeAssetBundlesRoutine()
    {
        if (UIStart.IsInitialized) UIStart.Instance.StartLoading(LoadingSteps);
        yield return PrepareAssetBundlesRoutine();
        if (UIStart.IsInitialized) UIStart.Instance.DownloadDone();
        // Cleared before the timeout routine starts, since that routine ends as soon as it sees
        // true.
        _assetLoadingDone = false;
        // Announcing a download turns this off, so it is set again for the loading that follows.
        LoadBudget.IsUrgent = true;
        Task ahead = Loader.ReadAhead();
        // Runs beside this routine. The 60 seconds count from here, so the time spent on downloads
        // is left out.
        Start(AssetLoadingTimeOutRoutine(Patience));
        ShowInfo("Loading Assets...");
        yield return UpdateLoadingBarWrapper();

        yield return LoadLanguagesRoutine();
        yield return LoadSoundAndTextsRoutine();
        // The reading ahead went on during the steps for languages and sound; the database step
        // waits until it has ended.
        yield return ahead;
        yield return LoadDatabaseRoutine();
        foreach (string pack in (string[])[DataConstants.ITEMS_AB_NAME, DataConstants.UITEXTURES_AB_NAME, DataConstants.UI_AB_NAME,
            DataConstants.SHARED_MATERIALS_AB_NAME])
        {
            yield return Loader.LoadBundleRoutine(pack);
            yield return UpdateLoadingBarWrapper();
        }
        yield return Loader.LoadBundleRoutine(DataConstants.GAMEREQ_AB_NAME);
        yield return Loader.LoadBundleRoutine(DataConstants.RULES_AB_NAME);
        yield return CreateInterfaceRoutine();
        NoteNewVersion();
        _assetLoadingDone = true;
    }

    /// <summary>One step of the bar, which the player gets to see.</summary>
    public IEnumerator UpdateLoadingBarWrapper()
    {
        if (UIStart.IsInitialized) UIStart.Instance.UpdateLoadingBar();
        yield return Wait.Frame;
    }

    private IEnumerator LoadLanguagesRoutine()
    {
        yield return Loader.LoadBundleRoutine("qelm/fonts");
        yield return Loader.LoadBundleRoutine("localization");
        yield return UpdateLoadingBarWrapper();
        yield return Loader.LoadBundleRoutine("loc/" + Languages.EnglishCode);
        // Without the list the language stays as it is; a language that the list lacks gives way
        // to English.
        var languages = Loader.LoadAsset<LocalizationUtils>("Qelm/Localization/AvailableLanguages.asset");
        if (languages != null && !languages.AvailableLanguages.Contains(TermTables.CurrentLanguage))
            TermTables.CurrentLanguage = Languages.English;
    }

    private IEnumerator LoadSoundAndTextsRoutine()
    {
        yield return Loader.LoadBundleRoutine(AudioController.DefaultPack);
        yield return UpdateLoadingBarWrapper();

        Root.InitializeSoundEngine();
        Root.Audio.LoadPackage("Default");
        yield return Root.LoadLanguageSettingsRoutine(TermTables.CurrentLanguage);
        yield return Root.LoadLanguageRoutine(TermTables.CurrentCode, ImportMode.Merge);
        // Its texts stand in for those that the language lacks.
        if (TermTables.CurrentCode != Languages.EnglishCode) yield return Root.LoadLanguageRoutine(Languages.EnglishCode, ImportMode.Merge);
        TermTables.RefreshLabels();
        yield return Root.LoadLanguageAudioRoutine(TermTables.CurrentLanguage);
        yield return UpdateLoadingBarWrapper();

        yield return Loader.LoadBundleRoutine(DataConstants.GLOBAL_AUDIO_AB_NAME);
        Loader.LoadAsset<SceneObject>(DataConstants.GLOBAL_AUDIO_AB_NAME, "@AudioGlobal")?.Copy();
        yield return Wait.Frame;
    }

    private IEnumerator LoadDatabaseRoutine()
    {
        SoundBanks.Load("Music_Quest_Shared");
        SoundBanks.Load("Music_Emotional_Beats");
        yield return Loader.LoadBundleRoutine(DataConstants.DATABASE_AB_NAME);
        yield return UpdateLoadingBarWrapper();

        // Without the database asset the collection isn't filled here, but the start goes on.
        if (Loader.LoadAsset<DatabaseModel>(DataConstants.DATABASE_AB_NAME, ContentAhead.DatabaseName) is { } database)
        {
            // Everybody has the core set.
            UserCollectionManager.SetIsOwned(database.Products.FirstOrDefault(), true);
            UserCollectionManager.Initialize(database.Products);
            UserCollectionManager.AddGlossaryTerms(database.TitleTerms);
            UserCollectionManager.AddGenericActivations(database.GenericActivations);
        }
        EnemyTierCostModel.Instance = Loader.LoadAsset<EnemyTierCostModel>(DataConstants.DATABASE_AB_NAME, "_EnemyTierCosts.asset");
        SaveLoadController.UpgradeAllSaveFiles();
        yield return UpdateLoadingBarWrapper();
    }

    /// <summary>The quest interface lives on with the root, so its pack isn't needed again.</summary>
    private IEnumerator CreateInterfaceRoutine()
    {
        // A missing template brings nothing into the scene; StartRoutine tests UIGame before it
        // opens the title screen.
        Loader.LoadAsset<Template>(DataConstants.UI_AB_NAME, ContentAhead.InterfaceName)?.BringIntoScene();
        yield return Root.LoadFallBackFontsRoutine();
        Loader.UnloadBundle(DataConstants.UI_AB_NAME);
    }

    /// <summary>The title screen then tells once what is new, unless the version's UpdateLog has ignoreDisplay.</summary>
    private static void NoteNewVersion()
    {
        // With nothing stored yet, the null default differs from the version, so a first start
        // sets the flag too.
        if (OrvikPlayerPrefs.GetString(PlayerPrefConstants.PREF_LAST_UPDATE_LOG, null) == ProgramFacts.Version) return;
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_SHOW_UPDATE_LOG, true);
        OrvikPlayerPrefs.SetString(PlayerPrefConstants.PREF_LAST_UPDATE_LOG, ProgramFacts.Version);
    }
}
