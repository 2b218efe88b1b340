/*
 * Plays through the account screens as a player would, with keys, clicks and a gamepad, and checks
 * what the screen says, what the service's accounts hold and which campaigns lie on the disk. The
 * test framework makes a new instance for each test, so a test has its own stage, which Dispose
 * takes down afterwards. A test acts, then waits for a text or a condition before it acts again,
 * because answers and fades take steps of the engine. Service.Faults decides per call whether the
 * service answers as usual (null) or fails, hangs or gives a prepared answer, and it holds until a
 * test sets it again. The gate and other singletons are shared with the game, so tests read the
 * outcome there as well as on the screen.
 */
using Rendmark.StandIn;
using ZorvathNet.Foundation;
using ZorvathNet.Foundation.Localization;
using ZorvathNet.Network;
using ZorvathNet.Sample;
using ZorvathNet.UserInterface;

namespace Rendmark.Game.Tests.Cloud;

public sealed class AccountScreenTests : IDisposable
{
    private const string Email = "odo@example.org";

    /// <summary>
    /// Begins signed out, so a test that needs an account adds one to the service or makes one
    /// through the screens.
    /// </summary>
    private readonly CloudStage _stage = new(signsIn: false);

    /// <summary>
    /// Looked up at each use instead of kept in a field, so it follows whichever instance is
    /// current.
    /// </summary>
    private static OAuthGate Gate => CoreApplication.Instance.OAuthGate;

    private TestPlayer Player => _stage.Title.Player;

    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void A_new_account_carries_a_campaign_to_a_second_computer()
    {
        // Saved before there is an account. That is why the new account has to ask whose “Party A”
        // is, and why the campaign outlives the sign-out on this computer.
        CloudStage.Save("A1 A2");
        _stage.Click("AccountEntry", "Do you have an account?");
        _stage.Click("Make an account", "A new account");
        Player.Type(Email);
        _stage.Await("This address is free.");
        _stage.Fill("PasswordField", CloudStage.Password);
        _stage.Click("Continue", "Your password once more");
        Player.Type(CloudStage.Password);
        _stage.Click("Continue", "Almost done");
        // Pressed before the box for the age is ticked: the service must hold no account after
        // this, and the same button works once the box is on.
        Player.Click("Make the account");
        Assert.Empty(_stage.Service.Accounts.All);
        Player.Click("I am 16 or older. (Needed for an account.)");
        _stage.Click("Make the account", "Your account is made");
        _stage.Account = _stage.Service.Accounts.Find(Email)!;
        // The newsletter was never chosen on the way here, so it has to be off.
        Assert.False(_stage.Account.GetsNewsletter);
        _stage.Click("Understood", "Is “Party A” yours?");
        Player.Click("Yes, it is mine");
        _stage.Await(() => _stage.InCloud == "A1 A2" && _stage.Cloud.IsSynced);

        Assert.True(Player.Sees("Continue") && Player.Sees("Your campaigns on this computer are in the cloud, too."));
        _stage.Click("AccountEntry", Email);
        _stage.Click("Sign out", "Sign out?");
        // “First” leads back to the account with the token kept, “Second” goes through with the
        // sign-out. Both are tried, so that an exchange of the two would show.
        _stage.Click("First", "Your account");
        Assert.True(Gate.HasPrivateToken);
        _stage.Click("Sign out", "Sign out?");
        Player.Click("Second");
        _stage.Await(() => !Gate.HasPrivateToken && !Player.Sees("Your account"));
        // It was here before the account.
        Assert.True(Player.Sees("Continue"));
        Assert.True(Player.Sees("What you play now stays on this computer. Sign in to keep it in the cloud too, or to get other campaigns."));

        // The second computer gets “A1 A2” from the cloud alone, as nothing is saved on it here.
        // So its sign-out must leave the disk empty, where the first computer kept its campaigns.
        _stage.UseDevice("second");
        _stage.EnterLogin(Email, CloudStage.Password);
        _stage.Await(() => _stage.OnDisk == "A1 A2" && _stage.Cloud.IsSynced);
        _stage.Click("Load Campaign", "Party A");
        _stage.Click("Back", "Quit");
        _stage.SignOut();
        _stage.Await("Sign in to get your campaigns from the cloud.");
        Assert.Equal("", _stage.OnDisk);
        _stage.Title.AssertNoErrors();
    }

