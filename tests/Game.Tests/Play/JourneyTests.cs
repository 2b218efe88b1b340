/*
 * Plays the first hours of a campaign through scripts that RealGame runs in the real window, one
 * after another on the same folder, so that each finds what the one before has saved. A script
 * loads the start scene, clicks by way of Hand, and lets Road carry it on until a state such as
 * IsInQuest or IsInCity is reached. The quest itself is won by TablePlayer and ScriptedParty. The
 * tests then only ask each run for its errors, so the checks that matter stand inside the scripts.
 */
using System.Collections;
using Orvik.Qelm.WorldMap;
using Rendmark.Game.Tests.Playthroughs;

namespace Rendmark.Game.Tests.Play;

/// <summary>
/// The road of a newcomer, in the real window and with the system's mouse: begin a campaign, hear the opening, leave, come
/// back, win the quest, go over the map to the city, leave and come back again. tools/try-windows plays the same scripts.
/// </summary>
[Trait("Category", "Slow")]
public sealed class JourneyTests : IDisposable
{
    /// <summary>
    /// Typed as the campaign's name and later clicked to load it, so both must be the same text.
    /// </summary>
    private const string Party = "The Late Ones";

    private readonly string _folder = Directory.CreateTempSubdirectory("rendmark-journey").FullName;

    private static SaveLoadController Saves => SaveLoadController.Instance;

    /// <summary>
    /// The scene alone isn't enough: it can already be current while a level or a save is still
    /// being loaded.
    /// </summary>
    private static bool IsInQuest => LevelLoader.CurrentScene == Scene.Game && !LevelLoader.Instance.IsLoading && !Saves.IsLoading;

    /// <summary>
    /// IsInitialized is asked first, so that Instance is touched only when the map exists. The city
    /// must also be at rest, since a moving map offers no steady place to click.
    /// </summary>
    private static bool IsInCity => WorldMapSceneController.IsInitialized && !LevelLoader.Instance.IsLoading && !Saves.IsLoading
        && WorldMapSceneController.Instance is { IsCityVisible: true, IsAtRest: true };

    internal static bool IsAtTitle => LevelLoader.CurrentScene == Scene.Titlescene && !LevelLoader.Instance.IsLoading;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [LinuxFact]
    public void A_newcomer_wins_the_first_quest_and_finds_the_city_again()
    {
        // The order is fixed: the second run loads the save of the first, and the third needs the
        // city that the second reached.
        Assert.Empty(RealGame.ErrorsOf(RealGame.Play(BeginCampaign, _folder)));
        Assert.Empty(RealGame.ErrorsOf(RealGame.Play(ReachCity, _folder)));
        Assert.Empty(RealGame.ErrorsOf(RealGame.Play(ReturnToCity, _folder)));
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
        // The script stops at the choice of heroes, before any round has been saved, which the
        // next line confirms.
        yield return Road.FollowUntil(() => IsInQuest && UIGame.Instance.IntroSequenceHeroSelectDialog.IsVisible, "the choice of heroes");
        Assert.False(HasSavedRound());
    }

    public static IEnumerator ContinueFromBeginning()
    {
        BuiltIn.LoadScene("Start");
        yield return Hand.WaitFor(Party);
        yield return Hand.Click("Continue");
        // Continuing leads through the choice of heroes again, up to the first saved round. The
        // party's name and round 1 show that it is the same campaign, at its beginning.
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

    public static IEnumerator ReachCity()
    {
        BuiltIn.LoadScene("Start");
        yield return GoOn();
        // The quest is played by an ordinary method that steps an engine, so WindowEngine has to
        // run it within this script.
        yield return WindowEngine.Play(WinFirstQuest);
        yield return Road.FollowUntil(() => IsInCity, "the city");
        Assert.Equal(["STORY_QUEST_1"], GameData.Game.CompletedDestinationIds);

        // Noted before the purchase. The sale is known by the gold falling below it, whatever the
        // price.
        int pay = GameData.Game.Gold;
        yield return Hand.Click("Shop");
        yield return Hand.Click("Continue");
        yield return Hand.Click("Wet Cord");
        yield return Hand.Click("More");
        yield return Hand.Click("Purchase");
        yield return Hand.WaitUntil(() => GameData.Game.Gold < pay, "the sale");
        yield return Hand.Click("Back");
        yield return SaveAndLeave();
        // Leaving saves first, so the script must stay until the title is there; the next run
        // relies on that save.
        yield return Road.FollowUntil(() => IsAtTitle, "the title");
    }

    public static IEnumerator ReturnToCity()
    {
        BuiltIn.LoadScene("Start");
        yield return Load();
        yield return Road.FollowUntil(() => IsInCity, "the city");
        // Single also fails if the won quest was entered twice or another was added on the way.
        Assert.Equal((Party, "STORY_QUEST_1"), (GameData.Game.PartyName, GameData.Game.CompletedDestinationIds.Single()));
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
        // Hovering waits until the button is at rest and takes clicks, so the dialog is ready
        // before the name is typed.
        yield return Hand.Hover("Set Out");
        yield return Hand.Type(Party);
        yield return Hand.Click("Set Out");
        yield return Hand.Click("Some Rain");
    }

    /// <summary>From the title's menu back into that campaign.</summary>
    internal static IEnumerator GoOn()
    {
        yield return Load();
        yield return Road.FollowUntil(() => IsInQuest, "the loaded quest");
        // Party and quest are compared because any loaded quest would satisfy the wait above.
        Assert.Equal((Party, "STORY_QUEST_1"), (GameData.Current!.PartyName, GameData.Current.QuestId));
        Assert.NotEmpty(GameData.Current.FeatProgresses);
    }

    internal static IEnumerator SaveAndLeave()
    {
        // A menu that is still on its way takes no press.
        yield return Hand.WaitUntil(() => !UIGame.Instance.OptionsMenu.IsSliding, "the menu at rest");
        yield return Hand.Click("SubmenuOptionsButton");
        yield return Hand.Click("Save and leave");
    }

    private static IEnumerator Load()
    {
        yield return Hand.Click("Load Campaign");
        yield return Hand.Click(Party);
        yield return Hand.Click("Play");
    }

    /// <summary>
    /// Follows the first way written down for the quest. The table must know the way before it
    /// settles, and the party then plays on from there until the summary shows the victory.
    /// </summary>
    private static void WinFirstQuest(IRunningEngine engine)
    {
        Way way = QuestTable.Rows["STORY_QUEST_1"].Ways[0];
        var table = new TablePlayer(engine);
        table.Follow(way);
        table.Settle();
        var party = new ScriptedParty(table, way);
        party.PlayToEnd();
        Assert.True(UIGame.Instance.QuestSummaryDialog.VisualsWon.IsActive);
    }

    /// <summary>
    /// A save still being written doesn't count. With no save at all the pattern fails to match and
    /// gives false, as does a save from before the first round, whose round is 0.
    /// </summary>
    private static bool HasSavedRound() =>
        !Saves.IsSaving && SaveLoadController.GetMostRecentSaveInfo(DataConstants.FIRST_SAVE_INDEX) is { RoundOfQuest: > 0 };
}
