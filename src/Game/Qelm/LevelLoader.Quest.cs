namespace Orvik.Qelm;

// The way into a quest.
public sealed partial class LevelLoader
{
    public void LoadLevel(QuestModel? quest, SerializedGame game, bool displayGameFact, bool isReload)
    {
        if (quest == null) LogError("Unable to load null quest.");
        else if (quest.SceneAssetPath == "") FallBackToTitle("UI_NOT_WRITTEN_YET");
        else Start(ArriveRoutine(LoadLevelRoutine(quest, game, displayGameFact, isReload)));
    }

    private IEnumerator LoadLevelRoutine(QuestModel quest, SerializedGame game, bool displayGameFact, bool isReload)
    {
        Root.Audio.PauseMusic();
        SceneSounds.ReleaseQuest(game);
        yield return CoverScreenRoutine(displayGameFact, game);

        LeaveScene(isReload, resetsServices: isReload);
        game.QuestId = game.CurrentDestinationId = quest.Id;
        GameData.Instance.SetData(game, isReload);
        game.MessageCache.SetQuestId(quest.Id, !isReload);
        if (game.ActivePlayerCount == 0) game.ReassignActivePlayers();
        for (int i = 0; i < game.ActivePlayerCount; i++) game.ActivePlayers[i].Index = i;
        SceneSounds.LoadQuest(quest, game, isReload);
        string[] packs = ScenePacks.ListForQuest(quest, game);
        yield return Root.ABLoader.LoadBundlesRoutine(packs);
        // The scene would look whole, but lack the campaign's blackboards, and so would the next save.
        if (!Root.ABLoader.AreLoaded(packs)) yield break;

        if (Stage.SceneName != quest.Name || isReload)
        {
            yield return Root.ABLoader.LoadSceneRoutine(quest.SceneAssetPath);
            yield return Wait.Frame;
        }
        if (!IsBoardComplete()) yield break;
        if (FindGameController() is { } controller)
        {
            yield return LoadQuestTermsRoutine(quest);
            yield return controller.CoroutineLoadAllWeaponPartAndTrinketModelLogic();
        }
        PassOnProgression(game, isReload);
        ForgetLastScene();
        UIGame.Instance.ResetForScene(UIScene.Game);
        yield return Wait.Frame;

        SwitchToQuestMusic(isReload && game.MainMusicKey != "" ? game.MainMusicKey : quest.MusicKey);
        CurrentScene = Scene.Game;
        ShowNewFeats(game);
        _loadIntroSequence = false;
        // A loaded game goes on by itself, where it was.
        if (!isReload)
        {
            // A save holds the blackboards, but not what is still to be written on them.
            Tasks.ApplyActBBOverridenValues.Apply(game);
            game.QuestSeed = RandomGenerator.Rules.Int(0, int.MaxValue);
            yield return AutoSave.SaveBeforeQuestRoutine();
            yield return BeginQuestRoutine(displayGameFact);
        }
        SceneSounds.ReleaseTitleMusic();
        _isLoading = false;
    }

    private IEnumerator BeginQuestRoutine(bool displayGameFact)
    {
        if (displayGameFact) yield return WaitForPlayersRoutine();
        Root.Audio.ResumeMusic();
        FindGameController()?.BeginQuest();
        yield return _delayTransitioner;
        yield return _delayTransitioner;
        UIGame.Instance.FadeUI(fadeOut: false, TransitionSeconds);
    }

    private static void SwitchToQuestMusic(string music)
    {
        SoundBanks.Load(music);
        Root.Audio.SwitchMusic(music, forceSwitch: true);
    }

    /// <summary>A quest can't be played without its board and the trees that all quests share.</summary>
    private static bool IsBoardComplete()
    {
        if (!GameSceneController.IsInitialized) LogError("The quest's scene needs the object \"@Game Scene Controller\".");
        else if (!GameDefaultDialogueTrees.IsInitialized) LogError("The quest's scene needs the object \"@Game Defaults DTs\".");
        else return true;
        return false;
    }

    private static GameController? FindGameController()
    {
        GameController? controller = GameController.Find();
        if (controller == null) LogError("Unable to find GameController in encounter scene.");
        return controller;
    }

    /// <summary>The story of a quest has a table of its own, which goes with the quest.</summary>
    private static IEnumerator LoadQuestTermsRoutine(QuestModel quest)
    {
        if (TermTables.Sources.Any(source => source.Name == quest.Id)) yield break;
        string pack = $"qloc/{quest.Act.AsString()}/{quest.Id}".ToLowerInvariant();
        yield return Root.ABLoader.LoadBundleRoutine(pack);
        Operation<BytesAsset>? loading = Root.ABLoader.LoadAssetAsync<BytesAsset>(pack, quest.LocalizationAssetPath);
        yield return loading;
        if (loading?.Result is not { } table)
        {
            LogError($"No localization found for quest id {quest.Id}");
            yield break;
        }
        var terms = new TermSource(quest.Id, isGlobal: false);
        terms.Import(table.Text, ImportMode.Merge);
        TermTables.Add(terms);
        // The scene is there already, and its name tags have looked their terms up in vain.
        TermTables.RefreshLabels();
    }

    /// <summary>A game that was set up by hand brings its progress along once.</summary>
    private static void PassOnProgression(SerializedGame game, bool isReload)
    {
        if (game.CampaignProgressionOverride > 0)
        {
            CampaignProgression.Set(game.CampaignProgressionOverride);
            game.CampaignProgressionOverride = -1;
        }
        else if (!isReload) CampaignProgression.Advance(game.QuestId);
    }
}
