/*
 * Checks the credits of the title: where their Back button leads, how they roll by themselves,
 * where they stop and how they react to a drag. OpenCredits brings every test to the screen, and
 * the rolling is then read from the anchored position of the first scroller. The tests change the
 * speed and the ending of that scroller only after the screen is open.
 */
namespace Rendmark.Game.Tests.Titlescene;

public sealed class CreditsTests : IDisposable
{
    private readonly TitleStage _stage = new();

    public void Dispose() => _stage.Dispose();

    private static CreditsScreenController Credits => TitlesceneController.Instance.CreditsScreen;

    private void OpenCredits()
    {
        // Opens the title only if the test has not done so already; one test needs it open earlier
        // to set the next campaign, and visits the credits twice.
        if (!TitlesceneController.IsInitialized) _stage.Open();
        _stage.Player.Click("Credits");
        _stage.Wait(90);
    }

    /// <summary>Only who lacks the next box is asked to add it.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void After_a_campaign_the_way_back_leads_to_the_next_one_first(bool isOwned)
    {
        TitleStage.Own("PRODUCT_ACT_2", isOwned);
        _stage.Open();
        Credits.NextCampaignProductId = "PRODUCT_ACT_2";
        OpenCredits();
        // The second click of a double one must not lead past the instructions.
        _stage.Player.Click("Back");
        _stage.Player.Click("Back");
        _stage.Player.WaitFor("The story goes on");
        Assert.Equal(!isOwned, TitlesceneController.Instance.NextCampaignInstructions.MissingText.Object.IsActive);
        _stage.Wait(60);
        _stage.Player.Click("Continue");
        _stage.Player.WaitFor("Quit");
        _stage.Wait(60);

        // On the second visit Back leads straight to the menu, because the next campaign is
        // announced only once.
        OpenCredits();
        _stage.Player.Click("Back");
        _stage.Player.WaitFor("Quit");
    }

    [Fact]
    public void They_roll_through_their_window_and_begin_again()
    {
        OpenCredits();
        CreditScroller core = Credits.CreditScrollers[0];
        // The roll starts one window height below the top: with a window 600 high that is -600,
        // and after the wait in OpenCredits it stands between -500 and -400.
        float below = -core.ScrollMask.Size.Y, highest = below;
        Assert.InRange(core.ScrollRect.AnchoredPosition.Y, below + 100, below + 200);

        core.EndsOnLastLine = false;
        core.AutoScrollSpeed = 100;
        // Ends as soon as the position falls below the highest one seen, which is the jump back to
        // the start, or after 200 frames.
        for (int i = 0; i < 200 && core.ScrollRect.AnchoredPosition.Y >= highest; i++)
        {
            highest = core.ScrollRect.AnchoredPosition.Y;
            _stage.Wait();
        }
        // With a window of 600 and a roll of 2000, the turning point must lie between 2600 and
        // 2700, where the last line has left the window.
        Assert.InRange(highest, core.ScrollRect.Size.Y - below, core.ScrollRect.Size.Y - below + 100);
        Assert.Equal(below, core.ScrollRect.AnchoredPosition.Y);
    }

    [Fact]
    public void At_the_end_they_rest_on_their_last_line()
    {
        OpenCredits();
        CreditScroller core = Credits.CreditScrollers[0];
        core.AutoScrollSpeed = 100;
        _stage.Wait(200);
        Label lastLine = core.ScrollRect.Object.FindAllBelow<Label>().Last(label => label.Object.IsActive);
        // The last visible line must stand level with the window's own place, give or take 8.
        Assert.Equal(ScreenWatch.PlaceOf(core.ScrollMask.Object).Y, ScreenWatch.PlaceOf(lastLine.Object).Y, 8f);
    }

    [Fact]
    public void Players_can_throw_them()
    {
        OpenCredits();
        CreditScroller core = Credits.CreditScrollers[0];
        _stage.Player.Drag("CoreCredits", new Vector2(0, 200));
        float thrown = core.ScrollRect.AnchoredPosition.Y;
        _stage.Wait(10);
        float after = core.ScrollRect.AnchoredPosition.Y - thrown;
        _stage.Wait(120);
        thrown = core.ScrollRect.AnchoredPosition.Y;
        _stage.Wait(10);
        // Ten frames right after the throw must cover more than twice the way of ten frames two
        // seconds later, when its swing has worn off.
        Assert.True(after > 2 * (core.ScrollRect.AnchoredPosition.Y - thrown));
    }
}
