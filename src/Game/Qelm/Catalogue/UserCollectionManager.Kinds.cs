/*
 * Holds one table for each kind of content and offers the plain lookups into them. NewTable
 * creates a table and also enters it in s_tables, so that all of them can be emptied through
 * ICatalogueTable whatever they hold. A lookup by id goes through the private Get, which asks the
 * table only once the collection is initialized; a listing goes straight to the table. With
 * ownedOnly true both see just what the players own, with false everything that was added.
 */
namespace Orvik.Qelm;

// The kinds of content: one table each, and how to look into it.
public static partial class UserCollectionManager
{
    /// <summary>
    /// Must stay above the tables. Static fields are initialized from top to bottom within a file,
    /// and each NewTable call below adds to this list, which would still be null if it came later.
    /// </summary>
    private static readonly List<ICatalogueTable> s_tables = [];

    /// <summary>
    /// A new kind needs its field here, made by NewTable; a table constructed directly would be
    /// missing from s_tables.
    /// </summary>
    private static readonly CatalogueTable<CampaignModel> s_campaigns = NewTable<CampaignModel>();
    private static readonly CatalogueTable<QuestModel> s_quests = NewTable<QuestModel>();
    private static readonly CatalogueTable<HeroModel> s_heroes = NewTable<HeroModel>();
    private static readonly CatalogueTable<WeaponModel> s_weapons = NewTable<WeaponModel>();
    private static readonly CatalogueTable<WeaponPartsModel> s_weaponParts = NewTable<WeaponPartsModel>();
    private static readonly CatalogueTable<TrinketModel> s_trinkets = NewTable<TrinketModel>();
    private static readonly CatalogueTable<ConsumableModel> s_consumables = NewTable<ConsumableModel>();
    private static readonly CatalogueTable<ArmorModel> s_armor = NewTable<ArmorModel>();
    private static readonly CatalogueTable<EnemyModel> s_enemies = NewTable<EnemyModel>();
    private static readonly CatalogueTable<EnemyActivationModel> s_enemyActivations = NewTable<EnemyActivationModel>();
    private static readonly CatalogueTable<LootModel> s_loots = NewTable<LootModel>();
    private static readonly CatalogueTable<CraftingMaterialModel> s_craftingMaterials = NewTable<CraftingMaterialModel>();
    private static readonly CatalogueTable<RecipeModel> s_recipes = NewTable<RecipeModel>();
    private static readonly CatalogueTable<FeatModel> s_feats = NewTable<FeatModel>();
    /// <summary>
    /// Skills, legends and companions are XPCardModel kinds that name their hero by HeroEnum, so
    /// CardsOf can filter all three. They are listed per hero and have no plain listing below.
    /// </summary>
    private static readonly CatalogueTable<SkillModel> s_skills = NewTable<SkillModel>();
    private static readonly CatalogueTable<LegendModel> s_legends = NewTable<LegendModel>();
    private static readonly CatalogueTable<CompanionModel> s_companions = NewTable<CompanionModel>();
    private static readonly CatalogueTable<TravelEventModel> s_travelEvents = NewTable<TravelEventModel>();
    private static readonly CatalogueTable<CityEventModel> s_cityEvents = NewTable<CityEventModel>();
    private static readonly CatalogueTable<NarrativeEventModel> s_narrativeEvents = NewTable<NarrativeEventModel>();
    private static readonly CatalogueTable<StoryCharacterModel> s_storyCharacters = NewTable<StoryCharacterModel>();
    private static readonly CatalogueTable<CutsceneModel> s_cutscenes = NewTable<CutsceneModel>();

    /// <summary>
    /// For this and the lookups below, null comes back for a null, empty or unknown id, and for one
    /// that isn't owned when ownedOnly is true. The table logs a warning each time, with its own
    /// wording for the last case. A campaign that was added but isn't owned is found with false and
    /// gives null with true.
    /// </summary>
    public static CampaignModel? GetCampaign(string? id, bool ownedOnly) => Get(s_campaigns, id, ownedOnly);
    /// <summary>
    /// Where an id may well be unknown, QuestExists answers without a warning.
    /// </summary>
    public static QuestModel? GetQuest(string? id, bool ownedOnly) => Get(s_quests, id, ownedOnly);
    /// <summary>
    /// GetHeroModel comes through here after turning a HeroEnum into an id.
    /// </summary>
    public static HeroModel? GetHero(string? id, bool ownedOnly) => Get(s_heroes, id, ownedOnly);
    public static WeaponModel? GetWeapon(string? id, bool ownedOnly) => Get(s_weapons, id, ownedOnly);
    public static WeaponPartsModel? GetWeaponPart(string? id, bool ownedOnly) => Get(s_weaponParts, id, ownedOnly);
    public static TrinketModel? GetTrinket(string? id, bool ownedOnly) => Get(s_trinkets, id, ownedOnly);
    public static ConsumableModel? GetConsumable(string? id, bool ownedOnly) => Get(s_consumables, id, ownedOnly);
    public static ArmorModel? GetArmor(string? id, bool ownedOnly) => Get(s_armor, id, ownedOnly);
    public static EnemyModel? GetEnemy(string? id, bool ownedOnly) => Get(s_enemies, id, ownedOnly);
    public static EnemyActivationModel? GetEnemyActivation(string? id, bool ownedOnly) => Get(s_enemyActivations, id, ownedOnly);
    public static LootModel? GetLoot(string? id, bool ownedOnly) => Get(s_loots, id, ownedOnly);
    public static CraftingMaterialModel? GetCraftingMaterial(string? id, bool ownedOnly) => Get(s_craftingMaterials, id, ownedOnly);
    public static RecipeModel? GetRecipe(string? id, bool ownedOnly) => Get(s_recipes, id, ownedOnly);
    public static FeatModel? GetFeat(string? id, bool ownedOnly) => Get(s_feats, id, ownedOnly);
    public static SkillModel? GetSkill(string? id, bool ownedOnly) => Get(s_skills, id, ownedOnly);
    public static LegendModel? GetLegend(string? id, bool ownedOnly) => Get(s_legends, id, ownedOnly);
    public static CompanionModel? GetCompanion(string? id, bool ownedOnly) => Get(s_companions, id, ownedOnly);
    public static TravelEventModel? GetTravelEvent(string? id, bool ownedOnly) => Get(s_travelEvents, id, ownedOnly);
    public static CityEventModel? GetCityEvent(string? id, bool ownedOnly) => Get(s_cityEvents, id, ownedOnly);
    public static NarrativeEventModel? GetNarrativeEvent(string? id, bool ownedOnly) => Get(s_narrativeEvents, id, ownedOnly);
    /// <summary>
    /// This one goes by Id, whereas the overload for a HeroModel compares KeyName.
    /// </summary>
    public static StoryCharacterModel? GetStoryCharacter(string? id, bool ownedOnly) => Get(s_storyCharacters, id, ownedOnly);
    public static CutsceneModel? GetCutscene(string? id, bool ownedOnly) => Get(s_cutscenes, id, ownedOnly);

