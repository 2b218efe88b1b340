/*
 * Plays through the making of an account from the title: by pointer, by keys alone, through the
 * kit's samples, and in two special cases of the location list and the address check. The stage
 * starts signed out and with an empty service, so a test that needs an existing account adds it
 * itself. `EnterNewAccount` does the first page for the tests that use the pointer. What the
 * player reads is checked against the service's accounts, and in the first test against the saves
 * on disk and in the cloud.
 */
using Rendmark.StandIn;
using ZorvathNet.Foundation;
using ZorvathNet.Network;
using ZorvathNet.UserInterface;
using static Rendmark.Game.Tests.Cloud.CloudStage;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>How players make an account.</summary>
public sealed class NewAccountTests : IDisposable
{
    private readonly CloudStage _stage = new(signsIn: false);

    private static OAuthGate Gate => CoreApplication.Instance.OAuthGate;

    private TestPlayer Player => _stage.Title.Player;

    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void A_new_account_carries_a_campaign_to_a_second_computer()
    {
        // Saved before there is an account, so the campaign belongs to this computer until the
        // player says whose it is.
        Save("A1 A2");
        _stage.Click("AccountEntry", "Do you have an account?");
        EnterNewAccount();
        _stage.Click("Continue", "Your password once more");
        Player.Type(Password);
        _stage.Click("Continue", "Almost done");
        Player.Click("Make the account");
        // The button was clicked without the tick for the age, so the service must not have an
        // account yet.
        Assert.Empty(_stage.Service.Accounts.All);
        Player.Click("I am 16 or older. (Needed for an account.)");
        _stage.Click("Make the account", "Your account is made");
        // The stage began without an account. It needs this one to look into the right cloud
        // further down.
        _stage.Account = _stage.Service.Accounts.Find(Email)!;
        Assert.False(_stage.Account.GetsNewsletter);
        _stage.Click("Understood", "Is “Party A” yours?");
        Player.Click("Yes, it is mine");
        _stage.Await(() => _stage.InCloud == "A1 A2" && _stage.Cloud.IsSynced);

        Assert.True(Player.Sees("Continue") && Player.Sees(OrvikLocalization.Get("UI_CLOUD_ALL")));
        _stage.Click("AccountEntry", Email);
        _stage.Click("Sign out", "Sign out?");
        // The first button of the question goes back and leaves the token; only the second signs
        // out.
        _stage.Click("First", "Your account");
        Assert.True(Gate.HasPrivateToken);
        _stage.Click("Sign out", "Sign out?");
        Player.Click("Second");
        _stage.Await(() => !Gate.HasPrivateToken && !Player.Sees("Your account"));
        // It was here before the account.
        Assert.True(Player.Sees("Continue"));
        Assert.True(Player.Sees(OrvikLocalization.Get("UI_CLOUD_NONE")));

        // The second computer has no saves of its own, so whatever lies on its disk after the
        // sign-in came from the cloud.
        _stage.UseDevice("second");
        _stage.EnterLogin(Email, Password);
        _stage.Await(() => _stage.OnDisk == "A1 A2" && _stage.Cloud.IsSynced);
        _stage.Click("Load Campaign", "Party A");
        _stage.Click("Back", "Quit");
        _stage.SignOut();
        _stage.Await(OrvikLocalization.Get("UI_CLOUD_AWAY"));
        // Here the campaign came with the account and leaves with it. On the first computer it
        // stayed, because it was begun there.
        Assert.Equal("", _stage.OnDisk);
        _stage.Title.AssertNoErrors();
    }

