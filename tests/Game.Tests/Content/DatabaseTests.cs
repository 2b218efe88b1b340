/*
 * Writes a small pack of files and sheets, loads its database and checks that the names in
 * attributes have become links between models. The one test starts at _Database.asset, goes on to
 * the product and from there to heroes, weapons, enemies and the records in sheets. Log entries
 * are collected from the constructor on, and the test requires that there are none before it looks
 * at any value.
 */
using Rendmark.Engine.Platform;

namespace Rendmark.Game.Tests.Content;

/// <summary>Content as authors write it, read with the real classes.</summary>
public sealed class DatabaseTests : IDisposable
{
    private readonly List<string> _problems = [];

    /// <summary>
    /// The handler is added to a static event for the length of one test; Dispose must take it off,
    /// or entries of other tests would still land in this list.
    /// </summary>
    public DatabaseTests() => Log.Written += Keep;

    public void Dispose() => Log.Written -= Keep;

    private void Keep(LogEntry entry) => _problems.Add(entry.Text);

    [Fact]
    public void A_product_is_written_in_files_and_sheets_that_lead_to_each_other()
    {
        using var files = new TestPack(
            ("_Database.asset", """<DatabaseModel products="Core"/>"""),
            ("Core.asset", """
                <ProductModel id="PRODUCT_CORE_SET" productCode="QXV01" type="Core" heroes="Tessaly" weapons="Weapons/*" enemies="Enemies/*"
                              trinkets="Trinkets/*" recipes="Recipes/*" loot="Loot/*" feats="Feats/*">
                  <EnemyLimits>
                    <EnemyCounts type="Bandit" count="6"/>
                  </EnemyLimits>
                  <SupportedLanguages german="true"/>
                </ProductModel>
                """),
            ("Heroes/Tessaly.asset", """
                <HeroModel id="HERO_TESSALY" keyName="HERO_TESSALY_NAME" colorDark="#3A5A40"
                           startingWeapons="Sword, Warhammer" startingFeat="FEAT_TESSALY_1"/>
                """),
            ("Weapons/Sword.asset", """
                <WeaponModel id="WEAPON_SWORD" class="Sword" rangeApproximation="Melee" attackSound="Attack_Sword">
                  <StartingWeaponParts>
                    <WeaponPartsModel id="SWORD_A_1" class="Sword" slot="A" damage="3" traits="Slash">
                      <Ability id="ABILITY_RIPOSTE" chance="1" isPartA="true" effectTiming="AfterHitLoop"/>
                    </WeaponPartsModel>
                    <WeaponPartsModel id="SWORD_B_1" class="Sword" slot="B" damage="1"/>
                    <WeaponPartsModel id="SWORD_C_1" class="Sword" slot="C" damage="1"/>
                  </StartingWeaponParts>
                </WeaponModel>
                """),
            ("Weapons/Warhammer.asset", """<WeaponModel id="WEAPON_WARHAMMER" class="Warhammer"/>"""),
            ("Feats.sheet", """
                <Feats>
                  <FeatModel id="FEAT_TESSALY_1" goal="3" heroSource="Tessaly" timing="EnemyDefeat" rewards="RECIPE_LUCKY_CHARM">
                    <WeaponClasses enable="true" value="Sword, Warhammer"/>
                    <MinimumDamage enable="true" value="4"/>
                  </FeatModel>
                </Feats>
                """),
            ("Enemies/Bandit.asset", """
                <EnemyModel id="ENEMY_BANDIT" type="Bandit" mechanicalTraits="Melee Fast" defaultLoot="LOOT_PURSE">
                  <Tiers>
                    <EnemyTier tier="1" startingHealth="6" defense="1" baseAttack="2"/>
                    <EnemyTier tier="2" startingHealth="9" defense="1" baseAttack="3"/>
                  </Tiers>
                  <WeaknessesAndResistances>
                    <AppliedDamageTrait traitType="Weakness" traitValue="Slash"/>
                    <AppliedDamageTrait traitType="Resistance" traitValue="Cindra" traitIs="HighDifficultyOnly"/>
                  </WeaknessesAndResistances>
                  <Activations>
                    <EnemyActivationModel id="BANDIT_RUSH" name="Bandit Rush" speed="4" damage="2">
                      <NextActivation id="BANDIT_FLEE" speed="6"/>
                    </EnemyActivationModel>
                  </Activations>
                </EnemyModel>
                """),
            ("Trinkets.sheet", """
                <Trinkets>
                  <TrinketModel id="TRINKET_LUCKY_CHARM" rarity="Uncommon" value="12" abilityType="LuckyCharm"/>
                </Trinkets>
                """),
            ("Recipes.sheet", """
                <Recipes>
                  <RecipeModel id="RECIPE_LUCKY_CHARM" craftedItemId="TRINKET_LUCKY_CHARM">
                    <Ingredients>
                      <MaterialCost material="MATERIAL_SILVER" qty="2"/>
                    </Ingredients>
                  </RecipeModel>
                </Recipes>
                """),
            ("Loot.sheet", """
                <Loot>
                  <LootModel id="LOOT_PURSE" traits="Valuable Small" commonMat1="MATERIAL_SILVER"/>
                </Loot>
                """),
            ("Materials.sheet", """
                <Materials>
                  <CraftingMaterialModel id="MATERIAL_SILVER" value="2"/>
                </Materials>
                """));

        // Only the database is loaded by name; the models below are reached from it through links.
        ProductModel core = files.Pack.Load<DatabaseModel>("_Database.asset")!.Products[0];

        // Comes before the other asserts, so that a record that couldn't be read shows its message
        // here and not as a missing value further down.
        Assert.Empty(_problems);
        Assert.True(core.SupportedLanguages.German);
        Assert.Equal((EnemyTypes.Bandit, 6), (core.EnemyLimits[0].Type, core.EnemyLimits[0].Count));

        HeroModel tessaly = core.Heroes[0];
        // The name is that of the file, not the id HERO_TESSALY or the key name.
        Assert.Equal("Tessaly", tessaly.Name);
        // The hero names the two weapons one by one and the product takes them by pattern; both
        // must give the same models in the same order.
        Assert.Equal(core.Weapons, tessaly.StartingWeapons);
        // Hero and feat name each other. Same demands one instance, so the circle has to close on
        // the hero already being read and not on a second copy.
        Assert.Same(tessaly, tessaly.StartingFeat!.HeroSource);
        Assert.Equal(WeaponClasses.Sword, tessaly.StartingWeapons[0].Class);
        // The pack has no such sound, yet nothing was logged: the link keeps the name without
        // needing the file.
        Assert.Equal("Attack_Sword", tessaly.StartingWeapons[0].AttackSound.Name);
        Assert.Equal("ABILITY_RIPOSTE", tessaly.StartingWeapons[0].StartingWeaponParts[0].Ability!.Id);
        // The list is written as one text with a comma and read into separate values.
        Assert.Equal([WeaponClasses.Sword, WeaponClasses.Warhammer], core.Feats[0].WeaponClasses.Value);
        // The reward is the recipe from the product's own list, found by its id in another sheet.
        Assert.Same(core.Recipes[0], core.Feats[0].Rewards[0]);

        EnemyModel bandit = core.Enemies[0];
        Assert.Equal(EnemyTraitActive.HighDifficultyOnly, bandit.WeaknessesAndResistances[1].TraitIs);
        Assert.Equal("BANDIT_FLEE", bandit.Activations[0].NextActivation!.Id);
        // The path is built with the activation's name, "Bandit Rush", and not with its id
        // BANDIT_RUSH. No file has to exist there, as the test only compares the text.
        Assert.Equal("qelm/enemies/Bandit/Activations/Bandit Rush Delayed Text.asset",
            bandit.GetDelayedTextDialogueTreeAssetPath(bandit.Activations[0]));
        // One name in the attribute is enough to fill a list with one element.
        Assert.Same(core.Loot[0], bandit.DefaultLoot[0]);
        // Two sheets name the silver, and both must get the same object, or comparing materials by
        // reference would fail.
        Assert.Same(core.Loot[0].CommonMat1, core.Recipes[0].Ingredients[0].Material);
    }
}
