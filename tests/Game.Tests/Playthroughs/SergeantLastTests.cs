namespace Rendmark.Game.Tests.Playthroughs;

[Trait("Category", "Slow")]
public sealed class SergeantLastTests
{
    private static readonly Way Quickest = new("& Q10_CLAY Q10_BELL1* Q10_LEAK1* Q10_BELL2* Q10_LEAK2* Q10_BELL3* Q10_LEAK3* Q10_BELL4*",
        "Q10_SAY_WORK Q10_SAY_HOME Q10_SAY_BOOKED");

    /// <summary>Both parties are as quick as can be, and no enemy hinders them.</summary>
    [Theory]
    [InlineData(true, "WIN")]
    [InlineData(false, "LOSE")]
    public void The_dam_holds_only_for_those_who_keep_the_sergeant_busy(bool isBusy, string outcome)
    {
        using var quest = new ShippedQuest("STORY_QUEST_10", heroCount: 3);
        Way way = isBusy ? Quickest : Quickest with { Chooses = (_, _) => null };
        quest.Table.Follow(way);
        quest.Table.Settle();
        new ScriptedParty(quest.Table, way).PlayToEnd();
        Assert.Equal(outcome, ShippedQuest.Mark("Quest_10").Value);
    }

    [Fact]
    public void Once_he_is_beaten_Berrit_finds_only_his_armour()
    {
        using var quest = new ShippedQuest("STORY_QUEST_10", heroCount: 3);
        quest.Table.Follow(Quickest);
        quest.Table.Settle();
        TablePlayer.Foes.Single(foe => foe.Model!.Id == "ENEMY_VILLAIN_LAST").Health = 1;
        new ScriptedParty(quest.Table, Quickest).PlayToEnd();
        Assert.Contains(OrvikLocalization.Get("Q10_LAST_BEATEN"), quest.Table.Read);
        Assert.DoesNotContain(OrvikLocalization.Get("Q10_LAST_ASKS"), quest.Table.Read);
    }
}
