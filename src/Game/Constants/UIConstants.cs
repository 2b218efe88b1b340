/// <summary>Layers, durations in seconds, screen shapes, separators and limits of the interface.</summary>
public static class UIConstants
{
    public const int LAYER_DEFAULT = 0;
    /// <summary>
    /// The same number as SceneLayer.Enemies, as 9 is Sight and 15 is Hidden below. The numbers are
    /// written out here, so both places have to change together.
    /// </summary>
    public const int LAYER_2D_QUEST = 8;
    public const int LAYER_LOS = 9;
    public const int LAYER_HIDDEN_ZOOM = 15;

    public const float SCROLLRECT_SENSITIVITY_MULT = 30;
    public static readonly IReadOnlyList<int> FRAMERATE_TARGETS = [30, 60];

    public const int ENEMY_NUM_PER_ROW = 3;
    /// <summary>
    /// Two full rows of ENEMY_NUM_PER_ROW. Keep it a multiple of that, or the last row of a full
    /// page has gaps.
    /// </summary>
    public const int ENEMY_NUM_PER_PAGE = 6;
    public const int ICON_MAXIMUM_GROUP_SIZE_MAIN_DIALOG = 6;
    public const int ICON_MAXIMUM_GROUP_SIZE_INFO_DIALOG = 5;
    public const int MINI_TAB_MAXIMUM_GROUP_SIZE = 7;

    public const float DEFAULT_ANIM_TIME = 0.5f;
    public const float FACT_DISPLAY_DURATION = 3;
    public const float NOTIFICATION_TWEEN_DURATION = 0.5f;
    public const float NOTIFICATION_SHOW_DURATION = 5;
    public const float HERO_LONG_ANIM_TIME = 0.75f;
    public const float HERO_SHORT_ANIM_TIME = 0.25f;
    public const float TWEEN_TO_TRAVELPOINT_VISIBLE_DUR = 0.45f;
    public const float TWEEN_FROM_TRAVELPOINT_VISIBLE_DUR = 0.25f;
    public const float TWEEN_INTERACT_BLOCKER_DUR = 0.25f;
    public const float CITY_TWEEN_DURATION = 0.3f;
    public const float MASK_EDGE_TWEEN_DURATION = 0.25f;

    /// <summary>Parts the fields of a quest-log line.</summary>
    public const char LOG_SEPARATION_KEY = '|';

    /// <summary>Marks activation arguments in quest-log lines.</summary>
    public const char ACTIVATION_SEPARATION_KEY = '@';
    public const char ARG_START = '{';
    /// <summary>
    /// LINE_BREAK_SUB_KEY uses the same braces, so a plain search for them finds line breaks as
    /// well as arguments.
    /// </summary>
    public const char ARG_END = '}';

    /// <summary>Stands for a line break inside a quest-log line.</summary>
    public const string LINE_BREAK_SUB_KEY = "{BR}";
    /// <summary>
    /// Fixed to both characters on every platform, unlike Environment.NewLine, so a text with a
    /// lone \n holds no match for it.
    /// </summary>
    public const string LINE_BREAK = "\r\n";

    /// <summary>
    /// A key without placeholders; string.Format would hand it back unchanged.
    /// </summary>
    public const string PERCENT_FORMAT = "UI_ABILITY_FORMAT";
    public const string ROUND_PREFIX = "UI_ROUND";
    public const string HERO_PHASE_BEGIN = "UI_HERO_PHASE_BEGIN";
    public const string DARKNESS_PHASE_BEGIN = "UI_DARKNESS_PHASE_BEGIN";
    public const string LOCATION_TOWN_01 = "LOCATION_TOWN_01";
    public const string LOCATION_ACT2_TOWN_10 = "LOCATION_ACT2_TOWN_10";

    public const float ZOOM_FACTOR_MAX_NORMAL_VIEW = 0.8f;
    public const float ZOOM_FACTOR_MAX_ENEMY_VIEW = 0.65f;

    public const float SQUARE_ASPECT_RATIO = 1;
    /// <summary>
    /// The f makes this a division of floats, about 1.333; 4 / 3 in whole numbers would be 1.
    /// </summary>
    public const float NARROW_ASPECT_RATIO = 4 / 3f;
    public const float STANDARD_ASPECT_RATIO = 1.5f;
    public const float WIDE_ASPECT_RATIO = 1.6f;
    /// <summary>
    /// About 1.7778. A screen of 1366 by 768 comes to 1.7786, so comparisons need some tolerance.
    /// </summary>
    public const float VERY_WIDE_ASPECT_RATIO = 16 / 9f;
}
