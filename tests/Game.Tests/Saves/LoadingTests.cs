/*
 * Checks how loading treats files that are cut short, incomplete or absent. The tests write such a
 * file into a slot of the SaveStage, ask for one that does not exist, or read JSON directly. They
 * then look at the flags of the SaveLoadController, the log and the current game, which a refused
 * load must leave as it was.
 */
namespace Rendmark.Game.Tests.Saves;

public sealed class LoadingTests : IDisposable
{
    private readonly SaveStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The texts fail at successive points: JSON cut off in the middle, no game data, a scene that
    /// cannot be loaded, and a quest that the collection lacks.
    /// </summary>
    [Theory]
    [InlineData("{\"SceneType\":2,\"GameSceneData\":{\"GameSt", "The file holds no game.")]
    [InlineData("{\"SceneType\":2}", "The file holds no game.")]
    [InlineData("{\"SceneType\":1,\"GameSceneData\":{\"GameState\":{}}}", "Unknown scene type: Titlescene")]
    [InlineData("{\"SceneType\":2,\"GameSceneData\":{\"GameState\":{\"QuestId\":\"GONE\"}}}", "Quest GONE is either unknown or unowned.")]
    public void What_cant_be_loaded_is_refused_before_anything_goes(string text, string problem)
    {
        string path = SaveStage.WriteFile(1, SaveStage.Day(1), ".sav", text);
        GlobalBlackboard blackboard = Stage.Create("@Global_BB").Add<GlobalBlackboard>();
        _stage.Saver.LoadGame(path, 1, syncProducts: false);
        Assert.Equal((false, true), (_stage.Saver.IsLoading, _stage.Saver.ErrorOccurred));
        Assert.Contains("LevelLoader: " + problem, _stage.Complaints);
        Assert.True(blackboard.Exists() && GameData.Current == _stage.Game && !UIGame.Instance.FullscreenBlocker.IsActive);
        Assert.Single(UIGame.Instance.Find<UINotifications>().PoolNotifications);
    }

    [Fact]
    public void Absurd_values_give_way_to_those_of_a_new_game()
    {
        Assert.NotNull(Json.Read<SerializedGame>("{\"FeatsData\":null}").FeatsData);
        var game = Json.Read<SerializedGame>("{\"FeatsData\":{\"EnemiesAttacked\":[null,{}]},\"QuestSummary\":{\"ActionsPerformed\":[]}}");
        // The null is dropped and the empty record stays, so one of the two is left.
        Assert.NotNull(Assert.Single(game.FeatsData.EnemiesAttacked));
        // An empty list is filled up to its three counters of 0.
        Assert.Equal([0, 0, 0], game.QuestSummary.ActionsPerformed);
    }

    [Fact]
    public void A_missing_file_is_an_error_of_the_caller_and_an_empty_slot_one_of_the_load()
    {
        Assert.Throws<FileNotFoundException>(() => _stage.Saver.LoadGame("gone.sav", 1, syncProducts: false));
        // The exception comes before the load begins, so neither flag is set.
        Assert.Equal((false, false), (_stage.Saver.IsLoading, _stage.Saver.ErrorOccurred));
        _stage.Saver.QuickLoadGame(3);
        Assert.True(_stage.Saver.ErrorOccurred);
        Assert.Contains("LevelLoader: LoadController - No save files found at index 3", _stage.Complaints);
    }
}
