/*
 * Plays the travel events of the second act, answer after answer, on one campaign and checks what
 * each leaves behind. The constructor brings the game to the second act and home before each test,
 * and Dispose lets it go afterwards. The first test sends the table of answers through Meet, which
 * compares gold and materials by their change but marks by their value. The second test takes one
 * of those marks, Road_Warrant, into a quest and checks that it holds the enemies back for a
 * single round.
 */
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What the party meets on the roads of the second act, and what comes of it.</summary>
public sealed class UplandRoadTests : IDisposable
{
    /// <summary>An answer, the gold and the materials that it brings, and what it leaves on the campaign's blackboards.</summary>
    private static readonly (string Answer, int Gold, int Materials, string Leaves)[] Answers =
    [
        ("1_CHOICE_1", 0, 2, "Road_Late=True"), ("1_CHOICE_2", 10, 0, "Road_Breath=4"),
        ("2_CHOICE_1", -6, 0, "Loyalist Faction Reputation=1"), ("2_CHOICE_2", -6, 0, "Rebel Faction Reputation=1"),
        ("2_CHOICE_3", 0, 0, "Road_Breath=4"),
        ("3_CHOICE_1", 20, 0, "Road_Breath=3"), ("3_CHOICE_2", -5, 0, ""),
        ("4_CHOICE_1", 0, 5, "Road_Late=True"), ("4_CHOICE_2", 0, 4, "Rebel Faction Reputation=-1"),
        ("5_CHOICE_1", 0, 3, "Road_Wounded=True"), ("5_CHOICE_2", -15, 0, "Rebel Faction Reputation=1"),
        ("6_CHOICE_1", 0, 0, "Road_Late=True"), ("6_CHOICE_2", 0, 0, "Road_Breath=4"),
        ("7_CHOICE_1", -10, 2, ""), ("7_CHOICE_2", 0, -1, "Road_Warrant=True"), ("7_CHOICE_3 ROAD_WALK_ON", 0, 0, ""),
        ("8_CHOICE_1", 0, 0, "Road_Late=True"), ("8_CHOICE_2", 0, 0, "Rebel Faction Reputation=1, Loyalist Faction Reputation=-1"),
        ("9_CHOICE_1", 0, 0, "Road_Warrant=True, Loyalist Faction Reputation=-1"), ("9_CHOICE_2", 0, 2, "Road_Late=True"),
    ];

    /// <summary>
    /// xUnit makes a new instance for each test, so tests share no campaign, while the rows of the
    /// table all run on the same one.
    /// </summary>
    private readonly ShippedMap _game = new(isWon: true);

    public UplandRoadTests()
    {
        _game.MoveToSecondAct();
        _game.GoHome();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_answer_has_its_price_and_its_gain()
    {
        Campaign.AddActivePlayer("HERO_PELLAM", 0);
        // The rows share one purse, so their order counts: from 100 it rises to 118 at its highest
        // and ends at 88, its lowest.
        Campaign.Gold = 100;
        ShippedQuest.Mark("Number of A2 Quests Played").Value = 3;
        // The prefix goes before the whole string, so "7_CHOICE_3 ROAD_WALK_ON" passes on two
        // terms, and the second keeps its own name.
        foreach ((string answer, int gold, int materials, string leaves) in Answers)
            Meet($"TRAVEL_EVENT_A2_{answer}", gold, materials, leaves);
        // An available event that no row has completed fails here, so a new event needs rows in
        // the table.
        Assert.All(Campaign.AvailableTravelEvents, met => Assert.True(met.IsCompleted));
        Assert.Equal(4, ShippedQuest.Mark("Road_Soups").Value);
        Assert.Equal((1, 1), (Campaign.ActivePlayers[0].VirtueOneValue, Campaign.ActivePlayers[0].VirtueTwoValue));
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void Forkmen_without_a_warrant_do_nothing_for_one_round()
    {
        // Set by hand here, in place of the travel answers that leave it, such as 7_CHOICE_2.
        ShippedQuest.Mark("Road_Warrant").Value = true;
        Campaign.AddActivePlayer("HERO_TESSALY", 0);
        Campaign.AddActivePlayer("HERO_PELLAM", 1);
        LevelLoader.Instance.LoadLevel(UserCollectionManager.GetQuest("ACT2_QUEST_1", true), Campaign, true, false);
        _game.EnterQuest();
        EnemyModel forkman = UserCollectionManager.GetEnemies(true).First(enemy => enemy.Type == EnemyTypes.Legionnaire);
        // At least two enemies must stand there, because the second round is expected to show two
        // cards or more.
        while (Campaign.Enemies.Count < 2)
            GameController.Instance.AddEnemy(GameController.Instance.CreateEnemy(forkman, forkman.GetEnemyTierInfo(1)!));
        int cards = 0;
        // Adds one at each call that finds the dialog visible, so a card that stays open over
        // several calls counts several times. That is why the later check takes a range and not an
        // exact number.
        _game.Table.Looking = () => cards += UIGame.Instance.EnemyActivationDialog.IsVisible ? 1 : 0;

        _game.Table.EndRound();
        // No card has come up, and the mark is used up. With it gone, the next round has to bring
        // the cards.
        Assert.Equal((0, false), (cards, ShippedQuest.Mark("Road_Warrant").Value));
        Assert.Single(_game.Table.Read, OrvikLocalization.Get("ROAD_WARRANT"));
        _game.Table.EndRound();
        Assert.InRange(cards, 2, 99);
        Assert.Empty(_game.Complaints);
    }

    private void Meet(string answer, int gold, int materials, string leaves)
    {
        // The table gives reputations as values, not as changes. Without this, the 1 from
        // 2_CHOICE_2 would still stand when 4_CHOICE_2 expects -1. Other marks carry over from row
        // to row.
        foreach (string mark in (string[])["Rebel Faction Reputation", "Loyalist Faction Reputation"]) ShippedQuest.Mark(mark).Value = 0;
        // Counts afresh at each call, so the array kept in "before" doesn't follow the campaign.
        // Materials are summed over their kinds: a row says how many come, not which.
        int[] Held() => [Campaign.Gold, Campaign.CraftingMaterials.Sum(material => material.Qty)];
        int[] before = Held();
        _game.Meet(answer);
        Assert.Equal([before[0] + gold, before[1] + materials], Held());
        // The answer stands on both sides only so that a failure names it. Values are compared as
        // text, so a bool has to read "True".
        foreach ((string name, string value) in ShippedQuest.ReadMarks(leaves))
            Assert.Equal((answer, value), (answer, $"{ShippedQuest.Mark(name).Value}"));
    }
}