    [LinuxFact]
    public void The_keys_alone_make_an_account_and_never_begin_on_the_button_that_closes_the_screen()
    {
        _stage.Click("AccountEntry", "Do you have an account?");
        // Return alone would take whatever has the focus at the start. Tab and Left move it to the
        // button that makes an account, and reaching “A new account” proves it.
        Press(Key.Tab, Key.Left, Key.Return);
        _stage.Await("A new account");
        Player.Type(Email);
        _stage.Await("This address is free.");
        Press(Key.Tab);
        Player.Type(CloudStage.Password);
        Press(Key.Return);
        _stage.Await("Your password once more");
        Player.Type(CloudStage.Password);
        Press(Key.Return);
        _stage.Await("Almost done");
        // The account is made only with the age ticked, and the newsletter is off unless chosen.
        // So the first Return and the Space have to tick the two boxes, and the last Return has to
        // press the button. A focus that began on the closing button would end the screen at the
        // first Return.
        Press(Key.Return, Key.Tab, Key.Space, Key.Tab, Key.Tab, Key.Return);
        _stage.Await("Your account is made");
        Assert.True(_stage.Service.Accounts.Find(Email)!.GetsNewsletter);

        void Press(params Key[] keys) => Array.ForEach(keys, key => Player.Press(key));
    }

    [LinuxFact]
    public void Tab_leads_from_the_password_to_signing_in_and_passes_over_what_is_disabled()
    {
        _stage.Click("AccountEntry", "Do you have an account?");
        _stage.Click("Sign in", "Welcome back");
        Player.Type("odothegreat");
        // Without a password “Sign in” is disabled. Tab goes from the address to the password,
        // then to one more stop, and the third Tab passes over “Sign in” to “Forgot password”.
        Assert.Equal("Forgot password", Follow(Key.Tab, Key.Tab, Key.Tab));
        _stage.Fill("PasswordField", "a guess");
        // Now there is a password, so from its field the second Tab stops at “Sign in”. The parts
        // of the tuple run from left to right, and each goes on from where the one before it
        // stopped.
        Assert.Equal(("Sign in", "Forgot password", "Back"), (Follow(Key.Tab, Key.Tab), Follow(Key.Tab), Follow(Key.Tab)));
        Player.Press(Key.Tab, Key.Shift);
        // Without keys Follow only reads the selection, which Shift and Tab have moved back from
        // “Back”.
        Assert.Equal("Forgot password", Follow());

        // Gives the text of the label below what is selected after the last key, or null if
        // nothing is selected or it has no label.
        string? Follow(params Key[] keys)
        {
            Array.ForEach(keys, key => Player.Press(key));
            return EventSystem.Current!.Selected?.FindBelow<Label>()?.Text;
        }
    }

    [LinuxFact]
    public void A_connected_gamepad_always_has_a_focus_and_finds_the_text_field()
    {
        UINavigationManager navigation = CoreApplication.Instance.UINavigationManager;
        // Set before the screen opens, so that there is a focus to check before any button of the
        // gamepad is pressed.
        navigation.forceToGiveFocus = () => true;
        _stage.Click("AccountEntry", "Do you have an account?");
        Assert.True(navigation.HasFocus);
        // Pressed without moving first: that “Welcome back” follows shows that the focus began on
        // signing in.
        PressOnGamepad(GamepadButton.South);
        _stage.Await("Welcome back");
        PressOnGamepad(GamepadButton.Down, GamepadButton.Down, GamepadButton.West);
        Player.Type("odo");
        Assert.Equal("odo", Stage.Find<SSOLoginAndPasswordPanel>()!.LoginText);
        // Compares the printed tree by its exact text, so a new name for the group or the field,
        // or another layout of the printout, fails here too.
        Assert.Contains("\n- Login\n    '-- # Address  <==", navigation.PrettyPrint());
        _stage.Click("Back", "Do you have an account?");
    }

    [LinuxFact]
    public void The_samples_lead_through_every_step_of_a_new_account()
    {
        // The tests' environment has no console, so the samples are the only tab.
        Stage.Find<CoreApplicationDelegate>()!.ToggleCommunityHubDebugContent();
        _stage.Await("Sign-in, every step");
        _stage.Click("Sign-in, every step", "Do you have an account?");
        _stage.Click("Make an account", "A new account");
        Player.Type(Email);
        _stage.Await("This address is free.");
        _stage.Fill("PasswordField", CloudStage.Password);
        // In the samples the step that repeats the password also asks for the place, so another
        // text is awaited than in the title, though the password is typed again as there.
        _stage.Click("Continue", "Where you live");
        Player.Type(CloudStage.Password);
        _stage.Click("Continue", "Almost done");
        Player.Click("I am 16 or older. (Needed for an account.)");
        _stage.Click("Continue", "Would you like our newsletter?");
        // The newsletter has a step of its own here and begins on the refusal, so a player who
        // just presses on does not subscribe.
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
        // The panel is shown directly instead of by way of the steps before it, so the first panel
        // has to be hidden and the list of locations switched on by hand.
        screen.DoYouHaveAnAccountPanel.Hide();
        panel.locationDropdown.Object.Parent!.IsSwitchedOn = true;
        panel.Show();
        _stage.Await("Europe");
        _stage.Click("Location", "Asia");
        Player.Click("Asia");
        // The length is one past the last index. Such a choice must be ignored, so “Asia” stays.
        panel.LocationOption(panel.locations.Length);
        Assert.Equal("Asia", panel.Location);
        // Showing the panel again drops the earlier choice and begins at “Europe”.
        panel.Show();
        Assert.Equal("Europe", panel.Location);
    }

