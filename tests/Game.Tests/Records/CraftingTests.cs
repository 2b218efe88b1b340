/*
 * Checks how recipes turn materials and plain items into better ones. xUnit builds the class anew
 * for each test case, so each starts with its own TestCampaign and disposes of it afterwards. A
 * test first fills the bags of the game, then asks a SerializedRecipe what it can make or lets it
 * craft, and reads the outcome from the same game.
 */
namespace Rendmark.Game.Tests.Records;

public sealed class CraftingTests : IDisposable
{
    private readonly TestCampaign _campaign = new();

    private SerializedGame Game => _campaign.Game;

    public void Dispose() => _campaign.Dispose();

    private static SerializedRecipe Recipe(string id) => new(UserCollectionManager.GetRecipe(id, true)!);

    [Theory]
    [InlineData("R_DRAUGHT", new[] { 5 }, 0, 2)]
    [InlineData("R_DRAUGHT", new[] { 1, 4 }, 0, 0)]     // the smaller heap sets the limit
    [InlineData("R_DRAUGHT", new int[0], 0, 0)]
    [InlineData("R_HAMMER", new[] { 10 }, 5, 1)]        // only one hammer head to make better
    [InlineData("R_HAMMER", new[] { 10 }, 0, 0)]
    public void Materials_and_the_plain_item_limit_how_much_can_be_made(string recipe, int[] fur, int bone, int times)
    {
        // Each number becomes a heap of its own. A draught takes 2 FUR, so 5 give 5 / 2 = 2
        // draughts, while a heap of 1 beside one of 4 gives 1 / 2 = 0.
        Game.CraftingMaterials.AddRange(fur.Select(qty => TestCampaign.Material("FUR", qty)));
        if (bone > 0) Game.CraftingMaterials.Add(TestCampaign.Material("BONE", bone));
        Assert.Equal(times, Recipe(recipe).CanCraftQty);
    }

    [Fact]
    public void A_better_part_goes_into_the_weapon_that_had_the_plain_one()
    {
        Game.CraftingMaterials.AddRange([TestCampaign.Material("FUR", 2), TestCampaign.Material("BONE", 3)]);
        SerializedRecipe recipe = Recipe("R_HAMMER");
        recipe.CraftItem();

        SerializedPlayer ostra = Game.AllPlayers[0];
        Assert.Equal("HAMMER_A_1_UPGRADED", ostra.EquippedWeapons[0].PartAId);
        // The default build keeps naming the plain part; only the equipped weapon follows the
        // craft.
        Assert.Equal("HAMMER_A_1", ostra.DefaultWeaponsBuild[0].PartAId);
        Assert.Equal((null, 1), (Game.GetItem("HAMMER_A_1"), recipe.AmountInInventory));
        // The 2 FUR are used up and their heap is gone, not left at 0. One of the 3 BONE was
        // spent.
        SerializedCraftingMaterial left = Assert.Single(Game.CraftingMaterials);
        Assert.Equal(("BONE", 2), (left.Id, left.Qty));

        recipe.CraftItem();
        Assert.Equal((0, 1), (recipe.CanCraftQty, recipe.AmountInInventory));
        Assert.Equal(["Item with id 'R_HAMMER' is already crafted."], _campaign.Complaints);
    }

    [Fact]
    public void A_better_trinket_stays_with_its_wearer()
    {
        Game.ItemInventory.Add(TestCampaign.Item("ROOT"));
        Game.AllPlayers[1].EquippedTrinketId = "ROOT";
        Recipe("R_ROOT").CraftItem();
        Assert.Equal("ROOT_PLUS", Game.AllPlayers[1].EquippedTrinketId);
    }
}
