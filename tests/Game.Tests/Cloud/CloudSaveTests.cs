using Rendmark.Game.Tests.UI;
using Rendmark.StandIn;
using ZorvathNet.Foundation;
using static Rendmark.Game.Tests.Cloud.CloudStage;

namespace Rendmark.Game.Tests.Cloud;

public sealed class CloudSaveTests : IDisposable
{
    private readonly CloudStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void A_campaign_goes_to_a_second_computer_and_back_and_leaves_with_the_player()
    {
        Save("A1 A2");
        _stage.Sync();
        string first = _stage.UseDevice("second");
        Save("B1");
        _stage.Sync();
        Save("A3");
        _stage.SyncSlot("A");
        Assert.Equal(("A2 A3 B1", "A2 A3 B1"), _stage.BothSides);

        _stage.UseDevice(first);
        _stage.Sync();
        Assert.Equal("A2 A3 B1", _stage.OnDisk);
        _stage.Delete("B");
        _stage.UseDevice("second");
        _stage.Sync();
        Assert.Equal(("A2 A3", "A2 A3"), _stage.BothSides);

        _stage.SignOut();
        Assert.Equal(("", "A2 A3"), _stage.BothSides);
        Assert.Empty(_stage.Engine.Errors);
    }

    [LinuxFact]
    public void Two_copies_that_both_went_on_become_two_campaigns()
    {
        foreach ((string here, string there, Func<UICloudSaveConflict, Button> answer, string left) in new[]
        {
            ("A3", "A2", TakeLocal, "+1 +2 A1 A3"), ("A3", "A2", TakeCloud, "+1 +3 A1 A2"),
            ("A2", "A3", TakeLocal, "+1 +3 A1 A2"), ("A2", "A3", (Func<UICloudSaveConflict, Button>)TakeCloud, "+1 +2 A1 A3"),
        })
        {
            _stage.SignInAnew();
            Save("A1");
            _stage.Sync();
            Save(here);
            _stage.PutInCloud(there);
            _stage.Answer = answer;
            _stage.Sync();
            _stage.Answer = null;
            _stage.Sync();
            Assert.Equal((left, left), _stage.BothSides);
            Assert.Equal("Party A, Party A (2)", Parties);
            // The chosen copy, also when the other has the newer save.
            Label offer = UITitlescreen.Instance.ContinueEntry.TextPartyName;
            _stage.Engine.StepUntil(() => offer.Text != "");
            Assert.Equal("Party A", offer.Text);
        }
    }

    [LinuxFact]
    public void A_choice_made_on_one_computer_holds_on_the_other_also_for_the_older_copy()
    {
        foreach (bool deletesTheOther in new[] { false, true })
        {
            _stage.SignInAnew();
            string lap = $"lap {deletesTheOther}";
            PlayOnTwoComputers(lap);
            _stage.Answer = TakeLocal;
            _stage.Sync();
            _stage.Answer = null;
            if (deletesTheOther) _stage.Run(() => _stage.Cloud.ManuallyDeleteCloudSlot(2));
            _stage.UseDevice(lap);
            _stage.Sync();
            string left = deletesTheOther ? "A1 A2" : "+1 +3 A1 A2";
            Assert.Equal((left, left), _stage.BothSides);
        }
    }

    [LinuxFact]
    public void Continue_opens_no_copy_that_was_chosen_elsewhere_before_it_has_said_so()
    {
        const string news = "“Party A” now goes on from the copy chosen on another computer. Yours is “Party A (2)”, under Load Campaign.";
        ShippedHub.Create();
        PlayOnTwoComputers("lap");
        AskForMissingBox(1, "A2");
        _stage.Answer = TakeLocal;
        _stage.Sync();
        Assert.False(_stage.Title.Player.Sees(news));

        _stage.UseDevice("lap");
        UITitlescreen.Instance.RefreshCampaigns();
        OpacityGroup missingBox = TitlesceneController.Instance.CampaignLoad.CanvasMissingProducts;
        _stage.Await("Party A");
        _stage.Click("Continue", news);
        Assert.Equal(("+1 +3 A1 A2", false), (_stage.OnDisk, missingBox.Object.IsSwitchedOn));
        _stage.Click("Understood", "Quit");
        _stage.Title.Player.Click("Continue");
        _stage.Await(() => missingBox.Object.IsSwitchedOn);
    }