    [LinuxFact]
    public void A_label_tells_of_a_click_on_its_link_and_of_none_beside_it()
    {
        _stage.Click("AccountEntry", "Do you have an account?");
        Label title = Stage.Find<SSOManager>()!.Object.FindAllBelow<Label>().First(each => each.Text == "Do you have an account?");
        LayoutRect place = LayoutRect.Create("Link");
        place.Object.SetParent(title.Object, keepWorldPlace: false);
        place.Fill(top: 0, right: 0);
        RichLabel label = place.Object.Add<RichLabel>();
        var clicked = new List<string>();
        (label.TakesPointer, label.Align) = (true, Alignment.MiddleCenter);
        label.Object.Add<TMPHyperlink>().OnHyperlinkClicked.Add(clicked.Add);
        // Both texts show the same words at the same place and differ only in how far the link
        // reaches: in the first over “Rules” at the beginning, in the second over the whole line.
        // A click in the middle meets only the second.
        string[] texts = ["<link=aside>Rules</link> of the ferry and of its crew", "<link=under>Rules of the ferry and of its crew</link>"];
        foreach (string text in texts)
        {
            label.Text = text;
            // Lets the label take up the new text before the click, which would otherwise be
            // judged by the old one.
            _stage.Engine.Step(2);
            Player.Click(label.Object);
        }
        // One entry in the list also shows that the first click called nothing, not even with
        // “aside”.
        Assert.Equal(["under"], clicked);
    }

    [LinuxFact]
    public void A_wrong_name_or_password_is_said_and_a_new_password_can_be_asked_for()
    {
        Account account = _stage.Service.Accounts.Add("odothegreat", Email, CloudStage.Password);
        // Both parts are wrong, but the name is judged first. With a known name and the same
        // password the next try gets the other message.
        _stage.EnterLogin("nobody", "a guess");
        _stage.Await("No account has this name or address.");
        _stage.Fill("Address", "odothegreat");
        _stage.Fill("PasswordField", "a guess");
        Player.Press(Key.Return);
        _stage.Await("This is not the password of that account.");
        // Typed without clicking into the field: after a refusal the focus has to be in the
        // password, with the old text replaced. Otherwise it would read “a guessa second guess” or
        // end up in the name.
        Player.Type("a second guess");
        SSOLoginAndPasswordPanel panel = Stage.Find<SSOLoginAndPasswordPanel>()!;
        Assert.Equal(("odothegreat", "a second guess"), (panel.LoginText, panel.Password));
        _stage.Click("Forgot password", "Look into your mail");
        Assert.Equal(1, account.PasswordMails);
        _stage.Click("Understood", "Welcome back");

        // From here each call breaks off, so the right password can't sign in either. Typing still
        // has to replace “a second guess” after the way through the mail notice and back, in the
        // same panel as before.
        _stage.Service.Faults = _ => new Fault.BreakOff();
        Player.Type(CloudStage.Password);
        Assert.Equal(("odothegreat", CloudStage.Password), (panel.LoginText, panel.Password));
        Player.Press(Key.Return);
        _stage.Await("That did not work");
        Player.Click("CloseSignIn");
        _stage.Await(() => Stage.Find<SSOManager>() == null);
        // A failed sign-in followed by closing the screen must leave no token behind.
        Assert.False(Gate.HasPrivateToken);
    }

    [LinuxFact]
    public void A_service_that_is_away_does_not_ask_a_player_who_is_signed_in_for_an_account()
    {
        SignInAndRestart();
        // Set after the restart, so the sign-in is stored but can't be renewed. The entry has to
        // say that there is no connection instead of asking for an account.
        _stage.Service.Faults = _ => new Fault.Refuse();
        _stage.Click("AccountEntry", "No connection");
        _stage.Click("Back", "The cloud can’t be reached just now. You can play on: your campaigns here are safe.");
        Assert.True(Player.Sees("Account") && !Player.Sees("Sign in"));
        _stage.Service.Faults = null;
        // The same press works once the service answers, without a new sign-in by the player.
        _stage.Click("AccountEntry", "Your campaigns on this computer are in the cloud, too.");
    }

