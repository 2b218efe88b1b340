/*
 * Plays the program twice against one account service and one store, each time with its own data
 * folder, so the campaign can reach the second computer through the cloud alone. The first run
 * makes an account, plays, saves and waits for the upload; the second signs in with the same
 * address and password and plays on. Their order matters, as the second needs what the first left
 * in the service. Afterwards the files and output of both are searched for secrets.
 */
using System.Collections;
using Rendmark.Game.Tests.Cloud;
using Rendmark.StandIn;

namespace Rendmark.Game.Tests.Play;

/// <summary>The real program on two computers, with a pinned account service and the real store between them.</summary>
[Trait("Category", "Slow")]
public sealed class CloudJourneyTests : IDisposable
{
    private const string Email = "odo@example.org";
    private const string Menu = "SubmenuOptionsButton";

    private readonly string _folder = Directory.CreateTempSubdirectory("rendmark-cloud").FullName;

    /// <summary>
    /// The sync as a whole and the first slot must both be done; a finished sync alone would not
    /// show that this campaign was part of it.
    /// </summary>
    private static bool IsCampaignInCloud =>
        CloudSaveController.Instance.IsSynced && CloudSaveController.Instance.IsSlotSynced(DataConstants.FIRST_SAVE_INDEX);

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [LinuxFact]
    public void A_newcomer_signs_up_plays_and_goes_on_at_a_second_computer()
    {
        using var service = new Service(SwiftStore.Shared);
        string settings = Path.Combine(_folder, "settings.json"), computers = Path.Combine(_folder, "computers");
        File.WriteAllText(settings, service.Settings.ToJsonString());
        // The elements are evaluated in order, so signing up comes before signing in. Both runs
        // read the same settings file, which is why it is written first.
        string[] complaints =
        [
            .. RealGame.Play(SignUpAndPlay, Path.Combine(computers, "first"), accounts: settings),
            .. RealGame.Play(SignInAndGoOn, Path.Combine(computers, "second"), accounts: settings),
        ];
        Assert.Empty(RealGame.ErrorsOf(complaints));

        // The cache of packs is a copy of what ships: hundreds of megabytes, made before anybody signs in.
        string written = string.Concat(Directory.GetFiles(computers, "*", SearchOption.AllDirectories)
            .Where(file => !file.Contains(Path.Combine("Cache", "Packs"))).Select(File.ReadAllText).Concat(complaints));
        // The tokens are read from the service after both runs, so those handed out along the way
        // are among the secrets looked for.
        Assert.All([CloudStage.Password, SwiftStore.Secret, .. service.Tokens.Secrets],
            secret => Assert.DoesNotContain(secret, written, StringComparison.Ordinal));
    }

    public static IEnumerator SignUpAndPlay()
    {
        yield return StartAsNewcomer();
        yield return Hand.Click("Make an account");
        yield return EnterAccount();
        yield return Hand.Click("Continue");
        yield return Hand.WaitFor("Your password once more");
        yield return Hand.Type(CloudStage.Password);
        yield return Hand.Click("Continue");
        yield return Hand.Click("I am 16 or older. (Needed for an account.)");
        yield return Hand.Click("Make the account");
        yield return Hand.WaitFor("Your account is made");
        yield return Hand.Click("Understood");
        // Play starts after the new account has finished its first sync, so the later wait
        // concerns the campaign.
        yield return Hand.WaitUntil(() => CloudSaveController.CanSyncFiles && CloudSaveController.Instance.IsSynced, "the first sync");

        yield return JourneyTests.SetOut();
        yield return OpenMenu();
        yield return Hand.Click("Save and leave");
        yield return Road.FollowUntil(() => TitlesceneController.IsInitialized && !LevelLoader.Instance.IsLoading, "the title");
        // The run must not end sooner: the second computer would find no campaign in the cloud.
        yield return Hand.WaitUntil(() => IsCampaignInCloud, "the campaign to go up");
    }

    public static IEnumerator SignInAndGoOn()
    {
        yield return StartAsNewcomer();
        // With no save here at the start, a campaign that shows up later must have come down from
        // the cloud.
        Assert.Empty(SaveLoadController.GetExistingIndexes(ignoreDebug: true));
        yield return Hand.Click("Sign in");
        yield return EnterAccount();
        // The first press chose to sign in rather than join; this one sends the filled form.
        yield return Hand.Click("Sign in");
        yield return Hand.WaitUntil(() => IsCampaignInCloud, "the campaign to come down");
        yield return JourneyTests.GoOn();
    }

    private static IEnumerator StartAsNewcomer()
    {
        BuiltIn.LoadScene("Start");
        yield return Hand.Click("Understood");
        yield return Hand.Hover("Not now");
        yield return Hand.Click("Sign in or join");
        yield return Hand.WaitFor("Do you have an account?");
    }

    private static IEnumerator EnterAccount()
    {
        yield return Hand.Click("Address");
        yield return Hand.Type(Email);
        yield return Hand.Click("PasswordField");
        yield return Hand.Type(CloudStage.Password);
    }

    private static IEnumerator OpenMenu()
    {
        // Finding the button is not enough, since it can exist while something keeps it from
        // taking clicks. The road is followed until it does.
        yield return Road.FollowUntil(() => ScreenWatch.Find(Menu) is { } menu && Hand.TakesClicks(menu), "the menu");
        yield return Hand.Click(Menu);
    }
}