    [LinuxFact]
    public void Who_wants_to_go_on_with_a_campaign_hears_that_it_was_deleted_elsewhere_however_late_they_look()
    {
        const string news = "“Party A” was deleted on another computer, so it is gone from this one too.";
        Save("A2 B1");
        _stage.Sync();
        string desk = _stage.UseDevice("lap");
        _stage.Sync();
        _stage.Delete("A");
        _stage.UseDevice(desk);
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
        Assert.False(_stage.Cloud.HasNewsToRead || new CloudNews().IsWaiting);
    }

    [LinuxFact]
    public void A_choice_whose_other_copy_has_not_wholly_arrived_costs_no_other_computer_its_newest_save()
    {
        PlayOnTwoComputers("lap");
        _stage.Answer = TakeLocal;
        _stage.Service.Faults = call =>
            call.Method == "PUT" && call.Path.EndsWith(NameOf("A3")) ? new Fault.Instead(new Answer(503)) : null;
        _stage.Sync();
        _stage.Service.Faults = null;
        Assert.Equal(("+1 +3 A1 A2", "+1 A1 A2"), _stage.BothSides);

        _stage.UseDevice("lap");
        _stage.Answer = PutOff;
        _stage.Sync();
        _stage.Sync();
        Assert.Equal("+1 A1 A3", _stage.OnDisk);
    }

    [LinuxFact]
    public void A_copy_that_has_only_gone_on_from_the_other_takes_its_place_without_a_question()
    {
        Save("A1");
        _stage.Sync();
        Save("A2 A3 A4");
        _stage.Sync();
        Assert.Equal(("A3 A4", "A3 A4"), _stage.BothSides);
        _stage.PutInCloud("A5");
        _stage.Sync();
        Assert.Equal(("A3 A4 A5", "A3 A4 A5"), _stage.BothSides);
    }

    [LinuxFact]
    public void A_choice_can_wait_and_is_not_asked_for_again_before_each_evening()
    {
        Save("A1");
        _stage.Sync();
        Save("A3");
        _stage.PutInCloud("A2");
        _stage.Answer = PutOff;
        _stage.Sync();
        _stage.Run(() => _stage.Cloud.Start(_stage.Cloud.GlanceRoutine()));
        Save("A4");
        _stage.SyncSlot("A");
        Assert.Equal((1, ("A3 A4", "A1 A2")), (_stage.Questions, _stage.BothSides));
        Assert.Equal("UI_CLOUD_DISPUTED", UITitlescreen.Instance.CloudState.Term);
        _stage.Await("Load Campaign");
        _stage.Click("Load Campaign", "Party A");
        UISaveSlot row = Stage.FindAll<UISaveSlot>().Single(slot => slot.IsRunning);
        Assert.StartsWith("Another copy waits in the cloud: ", row.LabelOtherCopy.Text);
        _stage.Click("Back", "Quit");

        _stage.Title.Player.Click("AccountEntry");
        _stage.Run(() => { });
        _stage.Await("Sign out");
        _stage.Click("CloseAccount", "Quit");
        _stage.Answer = TakeCloud;
        _stage.Sync();
        Assert.Equal(("+3 +4 A1 A2", "+3 +4 A1 A2"), _stage.BothSides);
    }

    [LinuxFact]
    public void What_another_computer_sends_while_a_question_stands_open_is_not_buried()
    {
        foreach ((string question, string sent, string left) in new[]
        {
            ("Which copy?", "A4", "+1 +2 +4 A1 A3 C1"), ("Whose is B?", "A2", "+1 +2 A1 A3 B1 C1"),
            ("Delete B here too?", "A2", "+1 +2 A1 A3 C1"),
        })
        {
            _stage.SignInAnew();
            Save("A1 C1");
            _stage.Sync();
            if (question == "Which copy?") _stage.PutInCloud("A2");
            else
            {
                Save("B1");
                SlotHome.Mark(SaveLoadController.GetSaveDirectory(SlotOf("B")));
            }
            if (question == "Whose is B?") SlotOwner.Release(SaveLoadController.GetSaveDirectory(SlotOf("B")));
            if (question == "Delete B here too?")
            {
                _stage.Sync();
                string desk = _stage.UseDevice($"lap of {_stage.Service.Accounts.All.Count}");
                _stage.Sync();
                _stage.Delete("B");
                _stage.UseDevice(desk);
            }
            Save("A3");
            _stage.Meanwhile = () => _stage.PutInCloud(sent);
            (_stage.Answer, _stage.AnswerAtHome) = (TakeLocal, question == "Whose is B?" ? "Yes, it is mine" : "Delete it");
            _stage.Sync();
            Assert.Equal((question, left, left), (question, _stage.OnDisk, _stage.InCloud));
        }
    }