    [LinuxFact]
    public void A_sign_in_that_the_service_takes_back_while_the_game_runs_leads_to_a_new_one()
    {
        SignInAndRestart();
        // Has to come before the token is asked for, as it is the next token that is to run out
        // soon and make the gate ask again.
        _stage.Service.Tokens.LifetimeSeconds = 1;
        Gate.GetPrivateAccessToken(silentFailure: true, null);
        _stage.Await(() => Gate.UserDetails != null);
        // Only the calls for a token are refused, everything else still answers. The test signs
        // nobody out itself: the gate has to give up its token because of the 400.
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
        // The calls hang on this task until the test completes it, so the service stays slow for
        // as long as the checks need.
        var release = new TaskCompletionSource();
        _stage.Service.Faults = _ => new Fault.Hang(release.Task);
        Player.Click("AccountEntry");
        // On a slow computer the panel of the sync lies over the button before a second click gets there.
        Stage.FindAll<UIAccountEntry>().Single().OnClicked();
        _stage.Engine.StepUntil(() => Player.Sees("No connection"));
        Player.Click("Back");
        // Gives a second question time to appear after the first has been closed. A check right
        // after “Back” would pass even if one were still on its way.
        _stage.Engine.Step(100);
        Assert.False(Player.Sees("No connection"));
        // Ends the waiting calls, so that none is left hanging when the stage is disposed.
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
        // The warning and the deletion are called on the controller directly. Its text has to
        // depend on the missing service.
        list.ShowDeleteSlotWarning();
        Assert.Contains("the campaign comes back", list.TextDeleteWarning.Text);
        list.OnDeleteSlotProceed();
        // The campaign leaves this disk at once, but the service refuses all calls, so the cloud
        // keeps its copy. The sync after the next sign-in therefore brings “A1” back.
        Assert.Equal("", _stage.OnDisk);
        _stage.Service.Faults = null;
        _stage.SignIn();
        _stage.Sync();
        Assert.Equal("A1", _stage.OnDisk);
    }

    [LinuxFact]
    public void Who_leaves_a_borrowed_computer_can_sign_out_while_the_service_is_away()
    {
        SignInAndRestart();
        _stage.Service.Faults = _ => new Fault.Refuse();
        _stage.Click("AccountEntry", "No connection");
        _stage.Click("Sign out", "The campaigns here belong to an account. Sign in before you play, so that the cloud keeps up.");
        Assert.False(CloudSaveController.IsSignedIn);
        // Unlike the sign-out on the second computer in the first test, this one happens without
        // the service and leaves the campaign on the disk.
        Assert.Equal("A1", _stage.OnDisk);
        _stage.Await("Party A");
        // The campaign is still listed, but playing it brings up the question about its owner
        // first. “Back” has to lead to the title again.
        _stage.Click("Continue", "Its owner isn’t signed in");
        _stage.Click("Back", "Continue");
        _stage.Service.Faults = null;
        _stage.Click("AccountEntry", "Do you have an account?");
    }

    [LinuxFact]
    public void Who_signs_in_while_the_store_fails_reads_in_their_own_time_that_nothing_is_lost()
    {
        _stage.Account = _stage.Service.Accounts.Add("odothegreat", Email, CloudStage.Password);
        // Only calls for the store break off. The sign-in itself goes through, so the trouble is
        // met by a player who has just signed in.
        _stage.Service.Faults = call => call.IsForStore ? new Fault.BreakOff() : null;
        _stage.EnterLogin("odothegreat", CloudStage.Password);
        _stage.Await("The cloud has to wait");
        // Time passes and steps run with nobody pressing anything. The notice must still be there,
        // as it may not close by itself.
        Application.Step(10);
        _stage.Engine.Step(60);
        Assert.True(Player.Sees("The cloud has to wait"));
    }

