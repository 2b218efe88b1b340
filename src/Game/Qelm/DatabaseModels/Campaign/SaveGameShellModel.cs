namespace Orvik.Qelm;

/// <summary>
/// Lets players begin with a later act: gives a new game what a party would have gathered by then, part of it fixed
/// and part of it drawn.
/// </summary>
public sealed partial class SaveGameShellModel : ModelBase
{
    public List<SkillModel> RequiredSkills = [];
    public List<FeatModel> CompletedFeats = [];
    public List<FeatModel> InProgressFeats = [];

    /// <summary>What the feats have brought: always given.</summary>
    public List<RecipeModel> FeatAwardedRecipes = [];

    /// <summary>Never given, nor what they make.</summary>
    public List<RecipeModel> FeatBlacklistedRecipes = [];

    /// <summary>What the trinket of the undying skull has met, with the recipes that came of it and those that can't.</summary>
    public List<EnemyTypes> UndyingSkullListEnemyTypes = [];

    public List<RecipeModel> UndyingSkullAwardedRecipes = [];
    public List<RecipeModel> UndyingSkullBlacklistedRecipes = [];

    public List<WeaponPartsModel> RequiredWeaponParts = [];
    public List<ArmorModel> RequiredArmors = [];
    public List<ConsumableModel> RequiredConsumables = [];
    public List<TrinketModel> RequiredTrinkets = [];
    public List<WeaponPartsModel> BlacklistedRunes = [];

    /// <summary>So much of every material of the kind.</summary>
    public int BaseCraftingMaterialsAmount;

    public int EssenceCraftingMaterialsAmount;
    public int RequiredGoldAmount;

    // Each hero has two virtues: both average, or one high and one low.
    public int AverageVirtueValue = 12;
    public int HighVirtueValue = 14;
    public int LowVirtueValue = 10;

    public int BaseFeatRerollValue = 4;
    public int BaseXPValue = 4;

    // How many items are drawn, and how many of them come in their better form. Weapon parts count for each hero, and
    // players may choose the most for them.
    public int RandomHeroWeaponAddedTotal_PartA = 4;
    public int RandomHeroWeaponUpgradeMin_PartA = 2;
    public int RandomHeroWeaponUpgradeMax_PartA = 4;
    public int RandomHeroWeaponAddedTotal_PartBAndC = 9;
    public int RandomHeroWeaponUpgradeMin_PartBAndC = 4;
    public int RandomHeroWeaponUpgradeMax_PartBAndC = 6;
    public int RandomHeroArmorAddedTotal = 10;
    public int RandomHeroArmorUpgradeTotal = 7;
    public int RandomHeroConsumablesAddedTotal = 8;
    public int RandomHeroConsumablesUpgradeTotal;
    public int RandomHeroTrinketsAddedTotal = 6;
    public int RandomHeroTrinketsUpgradeTotal = 4;

    /// <summary>So much more of each material, if players choose it.</summary>
    public int BonusCraftingPercentage = 15;

    /// <summary>The share of the recipes of earlier acts that the party knows.</summary>
    public int BonusRecipesPercentage = 60;
}
