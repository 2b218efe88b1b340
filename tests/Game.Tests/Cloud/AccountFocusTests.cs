/*
 * Walks through the account screens with keys or gamepad buttons and checks where the focus is
 * after each step. Clicks on the stage open a screen and wait for a text on it; from there the
 * tests press keys and read Selected or Listening from the current event system. The stage starts
 * signed out, so tests that need an account call SignInAnew first and mostly wait for the sync.
 * Nothing happens between frames on its own: the stage's engine has to be stepped or awaited.
 */
using ZorvathNet.Foundation;
using ZorvathNet.UserInterface;
using static Rendmark.Game.Tests.Cloud.CloudStage;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>The screens of the account with the keys or a gamepad alone.</summary>
public sealed class AccountFocusTests : IDisposable
{
    private readonly CloudStage _stage = new(signsIn: false);

    private TestPlayer Player => _stage.Title.Player;

    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void Tab_leads_from_the_password_to_signing_in_and_passes_over_what_is_disabled()
    {
        _stage.Click("AccountEntry", "Do you have an account?");
        _stage.Click("Sign in", "Welcome back");
        Player.Type("odothegreat");
        // Sign in is disabled while the password is empty, so three Tabs from the address end on
        // the button after it. Once the password is filled, two Tabs from there reach Sign in.
        Assert.Equal("Forgot password", Follow(Key.Tab, Key.Tab, Key.Tab));
        _stage.Fill("PasswordField", "a guess");
        // The calls run from left to right, each going on from where the one before it stopped.
        Assert.Equal(("Sign in", "Forgot password", "Back"), (Follow(Key.Tab, Key.Tab), Follow(Key.Tab), Follow(Key.Tab)));
        Player.Press(Key.Tab, Key.Shift);
        // Without keys, Follow only reads the focus.
        Assert.Equal("Forgot password", Follow());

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
        // Makes the navigation give out a focus although the screen was opened by a mouse click.
        navigation.forceToGiveFocus = () => true;
        _stage.Click("AccountEntry", "Do you have an account?");
        Assert.True(navigation.HasFocus);
        _stage.PressOnGamepad(GamepadButton.South);
        _stage.Await("Welcome back");
        _stage.PressOnGamepad(GamepadButton.Down, GamepadButton.Down, GamepadButton.West);
        Player.Type("odo");
        Assert.Equal("odo", Stage.Find<SSOLoginAndPasswordPanel>()!.LoginText);
        // The arrow in the printed tree marks the focus, which has to be on the address inside the
        // login group.
        Assert.Contains("\n- Login\n    '-- # Address  <==", navigation.PrettyPrint());
        _stage.Click("Back", "Do you have an account?");
    }

    [LinuxFact]
    public void The_screen_may_be_closed_while_it_fades_in_and_follows_a_gamepad()
    {
        Player.Click("AccountEntry");
        // Stops at the first frame in which the manager exists, so Abort hits it while it fades
        // in.
        _stage.Engine.StepUntil(() => Stage.Find<SSOManager>() != null);
        Stage.Find<SSOManager>()!.Abort();
        _stage.Await(() => Stage.Find<SSOManager>() == null);
        // Closing the screen must leave an event system behind, or the next one could not be used.
        Assert.NotNull(EventSystem.Current);

        _stage.Click("AccountEntry", "Do you have an account?");
        _stage.PressOnGamepad(GamepadButton.Left, GamepadButton.Left, GamepadButton.South);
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

        void CompareWays()
        {
            Player.Press(Key.Tab);
            List<SceneObject?> byKeys = Follow([Key.Down, Key.Tab, Key.Down, Key.Up, Key.Tab], key => Player.Press(key));
            // The right shoulder button stands for Tab; the directions match one to one.
            Assert.Equal(byKeys, Follow([GamepadButton.Down, GamepadButton.RightShoulder, GamepadButton.Down, GamepadButton.Up,
                GamepadButton.RightShoulder], button => _stage.PressOnGamepad(button)));
            // Equal lists alone prove little: both could have lost the focus, or have stuck to one
            // control.
            Assert.DoesNotContain(null, byKeys);
            Assert.True(byKeys.Distinct().Count() > 1);
        }

        List<SceneObject?> Follow<T>(T[] ways, Action<T> press)
        {
            // Both ways start without a selection, so that the second doesn't go on from where the
            // first ended.
            EventSystem.Current!.Selected = null;
            _stage.Engine.Step(2);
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
        // Focused by hand, so that no mouse takes part from here on.
        EventSystem.Current!.Focus(Stage.Find<UIAccountEntry>()!.Object.FindBelow<Button>()!.Object);
        Player.Press(Key.Return);
        _stage.Await("New password");
        Assert.Equal("CloseAccount", EventSystem.Current.Listening?.Name);
        Player.Press(Key.Down);
        Player.Press(Key.Down);
        Player.Press(Key.Return);
        _stage.Await("A mail for a new password is on its way.");
        // After the mail is sent the focus is on another button, from which a single Down leads to
        // Sign out.
        Assert.Equal("Edit in the browser", EventSystem.Current.Listening?.FindBelow<Label>()?.Text);
        Player.Press(Key.Down);
        Player.Press(Key.Return);
        _stage.Await("Sign out?");
        // The question opens on the answer that changes nothing. Return closes it, and the focus
        // has to go back to the button that asked.
        Assert.Equal("Back", EventSystem.Current.Listening?.FindBelow<Label>()?.Text);
        Player.Press(Key.Return);
        _stage.Await(() => !Player.Sees("Sign out?"));
        _stage.Engine.Step(2);
        Assert.Equal("Sign out", EventSystem.Current.Listening?.FindBelow<Label>()?.Text);
    }

    [LinuxFact]
    public void A_gamepad_chooses_between_two_copies()
    {
        _stage.SignInAnew();
        // The disk holds A2 and the cloud A1, so the sync can't decide alone. A1 on the disk at
        // the end shows that the cloud's copy was chosen.
        Save("A2");
        _stage.PutInCloud("A1");
        _stage.Cloud.SyncLocalAndCloud();
        _stage.Await("Played in two places");
        // It begins on the button that decides nothing yet.
        _stage.PressOnGamepad(GamepadButton.Right, GamepadButton.Up, GamepadButton.Right, GamepadButton.South);
        _stage.Await(() => _stage.Cloud.IsSynced);
        Assert.Equal("+2 A1", _stage.OnDisk);
    }
}
