/*
 * Keeps the display preferences behind static properties, whose setters change Display and store
 * the choice as well. Initialize fills the shared label lists, replaces a stored size that isn't
 * among them, then calls Apply, which hands the stored values to Display. Resolution and
 * Fullscreen set each other: a size other than the screen's ends fullscreen, and turning
 * fullscreen on brings back the screen's size. The label lists start empty, so menus need
 * Initialize to have run.
 */
namespace Orvik.Core;

/// <summary>How the game is shown on the player's screen: what can be chosen, what was chosen, and putting it into effect.</summary>
public sealed class GraphicSettings : SingletonBehaviour<GraphicSettings>
{
    private const int DefaultFrameRate = 30;

    private static readonly List<string> _resolutionLabels = [];
    private static readonly List<string> _qualityLabels = [];
    private static readonly List<string> _framerateLabels = [];

    private static Cell StoredSize
    {
        get
        {
            Cell screen = Display.ScreenSize;
            return new Cell(OrvikPlayerPrefs.GetInt(PlayerPrefConstants.PREF_RESOLUTION_WIDTH, screen.X),
                OrvikPlayerPrefs.GetInt(PlayerPrefConstants.PREF_RESOLUTION_HEIGHT, screen.Y));
        }
    }

    /// <summary>Such as "1920 x 1080". Only the screen's own size can fill the screen.</summary>
    public static string Resolution
    {
        get => FormattedResolution(StoredSize.X, StoredSize.Y);
        set
        {
            // "1920 x 1080" splits into "1920 " and " 1080". Both sides are parsed before anything
            // is stored, so malformed text throws and leaves the preferences as they were.
            string[] sides = value.Split('x');
            int width = int.Parse(sides[0].TrimEnd(), CultureInfo.InvariantCulture);
            int height = int.Parse(sides[1].TrimStart(), CultureInfo.InvariantCulture);
            OrvikPlayerPrefs.SetInt(PlayerPrefConstants.PREF_RESOLUTION_WIDTH, width);
            OrvikPlayerPrefs.SetInt(PlayerPrefConstants.PREF_RESOLUTION_HEIGHT, height);
            // The size has to be stored by now, because the Fullscreen setter reads StoredSize.
            // Setting false there never sets Resolution, so the two setters can't call each other
            // endlessly.
            if (new Cell(width, height) != Display.ScreenSize) Fullscreen = false;
            Display.SetSize(width, height, Fullscreen);
            OrvikDebug.LogFormat("Setting Resolution to {0} x {1}", width, height);
        }
    }

    public static bool Fullscreen
    {
        get => OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_FULLSCREEN, true);
        set
        {
            // Display and preference must both agree before the work is skipped: the preference
            // defaults to true, even while the display is still windowed.
            if (value == Display.IsFullScreen && value == Fullscreen) return;
            Cell screen = Display.ScreenSize;
            // The screen's own size passes the check in the Resolution setter, so Fullscreen isn't
            // turned off again. That setter still applies the old preference, so SetSize has to
            // follow with the new value.
            if (value) Resolution = FormattedResolution(screen.X, screen.Y);
            Display.SetSize(StoredSize.X, StoredSize.Y, value);
            OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_FULLSCREEN, value);
            OrvikDebug.LogFormat("Setting Display mode to {0}", value ? "Fullscreen" : "Windowed");
        }
    }

    /// <summary>The index of a quality level, the finest last.</summary>
    public static int Quality
    {
        get => OrvikPlayerPrefs.GetInt(PlayerPrefConstants.PREF_QUALITY, Display.UsualQuality);
        set
        {
            Display.Quality = value;
            OrvikPlayerPrefs.SetInt(PlayerPrefConstants.PREF_QUALITY, value);
            OrvikDebug.LogFormat("Setting QualityLevel to {0}", Display.QualityNames[Display.Quality]);
        }
    }

    /// <summary>Changing it also changes the frame rate, until the chosen one is applied at the next start.</summary>
    public static bool VSync
    {
        get => OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_V_SYNC, true);
        set
        {
            Display.IsSynced = value;
            // PREF_TARGET_FRAMERATE isn't written here, so TargetFrameRate can differ from the
            // rate in effect.
            Display.FrameRate = value ? 60 : -1;
            OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_V_SYNC, value);
            OrvikDebug.LogFormat("{0} VSync Count", value ? "Enabling" : "Disabling");
        }
    }

    public static int TargetFrameRate
    {
        get => OrvikPlayerPrefs.GetInt(PlayerPrefConstants.PREF_TARGET_FRAMERATE, DefaultFrameRate);
        set
        {
            Display.FrameRate = value;
            OrvikPlayerPrefs.SetInt(PlayerPrefConstants.PREF_TARGET_FRAMERATE, value);
            OrvikDebug.LogFormat("Setting Framerate to {0} FPS", value);
        }
    }

    public static List<string> ResolutionLabels => _resolutionLabels;

    /// <summary>
    /// A level named "High" looks up "UI_HIGH". Each call builds a new list, so one fetched before
    /// a change of language keeps the old texts.
    /// </summary>
    public static List<string> LocalizedQualityLabels =>
        _qualityLabels.ConvertAll(label => OrvikLocalization.Get("UI_" + label.ToUpperInvariant()));

    public static int QualityCount => Display.QualityNames.Count;

    public static List<string> LocalizedFramerateTargets =>
        _framerateLabels.ConvertAll(label => OrvikLocalization.Get("UI_FPS_" + label));

    public static string FormattedResolution(int width, int height) =>
        string.Format(CultureInfo.InvariantCulture, "{0} x {1}", width, height);

    public static void AddNewResolutionLabel(string label) => _resolutionLabels.AddUniqueItem(label);

    /// <summary>Brings the game back as the player left it.</summary>
    public static void Apply()
    {
        // Display is set directly, because the setters would store defaults as if the player had
        // chosen them, and VSync's would also change the frame rate.
        Display.Quality = Quality;
        Display.IsSynced = VSync;
        Display.FrameRate = TargetFrameRate;
        Display.SetSize(StoredSize.X, StoredSize.Y, Fullscreen);
    }

    protected override void Initialize()
    {
        foreach (Cell size in Display.Sizes) AddNewResolutionLabel(FormattedResolution(size.X, size.Y));
        foreach (string name in Display.QualityNames) _qualityLabels.AddUniqueItem(name);
        // The tools' table of small numbers isn't needed so early.
        foreach (int rate in UIConstants.FRAMERATE_TARGETS) _framerateLabels.AddUniqueItem(rate.ToString(CultureInfo.InvariantCulture));

        // A screen that is gone may have left a size that this one doesn't offer.
        Cell screen = Display.ScreenSize;
        // The labels must be complete by now, or a valid stored size would count as missing and be
        // overwritten. The comparison is between texts, so labels need the exact form that
        // FormattedResolution gives.
        if (!_resolutionLabels.Contains(Resolution)) Resolution = FormattedResolution(screen.X, screen.Y);
        Apply();
    }
}
