/// <summary>Names that sound is asked for by: events, banks and volumes.</summary>
public static class AudioConstants
{
    // The volumes that players set, from 0 to 100
    public const string MusicVolume = "MusicVolume";
    /// <summary>
    /// Constants are copied into the code that uses them when it is compiled. After a value
    /// changes, assemblies that read it must be built again, or they go on asking by the old name.
    /// </summary>
    public const string SFXVolume = "SFXVolume";
    public const string HeroVoiceVolume = "HeroVoiceVolume";

    // Banks. Those that end in an underscore are followed by a product, an act or a hero
    public const string SOUNDBANK_MUSIC_TITLESCREEN = "Music_Title";
    public const string SOUNDBANK_MUSIC_QUEST = "Music_Quest_Shared";
    public const string SOUNDBANK_EMOTIONAL_BEATS = "Music_Emotional_Beats";
    /// <summary>
    /// The underscore is already part of the value, so whoever joins a hero to it adds none:
    /// "Music_Hero_" and "Tessaly" give "Music_Hero_Tessaly".
    /// </summary>
    public const string SOUNDBANK_HERO_MUSIC = "Music_Hero_";
    public const string SOUNDBANK_ENEMIES = "SFX_Enemies_";
    public const string SOUNDBANK_INTERACTABLES = "SFX_Interactables_";
    /// <summary>
    /// The plural matters: this bank prefix is "Voice_Heroes_", while the events further down begin
    /// with "Voice_Hero". A test for that shorter beginning matches the bank names too.
    /// </summary>
    public const string SOUNDBANK_HERO_VOICES = "Voice_Heroes_";
    public const string SOUNDBANK_VILLAIN_VOICES = "Voice_Villains_";

    // Interface
    public const string UI_CLICK_POS = "UI_Click_Pos";
    public const string UI_CLICK_NEG = "UI_Click_Neg";
    /// <summary>
    /// This value is also the beginning of "UI_Click_Pos" and "UI_Click_Neg". Compare whole names;
    /// a search by beginning finds all three.
    /// </summary>
    public const string UI_CLICK = "UI_Click";
    public const string UI_CANCEL = "UI_Cancel";
    public const string UI_CONFIRM = "UI_Confirm";
    public const string UI_SELECT = "UI_Select";
    public const string UI_DESELECT = "UI_Deselect";
    public const string UI_MENU_CLOSE = "UI_Menu_Close";
    public const string UI_MENU_OPEN = "UI_Menu_Open";
    /// <summary>
    /// The value ends in "Whoosh", not in "Generic". The text on the right is what gets passed on,
    /// so it can't be worked out from the constant's name.
    /// </summary>
    public const string UI_MENU_GENERIC = "UI_Menu_Whoosh";
    public const string UI_WARNING = "UI_Warning";
    public const string UI_EMBARK = "UI_Embark";
    public const string UI_WRITE = "UI_Writing";
    public const string UI_JOURNEY = "UI_Journey";
    public const string UI_HEROIC = "UI_Heroic";
    public const string UI_WARFARE = "UI_Warfare";
    public const string UI_STANDARD = "UI_Standard";
    /// <summary>
    /// This value and the next stand among the interface sounds without the "UI_" beginning, so a
    /// filter on that beginning passes them by.
    /// </summary>
    public const string SHOW_BANNER = "UpdateBanner";
    public const string LOAD_COMPLETE = "Load_Complete";

