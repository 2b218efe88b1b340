using Rendmark.StandIn;
using ZorvathNet.Foundation;
using ZorvathNet.Network;
using static Rendmark.Game.Tests.Cloud.CloudStage;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>Players who are signed in while the service can’t be reached.</summary>
public sealed class AwayServiceTests : IDisposable
{
    /// <summary>
    /// Starts signed out, because each test has to bring about its own sign-in. xUnit builds a new
    /// instance of the class for each test, so no stage is carried over into the next one.
    /// </summary>
    private readonly CloudStage _stage = new(signsIn: false);

    private static OAuthGate Gate => CoreApplication.Instance.OAuthGate;

    private TestPlayer Player => _stage.Title.Player;

    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void A_service_that_is_away_does_not_ask_a_player_who_is_signed_in_for_an_account()
    {
        SignInAndRestart();
        _stage.Service.Faults = _ => new Fault.Refuse();
        _stage.Click("AccountEntry", "No connection");
        _stage.Click("Back", OrvikLocalization.Get("UI_CLOUD_UNREACHED_HERE"));
        Assert.True(Player.Sees("Account") && !Player.Sees("Sign in"));
        _stage.Service.Faults = null;
        // The same button has to reach the service again by itself once the fault is gone. No
        // login is entered a second time.
        _stage.Click("AccountEntry", OrvikLocalization.Get("UI_CLOUD_ALL"));
    }

    [LinuxFact]
    public void A_sign_in_that_the_service_takes_back_while_the_game_runs_leads_to_a_new_one()
    {
        SignInAndRestart();
        // With a life of one second the token runs out while the test steps on, and the gate has
        // to ask for another.
        _stage.Service.Tokens.LifetimeSeconds = 1;
        Gate.GetPrivateAccessToken(silentFailure: true, null);
        _stage.Await(() => Gate.UserDetails != null);
        // Set only after UserDetails has arrived, or the first sign-in would fail as well. A 400
        // from the token request is a real answer that ends the sign-in, whereas a refused
        // connection leaves it standing.
        _stage.Service.Faults = call => call.Path.EndsWith("/token") ? new Fault.Instead(new Answer(400)) : null;
        _stage.Await(() => !Gate.HasPrivateToken);
        _stage.Click("AccountEntry", "Do you have an account?");
        Player.Click("CloseSignIn");
        _stage.Await("Sign in");
    }

    [LinuxFact]
    public void A_second_press_on_the_name_while_the_service_is_slow_brings_no_second_question()
    {
        SignInAndRestart();
        var release = new TaskCompletionSource();
        _stage.Service.Faults = _ => new Fault.Hang(release.Task);
        Player.Click("AccountEntry");
        // On a slow computer the panel of the sync lies over the button before a second click gets there.
        Stage.FindAll<UIAccountEntry>().Single().OnClicked();
        _stage.Engine.StepUntil(() => Player.Sees("No connection"));
        Player.Click("Back");
        // The requests still hang here. A second question started by the second press would have
        // these 100 steps to show itself.
        _stage.Engine.Step(100);
        Assert.False(Player.Sees("No connection"));
        release.SetResult();
    }

    [LinuxFact]
    public void Who_deletes_a_campaign_after_a_start_without_the_service_hears_that_it_comes_back()
    {
        SignInAndRestart();
        _stage.Service.Faults = _ => new Fault.Refuse();
        LoadCampaignController list = TitlesceneController.Instance.CampaignLoad;
        Player.Click("Load Campaign");
        _stage.Await(() => list.IsRunning && Player.Sees("Party A"));
        _stage.Click("Party A", "Play");
        list.ShowDeleteSlotWarning();
        Assert.EndsWith(EndOf("UI_DELETE_SLOT_OFFLINE"), list.TextDeleteWarning.Text);
        list.OnDeleteSlotProceed();
        Assert.Equal("", _stage.OnDisk);
        _stage.Service.Faults = null;
        _stage.SignIn();
        _stage.Sync();
        // The deletion never reached the cloud, so its copy of A1 is still there and the sync
        // brings it back.
        Assert.Equal("A1", _stage.OnDisk);
    }

