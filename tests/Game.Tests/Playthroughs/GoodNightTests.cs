using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What only players in a hurry meet in the last quest.</summary>
[Trait("Category", "Slow")]
public sealed class GoodNightTests
{
    private const string Quest = "ACT2_QUEST_11";

    private static UIStoryMessageDialog Story => UIGame.Instance.StoryMessageDialog;

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void The_last_lamp_is_decided_by_no_press_in_the_place_of_Continue_and_can_be_decided_again(int width, int height)
    {
        using var quest = new ShippedQuest(Quest, heroCount: 2, window: new Cell(width, height));
        quest.Table.Settle();
        GameController.Instance.QuestBB!.SetValue("HasFetchedHat", true);
        Stage.FindAll<DialogueTreeController>().Single(tree => tree.Object.Name == "lastLamp").Run();

        SettleAt(quest, "A2Q11_SHOWN_OUT");
        Vector2 place = ScreenWatch.PlaceOf(Story.ParentArrow.Object);
        for (int press = 0; press < 12; press++)
        {
            new TestPlayer(quest.Engine).ClickAt(place);
            quest.Engine.Step(120);
        }
        Assert.Null(ShippedQuest.Mark("A2Q11_Lamp").Value);

        quest.Table.Answers.AddRange(["A2Q11_LAMP_ON", "A2Q11_LAMP_OUT"]);
        SettleAt(quest, "A2Q11_SAY_IT_ON");
        quest.Table.Press(Story.ButtonBack.Object);
        SettleAt(quest, "A2Q11_SAY_IT_OUT");
        Assert.Equal("OUT", ShippedQuest.Mark("A2Q11_Lamp").Value);
    }

    [Fact]
    public void Company_comes_with_the_soup_also_when_the_last_course_is_served_before()
    {
        using var quest = new ShippedQuest(Quest, heroCount: 2, "Quest_6=WIN");
        quest.Table.Settle();
        foreach (string thing in (string[])["A2Q11_HATCH", "A2Q11_DRAVMIR"])
            quest.Table.Use(0, ((GameEntity)GameEntity.GetEntity(thing)!).Get<GameInteractable>()!);
        quest.Table.EndRound();
        int company = TablePlayer.Foes.Count();
        Assert.NotEqual(0, company);
        quest.Table.EndRound();
        Assert.Equal(company, TablePlayer.Foes.Count());
    }

    [Fact]
    public void A_hero_whom_Lisle_has_pulled_hears_what_it_costs_to_leave_before_they_move()
    {
        using var quest = new ShippedQuest(Quest, heroCount: 2);
        quest.Table.Settle();
        BlackboardSource board = GameController.Instance.QuestBB!.Source;
        SerializedEnemy lisle = GameData.Game.Enemies.Single();
        (board.GetVariable("IsStanding")!.Value, lisle.AttackLogicOverrideGUID) = (true, "");
        (lisle.ActivationId, lisle.TargetPlayerIndex) = ("ACT_LISLE_2", 1);
        quest.Table.EndRound();
        string told = OrvikLocalization.Get("A2Q11_PULLED").Replace("{0}", "Pellam");
        Assert.Single(quest.Table.Read, told);
    }

    private static void SettleAt(ShippedQuest quest, string term)
    {
        quest.Table.SettleUntil(() => Story.IsVisible && Story.TextMessage.Text == OrvikLocalization.Get(term)
            && (TablePlayer.TakesClicks(Story.ParentArrow.Object) || TablePlayer.TakesClicks(Story.ButtonChoices[0].Object)));
    }
}
