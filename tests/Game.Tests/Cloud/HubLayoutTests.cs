/*
 * Checks how the community hub shares the window with the game: the login banner, the tabs, and
 * the ways to fold the panel away. Each test adds content to the hub, waits until it shows, and
 * then reads anchors, which are fractions of the window. The stage starts signed out, so a test
 * that needs an account signs in itself.
 */
using System.Numerics;
using ZorvathNet.Foundation;
using ZorvathNet.UserInterface;
using static ZorvathNet.UserInterface.LoginBannerContentController;

namespace Rendmark.Game.Tests.Cloud;

public sealed class HubLayoutTests : IDisposable
{
    private readonly CloudStage _stage = new(signsIn: false);

    private static CommunityHub Hub => CoreApplication.Instance.CommunityHub!;

    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void The_banner_offers_to_sign_in_then_names_the_player_and_slides_away()
    {
        var banner = new LoginBannerContent();
        bool isAccountChosen = false;
        banner.LoginBannerDidSelectAccount += () => isAccountChosen = true;
        Hub.AddContent(banner);
        LoginBannerContentController shown = banner.Controller!;
        _stage.Await(() => shown.Display == DisplayState.Full);
        _stage.Title.Player.Click(shown.loginButton.Object);
        _stage.Await("Do you have an account?");
        _stage.Title.Player.Click("CloseSignIn");
        _stage.Await(() => Stage.Find<SSOManager>() == null);

        _stage.SignInAnew();
        // Signing in shows the banner in full only for a time, so its account button is pressed in
        // this state, before the banner goes on to Partial.
        _stage.Await(() => shown.Display == DisplayState.TemporaryFull && shown.accountButtonText.Text == _stage.Account.Login);
        _stage.Title.Player.Click(shown.accountButton.Object);
        Assert.True(isAccountChosen);
        _stage.Await(() => shown.Display == DisplayState.Partial);
    }

    [LinuxFact]
    public void The_account_opens_in_front_of_other_tabs_which_leave_the_game_three_quarters_of_the_window()
    {
        _stage.SignInAnew();
        LayoutRect game = LayoutRect.Create("Game");
        game.Object.Add<AutoLayoutRectTransform>();
        Hub.AddContent(new ConsoleContent());
        _stage.Await("Clear");
        _stage.Click("AccountEntry", "Your account");
        (int, int, float, float)[] windows = [(1920, 1080, 0.75f, 1), (900, 1600, 1, 0.75f), (1024, 768, 1, 1)];
        foreach ((int width, int height, float right, float top) in windows)
        {
            Screen.Resize(width, height);
            _stage.Engine.Step(2);
            Assert.Equal(new Vector2(right, top), game.AnchorMax);
        }
    }

    [LinuxFact]
    public void On_a_small_screen_the_panel_covers_the_game_and_its_first_tab_folds_it_away()
    {
        Screen.Resize(1920, 1080);
        Hub.AddContent(new ConsoleContent());
        CommunityHubLayout layout = Hub.CommunityHubLayout;
        _stage.Await("Clear");
        layout.UpdateLayout(Preferences.DisplayMode.Small);
        _stage.Await("Clear");
        Assert.Equal((Vector2.Zero, Vector2.One), (layout.panel.AnchorMin, layout.panel.AnchorMax));

        _stage.Title.Player.Click(Tabs()[0].Object);
        // The panel's left edge now lies on the window's right edge. A strip of 110 out of 1920
        // stays outside the safe area, which therefore ends at about 0.943.
        _stage.Await(() => layout.panel.AnchorMin == Vector2.UnitX);
        Assert.Equal(1 - 110f / 1920, layout.SafeAreaAnchorMax.X, 0.001f);
        _stage.Title.Player.Click(Tabs()[1].Object);
        _stage.Await(() => layout.panel.AnchorMin == Vector2.Zero);
        _stage.Title.AssertNoErrors();

        static List<Toggle> Tabs() => [.. Stage.Find<TabBar>()!.Object.FindAllBelow<Toggle>()];
    }

    [LinuxFact]
    public void The_button_for_folding_is_hidden_and_slides_the_panel_once_it_is_switched_on()
    {
        Screen.Resize(1024, 768);
        Hub.AddContent(new ConsoleContent());
        _stage.Await("Clear");
        CommunityHubLayout layout = Hub.CommunityHubLayout;
        ExpandCollapseButton button = layout.ExpandCollapseButton;
        Assert.False(button.IsRunning);
        button.Object.IsSwitchedOn = true;
        // The panel starts open. The first click moves its left edge to 1, out of the window, and
        // shows the sign for expanding; the second brings it back to the last quarter, with the
        // sign for collapsing.
        foreach ((float left, SceneObject sign) in new[] { (1, button.expandHorizontal), (0.75f, button.collapseHorizontal) })
        {
            _stage.Title.Player.Click(button.Object);
            _stage.Await(() => layout.panel.AnchorMin.X == left && sign.IsActive);
        }
    }
}
