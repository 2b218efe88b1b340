/*
 * Applies a preset for the second act to a game with one hero and one sword and checks what the
 * game holds afterwards. The constructor fills the static catalogue and equips the hero; each test
 * then calls Apply once, which may change the preset first, and reads the result from _game. The
 * draws come from the shared RandomGenerator.Rules, and the content is so small that a test can
 * repeat them or know how they end.
 */
namespace Rendmark.Game.Tests.Content;

/// <summary>A campaign that begins with a later act, on a small set of content.</summary>
public sealed class PresetTests : IDisposable
{
    private const string Preset = """
        <SaveGameShellModel act="ActII" requiredGoldAmount="30" baseCraftingMaterialsAmount="10" essenceCraftingMaterialsAmount="3"/>
        """;

    /// <summary>
    /// Fields are set in the order in which they are written and before the constructor runs, so
    /// the engine exists before the game and the catalogue are made.
    /// </summary>
    private readonly Headless _engine = new();
    private readonly SerializedGame _game = new(DataConstants.ACT_2_CAMPAIGN_ID);

    public PresetTests()
    {
        // The records differ where the tests need it: EDGE has a better form and FANG has none,
        // LATE belongs to ActII, and of the three coats only COAT has an upgrade and recipes. One
        // plain material and one essence tell the two amounts of the preset apart.
        ProductModel core = TestContent.Read<ProductModel>("""
            <ProductModel id="CORE">
              <Heroes><HeroModel id="HERO_TESSALY" startingWeapons="#BLADE"/></Heroes>
              <Weapons>
                <WeaponModel id="BLADE" class="Sword">
                  <StartingWeaponParts>
                    <WeaponPartsModel id="EDGE" class="Sword" slot="A"/>
                    <WeaponPartsModel id="GRIP" class="Sword" slot="B"/>
                    <WeaponPartsModel id="STONE" class="Sword" slot="C"/>
                  </StartingWeaponParts>
                </WeaponModel>
              </Weapons>
              <WeaponParts>
                <WeaponPartsModel id="EDGE_UPGRADED" class="Sword" slot="A" isUpgrade="true"/>
                <WeaponPartsModel id="FANG" class="Sword" slot="A"/>
                <WeaponPartsModel id="LATE" class="Sword" slot="A" act="ActII"/>
              </WeaponParts>
              <Armor>
                <ArmorModel id="COAT"/>
                <ArmorModel id="COAT_PLUS" isUpgrade="true"/>
                <ArmorModel id="MAIL"/>
                <ArmorModel id="CLOAK"/>
              </Armor>
              <Recipes>
                <RecipeModel id="R_COAT" craftedItemId="COAT"/>
                <RecipeModel id="R_COAT_PLUS" craftedItemId="COAT_PLUS" isUpgrade="true" baseItemId="COAT" baseRecipeId="R_COAT"/>
              </Recipes>
              <Loot>
                <LootModel id="FIND">
                  <CommonMat1 id="WOOD"/>
                  <UncommonMat1 id="EMBER" materialType="Essence"/>
                </LootModel>
              </Loot>
            </ProductModel>
            """);
        UserCollectionManager.SetIsOwned(core, true);
        UserCollectionManager.Initialize([core]);
        HeroModel tessaly = UserCollectionManager.GetHero("HERO_TESSALY", true)!;
        var player = new SerializedPlayer(tessaly, -1);
        // The hero wears the plain parts from the start, so a test can see whether an upgrade also
        // reaches the equipped weapon.
        player.EquippedWeapons.Add(new SerializedWeapon(tessaly.StartingWeapons[0]));
        _game.AllPlayers = [player];
    }

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// The preset is read anew on each call, so a change made by one test can't reach another. One
    /// flag sets both bonus arguments.
    /// </summary>
    private void Apply(Action<SaveGameShellModel>? change = null, bool bonus = false)
    {
        SaveGameShellModel preset = TestContent.Read<SaveGameShellModel>(Preset);
        change?.Invoke(preset);
        preset.ApplyShellInformationToSerializedGame(_game, bonus, bonus);
    }

    private string[] Items => _game.ItemInventory.Select(item => item.Id).ToArray();