    [LinuxFact]
    public void A_question_leaves_the_screen_below_as_it_was()
    {
        Save("A1");
        _stage.Sync();
        _stage.Click("Load Campaign", "Party A");
        Save("A3");
        _stage.PutInCloud("A2");
        _stage.Answer = PutOff;
        _stage.Sync();
        Assert.Equal((1, true), (_stage.Questions, TitlesceneController.Instance.MainCameraBlur.Enabled));
    }

    [LinuxFact]
    public void Continue_and_the_list_look_at_the_cloud_again_but_wait_for_nobody()
    {
        Save("A1");
        _stage.Sync();
        _stage.PutInCloud("A2");
        _stage.Click("Load Campaign", "Party A");
        Assert.Equal("A1 A2", _stage.OnDisk);
        _stage.Click("Back", "Quit");

        var release = new TaskCompletionSource();
        _stage.Service.Faults = call => call.IsForStore ? new Fault.Hang(release.Task) : null;
        _stage.Title.Player.Click("Load Campaign");
        _stage.Engine.StepUntil(() => _stage.Title.Player.Sees("Don’t wait"));
        _stage.Engine.Step(30);
        _stage.Title.Player.Click("Don’t wait");
        _stage.Engine.StepUntil(() => _stage.Title.Player.Sees("Party A"));
        Assert.False(UITitlescreen.Instance.PanelZorvConnectSyncFailed.IsVisible);
        release.SetResult();
    }

    [LinuxFact]
    public void A_list_that_has_stayed_open_looks_at_the_cloud_before_it_plays()
    {
        Save("A1");
        _stage.Sync();
        _stage.Click("Load Campaign", "Party A");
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
        LookAfterAMinute();
        Assert.Equal("B1", _stage.OnDisk);
        try
        {
            // Nobody has touched anything for a while.
            Clock.Liveliness = 0.5f;
            _stage.Title.Player.Click("Quit");
            LookAfterAMinute();
            Assert.Equal("B1", _stage.OnDisk);
            _stage.Title.Player.Press(Key.Escape);
            LookAfterAMinute();
            Assert.Equal("A1 B1", _stage.OnDisk);
        }
        finally
        {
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
            Assert.InRange(_stage.Service.Calls.Count - calls, 5, 80);
            _stage.Service.Faults = null;
            _stage.PutInCloud("A1");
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
            for (int i = 0; i < count; i++) _stage.Run(() => Pass(60));
        }
    }

