/*
 * Checks how a UIDialogAlpha fades in and out, what it reports through VisibilityChanged, which
 * sounds it posts and how it switches the hub's darkening and the camera blur. The constructor
 * builds a canvas, a hub and a camera with its blur off in a headless engine. MakeDialog hangs a
 * hidden dialog under the canvas and writes its reports into _told, and the tests then move time
 * on by stepping frames.
 */
namespace Rendmark.Game.Tests.UI;

public sealed class DialogTests : IDisposable
{
    /// <summary>
    /// Field initializers run in textual order, so the engine exists before the canvas is created.
    /// </summary>
    private readonly Headless _engine = new();
    private readonly SceneObject _canvas = LayoutRect.Create("Canvas").Object;
    private readonly UIGame _hub;
    private readonly CameraBlur _blur;
    private readonly List<string> _told = [];

    public DialogTests()
    {
        Settings.SkipAnimations = false;
        GameRoot.Create();
        _canvas.Add<Canvas>();
        _hub = ShippedHub.Create();
        _blur = Stage.Create("Camera").Add<CameraBlur>();
        _blur.Enabled = false;
        Stage.Create("Board").Add<GameSceneController>().CameraBlur = _blur;
    }

    public void Dispose()
    {
        Settings.SkipAnimations = false;
        _engine.Dispose();
    }

    [Fact]
    public void A_modal_dialog_fades_in_over_the_darkened_rest_and_tells_when_it_is_there()
    {
        UIDialogAlpha dialog = MakeDialog();
        dialog.Depth = UIDepths.HUD_End;
        dialog.Show(tween: true, blur: true);

        Assert.True(dialog.IsVisible && dialog.IsTweening && _blur.Enabled && _hub.FullscreenDarknening.Enabled);
        Assert.Equal("DepthMarker_HUDEnd", _hub.FullscreenDarknening.Object.Parent!.Name);
        Assert.Equal(0, _hub.FullscreenDarknening.Object.SiblingIndex);
        // After 17 frames the fade is still under way and nothing is told; after 19 it has ended.
        // The event marks the end of the fade, while IsVisible is true from the start.
        _engine.Step(17);
        Assert.Empty(_told);
        _engine.Step(2);
        Assert.Equal(["shown"], _told);
        Assert.Equal(1, dialog.Get<OpacityGroup>()!.Alpha);

        dialog.Hide();
        Assert.False(_blur.Enabled);
        _engine.Step(10);
        Assert.True(dialog.IsVisible);
        _engine.Step(10);
        Assert.False(dialog.IsVisible || _hub.FullscreenDarknening.Enabled);
        Assert.Equal(["shown", "hidden"], _told);
        Assert.Equal(["UI_Menu_Open", "UI_Menu_Close"], Sounds.PostedEvents);
        Assert.DoesNotContain(_engine.Entries, entry => entry.Severity != LogSeverity.Log);
    }

    [Fact]
    public void Without_animations_it_is_there_at_once_and_silent()
    {
        Settings.SkipAnimations = true;
        UIDialogAlpha dialog = MakeDialog();
        dialog.Show();
        dialog.Hide();
        // No frame is stepped, so both events must come from within Show and Hide themselves.
        Assert.Equal(["shown", "hidden"], _told);
        Assert.Equal(0, dialog.TweenDuration);
        Assert.Empty(Sounds.PostedEvents);
    }

    [Fact]
    public void A_request_in_the_middle_of_a_fade_takes_over_and_its_end_is_told_once()
    {
        UIDialogAlpha dialog = MakeDialog();
        dialog.Show();
        _engine.Step(5);
        dialog.Hide(tween: false);
        // These 30 frames would let the interrupted fade-in end if it still ran, and add a "shown"
        // that must not come.
        _engine.Step(30);
        Assert.Equal(["hidden"], _told);

        dialog.Show();
        _engine.Step(30);
        dialog.Hide();
        _engine.Step(5);
        dialog.Show();
        Assert.Equal(0, dialog.Get<OpacityGroup>()!.Alpha);
        _engine.Step(30);
        Assert.Equal(["hidden", "shown", "shown"], _told);
        Assert.True(dialog.IsVisible);
    }

    /// <summary>The time before it was asked for is no part of the fade, however long the frame was.</summary>
    [Fact]
    public void Shown_again_from_an_update_in_a_long_frame_it_still_fades_in()
    {
        Caller caller = Stage.Create("Caller").Add<Caller>();
        UIDialogAlpha dialog = MakeDialog();
        dialog.Show();
        _engine.Step(30);
        dialog.Hide();
        _engine.Step(5);
        caller.Call = () => dialog.Show();
        // The update that calls Show lies in a frame of 0.4 seconds. If that time counted towards
        // the fade, the opacity would have left 0 already; the next 0.4 seconds finish it.
        Application.Step(0.4f);
        Assert.Equal(0, dialog.Get<OpacityGroup>()!.Alpha);
        Application.Step(0.4f);

        Assert.Equal(["shown", "shown"], _told);
        Assert.Equal(1, dialog.Get<OpacityGroup>()!.Alpha);
        Assert.DoesNotContain(_engine.Entries, entry => entry.Severity != LogSeverity.Log);
    }

    [Theory]
    [InlineData("", true, "UI_Menu_Open")]
    [InlineData("", false, null)]
    [InlineData("CR_Craft", true, "CR_Craft")]
    public void It_opens_with_its_own_sound_the_usual_one_or_none(string own, bool playsUsual, string? heard)
    {
        UIDialogAlpha dialog = MakeDialog();
        dialog.EventOnShow = new SoundEvent(own);
        dialog.PlayDefaultIfNoneSelected = playsUsual;
        dialog.Show();
        // SingleOrDefault gives null when no sound was posted and throws when there were two, so a
        // sound of its own must replace the usual one.
        Assert.Equal(heard, Sounds.PostedEvents.SingleOrDefault());
    }

    private UIDialogAlpha MakeDialog()
    {
        // Switched off until its parts and the listener are in place, so no change of visibility
        // goes unrecorded.
        var made = new SceneObject("Dialog", new LayoutRect()) { IsSwitchedOn = false };
        made.Add<OpacityGroup>();
        UIDialogAlpha dialog = made.Add<UIDialogAlpha>();
        dialog.VisibilityChanged += (_, isVisible) => _told.Add(isVisible ? "shown" : "hidden");
        Stage.Add(made, _canvas);
        return dialog;
    }

    /// <summary>Does something once, in its own update.</summary>
    private sealed class Caller : Component
    {
        public Action? Call;

        protected override void OnUpdate()
        {
            Call?.Invoke();
            Call = null;
        }
    }
}