    [Fact]
    public void Every_draw_is_made_once_and_in_order()
    {
        RandomState before = RandomGenerator.Rules.State;
        // With both settings at zero, no armor is improved and no bonus recipe is drawn, so only
        // the draws repeated below remain.
        Apply(preset => (preset.RandomHeroArmorUpgradeTotal, preset.BonusRecipesPercentage) = (0, 0));
        RandomState after = RandomGenerator.Rules.State;

        // The only other edge costs no draw, nor does its upgrade. Three coats take two draws, and the virtues one.
        RandomGenerator.Rules.State = before;
        List<string> coats = ["COAT", "MAIL", "CLOAK"];
        // The elements are evaluated from left to right, and each draw takes its coat out of the
        // list, so coats[0] is read last and is the one left over.
        string[] expected = ["FANG", OrvikTools.GetRandomElement(coats, true)!, OrvikTools.GetRandomElement(coats, true)!, coats[0]];
        int virtues = RandomGenerator.Rules.Int(0, 3);

        // Equal states show that the same number of draws was made, which equal items alone
        // wouldn't prove.
        Assert.Equal(after, RandomGenerator.Rules.State);
        Assert.Equal(expected, Items);
        SerializedPlayer tessaly = _game.AllPlayers[0];
        // The two virtues add up to 24 in each of the three cases.
        Assert.Equal(virtues switch { 0 => (10, 14), 1 => (14, 10), _ => (12, 12) }, (tessaly.VirtueOneValue, tessaly.VirtueTwoValue));
    }

    [Fact]
    public void Better_forms_take_the_place_of_plain_ones_and_were_crafted()
    {
        Apply(preset =>
        {
            preset.RequiredWeaponParts = [UserCollectionManager.GetWeaponPart("EDGE", true)!];
            // Only COAT has a better form, so a total of 3 is sure to improve it whatever the
            // order of the draws.
            preset.RandomHeroArmorUpgradeTotal = 3;
        });

        Assert.Equal("EDGE_UPGRADED", Items[0]);
        Assert.Contains("COAT_PLUS", Items);
        Assert.DoesNotContain("COAT", Items);
        Assert.Equal("EDGE_UPGRADED", _game.AllPlayers[0].EquippedWeapons[0].PartAId);
        // GRIP has no better form, so slot B keeps the plain part while slot A changes.
        Assert.Equal("GRIP", _game.AllPlayers[0].EquippedWeapons[0].PartBId);
        // The plain recipe counts as crafted too, because the better one is built on it.
        Assert.Equal([("R_COAT", true), ("R_COAT_PLUS", true)], _game.DiscoveredRecipes.Select(recipe => (recipe.Id, recipe.Crafted)));
        Assert.DoesNotContain(_game.AvailableRecipeIds, id => id.StartsWith("R_COAT"));
        // What the party already holds is no longer on offer.
        Assert.DoesNotContain(_game.AvailableItemIds, Items.Contains);
    }

    /// <summary>
    /// The bonus turns 10 wood into 11, while 3 ember stay 3, so the cases cover a gain and none.
    /// </summary>
    [Theory]
    [InlineData(false, 10, 3)]
    [InlineData(true, 11, 3)]
    public void Materials_can_be_more(bool bonus, int wood, int ember)
    {
        Apply(bonus: bonus);
        Assert.Equal([("WOOD", wood), ("EMBER", ember)], _game.CraftingMaterials.Select(material => (material.Id, material.Qty)));
        // The gold is the amount from the preset; the two fours aren't written there.
        Assert.Equal((30, 4, 4), (_game.Gold, _game.PartyXP, _game.FeatRerollsRemaining));
        Assert.Equal(DataConstants.QUESTS_COMPLETED_ACT_1, _game.CompletedDestinationIds);
        // The quests of the first act must also stand in the campaign log, in the same order.
        Assert.Equal(DataConstants.QUESTS_COMPLETED_ACT_1, _game.CampaignLogEntries.Select(entry => entry.EntryId));
    }

    [Fact]
    public void What_is_ruled_out_is_neither_drawn_nor_an_upgrade()
    {
        Apply(preset =>
        {
            // Without this recipe COAT has no way to its better form, and without FANG there is no
            // other edge to draw.
            preset.FeatBlacklistedRecipes = [UserCollectionManager.GetRecipe("R_COAT_PLUS", true)!];
            preset.BlacklistedRunes = [UserCollectionManager.GetWeaponPart("FANG", true)!];
            // More upgrades are asked for than exist; the rest must lapse without an error.
            preset.RandomHeroArmorUpgradeTotal = 9;
        });
        // Sorted, because the order of the coats depends on the draws.
        Assert.Equal(["CLOAK", "COAT", "MAIL"], Items.Order());
    }
}