    [LinuxFact]
    public void Without_an_answer_the_account_still_opens_and_a_new_password_can_be_asked_for_again()
    {
        _stage.Account = _stage.Service.Accounts.Add("odothegreat", Email, CloudStage.Password);
        _stage.EnterLogin("odothegreat", CloudStage.Password);
        // The sign-in and a first sync have to succeed before the faults begin, so that the
        // account is known and can be opened later without an answer.
        _stage.Await(() => Gate.UserDetails != null && _stage.Cloud.IsSynced);
        CloudStage.Save("A1");
        _stage.Service.Faults = _ => new Fault.BreakOff();
        // Whoever tries again hears each time how it has ended.
        for (int i = 0; i < 2; i++)
        {
            _stage.Click("AccountEntry", "The cloud did not answer. Campaigns here are safe, any others wait there. "
                + "Press “odothegreat” at the lower left of the title to try again.");
            // It stays until it has been read.
            Application.Step(10);
            _stage.Engine.Step(60);
            // The notice of the failure comes before the account, which may show only once the
            // player has pressed “Understood”.
            Assert.True(UITitlescreen.Instance.PanelZorvConnectSyncFailed.IsVisible && !Player.Sees("New password"));
            _stage.Click("Understood", "New password");
            // Closed only after the first round, so that the second has to open it anew. It stays
            // open after the second, as the steps below press a button on it.
            if (i == 0) _stage.Click("CloseAccount", "Quit");
        }
        _stage.Click("New password", "That did not work");
        Player.Press(Key.Return);
        _stage.Await(() => !Player.Sees("That did not work"));
        _stage.Service.Faults = null;
        // The failed request must not use up the button: the same one works once the service is
        // back.
        _stage.Click("New password", "A mail for a new password is on its way.");
    }

    [LinuxFact]
    public void Who_wants_to_play_is_signed_in_again_once_the_service_is_back()
    {
        SignInAndRestart();
        // Put there after the restart, so “A2” can reach the disk only if loading a campaign first
        // signs in with the stored token and then syncs.
        _stage.PutInCloud("A2");
        Player.Click("Load Campaign");
        _stage.Await(() => _stage.OnDisk == "A1 A2" && TitlesceneController.Instance.CampaignLoad.IsRunning);
    }

    [LinuxFact]
    public void A_late_answer_about_an_earlier_address_counts_for_nothing()
    {
        _stage.Service.Accounts.Add("odothegreat", Email, CloudStage.Password);
        var release = new TaskCompletionSource();
        // Holds back only the question about the shortened address. A target ending in
        // “example.or” or containing “example.or&” hangs, while one with “example.org” has a “g”
        // after it and is answered at once.
        _stage.Service.Faults = call =>
            call.Target.EndsWith("example.or") || call.Target.Contains("example.or&") ? new Fault.Hang(release.Task) : null;
        _stage.Click("AccountEntry", "Do you have an account?");
        _stage.Click("Make an account", "A new account");
        Player.Type(Email[..^1]);
        // The first question has to be on its way before the last letter is typed, or there would
        // be no late answer to test.
        _stage.Engine.StepUntil(() => _stage.Service.Calls.Any(call => call.Target.Contains("example.or")));
        Player.Type("g");
        _stage.Engine.StepUntil(() => Player.Sees("This address has an account already."));
        // Only the full address has an account. The late answer, which is about the other address,
        // must not replace the message already shown.
        release.SetResult();
        _stage.Await("This address has an account already.");
    }

    [LinuxFact]
    public void The_screen_may_be_closed_while_it_fades_in_and_follows_a_gamepad()
    {
        Player.Click("AccountEntry");
        _stage.Engine.StepUntil(() => Stage.Find<SSOManager>() != null);
        // Called as soon as the screen exists, without waiting for its text, so that it is closed
        // while it still fades in.
        Stage.Find<SSOManager>()!.Abort();
        _stage.Await(() => Stage.Find<SSOManager>() == null);
        // Closing early must not take the event system along, since the title and the next opening
        // need it.
        Assert.NotNull(EventSystem.Current);

        _stage.Click("AccountEntry", "Do you have an account?");
        PressOnGamepad(GamepadButton.Left, GamepadButton.Left, GamepadButton.South);
        _stage.Await("A new account");
    }

