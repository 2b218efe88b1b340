/// <summary>Ids, names of packs, files and blackboards, save limits, colours and links that content and saves share.</summary>
public static class DataConstants
{
    // Campaigns and quests
    public const string ACT_1_CAMPAIGN_ID = "Campaign_1";
    /// <summary>
    /// AsCampaignId returns this for Act.ActII, whose enum value is 1. The digit in the id runs one
    /// ahead of the enum, so a cast of the act to a number doesn't give the id.
    /// </summary>
    public const string ACT_2_CAMPAIGN_ID = "Campaign_2";
    public const string ACT_3_CAMPAIGN_ID = "Campaign_3";
    public const string ACT_1_QUEST_ONE_ID = "STORY_QUEST_1";
    public const string ACT_2_QUEST_ONE_ID = "ACT2_QUEST_1";
    public const string ACT_1_QUEST_FINALE_ID = "STORY_QUEST_14";
    /// <summary>
    /// The last of the eleven ids in QUESTS_COMPLETED_ACT_2. The first and last quests of both acts
    /// are written out a second time in their lists, so constant and list must change together, or
    /// the quest no longer matches its entry.
    /// </summary>
    public const string ACT_2_QUEST_FINALE_ID = "ACT2_QUEST_11";
    public const string ACT_1_BB_QUEST_14 = "Quest_14";
    public const string ACT_1_TRANSFER_CITY_EVENT_ID = "CITY_EVENT_8";
    public const string ACT_1_PRE_FINALE_CITY_EVENT_ID = "CITY_EVENT_5";
    public const string CITY_YSKETH = "DESTINATION_YSKETH";
    public const string CITY_CITADEL = "DESTINATION_CITADEL";

    /// <summary>Counted as completed in every campaign that has left act one behind.</summary>
    public static readonly IReadOnlyList<string> QUESTS_COMPLETED_ACT_1 =
    [
        "STORY_QUEST_1", "STORY_QUEST_2", "STORY_QUEST_3", "STORY_QUEST_4_S", "STORY_QUEST_5", "STORY_QUEST_6",
        "STORY_QUEST_7", "STORY_QUEST_8", "STORY_QUEST_9", "STORY_QUEST_10", "STORY_QUEST_11", "STORY_QUEST_12",
        "STORY_QUEST_13", "STORY_QUEST_14",
    ];

    /// <summary>Counted as completed in every campaign that has left act two behind.</summary>
    public static readonly IReadOnlyList<string> QUESTS_COMPLETED_ACT_2 =
    [
        "ACT2_QUEST_1", "ACT2_QUEST_2", "ACT2_QUEST_3", "ACT2_QUEST_4", "ACT2_QUEST_5", "ACT2_QUEST_6",
        "ACT2_QUEST_7", "ACT2_QUEST_8", "ACT2_QUEST_9", "ACT2_QUEST_10", "ACT2_QUEST_11",
    ];

    public const int CAMPAIGN_PROGRESS_START_ACT1 = 0;
    public const int CAMPAIGN_PROGRESS_START_ACT2 = 48;

    /// <summary>{0} is the hero's name in upper case.</summary>
    public const string DEFAULT_HERO_FEAT_ID_ACT_2 = "FEAT_{0}_13";
    /// <summary>
    /// string.Format fills in the name: for a hero called MIRA the result is FEAT_MIRA_21. The
    /// number differs from that of act two, so the two templates can't be exchanged.
    /// </summary>
    public const string DEFAULT_HERO_FEAT_ID_ACT_3 = "FEAT_{0}_21";