    // Party, feats and places of the map and the city
    public const string FEAT_COMPLETE = "Feat_Complete";
    public const string VIRTUE_QUESTION = "Virtue_Question";
    public const string QUEST_SELECT = "WM_Quest_Select";
    /// <summary>
    /// The six values are "Select_" and a bare hero name as HeroKeyNameToName gives it. Whoever
    /// renames a hero has to keep the table and these values in step, and the hero beats at the end
    /// of the constants as well.
    /// </summary>
    public const string SELECT_TESSALY = "Select_Tessaly";
    public const string SELECT_OSTRA = "Select_Ostra";
    public const string SELECT_PELLAM = "Select_Pellam";
    public const string SELECT_DORRIN = "Select_Dorrin";
    public const string SELECT_QUILLON = "Select_Quillon";
    public const string SELECT_MERUVEL = "Select_Meruvel";
    public const string FACTION_SELECT = "Faction_Select";
    public const string BUILDING_SELECT = "Building_Select";
    public const string WORLDMAP_CLICK = "UI_Worldmap_Click";

    // Items and rewards
    public const string WEAPON_PART = "AR_Change_Part";
    public const string WEAPON_RUNE = "AR_Change_Rune";
    /// <summary>
    /// The beginnings "AR_", "CR_" and "SH_" are in the values but not in the constants' names.
    /// Keep them when you edit, since the value is the whole name that is asked for.
    /// </summary>
    public const string CRAFT_ITEM = "CR_Craft";
    public const string GIVE_GOLD = "Reward_Gold";
    public const string GIVE_RECIPE = "Reward_Recipe";
    public const string GIVE_GENERIC = "Reward_Generic";
    public const string SELECT_ITEM = "SH_Item_Select";

    // The board
    public const string PLACE_GENERIC = "Place_Generic";
    public const string INTERACT_ON_FIRE = "Interact_Fire";
    public const string LUCKY_CHARM = "LuckyCharm_Sound";
    public const string WOUND_SOUND = "Wound_Sound";
    public const string DARKNESS_PHASE = "Darkness_Phase";
    public const string WEAKNESS_DISCOVERED = "Weakness_Discovered";
    public const string RESISTANCE_DISCOVERED = "Resistance_Discovered";
    /// <summary>
    /// The seven condition values share the form "Condition_" and the condition with one capital,
    /// such as "Condition_Dazed". A name built from an upper-case key would differ in case from the
    /// constant.
    /// </summary>
    public const string CONDITION_AFFLICTED = "Condition_Afflicted";
    public const string CONDITION_DAZED = "Condition_Dazed";
    public const string CONDITION_DOOMED = "Condition_Doomed";
    public const string CONDITION_ENFEEBLED = "Condition_Enfeebled";
    public const string CONDITION_EXPOSED = "Condition_Exposed";
    public const string CONDITION_SLOWED = "Condition_Slowed";
    public const string CONDITION_CONFUSED = "Condition_Confused";
    /// <summary>
    /// The words stand in another order in the value: the constant begins with SELECT, the text
    /// with "Attack".
    /// </summary>
    public const string SELECT_ENEMY_ATTACK = "Attack_Enemy_Select";
    public const string WEAPON_SELECT = "Weapon_Select";
    public const string HERO_PHASE = "Hero_Phase";

    // Voices. A name follows
    public const string HERO_SOUND = "Voice_Hero";
    /// <summary>
    /// Unlike the bank prefixes, the voice values end without an underscore, so a separator before
    /// the name has to come from whoever joins them. "Voice_Hero" is also the beginning of the
    /// eight that follow it.
    /// </summary>
    public const string HERO_ATTACK = "Voice_Hero_Attack";
    public const string HERO_MINOR_WOUND = "Voice_Hero_Minor_Wound";
    public const string HERO_MAJOR_WOUND = "Voice_Hero_Major_Wound";
    public const string HERO_WIN = "Voice_Hero_Win";
    public const string HERO_LOSE = "Voice_Hero_Lose";
    public const string HERO_TREASURE = "Voice_Hero_GiveTreasure";
    public const string HERO_FEAT = "Voice_Hero_Feat";
    public const string HERO_SELECT = "Voice_Hero_Select";
    /// <summary>
    /// Without "Voice_" in front, unlike the hero events above, so code that sorts voices by that
    /// beginning does not find this one.
    /// </summary>
    public const string ENEMY_SOUND = "Enemy";

