/*
 * Holds the saved settings of a treasure: a switch for each kind of gain, the entries or models
 * that go with it, and the filters for random draws. The giving code reads them and passes over a
 * kind whose switch is off, even if its entries are filled. IsSingleTreasure sums the settings up
 * before anything is given, and both the wording of the message and the fallback to gold depend on
 * it.
 */
namespace Orvik.Qelm;

// What an author can put into a treasure.
public sealed partial class GiveTreasure
{
    [Saved] private bool _isLootEnabled;
    [Saved] private bool _isRawMaterialEnabled;
    [Saved] private bool _isItemEnabled;
    [Saved] private bool _isConsumablesEnabled;
    [Saved] private bool _isRecipesEnabled;
    [Saved] private bool _isGoldEnabled;
    [Saved] private bool _isSkillEnabled;
    [Saved] private bool _isLegendEnabled;
    [Saved] private bool _isCompanionEnabled;

    /// <summary>Tells the players to take something off the board.</summary>
    [Saved] private bool _isRemoveEntityEnabled;

    /// <summary>Gives nothing unless <see cref="_conditionalTo"/> holds.</summary>
    [Saved] private bool _conditionalEnabled;

    [Saved] private bool _outputKeyEnabled;
    /// <summary>
    /// The treasure is still given and feats still progress; only the sound, the text and the
    /// callout are left out.
    /// </summary>
    [Saved] private bool _doNotShowMessage;
    [Saved] private LootEntry[] _lootEntries = [];
    [Saved] private RawMaterialPair[] _rawMaterialPairs = [];
    [Saved] private bool _isRandomItem = true;
    [Saved] private ItemModel? _explicitItem;
    /// <summary>
    /// Given together with the single item above, which comes first. Empty places are skipped.
    /// </summary>
    [Saved] private ItemModel?[] _explicitItems = [];
    [Saved] private ConsumablePair[] _consumablePairs = [];
    /// <summary>
    /// Decides what the pool for draws is made of. A model that the author names is not held to it.
    /// </summary>
    [Saved] private Parameter<bool> _isConsumableUpgrade = false;
    [Saved] private bool _isRandomRecipe = true;
    [Saved] private RecipeModel? _explicitRecipe;

    /// <summary>Some more of it takes the place of what can't be given.</summary>
    [Saved] private Parameter<int>? _explicitGold;

    [Saved] private SkillModel? _explicitSkill;
    [Saved] private SkillModel?[] _explicitSkills = [];
    [Saved] private LegendModel? _explicitLegend;
    [Saved] private LegendModel?[] _explicitLegends = [];
    [Saved] private CompanionModel? _explicitCompanion;
    [Saved] private CompanionModel?[] _explicitCompanions = [];
    /// <summary>
    /// Serves only to name the thing in the message. If no such entity exists, that sentence is
    /// left out.
    /// </summary>
    [Saved] private Parameter<string> _entityGUID = new();
    [Saved] private Parameter<bool> _conditionalTo = new();

    /// <summary>Gets the name of the first thing gained.</summary>
    [Saved, Output] private Parameter<string>? _outputFirstKey;

    /// <summary>
    /// While this is off, the two filters below have no effect on the draw.
    /// </summary>
    [Saved] private bool _isItemFiltered;
    [Saved] private RandomLootFilters _itemTypeFilter;
    [Saved] private WeaponClasses[] _weaponClassFilter = [];
    [Saved] private bool _isRecipeFiltered;
    [Saved] private RandomLootFilters _recipeTypeFilter;
    [Saved] private WeaponClasses[] _weaponClassRecipeFilter = [];

    protected override IEnumerable<Parameter> OwnSubParameters => _lootEntries.SelectMany(entry => entry.Parameters);

    /// <summary>Whether the treasure is one thing of one kind.</summary>
    private bool IsSingleTreasure
    {
        get
        {
            bool[] kinds =
            [
                _isLootEnabled, _isRawMaterialEnabled, _isItemEnabled, _isConsumablesEnabled, _isRecipesEnabled, _isGoldEnabled,
                _isSkillEnabled, _isLegendEnabled, _isCompanionEnabled
            ];
            // This judges the settings, not the outcome: a single treasure may still turn out
            // empty. One item in the single field and one in the array make 1 + 1 > 1, hence a
            // list.
            return kinds.Count(isEnabled => isEnabled) == 1
                && !(_isLootEnabled && _lootEntries.Length > 1)
                && !(_isConsumablesEnabled && _consumablePairs.Length > 1)
                && !(_isRawMaterialEnabled && _rawMaterialPairs.Length > 1)
                && !(_isItemEnabled && HasSeveral(_explicitItem, _explicitItems))
                && !(_isSkillEnabled && HasSeveral(_explicitSkill, _explicitSkills));
        }
    }

    private static bool HasSeveral(ModelBase? single, ModelBase?[] several) => several.Length + (single == null ? 0 : 1) > 1;
}
