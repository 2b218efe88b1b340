/// <summary>The keys under which the player's preferences are stored.</summary>
public static class PlayerPrefConstants
{
    public const string PREF_FULLSCREEN = "PREF_FULLSCREEN";
    /// <summary>
    /// Width and height are stored under separate keys, so code that changes the resolution has to
    /// write both, or a later read gets a mixed pair.
    /// </summary>
    public const string PREF_RESOLUTION_WIDTH = "PREF_RESOLUTION_WIDTH";
    public const string PREF_RESOLUTION_HEIGHT = "PREF_RESOLUTION_HEIGHT";
    public const string PREF_QUALITY = "PREF_QUALITY";
    public const string PREF_V_SYNC = "PREF_V_SYNC";
    public const string PREF_TARGET_FRAMERATE = "PREF_TARGET_FRAMERATE";
    /// <summary>
    /// AudioController reads the three volumes as whole numbers when it is created and falls back
    /// on Settings.DefaultVolume. They must be stored as integers too.
    /// </summary>
    public const string PREF_MUSIC_VOLUME = "PREF_MUSIC_VOLUME";
    public const string PREF_SFX_VOLUME = "PREF_SFX_VOLUME";
    public const string PREF_VOICE_VOLUME = "PREF_VOICE_VOLUME";
    public const string PREF_INVERT_X = "PREF_INVERT_X";
    public const string PREF_INVERT_Y = "PREF_INVERT_Y";
    public const string PREF_AUTO_CONTINUE = "PREF_AUTO_CONTINUE";
    public const string PREF_SKIP_INTRO_SEQUENCES = "PREF_SKIP_INTRO_SEQUENCES";
    public const string PREF_NO_ANIM = "PREF_NO_ANIM";
    public const string PREF_SHOW_MISSING_KEYS = "PREF_SHOW_MISSING_KEYS";
    /// <summary>
    /// The stored key says CAMERA_CONTROLS, which the constant's name leaves out. Aligning the two
    /// would orphan the choices that players have already stored.
    /// </summary>
    public const string PREF_SHOW_CAMERA_NOTIF = "PREF_SHOW_CAMERA_CONTROLS_NOTIF";
    public const string PREF_BRIEF_ENEMY_CARDS = "PREF_BRIEF_ENEMY_CARDS";
    public const string PREF_IDLE_ROUNDS_ENDED = "PREF_IDLE_ROUNDS_ENDED";
    public const string PREF_LOS_SHOW_DISTANCE = "PREF_LOS_SHOW_DISTANCE";
    public const string PREF_KEEP_CELL_NAMES = "PREF_KEEP_CELL_NAMES";
    public const string PREF_CLICK_THRESHOLD = "PREF_CLICK_THRESHOLD";
    /// <summary>
    /// This key, the next one and EDITOR_PROFILE_NAME are stored without the PREF_ of their
    /// constants. Code that picks preferences by that prefix would pass over them.
    /// </summary>
    public const string PREF_LAST_UPDATE_LOG = "LastUpdateLog";
    public const string PREF_SHOW_UPDATE_LOG = "ShowUpdateLog";
    public const string PREF_COMPANION_REMINDER = "PREF_COMPANION_REMINDER";
    public const string PREF_CONTENT_UPDATE = "PREF_CONTENT_UPDATE";
    public const string PREF_ZORVATH_NET_REMINDER = "PREF_ZORVATH_NET_REMINDER";
    public const string PREF_ZORVATH_NET_LOGIN_REMINDER = "PREF_ZORVATH_NET_LOGIN_REMINDER";
    public const string PREF_ENABLE_PROMO = "PREF_ENABLE_PROMO";
    public const string PREF_DEBUG = "PREF_DEBUG";
    public const string PREF_EDITOR_PROFILE_NAME = "EDITOR_PROFILE_NAME";

    /// <summary>Each version keeps the content manifest that it saw last.</summary>
    public static string PREF_CURRENT_VERSION_CACHED_MANIFEST => "CACHED_MANIFEST_" + ProgramFacts.Version;
}
