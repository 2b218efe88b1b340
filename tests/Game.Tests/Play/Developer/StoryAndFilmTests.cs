/*
 * Plays stories and films from the title's developer panels, without a quest, and checks that each
 * leaves the game as it was. The tests pick from a panel's lists, press its button and step the
 * engine until the process stack or the screen shows that the thing has begun, then until it has
 * ended. The blackboards in GameData are the measure for stories: present while one is told, gone
 * afterwards.
 */
using Orvik.Qelm.Developer;
using Rendmark.Game.Tests.Playthroughs;

namespace Rendmark.Game.Tests.Play.Developer;

public sealed class StoryAndFilmTests : IDisposable
{
    private readonly DeveloperDesk _desk = new();

    private static PersistentGameObject Root => PersistentGameObject.Instance;

    private TestPlayer Player => _desk.Player;

    public void Dispose() => _desk.Dispose();

    [Fact]
    public void Every_story_is_told_to_its_end_with_the_chosen_party_and_past_and_leaves_no_blackboard()
    {
        Player.Click("Tell a story");
        DebugStorySelect panel = UIGame.Instance.Find<DebugStorySelect>();
        _desk.Choose(_desk.Variable("ActI Quest_1").VariableDropdownInput, "WIN");
        // The row between the two is left alone, and the party must still come out as just these
        // two, in order.
        _desk.Choose(panel.PlayerSetups[0].DropdownHero, "Ostra");
        _desk.Choose(panel.PlayerSetups[2].DropdownHero, "Pellam");
        _desk.Draw("stories");
        Assert.Contains("The Green Half", panel.DebugStoryDropdown.Lines);

        // The list of stories depends on the act, so it is read again after each choice of an act.
        foreach (string act in panel.ActSelectionDropdown.Lines)
        {
            _desk.Choose(panel.ActSelectionDropdown, act);
            // The last key doesn't come back: it leads into the second act.
            foreach (string story in panel.DebugStoryDropdown.Lines.Where(line => line != "The Last Key"))
            {
                _desk.Choose(panel.DebugStoryDropdown, story);
                Player.Click("Start");
                // Without waiting for the start, the wait for the end below could be met at once
                // by a stack that hasn't begun.
                _desk.Engine.StepUntil(() => Root.ProcessStack.IsProcessing);
                Assert.Equal("WIN", GameData.Act1BB!.GetValue<string>("Quest_1"));
                Assert.Equal(["HERO_OSTRA", "HERO_PELLAM"], GameData.Game.ActivePlayers.Select(player => player.HeroId));
                if (story == "The Green Half") _desk.Draw("story");

                new TablePlayer(_desk.Engine).SettleUntil(() => !Root.ProcessStack.IsProcessing);
                _desk.Engine.Step(60);
                // The blackboard must be gone before the next story starts, or its past would leak
                // from one into the other.
                Assert.Null(GameData.Act1BB);
            }
        }
        Assert.Empty(_desk.Engine.Errors);
    }

    [Fact]
    public void Back_leads_out_of_a_story_which_then_starts_anew()
    {
        Player.Click("Tell a story");
        _desk.Variable("ActI Tide");
        UIStoryMessageDialog screen = UIGame.Instance.StoryMessageDialog;
        // The second round proves that a story left halfway can be started again.
        for (int time = 0; time < 2; time++)
        {
            Player.Click("Start");
            // The story is left in the middle, at its first choice, and only once that choice can
            // really be clicked.
            _desk.Engine.StepUntil(() => screen.ButtonChoices.Any(choice => TablePlayer.TakesClicks(choice.Object)));
            _desk.Engine.Step(60);
            Assert.NotNull(GameData.Act1BB);
            Player.Click(screen.ButtonBack.Object);
            Player.WaitUntil(() => !screen.IsVisible, "the story to close");
        }
        Player.Click("Back");
        _desk.Engine.Step();

        // Leaving the panel must clear the global blackboard and the current game as well, not
        // just the act's.
        Assert.Null(GameData.GlobalBB);
        Assert.Null(GameData.Current);
        Assert.Empty(_desk.Engine.Errors);
    }

    [Fact]
    public void One_button_plays_the_chosen_film_and_stops_it()
    {
        Player.Click("Play a film");
        _desk.Choose(DebugCutscenes.Instance.DebugCutsceneDropdown, "CUTSCENE_ACT2_INTRO");
        _desk.Draw("films");
        Player.Click("Play");
        _desk.Engine.StepUntil(() => Root.IsPlayingCutscene);
        // The loader is asked with the path in lower case, so the path from the model has to be
        // lowered before the comparison.
        Assert.True(Root.ABLoader.IsLoaded(
            UserCollectionManager.GetCutscene("CUTSCENE_ACT2_INTRO", true)!.GetCutsceneAssetBundlePath().ToLowerInvariant()));
        _desk.Draw("film");

        Player.Click("Stop");
        // Checked without a step in between: stopping takes effect with the press itself. Only the
        // picture may take a while to go, as the next wait allows.
        Assert.False(Root.IsPlayingCutscene || Root.ProcessStack.IsProcessing || UndoController.Instance.IsListening);
        _desk.Engine.StepUntil(() => !UIGame.Instance.Cutscene.Object.IsActive);
        Player.WaitFor("Back");
        Player.Click("Back");
        // The panel's own button is gone, so Back has closed the panel and not just the film.
        Assert.False(Player.Sees("Play"));
        Assert.Empty(_desk.Engine.Errors);
    }
}
