/*
 * Checks that player choices survive a reload and that graphic choices reach the display. Settings
 * and Display hold static state, so the constructor and Dispose both set the same window size, and
 * a test stands for a restart by calling Load again or by adding GraphicSettings to a new scene.
 */
namespace Rendmark.Game.Tests.Core;

public sealed class SettingsTests : IDisposable
{
    private readonly Headless _engine = new();

    public SettingsTests()
    {
        // Lets plain log entries through, which the full screen test compares.
        OrvikDebug.LogFilter = LogSeverity.Log;
        Display.SetSize(1920, 1080, isFullScreen: false);
        Stage.Create("settings").Add<GraphicSettings>();
    }

    public void Dispose()
    {
        Display.SetSize(1920, 1080, isFullScreen: false);
        _engine.Dispose();
    }

    [Fact]
    public void A_first_start_has_sensible_choices_and_later_ones_remember()
    {
        Settings.Load();
        Assert.Equal((false, true, false, true, 50),
            (Settings.AutoContinue, Settings.ShowMissingKeys, Settings.InvertX, Settings.InvertY, Settings.VoiceVolSlider));
        (Settings.SkipAnimations, Settings.InvertY, Settings.MusicVolSlider) = (true, false, 0);
        Settings.Save();
        // Changed after Save, so Load has to bring back the stored false.
        Settings.InvertY = true;

        Settings.Load();
        // SkipAnimations comes back as false although the next line finds a stored 1.
        Assert.Equal((false, false, 0), (Settings.SkipAnimations, Settings.InvertY, Settings.MusicVolSlider));
        Assert.Equal(1, OrvikPlayerPrefs.GetInt(PlayerPrefConstants.PREF_NO_ANIM, 0));
    }

    [Fact]
    public void Another_size_leaves_full_screen_first()
    {
        GraphicSettings.Fullscreen = true;
        _engine.Entries.Clear();
        // Setting the value it already has must do nothing, which the empty log shows.
        GraphicSettings.Fullscreen = true;
        Assert.Empty(_engine.Entries);

        GraphicSettings.Resolution = "1280 x 720";
        Assert.Equal(["Setting Display mode to Windowed", "Setting Resolution to 1280 x 720"], _engine.Entries.Select(entry => entry.Text));
        Assert.Equal((false, false, "1280 x 720"), (Display.IsFullScreen, GraphicSettings.Fullscreen, GraphicSettings.Resolution));
    }

    [Fact]
    public void The_window_comes_back_as_the_player_left_it()
    {
        GraphicSettings.TargetFrameRate = 30;
        GraphicSettings.Quality = 0;
        GraphicSettings.VSync = false;
        // The chosen 30 is kept at once, while the display stays at 60 until GraphicSettings
        // starts again.
        Assert.Equal((60, 30), (Display.FrameRate, GraphicSettings.TargetFrameRate));
        (Display.Quality, Display.IsSynced) = (2, true);

        // Quality and sync were just set against the choices, so the values below can come only
        // from the component in the new scene.
        Stage.Replace("again", []);
        Stage.Create("settings").Add<GraphicSettings>();
        Assert.Equal((0, false, 30), (Display.Quality, Display.IsSynced, Display.FrameRate));
        Assert.Equal(["UI_LOW", "UI_MEDIUM", "UI_HIGH"], GraphicSettings.LocalizedQualityLabels);
        Assert.Equal(["UI_FPS_30", "UI_FPS_60"], GraphicSettings.LocalizedFramerateTargets);
    }
}
