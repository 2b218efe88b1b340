using System.Collections;

namespace Rendmark.Game.Tests.Play;

/// <summary>
/// The road of a newcomer, in the real window and with the system's mouse: begin a campaign, hear the opening, leave, come
/// back, go on. tools/try-windows plays the same two scripts.
/// </summary>
[Trait("Category", "Slow")]
public sealed class JourneyTests : IDisposable
{
    private const string Party = "The Late Ones";

    private readonly string _folder = Directory.CreateTempSubdirectory("rendmark-journey").FullName;

    private static SaveLoadController Saves => SaveLoadController.Instance;

    private static bool IsInQuest => LevelLoader.CurrentScene == Scene.Game && !LevelLoader.Instance.IsLoading && !Saves.IsLoading;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [LinuxFact]
    public void A_newcomer_begins_leaves_and_finds_the_campaign_again()
    {
        Assert.Empty(RealGame.ErrorsOf(RealGame.Play(BeginCampaign, _folder)));
        Assert.Empty(RealGame.ErrorsOf(RealGame.Play(ReturnToCampaign, _folder)));
    }

    [LinuxFact]
    public void Who_closes_the_window_before_the_first_round_finds_the_campaign_at_its_beginning()
    {
        Assert.Empty(RealGame.ErrorsOf(RealGame.Play(LeaveAtOnce, _folder)));
        Assert.Empty(RealGame.ErrorsOf(RealGame.Play(ContinueFromBeginning, _folder)));
    }

    public static IEnumerator LeaveAtOnce()
    {
        BuiltIn.LoadScene("Start");
        yield return Hand.Click("Understood");
        yield return Embark();
        yield return Road.FollowUntil(() => IsInQuest && UIGame.Instance.IntroSequenceHeroSelectDialog.IsVisible, "the choice of heroes");
        Assert.False(HasSavedRound());
    }

    public static IEnumerator ContinueFromBeginning()
    {
        BuiltIn.LoadScene("Start");
        yield return Hand.WaitFor(Party);
        yield return Hand.Click("Continue");
        yield return Road.FollowUntil(() => IsInQuest && HasSavedRound(), "the first round");
        Assert.Equal((Party, 1), (GameData.Current!.PartyName, GameController.Instance.RoundCount));
        Assert.NotEmpty(GameData.Current.ActivePlayers);
    }

    public static IEnumerator BeginCampaign()
    {
        BuiltIn.LoadScene("Start");
        yield return Hand.Click("Understood");
        yield return SetOut();
    }

    public static IEnumerator ReturnToCampaign()
    {
        BuiltIn.LoadScene("Start");
        yield return GoOn();
    }

    /// <summary>From the title's menu to the first round of a new campaign.</summary>
    internal static IEnumerator SetOut()
    {
        yield return Embark();
        yield return Road.FollowUntil(() => IsInQuest && HasSavedRound(), "the first save of the quest");
        Assert.Equal((Party, DifficultySetting.Standard), (GameData.Current!.PartyName, GameData.Current.GameDifficulty));
        Assert.NotEmpty(GameData.Current.ActivePlayers);
    }

    private static IEnumerator Embark()
    {
        yield return Hand.Click("New Campaign");
        yield return Hand.Hover("Set Out");
        yield return Hand.Type(Party);
        yield return Hand.Click("Set Out");
        yield return Hand.Click("Some Rain");
    }

    /// <summary>From the title's menu back into that campaign.</summary>
    internal static IEnumerator GoOn()
    {
        yield return Hand.Click("Load Campaign");
        yield return Hand.Click(Party);
        yield return Hand.Click("Play");
        yield return Road.FollowUntil(() => IsInQuest, "the loaded quest");
        Assert.Equal((Party, "STORY_QUEST_1"), (GameData.Current!.PartyName, GameData.Current.QuestId));
        Assert.NotEmpty(GameData.Current.FeatProgresses);
    }

    private static bool HasSavedRound() =>
        !Saves.IsSaving && SaveLoadController.GetMostRecentSaveInfo(DataConstants.FIRST_SAVE_INDEX) is { RoundOfQuest: > 0 };
}
