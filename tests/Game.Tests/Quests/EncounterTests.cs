/*
 * Exercises the encounters of a quest: starting one fresh, resuming one, asking for an index that
 * has none, stepping back into the one before and replacing default trees. Each test first adds
 * its encounters to a new QuestStage, and the order of adding gives the index that BeginEncounter
 * takes. The outcome is then read from the quest, the game and the story.
 */
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.Quests;

public sealed class EncounterTests : IDisposable
{
    private readonly QuestStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The lamp tells a fresh start, which leaves it off, from a resumed one, which has it on. The
    /// object must have a lamp below it, or the call throws.
    /// </summary>
    private static bool ShowsLamp(GameEncounter encounter) => encounter.Object.FindBelow("lamp")!.IsSwitchedOn;

    [Fact]
    public void A_new_encounter_shows_its_own_board_and_tells_its_set_up()
    {
        GameEncounter first = _stage.AddEncounter(), second = _stage.AddEncounter(_stage.AddTree("setup", new MessageNode("Six o'clock.")));
        // Indices start at 0, so 1 is the second encounter, and the board of the first is inactive
        // afterwards.
        _stage.Quest.BeginEncounter(isResuming: false, 1);

        Assert.Equal((false, true, false), (first.Object.IsActive, second.Object.IsActive, ShowsLamp(second)));
        Assert.Equal((1, 1, 1, GamePhase.Setup),
            (_stage.Game.EncounterIndex, _stage.Quest.EncounterIndex, _stage.Quest.RoundCount, _stage.Game.CurrentGamePhase));
        Assert.Equal("Six o'clock.", _stage.Campaign.Story.ReadText());
        Assert.True(_stage.Quest is { IsRunningSetup: true, IsLastEncounter: true });

        _stage.Quest.EndEncounter();
        Assert.Equal((-1, false, false), (_stage.Quest.EncounterIndex, _stage.Quest.IsRunningSetup, UndoController.Instance.IsListening));
    }

    [Fact]
    public void Whoever_begins_a_quest_again_from_the_save_before_it_is_told_the_same()
    {
        const int Beginnings = 12;
        _stage.AddEncounter(QuestStage.ReadTree("""<ActionNode><GetRandomPlayerIndex storeResult="{Quest_BB/Signed}"/></ActionNode>"""));
        Assert.Single(Enumerable.Range(0, Beginnings).Select(_ => Begin(seed: 7)).Distinct());
        // Select hands each number from 0 to 11 to Begin as its seed here. Two distinct results
        // show that the seed matters, while the line before shows that nothing else does.
        Assert.Equal(2, Enumerable.Range(0, Beginnings).Select(Begin).Distinct().Count());

        int Begin(int seed)
        {
            _stage.Game.QuestSeed = seed;
            _stage.Quest.BeginQuest();
            // The tree stores its draw while the story's stack is processed, so the board can be
            // read only when the stack has come to rest.
            _stage.Campaign.Engine.StepUntil(() => !_stage.Campaign.Story.Stack.IsProcessing);
            return _stage.Quest.QuestBB!.GetValue<int>("Signed");
        }
    }

    [Fact]
    public void A_loaded_encounter_goes_on_as_it_was()
    {
        GameEncounter lit = _stage.AddEncounter(_stage.AddTree("setup", new MessageNode("Six o'clock.")));
        _stage.Quest.QuestBB!.SetValue("Round", 4);
        // Resuming takes the round from the board, 4 here, and goes straight to the phase of the
        // heroes. The set-up tree is not run, hence no process on the stack.
        _stage.Quest.BeginEncounter(isResuming: true, 0);

        Assert.Equal((true, 4, GamePhase.Hero), (ShowsLamp(lit), _stage.Quest.RoundCount, _stage.Game.CurrentGamePhase));
        Assert.Equal(0, PersistentGameObject.Instance.ProcessStack.NumProcesses);
    }

    [Fact]
    public void An_encounter_that_does_not_exist_changes_nothing()
    {
        _stage.AddEncounter();
        _stage.Quest.BeginEncounter(isResuming: false, 1);
        Assert.Null(_stage.Quest.CurrentEncounter);
        Assert.Contains(_stage.Campaign.Complaints, text => text.EndsWith("Invalid encounter index: 1"));
    }

    [Fact]
    public void Players_can_go_back_to_the_encounter_before()
    {
        GameEncounter first = _stage.AddEncounter(QuestStage.ReadTree("""
            <MessageNode key="You reach the door."/><ActionNode><EndEncounter specifyIndex="true" nextEncounterIndex="1"/></ActionNode>
            """));
        _stage.AddEncounter(_stage.AddTree("second", new MessageNode("It is dark.")));
        var players = new QuestPlayer(_stage);
        players.Begin();
        players.Answer();
        Assert.Equal(("It is dark.", 1), (players.Question, _stage.Quest.EncounterIndex));

        players.Back();
        Assert.Equal(("You reach the door.", 0, true), (players.Question, _stage.Quest.EncounterIndex, first.Object.IsActive));
        players.Answer();
        Assert.Equal(("It is dark.", 1, false), (players.Question, _stage.Quest.EncounterIndex, first.Object.IsActive));
    }

    [Fact]
    public void An_encounter_can_replace_single_trees()
    {
        // The markup names a tree for timers only, so the default fills in for the end of the
        // round, while the default for timers is passed over.
        GameEncounter own = TestContent.ReadObject("""
            <Object name="own"><GameEncounter timersTreeOverride="#timers"/><DialogueTreeController id="timers"/></Object>
            """).Get<GameEncounter>()!;
        _stage.Defaults.TimersTree = _stage.AddTree("timers");
        _stage.Defaults.EndOfRoundTree = _stage.AddTree("end");
        Assert.Equal((own.Get<DialogueTreeController>(), _stage.Defaults.EndOfRoundTree), (own.TimersTree, own.EndOfRoundTree));
    }
}