    [LinuxFact]
    public void A_gamepad_leads_through_every_screen_as_the_keys_do()
    {
        _stage.Click("AccountEntry", "Do you have an account?");
        CompareWays();
        _stage.Click("Make an account", "A new account");
        CompareWays();
        _stage.Click("Back", "Do you have an account?");
        _stage.Click("Sign in", "Welcome back");
        CompareWays();
        Player.Click("CloseSignIn");
        _stage.Await(() => Stage.Find<SSOManager>() == null);
        _stage.SignInAnew();
        _stage.Await(() => _stage.Cloud.IsSynced);
        _stage.Click("AccountEntry", "New password");
        CompareWays();
        _stage.Click("Sign out", "Sign out?");
        CompareWays();

        // Takes the same way twice, once by keys and once by gamepad, with the right shoulder in
        // place of Tab, and compares what has the focus after each of the five presses.
        void CompareWays()
        {
            Player.Press(Key.Tab);
            List<SceneObject?> byKeys = Follow([Key.Down, Key.Tab, Key.Down, Key.Up, Key.Tab], key => Player.Press(key));
            Assert.Equal(byKeys, Follow([GamepadButton.Down, GamepadButton.RightShoulder, GamepadButton.Down, GamepadButton.Up,
                GamepadButton.RightShoulder], button => PressOnGamepad(button)));
            // Two ways that lose the focus alike would still be equal, and so would two that never
            // move. This check and the next rule out both.
            Assert.DoesNotContain(null, byKeys);
            Assert.True(byKeys.Distinct().Count() > 1);
        }

        List<SceneObject?> Follow<T>(T[] ways, Action<T> press)
        {
            // Clears the selection and lets the engine take note, so that both ways start alike
            // and not where the one before ended.
            EventSystem.Current!.Selected = null;
            _stage.Engine.Step(2);
            // The collection is filled before the method returns, so all presses happen here. A
            // lazy sequence would press only when it is compared, with the two ways mixed.
            return [.. ways.Select(way =>
            {
                press(way);
                return EventSystem.Current!.Listening;
            })];
        }
    }

    [LinuxFact]
    public void Who_uses_the_keys_never_loses_the_focus()
    {
        _stage.SignInAnew();
        _stage.Await(() => _stage.Cloud.IsSynced);
        EventSystem.Current!.Focus(Stage.Find<UIAccountEntry>()!.Object.FindBelow<Button>()!.Object);
        Player.Press(Key.Return);
        _stage.Await("New password");
        // The account opens with its closing button in focus, and the two presses of Down below
        // count from there.
        Assert.Equal("CloseAccount", EventSystem.Current.Listening?.Name);
        Player.Press(Key.Down);
        Player.Press(Key.Down);
        Player.Press(Key.Return);
        _stage.Await("A mail for a new password is on its way.");
        // After the press the focus has to be on a button that can be used, so that Down and
        // Return go on from there to the sign-out.
        Assert.Equal("Edit in the browser", EventSystem.Current.Listening?.FindBelow<Label>()?.Text);
        Player.Press(Key.Down);
        Player.Press(Key.Return);
        _stage.Await("Sign out?");
        // The question begins on “Back”, so a second Return by mistake keeps the player signed in.
        Assert.Equal("Back", EventSystem.Current.Listening?.FindBelow<Label>()?.Text);
        Player.Press(Key.Return);
        _stage.Await(() => !Player.Sees("Sign out?"));
        _stage.Engine.Step(2);
        // When the question closes, the focus returns to the button that opened it.
        Assert.Equal("Sign out", EventSystem.Current.Listening?.FindBelow<Label>()?.Text);
    }

    [LinuxFact]
    public void A_gamepad_chooses_between_two_copies()
    {
        _stage.SignInAnew();
        // One campaign here and another in the cloud give the sync two copies to choose from. “A1”
        // is only in the cloud, so finding it on the disk at the end shows that the cloud's copy
        // was taken.
        CloudStage.Save("A2");
        _stage.PutInCloud("A1");
        _stage.Cloud.SyncLocalAndCloud();
        _stage.Await("Played in two places");
        // It begins on the button that decides nothing yet.
        PressOnGamepad(GamepadButton.Right, GamepadButton.Up, GamepadButton.Right, GamepadButton.South);
        _stage.Await(() => _stage.Cloud.IsSynced);
        Assert.Equal("+2 A1", _stage.OnDisk);
    }

    [LinuxFact]
    public void An_address_that_does_not_work_can_be_mended()
    {
        Account account = _stage.Service.Accounts.Add("odothegreat", Email, CloudStage.Password);
        account.IsEmailValid = false;
        _stage.EnterLogin("odothegreat", CloudStage.Password);
        _stage.Await("Your address does not work");
        _stage.Fill("Address", "new@example.org");
        Player.Click("Use this address");
        // Waits for both sides: the service has to hold the new address and the message has to go.
        _stage.Await(() => account.Email == "new@example.org" && !Player.Sees("Your address does not work"));
    }

    [LinuxFact]
    public void An_account_that_is_not_confirmed_waits_for_that()
    {
        Account account = _stage.Service.Accounts.Add("odothegreat", Email, CloudStage.Password);
        account.IsValidated = false;
        _stage.EnterLogin("odothegreat", CloudStage.Password);
        _stage.Await(() => Gate.UserDetails != null && _stage.Cloud.IsSynced);
        // Null means that no answer has come yet, which is kept apart from a refusal.
        bool? isConfirmed = null;
        ValidatedAccountPopUp.CheckRequiredValidatedAccount(answer => isConfirmed = answer, 0);
        _stage.Await("Confirm your address");
        // Changed at the service while the question is open, so “Continue” has to ask the service
        // again to see it.
        account.IsValidated = true;
        Player.Click("Continue");
        _stage.Await(() => isConfirmed == true && !Player.Sees("Confirm your address"));
    }

