/*
 * Plays the shop through the campaign to prove that there is enough to buy and make, and that
 * things turn up when they should. Stretches gives the order of acts and experience; Reach puts
 * the game into one of them, Offers draws a new stock, and Buy takes one thing out of it.
 * BuyAndMake joins these into one visit for a pair of heroes. The tests share the stage's current
 * game, so purchases and the move to the second act last until another game is set.
 */
using Orvik.Qelm.WorldMap;
using static Rendmark.Game.Tests.Goods.GoodsStage;

namespace Rendmark.Game.Tests.Goods;

/// <summary>The shop of the shipped campaign has something to want from the first quest to the last.</summary>
public sealed class SupplyTests : IDisposable
{
    /// <summary>So many returns to the city, with what experience.</summary>
    private static readonly (Act Act, int XP, int Visits)[] Stretches =
        [(Act.ActI, 1, 10), (Act.ActI, 3, 4), (Act.ActI, 4, 2), (Act.ActII, 4, 10)];

    private readonly GoodsStage _stage = new();

    public SupplyTests()
    {
        // The stage is built before this body runs, so the products and the global blackboard are
        // there to be changed.
        UserCollectionManager.SetIsOwnedWithContent(SecondBox, true);
        // The shop then shows all that it could draw.
        GameData.GlobalBB!.SetValue("ShopExtraSlots", 1000);
    }

    private static ProductModel SecondBox => UserCollectionManager.GetProduct("PRODUCT_ACT_2", false)!;

    private static ShopController Shop => WorldMapSceneController.Instance.ShopController!;

    private static SerializedGame Game => GameData.Game;

    public void Dispose() => _stage.Dispose();

    /// <summary>A larger party has all that one of its pairs has, and no more gold.</summary>
    [Fact]
    public void Any_two_heroes_can_buy_one_new_thing_and_make_another_after_every_quest()
    {
        // NONE is no hero who could be in a pair. In IsOfUse it marks the things that suit
        // everybody.
        HeroEnum[] heroes = [.. Enum.GetValues<HeroEnum>().Except([HeroEnum.NONE])];
        // The second hero must rank above the first, so each pair comes up once and nobody is
        // paired with himself. Four heroes, for example, would give 6 pairs.
        foreach (HeroEnum first in heroes)
            foreach (HeroEnum second in heroes.Where(hero => hero > first))
            {
                // Each pair starts a game of its own, or the things bought by one pair would be
                // gone for the next.
                var game = new SerializedGame(DataConstants.ACT_1_CAMPAIGN_ID);
                game.Initialize();
                GameData.Instance.SetData(game, isLoading: false);
                // Both have joined.
                game.UnavailableHeroes.Clear();
                // Materials are given in plenty for the 26 visits of 10, 4, 2 and 10, so that a
                // shortage of them can't be what stops the making.
                Give(UserCollectionManager.GetCraftingMaterials(true).Select(material => $"{material.Id}*500"));
                foreach ((Act act, int xp, int visits) in Stretches)
                {
                    Reach(act, xp);
                    for (int visit = 1; visit <= visits; visit++) BuyAndMake([first, second], $"visit {visit} with {xp} XP in {act}");
                }
            }
    }

    [Theory]
    [InlineData("ARMOR_OILSKIN", Act.ActI, 1)]
    [InlineData("TRINKET18_ID", Act.ActI, 1)]
    [InlineData("TRINKET23_ID", Act.ActI, 3)]
    [InlineData("RECIPE_WEAPON_PART_A_SWORD_0_UPGRADED", Act.ActI, 3)]
    [InlineData("ARMOR_CAPE", Act.ActI, 3)]
    [InlineData("ARMOR_BREASTPLATE", Act.ActI, 4)]
    [InlineData("WEAPON_PART_A_LIGHTNING_STRIKE", Act.ActI, 4)]
    [InlineData("WEAPON_PART_A_SPEAR_2", Act.ActII, 4)]
    [InlineData("RECIPE_WEAPON_PART_C_SPEAR_5", Act.ActII, 4)]
    public void A_thing_comes_into_the_shop_in_its_time(string id, Act firstAct, int firstXP)
    {
        foreach ((Act act, int xp, _) in Stretches)
        {
            Reach(act, xp);
            // Being offered too early fails just as being absent later does. With 3 XP in the
            // first act as its start, the cape must be away at 1 XP and there in the other three
            // stretches. The comparison relies on the first act ranking below the second.
            Assert.Equal(act >= firstAct && xp >= firstXP, Offers().Contains(Item(id)));
        }
    }

