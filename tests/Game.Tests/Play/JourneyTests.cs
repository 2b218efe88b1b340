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

    /// <summary>From the title's menu to the first save of a new campaign.</summary>
    internal static IEnumerator SetOut()
    {
        yield return Hand.Click("New Campaign");
        yield return Hand.Hover("Set Out");
        yield return Hand.Type(Party);
        yield return Hand.Click("Set Out");
        yield return Hand.Click("Some Rain");
        yield return Road.FollowUntil(() => IsInQuest && HasSavedQuest(), "the first save of the quest");
        Assert.Equal((Party, DifficultySetting.Standard), (GameData.Current!.PartyName, GameData.Current.GameDifficulty));
        Assert.NotEmpty(GameData.Current.ActivePlayers);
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

    private static bool HasSavedQuest() =>
        !Saves.IsSaving && SaveLoadController.GetSortedSaveFiles(DataConstants.FIRST_SAVE_INDEX, logFile: true) != null;
}
