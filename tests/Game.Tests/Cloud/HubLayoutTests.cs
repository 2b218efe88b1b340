using System.Numerics;
using ZorvathNet;
using static ZorvathNet.LoginBannerContentController;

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
}
