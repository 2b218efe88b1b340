/*
 * Carries the content of one product as public fields and has no logic of its own. Texts start as
 * "" and lists as empty arrays, so code that walks a product with nothing filled in meets no null.
 * Other models are held as references in typed arrays, one array for each kind of content.
 */
namespace Orvik.Qelm;

/// <summary>A box that players may own, with everything in it.</summary>
public sealed class ProductModel : ModelBase
{
    public string KeyName = "";

    /// <summary>Names the sound banks of the product.</summary>
    public string ProductCode = "";

    /// <summary>
    /// Left unset, this is Core, because that member is 0. An expansion or small box therefore has
    /// to say so.
    /// </summary>
    public ProductType Type;
    [LocalizedPreview] public string ActName = "";
    [LocalizedPreview] public string ProductName = "";
    [LocalizedPreview] public string Description = "";
    [LocalizedPreview] public string FeatureList = "";
    public EnemyModel[] Enemies = [];
    public EnemyCounts[] EnemyLimits = [];
    public PlasticIdCounts[] PlasticIdLimits = [];
    public HeroModel[] Heroes = [];
    public SkillModel[] Skills = [];
    public LegendModel[] Legends = [];
    public CompanionModel[] Companions = [];
    public CampaignModel[] Campaigns = [];
    public QuestModel[] Quests = [];
    public CutsceneModel[] Cutscenes = [];
    public WeaponModel[] Weapons = [];
    public WeaponPartsModel[] WeaponParts = [];
    public ArmorModel[] Armor = [];
    public TrinketModel[] Trinkets = [];

    /// <summary>A list for authors. Materials enter the game through the loot that holds them.</summary>
    public CraftingMaterialModel[] CraftingMaterials = [];

    public LootModel[] Loot = [];
    public RecipeModel[] Recipes = [];
    public ConsumableModel[] Consumables = [];
    public FeatModel[] Feats = [];
    public StoryCharacterModel[] StoryCharacters = [];
    public NarrativeEventModel[] NarrativeEvents = [];
    public TravelEventModel[] TravelEvents = [];
    public CityEventModel[] CityEvents = [];
    public GameFactsModel[] GameFacts = [];
    /// <summary>
    /// Has no initial value here, so an unset product holds the zero value of LanguageSupport.
    /// </summary>
    public LanguageSupport SupportedLanguages;
    public string MaterialAssetPath = "";
    public string TextureAssetPath = "";
}
