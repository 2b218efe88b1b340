/*
 * Plays STORY_QUEST_9 on a scripted table and checks what the last page of the ledger sets off:
 * the hunt by the porter, the Notice-Server's change of card, the offer at the last door. Enter
 * starts the quest with the dice fixed at 0; the tests then write Read or Clock on the quest's
 * blackboard to skip the long middle, and use the LEDGER to let the quest's own logic run. Results
 * come from the texts read at the table, the blackboard and the game's static instances. Those
 * instances are shared, so the quest is disposed at the end of a test. An answer has to be queued
 * before the step that asks for it.
 */
using System.Text.RegularExpressions;

namespace Rendmark.Game.Tests.Playthroughs;

[Trait("Category", "Slow")]
public sealed class LongTermsTests
{
    /// <summary>
    /// With dice of 0, a use of the ledger still reads one page. Read starts two short of Pages, 9
    /// of 11, so the first use shows 10 of 11 and the second reaches the end.
    /// </summary>
    [Fact]
    public void The_dullest_roll_reads_the_last_page_and_a_porter_who_came_early_bars_the_door_all_the_same()
    {
        using ShippedQuest quest = Enter();
        quest.Table.Answers.Add("Q09_WIRE_RING");
        Use(quest, "VOLUMES");
        Use(quest, "PAGES");
        Set("Read", Get<int>("Pages") - 2);
        Use(quest, "LEDGER");
        Assert.Contains("10 of 11 pages", ShownGoal);
        // Forgets the texts so far, so that the search below sees only what the last page brings.
        quest.Table.Read.Clear();
        Use(quest, "LEDGER");

        Assert.True(Get<bool>("IsWanted"));
        string signed = OrvikLocalization.Get(Get<string>("SignedName")!);
        int arrival = quest.Table.Read.FindIndex(text => text.Contains("<b>Put him on</b> <b>G3"));
        // Exactly two texts may follow the porter's arrival, in this order. The dot in the pattern
        // does not match a line break, so the sentence about the porter must stand on the very
        // next line.
        Assert.Collection(quest.Table.Read[(arrival + 1)..],
            wayOut => Assert.StartsWith("To win, use the door", wayOut),
            hunt => Assert.Matches($"^Enemies now go for <b>{signed}</b>, or .*\n.* The porter follows only", hunt));

        Assert.Empty(quest.Complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_porter_goes_for_his_attacker_or_the_hero_in_the_ledger_and_back_to_the_door_if_he_sees_nobody(bool isAttacked)
    {
        using ShippedQuest quest = Enter();
        // Those who know the usual rules of a card still have to read his.
        GameData.Game.CampaignLogEntries.Add(new SerializedCampaignLogEntry("STORY_QUEST_1", LogEntryType.Quest));
        quest.Table.EndRound();
        quest.Table.Answers.Add("Q09_WIRE_RING");
        Use(quest, "VOLUMES");
        Use(quest, "PAGES");
        Set("Read", Get<int>("Pages") - 1);
        Use(quest, "LEDGER");
        // In other quests, this card of the Notice-Server sends those who act after him for his own target.
        TablePlayer.Foes.Single(foe => foe.Model!.Type == EnemyTypes.Harbinger).ActivationId = "ACT_HARBINGER_1";
        // Signed is an index into the active players, not a name or an id.
        int wanted = Get<int>("Signed");
        if (isAttacked)
        {
            // Picks a hero other than the one in the ledger, so that the two reasons to hunt can
            // be told apart: with two heroes, 0 becomes 1 and 1 becomes 0.
            wanted = (wanted + 1) % GameData.Game.ActivePlayerCount;
            quest.Table.Attack(wanted, TablePlayer.Foes.Where(foe => foe.GUID == Get<string>("Porter")));
        }

        List<string> targets = [];
        UIEnemyActivationDialog card = UIGame.Instance.EnemyActivationDialog;
        // The target is read while the card is on the screen, so this has to be in place before
        // the round ends. The text of the card tells the porter's from those of other enemies.
        quest.Table.Looking = () =>
        {
            if (card.IsVisible && card.Order.TextReach.Text.Contains(OrvikLocalization.Get("Q09_PORTER_NAME_OTHERWISE")))
                targets.Add(card.TextTarget.Text);
        };
        quest.Table.EndRound();
        string name = OrvikLocalization.Get(GameData.Game.ActivePlayers.ElementAt(wanted).Model!.KeyName);
        Assert.Equal($"{name} (if in sight)", Assert.Single(targets));
        Assert.Contains(GameData.Game.MessageCache.GetRounds().Values.SelectMany(round => round),
            entry => Regex.IsMatch(entry.GetResolvedDisplayMessage(), $"Porter.* goes for <b>{name}</b>: "));
        Assert.Empty(quest.Complaints);
    }

    /// <summary>
    /// The warning is the server's HasTactic flag, set by hand before the last page is read.
    /// Reading it must clear the flag and change the card in both cases, but the text about it
    /// appears only if there was a warning to take back.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_notice_server_who_has_given_warning_takes_it_back_once_the_last_name_is_out(bool hasWarned)
    {
        using ShippedQuest quest = Enter();
        quest.Table.EndRound();
        quest.Table.Answers.Add("Q09_WIRE_RING");
        Use(quest, "VOLUMES");
        Use(quest, "PAGES");
        Set("Read", Get<int>("Pages") - 1);
        SerializedEnemy server = TablePlayer.Foes.Single(foe => foe.Model!.Type == EnemyTypes.Harbinger);
        (server.ActivationId, server.HasTactic) = ("ACT_HARBINGER_1", hasWarned);
        Use(quest, "LEDGER");

        Assert.Equal(("ACT_HARBINGER_2", false), (server.ActivationId, server.HasTactic));
        Assert.Equal(hasWarned ? 1 : 0, quest.Table.Read.Count(text => text.Contains("That name is out already")));
        Assert.Empty(quest.Complaints);
    }

    [Fact]
    public void An_attack_on_another_enemy_reminds_of_the_porters_card_until_he_plays_the_next()
    {
        using ShippedQuest quest = Enter();
        quest.Table.Answers.Add("Q09_WIRE_HOLD");
        Use(quest, "VOLUMES");
        Use(quest, "PAGES");
        Set("Read", Get<int>("Pages") - 1);
        Use(quest, "LEDGER");
        // Porter and guard are both of type Centurion, so only the GUID on the blackboard tells
        // which one is the porter.
        SerializedEnemy porter = TablePlayer.Foes.Single(foe => foe.GUID == Get<string>("Porter"));
        SerializedEnemy guard = TablePlayer.Foes.Single(foe => foe != porter && foe.Model!.Type == EnemyTypes.Centurion);
        Assert.Equal(("", ""), (ReadReminder(guard), ReadReminder(porter)));

        // Only the guard's card is set here; the porter plays the one that the quest gave him, and
        // that one brings the reminder. It shows for an attack on the guard, not on the porter
        // himself.
        guard.ActivationId = "ACT_CENTURION_1";
        quest.Table.EndRound();
        Assert.Equal($"Porter {porter.ColorChip} beside it? <b>1 die fewer.</b>", ReadReminder(guard));
        Assert.Equal("", ReadReminder(porter));

        porter.ActivationId = guard.ActivationId = "ACT_CENTURION_1";
        quest.Table.EndRound();
        Assert.Equal("", ReadReminder(guard));
        Assert.Empty(quest.Complaints);

        // Loads the attack dialog for the first hero and reads its note on neighbours. No attack
        // is made, so it can be asked repeatedly within a round.
        static string ReadReminder(SerializedEnemy target)
        {
            SerializedPlayer hero = GameData.Game.ActivePlayers[0];
            UIHeroAttackDialog dialog = UIGame.Instance.HeroAttackDialog;
            dialog.LoadCombatants(hero, target, hero.EquippedWeapon, new BlackboardSource());
            return dialog.TextNeighbours.Text;
        }
    }

    /// <summary>
    /// The clock goes from 6 to 7 when the round ends. KEEP leaves it there with the pay at 80, and
    /// the next round's end is the last. THROW costs 40 and puts the clock back to 6, so the quest
    /// lasts one round more.
    /// </summary>
    [Theory]
    [InlineData(true, "Q09_HOLD_THROW", 6, 40)]
    [InlineData(true, "Q09_HOLD_KEEP", 7, 80)]
    [InlineData(false, "Q09_HOLD_THROW", 6, 40)]
    public void Who_has_the_last_page_can_buy_one_round_at_the_clerks_last_door(bool hasReadBefore, string answer, int doors, int pay)
    {
        using ShippedQuest quest = Enter();
        quest.Table.Answers.AddRange(["Q09_WIRE_RING", answer]);
        Use(quest, "VOLUMES");
        Use(quest, "PAGES");
        Set("Read", Get<int>("Pages") - 1);
        Set("Clock", 6);
        if (hasReadBefore) Use(quest, "LEDGER");
        quest.Table.EndRound();
        // Without the last page, the end of the round only tells of the offer; the question itself
        // comes when the ledger is finished afterwards.
        Assert.Equal(!hasReadBefore, quest.Table.Read.Any(text => text.EndsWith("hold him up, at a price.")));
        if (!hasReadBefore) Use(quest, "LEDGER");
        // An empty list proves that the question at the door has been asked by now, in either
        // order.
        Assert.Empty(quest.Table.Answers);
        Assert.Equal((doors, pay), (QuestClock.Count, Get<int>("Pay")));

        quest.Table.EndRound();
        Assert.Equal(answer == "Q09_HOLD_KEEP", TablePlayer.IsOver);
        if (!TablePlayer.IsOver) quest.Table.EndRound();
        Assert.True(TablePlayer.IsOver);
        Assert.Empty(quest.Complaints);
    }

    /// <summary>It has no name for the porter, who then hunts like everybody else.</summary>
    [Fact]
    public void A_game_saved_before_the_lamp_announced_its_way_goes_on_and_tells_it()
    {
        using ShippedQuest quest = Enter();
        quest.Table.Answers.Add("Q09_WIRE_RING");
        Use(quest, "VOLUMES");
        quest.Table.EndRound();
        quest.Table.EndRound();
        // Removing these variables before saving makes the save look like an older one. After the
        // reload, Pay has to be back at 80 and the goal has to name a route.
        foreach (string name in (string[])["Route", "Porter", "Pay"]) GameController.Instance.QuestBB!.Source.RemoveVariable(name);
        quest.Save();
        quest.Reload();

        Assert.Equal(80, Get<int>("Pay"));
        Use(quest, "PAGES");
        Assert.Contains(OrvikLocalization.Get("Q09_ROUTE_3"), ShownGoal);
        Set("Read", Get<int>("Pages") - 1);
        Use(quest, "LEDGER");
        Assert.DoesNotContain(quest.Table.Read, text => text.Contains("<b>Put him on</b>"));
        quest.Table.EndRound();
        // An empty override means that no enemy was given a special target.
        Assert.All(TablePlayer.Foes, foe => Assert.Equal("", foe.TempTargetOverride));
        Assert.Empty(quest.Complaints);
    }

    private static string ShownGoal => UIGame.Instance.Objective.Object.FindBelow<RichLabel>()!.Text;

    /// <summary>Nobody there ever rolls a 4, 5 or 6.</summary>
    private static ShippedQuest Enter()
    {
        var quest = new ShippedQuest("STORY_QUEST_9", given: "Q1_Odo=CARRIED");
        // The way has to be set before the table settles, and the caller has to dispose of the
        // quest that it gets.
        quest.Table.Follow(new Way("", Dice: 0));
        quest.Table.Settle();
        return quest;
    }

    private static void Use(ShippedQuest quest, string thing) => quest.Table.Use(0, $"Q09_{thing}");

    private static T? Get<T>(string name) => GameController.Instance.QuestBB!.GetValue<T>(name);

    private static void Set(string name, object value) => GameController.Instance.QuestBB!.SetValue(name, value);
}
