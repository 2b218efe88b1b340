/*
 * Checks the list of saved campaigns: what a slot shows, which questions come before playing, and
 * what editing, deleting or refreshing does to it. The tests write saves through TestSaves before
 * the title opens, then OpenList and Select lead to the slot in question. A save counts as
 * playable or not by comparing its product ids with the products owned at that time. The saves
 * hold no real game, so a load that gets through ends in an error entry and not in play.
 */
using Rendmark.Game.Tests.UI;

namespace Rendmark.Game.Tests.Titlescene;

public sealed class LoadCampaignTests : IDisposable
{
    private static readonly string[] BothActs = ["PRODUCT_CORE_SET", "PRODUCT_ACT_2"];

    private readonly TitleStage _stage = new();

    public void Dispose() => _stage.Dispose();

    private void OpenList()
    {
        _stage.Open();
        _stage.Player.Click("Load Campaign");
        _stage.Wait(90);
    }

    private void Select(string campaign)
    {
        _stage.Player.Click(campaign);
        _stage.Wait(30);
    }

    [Fact]
    public void Slots_are_numbered_without_gaps_and_show_what_their_newest_save_says()
    {
        TestSaves.Add(1, "First");
        TestSaves.Add(3, "Third, before");
        TestSaves.Add(3, "Third", minute: 5);
        TestSaves.Add(7, "Seventh");
        // Cuts off the newest save of slot 7 in the middle of its JSON, so the list has to fall
        // back on the older one that can be read.
        File.WriteAllText(TestSaves.Add(7, "Seventh", minute: 9), "{ \"PartyName\": \"Half a sa");
        OpenList();

        // Slots 1, 3 and 7 are shown as 1, 2 and 3. The time is that of slot 3: 3725 + 3600 * 9 =
        // 36125 seconds, which is 10:02:05.
        foreach (string text in (string[])["First", "1", "Third", "2", "Seventh", "3", "10:02:05", "The Late Shift"])
            Assert.True(_stage.Player.Sees(text), text);
        Assert.False(_stage.Player.Sees("Third, before"));
    }

    [Theory]
    [InlineData(false, true, "Something is missing")]
    [InlineData(true, false, "There is more to play with")]
    [InlineData(true, true, null)]
    public void A_campaign_is_compared_with_the_products_that_players_own(bool ownsSecondAct, bool wasPlayedWithIt, string? answer)
    {
        TitleStage.Own("PRODUCT_ACT_2", ownsSecondAct);
        // Null leaves the save with the core set alone, the default in TestSaves.
        TestSaves.Add(2, "The Supper Club", products: wasPlayedWithIt ? BothActs : null);
        OpenList();
        Select("The Supper Club");
        _stage.Player.Click("Play");
        // Looks for both dialogs each time, so the wrong one fails as well; with a null answer
        // neither may appear.
        foreach (string dialog in (string[])["Something is missing", "There is more to play with"])
            Assert.Equal(dialog == answer, _stage.Player.Sees(dialog));
    }

    [Fact]
    public void A_box_that_was_taken_out_comes_back_with_one_press_in_front_of_its_campaign()
    {
        TestSaves.Add(2, "The Supper Club", products: BothActs);
        OpenList();
        Select("The Supper Club");
        _stage.Player.Click("Play");
        _stage.Player.Click("Add and Play");
        Assert.NotNull(UserCollectionManager.GetCampaign("Campaign_2", ownedOnly: true));
        Assert.False(_stage.Player.Sees("Something is missing"));
        // The error shows that the same press went on to load the campaign after adding the box.
        Assert.Contains(_stage.Engine.Entries, entry => entry.Text.Contains("The file holds no game."));
    }

    [Fact]
    public void Continue_names_the_campaign_that_was_saved_last_and_compares_its_products()
    {
        // A slot is one day, or 1440 minutes, later than the one before. 5000 minutes therefore
        // make slot 1 the newest, though slot 2 has the higher number.
        TestSaves.Add(1, "Played last", minute: 5000, products: BothActs);
        TestSaves.Add(2, "Begun last");
        _stage.Open();
        _stage.Player.WaitFor("Played last");
        Assert.True(_stage.Player.Sees("New Campaign"));
        _stage.Player.Click("Continue");
        _stage.Player.WaitFor("Something is missing");
    }

    [Fact]
    public void A_screen_that_fades_out_takes_no_presses()
    {
        TestSaves.Add(1, "Hasty");
        OpenList();
        Select("Hasty");
        _stage.Player.Click("Back");
        // No wait comes between the two clicks, so Edit is pressed while the screen is still
        // fading out.
        _stage.Player.Click("Edit");
        Assert.False(TitlesceneController.Instance.CampaignLoad.CanvasEditSaveSlot.Object.IsSwitchedOn);
    }

    [Fact]
    public void A_campaign_without_a_readable_save_is_named_by_its_folder()
    {
        ShippedHub.Create();
        // The only save of the slot is broken, which leaves no party name to show.
        File.WriteAllText(TestSaves.Add(4, "Gone"), "{ \"PartyName\": \"Half a sa");
        OpenList();
        _stage.Engine.StepUntil(() => ScreenWatch.Describe().Contains(Path.GetFullPath(SaveLoadController.GetSaveDirectory(4))));
    }

    [Fact]
    public void The_backup_is_judged_by_its_own_products()
    {
        TestSaves.Add(1, "Lost the Box", minute: 5);
        // The save needs only the core set and would raise no question. Seeing one proves that the
        // products were read from the backup.
        TestSaves.Add(1, "Lost the Box", products: BothActs, ending: DataConstants.BACKUP_FILE_EXT);
        OpenList();
        Select("Lost the Box");
        _stage.Player.Click("Backup");
        _stage.Player.Click("Redo the City Visit");
        Assert.True(_stage.Player.Sees("Something is missing"));
    }

    [Fact]
    public void Deleting_fills_the_list_again_and_the_last_one_leads_back()
    {
        TestSaves.Add(1, "Here Today");
        TestSaves.Add(4, "Gone Tomorrow");
        OpenList();
        Delete("Gone Tomorrow");
        // The folder of the slot has to be gone from the disk, not only its line from the list.
        Assert.False(Directory.Exists(SaveLoadController.GetSaveDirectory(4)));
        Assert.True(_stage.Player.Sees("Here Today"));

        Delete("Here Today");
        _stage.Player.WaitFor("New Campaign");
    }

    [Fact]
    public void What_was_asked_about_a_slot_is_not_done_after_a_sync_has_moved_the_slots()
    {
        TitleStage.Own("PRODUCT_ACT_2", true);
        TestSaves.Add(2, "The Supper Club");
        OpenList();
        Select("The Supper Club");
        _stage.Player.Click("Play");
        Assert.True(_stage.Player.Sees("There is more to play with"));
        // Stands in for a sync that rereads the slots. The open question refers to a slot that may
        // have moved, so it must close while the list stays.
        UITitlescreen.Instance.RefreshCampaigns();
        _stage.Wait(30);
        Assert.False(_stage.Player.Sees("There is more to play with"));
        Assert.True(_stage.Player.Sees("The Supper Club"));
    }

    private void Delete(string campaign)
    {
        Select(campaign);
        _stage.Player.Click("Edit");
        _stage.Wait(40);
        // "Delete Campaign" only asks; the "Delete" after it confirms. The last wait gives the
        // list time to be filled again.
        _stage.Player.Click("Delete Campaign");
        _stage.Player.Click("Delete");
        _stage.Wait(90);
    }
}