    // Products, items and places
    public const string PRODUCT_KEYNAME_CORE = "PRODUCT_CORE_SET";
    public const string PRODUCT_KEYNAME_ACT_2 = "PRODUCT_ACT_2";
    public const string VIGOR_POTION_ID = "CSM_VIGOR_POTION";
    public const string MAGE_SIGHT_ID = "TRINKET18_ID";
    /// <summary>
    /// The plain id with a plus sign at its end. The two strings aren't equal, so a test for
    /// MAGE_SIGHT_ID misses the upgraded trinket; code that means either has to compare with both.
    /// </summary>
    public const string MAGE_SIGHT_UPGRADED_ID = "TRINKET18_ID+";
    public const string MAGE_SIGHT_ABILITY_KEY = "TRINKET_MAGE_SIGHT_ACTIVATE";
    public const string WEAPON_CLASS_POLEAXE = "WEAPON_POLEAXE";
    /// <summary>
    /// These six ids are built from a slot number and a letter: the halls share slot 1, the towers
    /// slot 2 and the conclaves slot 3, each as A or B. The number alone therefore doesn't tell
    /// which building is meant.
    /// </summary>
    public const string BUILDING_MAGISTRATES_HALL = "UI_BUILDING_SLOT_1_A";
    public const string BUILDING_MERCHANTS_HALL = "UI_BUILDING_SLOT_1_B";
    public const string BUILDING_ALCHEMY_TOWER = "UI_BUILDING_SLOT_2_A";
    public const string BUILDING_ARMORY_TOWER = "UI_BUILDING_SLOT_2_B";
    public const string BUILDING_DELVERS_CONCLAVE = "UI_BUILDING_SLOT_3_A";
    public const string BUILDING_EMBASSY_CONCLAVE = "UI_BUILDING_SLOT_3_B";

    // Messages and health
    public const string DEFAULT_EXPLORE_PREVIEW = "DEFAULT_EXPLORE_PREVIEW";
    public const string TERRAIN_BURNING_INSPECT = "TERRAIN_BURNING_INSPECT";
    public const string ENEMY_CONFUSION_ACTIVATION_01 = "ENEMY_CONFUSION_ACTIVATION_01";
    public const string ENEMY_CONFUSION_ACTIVATION_02 = "ENEMY_CONFUSION_ACTIVATION_02";

    /// <summary>Stands for the enemy's name in activation texts.</summary>
    public const string ENTITY_NAME = "<EntityName>";
    public const int MAX_NUM_CHOICES = 5;
    public const int HERO_HEALTH_MINOR_INJURY = 1;
    public const int HERO_HEALTH_MAJOR_INJURY = 2;

    // Blackboards, and the values that the acts keep on theirs
    public const string BB_GLOBAL = "@Global_BB";
    public const string BB_GLOBAL_TIMING = "@Global_Timing_BB";
    /// <summary>
    /// Unlike the other BB_ names it has no @ in front, so code mustn't add one or expect one when
    /// it compares blackboard names.
    /// </summary>
    public const string BB_QUEST = "Quest_BB";
    public const string BB_ACT_1 = "@Act_1_BB";
    public const string BB_ACT_2 = "@Act_2_BB";
    public const string BB_ACT_3 = "@Act_3_BB";
    public const string BB_Tactic = "@Tactic_BB";
    /// <summary>
    /// Content and saves hold these words themselves. A changed word no longer equals what an
    /// existing save contains, so a comparison with it would silently fail.
    /// </summary>
    public const string ACTBB_QUEST_WIN = "WIN";
    public const string ACTBB_QUEST_LOSE = "LOSE";
    public const string ACTBB_GUILD_APPEALED_ALCHEMISTS = "ALCHEMISTS";
    public const string ACTBB_GUILD_APPEALED_SMITHS = "SMITHS";
    public const string ACTBB_DRAGON_SKULL_KEPT = "KEPT";
    public const string ACTBB_DRAGON_SKULL_DESTROYED = "DESTROYED";
    public const string ACTBB_SENT_TO_EYRIE_GOLEMS = "GOLEMS";
    public const string ACTBB_SENT_TO_EYRIE_RUNESTONES = "RUNESTONES";
    public const string ACTBB_QUILLON_WORD_MEND = "MEND";
    public const string ACTBB_QUILLON_WORD_SHAPE = "SHAPE";
    public const string ACTBB_QUILLON_WORD_SHATTER = "SHATTER";

