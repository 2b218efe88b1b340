/*
 * Drives the feats dialog, the hero cards and the campaign log through the real interface of a
 * running quest. The constructor settles the table, then a test changes the game's state directly,
 * opens a screen with the helpers of the base class and compares labels and state with what it
 * expects. State must be set before the screen is opened, since the tests read what the screen
 * shows from then on. After the test the base class fails it for complaints that IsExpected does
 * not let through.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Feats, the heroes' cards and the campaign log, opened from the menus of a quest.</summary>
[Trait("Category", "Slow")]
public sealed class PartyScreenTests : PartyStage
{
    /// <summary>
    /// Used twice: as a log entry that must not be listed, and as the text by which IsExpected
    /// knows the complaint about it.
    /// </summary>
    private const string Unowned = "QUEST_OF_ANOTHER_BOX";

    /// <summary>
    /// Runs after the base constructor, so quest and player exist. xUnit makes a new instance for
    /// each test and each row of data, so changes to the game do not carry over.
    /// </summary>
    public PartyScreenTests() => Quest.Table.Settle();

    /// <summary>
    /// Looked up at each use, so it gives the new id once a feat is replaced. Single throws unless
    /// exactly one feat in progress is hers.
    /// </summary>
    private static string TessalysFeat => Game.FeatProgresses.Single(feat => feat.RealFeatId.StartsWith("FEAT_TESSALY")).RealFeatId;

    private static string[] Cards => TextsOf<UIXPCardMiniView>(card => card.TextName!);

    [Fact]
    public void A_claimed_feat_gives_its_card_and_the_next_can_be_replaced()
    {
        Complete("FEAT_TESSALY_01");
        Game.FeatRerollsRemaining = 1;
        OpenFromPartyMenu("Feats");
        Assert.Equal(["Tessaly", "Pellam", "Meruvel", "Quillon"], Hub.Object.FindAllBelow<UIFeatMiniView>()
            .Select(row => row.TextHeroName.Text));

        // The rule takes the pointer for its links, and lies on the row that claims.
        Player.Click(Hub.Object.FindAllBelow<UIFeatMiniView>().First().TextRewardRule.Object);
        Rest();
        // Escape must not dismiss the choice of the next feat: the click on "First feat" needs it
        // to be still there.
        Player.Press(Key.Escape);
        Click("First feat");
        string first = TessalysFeat;
        Assert.Equal(["SKILL_TESSALY_1"], Game.UnlockedSkills);
        Assert.Equal(["FEAT_TESSALY_01"], Game.QuestSummary.CompletedFeatsInQuest);

        Click("Replace");
        Player.Press(Key.Escape);
        Rest();
        // Escape in place of "Confirm" leaves both the feat and the one replacement as they were.
        Assert.Equal((first, 1), (TessalysFeat, Game.FeatRerollsRemaining));

        Click("Replace", "Confirm", "First feat");
        Assert.NotEqual(first, TessalysFeat);
        // The confirmed replacement takes the remaining count from 1 to 0 and the total from 0 to
        // 1, and no new feat is left pending. With none remaining, "Replace" must go as well.
        Assert.Equal((0, 1, 0), (Game.FeatRerollsRemaining, Game.TotalFeatsRerolled, Game.PendingNewFeatIds.Count));
        Assert.False(Player.Sees("Replace"));
    }

    [Fact]
    public void Keys_alone_claim_a_feat_choose_the_next_and_leave()
    {
        Complete("FEAT_TESSALY_01");
        foreach (string control in (string[])["SubmenuPartyButton", "Feats", "Claim", "Second feat"])
        {
            Player.WaitFor(control);
            // The name may belong to a label inside the button, so the search goes up to the
            // button, which is what Tab can select.
            Submit(ScreenWatch.Find(control)!.FindAbove<Button>()!.Object);
        }
        Player.Press(Key.Escape);
        Rest();
        Assert.Equal(["SKILL_TESSALY_1"], Game.UnlockedSkills);
        Assert.NotEqual("FEAT_TESSALY_01", TessalysFeat);
        Assert.False(Hub.FeatsDialog.IsVisible);
    }

    [Fact]
    public void A_second_press_neither_gives_twice_nor_chooses()
    {
        // The first entry has to be Tessaly's. Were it another hero's, two of hers would be in
        // progress and TessalysFeat would throw.
        Game.FeatProgresses.RemoveAt(0);
        Game.FeatProgresses.Add(new SerializedFeatProgress("FEAT_TESSALY_02", 0));
        Complete("FEAT_TESSALY_02");
        OpenFromPartyMenu("Feats");
        Button claim = ScreenWatch.Find("Claim")!.FindAbove<Button>()!;
        // No frame is stepped between the two clicks and the direct call of the handler, so all
        // three arrive before the dialog can come to rest. One recipe and an unchanged feat show
        // that only the first press counted.
        claim.Click();
        claim.Click();
        Hub.FeatsDialog.DialogSelectNewFeat.OnNewFeat1Selected();
        Assert.Equal(["RECIPE_WEAPON_PART_B_SWORD_1"], Game.DiscoveredRecipes.Select(recipe => recipe.Id));
        Assert.Equal("FEAT_TESSALY_02", TessalysFeat);
    }

    [Theory]
    [InlineData("", "UI_CARD_FOR_XP_FIRST")]
    [InlineData("COMPANION_PELLAM_1", null)]
    [InlineData("COMPANION_TESSALY_1", "UI_CARD_OVER_LIMIT")]
    public void A_new_card_says_what_XP_is_for_and_when_the_hero_has_no_room(string owned, string? remark)
    {
        if (owned != "") Game.UnlockedCompanions.Add(owned);
        Complete("FEAT_TESSALY_01");
        OpenFromPartyMenu("Feats");
        Click("Claim");
        string told = Hub.FeatsDialog.DialogSelectNewFeat.RewardDescription.Text;
        // Checks both ways: the expected remark must be there and the other must not. For
        // COMPANION_PELLAM_1 the remark is null, so neither term equals it and both must be
        // absent.
        foreach (string term in (string[])["UI_CARD_FOR_XP_FIRST", "UI_CARD_OVER_LIMIT"])
            Assert.Equal(term == remark, told.Contains(OrvikLocalization.Format(term, UIHeroXPCardDialog.Allowance)));
    }

    [Fact]
    public void A_feat_that_is_done_says_that_its_reward_still_waits()
    {
        Complete("FEAT_TESSALY_01");
        OpenFromPartyMenu("Feats");
        Submit(Hub.FeatsDialog.TabCompleted.Object);
        Assert.EndsWith("Not claimed yet.", Assert.Single(TextsOf<UIFeatMiniView>(row => row.TextFeatReward)));
    }

    [Fact]
    public void Completed_feats_are_filtered_by_hero_and_a_last_feat_leads_back()
    {
        // Pellam's feat is moved by hand from those in progress to those completed, so it counts
        // as done without a claim, while Tessaly's still has to be claimed.
        Game.FeatProgresses.RemoveAll(feat => feat.RealFeatId == "FEAT_PELLAM_01");
        Game.RealCompletedFeats.Add("FEAT_PELLAM_01");
        Complete("FEAT_TESSALY_01");
        // With no feat pending there is no next one to choose, so the claim offers "Continue" and
        // her feat leaves the list without a successor.
        Game.PendingNewFeatIds.Clear();
        OpenFromPartyMenu("Feats");
        Click("Claim", "Continue");
        Assert.DoesNotContain(Game.FeatProgresses, feat => feat.RealFeatId == "FEAT_TESSALY_01");

        Submit(Hub.FeatsDialog.TabCompleted.Object);
        Assert.Equal(["8/8", "3/3"], TextsOf<UIFeatMiniView>(row => row.TextRatio));
        // Choosing the first hero narrows the two completed rows, 8/8 and 3/3, to the single 3/3.
        Submit(Hub.FeatsDialog.HeroMiniViews[0].Object);
        Assert.Equal(["3/3"], TextsOf<UIFeatMiniView>(row => row.TextRatio));
        Assert.False(Player.Sees("Claim"));
    }

    [Fact]
    public void A_legend_is_listed_once_and_not_as_locked_when_its_other_side_is_earned()
    {
        // Only side B is unlocked, yet the one card names both sides. It must therefore appear
        // among the earned cards and be missing from those still to come.
        Game.UnlockedLegends.Add("LEGEND_TESSALY_1B");
        Game.UnlockedSkills.Add("SKILL_TESSALY_1");
        OpenFromPartyMenu("Skills");
        Assert.Equal(["Shout Across Water", "Long Tow / Short Rope"], Cards);
        Assert.False(Hub.HeroDialog.HeroMiniViews[4].Object.IsActive);

        Click("Show what is still to come");
        Assert.Equal(["Second Anchor", "Bosun, a goose"], Cards);
        // Nothing was unlocked for the second hero, so her or his legend does appear here, again
        // as one card for both sides.
        Submit(Hub.HeroDialog.HeroMiniViews[1].Object);
        Assert.Equal(["Footnote", "Strike Through", "In Full / In Brief", "The Office Owl"], Cards);
    }

    [Fact]
    public void Every_card_has_its_rule_and_says_whom_it_guards()
    {
        IEnumerable<XPCardModel> cards = UserCollectionManager.GetHeroes(true).SelectMany(hero => (XPCardModel[])
        [
            .. UserCollectionManager.GetSkills(hero, true), .. UserCollectionManager.GetLegends(hero, true),
            .. UserCollectionManager.GetCompanions(hero, true),
        ]);
        Assert.All(cards, card =>
        {
            Assert.True(OrvikLocalization.Exists(card.RuleKey), card.RuleKey);
            // The rule's text and the Guards value must agree in both directions: a card that
            // guards somebody without saying so fails, and so does one that says so but guards
            // nobody. The search is case-sensitive.
            bool speaksOfGuard = OrvikLocalization.Get(card.RuleKey).Contains("guard di", StringComparison.Ordinal);
            Assert.True(speaksOfGuard == (card.Guards != GuardedHeroes.Nobody), $"{card.Id} guards {card.Guards}");
        });
    }

    [Fact]
    public void The_campaign_log_tells_how_each_quest_of_the_act_ended()
    {
        // Of these five entries three may be listed: the unowned quest and the one of the second
        // act must be left out.
        foreach (string id in (string[])["STORY_QUEST_1", Unowned, "ACT2_QUEST_1", "STORY_QUEST_4_S", "SIDE_QUEST_1"])
            Game.CampaignLogEntries.Add(new SerializedCampaignLogEntry(id, LogEntryType.Quest));
        foreach ((string name, string value) in ShippedQuest.ReadMarks("Quest_1=LOSE, Q1_Odo=BROKEN, Quest_4=WIN, Quest_S1=WIN"))
            GameData.Act1BB!.GetVariable(name)!.Value = value;
        OpenFromOptions("Campaign log");

        // Oldest first. The marks set above choose the ending, so LOSE for Quest_1 leads to
        // STORY_QUEST_1_LOST. The log is first expected newest first, hence the Reverse.
        string[] story = [.. ((string[])["STORY_QUEST_1_LOST", "STORY_QUEST_4_S_WON", "SIDE_QUEST_1_WON"]).Select(OrvikLocalization.Get)];
        Assert.Equal(story.Reverse(), ReadLog());
        Assert.Equal(["STORY_QUEST_1_BROKEN_LOG"],
            Hub.Object.FindAllBelow<UICampaignLogAdditionalEntry>().Select(line => line.TextAdditionalEntry.Term));
        Assert.False(Player.Sees("Act II"));
        // IsExpected only permits the complaint at the end of the test; this line demands that it
        // was really made.
        Assert.Contains(Quest.Complaints, IsExpected);

        // Once the finale of the second act counts as completed, the same three entries of the
        // first act must read oldest first.
        Game.CompletedDestinationIds.Add(DataConstants.ACT_2_QUEST_FINALE_ID);
        Hub.CampaignLog.SyncTo(Game.CampaignLogEntries, Act.ActI);
        Assert.Equal(story, ReadLog());
    }

    private IEnumerable<string> ReadLog() => Hub.Object.FindAllBelow<UICampaignLogEntry>().Select(row => row.TextSummary.Text);

    protected override bool IsExpected(string complaint) => complaint.Contains(Unowned);
}