    [LinuxFact]
    public void An_older_save_is_not_opened_before_its_players_know_that_the_campaign_has_gone_on_elsewhere()
    {
        ShippedHub.Create();
        Save("A1 A2");
        AskForMissingBox(1, "A1");
        _stage.Sync();
        _stage.Await("Load Campaign");
        _stage.Click("Load Campaign", "Party A");
        LoadCampaignController list = TitlesceneController.Instance.CampaignLoad;
        _stage.PutInCloud("A3");
        PickOldest();
        _stage.Await("Somebody has just played on with “Party A” on another computer. Look at its saves again.");
        Assert.False(list.CanvasMissingProducts.Object.IsSwitchedOn);
        PickOldest();
        _stage.Await(() => list.CanvasMissingProducts.Object.IsSwitchedOn);

        void PickOldest()
        {
            _stage.Click("Party A", "Play");
            Stage.FindAll<UISaveSlot>().Single(slot => slot.IsRunning).OnEditClicked();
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
        Files.Write(Path.Combine(SaveLoadController.GetSaveDirectory(1), NameOf("A2")), "{");
        _stage.Await("Load Campaign");
        _stage.Click("Load Campaign", "Party A");
        _stage.Click("Party A", "Play");
        Stage.FindAll<UISaveSlot>().Single(slot => slot.IsRunning).OnEditClicked();
        LoadCampaignController list = TitlesceneController.Instance.CampaignLoad;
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
        Assert.False(missingBox.Object.IsSwitchedOn);
        _stage.Title.Player.Click("Play");
        _stage.Await(() => missingBox.Object.IsSwitchedOn && !_stage.Title.Player.Sees(warning));
        TitlesceneController.Instance.CampaignLoad.OnMissingProductProceed();
        _stage.Click("Party A", "Play");
        _stage.Title.Player.Click("Play");
        _stage.Await(() => missingBox.Object.IsSwitchedOn);
        Assert.False(_stage.Title.Player.Sees(warning));
    }

    [LinuxFact]
    public void After_its_news_Continue_still_leads_to_the_campaign_that_was_pressed()
    {
        Save("B1 A2");
        _stage.Sync();
        string desk = _stage.UseDevice("lap");
        _stage.Sync();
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
    public void A_question_that_comes_again_says_why()
    {
        Save("A1");
        _stage.Sync();
        _stage.PutInCloud("A2");
        Save("A3");
        List<bool> saysWhy = [];
        _stage.Meanwhile = () => _stage.PutInCloud("A4");
        _stage.Answer = question =>
        {
            saysWhy.Add(question.TextAdvice.Text.StartsWith("Another computer has just played on"));
            return TakeLocal(question);
        };
        _stage.Sync();
        Assert.Equal([false, true], saysWhy);
    }

    [LinuxFact]
    public void Of_two_slots_with_one_campaign_the_list_plays_the_chosen_one_also_after_a_look_at_the_cloud()
    {
        SaveInTwoSlots("A1", "A5");
        AskForMissingBox(1, "A1");
        _stage.Sync();
        _stage.Click("Load Campaign", "Party A");
        _stage.Title.Player.Click(Stage.FindAll<UISaveSlot>().Single(slot => slot.IsRunning && slot.SlotIndex == 1).ButtonSelect.Object);
        _stage.Await("Play");
        Application.Step(100);
        _stage.Title.Player.Click("Play");
        _stage.Await(() => TitlesceneController.Instance.CampaignLoad.CanvasMissingProducts.Object.IsSwitchedOn);
    }

    [LinuxTheory]
    [InlineData("/user/me")]
    [InlineData("/cognito")]
    [InlineData("/credentials")]
    public void A_connection_that_the_sign_in_has_not_got_is_made_by_the_next_sync(string lostRequest)
    {
        Save("A1");
        _stage.SignOut();
        bool wasLost = false;
        _stage.Service.Faults = call => call.Path.EndsWith(lostRequest) && (wasLost = true) ? new Fault.Instead(new Answer(503)) : null;
        CoreApplication.Instance.OAuthGate.GetPrivateAccessToken(silentFailure: false, null);
        _stage.Engine.StepUntil(() => wasLost && _stage.Service.IsIdle && CloudSaveController.HasInternetAndLoggedToZorvConnect);
        _stage.Engine.Step(5);
        Assert.False(CloudSaveController.CanSyncFiles);

        _stage.Service.Faults = null;
        _stage.Sync();
        Assert.Equal("A1", _stage.InCloud);
    }

    [LinuxFact]
    public void Who_is_taken_away_while_the_cloud_is_looked_at_leaves_nothing_locked()
    {
        _stage.SignOut();
        _stage.Engine.Step(2);
        Routine glance = _stage.Cloud.Start(_stage.Cloud.GlanceRoutine());
        Assert.False(_stage.Cloud.IsSynced);
        glance.Stop();
        Assert.True(_stage.Cloud.IsSynced);
    }

    [LinuxFact]
    public void A_game_left_open_does_not_bury_what_another_computer_has_played_since()
    {
        Save("A1");
        _stage.Sync();
        _stage.PutInCloud("A2");
        Save("A3");
        _stage.SyncSlot("A");
        _stage.Run(() => _stage.Cloud.Start(_stage.Cloud.ClearLocalSyncedSlots()));
        Assert.Equal(("A1 A3", "A1 A2"), _stage.BothSides);

        _stage.Answer = TakeCloud;
        _stage.Sync();
        Assert.Equal((1, ("+1 +3 A1 A2", "+1 +3 A1 A2")), (_stage.Questions, _stage.BothSides));
    }

    [LinuxFact]
    public void The_list_of_campaigns_marks_those_that_are_in_the_cloud()
    {
        Save("A1");
        _stage.Sync();
        Save("B1", padding: (int)DataConstants.MAX_SAVE_FILE_SIZE);
        _stage.Click("Load Campaign", "Party A");
        _stage.Await("Party B");
        Assert.Equal([("Party A", true, false), ("Party B", false, true)], Stage.FindAll<UISaveSlot>().Where(slot => slot.IsRunning)
            .Select(slot => (slot.LabelPartyName.Text, slot.ZorvConnectSynced.IsRunning, slot.ZorvConnectNotSynced.IsRunning)).Order());
    }

    [LinuxFact]
    public void Copies_that_two_computers_set_aside_get_two_names()
    {
        Save("01");
        _stage.Sync();
        string desk = _stage.UseDevice("lap");
        _stage.Sync();
        Save("03");
        _stage.PutInCloud("02");
        _stage.Answer = TakeLocal;
        _stage.Sync();

        _stage.UseDevice(desk);
        Save("04");
        _stage.Sync();
        Assert.Equal("Party 0, Party 0 (2), Party 0 (3)", Parties);
    }

    [LinuxFact]
    public void Signing_out_keeps_what_the_cloud_lacks()
    {
        Save("A1 A2 B1 C1");
        _stage.Sync();
        Save("A3 A4", padding: (int)DataConstants.MAX_SAVE_FILE_SIZE);
        _stage.SyncSlot("A");
        // Played while the network was away, and begun since the last full sync.
        Save("B2 D1");
        _stage.SignOut();
        Assert.Equal(("A3 A4 B1 B2 D1", "A1 A2 B1 C1"), _stage.BothSides);
    }

    [LinuxTheory]
    [InlineData("loses a campaign", "A1")]
    [InlineData("loses all", "A1 B1")]
    [InlineData("does not answer", "A1 B1")]
    [InlineData("can't be reached", "A1 B1")]
    public void Signing_out_deletes_nothing_on_the_word_of_an_earlier_sync(string service, string left)
    {
        Save("A1 B1");
        _stage.Sync();
        if (service.StartsWith("loses")) _stage.LoseInCloud("A");
        if (service == "loses all") _stage.LoseInCloud("B");
        if (service == "does not answer") _stage.Service.Faults = _ => new Fault.BreakOff();
        if (service == "can't be reached") _stage.Service.Faults = _ => new Fault.Refuse();
        _stage.SignOut();
        Assert.Equal(left, _stage.OnDisk);
        Assert.False(CloudSaveController.IsSignedIn || CloudSaveController.IsAWSInitializedAndIdentified);
        Assert.Equal(!service.StartsWith("loses"), UITitlescreen.Instance.PanelZorvConnectSyncFailed.IsVisible);

        _stage.Service.Faults = null;
        _stage.SignIn();
        _stage.Sync();
        Assert.Equal(("A1 B1", "A1 B1"), _stage.BothSides);
    }

    [LinuxFact]
    public void A_deleted_campaign_that_comes_back_is_not_deleted_again_with_its_new_progress()
    {
        Save("A1");
        _stage.Sync();
        string first = _stage.UseDevice("second");
        _stage.Sync();
        _stage.Delete("A");
        _stage.UseDevice(first);
        _stage.AnswerAtHome = "Keep it here";
        _stage.Sync();
        Assert.Equal(("A1", ""), _stage.BothSides);
        _stage.Await("Load Campaign");
        _stage.Click("Load Campaign", "Is it yours?");
        _stage.Run(() => _stage.Title.Player.Click("Is it yours?"));
        Assert.DoesNotContain("\"A\"", SwiftStore.Shared.Read(_stage.Account, "DeletedGUIDs"));

        Save("A2");
        _stage.Sync();
        Assert.Equal(("A1 A2", "A1 A2"), _stage.BothSides);
    }

    [LinuxFact]
    public void A_deletion_on_another_computer_spares_a_campaign_that_was_played_on_here()
    {
        Save("A1 B1 C1");
        _stage.Sync();
        Save("A2");
        string first = _stage.UseDevice("second");
        _stage.Sync();
        _stage.Delete("A");
        _stage.Delete("B");
        _stage.UseDevice(first);
        _stage.Sync();
        _stage.Sync();
        Assert.Equal(("A1 A2 C1", "A1 A2 C1"), _stage.BothSides);
    }

    [LinuxFact]
    public void Players_are_told_when_a_deleted_campaign_lives_on()
    {
        ShippedHub.Create();
        Save("A1");
        _stage.Sync();
        string desk = _stage.UseDevice("lap");
        _stage.Sync();
        _stage.Delete("A");
        _stage.Sync();
        _stage.UseDevice(desk);
        Save("A2");
        _stage.Sync();
        _stage.Engine.StepUntil(() => _stage.Title.Player.Sees("“Party A” was deleted on another computer, but kept on this one."));
        _stage.UseDevice("lap");
        _stage.Sync();
        _stage.Engine.StepUntil(() => _stage.Title.Player.Sees("“Party A” is back: somebody has played on with it on another computer."));
        Assert.Equal(("A1 A2", "A1 A2"), _stage.BothSides);
    }

    [LinuxTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_deletion_that_the_cloud_did_not_hear_of_holds_unless_another_computer_has_played_on(bool isNoticed)
    {
        Save("A1 B1 C1");
        _stage.Sync();
        string desk = _stage.UseDevice("lap");
        _stage.Sync();
        _stage.UseDevice(desk);
        foreach (string campaign in new[] { "A", "B" })
        {
            // Either the network is known to be away, or the requests fail.
            _stage.Service.Faults = _ => new Fault.BreakOff();
            if (isNoticed) TitlesceneController.Instance.CampaignLoad.DeleteLocalSlot(SlotOf(campaign), isInCloud: true);
            else _stage.Delete(campaign);
            _stage.Service.Faults = null;
        }
        Assert.Equal(("C1", "A1 B1 C1"), _stage.BothSides);
        _stage.UseDevice("lap");
        Save("B2");
        _stage.Sync();

        _stage.UseDevice(desk);
        _stage.Sync();
        Assert.Equal(("B1 B2 C1", "B1 B2 C1"), _stage.BothSides);
        _stage.UseDevice("lap");
        _stage.Sync();
        Assert.Equal(("B1 B2 C1", "B1 B2 C1"), _stage.BothSides);
    }

    [LinuxTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_campaign_carried_to_another_computer_by_hand_outlives_its_deletion_here(bool isOffline)
    {
        Save("A1");
        _stage.Sync();
        Save("B1");
        if (isOffline) TitlesceneController.Instance.CampaignLoad.DeleteLocalSlot(SlotOf("B"), isInCloud: true);
        else _stage.Delete("B");
        string desk = _stage.UseDevice("lap");
        Save("B1");
        _stage.Sync();
        _stage.UseDevice(desk);
        _stage.Sync();
        Assert.Equal(("A1 B1", "A1 B1"), _stage.BothSides);
    }

    [LinuxFact]
    public void A_deleted_campaign_that_was_put_back_is_not_deleted_after_the_next_sign_in()
    {
        Save("A1 B1");
        _stage.Sync();
        _stage.Service.Faults = call => call.Path.EndsWith("DeletedGUIDs") ? new Fault.Instead(new Answer(503)) : null;
        _stage.Delete("B");
        _stage.Service.Faults = null;
        Assert.Equal(("A1", "A1"), _stage.BothSides);
        Save("B1");
        _stage.Sync();
        _stage.SignOut();
        _stage.SignIn();
        _stage.Sync();
        Assert.Equal(("A1 B1", "A1 B1"), _stage.BothSides);
    }

    [LinuxFact]
    public void A_deletion_keeps_those_that_another_computer_has_noted_since_the_last_sync()
    {
        Save("A1 B1");
        _stage.Sync();
        SwiftStore.Shared.Write(_stage.Account, "DeletedGUIDs", """{"GUIDs": ["C"]}""");
        _stage.Delete("B");
        string noted = SwiftStore.Shared.Read(_stage.Account, "DeletedGUIDs");
        Assert.Contains("\"B\"", noted);
        Assert.Contains("\"C\"", noted);
    }

    [LinuxFact]
    public void Who_deletes_while_the_cloud_is_away_reads_that_it_has_yet_to_hear_of_it()
    {
        ShippedHub.Create();
        Save("A1 B1");
        _stage.Sync();
        _stage.Service.Faults = _ => new Fault.Instead(new Answer(503));
        _stage.Run(() => _stage.Cloud.Start(_stage.Cloud.GlanceRoutine()));
        _stage.Delete("A");
        Assert.Equal(("B1", "UI_CLOUD_DELETES_LATER"), (_stage.OnDisk, UITitlescreen.Instance.CloudState.Term));
        _stage.Engine.Step(300);
        Assert.True(_stage.Title.Player.Sees(
            "“Party A” is gone from this computer. Its copy in the cloud goes as soon as the cloud answers."));
        Assert.False(UITitlescreen.Instance.PanelZorvConnectSyncFailed.IsVisible);
        _stage.Service.Faults = null;
        _stage.Sync();
        Assert.Equal(("B1", "UI_CLOUD_ALL"), (_stage.InCloud, UITitlescreen.Instance.CloudState.Term));
    }

    [LinuxFact]
    public void A_deletion_that_the_cloud_did_not_hear_of_waits_for_its_account_and_touches_no_other()
    {
        ShippedHub.Create();
        Save("A1 B1 C1");
        _stage.Sync();
        foreach (string campaign in new[] { "A", "B" })
            TitlesceneController.Instance.CampaignLoad.DeleteLocalSlot(SlotOf(campaign), isInCloud: true);
        _stage.SignOut();
        Account owner = _stage.Account;
        _stage.PutInCloud("B2");

        _stage.Account = _stage.Service.Accounts.Add(null, "sister@example.org", Password);
        _stage.PutInCloud("A1 D1");
        _stage.SignIn();
        _stage.Sync();
        Assert.Equal(("A1 D1", "A1 D1"), _stage.BothSides);
        // Neither her own deletion of the same campaign nor its return settles his.
        _stage.Delete("A");
        _stage.PutInCloud("A1");
        _stage.Sync();
        Assert.Equal(("A1 D1", "A1 D1"), _stage.BothSides);
        _stage.SignOut();

        _stage.SignInAs(owner);
        _stage.Sync();
        Assert.Equal(("B1 B2 C1", "B1 B2 C1"), _stage.BothSides);
        // The panel may tell of more than that.
        _stage.Engine.StepUntil(() => UITitlescreen.Instance.PanelCloudNews is { IsVisible: true } panel
            && panel.Text.Text.Contains("“Party B” is back: somebody has played on with it on another computer."));
    }

    [LinuxFact]
    public void A_save_that_only_a_later_version_can_read_is_neither_deleted_nor_buried()
    {
        Save("A1");
        _stage.Sync();
        _stage.PutInCloud("A2 B1 C1");
        foreach (string save in new[] { "A2", "B1" })
            SwiftStore.Shared.Write(_stage.Account, $"{save[0]}/{NameOf(save)}", """{"AllPlayers": {"Count": 2}, "Timestamp": {}}""");
        _stage.Sync();
        Assert.Equal(("A1 C1", "A1 A2 B1 C1"), _stage.BothSides);
        Assert.True(UITitlescreen.Instance.PanelZorvConnectSyncFailed.IsVisible);
        Assert.Equal("UI_CLOUD_NEWER_SAVE", UITitlescreen.Instance.CloudState.Term);

        Save("A3");
        _stage.SyncSlot("A");
        Assert.Equal("A1 A2 B1 C1", _stage.InCloud);
    }

    [LinuxFact]
    public void Only_what_is_damaged_in_the_cloud_itself_is_deleted_there()
    {
        _stage.PutInCloud("A1 A2 B1");
        SwiftStore.Shared.Write(_stage.Account, $"A/{NameOf("A2")}", "{ cut short");
        SwiftStore.Shared.Write(_stage.Account, $@"A/..\{NameOf("A3", ".qlog")}", "Leads out of the slot");
        SwiftStore.Shared.Write(_stage.Account, "DeletedGUIDs", "nonsense");
        _stage.Service.Faults = call => call.Path.Contains("/B/") ? new Fault.Instead(new Answer(200, "{ damaged on the way")) : null;
        _stage.Sync();
        Assert.Equal(("A1", "A1 B1"), _stage.BothSides);
        Assert.Equal(4, Directory.GetFiles(SaveLoadController.GetSaveDirectory(1)).Length);
        Assert.True(UITitlescreen.Instance.PanelZorvConnectSyncFailed.IsVisible);
    }

    [LinuxFact]
    public void A_slot_stays_whole_when_the_disk_fails_or_the_program_ends_in_the_middle_of_a_swap()
    {
        Save("A1");
        _stage.Sync();
        _stage.PutInCloud("A2");
        string slots = SaveLoadController.GetSaveDirectoryParent();
        Directory.Move(Path.Combine(slots, "1"), Path.Combine(slots, "replaced-1"));
        File.WriteAllText(Path.Combine(slots, "incoming"), "No folder can be made here");
        // The panel tells it once. After that the line beside the name is enough.
        foreach (bool isNews in new[] { true, false })
        {
            _stage.Sync();
            Assert.Equal(("A1", "A1 A2"), _stage.BothSides);
            Assert.Equal((isNews, "UI_CLOUD_DISK_FULL"),
                (UITitlescreen.Instance.PanelZorvConnectSyncFailed.IsVisible, UITitlescreen.Instance.CloudState.Term));
        }

        File.Delete(Path.Combine(slots, "incoming"));
        _stage.Sync();
        Assert.Equal(("A1 A2", "A1 A2"), _stage.BothSides);
    }

    [LinuxFact]
    public void A_second_slot_of_one_campaign_neither_mixes_with_the_first_nor_deletes_it()
    {
        SaveInTwoSlots("A1", "A5");
        _stage.Sync();
        _stage.Run(() => _stage.Cloud.ManuallyDeleteCloudSlot(2));
        _stage.Sync();
        Assert.Equal(("A1", "A1"), _stage.BothSides);
    }

    [LinuxFact]
    public void The_cloud_takes_ten_campaigns_and_says_so()
    {
        _stage.PutInCloud("K1");
        Save("A1 B1 C1 D1 E1 F1 G1 H1 I1 J1");
        _stage.Sync();
        Assert.Equal("A1 B1 C1 D1 E1 F1 G1 H1 I1 K1", _stage.InCloud);
        Assert.True(UITitlescreen.Instance.PanelZorvConnectUnableToSync.IsVisible);
    }

    [LinuxFact]
    public void A_slow_cloud_holds_up_one_save_for_a_moment_and_still_gets_them_all()
    {
        Save("A1");
        _stage.Sync();
        var release = new TaskCompletionSource();
        _stage.Service.Faults = _ => new Fault.Hang(release.Task);
        Save("A2");
        Routine first = _stage.Cloud.Start(_stage.Cloud.CoroutineSyncCloudSlot(1, "A"));
        _stage.Engine.Step(130);
        Save("A3");
        Routine second = _stage.Cloud.Start(_stage.Cloud.CoroutineSyncCloudSlot(1, "A"));
        Assert.False(first.IsRunning || second.IsRunning);

        _stage.Run(release.SetResult);
        Assert.Equal(("A2 A3", "A2 A3"), _stage.BothSides);
    }

    [LinuxFact]
    public void A_sync_changes_no_slot_once_the_title_is_left()
    {
        _stage.PutInCloud("A1");
        var release = new TaskCompletionSource();
        _stage.Service.Faults = call => call.Path.EndsWith(".qlog") ? new Fault.Hang(release.Task) : null;
        _stage.Cloud.SyncLocalAndCloud();
        _stage.Engine.StepUntil(() => _stage.Service.Calls.Any(call => call.Path.EndsWith(".qlog")));
        Stage.Replace("Quest", []);
        Save("B1");
        release.SetResult();
        _stage.Engine.StepUntil(() => _stage.Cloud.IsSynced && _stage.Service.IsIdle);
        Assert.Equal(("B1", "A1"), _stage.BothSides);
    }

    [LinuxFact]
    public void Owned_boxes_follow_the_account_which_a_failed_read_leaves_alone()
    {
        const string box = DataConstants.PRODUCT_KEYNAME_ACT_2;
        Dictionary<string, string> kept = _stage.Account.GameData["rendmark"] = new() { [box] = "true" };
        _stage.Service.Faults = call => call.Method == "GET" ? new Fault.Instead(new Answer(503)) : null;
        RendmarkZorvConnectUserSettings.SyncUserSettings();
        _stage.Engine.StepUntil(() => _stage.Engine.Errors.Any(error => error.Contains("getting UserSettings")));

        _stage.Service.Faults = null;
        RendmarkZorvConnectUserSettings.SyncUserSettings();
        _stage.Engine.StepUntil(() => UserCollectionManager.GetIsOwned(box) && kept.ContainsKey(PlayerPrefConstants.PREF_ENABLE_PROMO));
        Assert.NotNull(UserCollectionManager.GetCampaign(DataConstants.ACT_2_CAMPAIGN_ID, ownedOnly: true));
        Assert.DoesNotContain(_stage.Service.Calls, call => call.Text.Contains($"\"{box}\":\"False\""));
    }

    /// <summary>Lets a save ask for a box that the players don't have, which shows that it is the one that opens.</summary>
    private static void AskForMissingBox(int slot, string save)
    {
        string path = Path.Combine(SaveLoadController.GetSaveDirectory(slot), NameOf(save));
        SerializedSaveData content = Json.Read<SerializedSaveData>(File.ReadAllBytes(path))!;
        content.ProductIDs = [UserCollectionManager.GetProducts(ownedOnly: false).First(box => !UserCollectionManager.GetIsOwned(box)).Id];
        Files.Write(path, Json.ToText(content));
    }

    /// <summary>Both go on from the same save. The other computer has sent its newer one; this one's was never sent.</summary>
    private void PlayOnTwoComputers(string other)
    {
        Save("A1");
        _stage.Sync();
        string here = _stage.UseDevice(other);
        _stage.Sync();
        Save("A3");
        _stage.Sync();
        _stage.UseDevice(here);
        Save("A2");
    }

    private void SaveInTwoSlots(string first, string second)
    {
        Save(second);
        Directory.Move(SaveLoadController.GetSaveDirectory(1), _stage.Engine.PathOf("copy"));
        Save(first);
        Directory.Move(_stage.Engine.PathOf("copy"), SaveLoadController.GetSaveDirectory(2));
    }
}
