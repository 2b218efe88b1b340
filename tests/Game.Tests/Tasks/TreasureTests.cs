/*
 * Gives treasures through dialogue trees and checks what the party owns, also after going back.
 * TaskStage supplies the quest and its game, Give runs a tree and steps the engine, and
 * QuestPlayer answers messages or steps back.
 */
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Tasks;

/// <summary>What treasures give, and that Back takes it away.</summary>
public sealed class TreasureTests : IDisposable
{
    private readonly TaskStage _stage = new();
    private readonly QuestPlayer _players;

    public TreasureTests()
    {
        // Treasures look up their loot figures on the global blackboard, so these values must be
        // there before a test gives anything.
        GlobalBlackboard board = Stage.Create("@Global").Add<GlobalBlackboard>();
        board.SetValue("LootTarget", 0);
        board.SetValue("Loot_Small", 5);
        _players = new QuestPlayer(_stage.Quest);
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("""isGoldEnabled="true" explicitGold="12" """, 12, 0)]
    [InlineData("""isItemEnabled="true" explicitGold="12" """, 17, 0)]      // there is no item to give
    [InlineData("""isConsumablesEnabled="true" explicitGold="0" """, 0, 1)]
    public void A_party_gains_what_there_is_or_gold_instead(string treasure, int gold, int consumables)
    {
        // Leaves no item to hand out, so the second row ends with 17 gold instead of the explicit
        // 12.
        _stage.Game.AvailableItemIds.Clear();
        Give($"<GiveTreasure {treasure}><ConsumablePairs><ConsumablePair/></ConsumablePairs></GiveTreasure>");
        _players.AnswerAll();
        Assert.Equal((gold, consumables), (_stage.Game.Gold, _stage.Game.QuestConsumables.Count));
    }

    [Fact]
    public void The_same_find_comes_again_after_a_step_back()
    {
        Give("""
            <MessageNode key="Listen."/>
            <GiveTreasure isLootEnabled="true"><LootEntries><LootEntry rewardPoints="7"/></LootEntries></GiveTreasure>
            """);
        _players.Answer();
        string found = Found();
        Assert.NotEqual("", found);
        _players.Back();
        Assert.Equal("", Found());
        _players.Answer();
        // The materials must be the same as before the step back, so Back has to rewind whatever
        // chose them as well as the inventory.
        Assert.Equal(found, Found());

        string Found() => string.Join(' ', _stage.Game.CraftingMaterials.Select(material => $"{material.Qty} {material.Id}"));
    }

    [Fact]
    public void What_comes_between_takes_a_treasure_back_until_it_is_told_again()
    {
        Give("""<GiveTreasure isGoldEnabled="true" explicitGold="12"/>""");
        Assert.Equal(12, _stage.Game.Gold);
        // A second tree puts its message in between. While that is open the gold is back at 0, and
        // answering it has the treasure told again, which restores the 12 without adding them
        // twice.
        QuestStage.ReadTree("<MessageNode key='Wait!'/>").Run();
        Assert.Equal(("Wait!", 0), (_players.Question, _stage.Game.Gold));
        _players.AnswerAll();
        Assert.Equal(12, _stage.Game.Gold);
    }

    private void Give(string steps)
    {
        QuestStage.ReadTree(steps).Run(null);
        _stage.Quest.Campaign.Engine.Step(3);
    }
}