    [LinuxFact]
    public void Where_no_browser_opens_players_get_the_address_without_their_token()
    {
        _stage.SignInAnew();
        _stage.Await(() => _stage.Cloud.IsSynced);
        // Browser.Show is static and would outlive this test. It is kept here and put back in the
        // finally block even if a check fails, or later tests would meet a browser that throws.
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
        // Compares the whole address, so anything added after “/profile”, such as a token, would
        // fail.
        Assert.Equal($"{Gate.NetworkParameters.WebSiteURL}/profile", Clipboard.Text);
    }

    [LinuxFact]
    public void A_second_alert_takes_the_place_of_the_first()
    {
        var chosen = new List<string>();
        // Both alerts are made without a step in between, so the second meets the first while it
        // is still new.
        foreach (string name in new[] { "One", "Two" })
            AlertController.InstantiateAlertController(name, "").AddAction($"Take {name}", action: () => chosen.Add(name));
        _stage.Await("Take Two");
        Assert.False(Player.Sees("Take One"));
        Player.Click("Take Two");
        _stage.Await(() => Stage.Find<AlertController>() == null);
        // Being replaced must not count as a choice: only the action of the alert that was clicked
        // has run.
        Assert.Equal(["Two"], chosen);
    }

    [LinuxFact]
    public void The_sample_sends_a_file_and_takes_it_back()
    {
        _stage.SignInAnew();
        _stage.Await(() => _stage.Cloud.IsSynced);
        GameManagerSample sample = BuiltIn.Load<SceneObject>("KitSample")!.Copy().FindAllBelow<GameManagerSample>().Single();
        string zip = _stage.Engine.PathOf(sample.pathToSaveFile);
        Files.Write(_stage.Engine.PathOf("song/lyrics.txt"), "Row, row");
        // Creating the archive does not create its folder, so the folder has to be there first.
        Directory.CreateDirectory(Path.GetDirectoryName(zip)!);
        System.IO.Compression.ZipFile.CreateFromDirectory(_stage.Engine.PathOf("song"), zip);
        _stage.Await("Upload");
        Player.Click("Upload");
        _stage.Await(() => SwiftStore.Shared.List(_stage.Account).Count == 1);
        // The words come from inside the archive, so they show only if the file came back whole
        // and was unpacked.
        _stage.Click("Download", "Row, row");
        Player.Click("Delete");
        _stage.Await(() => SwiftStore.Shared.List(_stage.Account).Count == 0);
        _stage.Title.AssertNoErrors();
    }

    [LinuxFact]
    public void The_sample_chooses_newsletters_and_gives_and_takes_a_feature()
    {
        _stage.SignInAnew();
        _stage.Await(() => _stage.Cloud.IsSynced);
        Account account = _stage.Account;
        // Something to read back: “Read letters” has to tick just this one box before the test
        // changes the choice.
        account.Subscriptions = [1];
        OnlineFeatures features = BuiltIn.Load<SceneObject>("KitSample")!.Copy().Get<OnlineFeatures>()!;
        _stage.Await("Read letters");
        Player.Click("Read letters");
        _stage.Await(() => Stage.Find<NewsletterList>()!.SelectedList is [1]);
        Player.Click("New boxes");
        Player.Click("Write letters");
        // Compared as a set, since the order of the boxes does not matter.
        _stage.Await(() => account.Subscriptions.SetEquals([1, 2]) && account.GetsNewsletter);
        Player.Click("No letters");
        _stage.Await(() => account.Subscriptions.Count == 0);

        _stage.Fill("Tag", "lantern");
        Player.Click("Give feature");
        _stage.Await(() => features.m_OnlineFeaturesDropdownList.Lines.Contains("lantern"));
        // Looked up only after the wait above: until the list has come from the service the index
        // would be -1.
        features.m_OnlineFeaturesDropdownList.Index = features.m_OnlineFeaturesDropdownList.Lines.ToList().IndexOf("lantern");
        Player.Click("Take feature");
        _stage.Await(() => !account.Features.Contains("lantern"));
        _stage.Title.AssertNoErrors();
    }

