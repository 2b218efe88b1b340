namespace Rendmark.Game.Tests.Play.Developer;

/// <summary>The game with every product, for checks that quests and saves load from the built packs without an error.</summary>
public abstract class OrvikTest : IDisposable
{
    private readonly DeveloperDesk _desk = new(isDeveloper: false);

    private static LevelLoader Loader => LevelLoader.Instance;

    public void Dispose()
    {
        _desk.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Loads a quest, whose scene must lie at the path, and then the save that was made as it began.</summary>
    protected void QuestLoadingCheck(string questId, string scenePath)
    {
        QuestModel quest = UserCollectionManager.GetQuest(questId, true)!;
        Assert.Equal(scenePath, quest.SceneAssetPath);
        var game = new SerializedGame(quest.Act.AsCampaignId()!);
        game.Initialize();
        foreach (SerializedPlayer player in game.AllPlayers.Take(2)) game.AddActivePlayer(player.HeroId, game.ActivePlayerCount);
        GameData.Instance.CurrentSaveIndex = DataConstants.FIRST_SAVE_INDEX;

        Loader.LoadLevel(quest, game, displayGameFact: true, isReload: false);
        _desk.Engine.StepUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput || !Loader.IsLoading);
        // A pack or scene that is missing costs only a warning.
        Assert.Equal(Path.GetFileNameWithoutExtension(scenePath), Stage.SceneName);
        _desk.PassLoadingScreen();

        LoadSaveFile(DataConstants.FIRST_SAVE_INDEX, 0);
        Assert.Equal((questId, false), (GameData.Game.QuestId, SaveLoadController.Instance.ErrorOccurred));
        Assert.Equal(Path.GetFileNameWithoutExtension(scenePath), Stage.SceneName);
        Assert.Empty(_desk.Engine.Errors);
    }

    /// <param name="saveFileIndex">0 is the slot's newest.</param>
    protected void LoadSaveFile(int saveSlotIndex, int saveFileIndex)
    {
        List<SerializedSaveDataInfo> saves = SaveLoadController.GetSaveIndexInfo(saveSlotIndex) ?? [];
        Assert.InRange(saveFileIndex, 0, saves.Count - 1);
        SaveLoadController.Instance.LoadGame(saves[saveFileIndex].FileName, saveSlotIndex, syncProducts: false);
        _desk.PassLoadingScreen();
    }
}
