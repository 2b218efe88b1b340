/*
 * Checks that a SaveGame node holds up its dialogue tree until the new state is on the disk. A
 * save is started first, then a tree whose node sets the phase to Hero, and the engine steps until
 * the tree ends.
 */
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.Saves;

public sealed class SaveNodeTests : IDisposable
{
    private readonly SaveStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_tree_goes_on_when_the_save_is_safe()
    {
        _stage.Game.CurrentGamePhase = GamePhase.Setup;
        var tree = TestContent.ReadObject("""
            <Object name="tree"><DialogueTreeController><Tree><SaveGame setGamePhase="true" gamePhase="Hero"/></Tree></DialogueTreeController></Object>
            """).Get<DialogueTreeController>()!;
        // The node finds another save on its way, which knows nothing of the new phase.
        _stage.Saver.SaveGame(1, isBackup: false);
        PersistentGameObject.Instance.ProcessStack.Schedule(tree, null, startRunning: true);
        Assert.True(tree.IsRunning);
        _stage.StepWhile(() => tree.IsRunning);
        Assert.False(_stage.Saver.IsSaving);
        Assert.Equal(GamePhase.Hero, _stage.Game.CurrentGamePhase);
        // The save begun first was made in Setup, so Hero in the file shows that the node made one
        // of its own.
        Assert.Equal(GamePhase.Hero, SaveLoadController.GetMostRecentSaveData(1)!.GameSceneData!.GameState!.CurrentGamePhase);
    }
}
