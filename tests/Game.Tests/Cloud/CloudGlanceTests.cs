/*
 * Checks the look at the cloud that comes before Continue, the campaign list and the opening of a
 * save, and the one that an idle title makes from time to time. PutInCloud plays another computer
 * that has sent something; the tests then press buttons and see whether it reaches the disk,
 * whether players are told, and whether they can go on without an answer. Several tests use
 * AskForMissingBox, so that the box about missing products shows that a certain save is being
 * opened. Clock.Liveliness is shared, so tests that lower it put it back in a finally block.
 */
using Rendmark.Game.Tests.UI;
using Rendmark.StandIn;
using static Rendmark.Game.Tests.Cloud.CloudStage;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>The looks at the cloud before somebody plays, and while the title is left alone.</summary>
public sealed class CloudGlanceTests : IDisposable
{
    private readonly CloudStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void Continue_and_the_list_look_at_the_cloud_again_but_wait_for_nobody()
    {
        Save("A1");
        _stage.Sync();
        _stage.PutInCloud("A2");
        // Waiting for Party A means waiting for the list, which opens after its look. A2 therefore
        // has to be on disk by the next line.
        _stage.Click("Load Campaign", "Party A");
        Assert.Equal("A1 A2", _stage.OnDisk);
        _stage.Click("Back", "Quit");

        var release = new TaskCompletionSource();
        // Only calls for the store hang. The rest of the service answers, so it is the look itself
        // that keeps the player waiting.
        _stage.Service.Faults = call => call.IsForStore ? new Fault.Hang(release.Task) : null;
        _stage.Title.Player.Click("Load Campaign");
        _stage.Engine.StepUntil(() => _stage.Title.Player.Sees("Don’t wait"));
        _stage.Engine.Step(30);
        _stage.Title.Player.Click("Don’t wait");
        _stage.Engine.StepUntil(() => _stage.Title.Player.Sees("Party A"));
        // Choosing not to wait is no failure, so it must not be reported as one.
        Assert.False(UITitlescreen.Instance.PanelZorvConnectSyncFailed.IsVisible);
        release.SetResult();
    }

    [LinuxFact]
    public void Players_who_turn_elsewhere_during_the_look_stay_there()
    {
        Save("A1");
        _stage.Sync();
        var release = new TaskCompletionSource();
        _stage.Service.Faults = call => call.IsForStore ? new Fault.Hang(release.Task) : null;
        _stage.Title.Player.Click("Load Campaign");
        // Pressed while the look for the list still hangs, so the list has not opened yet.
        _stage.Title.Player.Click("Collection");
        Pass(1);
        Pass(1);
        release.SetResult();
        _stage.Engine.StepUntil(() => _stage.Cloud.IsSynced);
        // The look is over by now. A list that opened late would show itself in these passes and
        // push the collection aside.
        for (int i = 0; i < 3; i++) Pass(1);
        TitlesceneController title = TitlesceneController.Instance;
        Assert.Equal((true, false), (title.CollectionManager.Object.IsActive, title.CampaignLoad.Object.IsActive));
    }

    [LinuxFact]
    public void A_list_that_has_stayed_open_looks_at_the_cloud_before_it_plays()
    {
        Save("A1");
        _stage.Sync();
        _stage.Click("Load Campaign", "Party A");
        // Sent after the list has made its own look. Play has to look once more, and it shows the
        // list again with A2 instead of starting from A1.
        _stage.PutInCloud("A2");
        _stage.Click("Party A", "Play");
        _stage.Click("Play", "Party A");
        Assert.Equal("A1 A2", _stage.OnDisk);
    }

    [LinuxFact]
    public void A_title_that_is_left_alone_finds_what_another_computer_has_sent()
    {
        Save("B1");
        _stage.Sync();
        _stage.PutInCloud("A1");
        // The player still counts as active during this first minute, so no look is made and A1
        // stays in the cloud.
        LookAfterAMinute();
        Assert.Equal("B1", _stage.OnDisk);
        try
        {
            // Nobody has touched anything for a while.
            Clock.Liveliness = 0.5f;
            // An open question holds the look back even when nobody is there. Escape closes it,
            // and the next minute brings A1.
            _stage.Title.Player.Click("Quit");
            LookAfterAMinute();
            Assert.Equal("B1", _stage.OnDisk);
            _stage.Title.Player.Press(Key.Escape);
            LookAfterAMinute();
            Assert.Equal("A1 B1", _stage.OnDisk);
        }
        finally
        {
            // Put back even when an assertion fails, or later tests would run as if nobody sat at
            // the computer.
            Clock.Liveliness = 1;
        }

        void LookAfterAMinute()
        {
            _stage.Engine.Step(60);
            _stage.Run(() => Pass(61));
        }
    }

