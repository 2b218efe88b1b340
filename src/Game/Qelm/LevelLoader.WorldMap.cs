namespace Orvik.Qelm;

// The way to the map between quests, and into the city, which is a view of it.
public sealed partial class LevelLoader
{
    /// <param name="fromLoadGame">The game was saved on the map: whoever loads it starts the map's tree.</param>
    /// <param name="endGameTempLoad">The campaign ends: the city is only needed to save, and players don't get to see it.</param>
    public void LoadWorldMap(SerializedGame? game, bool displayGameFact, bool isReload, bool fromLoadGame, bool endGameTempLoad)
    {
        if (game == null) LogError("Unable to load null game data.");
        else Start(ArriveRoutine(LoadWorldMapRoutine(game, displayGameFact, isReload, fromLoadGame, endGameTempLoad)));
    }

    private IEnumerator LoadWorldMapRoutine(SerializedGame game, bool displayGameFact, bool isReload,
        bool fromLoadGame, bool endGameTempLoad)
    {
        Root.Audio.PauseMusic();
        yield return CoverScreenRoutine(displayGameFact, game);

        LeaveScene(isReload, resetsServices: true);
        GameController.Find()?.Object.Destroy();
        yield return Wait.Frame;
        UnloadGameSceneSoundbanks(game);
        game.ResetGameSceneData();
        GameData.Instance.SetData(game, isReload);
        foreach (string bank in ListHeroMusic(game)) SoundBanks.Load(bank);
        SoundBanks.Load(AudioConstants.SOUNDBANK_HERO_VOICES + game.CurrentAct.AsString());
        string[] packs = ListWorldMapPacks(game);
        yield return Root.ABLoader.LoadBundlesRoutine(packs);
        if (!Root.ABLoader.AreLoaded(packs)) yield break;

        string scene = game.CurrentAct.AsString() + "Map";
        if (Stage.SceneName != scene || isReload) yield return Root.ABLoader.LoadSceneRoutine("Scenes/" + scene);
        if (!WorldMapSceneController.IsInitialized) yield break;
        UIGame.Instance.ResetForScene(UIScene.World);
        yield return Wait.Frame;

        if (!isReload) DataValidator.FillCampaignLogIfEmpty(game);
        // A party that was saved on its way home has that way still before it.
        bool isInCity = endGameTempLoad || isReload && WorldMapSceneController.Instance.GetDestination(game.CurrentDestinationId) == null;
        SetOutParty(game, isInCity);
        ShowNewFeats(game);
        UndoController.Instance.IsListening = true;
        yield return Wait.Frame;
        if (displayGameFact) yield return WaitForPlayersRoutine();

        Root.Audio.ResumeMusic();
        if (!endGameTempLoad)
        {
            yield return UncoverScreenRoutine();
            if (!fromLoadGame) WorldMapSceneController.Instance.StartWorldMapDT();
        }
        PlayMapMusic(isInCity, endGameTempLoad);
        ReleaseTitleMusic();
        TermTables.RemoveNonGlobalSources();
        yield return ForgetUnusedRoutine();
        _isLoading = false;
    }

    private static void SetOutParty(SerializedGame game, bool isInCity)
    {
        if (GameData.GlobalBB is { } blackboard) blackboard.SetValue("AttackingHeroIndex", -1);
        else LogError("Unable to find Global_BB blackboard, skipping...");

        UIGame.Instance.DestinationDetails.Initialize();
        WorldMapSceneController map = WorldMapSceneController.Instance;
        map.InitializeCity();
        map.SetState(isInCity, tween: false, fromEditLoadout: false);
        FindMapTree(game, map);
        TravelPointController travel = TravelPointController.Instance;
        travel.CurrentPoint = map.GetDestination(game.CurrentDestinationId) is { } destination
            ? travel.FindClosestPoint(new Vector3(destination.MapCoordinates, 0))
            : travel.TravelPointCity;
    }

    /// <summary>A saved game knows the tree by its GUID; a new one learns it here.</summary>
    private static void FindMapTree(SerializedGame game, WorldMapSceneController map)
    {
        if (game.WorldMapDTGUID == "")
        {
            SceneObject? tree = Stage.Find<WorldMapDTRef>(includeInactive: true)?.Object;
            game.WorldMapDTGUID = tree?.Get<GameEntity>()?.GUID ?? "";
            map.WorldMapDT = tree?.Get<DialogueTreeController>();
        }
        else if (GameEntity.GetEntity(game.WorldMapDTGUID) is Component entity) map.WorldMapDT = entity.Get<DialogueTreeController>();
        else LogError("We could not find the WorldMap DT from scene, this should not happen.");
    }

    private static void PlayMapMusic(bool isInCity, bool endGameTempLoad)
    {
        AudioController audio = Root.Audio;
        audio.SwitchMusic(endGameTempLoad ? SceneMusic.None : SceneMusic.Campaign, forceSwitch: true);
        if (endGameTempLoad) return;
        if (isInCity) audio.PlayTownMusicByAct();
        else audio.PlayWorldmapMusicByAct();
    }

    private static string[] ListWorldMapPacks(SerializedGame game)
    {
        string act = game.CurrentAct.AsString()!.ToLowerInvariant();
        List<string> packs =
        [
            DataConstants.ITEMS_AB_NAME, DataConstants.RULES_AB_NAME, "qelm/travelevents", "qelm/cityevents", "qelm/narrativeevents",
            DataConstants.GAMEREQ_AB_NAME, DataConstants.UITEXTURES_AB_NAME, DataConstants.AB_STORY_MSG_CHARACTERS,
            "qelm/" + act, "qelm/worldmap/" + act,
        ];
        foreach (HeroModel hero in game.AllPlayers.Select(player => player.Model).OfType<HeroModel>())
        {
            AddPack(packs, hero.DataAssetBundleName);
            foreach (WeaponModel weapon in hero.StartingWeapons) AddPack(packs, weapon.DataAssetBundleName);
        }
        foreach (WeaponModel weapon in UserCollectionManager.GetWeapons(ownedOnly: true))
            if (weapon.Class == WeaponClasses.Rune) AddPack(packs, weapon.DataAssetBundleName);
        return [.. packs];
    }
}
