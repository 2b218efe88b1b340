/*
 * Lets one campaign go on in two places and checks which copy keeps its name, which is set aside
 * under a new one, and that no save is lost on the way. A test lays out saves on disk and in the
 * cloud, sets what the player will answer, syncs, and compares both sides. The answer must be set
 * before the sync that asks; while it is null, any question about two copies fails the test. Each
 * test has a stage of its own, and those that loop sign in anew to begin with an empty account and
 * no slots.
 */
using Rendmark.Game.Tests.UI;
using Rendmark.StandIn;
using static Rendmark.Game.Tests.Cloud.CloudStage;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>A campaign that was played in two places.</summary>
public sealed class CopyChoiceTests : IDisposable
{
    private readonly CloudStage _stage = new();

    /// <summary>
    /// The stage searches the log entries and written files for secrets as it closes, so a test can
    /// still fail here.
    /// </summary>
    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void Two_copies_that_both_went_on_become_two_campaigns()
    {
        // In the first row both sides share A1, then A3 is made here and A2 arrives in the cloud.
        // Taking the local copy leaves A with A1 and A3, while the cloud's A1 and A2 become the
        // copy, "+1 +2". The plus sorts before the letters.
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
            // With no answer set, this second sync also proves that the question is settled.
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
            // The campaign itself is in slot 1, so slot 2 is the copy that was set aside.
            if (deletesTheOther) _stage.Run(() => _stage.Cloud.ManuallyDeleteCloudSlot(2));
            _stage.UseDevice(lap);
            _stage.Sync();
            // The other computer comes with A1 and A3. Its A must turn into the chosen A1 and A2,
            // and its A3 lives on only in the copy, or not at all once that was deleted.
            string left = deletesTheOther ? "A1 A2" : "+1 +3 A1 A2";
            Assert.Equal((left, left), _stage.BothSides);
        }
    }

    [LinuxFact]
    public void A_choice_whose_other_copy_has_not_wholly_arrived_costs_no_other_computer_its_newest_save()
    {
        PlayOnTwoComputers("lap");
        _stage.Answer = TakeLocal;
        // Only the save itself is refused; its quest log has another ending and passes. The stage
        // allows no retries, so one refusal is enough to keep the save out of the cloud.
        _stage.Service.Faults = call =>
            call.Method == "PUT" && call.Path.EndsWith(NameOf("A3")) ? new Fault.Instead(new Answer(503)) : null;
        _stage.Sync();
        _stage.Service.Faults = null;
        Assert.Equal(("+1 +3 A1 A2", "+1 A1 A2"), _stage.BothSides);

        _stage.UseDevice("lap");
        _stage.Answer = PutOff;
        _stage.Sync();
        _stage.Sync();
        // The cloud has no A3 at this point, so this computer must hold on to its own through both
        // syncs, although the cloud's A now ends with A2.
        Assert.Equal("+1 A1 A3", _stage.OnDisk);
    }

    [LinuxFact]
    public void A_copy_that_has_only_gone_on_from_the_other_takes_its_place_without_a_question()
    {
        Save("A1");
        _stage.Sync();
        // A slot keeps two saves, so A1 and A2 are gone from the disk before the sync, and the
        // cloud follows.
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
        // Still one question in all: neither the glance nor the sync of the slot has asked again.
        // A4 stays here unsent while the choice is open.
        Assert.Equal((1, ("A3 A4", "A1 A2")), (_stage.Questions, _stage.BothSides));
        Assert.Equal("UI_CLOUD_DISPUTED", UITitlescreen.Instance.CloudState.Term);
        _stage.Await("Load Campaign");
        _stage.Click("Load Campaign", "Party A");
        UISaveSlot row = Stage.FindAll<UISaveSlot>().Single(slot => slot.IsRunning);
        Assert.StartsWith(OrvikLocalization.Format("UI_CLOUD_OTHER_COPY", ""), row.LabelOtherCopy.Text);
        _stage.Click("Back", "Quit");

        _stage.Title.Player.Click("AccountEntry");
        // Begins nothing itself, but answers what may be asked, still by putting it off, and waits
        // until the cloud is synced.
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
        // In the first case A4 reaches the copy in question and must end up beside A2 in the one
        // set aside. In the others the question is about B, while A2 arrives behind the unsent A3
        // and makes A differ as well.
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
            // This question needs a B that both computers have had: it is synced here, fetched by
            // the other computer and deleted there, before the first one returns.
            if (question == "Delete B here too?")
            {
                _stage.Sync();
                string desk = _stage.UseDevice($"lap of {_stage.Service.Accounts.All.Count}");
                _stage.Sync();
                _stage.Delete("B");
                _stage.UseDevice(desk);
            }
            Save("A3");
            // The stage runs this at the first question only, so a second question finds the cloud
            // at rest.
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
    public void A_question_that_comes_again_says_why()
    {
        Save("A1");
        _stage.Sync();
        _stage.PutInCloud("A2");
        Save("A3");
        List<bool> saysWhy = [];
        _stage.Meanwhile = () => _stage.PutInCloud("A4");
        // A4 is already in the cloud when this first runs, but the dialog was filled before that,
        // so only the second question gives the reason.
        _stage.Answer = question =>
        {
            saysWhy.Add(question.TextAdvice.Text == OrvikLocalization.Format("UI_CONFLICT_CHANGED", "Party A (2)"));
            return TakeLocal(question);
        };
        _stage.Sync();
        Assert.Equal([false, true], saysWhy);
    }

    [LinuxFact]
    public void Continue_opens_no_copy_that_was_chosen_elsewhere_before_it_has_said_so()
    {
        string news = OrvikLocalization.Format("UI_CLOUD_CHOSEN", "Party A", "Party A (2)");
        ShippedHub.Create();
        PlayOnTwoComputers("lap");
        // Marks the save that will be chosen, before it is sent, so that the other computer can
        // tell by the missing box whether this very save opens.
        AskForMissingBox(1, "A2");
        _stage.Answer = TakeLocal;
        _stage.Sync();
        Assert.False(_stage.Title.Player.Sees(news));

        _stage.UseDevice("lap");
        UITitlescreen.Instance.RefreshCampaigns();
        OpacityGroup missingBox = TitlesceneController.Instance.CampaignLoad.CanvasMissingProducts;
        _stage.Await("Party A");
        // The first press fetches the choice and stops at the news; only the press after
        // "Understood" may open the campaign.
        _stage.Click("Continue", news);
        Assert.Equal(("+1 +3 A1 A2", false), (_stage.OnDisk, missingBox.Object.IsSwitchedOn));
        _stage.Click("Understood", "Quit");
        _stage.Title.Player.Click("Continue");
        _stage.Await(() => missingBox.Object.IsSwitchedOn);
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
        // Nobody was asked, so neither side may change: A3 isn't sent, and clearing the slots must
        // not remove it.
        Assert.Equal(("A1 A3", "A1 A2"), _stage.BothSides);

        _stage.Answer = TakeCloud;
        _stage.Sync();
        Assert.Equal((1, ("+1 +3 A1 A2", "+1 +3 A1 A2")), (_stage.Questions, _stage.BothSides));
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

        // The first computer still has only 01 and has not heard of 03. Its 04 brings a second
        // choice, and the copy from that one must not be called "(2)" again.
        _stage.UseDevice(desk);
        Save("04");
        _stage.Sync();
        Assert.Equal("Party 0, Party 0 (2), Party 0 (3)", Parties);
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
        // Made last but with the earlier minute, so taking the local copy here means taking the
        // older one. The cloud and the other computer hold A1 and A3.
        Save("A2");
    }
}
