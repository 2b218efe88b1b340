/*
 * Builds a running campaign for tests out of a few small products and makes it the current game.
 * The constructors lead to the one that takes a function: it starts a StoryStage, marks the
 * products as owned, hands them to UserCollectionManager, then creates a game, initializes it and
 * gives it to GameData. Tests work on Game and add enemies, items or materials through the
 * helpers, which look their models up in that collection. The collection, GameData and the
 * entities are reached through statics, so one campaign has to be disposed before the next begins.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Trees;

namespace Rendmark.Game.Tests.Records;

/// <summary>A new campaign with a small box of content, as the current game of a quest.</summary>
public sealed class TestCampaign : IDisposable
{
    /// <summary>
    /// References carry a # before the id they point to. The content puts things side by side that
    /// a lookup has to tell apart: HAMMER_A_1 and its upgrade, ROOT and ROOT_PLUS, traits of the
    /// wolf with and without a condition, and BRIDGE of act one, which names FORD of its own act
    /// and PASS of the other. AddWolf relies on the id WOLF.
    /// </summary>
    private const string Box = """
        <ProductModel id="CORE">
          <Heroes>
            <HeroModel id="HERO_OSTRA" keyName="Ostra" startingFeat="#FEAT_OSTRA_1" startingWeapons="#HAMMER, #CROSSBOW"/>
            <HeroModel id="HERO_PELLAM" keyName="Pellam" startingFeat="#FEAT_PELLAM_1" startingWeapons="#WAND"/>
          </Heroes>
          <Weapons>
            <WeaponModel id="HAMMER" class="Hammer"><StartingWeaponParts>
              <WeaponPartsModel id="HAMMER_A_1" class="Hammer" slot="A"/><WeaponPartsModel id="HAMMER_B_1" class="Hammer" slot="B"/>
              <WeaponPartsModel id="HAMMER_C_1" class="Hammer" slot="C"/></StartingWeaponParts></WeaponModel>
            <WeaponModel id="CROSSBOW" class="Crossbow"><StartingWeaponParts>
              <WeaponPartsModel id="CROSSBOW_A_1" class="Crossbow" slot="A"/></StartingWeaponParts></WeaponModel>
            <WeaponModel id="WAND" class="Wand"><StartingWeaponParts>
              <WeaponPartsModel id="WAND_A_1" class="Wand" slot="A"/></StartingWeaponParts></WeaponModel>
            <WeaponModel id="RUNE_ICE" class="Rune"><StartingWeaponParts>
              <WeaponPartsModel id="ICE_A" class="Rune" slot="A"/><WeaponPartsModel id="ICE_B" class="Rune" slot="B"/>
              <WeaponPartsModel id="ICE_C" class="Rune" slot="C"/></StartingWeaponParts></WeaponModel>
          </Weapons>
          <WeaponParts>
            <WeaponPartsModel id="HAMMER_A_1_UPGRADED" class="Hammer" slot="A" isUpgrade="true" baseItemId="HAMMER_A_1"/>
            <WeaponPartsModel id="HAMMER_B_2" class="Hammer" slot="B" xPRequiredForDrop="5"/>
            <WeaponPartsModel id="ICE_A_UPGRADED" class="Rune" slot="A" isUpgrade="true" baseItemId="ICE_A"/>
          </WeaponParts>
          <Trinkets>
            <TrinketModel id="ROOT" abilityType="HeartThornRoot" hasLogic="true" xPRequiredForDrop="9"/>
            <TrinketModel id="ROOT_PLUS" abilityType="HeartThornRoot" isUpgrade="true" baseItemId="ROOT" xPRequiredForDrop="9"/>
          </Trinkets>
          <Consumables><ConsumableModel id="DRAUGHT"/></Consumables>
          <Loot><LootModel id="PELT"><CommonMat1 id="FUR"/><CommonMat2 id="BONE"/></LootModel></Loot>
          <Recipes>
            <RecipeModel id="R_HAMMER" craftedItemId="HAMMER_A_1_UPGRADED" isUpgrade="true" baseItemId="HAMMER_A_1"><Ingredients>
              <MaterialCost material="#FUR" qty="2"/><MaterialCost material="#BONE" qty="1"/></Ingredients></RecipeModel>
            <RecipeModel id="R_ROOT" craftedItemId="ROOT_PLUS" isUpgrade="true" baseItemId="ROOT" xPRequiredForDrop="5"/>
            <RecipeModel id="R_DRAUGHT" craftedItemId="DRAUGHT" xPRequiredForDrop="9"><Ingredients>
              <MaterialCost material="#FUR" qty="2"/></Ingredients></RecipeModel>
          </Recipes>
          <Feats>
            <FeatModel id="FEAT_OSTRA_1" taskKey="FEAT_OSTRA_01_TASK" goal="4" heroSource="#HERO_OSTRA"/>
            <FeatModel id="FEAT_PELLAM_1" taskKey="FEAT_PELLAM_01_TASK" goal="4" heroSource="#HERO_PELLAM"/>
            <FeatModel id="FEAT_OSTRA_13" taskKey="FEAT_OSTRA_01_TASK" goal="4" heroSource="#HERO_OSTRA"/>
          </Feats>
          <Enemies>
            <EnemyModel id="WOLF" type="Wolf" immuneTo="Dazed" mechanicalTraits="Fast Small" randSpawnBlockedByDefault="true">
              <WeaknessesAndResistances>
                <AppliedDamageTrait traitValue="Slash" traitType="Weakness"/>
                <AppliedDamageTrait traitValue="Cindra" traitType="Weakness" traitIs="HighDifficultyOnly"/>
                <AppliedDamageTrait traitValue="Crush" traitType="Resistance" traitIs="AlwaysOff"/>
              </WeaknessesAndResistances>
              <Activations><EnemyActivationModel id="BITE" initiative="1" speed="4"/><EnemyActivationModel id="HOWL" initiative="2"/></Activations>
            </EnemyModel>
          </Enemies>
          <TravelEvents>
            <TravelEventModel id="FORD" act="ActI"/><TravelEventModel id="BRIDGE" act="ActI" requiredCompletedStories="#FORD, #PASS"/>
            <TravelEventModel id="PASS" act="ActII"/>
          </TravelEvents>
          <Campaigns>
            <CampaignModel id="Campaign_1" act="ActI" startingUnavailableHeroes="#HERO_PELLAM"/>
            <CampaignModel id="Campaign_2" act="ActII"><StartingQuest id="ACT2_QUEST_1" keyName="THE_PASS"/></CampaignModel>
          </Campaigns>
        </ProductModel>
        """;

    /// <summary>
    /// The initializer runs with the constructor that takes a function, just before its body. So
    /// the stage stands when open is called, while boxes given as text are read before there is a
    /// stage.
    /// </summary>
    private readonly StoryStage _stage = new();

    /// <param name="moreBoxes">Further products that the players own.</param>
    public TestCampaign(params string[] moreBoxes) : this(moreBoxes.Prepend(Box).Select(TestContent.Read<ProductModel>).ToArray()) { }

    /// <param name="boxes">All products that there are. The players own them.</param>
    public TestCampaign(ProductModel[] boxes) : this(() => boxes) { }

    /// <param name="open">Brings the products that the players own, as soon as the program runs.</param>
    public TestCampaign(Func<ProductModel[]> open)
    {
        // Called once and kept, since the same objects have to be marked as owned and then handed
        // to Initialize.
        ProductModel[] boxes = open();
        foreach (ProductModel box in boxes) UserCollectionManager.SetIsOwned(box, true);
        UserCollectionManager.Initialize(boxes);
        Game = new SerializedGame(DataConstants.ACT_1_CAMPAIGN_ID);
        Game.Initialize();
        GameData.Instance.SetData(Game, isLoading: false);
        // Setting up may write to the log as well. Emptying it as the last step lets Complaints
        // start from nothing, so a test can compare it with an exact list.
        _stage.Engine.Entries.Clear();
    }

    /// <summary>
    /// Stays the object made by the constructor even if another game becomes current. A test can
    /// therefore compare GameData.Current with it to see whether a load has replaced the game.
    /// </summary>
    public SerializedGame Game { get; }

    public Headless Engine => _stage.Engine;

    /// <summary>The dialogs, and players who answer them.</summary>
    public StoryStage Story => _stage;

    /// <summary>What was written to the log since the campaign began, without the notes.</summary>
    public IEnumerable<string> Complaints =>
        _stage.Engine.Entries.Where(entry => entry.Severity != LogSeverity.Log).Select(entry => entry.Text);

    /// <summary>
    /// The owned products must contain WOLF, as those of the box do. A second wolf needs a guid of
    /// its own, since the default would give both the same one.
    /// </summary>
    public SerializedEnemy AddWolf(string guid = "wolf", string activation = "")
    {
        var wolf = new SerializedEnemy(UserCollectionManager.GetEnemy("WOLF", true)!)
        {
            GUID = guid,
            ActivationId = activation,
            ThreatValues = new int[4],
            RangeApproximations = new TargetRanges[4],
        };
        // The wolf has to be entered twice: with GameEntity as an entity, and in the game's list,
        // from which a save gets its enemies.
        GameEntity.AddEntity(wolf);
        Game.Enemies.Add(wolf);
        return wolf;
    }

    /// <summary>What act one remembers of the party's choices.</summary>
    public static GlobalBlackboard AddActBoard()
    {
        // The name marks the board as that of act one. It is set before the board joins an object
        // of the scene, so no one meets it there without a name.
        var board = new GlobalBlackboard();
        board.Source.Name = DataConstants.BB_ACT_1;
        Stage.Create("act").Add(board);
        return board;
    }

    /// <summary>
    /// Two calls with one id give two records. The id has to be in the products, as the ! checks
    /// nothing at run time.
    /// </summary>
    public static SerializedItem Item(string id) => new(UserCollectionManager.GetItem(id, true)!);

    /// <summary>
    /// FUR and BONE of the box have no list of their own; they are declared inside the loot model
    /// PELT.
    /// </summary>
    public static SerializedCraftingMaterial Material(string id, int qty) => new(UserCollectionManager.GetCraftingMaterial(id, true)!, qty);

    public void Dispose()
    {
        // The registry of entities is static and would carry wolves into the next test.
        GameEntity.ClearAll();
        _stage.Dispose();
    }
}