    [LinuxFact]
    public void A_title_that_is_left_alone_finds_a_cloud_that_was_away_without_asking_it_all_the_time()
    {
        _stage.Service.Faults = _ => new Fault.Refuse();
        _stage.Sync();
        Assert.True(_stage.Cloud.HasFailed);
        try
        {
            Clock.Liveliness = 0.5f;
            int calls = _stage.Service.Calls.Count;
            PassMinutes(30);
            // At least 5 calls in 30 minutes show that the title keeps trying. At most 80, fewer
            // than three a minute, show that it does not press the service.
            Assert.InRange(_stage.Service.Calls.Count - calls, 5, 80);
            _stage.Service.Faults = null;
            _stage.PutInCloud("A1");
            // Eleven minutes have to be enough for the next try, however long the pauses have
            // grown after the failures.
            PassMinutes(11);
            Assert.Equal("A1", _stage.OnDisk);
        }
        finally
        {
            Clock.Liveliness = 1;
        }

        void PassMinutes(int count)
        {
            _stage.Engine.Step(60);
            // Goes minute by minute, so that a look that falls due can run before more time
            // passes. A single jump of 30 minutes would not show how often it asks.
            for (int i = 0; i < count; i++) _stage.Run(() => Pass(60));
        }
    }

    [LinuxFact]
    public void An_older_save_is_not_opened_before_its_players_know_that_the_campaign_has_gone_on_elsewhere()
    {
        ShippedHub.Create();
        Save("A1 A2");
        // Ties the box to A1, the older save. The newest one can't bring it up by mistake.
        AskForMissingBox(1, "A1");
        _stage.Sync();
        _stage.Await("Load Campaign");
        _stage.Click("Load Campaign", "Party A");
        LoadCampaignController list = TitlesceneController.Instance.CampaignLoad;
        // Arrives after the list was opened, so only the look made for the pick itself can find
        // it. The first pick has to end in the news, with the box still off.
        _stage.PutInCloud("A3");
        PickOldest();
        _stage.Await(OrvikLocalization.Format("UI_CLOUD_GONE_ON", "Party A"));
        Assert.False(list.CanvasMissingProducts.Object.IsSwitchedOn);
        // The news has been read, so the same steps now lead on to the box.
        PickOldest();
        _stage.Await(() => list.CanvasMissingProducts.Object.IsSwitchedOn);

        void PickOldest()
        {
            // The list is read anew behind the news, which takes a while on a busy computer.
            _stage.Await("Party A");
            _stage.Click("Party A", "Play");
            Stage.FindAll<UISaveSlot>().Single(slot => slot.IsRunning).OnEditClicked();
            // The newest save comes first. With A1 and A2 in the slot the count is 2, and index 1
            // is A1.
            list.DropdownTimeStamps.Index = SaveLoadController.GetSaveIndexInfo(1)!.Count - 1;
            list.OnTimestampChanged();
            list.OnLoadSpecificTimeStamp();
        }
    }

    [LinuxFact]
    public void An_older_save_opens_also_while_the_newest_one_is_damaged()
    {
        ShippedHub.Create();
        Save("A1 A2");
        AskForMissingBox(1, "A1");
        // A lone brace can't be parsed, so the newest save is unreadable while A1 beside it is
        // whole.
        Files.Write(Path.Combine(SaveLoadController.GetSaveDirectory(1), NameOf("A2")), "{");
        _stage.Await("Load Campaign");
        _stage.Click("Load Campaign", "Party A");
        _stage.Click("Party A", "Play");
        Stage.FindAll<UISaveSlot>().Single(slot => slot.IsRunning).OnEditClicked();
        LoadCampaignController list = TitlesceneController.Instance.CampaignLoad;
        // No entry is chosen in the dropdown. The box belongs to A1, so its coming up shows that
        // the damaged A2 did not stand in the way.
        list.OnLoadSpecificTimeStamp();
        _stage.Await(() => list.CanvasMissingProducts.Object.IsSwitchedOn);
    }

