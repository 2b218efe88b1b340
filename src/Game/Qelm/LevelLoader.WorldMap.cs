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
        SceneSounds.ReleaseQuest(game);
        // What was saved on the map belongs to the next quest: soup from the shop, or from the road.
        if (!isReload) game.ResetGameSceneData();
        GameData.Instance.SetData(game, isReload);
        SceneSounds.LoadHeroes(game, game.CurrentAct);
        string[] packs = ScenePacks.ListForMap(game);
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
        MapArrival.PlaceParty(game, isInCity);
        ShowNewFeats(game);
        UndoController.Instance.IsListening = true;
        yield return Wait.Frame;
        ForgetLastScene();
        // Many a table closes the window on the loading screen, and the quest would be in its last round again.
        if (!isReload && !endGameTempLoad) yield return AutoSave.SaveSceneRoutine(SaveOccasion.Playing);
        if (displayGameFact) yield return WaitForPlayersRoutine();

        Root.Audio.ResumeMusic();
        if (!endGameTempLoad)
        {
            yield return UncoverScreenRoutine();
            if (!fromLoadGame) WorldMapSceneController.Instance.StartWorldMapDT();
        }
        MapArrival.PlayMusic(isInCity, endGameTempLoad);
        SceneSounds.ReleaseTitleMusic();
        TermTables.RemoveNonGlobalSources();
        _isLoading = false;
    }
}