    // Music. What ends in STATE switches a layer of the music that plays
    public const string MUSIC_TITLESCREEN_PLAY = "Music_Titlescreen_Play";
    public const string MUSIC_TITLESCREEN_STOP = "Music_Titlescreen_Stop";
    public const string MUSIC_TITESCREEN_SUBMENU_STATE = "Sub_Menu";
    /// <summary>
    /// STATE is in the constant's name and not in the value. Nothing in a text like "Title" or
    /// "Town" tells a state from an event, so the caller has to know which of the two it passes.
    /// </summary>
    public const string MUSIC_TITLESCREEN_STATE = "Title";
    public const string MUSIC_CAMPAIGN_PLAY = "Music_Campaign_Play";
    public const string MUSIC_CAMPAIGN_STOP = "Music_Campaign_Stop";
    public const string MUSIC_CAMPAIGN_MAP_STATE = "Campaign_Map";
    public const string MUSIC_CAMPAIGN_TOWN_STATE = "Town";
    public const string MUSIC_CAMPAIGN_ARMORY_STATE = "Armory";
    public const string MUSIC_CAMPAIGN_CRAFTING_STATE = "Crafting";
    public const string MUSIC_CAMPAIGN_MARKET_STATE = "Market";
    /// <summary>
    /// The two QXV04 values are the plain town and map states with "_QXV04" at the end. Armory,
    /// crafting and market have no such partner here, so adding the ending to them gives names that
    /// no constant holds.
    /// </summary>
    public const string MUSIC_CAMPAIGN_TOWN_STATE_QXV04 = "Town_QXV04";
    public const string MUSIC_CAMPAIGN_MAP_STATE_QXV04 = "Campaign_Map_QXV04";
    public const string MUSIC_QUEST_STOP = "Music_Quest_Stop";
    /// <summary>
    /// Three names start quest music and one stops it. The starts carry a mood where the title,
    /// campaign and cutscene music have "Play", so swapping "Stop" for "Play" does not lead to
    /// them.
    /// </summary>
    public const string MUSIC_QUEST_PLAY_MYSTERY = "Music_Quest_Mystery";
    public const string MUSIC_QUEST_PLAY_DANGER = "Music_Quest_Danger";
    public const string MUSIC_QUEST_PLAY_DESPERATION = "Music_Quest_Desperation";
    public const string MUSIC_CUTSCENE_PLAY = "Music_Cutscene_Play";
    public const string MUSIC_CUTSCENE_STOP = "Music_Cutscene_Stop";
    public const string MUSIC_QUEST_ENEMY_ACTIVATE_STATE = "Music_Enemy_Activate";
    /// <summary>
    /// This state begins like the hero music banks, "Music_Hero_". Taken apart by that prefix, it
    /// would yield "Attack" as if it were a hero.
    /// </summary>
    public const string MUSIC_QUEST_HERO_ATTACK_STATE = "Music_Hero_Attack";
    public const string MUSIC_QUEST_DARKNESS_STATE = "Music_Phase_Darkness";
    public const string MUSIC_QUEST_HERO_STATE = "Music_Phase_Hero";
    public const string MUSIC_QUEST_SETUP_STATE = "Music_Phase_Setup";
    public const string MUSIC_QUEST_RETURN_STATE = "Music_Phase_Return";
    public const string MUSIC_QUEST_HERO_RETURN_STATE = "Hero_Music_Return";

