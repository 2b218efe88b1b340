/*
 * Exercises the service object that OnlineStage.MakeServices builds: its single instance,
 * routines, preferences, settings, scene changes and debug console. Each test adds such an object
 * to the stage, acts on it through the static CoreApplication or its parts, and steps the headless
 * engine so that frames can do the work. Results are read only after those steps, often from lists
 * that event handlers fill. The screen size is shared by the tests and is put back after each.
 */
namespace ZorvathNet.Tests;

public sealed class CoreApplicationTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose()
    {
        _engine.Dispose();
        // The orientation test resizes the static Screen, so without this its 1000 by 1000 would
        // reach the tests that run after it.
        Screen.Resize(1920, 1080);
    }

    [Fact]
    public void The_first_copy_stays_and_a_later_one_leaves_nothing_behind()
    {
        var tools = new DebugToolsParameters { enableConsole = true };
        SceneObject first = OnlineStage.MakeServices(), second = OnlineStage.MakeServices(tools: tools);
        CoreApplicationDelegate late = second.Get<CoreApplicationDelegate>()!;
        Stage.Add(first);
        Stage.Replace("Next", [second]);
        _engine.Step();
        // What was logged up to now is taken in and then cleared, so the later Size counts only
        // what arrives afterwards. It stays 0 because the destroyed copy's console no longer hears
        // the log.
        late.Console!.HandleThreadedLogMessages();
        late.Console.Clear();
        Log.Warning("Nobody collects this");
        late.Console.HandleThreadedLogMessages();

        Assert.Equal((first, true, 0), (CoreApplication.Instance.Object, second.IsDestroyed, late.Console.Size));
        // The assertion holds only if both are false: no service is set, and the hub reports no
        // network.
        Assert.False(CoreApplication.IsServiceSet || CoreApplication.Instance.CommunityHub!.IsNetworkReachable);
        // The stored sign-in is enciphered with it, and has to outlive a release.
        Assert.DoesNotContain(ProgramFacts.Version, CoreApplication.GetSimplifiedUserAgent());
    }

    [Fact]
    public void Routines_from_other_threads_run_at_once_unless_they_ask_for_the_games()
    {
        Stage.Add(OnlineStage.MakeServices());
        var onMainThread = new List<bool>();
        IEnumerator Note()
        {
            yield return Wait.Seconds(0.1f);
            onMainThread.Add(MainThread.IsCurrent);
        }
        // Join ends before the first frame is stepped, so both requests have been made by then.
        // The routine without a preference notes false, for the other thread, and does so first
        // although it was asked for second. The one that prefers the main thread needs the frames
        // below to get past its wait.
        var other = new Thread(() =>
        {
            CoreApplication.ExecuteCoroutine(Note(), preferablyOnMainThread: true);
            CoreApplication.ExecuteCoroutine(Note());
        });
        other.Start();
        other.Join();
        _engine.Step(20);
        Assert.Equal([false, true], onMainThread);
    }

    [Fact]
    public void Preferences_follow_the_window()
    {
        Stage.Add(OnlineStage.MakeServices());
        _engine.Step();
        Preferences preferences = CoreApplication.Instance.Preferences;
        var heard = new List<Preferences.Orientation>();
        preferences.InterfaceOrientationDidChange += () => heard.Add(preferences.InterfaceOrientation);
        // The height stays 1000. Width 1000 raises nothing, so a square counts as horizontal; 999
        // turns it vertical, 500 is still vertical and raises nothing, and 1000 turns it back.
        // Four sizes thus give two events.
        foreach (int width in new[] { 1000, 999, 500, 1000 })
        {
            Screen.Resize(width, 1000);
            _engine.Step();
        }
        Assert.Equal([Preferences.Orientation.Vertical, Preferences.Orientation.Horizontal], heard);
    }

    [Fact]
    public void Settings_tell_of_real_changes_only()
    {
        Stage.Add(OnlineStage.MakeServices());
        var settings = new ApplicationSettings();
        var heard = new List<(float, float)>();
        settings.Music.OnValueChanged += (old, now) => heard.Add((old, now));
        // 1 is already the default, so this raises no event. The two that are heard come from
        // setting 0.5 and from Clear, which goes back from 0.5 to 1.
        settings.Music.Value = 1;
        settings.Music.Value = 0.5f;
        settings.SfxState.Value = false;
        // A second instance prints the 0.5 set through the first, so the values are not held by
        // one object alone.
        Assert.StartsWith("[Core.Music=0.5 (default:1)] [Core.MusicState=True", new ApplicationSettings().ToString());
        settings.Clear();
        Assert.Equal([(1, 0.5f), (0.5f, 1)], heard);
        Assert.True(settings.SfxState.Value);
    }

    [Theory]
    [InlineData(SceneTransitionManager.TransitionType.FadeOutIn, 1)]
    [InlineData(SceneTransitionManager.TransitionType.FadeOut, 0)]
    [InlineData(SceneTransitionManager.TransitionType.FadeIn, 0.2f)]
    [InlineData(SceneTransitionManager.TransitionType.None, 1)]
    public void Scenes_change_behind_the_fade_while_nothing_reacts(SceneTransitionManager.TransitionType type, float seconds)
    {
        Stage.Add(OnlineStage.MakeServices());
        Stage.Create("Events").Add<EventSystem>();
        SceneTransitionManager scenes = CoreApplication.Instance.SceneTransitionManager!;
        scenes.Scenes = new Pack("scenes", new OneScene());
        float? alphaAtChange = null;
        // Stays null if the event never comes, which would fail the comparison below as well.
        scenes.SceneDidUnload += _ => alphaAtChange = scenes.Overlay!.Alpha;
        scenes.SceneWillUnload += _ => Assert.Null(EventSystem.Current);
        scenes.PreLoadScene("Next");
        scenes.DisplayScene("Next", type, seconds);
        _engine.StepUntil(() => !scenes.IsTransitioning);

        // Without a transition the overlay stays clear. The other three types have it fully opaque
        // when the old scene goes, even FadeIn, which has no fade out before it.
        Assert.Equal(type == SceneTransitionManager.TransitionType.None ? 0 : 1, alphaAtChange);
        Assert.True(scenes.IsCurrentScene("Next") && EventSystem.Current != null);
        Assert.Empty(_engine.Errors);
    }

    [Fact]
    public void A_scene_read_ahead_waits_for_its_turn_and_a_missing_one_leaves_no_curtain()
    {
        Stage.Add(OnlineStage.MakeServices());
        SceneTransitionManager scenes = CoreApplication.Instance.SceneTransitionManager!;
        scenes.Scenes = new Pack("scenes", new OneScene());
        scenes.DisplayScene("Nowhere", SceneTransitionManager.TransitionType.FadeOutIn, 0.1f);
        // The transition has to end for a missing scene too, or this would never get past the
        // wait.
        _engine.StepUntil(() => !scenes.IsTransitioning);
        Assert.Contains(_engine.Errors, error => error.Contains("Scene not found"));

        scenes.PreLoadScene("Next");
        // Both real time and frames pass here, so a scene that came up by itself once it was read
        // would have had its chance. Only FinishLoadingScene lets it in.
        Thread.Sleep(50);
        _engine.Step(5);
        Assert.False(scenes.IsCurrentScene("Next"));
        scenes.FinishLoadingScene("Next");
        _engine.StepUntil(() => scenes.IsCurrentScene("Next"));
    }

    [Fact]
    public void The_console_keeps_the_newest_lines_and_five_presses_in_the_corner_show_the_tools()
    {
        Stage.Add(OnlineStage.MakeServices(tools: new() { enableConsole = true, consoleSize = 2, useStandardActivation = true }));
        CoreApplicationDelegate tools = CoreApplication.Instance.CoreApplicationDelegate!;
        _engine.Step();
        Log.Warning("A plain line");
        ZorvLogger.Warning("Gate", "a [b] c");
        _engine.Step();
        Assert.Equal(2, tools.Console!.Size);
        // Index 0 is the newest entry. The parsed message has lost the brackets and the spaces of
        // "a [b] c", which leaves "abc".
        Assert.True(tools.Console.ItemAtIndex(0) is
        {
            ZorvLoggerModule: "Gate", ZorvLoggerMessage: "abc",
            Severity: ZorvLogger.Severity.Warning
        });
        // A line without a module in front has a null module and is kept whole.
        Assert.True(tools.Console.ItemAtIndex(1) is { ZorvLoggerModule: null, CompleteLogString: "A plain line" });

        var player = new TestPlayer(_engine);
        // Five of the six clicks are in the corner. The one at 100 neither counts nor starts the
        // count again: after five clicks only four have counted, so the tools are still hidden,
        // and the sixth click shows them.
        foreach (int x in new[] { 1900, 1900, 100, 1900, 1900, 1900 })
        {
            Assert.False(tools.IsCommunityHubDebugContentDisplayed);
            player.ClickAt(new Vector2(x, 1000));
        }
        Assert.True(tools.IsCommunityHubDebugContentDisplayed);
    }

    /// <summary>
    /// Serves a single scene from memory. It has an event system of its own, as the fade test
    /// expects one to be current after the change. Read ignores the path because only one is
    /// listed.
    /// </summary>
    private sealed class OneScene : IFileSource
    {
        public IReadOnlyList<string> Paths => ["Next.scene"];

        public byte[] Read(string path) => "<Scene><Object name='Events'><EventSystem/></Object></Scene>"u8.ToArray();
    }
}
