/*
 * Checks in which order random recipes and items are drawn, and when a reward message explains
 * materials. Each drawing test replaces the pool of available ids with a few known ones and adds
 * Pellam to the active players, while Meruvel is left out. It then draws through ItemDraw and
 * looks at what is left in the pool, so the outcome does not hang on chance.
 */
namespace Rendmark.Game.Tests.Goods;

/// <summary>Whom the recipes and things are for that are drawn for the party.</summary>
public sealed class PrizeTests : IDisposable
{
    private const string ForPellam = "RECIPE_WEAPON_PART_C_WAND_2", ForMeruvel = "RECIPE_WEAPON_PART_B_BOW_2";

    private readonly GoodsStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_recipe_for_a_hero_who_stayed_at_home_comes_last()
    {
        SerializedGame game = GameData.Game;
        game.ActivePlayers.Add(game.AllPlayers.Single(player => player.HeroId == "HERO_PELLAM"));
        game.AvailableRecipeIds = [ForMeruvel, ForPellam, "RECIPE_ARMOR_OILSKIN_UPGRADED"];
        game.DiscoveredRecipes.Clear();
        GoodsStage.Give("ARMOR_OILSKIN");
        var draw = new ItemDraw(new Haul(isSingle: true));
        // Three ids are met by three draws. Meruvel's recipe must still be in the pool before each
        // one, so it can only be the third to go.
        for (int prizes = 0; prizes < 3; prizes++)
        {
            Assert.Contains(ForMeruvel, game.AvailableRecipeIds);
            draw.GiveRandomRecipe(default);
        }
        Assert.Empty(game.AvailableRecipeIds);
    }

    [Fact]
    public void A_recipe_that_a_feat_brings_comes_last()
    {
        const string OfNoFeat = "RECIPE_WEAPON_PART_B_WAND_1";
        SerializedGame game = GameData.Game;
        game.ActivePlayers.Add(game.AllPlayers.Single(player => player.HeroId == "HERO_PELLAM"));
        game.AvailableRecipeIds = [ForPellam, OfNoFeat];
        game.DiscoveredRecipes.Clear();
        new ItemDraw(new Haul(isSingle: true)).GiveRandomRecipe(default);
        // Pellam is in the party, so his recipe is held back for the feat and not for want of its
        // hero: the other one goes first.
        Assert.Equal([ForPellam], game.AvailableRecipeIds);
    }

    [Fact]
    public void What_a_feat_under_way_promises_is_given_by_nobody_else()
    {
        SerializedGame game = GameData.Game;
        game.ActivePlayers.Add(game.AllPlayers.Single(player => player.HeroId == "HERO_PELLAM"));
        // The pattern matches only a feat whose sole reward is this recipe.
        FeatModel feat = UserCollectionManager.GetFeats(true).First(feat => feat.Rewards is [RecipeModel { Id: ForPellam }]);
        game.FeatProgresses.Add(new SerializedFeatProgress(feat.Id, 0));
        game.AvailableRecipeIds = [ForPellam, ForMeruvel];
        game.DiscoveredRecipes.Clear();
        new ItemDraw(new Haul(isSingle: true)).GiveRandomRecipe(default);
        // Here the recipe for the absent hero is drawn, although such recipes otherwise come last.
        // A promise by a feat under way weighs more than who is in the party.
        Assert.Equal([ForPellam], game.AvailableRecipeIds);
    }

    [Fact]
    public void A_thing_for_a_hero_who_stayed_at_home_comes_last()
    {
        const string ForPellamNow = "WEAPON_PART_C_WAND_2", ForMeruvelLater = "WEAPON_PART_B_BOW_2";
        SerializedGame game = GameData.Game;
        game.ActivePlayers.Add(game.AllPlayers.Single(player => player.HeroId == "HERO_PELLAM"));
        game.AvailableItemIds = [ForMeruvelLater, ForPellamNow];
        var draw = new ItemDraw(new Haul(isSingle: true));
        draw.GiveRandomItem(default);
        Assert.Equal([ForMeruvelLater], game.AvailableItemIds);
        // The second draw shows that the thing for the absent hero is only put off, not shut out.
        draw.GiveRandomItem(default);
        Assert.Empty(game.AvailableItemIds);
    }

    [Fact]
    public void What_materials_are_for_is_told_with_the_first_of_them()
    {
        GameData.Game.CraftingMaterials.Clear();
        // Each call also gives the material, so the answers depend on the order of the calls. The
        // haul is new each time, and only the party's bag carries over.
        bool IsToldWith(string id)
        {
            var haul = new Haul(isSingle: true);
            GoodsStage.Give(id);
            haul.Add(UserCollectionManager.GetItem(id, true)!, 1, id);
            return haul.BuildTreasureMessage("", null).Contains(OrvikLocalization.Get("UI_TREASURE_MATERIALS"));
        }
        // Cord is a new kind but gets no explanation, since hazel came before it: the text belongs
        // to the first material of all, not to the first of each kind.
        Assert.Equal([true, false, false], from id in (string[])["MAT_HAZEL", "MAT_CORD", "MAT_HAZEL"] select IsToldWith(id));
    }
}
