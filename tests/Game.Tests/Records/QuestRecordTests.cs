/*
 * Tests the counters that run along with a quest: played time, items gained, weapon classes used
 * and who attacked whom. The records are filled by calls in the order in which a game would make
 * them, and the expected totals follow from that order. Some of the attack records last for the
 * quest and others only for the round, which EndOfRoundClear ends.
 */
namespace Rendmark.Game.Tests.Records;

/// <summary>What is counted while a quest is played.</summary>
public sealed class QuestRecordTests : IDisposable
{
    private readonly TestCampaign _campaign = new();

    public void Dispose() => _campaign.Dispose();

    [Fact]
    public void Time_is_counted_once_however_often_the_game_is_saved()
    {
        SerializedGame game = _campaign.Game;
        game.StoryData.SetSlotStarted();
        game.QuestSummary.SetQuestTime();
        // The quest may already have some time on it here, so the check below measures only what
        // is added after this point.
        float before = game.QuestSummary.QuestTotalTime;
        // 60 steps make one second of game time. The three saves that follow happen at the same
        // moment, so only the first has anything to add.
        _campaign.Engine.Step(60);
        for (int i = 0; i < 3; i++)
        {
            game.StoryData.SetTotalPlayedTime();
            game.QuestSummary.SetQuestTime();
        }
        Assert.Equal(1, game.StoryData.TotalSlotTime, 0.01f);
        Assert.Equal(1, game.QuestSummary.QuestTotalTime - before, 0.01f);
    }

    [Fact]
    public void Items_are_counted_once_each()
    {
        SerializedQuestSummary summary = _campaign.Game.QuestSummary;
        summary.AddToObtainedItems("FUR", 2);
        summary.AddToObtainedItems("FUR", 3);
        summary.AddToObtainedItems("BONE", 1);
        summary.RemoveFromObtainedItems("FUR", 4);
        // The ids and amounts are two lists that go together by position: FUR has 2 + 3 - 4 = 1
        // and BONE has 1.
        Assert.Equal([1, 1], summary.ObtainedTreasureQty);
        summary.RemoveFromObtainedItems("FUR", 1);
        // An amount that reaches 0 takes its entry out of both lists, so one more removal finds no
        // FUR and complains.
        Assert.Equal(["BONE"], summary.ObtainedTreasureIDs);
        summary.RemoveFromObtainedItems("FUR", 1);
        Assert.Equal(["Trying to remove item id (FUR) not received during the current quest"], _campaign.Complaints);
    }

    [Theory]
    [InlineData(WeaponClasses.Bow, 9, 1, 0)]
    [InlineData(WeaponClasses.Rune, 2, 0, 1)]
    [InlineData(WeaponClasses.Rune, 4, 0, 0)]       // there is no fifth hero
    public void Runes_are_counted_by_hero_and_other_weapons_by_class(WeaponClasses weapon, int hero, int core, int unique)
    {
        var summary = new SerializedQuestSummary();
        summary.AddToWeaponClassUsed(weapon, hero);
        // Summing tells only which of the two lists was counted up, not at which place. For a bow
        // the hero's number plays no part, so 9 does no harm; for a rune it must be from 0 to 3,
        // or nothing is counted.
        Assert.Equal((core, unique), (summary.CoreWeaponClassUsage.Sum(), summary.UniqueWeaponClassUsage.Sum()));
    }

    [Fact]
    public void Feats_know_who_attacked_what_with_what()
    {
        SerializedFeatsData feats = _campaign.Game.FeatsData;
        // Nobody is in the party yet, and for an empty party the answer is yes.
        Assert.True(feats.AllHeroesAttackedThisRound());
        _campaign.Game.AddActivePlayer("HERO_OSTRA", 0);
        _campaign.Game.AddActivePlayer("HERO_PELLAM", 1);
        feats.AddEnemyAttackedByHero("HERO_OSTRA", "HAMMER", "wolf");
        Assert.True(feats.WasEnemyAttackedByThisHeroOnly("HERO_OSTRA", "wolf"));
        Assert.False(feats.WasAnotherEnemyAttackedByHeroThisRound("HERO_OSTRA", "wolf"));
        // This asks two things: that the others have all attacked and that Pellam has not. It
        // turns false below as soon as Pellam attacks too.
        Assert.True(feats.AllHeroesButThisHeroAttackedThisRound("HERO_PELLAM"));

        feats.AddEnemyAttackedByHero("HERO_OSTRA", "HAMMER", "wolf");
        feats.AddEnemyAttackedByHero("HERO_OSTRA", "HAMMER", "fox");
        feats.AddEnemyAttackedByHero("HERO_OSTRA", "CROSSBOW", "owl");
        feats.AddEnemyAttackedByHero("HERO_PELLAM", "WAND", "wolf");
        Assert.Equal(2, feats.GetAmountOfTimeEnemyAttackedWithWeapon("HERO_OSTRA", "HAMMER", "wolf"));
        // Different enemies are counted, so the two blows at the wolf and the one at the fox make
        // 2.
        Assert.Equal(2, feats.GetAmountOfDifferentEnemyAttackedWithWeapon("HERO_OSTRA", "HAMMER"));
        Assert.True(feats.WasAnotherEnemyAttackedByHeroWithWeaponThisRound("HERO_OSTRA", "HAMMER", "wolf"));
        // The owl is the only enemy hit with the crossbow; what the hammer hit does not count
        // here.
        Assert.False(feats.WasAnotherEnemyAttackedByHeroWithWeaponThisRound("HERO_OSTRA", "CROSSBOW", "owl"));
        Assert.False(feats.WasEnemyAttackedByThisHeroOnly("HERO_OSTRA", "wolf"));
        Assert.False(feats.AllHeroesButThisHeroAttackedThisRound("HERO_PELLAM"));
        Assert.True(feats.AllHeroesAttackedThisRound());

        feats.EndOfRoundClear();
        // The end of the round clears what was noted for the round, while the record of who
        // attacked which enemy stays.
        Assert.Equal((true, false), (feats.WasEnemyAttackedByHero("HERO_PELLAM", "wolf"), feats.WasEnemyAttackedThisRound("wolf")));
    }
}