    [Fact]
    public void A_rune_from_the_shop_is_a_whole_weapon()
    {
        Reach(Act.ActI, 4);
        // Single throws unless exactly one rune is on offer.
        Buy(Offers().Single(item => item is WeaponPartsModel { Class: WeaponClasses.Rune }));
        Assert.Equal("WEAPON_RUNE_LIGHTNING_STRIKE", Assert.Single(Game.GetOwnedRuneWeapons()).Id);
    }

    [Fact]
    public void What_the_second_box_brought_leaves_the_shop_with_it()
    {
        Reach(Act.ActII, 4);
        UserCollectionManager.SetIsOwnedWithContent(SecondBox, false);
        // Offers draws the stock again, so what was on show before the box was taken away does not
        // count.
        Assert.Equal([Act.ActI], Offers().Select(item => item.Act).Distinct());
    }

    private static void Reach(Act act, int xp)
    {
        // Entering the second act starts its campaign within the same game. Nothing here leads
        // back, so the stretches must be gone through in order.
        if (act == Act.ActII) Game.CampaignInitialization(UserCollectionManager.GetCampaign(DataConstants.ACT_2_CAMPAIGN_ID, true)!);
        SerializedGame.SetIntField(Game, SerializedGame.IntFields.PartyXP, xp);
    }

    private static List<ItemModel> Offers()
    {
        Shop.RotateStock();
        // The keys are copied, so a list that a caller holds keeps its contents when the stock is
        // drawn again.
        return [.. Shop.FeaturedItems.Keys];
    }

    private static void Buy(ItemModel item)
    {
        // The purchase is told only the amount, so the item has to be selected first.
        Shop.SelectedItem = item;
        Shop.PurchaseSelectedItem(1);
    }

    /// <summary>
    /// False sorts before true, so things without a recipe are bought ahead of those that could be
    /// made later. The order by id makes each run choose the same thing.
    /// </summary>
    private static void BuyAndMake(HeroEnum[] pair, string when)
    {
        // They buy first what can't be made.
        ItemModel? bought = Offers().Where(item => item is not (RecipeModel or ConsumableModel) && IsOfUse(item))
            .OrderBy(item => item.GetAssociatedRecipe() != null).ThenBy(item => item.Id).FirstOrDefault();
        Assert.True(bought != null, $"{pair[0]} and {pair[1]} have nothing to buy at {when}.");
        Buy(bought);

        // The stock is drawn anew after the first purchase. A recipe is judged by the hero of the
        // item it makes, not by its own.
        RecipeModel? recipe = Offers().OfType<RecipeModel>().Where(offer => IsOfUse(Item(offer.CraftedItemId))).MinBy(offer => offer.Id);
        Assert.True(recipe != null, $"{pair[0]} and {pair[1]} have nothing to make at {when}.");
        Buy(recipe);
        Game.GetDiscoveredRecipe(recipe)!.CraftItem();
        // Buying the recipe must have made it known to the game, and crafting must leave the item
        // with the party.
        Assert.NotNull(Game.GetItem(recipe.CraftedItemId));

        bool IsOfUse(ItemModel item) => item.GetHero() == HeroEnum.NONE || pair.Contains(item.GetHero());
    }
}
