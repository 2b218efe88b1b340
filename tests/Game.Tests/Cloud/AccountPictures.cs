/*
 * Leads one player through the account screens in a single long test and saves pictures of each at
 * three window sizes. Visit clicks, waits for a text and hands over to Save, which resizes the
 * window, steps the engine and writes the files. The order matters, since each screen is reached
 * from the state that the one before it left: signed out, signed in with a conflict, synced, then
 * with an unconfirmed address. Errors on the way are checked once at the end.
 */
using Rendmark.Game.Tests.Titlescene;
using Rendmark.StandIn;
using ZorvathNet.Foundation;
using ZorvathNet.Network;
using ZorvathNet.UserInterface;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>Draws the screens of the account into build/gallery.</summary>
[Trait("Category", "Pictures")]
public sealed class AccountPictures
{
    /// <summary>
    /// An answer for the status page with one slow component, one open incident and one that is
    /// resolved.
    /// </summary>
    public const string Trouble = """
        { "status": { "indicator": "minor", "description": "Saves are slow" },
          "components": [{ "id": "saves", "name": "Cloud saves", "status": "degraded_performance" }, { "id": "other" }],
          "incidents": [{ "name": "A full disk", "status": "identified", "impact": "minor",
                          "incident_updates": [{ "body": "We are making room.", "updated_at": "2026-03-14T19:00:00Z" }] },
                        { "name": "An old one", "status": "resolved" }] }
        """;

    [Fact]
    public void Every_screen()
    {
        // Set only while the stage is built and then removed, so that later tests in this process
        // don't inherit it.
        Environment.SetEnvironmentVariable("RENDMARK_CONSOLE", "1");
        using var stage = new CloudStage(signsIn: false, isPainted: true);
        Environment.SetEnvironmentVariable("RENDMARK_CONSOLE", null);
        TestPlayer player = stage.Title.Player;
        stage.Account = stage.Service.Accounts.Add("odothegreat", "odo@example.org", CloudStage.Password);
        Save("title");
        Visit("AccountEntry", "Do you have an account?", "question");
        stage.Click("Make an account", "A new account");
        player.Type("new@example.org");
        // The address is checked while the player types, so the picture has to wait for the
        // verdict.
        stage.Await("This address is free.");
        stage.Fill("PasswordField", CloudStage.Password);
        Save("create");
        Visit("Continue", "Your password once more", "confirm");
        player.Type(CloudStage.Password);
        Visit("Continue", "Almost done", "validate");
        player.Click("CloseSignIn");
        // The abandoned registration must be gone before the login opens a manager of its own.
        stage.Await(() => Stage.Find<SSOManager>() == null);

        stage.EnterLogin("odothegreat", "a guess");
        stage.Await("This is not the password of that account.");
        Save("login");
        Visit("Forgot password", "Look into your mail", "outcome");
        stage.Click("Understood", "Welcome back");
        // Both copies share A1 and then differ, A2 in the cloud and A3 on the disk, so signing in
        // leads to the conflict.
        stage.PutInCloud("A1 A2");
        CloudStage.Save("A1 A3");
        stage.Fill("PasswordField", CloudStage.Password);
        player.Press(Key.Return);
        UICloudSaveConflict conflict = TitlesceneController.Instance.CloudSaveConflictPopup;
        stage.Engine.StepUntil(() => conflict.IsVisible);
        stage.Engine.Step(60);
        Save("conflict");
        player.Click(conflict.LocalConflictInfo.SelectFileButton.Object);
        stage.Await(() => stage.Cloud.IsSynced);
        Visit("AccountEntry", "odo@example.org", "tab");
        CommunityHubLayout hub = CoreApplication.Instance.CommunityHub!.CommunityHubLayout;
        // Handed over as a callback because the hub follows each new window size. A layout set
        // before Save would be lost at the first resize.
        Save("small", () => hub.UpdateLayout(Preferences.DisplayMode.Small));
        hub.UpdateLayout(Preferences.DisplayMode.Regular);
        SceneObject fold = hub.ExpandCollapseButton.Object;
        fold.IsSwitchedOn = true;
        Save("fold");
        fold.IsSwitchedOn = false;
        Visit("Sign out", "Sign out?", "alert");
        stage.Click("First", "Your account");
        player.Click("CloseAccount");
        stage.Await(() => !player.Sees("Your account"));
        SSOManager.InstantiateUpdateEmailPopUp(null);
        stage.Await("Your address does not work");
        Save("address");
        stage.Click("Not now", "Quit");
        // Changed on the service's side only. The program learns of it by fetching the user's
        // details, so the check runs in the callback of that request.
        stage.Account.IsValidated = false;
        CoreApplication.Instance.OAuthGate.UpdateUserDetails(() => ValidatedAccountPopUp.CheckRequiredValidatedAccount(null, 0), false);
        stage.Await("Confirm your address");
        Save("confirm");
        stage.Click("CloseValidation", "Quit");

        // Only the status summary is replaced; for other calls null leaves the service's own
        // answer.
        stage.Service.Faults = call => call.Path.EndsWith("summary.json") ? new Fault.Instead(new Answer(200, Trouble)) : null;
        var monitor = new InfrastructureStatusMonitor();
        monitor.Init(["saves"], interval: 600);
        monitor.CheckInfrastructureStatus(forceDisplay: false);
        ToasterController.InstantiateToaster("A notice", "With a line of text.", showCloseButton: true, adaptSizeToContent: true);
        Stage.Find<CoreApplicationDelegate>()!.DisplayConsoleContent();
        // One toaster comes from the status check and one is the notice above. The first depends
        // on an answer from the service, so both are awaited.
        stage.Await(() => ToasterController.AllToasters.Count == 2);
        CoreApplication.Instance.CommunityHub!.AddContent(new LoginBannerContent());
        stage.Engine.Step(120);
        Save("console");
        ToasterController.DismissAllToasters();
        Stage.Find<CoreApplicationDelegate>()!.ToggleCommunityHubDebugContent();
        // Ends the false status report before the last picture.
        stage.Service.Faults = null;
        BuiltIn.Load<SceneObject>("KitSample")!.Copy();
        stage.Engine.Step(60);
        Save("sample");
        stage.Title.AssertNoErrors();

        void Visit(string what, string then, string name)
        {
            stage.Click(what, then);
            Save(name);
        }

        // The width alone tells the files of one name apart, so no two sizes may share it. The
        // window stays at the last size, 1920 by 1080, for the clicks that follow.
        void Save(string name, Action? afterResizing = null)
        {
            string folder = Directory.CreateDirectory(Path.Combine(Repository.Root, "build", "gallery")).FullName;
            foreach ((int width, int height) in new[] { (1080, 1920), (1280, 720), (1920, 1080) })
            {
                // The hub follows the window in the next frames.
                Screen.Resize(width, height);
                // Five frames let the hub adapt before the callback changes its layout, and five
                // more let that change take effect.
                stage.Engine.Step(5);
                afterResizing?.Invoke();
                stage.Engine.Step(5);
                Screenshot.Save(Path.Combine(folder, $"account-{name}-{width}.png"), width, height);
            }
        }
    }
}
