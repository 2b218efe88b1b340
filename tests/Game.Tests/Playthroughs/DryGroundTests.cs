/*
 * Sends heroes to the desk and the hoist of ACT2_QUEST_1 and checks what bribes, papers and
 * challenges do. Tests set blackboard variables such as IsWicketShut, Papers or Needed to reach a
 * situation directly, and Habits name the answers that the table gives when a message offers them.
 * What counts afterwards is the gold, the enemies left, the papers and the help text in the
 * message box. The two tests about challenges share BeginToTalk as their start.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What the porter of Kelmarr takes for a Forkman, and what helps to talk him round.</summary>
[Trait("Category", "Slow")]
public sealed class DryGroundTests
{
    [Fact]
    public void A_forkman_goes_home_with_his_things_for_20_gold_a_tier_and_stays_for_less()
    {
        using var quest = new ShippedQuest("ACT2_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        quest.Table.EndRound();
        GameController.Instance.QuestBB!.Source.GetVariable("IsWicketShut")!.Value = true;
        SerializedGame game = GameData.Game;
        // Tier 2 makes the price 2 × 20 = 40 gold. So 39 is one too few and changes nothing, while
        // 41 pays and leaves 1.
        foreach (SerializedEnemy enemy in game.Enemies) enemy.Tier = 2;
        (int forkmen, int materials) = (game.Enemies.Count, CountMaterials());
        quest.Table.Habits.Add("A2Q01_ORDER_GOLD");
        GameInteractable desk = TablePlayer.Thing("A2Q01_DESK");

        game.Gold = 39;
        quest.Table.Use(0, desk);
        Assert.Equal((39, forkmen), (game.Gold, game.Enemies.Count));
        // A bribe that fails for want of gold must not cost the hero an action.
        Assert.Empty(game.SavedActionIcons);

        game.Gold = 41;
        quest.Table.Use(0, desk);
        // The count of materials stays the same: a forkman who is paid to go leaves no loot,
        // unlike a defeated one.
        Assert.Equal((1, forkmen - 1, materials), (game.Gold, game.Enemies.Count, CountMaterials()));
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void Players_may_keep_a_second_paper_and_the_only_forkman_goes_without_being_chosen()
    {
        using var quest = new ShippedQuest("ACT2_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        quest.Table.EndRound();
        BlackboardSource board = GameController.Instance.QuestBB!.Source;
        (board.GetVariable("IsWicketShut")!.Value, board.GetVariable("Papers")!.Value) = (true, 3);
        // The answers pay with a paper, keep the remaining ones and decline the bribe, so that
        // papers alone decide the outcome.
        quest.Table.Habits.AddRange(["A2Q01_ORDER_PAPER", "A2Q01_MORE_KEEP", "A2Q01_BRIBE_NOT"]);
        GameInteractable desk = TablePlayer.Thing("A2Q01_DESK");
        string choose = OrvikLocalization.Get("A2Q01_WHOM_ELSE");

        (int Forkmen, int Papers, bool HasChosen) Visit(int hero)
        {
            // Forgets what earlier visits read, so that the question whom to send counts for this
            // visit alone.
            quest.Table.Read.Clear();
            quest.Table.Use(hero, desk);
            return (GameData.Game.Enemies.Count, (int)board.GetVariable("Papers")!.Value!,
                quest.Table.Read.Any(text => text.Contains(choose)));
        }

        Assert.Equal(2, GameData.Game.Enemies.Count);
        // Starts from two forkmen and three papers. The first visit asks whom to send and leaves 1
        // and 2; the second has one man left, asks nothing and leaves 0 and 1; the third finds
        // nobody and spends no paper.
        Assert.Equal((1, 2, true), Visit(0));
        Assert.Equal((0, 1, false), Visit(0));
        Assert.Equal((0, 1, false), Visit(1));
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void A_challenge_says_who_rolls_and_what_that_hero_brings_along_for_it()
    {
        using ShippedQuest quest = BeginToTalk();
        // The companion and the trinket give Pellam something of his own to be listed, which
        // Tessaly's help must not mention.
        GameData.Game.UnlockedCompanions.Add("COMPANION_PELLAM_1");
        GameData.Game.GetPlayer("HERO_PELLAM", activeOnly: true)!.EquippedTrinketId = "TRINKET5_ID_PLUS";
        GameInteractable desk = TablePlayer.Thing("A2Q01_DESK");
        UIMessageViewer box = UIGame.Instance.MessageDialog;

        string[] help = Array.ConvertAll(["HERO_TESSALY", "HERO_PELLAM"], hero =>
        {
            string told = "";
            // The help is visible only while the box is open, and Use returns after that. So the
            // text is caught while the table is looking, and the last one seen is kept.
            quest.Table.Looking = () =>
            {
                if (box.IsVisible && box.TextHelp.Object.IsActive) told = box.TextHelp.Text;
            };
            quest.Table.Use(GameData.Game.GetPlayer(hero, activeOnly: true)!.Index, desk);
            return told;
        });
        // Whoever rolls may drink what the party has.
        Assert.Equal("<b>Tessaly</b> rolls.\n<b>Your cards:</b> Thimble of Plum", help[0]);
        Assert.StartsWith("<b>Pellam</b> rolls.", help[1]);
        Assert.Contains("The Office Owl", help[1]);
        Assert.Contains("adds 0 to 3", help[1]);
    }

    [Fact]
    public void What_was_used_up_for_a_challenge_is_offered_no_more_even_after_Back()
    {
        const string Question = "Mark as used up: Thimble of Plum", Undo = "Used up: Thimble of Plum. Take back?";
        const string Rolls = "<b>Tessaly</b> rolls.", WithCard = Rolls + "\n<b>Your cards:</b> Thimble of Plum";
        using ShippedQuest quest = BeginToTalk();
        UIMessageViewer box = UIGame.Instance.MessageDialog;
        // Waits for the Back button as well, since the controls can be there before the box takes
        // clicks.
        void GoToRoll() =>
            quest.Table.SettleUntil(() => box.ParentChallengeControls.IsActive && TablePlayer.TakesClicks(box.ButtonBack.Object));

        quest.Table.BeginToUse(GameData.Game.GetPlayer("HERO_TESSALY", activeOnly: true)!.Index, TablePlayer.Thing("A2Q01_DESK"));
        GoToRoll();
        // The same button switches to and fro: used up takes the card out of the help, taking back
        // returns it. The third press leaves it used up, which is the state that Back must not
        // undo.
        foreach ((string press, string help) in new[] { (Question, Rolls), (Undo, WithCard), (Question, Rolls) })
        {
            quest.Table.Press(press);
            Assert.Equal(help, box.TextHelp.Text);
        }
        quest.Table.Press(box.ButtonBack.Object);
        // The old controls must be gone first, or GoToRoll would be content with them and the test
        // would look at the box before Back took effect.
        quest.Engine.StepUntil(() => !box.ParentChallengeControls.IsActive);
        GoToRoll();
        // The card is missing from the help, and the offer to use it up can't be found on the
        // screen either.
        Assert.Equal((Rolls, null), (box.TextHelp.Text, ScreenWatch.Find(Question)));
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void The_last_thirty_over_the_wall_win_the_quest()
    {
        using var quest = new ShippedQuest("ACT2_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        // Makes sure that the win found below comes from the hoist and wasn't there from the
        // start.
        Assert.NotEqual("WIN", ShippedQuest.Mark("Quest_1").Value);
        // With one still waiting, a single use of the hoist finishes the job.
        GameController.Instance.QuestBB!.SetValue("Waiting", 1);
        quest.Table.Use(0, "A2Q01_HOIST");
        Assert.Equal("WIN", ShippedQuest.Mark("Quest_1").Value);
        Assert.Empty(quest.Complaints);
    }

    /// <summary>The porter listens to reason, and wants more of it than one roll can give.</summary>
    private static ShippedQuest BeginToTalk()
    {
        // No using here: the quest must go on running after the return, and the caller disposes of
        // it.
        var quest = new ShippedQuest("ACT2_QUEST_1", heroCount: 2);
        quest.Table.Settle();
        BlackboardSource board = GameController.Instance.QuestBB!.Source;
        (board.GetVariable("IsWicketShut")!.Value, board.GetVariable("Plan")!.Value) = (true, "TALK");
        board.GetVariable("Needed")!.Value = 20;
        quest.Table.Habits.Add("A2Q01_REASON");
        return quest;
    }

    /// <summary>
    /// Adds up quantities rather than entries, so one more piece of a kind that the party already
    /// has is noticed too.
    /// </summary>
    private static int CountMaterials() => GameData.Game.CraftingMaterials.Sum(material => material.Qty);
}
