/*
 * Tests the step back through the game's state. SetDirty has to come before a change, since it
 * keeps the state as it is at that moment; PerformUndo or UndoAll then brings a kept state back.
 * The history belongs to GameData.Instance and the steps to UndoController.Instance, both shared
 * singletons, so each test works on a fresh campaign. The last test covers what SetData keeps or
 * resets when a game becomes the current one.
 */
namespace Rendmark.Game.Tests.Records;

public sealed class GameUndoTests : IDisposable
{
    private readonly TestCampaign _campaign = new();

    private SerializedGame Game => _campaign.Game;

    public void Dispose() => _campaign.Dispose();

    /// <summary>What every message does.</summary>
    private static void TakeStep()
    {
        UndoController.Instance.CaptureSnapshot();
        UndoController.Instance.RecordUndo();
    }

    [Fact]
    public void A_step_back_restores_the_game_and_the_draws_that_follow()
    {
        SerializedEnemy wolf = _campaign.AddWolf();
        Game.CurrentGamePhase = GamePhase.Hero;
        Game.FeatProgresses.Add(new SerializedFeatProgress("FEAT_OSTRA_1", 1));
        GameData.Instance.SetDirty();
        // Drawn after the state was kept, so the undo must also wind the generator back: the next
        // draw has to give this same number again.
        int drawn = RandomGenerator.Rules.Int(0, 1000000);

        SerializedEnemy.SetIntField(wolf, SerializedEnemy.IntFields.Health, -5);
        Game.Gold = 20;
        Game.CurrentGamePhase = GamePhase.Shadow;
        Game.FeatProgresses.Clear();
        UndoController.Instance.PerformUndo();

        Assert.Equal((0, GamePhase.Hero), (Game.Gold, Game.CurrentGamePhase));
        SerializedEnemy restored = Assert.Single(Game.Enemies);
        Assert.Equal(0, restored.Health);
        // The look-up by id must lead to the enemy that is in the list now. The variable wolf
        // dates from before the undo and should not be used after it.
        Assert.Same(restored, GameEntity.GetEntity("wolf"));
        Assert.Equal(drawn, RandomGenerator.Rules.Int(0, 1000000));
        PersistentGameObject.Instance.FeatController.FinishCompletedFeat("FEAT_OSTRA_1");
        Assert.Equal(["FEAT_OSTRA_1"], Game.RealCompletedFeats);
    }

    [Fact]
    public void Only_the_first_change_begins_a_history()
    {
        // While the controller is not listening, marking the game as changed leaves no history.
        UndoController.Instance.IsListening = false;
        GameData.Instance.SetDirty();
        Assert.Equal(0, GameData.Instance.History.Count);

        UndoController.Instance.IsListening = true;
        GameData.Instance.SetDirty();
        Game.Gold = 1;
        GameData.Instance.SetDirty();
        Assert.Equal(1, GameData.Instance.History.Count);
    }

    [Fact]
    public void Undoing_all_returns_to_the_first_change()
    {
        GameData.Instance.SetDirty();
        // The gold is itself the loop counter: steps are taken at 1, 2, 3 and 4, and it ends at 5.
        // Undoing all must pass over these to the 0 that SetDirty kept.
        for (Game.Gold = 1; Game.Gold < 5; Game.Gold++) TakeStep();
        UndoController.Instance.UndoAll();
        Assert.Equal(0, Game.Gold);
    }

    [Fact]
    public void A_quest_begins_with_new_statistics_and_a_loaded_one_goes_on()
    {
        Game.AddActivePlayer("HERO_OSTRA", 0);
        Game.FeatProgresses.Add(new SerializedFeatProgress("FEAT_OSTRA_1", 1));
        (Game.QuestSummary.ObtainedGold, Game.QuestSummary.TimeSinceLastSave) = (7, 100);

        GameData.Instance.SetData(Game, isLoading: true);
        // Loading keeps the gold of the quest but starts the time since the last save at 0.
        Assert.Equal((7, 0), (Game.QuestSummary.ObtainedGold, Game.QuestSummary.TimeSinceLastSave));
        GameData.Instance.SetData(Game, isLoading: false);
        Assert.Equal(0, Game.QuestSummary.ObtainedGold);
        // A new quest notes how far the feats already are: a count of 1 out of the 4 that
        // FEAT_OSTRA_1 needs is 0.25.
        Assert.Equal([0.25f], Game.QuestSummary.StartingFeatPoints);

        GameData.Instance.SetData(null, isLoading: false);
        Assert.Equal(DataConstants.DEBUG_SAVE_INDEX, GameData.Instance.CurrentSaveIndex);
    }
}
