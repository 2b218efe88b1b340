/*
 * Clicks a bell that runs one dialogue tree for a hero and another as a preview, and checks what
 * the use leaves in the feats data. The constructor begins an encounter and reads the bell, and
 * Use picks the hero in the menu before it clicks. A use goes on as a story process, so tests that
 * look at its outcome step the engine until the stack is idle.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Board;

/// <summary>Heroes use a thing on the board.</summary>
public sealed class InteractableTests : IDisposable
{
    private readonly QuestStage _stage = new();
    private readonly GameInteractable _bell;

    public InteractableTests()
    {
        _stage.AddEncounter();
        _stage.Quest.BeginEncounter(isResuming: false, 0);
        // The # references name the ids of the two child trees. The ring resets the camera with a
        // duration of 1, so it is still running when a second click follows at once.
        _bell = TestContent.ReadObject("""
            <Object>
              <GameInteractable dTController="#ring" dTControllerPreview="#look" defaultPreview="false"/><DialogueActor/>
              <Object><DialogueTreeController id="ring"><Tree><ResetCamera duration="1"/></Tree></DialogueTreeController></Object>
              <Object><DialogueTreeController id="look"><Tree><EndNode/></Tree></DialogueTreeController></Object>
            </Object>
            """).Get<GameInteractable>()!;
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Its_tree_runs_for_the_thing_itself_and_only_once_at_a_time()
    {
        Assert.True(Use(hero: 0));
        Assert.False(Use(hero: 1));
        // The tree sits on a child, yet its controller has to report the bell's own object.
        Assert.Equal((1, _bell.Object), (_stage.Campaign.Story.Stack.NumProcesses, _bell.DTController!.Controller!.Object));
    }

    [Fact]
    public void A_preview_that_blocks_feats_does_not_block_the_next_use()
    {
        _bell.BlockFeatProgress = true;
        // With -1 no hero is selected, which gives the preview. It must use up the block, or the
        // hero's use after it would leave the list empty.
        foreach (int hero in (int[])[-1, 0])
        {
            Use(hero);
            // A click during a running use is refused, so each has to end before the next.
            _stage.Campaign.Engine.StepUntil(() => !_stage.Campaign.Story.Stack.IsProcessing);
        }
        Assert.Equal(["HERO_OSTRA"], _stage.Game.FeatsData.HeroesInteractedThisRound);
    }

    [Fact]
    public void A_step_back_from_a_free_answer_makes_the_use_an_action_again()
    {
        _bell.Block(featProgress: true, actionIcon: true);
        UndoController.Instance.PerformUndo();
        Use(hero: 0);
        _stage.Campaign.Engine.StepUntil(() => !_stage.Campaign.Story.Stack.IsProcessing);
        Assert.Equal(["HERO_OSTRA"], _stage.Game.FeatsData.HeroesInteractedThisRound);
    }

    [Fact]
    public void What_takes_its_place_later_is_known_from_the_first_use()
    {
        // The bell has no GUID of its own. Of these three, only the first shares both its type,
        // once that is set to Door, and its place at the origin, so the use is noted under that
        // GUID. The chest fails by type, the back door by its x of 4.
        foreach ((string name, string type, int x) in ((string, string, int)[])
            [("shut again", "Door", 0), ("chest before it", "Chest", 0), ("back door", "Door", 4)])
            TestContent.ReadObject($"<Object><GameEntity guid='{name}'/><GameInteractable interactableType='{type}'/></Object>")
                .Transform.Position = new Vector3(x, 0, 0);
        _bell.InteractableType = InteractableType.Door;
        Use(hero: 0);
        _stage.Campaign.Engine.StepUntil(() => !_stage.Campaign.Story.Stack.IsProcessing);
        Assert.Equal(["shut again"], _stage.Game.FeatsData.InteractablesInteracted);
    }

    private bool Use(int hero)
    {
        UIGame.Instance.HeroMenu.SelectedIndex = hero;
        return _bell.Click();
    }
}
