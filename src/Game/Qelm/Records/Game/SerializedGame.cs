namespace Orvik.Qelm;

/// <summary>
/// A campaign: everything that a save or a step back must restore. All saved fields stand in this file, since their
/// order is that of the file. After a step back only this record is still the same object; those in it are new.
/// </summary>
public sealed partial class SerializedGame : IBeforeWriting, IAfterReading
{
    /// <summary>Tells campaigns apart, here and in the cloud.</summary>
    public string SaveSlotGUID = Guid.NewGuid().ToString("N");

    public string PartyName = "";

    /// <summary>The quest being played, or the one chosen next.</summary>
    public string QuestId = "";

    /// <summary>Where the party stands on the world map.</summary>
    public string CurrentDestinationId = "";

    public string CampaignId;
    public string MainMusicKey = "";
    public string SubMusicKey = "";
    public DifficultySetting GameDifficulty = DifficultySetting.Standard;
    public GamePhase CurrentGamePhase;
    public GameObjectiveData CurrentObjectiveData = new();

    /// <summary>The objective of saves before version 1.0.1.1, like the next one.</summary>
    public string CurrentObjective = "";

    public bool IsFinalObjective;
    public int EncounterIndex;

    /// <summary>How often the party can still find loot in this quest.</summary>
    public int LootRemaining = GameConstants.DEFAULT_LOOT_REMAINING;

    /// <summary>How many uncommon materials the quest has given.</summary>
    public int LootUncommon;

    public int Gold;
    public int PartyXP;

    /// <summary>Set by developers to play a quest as if the campaign had come further; -1 for the real progress.</summary>
    public int CampaignProgressionOverride = -1;

    public int FeatRerollsRemaining;

    /// <summary>Which <see cref="EnemyMechanicalTraits"/> random spawns leave out for the rest of the quest.</summary>
    public int DynamicExcludedEnemyMechanicalTraits;

    /// <summary>Which <see cref="EnemyThemeTraits"/> random spawns leave out for the rest of the quest.</summary>
    public int DynamicExcludedEnemyThemeTraits;

    public List<string> OwnedProductIDs = [];
    public List<SerializedCraftingMaterial> CraftingMaterials = [];
    public List<SerializedItem> ItemInventory = [];

    /// <summary>Found in this quest, and gone after it.</summary>
    public List<SerializedConsumableItem> QuestConsumables = [];

    public List<SerializedRecipe> DiscoveredRecipes = [];

    /// <summary>The rune weapons that the party's parts make. Any hero may carry them.</summary>
    public List<string> SharedWeaponIds = [];

    public List<EnemyVulnerabilityFlags> DiscoveredEnemyVulnerabilities = [];

    /// <summary>Every hero of the campaign, in the order of the catalogue; none before <see cref="CampaignActs.Initialize"/>.</summary>
    public SerializedPlayer[] AllPlayers = [];

    public List<SerializedEnemy> Enemies = [];
    public List<EnemyTypes> EnemyRandSpawnBlockList = [];
    public List<string> EnemyModelRandSpawnBlockList = [];
    public List<SerializedEnemySpawnTracker> LimitedEnemySpawnList = [];
    public List<string> UnavailableHeroes = [];

    /// <summary>What the quest's trees hold ready to join the fight.</summary>
    public List<EnemyTypes> EnemyReserveList = [];

    public List<string> UnlockedSkills = [];
    public List<string> UnlockedLegends = [];
    public List<string> UnlockedCompanions = [];
    public List<SerializedShopItem> ShopData = [];
    public SerializedWorldSetup WorldSetup = new();
    public SerializedHeroAttackAlgorithm HeroAttackAlgorithm = new();
    public List<SerializedFeatProgress> FeatProgresses = [];
    public SerializedFeatsData FeatsData = new();
    public List<string> RealCompletedFeats = [];

    /// <summary>Offered to the players, who have not chosen yet.</summary>
    public List<string> PendingNewFeatIds = [];

    public int TotalFeatsRerolled;

    /// <summary>The hashes of completed feats in saves before version 1.1.0, like the next one for pending feats.</summary>
    public List<int> CompletedFeats = [];

    public List<int> PendingNewFeatHashIds = [];

    /// <summary>What the shop may offer and the party does not own yet.</summary>
    public List<string> AvailableRecipeIds = [];

    public List<string> AvailableItemIds = [];

    /// <summary>Names the scene object whose tree runs the world map.</summary>
    public string WorldMapDTGUID = "";

    public List<SerializedTravelEvent> AvailableTravelEvents = [];
    public List<string> ActiveDestinationIds = [];
    public List<string> CompletedDestinationIds = [];
    public List<string> CompletedNarrativeEventIds = [];
    public List<SerializedCityEvent> ActiveCityEvents = [];
    public List<string> CompletedCityEventIds = [];
    public List<SerializedActionIcon> SavedActionIcons = [];
    public SerializedStorySlot StoryData = new();
    public SerializedQuestSummary QuestSummary = new();

    /// <summary>The order in which the enemies activate.</summary>
    public List<string> SortedEnemyGUIDs = [];

    public List<SerializedCampaignLogEntry> CampaignLogEntries = [];

    /// <summary>Decides what the present quest draws, so that who leaves before its first round is told the same again.</summary>
    public int QuestSeed;

    /// <summary>For which quest the players last chose a party on the map. It stands ready when they come back to that quest.</summary>
    public string ChosenPartyQuestId = "";

    public List<string> ChosenParty = [];

    public List<EnemyRuledOutTrait> RuledOutTraits = [];

    /// <summary>Consumables that the players said were used up in this quest, one entry for each.</summary>
    public List<string> SpentConsumableIds = [];

    /// <summary>Played in the enemies' last turn, for the heroes to remember in theirs.</summary>
    public List<SerializedLastingCard> LastingCards = [];

    private SerializedGame() : this("") { }

    public SerializedGame(string campaignId) => CampaignId = campaignId;
}
