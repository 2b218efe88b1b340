using System.Collections;

namespace Rendmark.Game.Tests.Play;

/// <summary>The road of a newcomer, in the real window: begin a campaign, hear the opening, leave, come back, go on.</summary>
[Trait("Category", "Slow")]
public sealed class JourneyTests : IDisposable
{
    private const string Party = "The Late Ones";

    private readonly string _folder = Directory.CreateTempSubdirectory("rendmark-journey").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_newcomer_begins_leaves_and_finds_the_campaign_again()
    {
        RealGame.Play(BeginCampaign, _folder);
        RealGame.Play(ReturnToCampaign, _folder);
    }

    public static IEnumerator BeginCampaign()
    {
        BuiltIn.LoadScene("Start");
        yield return Hand.Click("Understood");
        yield return Hand.Click("New Campaign");
        yield return Hand.WaitFor("Set Out");
        yield return Hand.Type(Party);
        yield return Hand.Click("Set Out");
        yield return Hand.Click("Some Rain");
        yield return Hand.Click("Confirm");
        yield return EnterQuest();
        Assert.Equal((Party, DifficultySetting.Standard), (GameData.Current!.PartyName, GameData.Current.GameDifficulty));
        Assert.Equal(["HERO_TESSALY", "HERO_PELLAM", "HERO_MERUVEL", "HERO_QUILLON"],
            GameData.Current.ActivePlayers.Select(player => player.HeroId));

        yield return HearOpening();
        yield return Hand.WaitUntil(
            () => SaveLoadController.SaveDataExists(DataConstants.FIRST_SAVE_INDEX) && !SaveLoadController.Instance.IsSaving, "the save");
    }

    public static IEnumerator ReturnToCampaign()
    {
        BuiltIn.LoadScene("Start");
        yield return Hand.Click("Load Campaign");
        yield return Hand.Click(Party);
        yield return Hand.Click("Play");
        yield return EnterQuest();
        Assert.Equal((Party, "STORY_QUEST_1"), (GameData.Current!.PartyName, GameData.Current.QuestId));
        Assert.NotEmpty(GameData.Current.FeatProgresses);
    }

    /// <summary>The loading screen waits for the players.</summary>
    private static IEnumerator EnterQuest()
    {
        yield return Hand.WaitUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput, "the quest to be loaded");
        yield return Hand.Click("Continue");
        yield return Hand.WaitUntil(
            () => LevelLoader.CurrentScene == Scene.Game && !LevelLoader.Instance.IsLoading
                && !SaveLoadController.Instance.IsLoading, "the quest");
    }

    private static IEnumerator HearOpening()
    {
        yield return Hand.Click("Continue");
        yield return Hand.Click("Ask Quillon if he can hear anything.");
        yield return Hand.Click("Continue");
        yield return Hand.Click("Go up to the lock.");
        yield return Hand.Click("Continue");
    }
}
