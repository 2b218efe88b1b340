/*
 * Checks what players see between the start of the title and its menu: the opening, the reminder
 * for newcomers, the news and the heroes in the picture. Load starts the title with its opening
 * still running, and SkipAnimation then ends it at a chosen moment; Open is used where only the
 * finished menu matters. What has been told already is kept in OrvikPlayerPrefs, so each test sets
 * those keys before it loads the title.
 */
namespace Rendmark.Game.Tests.Titlescene;

public sealed class TitleOpeningTests : IDisposable
{
    /// <summary>
    /// The cases below are placed around this moment: well before it, a tenth of a second before it
    /// and three seconds after it.
    /// </summary>
    private const float OpeningSeconds = 6;

    private readonly TitleStage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>Skipping in the very last moment must not count as two ends of the opening.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(OpeningSeconds - 0.1f)]
    [InlineData(OpeningSeconds + 3)]
    public void Newcomers_are_told_once_and_then_see_the_menu(float skippedAfter)
    {
        // Without this key the player counts as a newcomer.
        OrvikPlayerPrefs.DeleteKey(PlayerPrefConstants.PREF_COMPANION_REMINDER);
        _stage.Load();
        // Turns seconds into frames at 60 a second, so 9 seconds are 540 frames.
        _stage.Wait((int)(skippedAfter * 60));
        UITitleAnimationController.Instance.SkipAnimation();
        _stage.Player.WaitFor("Half of this game is on your table");
        _stage.Wait(120);
        // Two seconds later the menu must still be hidden, because the reminder waits for its
        // answer.
        Assert.False(_stage.Player.Sees("New Campaign"));
        // A missing key would read as true here, so false proves that the reminder was written
        // down as told.
        Assert.False(OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_COMPANION_REMINDER, true));

        _stage.Player.Click("Understood");
        _stage.Player.WaitFor("Quit");
        _stage.AssertNoErrors();
    }

    [Fact]
    public void The_party_that_played_last_stands_in_the_picture()
    {
        string[] party = ["HERO_DORRIN", "HERO_OSTRA"];
        TestSaves.Add(2, "Yesterday", heroes: ["HERO_QUILLON"]);
        // Slot 3 is a day later than slot 2, so this party is the one to be shown.
        TestSaves.Add(3, "Today", heroes: party);
        _stage.Open();
        // The people stand in the tree in the reverse order of the party.
        Assert.Equal(["Ostra", "Dorrin"], Stage.FindObject("People")!.Children.Where(person => person.IsActive)
            .Select(person => person.Name));
    }

    [Fact]
    public void Without_a_campaign_one_to_four_heroes_have_time()
    {
        _stage.Open();
        Assert.InRange(Stage.FindObject("People")!.Children.Count(person => person.IsActive), 1, 4);
    }

    [Theory]
    [InlineData(true, false, true)]     // a newcomer
    [InlineData(false, true, true)]     // another version than last time
    [InlineData(false, false, false)]
    public void News_are_told_once(bool isNewcomer, bool isNewVersion, bool areTold)
    {
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_CONTENT_UPDATE, isNewcomer);
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_SHOW_UPDATE_LOG, isNewVersion);
        _stage.Load();
        // The log exists only once the title is loaded, and it has to be allowed before the
        // opening ends, as that is when it would appear.
        TitlesceneController.Instance.UpdateLog.IgnoreDisplay = false;
        UITitleAnimationController.Instance.SkipAnimation();
        if (areTold)
        {
            _stage.Player.WaitFor("New in version " + ProgramFacts.Version);
            _stage.Wait(60);
            _stage.Player.Click("Understood");
        }
        _stage.Player.WaitFor("Quit");
        // The default is true, so both keys must really hold false afterwards, whichever of them
        // brought up the news.
        Assert.False(OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_CONTENT_UPDATE, true));
        Assert.False(OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_SHOW_UPDATE_LOG, true));
    }

    [Fact]
    public void The_news_name_the_version_in_every_language()
    {
        _stage.Open();
        // The first title is checked in the starting language. The end of each pass switches to
        // Russian, which the second title needs.
        foreach (string title in (string[])["New in version ", "Новое в версии "])
        {
            TitlesceneController.Instance.ShowUpdateLog();
            _stage.Player.WaitFor(title + ProgramFacts.Version);
            _stage.Wait(60);
            _stage.Player.Press(Key.Escape);
            _stage.Wait(60);
            _stage.SpeakRussian();
        }
    }
}
