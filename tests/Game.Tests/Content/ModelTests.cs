/*
 * Checks small calculations of single models: selling prices, the tier that spawn points buy, the
 * pack of a cutscene and the material drawn from loot. Two tests touch shared state: one sets the
 * static tier costs before it asks, the other saves and restores the state of
 * RandomGenerator.Rules.
 */
namespace Rendmark.Game.Tests.Content;

public sealed class ModelTests
{
    /// <summary>
    /// The value 6 tells the rounding apart: 4.5 becomes 4, where rounding halves up would give 5.
    /// </summary>
    [Theory]
    [InlineData(10, 8)]  // 7.5
    [InlineData(6, 4)]   // 4.5
    [InlineData(7, 5)]   // 5.25
    public void Items_sell_for_three_quarters_rounded_to_even(int value, int price)
    {
        ItemModel item = new ArmorModel { Value = value };
        Assert.Equal((price, value), (item.GetValue(sellValue: true), item.GetValue(sellValue: false)));
    }

    /// <summary>
    /// The tiers cost 1, 2 and 4. So 3 points reach tier 2, 10 points are held back by the maximum
    /// of 2, 0 points buy nothing and give -1, and 99 points end at the highest tier the enemy has.
    /// </summary>
    [Theory]
    [InlineData(3, 3, 2)]
    [InlineData(10, 2, 2)]
    [InlineData(0, 3, -1)]
    [InlineData(99, 9, 3)]
    public void Spawn_points_buy_the_highest_tier_they_can(int points, int maxTier, int bought)
    {
        EnemyTierCostModel.Instance = TestContent.Read<EnemyTierCostModel>("<EnemyTierCostModel tierCosts='1, 2, 4'/>");
        // The tiers are out of order on purpose: the results mustn't depend on how they are
        // written.
        var enemy = new EnemyModel { Tiers = [new() { Tier = 3 }, new() { Tier = 1 }, new() { Tier = 2 }] };
        Assert.Equal(bought, enemy.GetHighestTier(points, maxTier));
        Assert.Equal((1, 3), (enemy.MinTier, enemy.MaxTier));
    }

    /// <summary>
    /// A variant becomes a folder of its own, a shared video leads to the common one, and Variant_D
    /// gives an empty path.
    /// </summary>
    [Theory]
    [InlineData("ActI", "Intro", false, "qelm/cutscenes/box_01/Intro")]
    [InlineData("ActII", "Ending_Variant_B", false, "qelm/cutscenes/box_02/Ending/Variant_B")]
    [InlineData("ActIII", "Fall_Variant_A", true, "qelm/cutscenes/box_03/Fall/Shared_Resources")]
    [InlineData("ActII", "Fall_Variant_D", false, "")]
    public void Cutscenes_know_their_pack(string act, string name, bool isShared, string pack)
    {
        CutsceneModel cutscene = TestContent.Read<CutsceneModel>(
            $"<CutsceneModel name='{name}' act='{act}' isSharedVideo='{isShared}'/>");
        Assert.Equal(pack, cutscene.GetCutsceneAssetBundlePath());
    }

    [Fact]
    public void Loot_gives_the_one_material_it_has_and_draws_between_two()
    {
        var one = new CraftingMaterialModel();
        var two = new CraftingMaterialModel();
        var loot = new LootModel { CommonMat1 = one, CommonMat2 = two, UncommonMat2 = two };

        RandomState before = RandomGenerator.Rules.State;
        Assert.Same(two, loot.GetRandomCraftingMaterial(isCommon: false, int.MaxValue));
        // With a single material to choose from, no random number may be used up, or later draws
        // would shift.
        Assert.Equal(before, RandomGenerator.Rules.State);

        CraftingMaterialModel drawn = loot.GetRandomCraftingMaterial(isCommon: true, int.MaxValue)!;
        // Going back to the saved state repeats the draw: 0 must have meant the first material.
        RandomGenerator.Rules.State = before;
        Assert.Same(RandomGenerator.Rules.Int(0, 2) == 0 ? one : two, drawn);
    }
}
