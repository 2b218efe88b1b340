/*
 * Runs the shop on the shipped goods: what it offers, what it charges, and what a saved game keeps
 * of it. A new ShopController draws its stock at once, and RotateStock draws again from the game's
 * present state. Tests therefore set the extra slots and the game's lists first, then create the
 * shop or rotate it, and compare FeaturedItems, Materials and Gold.
 */
using Orvik.Qelm.WorldMap;
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Records;

namespace Rendmark.Game.Tests.WorldMap;

/// <summary>The shop with the goods of the campaign that the game ships.</summary>
public sealed class ShopTests : IDisposable
{
    /// <summary>
    /// Loaded once for the class, as the tests share the products; the campaign built from them is
    /// new for each test.
    /// </summary>
    private static readonly DatabaseModel Database = ShippedDatabase.Load();

    private readonly TestCampaign _campaign = new(Database.Products);

    private SerializedGame Game => _campaign.Game;

    public void Dispose() => _campaign.Dispose();

    /// <summary>
    /// The offer has two places plus the extra ones: 3 gives 5, and -1 leaves 1, which is the
    /// recipe.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(3, 5)]
    [InlineData(-1, 1)]
    public void One_recipe_is_always_on_offer_and_more_goods_as_the_story_allows(int extra, int count)
    {
        SetExtraSlots(extra);
        var shop = new ShopController();
        Assert.Equal(count, shop.FeaturedItems.Count);
        Assert.IsType<RecipeModel>(shop.FeaturedItems.GetAt(0).Key);
        Assert.All(shop.FeaturedItems.Values, qty => Assert.Equal(1, qty));

        ILookup<CraftingMaterialType, int> materials = shop.Materials.ToLookup(entry => entry.Key.MaterialType, entry => entry.Value);
        Assert.Equal([10, 10, 10, 10], materials[CraftingMaterialType.Base]);
        Assert.Equal(4, materials[CraftingMaterialType.Essence].Count(qty => qty is >= 2 and <= 5));
        Assert.Empty(_campaign.Complaints);
    }

    [Fact]
    public void A_better_item_is_offered_only_to_those_who_have_the_plain_one()
    {
        SetExtraSlots(0);
        // An upgrade whose plain form the party has not found, so that it must be held back at
        // first.
        WeaponPartsModel better = UserCollectionManager.GetWeaponParts(true)
            .First(part => part.IsUpgrade && Game.GetDiscoveredItem(part.BaseItemId) == null);
        (Game.AvailableRecipeIds, Game.AvailableItemIds) = ([], [better.Id, "ITEM_OF_A_LOST_BOX"]);
        var shop = new ShopController();
        // Both ids drop out: the upgrade for want of its plain item, the other because no product
        // knows it. The shop stays empty and complains instead of failing.
        Assert.Empty(shop.FeaturedItems);
        Assert.Contains("No available recipes to spawn in the shop.", _campaign.Complaints);
        Assert.Contains("No available recipes or items to spawn in the shop.", _campaign.Complaints);

        // Now the plain item is there, and the same list of ids yields the upgrade.
        Game.ItemInventory.Add(TestCampaign.Item(better.BaseItemId));
        shop.RotateStock();
        Assert.Equal([better], shop.FeaturedItems.Keys);
    }

    [Fact]
    public void Nothing_is_offered_for_a_hero_who_has_not_joined_yet()
    {
        // A wide offer, so that goods for Ostra have room to appear while she is with the party.
        SetExtraSlots(99);
        var shop = new ShopController();
        foreach (bool isAway in (bool[])[false, true])
        {
            Game.UnavailableHeroes = isAway ? ["HERO_OSTRA"] : [];
            shop.RotateStock();
            // Goes both ways: her goods must be there when she is present and gone when she is
            // away.
            Assert.NotEqual(isAway, shop.FeaturedItems.Keys.Any(IsForOstra));
        }

        static bool IsForOstra(ItemModel item) => ItemTexts.ProductOf(item).GetHero() == HeroEnum.Ostra;
    }