    [LinuxFact]
    public void Who_leaves_a_borrowed_computer_can_sign_out_while_the_service_is_away()
    {
        SignInAndRestart();
        _stage.Service.Faults = _ => new Fault.Refuse();
        _stage.Click("AccountEntry", "No connection");
        _stage.Click("Sign out", OrvikLocalization.Get("UI_CLOUD_WAITING"));
        Assert.False(CloudSaveController.IsSignedIn);
        // Nothing can confirm that the cloud holds A1, so signing out leaves it on disk. It stays
        // in view, but Continue stops at the question of its owner.
        Assert.Equal("A1", _stage.OnDisk);
        _stage.Await("Party A");
        _stage.Click("Continue", "Its owner isn’t signed in");
        _stage.Click("Back", "Continue");
        _stage.Service.Faults = null;
        _stage.Click("AccountEntry", "Do you have an account?");
    }

    [LinuxFact]
    public void Without_an_answer_the_account_still_opens_and_a_new_password_can_be_asked_for_again()
    {
        _stage.Account = _stage.Service.Accounts.Add("odothegreat", Email, Password);
        _stage.EnterLogin("odothegreat", Password);
        // Waits for the first sync too, so that the fault set below strikes only what comes after
        // it.
        _stage.Await(() => Gate.UserDetails != null && _stage.Cloud.IsSynced);
        Save("A1");
        _stage.Service.Faults = _ => new Fault.BreakOff();
        string trouble = OrvikLocalization.Format("UI_CLOUD_INCOMPLETE",
            OrvikLocalization.Format("UI_CLOUD_BUTTON_OF_TITLE", "odothegreat"));
        // Whoever tries again hears each time how it has ended.
        for (int i = 0; i < 2; i++)
        {
            _stage.Click("AccountEntry", trouble);
            // It stays until it has been read.
            Application.Step(10);
            _stage.Engine.Step(60);
            Assert.True(UITitlescreen.Instance.PanelZorvConnectSyncFailed.IsVisible && !Player.Sees("New password"));
            _stage.Click("Understood", "New password");
            // Only the first round closes the account, so that the name can be pressed anew. The
            // second leaves it open for the password button below.
            if (i == 0) _stage.Click("CloseAccount", "Quit");
        }
        _stage.Click("New password", "That did not work");
        Player.Press(Key.Return);
        _stage.Await(() => !Player.Sees("That did not work"));
        _stage.Service.Faults = null;
        _stage.Click("New password", "A mail for a new password is on its way.");
    }

    [LinuxFact]
    public void Who_wants_to_play_is_signed_in_again_once_the_service_is_back()
    {
        SignInAndRestart();
        // A2 lies only in the cloud. Its arrival on disk shows that opening the list has both
        // signed the player in and synced.
        _stage.PutInCloud("A2");
        Player.Click("Load Campaign");
        _stage.Await(() => _stage.OnDisk == "A1 A2" && TitlesceneController.Instance.CampaignLoad.IsRunning);
    }

    /// <summary>As after a restart, only the stored sign-in is left.</summary>
    private void SignInAndRestart()
    {
        _stage.Account = _stage.Service.Accounts.Add("odothegreat", Email, Password);
        _stage.EnterLogin("odothegreat", Password);
        _stage.Await(() => CloudSaveController.CanSyncFiles && _stage.Cloud.IsSynced);
        Save("A1");
        _stage.Sync();
        // Read before LogOut and written back after it, so that the token outlives whatever the
        // sign-out clears.
        string stored = KeyValueStore.GetString("RefreshToken", "");
        Gate.LogOut();
        CoreApplication.Instance.DisposeAWS();
        KeyValueStore.SetString("RefreshToken", stored);
    }
}