    [LinuxFact]
    public void The_keys_alone_make_an_account_and_never_begin_on_the_button_that_closes_the_screen()
    {
        _stage.Click("AccountEntry", "Do you have an account?");
        // If the screen began on its closing button, Return pressed too early would shut it. These
        // keys must lead to making an account instead.
        Press(Key.Tab, Key.Left, Key.Return);
        _stage.Await("A new account");
        // Typed without a click or Tab, so the page has to open with its address field listening.
        Player.Type(Email);
        _stage.Await("This address is free.");
        Press(Key.Tab);
        Player.Type(Password);
        Press(Key.Return);
        _stage.Await("Your password once more");
        Player.Type(Password);
        Press(Key.Return);
        _stage.Await("Almost done");
        // Return and Space tick the two boxes between them: without the age no account would be
        // made, and the newsletter is checked below. The last Return presses the button.
        Press(Key.Return, Key.Tab, Key.Space, Key.Tab, Key.Tab, Key.Return);
        _stage.Await("Your account is made");
        Assert.True(_stage.Service.Accounts.Find(Email)!.GetsNewsletter);

        void Press(params Key[] keys) => Array.ForEach(keys, key => Player.Press(key));
    }

    [LinuxFact]
    public void The_samples_lead_through_every_step_of_a_new_account()
    {
        // The tests' environment has no console, so the samples are the only tab.
        Stage.Find<CoreApplicationDelegate>()!.ToggleCommunityHubDebugContent();
        _stage.Await("Sign-in, every step");
        _stage.Click("Sign-in, every step", "Do you have an account?");
        EnterNewAccount();
        _stage.Click("Continue", "Where you live");
        Player.Type(Password);
        _stage.Click("Continue", "Almost done");
        Player.Click("I am 16 or older. (Needed for an account.)");
        _stage.Click("Continue", "Would you like our newsletter?");
        // The page must begin on the refusal, so that a hasty Return subscribes nobody.
        Assert.Equal("Not now", EventSystem.Current!.Listening?.FindBelow<Label>()?.Text);
        _stage.Click("Yes, please", "Your account is made");
        Assert.True(_stage.Service.Accounts.Find(Email)!.GetsNewsletter);
    }

    [LinuxFact]
    public void The_list_of_locations_takes_a_choice_and_begins_anew_with_its_panel()
    {
        _stage.Click("AccountEntry", "Do you have an account?");
        SSOManager screen = Stage.Find<SSOManager>()!;
        SSOConfirmNewAccountPanel panel = screen.ConfirmNewAccountPanel;
        screen.DoYouHaveAnAccountPanel.Hide();
        // Shows the panel directly, without the pages before it. The row with the list is switched
        // on by hand, and the first panel is hidden so that the two don't lie over each other.
        panel.locationDropdown.Object.Parent!.IsSwitchedOn = true;
        panel.Show();
        _stage.Await("Europe");
        _stage.Click("Location", "Asia");
        Player.Click("Asia");
        // One past the last index: the panel has to ignore it and keep "Asia".
        panel.LocationOption(panel.locations.Length);
        Assert.Equal("Asia", panel.Location);
        panel.Show();
        Assert.Equal("Europe", panel.Location);
    }

    [LinuxFact]
    public void A_late_answer_about_an_earlier_address_counts_for_nothing()
    {
        _stage.Service.Accounts.Add("odothegreat", Email, Password);
        var release = new TaskCompletionSource();
        // Holds back only the answer about the address that still lacks its last letter. Calls
        // about the whole address go through at once.
        _stage.Service.Faults = call =>
            call.Target.EndsWith("example.or") || call.Target.Contains("example.or&") ? new Fault.Hang(release.Task) : null;
        _stage.Click("AccountEntry", "Do you have an account?");
        _stage.Click("Make an account", "A new account");
        Player.Type(Email[..^1]);
        // The first question must be on its way before the last letter is typed, or there would be
        // no late answer to ignore.
        _stage.Engine.StepUntil(() => _stage.Service.Calls.Any(call => call.Target.Contains("example.or")));
        Player.Type("g");
        _stage.Engine.StepUntil(() => Player.Sees("This address has an account already."));
        // Nobody has the shortened address, so the late answer would call it free. The notice
        // about the whole address must outlast it.
        release.SetResult();
        _stage.Await("This address has an account already.");
    }

    private void EnterNewAccount()
    {
        // Fills in the first page and stops before "Continue", because the page that follows
        // differs between the game's own screens and the samples. Waits for the answer about the
        // address before it goes on to the password.
        _stage.Click("Make an account", "A new account");
        Player.Type(Email);
        _stage.Await("This address is free.");
        _stage.Fill("PasswordField", Password);
    }
}