    /// <summary>
    /// This and the listings below return live views: what is added or cleared later shows up in a
    /// list already fetched. Adding to the table while looping over its view makes the loop throw,
    /// so copy the list first in such a case. There is no check for initialization; an unfilled
    /// table just gives an empty list.
    /// </summary>
    public static IReadOnlyList<CampaignModel> GetCampaigns(bool ownedOnly) => s_campaigns.List(ownedOnly);
    public static IReadOnlyList<QuestModel> GetQuests(bool ownedOnly) => s_quests.List(ownedOnly);
    public static IReadOnlyList<HeroModel> GetHeroes(bool ownedOnly) => s_heroes.List(ownedOnly);
    public static IReadOnlyList<WeaponModel> GetWeapons(bool ownedOnly) => s_weapons.List(ownedOnly);
    public static IReadOnlyList<WeaponPartsModel> GetWeaponParts(bool ownedOnly) => s_weaponParts.List(ownedOnly);
    public static IReadOnlyList<TrinketModel> GetTrinkets(bool ownedOnly) => s_trinkets.List(ownedOnly);
    public static IReadOnlyList<ConsumableModel> GetConsumables(bool ownedOnly) => s_consumables.List(ownedOnly);
    public static IReadOnlyList<ArmorModel> GetArmors(bool ownedOnly) => s_armor.List(ownedOnly);
    public static IReadOnlyList<EnemyModel> GetEnemies(bool ownedOnly) => s_enemies.List(ownedOnly);
    public static IReadOnlyList<EnemyActivationModel> GetEnemyActivations(bool ownedOnly) => s_enemyActivations.List(ownedOnly);
    /// <summary>
    /// Includes loot marked NoRandom, which GetFilteredLoots can leave out.
    /// </summary>
    public static IReadOnlyList<LootModel> GetLoots(bool ownedOnly) => s_loots.List(ownedOnly);
    public static IReadOnlyList<CraftingMaterialModel> GetCraftingMaterials(bool ownedOnly) => s_craftingMaterials.List(ownedOnly);
    public static IReadOnlyList<RecipeModel> GetRecipes(bool ownedOnly) => s_recipes.List(ownedOnly);
    public static IReadOnlyList<FeatModel> GetFeats(bool ownedOnly) => s_feats.List(ownedOnly);
    public static IReadOnlyList<TravelEventModel> GetTravelEvents(bool ownedOnly) => s_travelEvents.List(ownedOnly);
    public static IReadOnlyList<CityEventModel> GetCityEvents(bool ownedOnly) => s_cityEvents.List(ownedOnly);
    public static IReadOnlyList<NarrativeEventModel> GetNarrativeEvents(bool ownedOnly) => s_narrativeEvents.List(ownedOnly);
    public static IReadOnlyList<StoryCharacterModel> GetStoryCharacters(bool ownedOnly) => s_storyCharacters.List(ownedOnly);
    public static IReadOnlyList<CutsceneModel> GetCutscenes(bool ownedOnly) => s_cutscenes.List(ownedOnly);

    /// <summary>
    /// A call before initialization gives null without a warning, whereas asking a still empty
    /// table would report the id as missing.
    /// </summary>
    private static T? Get<T>(CatalogueTable<T> table, string? id, bool ownedOnly) where T : ModelBase =>
        s_isInitialized ? table.Get(id, ownedOnly) : null;

    private static CatalogueTable<T> NewTable<T>() where T : ModelBase
    {
        var table = new CatalogueTable<T>();
        // Stored by its interface, since tables of different T share no other type through which
        // they could be cleared.
        s_tables.Add(table);
        return table;
    }
}