    [Fact]
    public void Each_recipe_that_the_party_has_or_can_buy_finds_its_materials_in_the_shop()
    {
        SetExtraSlots(0);
        // The party owns no materials, so the shop alone has to cover each cost.
        Game.CraftingMaterials = [];
        var shop = new ShopController();
        foreach (RecipeModel recipe in UserCollectionManager.GetRecipes(true).Where(recipe => recipe.Ingredients.Length > 0))
        {
            Game.DiscoveredRecipes = [new SerializedRecipe(recipe)];
            shop.RotateStock();
            // A material that the shop lacks counts as 0, and a cost of at least 1 then fails the
            // check.
            Assert.All(recipe.Ingredients.Concat(shop.FeaturedItems.Keys.OfType<RecipeModel>().SelectMany(offer => offer.Ingredients)),
                cost => Assert.InRange(cost.Qty, 1, shop.Materials.GetValueOrDefault(cost.Material!)));
        }
    }

    [Fact]
    public void What_was_bought_stays_sold_out_in_the_saved_game()
    {
        SetExtraSlots(3);
        Game.Gold = 100;
        var shop = new ShopController();
        // The cast holds because the first place on offer is a recipe.
        var recipe = (RecipeModel)shop.FeaturedItems.GetAt(0).Key;
        shop.SelectedItem = recipe;
        shop.PurchaseSelectedItem(1);
        Assert.Equal((100 - recipe.Value, 0), (Game.Gold, shop.GetSelectedItemQty()));
        Assert.NotNull(Game.GetDiscoveredRecipe(recipe));
        Assert.DoesNotContain(recipe.Id, Game.AvailableRecipeIds);

        shop.SaveShopData();
        // An entry for an unknown item at the front must be skipped without shifting or losing the
        // ones after it.
        Game.ShopData.Insert(0, new SerializedShopItem("ITEM_OF_A_LOST_BOX", 1));
        var later = new ShopController();
        later.LoadShopData();
        Assert.Equal(shop.FeaturedItems, later.FeaturedItems);
        Assert.Equal(shop.Materials, later.Materials);

        // With nothing saved, loading draws a fresh stock of 2 + 3 goods.
        Game.ShopData = [];
        later.LoadShopData();
        Assert.Equal(5, later.FeaturedItems.Count);
    }

    [Fact]
    public void Consumables_reach_the_party_however_often_it_buys()
    {
        ConsumableModel draught = UserCollectionManager.GetConsumables(true).First();
        Game.ItemInventory.Add(new SerializedItem(draught));
        var shop = new ShopController { SelectedItem = draught };
        shop.PurchaseSelectedItem(1);
        shop.PurchaseSelectedItem(2);
        // Purchases of 1 and 2 are stacked into one entry of 3; the draught put into the inventory
        // is not counted in.
        Assert.Equal((draught.Id, 3), (Assert.Single(Game.QuestConsumables).Id, Game.QuestConsumables[0].Qty));
    }

    [Fact]
    public void The_party_can_buy_back_at_the_full_price_what_it_sold()
    {
        CraftingMaterialModel essence = UserCollectionManager.GetCraftingMaterial("MAT_LAST_WORD", true)!;
        Game.CraftingMaterials = [new SerializedCraftingMaterial(essence, 3)];
        Game.Gold = 0;
        var shop = new ShopController { SelectedItem = essence, MaterialSelling = (essence, 3) };
        // Starts the shop without this material, so its stock afterwards is exactly what the party
        // sold.
        shop.Materials.Remove(essence);
        shop.SellSelectedMaterial(1);
        // One piece sells for 6, and all three bring 18.
        Assert.Equal((2, 6, 1), (Game.GetCraftingMaterialAmount(essence), Game.Gold, shop.GetSelectedItemQty()));
        shop.SellSelectedMaterial(2);
        Assert.Equal((18, 3), (Game.Gold, shop.GetSelectedItemQty()));
        // The entry goes away with the last piece and does not stay behind with an amount of 0.
        Assert.Empty(Game.CraftingMaterials);

        shop.PurchaseSelectedItem(2);
        // Buying costs 8 apiece against 6 for selling: 18 - 2 * 8 leaves 2 gold, and one piece
        // stays in the shop.
        Assert.Equal((2, 2, 1), (Game.GetCraftingMaterialAmount(essence), Game.Gold, shop.GetSelectedItemQty()));
    }

    /// <summary>
    /// Puts the number on the global blackboard, which is found by its name. Call it before
    /// creating the shop, whose first stock already depends on it.
    /// </summary>
    private static void SetExtraSlots(int count)
    {
        var board = new GlobalBlackboard();
        board.Source.Name = DataConstants.BB_GLOBAL;
        Stage.Create("global").Add(board);
        board.SetValue("ShopExtraSlots", count);
    }
}