    [LinuxFact]
    public void A_tester_switches_the_language_of_the_screens_with_control_and_alt()
    {
        Stage.Create("Switcher").Add<InterfaceSwitcher>();
        _stage.Click("AccountEntry", "Do you have an account?");
        // Control without Alt must change nothing, so the English text has to stay.
        Player.Press(Key.F2, Key.Control);
        Assert.True(Player.Sees("Do you have an account?"));
        Player.Press(Key.F9, Key.Control, Key.Alt);
        Assert.Equal(LocalizationManager.Language.ru_RU, CoreApplication.Instance.LocalizationManager.CurrentLanguage);
        Assert.False(Player.Sees("Do you have an account?"));
        Player.Press(Key.F1, Key.Control, Key.Alt);
        Assert.True(Player.Sees("Do you have an account?"));
    }

    [LinuxFact]
    public void Trouble_on_the_status_page_shows_until_the_page_is_gone()
    {
        InfrastructureStatusMonitor monitor = WatchStatusPage(AccountPictures.Trouble);
        monitor.CheckInfrastructureStatus(forceDisplay: false);
        _stage.Engine.StepUntil(() => ToasterController.AllToasters.Count == 1);
        Assert.Equal((1, 1), (monitor.Components.Count, monitor.Incidents.Count));
        Assert.Equal(2026, monitor.Incidents[0].Updates.Single().UpdatedAt?.Year);
        // The test asks only once for the status. The monitor has to read the page again by
        // itself, and an error in place of the page has to take the notice away.
        _stage.Service.Faults = _ => new Fault.Instead(new Answer(500));
        _stage.Engine.StepUntil(() => Stage.Find<ToasterController>() == null);
    }

    [LinuxFact]
    public void A_watch_on_the_status_page_stays_silent_until_trouble_begins_and_ends_with_its_notice()
    {
        InfrastructureStatusMonitor monitor = WatchStatusPage("""{ "status": { "indicator": "none" } }""");
        monitor.StartMonitoringInfrastructureStatus();
        // Waits until the page has been read, as an empty list before that would prove nothing.
        _stage.Engine.StepUntil(() => monitor.HasReceivedData);
        Assert.Empty(ToasterController.AllToasters);
        _stage.Service.Faults = _ => new Fault.Instead(new Answer(200, AccountPictures.Trouble));
        _stage.Engine.StepUntil(() => ToasterController.AllToasters.Count == 1);

        ToasterController.DismissAllToasters();
        _stage.Engine.StepUntil(() => Stage.Find<ToasterController>() == null);
        // Counted after the notice is gone. With an interval of 1 a watch still running would call
        // during the step of 3, so exactly one more call, the one asked for below, shows that it
        // has ended.
        int calls = _stage.Service.Calls.Count;
        Application.Step(3);
        bool hasRead = false;
        monitor.RunInfrastructureStatusCheck(() => hasRead = true);
        _stage.Engine.StepUntil(() => hasRead);
        Assert.Equal(calls + 1, _stage.Service.Calls.Count);
    }

    /// <summary>
    /// Sets the page before the monitor is made, so its first reading gets it. Until a test sets
    /// Faults again, every call to the service gets this page, whatever it asks for.
    /// </summary>
    private InfrastructureStatusMonitor WatchStatusPage(string page)
    {
        _stage.Service.Faults = _ => new Fault.Instead(new Answer(200, page));
        var monitor = new InfrastructureStatusMonitor();
        monitor.Init(["saves"], interval: 1);
        return monitor;
    }

    /// <summary>
    /// Runs a step between press and release, so that the button is seen as down, and two after the
    /// release, so that the focus has moved before the next button or check.
    /// </summary>
    private void PressOnGamepad(params GamepadButton[] buttons)
    {
        foreach (GamepadButton button in buttons)
        {
            Gamepads.Press(button);
            _stage.Engine.Step();
            Gamepads.Release(button);
            _stage.Engine.Step(2);
        }
    }

    /// <summary>As after a restart, only the stored sign-in is left.</summary>
    private void SignInAndRestart()
    {
        _stage.Account = _stage.Service.Accounts.Add("odothegreat", Email, CloudStage.Password);
        _stage.EnterLogin("odothegreat", CloudStage.Password);
        _stage.Await(() => CloudSaveController.CanSyncFiles && _stage.Cloud.IsSynced);
        // Saved and synced while signed in, so the tests start with “A1” both on the disk and in
        // the cloud.
        CloudStage.Save("A1");
        _stage.Sync();
        // Read before the sign-out and written back last, so that neither the sign-out nor the
        // disposal can take it away. Nothing signs in again here: that is left to what the test
        // does next.
        string stored = KeyValueStore.GetString("RefreshToken", "");
        Gate.LogOut();
        CoreApplication.Instance.DisposeAWS();
        KeyValueStore.SetString("RefreshToken", stored);
    }
}
