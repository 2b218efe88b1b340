/*
 * Checks that the decisions at the end of quests are not made by accident, can be taken back, and
 * leave only what the last answer brings. The tests start an ending, either by running its
 * dialogue tree or by calling EndQuest, and put the answers to give into Table.Answers in order.
 * SettleAt then plays on to a named page, from which Back is pressed to reach the question again.
 * The results are read from the marks of the campaign, the gold or the texts that were read.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What quests ask and tell at their very end.</summary>
[Trait("Category", "Slow")]
public sealed class LastDecisionTests
{
    private static readonly Decision
        Sallow = new(DataConstants.ACT_1_QUEST_FINALE_ID, "lastQuestion", "Q14_Sallow", "Q14_NINTH", "Q14_CHOICE_COME", "Q14_COMING",
            "Q14_CHOICE_STAY", "Q14_STAYING", "STAYED"),
        Lamp = new("ACT2_QUEST_11", "lastLamp", "A2Q11_Lamp", "A2Q11_SHOWN_OUT", "A2Q11_LAMP_ON", "A2Q11_SAY_IT_ON",
            "A2Q11_LAMP_OUT", "A2Q11_SAY_IT_OUT", "OUT");

    private static UIStoryMessageDialog Story => UIGame.Instance.StoryMessageDialog;

    /// <summary>
    /// Each decision is tried in a wide and a tall window, since the places of the buttons, which
    /// matter here, can differ between them. The cases carry the quest's id, by which the test
    /// finds the decision.
    /// </summary>
    public static TheoryData<string, int, int> Cases => new()
    {
        { Sallow.Quest, 1280, 720 },
        { Sallow.Quest, 720, 1280 },
        { Lamp.Quest, 1280, 720 },
        { Lamp.Quest, 720, 1280 },
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void It_is_made_by_no_press_in_the_place_of_Continue_and_can_be_made_again(string id, int width, int height)
    {
        Decision decision = id == Sallow.Quest ? Sallow : Lamp;
        using var quest = new ShippedQuest(id, heroCount: 2, window: new Cell(width, height));
        quest.Table.Settle();
        if (decision == Lamp) GameController.Instance.QuestBB!.SetValue("HasFetchedHat", true);
        Stage.FindAll<DialogueTreeController>().Single(tree => tree.Object.Name == decision.Tree).Run();

        SettleAt(quest, decision.PageBefore);
        Vector2 place = ScreenWatch.PlaceOf(Story.ParentArrow.Object);
        // Presses on where Continue was, often enough to get past the last page to the question.
        // There a choice lying in the same place would be taken unread; the mark must still be
        // null.
        for (int press = 0; press < 12; press++)
        {
            new TestPlayer(quest.Engine).ClickAt(place);
            quest.Engine.Step(120);
        }
        Assert.Null(ShippedQuest.Mark(decision.Mark).Value);

        // Given only now, so that the presses above met the question without any answer prepared.
        // The first is used before Back and the second after it.
        quest.Table.Answers.AddRange([decision.FirstAnswer, decision.SecondAnswer]);
        SettleAt(quest, decision.FirstPage);
        quest.Table.Press(Story.ButtonBack.Object);
        SettleAt(quest, decision.SecondPage);
        Assert.Equal(decision.Value, ShippedQuest.Mark(decision.Mark).Value);
    }

    [Theory]
    [InlineData("STORY_QUEST_5", "Q05_CHOICE_STILL", "Q05_STILL", "Q05_CHOICE_TURNING", "Q5_Mill=TURNING")]
    [InlineData("STORY_QUEST_11", "Q11_CHOICE_POUR", "Q11_POURED", "Q11_CHOICE_KEEP", "Ilvaine's Spirit=True, Tide=0")]
    [InlineData("ACT2_QUEST_7", "A2Q07_CHOICE_BURN", "A2Q07_BURNT", "A2Q07_CHOICE_BUY", "A2Q7_Fields=BOUGHT, Rebel Faction Reputation=1")]
    public void The_page_after_a_decision_leads_back_to_it(string id, string first, string page, string second, string leaves)
    {
        using var quest = new ShippedQuest(id, heroCount: 2);
        quest.Table.Settle();
        GameController.Instance.EndQuest(isVictory: true);
        quest.Table.Answers.AddRange([first, second]);
        SettleAt(quest, page);
        quest.Table.Press(Story.ButtonBack.Object);
        quest.Table.SettleUntil(() => TablePlayer.IsOver);
        // Both answers have been used up, so the question was really asked twice.
        Assert.Empty(quest.Table.Answers);
        // The values are compared as text, so True or 1 in the case's list matches a mark that
        // holds a bool or a number.
        foreach ((string name, string value) in ShippedQuest.ReadMarks(leaves)) Assert.Equal(value, $"{ShippedQuest.Mark(name).Value}");
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void Who_goes_back_from_a_reward_keeps_nothing_of_it()
    {
        using var quest = new ShippedQuest("STORY_QUEST_12", heroCount: 2);
        quest.Table.Settle();
        int gold = GameData.Game.Gold;
        GameController.Instance.EndQuest(isVictory: true);
        quest.Table.Answers.AddRange(["Q12_CHOICE_NOTHING", "Q12_CHOICE_STONES"]);
        UIMessageViewer message = UIGame.Instance.MessageDialog;
        quest.Table.SettleUntil(() => message.IsVisible && TablePlayer.TakesClicks(message.ButtonBack.Object));
        // The first reward has been paid by the time its message can be left. Going back must take
        // these 30 away: the end expects 80 above the start, not 110.
        Assert.Equal(gold + 30, GameData.Game.Gold);
        // Two steps back are needed, first from the reward to the page before it and then from
        // that page to the question.
        quest.Table.Press(message.ButtonBack.Object);
        SettleAt(quest, "Q12_NOTHING");
        quest.Table.Press(Story.ButtonBack.Object);
        quest.Table.SettleUntil(() => TablePlayer.IsOver);
        Assert.Equal(gold + 80, GameData.Game.Gold);
        Assert.Equal("RUNESTONES", ShippedQuest.Mark("Q12_SentToEyrie").Value);
        Assert.Empty(quest.Complaints);
    }

    /// <summary>
    /// The last part completes the term: DORRIN with 0 reads Q14_FAREWELL_DORRIN, and with 1
    /// Q14_FAREWELL_DORRIN_CANDID.
    /// </summary>
    [Theory]
    [InlineData("DORRIN", 0, "")]
    [InlineData("DORRIN", 1, "_CANDID")]
    [InlineData("MERUVEL", 1, "_CURIOSITY")]
    [InlineData("OSTRA", 1, "_FAIRNESS")]
    [InlineData("PELLAM", 1, "_WONDER")]
    [InlineData("QUILLON", 1, "_MIRTH")]
    [InlineData("TESSALY", 1, "_DARING")]
    public void A_hero_takes_leave_as_the_virtues_have_grown(string hero, int secondVirtue, string farewell)
    {
        using var quest = new ShippedQuest(Sallow.Quest);
        quest.Table.Settle();
        // Leaves the named hero alone in play, so that the farewell found in the texts depends on
        // this hero's virtue.
        GameData.Game.ClearActivePlayers();
        GameData.Game.AddActivePlayer($"HERO_{hero}", 0);
        GameData.Game.ActivePlayers[0].VirtueTwoValue = secondVirtue;
        GameController.Instance.EndQuest(isVictory: true);
        quest.Table.SettleUntil(() => TablePlayer.IsOver);
        Assert.Contains(OrvikLocalization.Get($"Q14_FAREWELL_{hero}{farewell}"), quest.Table.Read);
        Assert.Empty(quest.Complaints);
    }

    private static void SettleAt(ShippedQuest quest, string term)
    {
        // The right text is not enough, as a page may show it before it can be pressed. Either the
        // arrow or, on a page that asks, the first choice must take clicks.
        quest.Table.SettleUntil(() => Story.IsVisible && Story.TextMessage.Text == OrvikLocalization.Get(term)
            && (TablePlayer.TakesClicks(Story.ParentArrow.Object) || TablePlayer.TakesClicks(Story.ButtonChoices[0].Object)));
    }

    /// <param name="Tree">The script that asks.</param>
    /// <param name="Mark">What the campaign remembers it by.</param>
    /// <param name="Value">What the second answer leaves there.</param>
    private sealed record Decision(string Quest, string Tree, string Mark, string PageBefore, string FirstAnswer, string FirstPage,
        string SecondAnswer, string SecondPage, string Value);
}
