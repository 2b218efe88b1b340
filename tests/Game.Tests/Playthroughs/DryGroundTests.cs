namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What the porter of Kelmarr takes for a Forkman.</summary>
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
        foreach (SerializedEnemy enemy in game.Enemies) enemy.Tier = 2;
        (int forkmen, int materials) = (game.Enemies.Count, CountMaterials());
        quest.Table.Habits.Add("A2Q01_ORDER_GOLD");
        var desk = ((GameEntity)GameEntity.GetEntity("A2Q01_DESK")!).Get<GameInteractable>()!;

        game.Gold = 39;
        quest.Table.Use(0, desk);
        Assert.Equal((39, forkmen), (game.Gold, game.Enemies.Count));
        Assert.Empty(game.SavedActionIcons);

        game.Gold = 41;
        quest.Table.Use(0, desk);
        Assert.Equal((1, forkmen - 1, materials), (game.Gold, game.Enemies.Count, CountMaterials()));
        Assert.Empty(quest.Complaints);
    }

    private static int CountMaterials() => GameData.Game.CraftingMaterials.Sum(material => material.Qty);
}