    // Saved games. In the paths, {0} is the data folder and {1} the slot.
    public const string DATETIME_FORMAT = "yyyy-MM-dd_HH-mm-ss";
    public const int MAX_SAVE_SLOT = 10;
    public const int MAX_NUM_AUTO_SAVES = 5;
    /// <summary>
    /// Decimal, not binary: a file of 1.5 MiB has 1,572,864 bytes and is 72,864 over the limit. The
    /// type long matches FileInfo.Length, so the two compare without a cast.
    /// </summary>
    public const long MAX_SAVE_FILE_SIZE = 1500000;
    /// <summary>
    /// Lies below FIRST_SAVE_INDEX, so a loop that starts there passes over the debug slot.
    /// DebugConstants holds the same index once more, and both must agree.
    /// </summary>
    public const int DEBUG_SAVE_INDEX = 0;
    public const int FIRST_SAVE_INDEX = 1;
    /// <summary>
    /// Negative, so it can't meet a slot counted from 0, and it isn't the -1 that IndexOf returns
    /// for a missing entry.
    /// </summary>
    public const int INVALID_SLOT_INDEX = -2;
    /// <summary>
    /// The dot is part of these three endings, so they are appended to a bare file name; a further
    /// dot would make "name..sav".
    /// </summary>
    public const string SAVE_FILE_EXT = ".sav";
    public const string BACKUP_FILE_EXT = ".backup";
    public const string QLOG_FILE_EXT = ".qlog";
    public const string SAVE_DIRECTORY_PARENT_PATH = "{0}/SavedGames";
    /// <summary>
    /// With the data folder /game/Data and slot 3 this gives /game/Data/SavedGames/3.
    /// </summary>
    public const string SAVE_DIRECTORY_PATH = "{0}/SavedGames/{1}";
    /// <summary>
    /// The two dots climb out of the data folder, so the saves lie beside it: /game/Data leads to
    /// /game/SavedGames.
    /// </summary>
    public const string ENGINE_SAVE_DIRECTORY_PARENT_PATH = "{0}/../SavedGames";
    public const string ENGINE_SAVE_DIRECTORY_PATH = "{0}/../SavedGames/{1}";
    /// <summary>
    /// A sibling of the engine's save folder with a name of its own, which keeps saves written
    /// there from mixing with played ones.
    /// </summary>
    public const string TEST_SAVE_DIRECTORY_PARENT_PATH = "{0}/../SavedGamesTests";
    public const string TEST_SAVE_DIRECTORY_PATH = "{0}/../SavedGamesTests/{1}";

    // Content packs and paths inside them
    public const string DATABASE_AB_NAME = "qelm/data";
    public const string RULES_AB_NAME = "qelm/rules";
    public const string ITEMS_AB_NAME = "qelm/items";
    public const string UITEXTURES_AB_NAME = "qelm/uitextures";
    public const string SHARED_MATERIALS_AB_NAME = "qelm/sharedmaterials";
    public const string GAMEREQ_AB_NAME = "qelm/gamereq";
    public const string UI_AB_NAME = "qelm/ui";
    public const string CUTSCENE_AB_NAME = "qelm/cutscenes";
    public const string AB_STORY_MSG_BACKGROUNDS = "qelm/storymessagebackgrounds";
    public const string AB_STORY_MSG_CHARACTERS = "qelm/storymessagecharacters";
    public const string GLOBAL_AUDIO_AB_NAME = "audio/global";
    public const string AVAILABLE_LANGUAGE = "Qelm/Localization/AvailableLanguages.asset";
    public const string LOCALIZATION = "Qelm/Localization";
    /// <summary>
    /// The same folder as LOCALIZATION, but with Assets/ in front. The two forms aren't
    /// interchangeable where a path is compared or looked up as text.
    /// </summary>
    public const string ASSET_LOCALIZATION = "Assets/Qelm/Localization";
    public const string ASSET_QUESTS = "Assets/Qelm/Quests";
    public const string GLOSSARY_PATH = "Assets/Qelm/GlossaryTerms";

    // Tags of the objects on a quest board
    public const string TAG_QUEST_3D_AREA = "Quest 3D Area";
    public const string TAG_QUEST_2D_PARENT = "Quest 2D Parent";
    public const string TAG_QUEST_2D_AREA = "Quest 2D Area";
    public const string TAG_QUEST_2D_SQUARE = "Quest 2D Square";

