/// <summary>Log tags of the services, and what developers' saves are called.</summary>
public static class DebugConstants
{
    /// <summary>
    /// AudioController logs with a TAG_LOG of its own that has the same text, so a change here
    /// alone leaves its log lines under the old tag.
    /// </summary>
    public const string TAG_LOG_AUDIO_CONTROLLER = "AudioController";
    public const string TAG_LOG_FEAT_CONTROLLER = "FeatController";
    public const string TAG_LOG_GAME_CONTROLLER = "GameController";
    public const string TAG_LOG_LEVEL_LOADER = "LevelLoader";
    public const string TAG_LOG_SAVE_CONTROLLER = "SaveController";
    public const string TAG_LOG_LOAD_CONTROLLER = "LoadController";
    public const string TAG_LOG_TRAVEL_EVENT = "TravelEvent";
    public const string TAG_LOG_TRAVEL_POINT_CONTROLLER = "TravelPointController";

    public const int DEBUG_WEAPON_PART_B_TOGGLE = 0;
    public const int DEBUG_WEAPON_PART_C_TOGGLE = 1;
    public const string DEBUG_SAVE_FILE_NAME = "Debug Party";
    public const int DEBUG_SAVE_INDEX = 0;
    /// <summary>
    /// Negative like DataConstants.INVALID_SLOT_INDEX but a different number, so a test for an
    /// invalid slot must compare with -2 rather than with anything below 0.
    /// </summary>
    public const int AUTOMATION_TESTING_SAVE_INDEX = -99;
}
