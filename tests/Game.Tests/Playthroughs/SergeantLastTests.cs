/*
 * Plays the tenth quest against the sergeant and checks what attacking or felling him changes. Two
 * tests let a ScriptedParty walk the route Quickest to the end; the third fights by hand and
 * compares the quest clock before and after a round.
 */
namespace Rendmark.Game.Tests.Playthroughs;

[Trait("Category", "Slow")]
public sealed class SergeantLastTests
{
    /// <summary>
    /// The leading "&amp;" parts the heroes before their first errand, so each walks from their own
    /// start. A thing with "*" is used again until it is no longer active on the board.
    /// </summary>
    private static readonly Way Quickest = new("& Q10_CLAY Q10_BELL1* Q10_LEAK1* Q10_BELL2* Q10_LEAK2* Q10_BELL3* Q10_LEAK3* Q10_BELL4*",
        "Q10_SAY_WORK Q10_SAY_HOME Q10_SAY_BOOKED");

    /// <summary>Both parties are as quick as can be, and no enemy hinders them.</summary>
    [Theory]
    [InlineData(true, "WIN")]
    [InlineData(false, "LOSE")]
    public void The_dam_holds_only_for_those_who_keep_the_sergeant_busy(bool isBusy, string outcome)
    {
        using var quest = new ShippedQuest("STORY_QUEST_10", heroCount: 3);
        // A Chooses that returns null stops all attacks, both the one at the start of a round and
        // those with spare actions. Otherwise the second of the three heroes spends one action a
        // round on attacking.
        Way way = isBusy ? Quickest : Quickest with { Chooses = (_, _) => null };
        quest.Table.Follow(way);
        quest.Table.Settle();
        new ScriptedParty(quest.Table, way).PlayToEnd();
        Assert.Equal(outcome, ShippedQuest.Mark("Quest_10").Value);
    }

    [Fact]
    public void Once_he_is_beaten_Berrit_finds_only_his_armour()
    {
        using var quest = new ShippedQuest("STORY_QUEST_10", heroCount: 4);
        quest.Table.Follow(Quickest);
        quest.Table.Settle();
        var party = new ScriptedParty(quest.Table, Quickest);
        for (int round = 1; round < 5; round++) party.PlayRound();
        // After four rounds he is left with 1 health, so that the party's next wound fells him
        // before the quest is over.
        Sergeant.Health = 1;
        party.PlayToEnd();
        Assert.Contains(OrvikLocalization.Get("Q10_LAST_BEATEN"), quest.Table.Read);
        Assert.DoesNotContain(OrvikLocalization.Get("Q10_LAST_ASKS"), quest.Table.Read);
    }

    /// <summary>Felling him spares nobody the fight for the last bells.</summary>
    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 1)]
    public void His_whistle_is_blown_on_while_a_Late_Hand_stands(bool standsOne, int strain)
    {
        using var quest = new ShippedQuest("STORY_QUEST_10", heroCount: 2);
        quest.Table.Settle();
        quest.Table.EndRound();
        // The array is filled before anybody falls, because felling changes Foes and the Sergeant
        // property throws once he is gone. With standsOne he alone is felled, and the clock then
        // moves by 4 instead of 1.
        foreach (SerializedEnemy foe in TablePlayer.Foes.Where(foe => foe == Sergeant || !standsOne).ToArray())
        {
            foe.Health = 1;
            while (TablePlayer.Foes.Contains(foe)) quest.Table.Attack(0, [foe]);
        }
        int before = QuestClock.Count;
        quest.Table.EndRound();
        Assert.Equal(before + strain, QuestClock.Count);
        Assert.Equal(standsOne, quest.Table.Read.Exists(text => text.Contains(OrvikLocalization.Get("Q10_HEIR_1"))));
        Assert.Empty(quest.Complaints);
    }

    private static SerializedEnemy Sergeant => TablePlayer.Foes.Single(foe => foe.Model!.Id == "ENEMY_VILLAIN_LAST");
}
