/*
 * Opens the quest summary on a running stage and reads back what the players would see: labels,
 * tiles, progress bars and the continue button. A test first changes the game or its QuestSummary,
 * then calls Open, which hands both to the dialog and lets the engine run, and only then looks at
 * Dialog. Changes made after Open are not passed on by it. The stage is built anew for each test
 * and disposed after it.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.UI;

/// <summary>The end of a quest tells what it brought, and always lets the players go on.</summary>
public sealed class QuestSummaryTests : IDisposable
{
    private const string FirstQuest = "STORY_QUEST_1";

    private readonly QuestStage _stage = new();
    private readonly TestPlayer _player;

    public QuestSummaryTests()
    {
        // The expected texts, such as "Quest won", are the English terms, so these must be
        // imported before a dialog is opened.
        ShippedHub.ImportTerms();
        _player = new TestPlayer(_stage.Campaign.Engine);
    }

    private static UIQuestSummary Dialog => UIGame.Instance.QuestSummaryDialog;

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(true, HeroHealth.MajorInjury, "Quest won")]
    [InlineData(true, HeroHealth.Defeated, "Quest lost")]
    [InlineData(false, HeroHealth.Normal, "Quest lost")]
    public void A_quest_is_won_only_when_all_heroes_stand(bool isVictory, HeroHealth health, string expected)
    {
        // One hero who is down spoils a victory, while a major injury does not; without victory
        // even healthy heroes have lost.
        _stage.Game.ActivePlayers[1].HealthState = health;
        Open(isVictory, null);
        Assert.Equal(expected, Dialog.TextCompletion.Text);
    }

    [Fact]
    public void Time_and_finds_are_listed_without_what_is_used_up()
    {
        SerializedQuestSummary summary = _stage.Game.QuestSummary;
        // 93725 seconds are 26 hours, 2 minutes and 5 seconds. The clock drops full days, so 26
        // hours show as 02.
        summary.QuestTotalTime = 90000 + 3725;
        foreach (string id in (string[])["ROOT", "DRAUGHT", "R_ROOT"]) summary.AddToObtainedItems(id, 1);
        Open(isVictory: true, null);
        Assert.Equal("02:02:05", Dialog.TextQuestTime.Text);
        Assert.Equal(3, Dialog.PoolItemsGained.Object.Children.Count(tile => tile.IsActive));
    }

    [Fact]
    public void Cards_that_feats_have_brought_are_named()
    {
        // The reward is put on the feat's model itself, because the summary holds just the feat's
        // id and the dialog has to find the card through it.
        UserCollectionManager.GetFeat("FEAT_OSTRA_1", true)!.Rewards = [TestContent.Read<SkillModel>("<SkillModel id='SKILL_MERUVEL_1'/>")];
        _stage.Game.QuestSummary.CompletedFeatsInQuest.Add("FEAT_OSTRA_1");
        Open(isVictory: true, null);
        Assert.Contains(OrvikLocalization.Get("SKILL_MERUVEL_1"), Dialog.TextHint.Text);
    }

    [Fact]
    public void Heroes_who_joined_are_named()
    {
        HeroModel hero = _stage.Game.AllPlayers[0].Model!;
        _stage.Game.QuestSummary.JoinedHeroIds.Add(hero.Id);
        // A lost quest still names them.
        Open(isVictory: false, null);
        Assert.Contains($"<b>{OrvikLocalization.Get(hero.KeyName)}</b>", Dialog.TextHint.Text);
    }

    [Theory]
    [InlineData(true, FirstQuest, true)]
    [InlineData(false, FirstQuest, false)]      // with every feat behind them
    [InlineData(true, DataConstants.ACT_2_QUEST_FINALE_ID, false)]      // after which no feat can be completed
    public void Players_can_go_on_once_the_feats_are_shown(bool hasFeats, string quest, bool isShown)
    {
        // Progress left over from the stage would show bars of its own and spoil the case without
        // feats.
        _stage.Game.FeatProgresses.Clear();
        if (hasFeats) _stage.Game.FeatProgresses.Add(new SerializedFeatProgress("FEAT_OSTRA_13", 1));
        int continued = 0;
        Open(isVictory: true, () => continued++, quest);
        Assert.Equal(isShown, Dialog.HeroProgresses.Any(bar => bar.LayoutProgressContainer.IsActive));
        _player.WaitFor("Continue");
        // The button is given time after it appears, so that the first press surely counts and the
        // direct call below is the second one.
        _stage.Campaign.Engine.Step(40);
        _player.Click("Continue");
        // The second press of a double click.
        Dialog.OnContinueButtonClicked();
        Assert.Equal(1, continued);
    }

    [Fact]
    public void The_last_quest_names_the_feats_of_all_heroes_also_of_those_who_stayed_away()
    {
        // Hero 0 is now missing from the players handed to the dialog, yet must still come first
        // in HeroDeeds.
        _stage.Game.ActivePlayers.RemoveAt(0);
        _stage.Game.RealCompletedFeats.AddRange(["FEAT_OSTRA_1", "FEAT_OSTRA_13"]);
        _stage.Game.QuestSummary.CompletedFeatsInQuest.Add("FEAT_OSTRA_13");
        Open(isVictory: true, null, DataConstants.ACT_2_QUEST_FINALE_ID);
        string[] texts = [.. Dialog.HeroDeeds[0].Object.FindAllBelow<Label>().Select(label => label.Text)];
        Assert.Equal(OrvikLocalization.Get(_stage.Game.AllPlayers[0].Model!.KeyName), texts[0]);
        // FEAT_OSTRA_13 stands in both lists but is named once, which makes two names and not
        // three.
        Assert.Equal(2, texts[1].Split(", ").Length);
    }

    [Fact]
    public void A_feat_that_was_done_makes_room_for_the_next()
    {
        _stage.Game.QuestSummary.CompletedFeatsInQuest.Add("FEAT_OSTRA_1");
        // These points are the state before the quest: 1.5 has to draw the old part of the bar at
        // half its width.
        _stage.Game.QuestSummary.StartingFeatPoints = [1.5f, 0];
        _stage.Game.FeatProgresses.Clear();
        _stage.Game.FeatProgresses.Add(new SerializedFeatProgress("FEAT_OSTRA_13", 1));
        Open(isVictory: true, null);
        UIHeroProgress bar = Dialog.HeroProgresses[0];
        Assert.Equal(0.5f, bar.PreviousProgress.Size.X / bar.ParentProgressBar.Size.X, 0.01f);

        _player.WaitFor("1/4");
        _stage.Campaign.Engine.Step(60);
        // The bar has changed over to the next feat: nothing is left of the old part, and one
        // point of four fills a quarter.
        Assert.Equal((0, 0.25f), (bar.PreviousProgress.Size.X, MathF.Round(bar.GainedProgress.Size.X / bar.ParentProgressBar.Size.X, 2)));
    }

    /// <summary>
    /// A line that ends in a full stop is followed by a space, also when a closing tag comes after
    /// the stop. Other ends, even a question mark, get a dot between the lines.
    /// </summary>
    [Theory]
    [InlineData("Rounds left: 1\nCracks 4 of 4", "Rounds left: 1 · Cracks 4 of 4")]
    [InlineData("Pay the golem.\nCracks 4 of 4", "Pay the golem. Cracks 4 of 4")]
    [InlineData("<b>One chime lies.</b>\n<b>A6</b>?\nDusk 3 of 8", "<b>One chime lies.</b> <b>A6</b>? · Dusk 3 of 8")]
    public void A_goal_of_several_lines_reads_as_one(string goal, string line) => Assert.Equal(line, UIQuestSummary.OnOneLine(goal));

    /// <summary>
    /// Shows the dialog before filling it, then runs 30 frames so that the tests read a settled
    /// state.
    /// </summary>
    private void Open(bool isVictory, Action? next, string quest = FirstQuest)
    {
        Dialog.Show();
        Dialog.SyncTo(_stage.Game.ActivePlayers, _stage.Game.QuestSummary, quest, isVictory, next);
        _stage.Campaign.Engine.Step(30);
    }
}