    // Emotional beats, which play in place of the music
    public const string MUSIC_EMOTIONAL_BEAT_START = "Beat_Start";
    /// <summary>
    /// Start and stop share "Beat_" with the beats themselves, so that beginning alone does not
    /// show whether a name is a beat.
    /// </summary>
    public const string MUSIC_EMOTIONAL_BEAT_STOP = "Beat_Stop";
    public const string MUSIC_EMOTIONAL_BEAT_ADVENTUROUS = "Beat_Adventurous";
    public const string MUSIC_EMOTIONAL_BEAT_FEAR = "Beat_Fear";
    public const string MUSIC_EMOTIONAL_BEAT_GRIEF = "Beat_Grief";
    public const string MUSIC_EMOTIONAL_BEAT_TENSION = "Beat_Tension";
    public const string MUSIC_EMOTIONAL_BEAT_WARMTH = "Beat_Warmth";
    public const string MUSIC_EMOTIONAL_BEAT_WONDERMENT = "Beat_Wonderment";
    /// <summary>
    /// From here on the values are "Beat_", a bare hero name and a variant, while the constants run
    /// hero and variant together: TESSALYAMBIENT stands for "Beat_Tessaly_Ambient".
    /// </summary>
    public const string MUSIC_EMOTIONAL_BEAT_TESSALYAMBIENT = "Beat_Tessaly_Ambient";
    public const string MUSIC_EMOTIONAL_BEAT_TESSALYLOW = "Beat_Tessaly_Low";
    public const string MUSIC_EMOTIONAL_BEAT_DORRINAMBIENT = "Beat_Dorrin_Ambient";
    public const string MUSIC_EMOTIONAL_BEAT_DORRINLOW = "Beat_Dorrin_Low";
    /// <summary>
    /// Meruvel has Low and High where the other five heroes have Ambient and Low. A name built with
    /// "_Low" fits all six; one built with "_Ambient" has no constant for Meruvel.
    /// </summary>
    public const string MUSIC_EMOTIONAL_BEAT_MERUVELLOW = "Beat_Meruvel_Low";
    public const string MUSIC_EMOTIONAL_BEAT_MERUVELHIGH = "Beat_Meruvel_High";
    public const string MUSIC_EMOTIONAL_BEAT_OSTRAAMBIENT = "Beat_Ostra_Ambient";
    public const string MUSIC_EMOTIONAL_BEAT_OSTRALOW = "Beat_Ostra_Low";
    public const string MUSIC_EMOTIONAL_BEAT_PELLAMAMBIENT = "Beat_Pellam_Ambient";
    public const string MUSIC_EMOTIONAL_BEAT_PELLAMLOW = "Beat_Pellam_Low";
    public const string MUSIC_EMOTIONAL_BEAT_QUILLONAMBIENT = "Beat_Quillon_Ambient";
    public const string MUSIC_EMOTIONAL_BEAT_QUILLONLOW = "Beat_Quillon_Low";

    /// <summary>The bare names of the heroes, by the keys of their names.</summary>
    public static readonly IReadOnlyDictionary<string, string> HeroKeyNameToName = new Dictionary<string, string>
    {
        ["HERO_TESSALY_NAME"] = "Tessaly",
        ["HERO_OSTRA_NAME"] = "Ostra",
        ["HERO_MERUVEL_NAME"] = "Meruvel",
        ["HERO_QUILLON_NAME"] = "Quillon",
        ["HERO_PELLAM_NAME"] = "Pellam",
        ["HERO_DORRIN_NAME"] = "Dorrin"
    };

    /// <summary>The bare names of the heroes, by their ids in each act.</summary>
    public static readonly IReadOnlyDictionary<string, string> HeroIDToName = new Dictionary<string, string>
    {
        ["HERO_TESSALY"] = "Tessaly",
        ["HERO_OSTRA"] = "Ostra",
        ["HERO_MERUVEL"] = "Meruvel",
        ["HERO_QUILLON"] = "Quillon",
        ["HERO_PELLAM"] = "Pellam",
        ["HERO_DORRIN"] = "Dorrin",
        ["HERO_TESSALY_ACT2"] = "Tessaly",
        ["HERO_OSTRA_ACT2"] = "Ostra",
        ["HERO_MERUVEL_ACT2"] = "Meruvel",
        ["HERO_QUILLON_ACT2"] = "Quillon",
        ["HERO_PELLAM_ACT2"] = "Pellam",
        ["HERO_DORRIN_ACT2"] = "Dorrin"
    };
}