    [LinuxFact]
    public void Who_plays_without_a_word_from_the_cloud_is_warned_once()
    {
        const string warning = "No word from the cloud";
        Save("A1");
        _stage.Sync();
        AskForMissingBox(1, "A1");
        OpacityGroup missingBox = TitlesceneController.Instance.CampaignLoad.CanvasMissingProducts;
        _stage.Service.Faults = call => call.IsForStore ? new Fault.Instead(new Answer(503)) : null;
        _stage.Await("Party A");
        _stage.Click("Continue", warning);
        // The warning has to come before anything is opened, so that the player can still turn
        // back.
        Assert.False(missingBox.Object.IsSwitchedOn);
        _stage.Title.Player.Click("Play");
        _stage.Await(() => missingBox.Object.IsSwitchedOn && !_stage.Title.Player.Sees(warning));
        TitlesceneController.Instance.CampaignLoad.OnMissingProductProceed();
        // This second start goes through the list, not through Continue. It has to reach the box
        // without the warning, which has been given.
        _stage.Click("Party A", "Play");
        _stage.Title.Player.Click("Play");
        _stage.Await(() => missingBox.Object.IsSwitchedOn);
        Assert.False(_stage.Title.Player.Sees(warning));
    }

    [LinuxFact]
    public void Who_wants_to_go_on_with_a_campaign_hears_that_it_was_deleted_elsewhere_however_late_they_look()
    {
        string news = OrvikLocalization.Format("UI_CLOUD_DELETED", "Party A");
        Save("A2 B1");
        _stage.Sync();
        string desk = _stage.UseDevice("lap");
        _stage.Sync();
        _stage.Delete("A");
        _stage.UseDevice(desk);
        // The desk has not synced yet and still holds A2, so the title offers Party A until the
        // look learns of the deletion.
        UITitlescreen.Instance.RefreshCampaigns();
        _stage.Await("Party A");
        _stage.Click("Continue", news);
        Assert.Equal(("B1", "B1"), _stage.BothSides);
        Pass(600);
        Assert.True(_stage.Title.Player.Sees(news));
        // Whoever ends the program now reads it the next time.
        Assert.True(new CloudNews().IsWaiting);
        _stage.Title.Player.Click("Understood");
        _stage.Await(() => !_stage.Title.Player.Sees(news));
        // Reading the news has to clear it in both places, in the running game and in storage.
        Assert.False(_stage.Cloud.HasNewsToRead || new CloudNews().IsWaiting);
    }

    [LinuxFact]
    public void After_its_news_Continue_still_leads_to_the_campaign_that_was_pressed()
    {
        Save("B1 A2");
        _stage.Sync();
        string desk = _stage.UseDevice("lap");
        _stage.Sync();
        // C9 is later than A2 and B is gone, so the look changes both the slots and which save is
        // the latest. Continue still has to stand for Party A.
        Save("C9");
        _stage.Delete("B");
        _stage.Sync();
        _stage.UseDevice(desk);
        UITitlescreen.Instance.RefreshCampaigns();
        _stage.Await("Party A");
        _stage.Click("Continue", "Understood");
        _stage.Click("Understood", "Quit");
        Assert.Equal(("A2 C9", "Party A"), (_stage.OnDisk, UITitlescreen.Instance.ContinueEntry.TextPartyName.Text));
    }

    [LinuxFact]
    public void Of_two_slots_with_one_campaign_the_list_plays_the_chosen_one_also_after_a_look_at_the_cloud()
    {
        _stage.SaveInTwoSlots("A1", "A5");
        // Slot 1 holds A1 and the other slot the later A5. Only A1 asks for the box, so playing
        // the wrong slot would never show it.
        AskForMissingBox(1, "A1");
        _stage.Sync();
        _stage.Click("Load Campaign", "Party A");
        // Both entries bear the name Party A, so the button is found by its slot index.
        _stage.Title.Player.Click(Stage.FindAll<UISaveSlot>().Single(slot => slot.IsRunning && slot.SlotIndex == 1).ButtonSelect.Object);
        _stage.Await("Play");
        Application.Step(100);
        _stage.Title.Player.Click("Play");
        _stage.Await(() => TitlesceneController.Instance.CampaignLoad.CanvasMissingProducts.Object.IsSwitchedOn);
    }

    [LinuxFact]
    public void Who_is_taken_away_while_the_cloud_is_looked_at_leaves_nothing_locked()
    {
        _stage.SignOut();
        _stage.Engine.Step(2);
        Routine glance = _stage.Cloud.Start(_stage.Cloud.GlanceRoutine());
        Assert.False(_stage.Cloud.IsSynced);
        // The glance takes IsSynced away as soon as it starts. Stopping it midway has to give it
        // back, or whatever waits for a finished sync would wait forever.
        glance.Stop();
        Assert.True(_stage.Cloud.IsSynced);
    }
}
