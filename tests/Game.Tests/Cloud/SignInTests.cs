using Rendmark.StandIn;
using ZorvathNet.Foundation;
using ZorvathNet.Network;
using ZorvathNet.UserInterface;
using static Rendmark.Game.Tests.Cloud.CloudStage;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>How players come to the account that they have.</summary>
public sealed class SignInTests : IDisposable
{
    private readonly CloudStage _stage = new(signsIn: false);

    private static OAuthGate Gate => CoreApplication.Instance.OAuthGate;

    private TestPlayer Player => _stage.Title.Player;

    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void A_wrong_name_or_password_is_said_and_a_new_password_can_be_asked_for()
    {
        Account account = _stage.Service.Accounts.Add("odothegreat", Email, Password);
        _stage.EnterLogin("nobody", "a guess");
        _stage.Await("No account has this name or address.");
        _stage.Fill("Address", "odothegreat");
        _stage.Fill("PasswordField", "a guess");
        Player.Press(Key.Return);
        _stage.Await("This is not the password of that account.");
        // Typed straight after the refusal, without a click. The field must be listening and
        // replace its content, or the password would read "a guessa second guess".
        Player.Type("a second guess");
        SSOLoginAndPasswordPanel panel = Stage.Find<SSOLoginAndPasswordPanel>()!;
        Assert.Equal(("odothegreat", "a second guess"), (panel.LoginText, panel.Password));
        _stage.Click("Forgot password", "Look into your mail");
        Assert.Equal(1, account.PasswordMails);
        _stage.Click("Understood", "Welcome back");

        // From here each call breaks off, so even the right password can't sign in. The name typed
        // earlier must still stand in its field.
        _stage.Service.Faults = _ => new Fault.BreakOff();
        Player.Type(Password);
        Assert.Equal(("odothegreat", Password), (panel.LoginText, panel.Password));
        Player.Press(Key.Return);
        _stage.Await("That did not work");
        Player.Click("CloseSignIn");
        _stage.Await(() => Stage.Find<SSOManager>() == null);
        // A failed sign-in that is then closed must leave no token behind.
        Assert.False(Gate.HasPrivateToken);
    }

    [LinuxFact]
    public void An_address_that_does_not_work_can_be_mended()
    {
        Account account = _stage.Service.Accounts.Add("odothegreat", Email, Password);
        account.IsEmailValid = false;
        _stage.EnterLogin("odothegreat", Password);
        // Takes the address that the player tries first, so that the service has to refuse it.
        _stage.Service.Accounts.Add("another", "taken@example.org", Password);
        _stage.Await("Your address does not work");
        _stage.Fill("Address", "taken@example.org");
        _stage.Click("Use this address", "This address is in use already.");
        // Escape puts the matter off. The sign-in stands, and the sync goes ahead with the address
        // unmended.
        Player.Press(Key.Escape);
        _stage.Await(() => !Player.Sees("This address is in use already.") && _stage.Cloud.IsSynced);

        _stage.Click("AccountEntry", "Change address");
        _stage.Click("Change address", "Your address does not work");
        _stage.Fill("Address", "new@example.org");
        Player.Click("Use this address");
        _stage.Await(() => account.Email == "new@example.org" && !Player.Sees("Your address does not work"));
        _stage.Await("new@example.org");
        // The offer to change the address goes once the address works.
        Assert.False(Player.Sees("Change address"));
    }

    [LinuxFact]
    public void An_account_that_is_not_confirmed_waits_for_that()
    {
        Account account = _stage.Service.Accounts.Add("odothegreat", Email, Password);
        account.IsValidated = false;
        _stage.EnterLogin("odothegreat", Password);
        _stage.Await(() => Gate.UserDetails != null && _stage.Cloud.IsSynced);
        // Null means not answered yet, so an early "no" can be told from silence.
        bool? isConfirmed = null;
        ValidatedAccountPopUp.CheckRequiredValidatedAccount(answer => isConfirmed = answer, 0);
        _stage.Await("Confirm your address");
        // Confirmed at the service while the notice is open: "Continue" has to ask the service
        // again, since what the game read at sign-in is out of date.
        account.IsValidated = true;
        Player.Click("Continue");
        _stage.Await(() => isConfirmed == true && !Player.Sees("Confirm your address"));
    }

    [LinuxFact]
    public void Who_signs_in_while_the_store_fails_reads_in_their_own_time_that_nothing_is_lost()
    {
        _stage.Account = _stage.Service.Accounts.Add("odothegreat", Email, Password);
        // Only the store fails. The sign-in itself works, so the notice is about the cloud and not
        // about the password.
        _stage.Service.Faults = call => call.IsForStore ? new Fault.BreakOff() : null;
        _stage.EnterLogin("odothegreat", Password);
        _stage.Await("The cloud has to wait");
        // Lets time and then frames go by. The notice must still stand, as it waits for its reader
        // and not for a clock.
        Application.Step(10);
        _stage.Engine.Step(60);
        Assert.True(Player.Sees("The cloud has to wait"));
    }

    [LinuxFact]
    public void Where_no_browser_opens_players_get_the_address_without_their_token()
    {
        _stage.SignInAnew();
        _stage.Await(() => _stage.Cloud.IsSynced);
        // `Browser.Show` is shared by the whole process, so it is put back in the `finally` block
        // even if a step fails. Otherwise later tests would have no browser.
        Action<string> browser = Browser.Show;
        Browser.Show = _ => throw new InvalidOperationException("There is none.");
        try
        {
            _stage.Click("AccountEntry", "Edit in the browser");
            _stage.Click("Edit in the browser", "No browser opens here");
            _stage.Click("Copy the address", "The address is copied");
            Player.Press(Key.Return);
            _stage.Await(() => !Player.Sees("The address is copied"));
        }
        finally
        {
            Browser.Show = browser;
        }
        // Compares the whole address, so anything added to it, such as a token, fails the test.
        Assert.Equal($"{Gate.NetworkParameters.WebSiteURL}/profile", Clipboard.Text);
    }
}