    // Colours
    public static readonly Color COLOR_AREA_HIGHLIGHT = new(1, 1, 1);
    public static readonly Color COLOR_AREA_DARKENED = new(0.5f, 0.5f, 0.5f);
    public static readonly Color COLOR_RARITY_COMMON = new(0.5f, 0.5f, 0.5f);
    public static readonly Color COLOR_RARITY_UNCOMMON = new(0, 1, 0);
    /// <summary>
    /// FromBytes takes channels from 0 to 255, where the constructor above takes 0 to 1. This gold
    /// is about 0.83, 0.69 and 0.22 on the smaller scale; mixing the scales up would give a wrong
    /// colour.
    /// </summary>
    public static readonly Color COLOR_RARITY_GOLD = Color.FromBytes(212, 175, 55);
    public static readonly Color COLOR_GAINED_ITEM = Color.FromBytes(102, 176, 105);
    public static readonly Color COLOR_REMOVED_ITEM = Color.FromBytes(188, 53, 52);
    public static readonly Color COLOR_WEAK_OR_RESIST_HIT = Color.FromBytes(45, 212, 5);
    /// <summary>
    /// The fourth byte is the opacity: 128 of 255 is about one half, so what lies beneath shows
    /// through.
    /// </summary>
    public static readonly Color COLOR_WEAK_OR_RESIST_TEMPORARY = Color.FromBytes(255, 255, 0, 128);
    public static readonly Color COLOR_UI_HIGHLIGHT = Color.FromBytes(76, 185, 255);
    // The interface's own green and red: purer ones are hard to read on its dark plates.
    public static readonly Color COLOR_DIFFICULTY_HANDICAP_GREEN = Color.FromBytes(116, 199, 172);
    public static readonly Color COLOR_DIFFICULTY_HANDICAP_YELLOW = Color.FromBytes(248, 185, 88);
    public static readonly Color COLOR_DIFFICULTY_HANDICAP_RED = Color.FromBytes(255, 154, 134);
    public static readonly Color COLOR_PRODUCT_LABEL_HIDDEN = Color.FromBytes(72, 72, 72);
    public static readonly Color COLOR_ORANGE_TEXT_UI = Color.FromBytes(238, 131, 0);

    /// <summary>By a faction's reputation status, from hostile to friendly.</summary>
    public static readonly IReadOnlyList<Color> COLOR_FACTION_REPUTATION_STATUS =
    [
        Color.FromBytes(173, 69, 0), Color.FromBytes(185, 115, 0), Color.FromBytes(212, 162, 0),
        Color.FromBytes(164, 166, 43), Color.FromBytes(107, 176, 52), Color.FromBytes(28, 154, 0),
    ];

    // Languages
    public const string ENGLISH_LAN_CODE = "en";
    public const string SPANISH_LAN_CODE = "es";
    public const string FRENCH_LAN_CODE = "fr";
    public const string GERMAN_LAN_CODE = "de";
    public const string ITALIAN_LAN_CODE = "it";
    public const string PORTUGUESE_LAN_CODE = "pt";
    public const string POLISH_LAN_CODE = "pl";
    public const string HUNGARIAN_LAN_CODE = "hu";
    /// <summary>
    /// Two codes share zh, so the region has to stay; a cut to two letters would merge both kinds
    /// of Chinese. .NET spells the culture zh-CN, so a comparison with culture names must ignore
    /// case.
    /// </summary>
    public const string CHINESE_SIMPLIFIED_LAN_CODE = "zh-cn";
    public const string CZECH_LAN_CODE = "cs";
    public const string KOREAN_LAN_CODE = "ko";
    public const string RUSSIAN_LAN_CODE = "ru";
    public const string CHINESE_TRADITIONAL_LAN_CODE = "zh-tw";

    // Pages on the web. There are none yet; a button with an empty link does nothing.
    public static readonly string PRODUCT_URL_LEARN_MORE_CORE = "";
    public static readonly string PRODUCT_URL_LEARN_MORE_ACT_2 = "";
    public static readonly string FICTION_URL_BOOKS = "";
    public static readonly string ENGLISH_FAQ_URL = "";
}
