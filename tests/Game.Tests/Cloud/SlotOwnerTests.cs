/*
 * Lets two accounts take turns on one computer and checks whose campaigns stay, wait, go up or are
 * deleted. Saves are written as a campaign's letter and a number, so "A1 B2" is save 1 of A and
 * save 2 of B, and "+1" is save 1 of a copy set aside. `BothSides` gives the disk first and then
 * the cloud of the stage's current account. The usual path is to save, sync, leave something
 * unsent, sign out, let the ferryman in and then let the owner return. `Answer` settles a split
 * between disk and cloud, `AnswerAtHome` the questions about campaigns on this computer.
 */
using Rendmark.StandIn;
using ZorvathNet.Foundation;
using static Rendmark.Game.Tests.Cloud.CloudStage;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>Two accounts on one computer: what the first leaves behind waits for it, whatever the second does.</summary>
public sealed class SlotOwnerTests : IDisposable
{
    private readonly CloudStage _stage = new();
    /// <summary>
    /// Kept apart from `_stage.Account`, which changes with whoever signs in.
    /// </summary>
    private readonly Account _owner;
    private readonly Account _ferryman;

    public SlotOwnerTests()
    {
        _owner = _stage.Account;
        _ferryman = _stage.Service.Accounts.Add(null, "ferryman@example.org", Password);
    }

    public void Dispose() => _stage.Dispose();

    [LinuxTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_campaign_left_behind_at_a_sign_out_waits_for_its_owner(bool isFromEarlierVersion)
    {
        // Leaves two things open at the sign-out: A has split, with save 3 on the disk and save 2
        // in the cloud, and its question is put off; B has a save made after the last sync.
        Save("A1 B1");
        _stage.Sync();
        Save("A3 B2");
        _stage.PutInCloud("A2");
        _stage.Answer = PutOff;
        _stage.Sync();
        Save("B3");
        _stage.SignOut();
        string[] notes = Directory.GetFiles(SaveLoadController.GetSaveDirectoryParent(), "owner.txt", SearchOption.AllDirectories);
        // Without the notes the folders look as an earlier version left them. They must wait just
        // the same, only with another text on their row.
        if (isFromEarlierVersion) Array.ForEach(notes, File.Delete);

        _stage.SignInAs(_ferryman);
        _stage.Sync();
        // What lies on the disk belongs to the owner, so there is nothing here that the ferryman
        // could continue.
        Assert.False(UITitlescreen.Instance.ContinueEntry.ButtonContinue.IsRunning);
        Save("C1");
        _stage.Sync();
        // The disk holds the campaigns of both, but only C went up to the ferryman's cloud.
        Assert.Equal(("A1 A3 B2 B3 C1", "C1"), _stage.BothSides);
        Assert.Equal("UI_CLOUD_ALL", UITitlescreen.Instance.CloudState.Term);
        _stage.Await("Party C");
        _stage.Click("Load Campaign", "Party B");
        UISaveSlot row = Stage.FindAll<UISaveSlot>().Single(slot => slot.IsRunning && slot.LabelPartyName.Text == "Party B");
        string wait = isFromEarlierVersion ? "UI_CLOUD_OF_OTHER" : "UI_CLOUD_OF_OWNER";
        Assert.Equal(OrvikLocalization.Format(wait, _owner.Login), row.LabelOtherCopy.Text);
        _stage.Title.Player.Click(row.ButtonSelect.Object);
        _stage.Click("Play", "Its owner isn’t signed in");
        _stage.Click("Back", "Play");
        LoadCampaignController list = TitlesceneController.Instance.CampaignLoad;
        list.ShowDeleteSlotWarning();
        // The ferryman can delete the owner's copy only on this computer, and the warning has to
        // say so.
        Assert.EndsWith(EndOf("UI_DELETE_SLOT_HERE"), list.TextDeleteWarning.Text);
        list.OnDeleteSlotCancel();
        _stage.Click("Back", "Quit");
        _stage.SignOut();
        // C left with the ferryman, while the owner's saves lie as before.
        Assert.Equal("A1 A3 B2 B3", _stage.OnDisk);

        _stage.SignInAs(_owner);
        _stage.Answer = TakeLocal;
        _stage.Sync();
        // The owner keeps the local A with saves 1 and 3, so the cloud's saves 1 and 2 are set
        // aside as "+1 +2". B3, which waited on the disk, has gone up.
        Assert.Equal(("+1 +2 A1 A3 B2 B3", "+1 +2 A1 A3 B2 B3"), _stage.BothSides);
    }

    [LinuxTheory]
    [InlineData(false, "+1 +3 A1 A2")]
    [InlineData(true, "+1 +2 A1 A3")]
    public void A_copy_set_aside_that_did_not_go_up_waits_too(bool keepsLocal, string left)
    {
        Save("A1");
        _stage.Sync();
        Save("A3");
        _stage.PutInCloud("A2");
        // The disk has A1 and A3, the cloud A1 and A2. Taking the cloud sets 1 and 3 aside, taking
        // the local copy sets 1 and 2 aside.
        _stage.Answer = keepsLocal ? TakeLocal : TakeCloud;
        // Only uploads fail. The cloud's copy can still be fetched, so the choice is carried out
        // on the disk but its result can't go up.
        _stage.Service.Faults = call => call.Method == "PUT" ? new Fault.Instead(new Answer(503)) : null;
        _stage.Sync();
        _stage.Service.Faults = null;
        _stage.SignOut();
        VisitAsFerryman();
        Assert.Equal(left, _stage.OnDisk);

        _stage.SignInAs(_owner);
        _stage.Sync();
        Assert.Equal((left, left), _stage.BothSides);
    }

    [LinuxFact]
    public void An_owner_who_has_gone_on_elsewhere_meanwhile_is_asked()
    {
        Save("A1");
        _stage.Sync();
        Save("A2 B1");
        // Sends B alone, so A2 stays behind unsent while the owner plays on from A1 elsewhere.
        _stage.SyncSlot("B");
        _stage.SignOut();
        VisitAsFerryman();
        // `UseDevice` returns the computer that was in use, which is how the test finds its way
        // back.
        string desk = _stage.UseDevice("lap");
        _stage.SignInAs(_owner);
        _stage.Sync();
        Save("A3");
        _stage.Sync();
        _stage.SignOut();

        _stage.UseDevice(desk);
        _stage.SignInAs(_owner);
        _stage.Answer = TakeCloud;
        _stage.Sync();
        // A had saves 1 and 2 here and 1 and 3 in the cloud. With the cloud's taken, the local
        // ones are set aside; B was the same on both sides and stays as it is.
        Assert.Equal(("+1 +2 A1 A3 B1", "+1 +2 A1 A3 B1"), _stage.BothSides);
    }

    [LinuxFact]
    public void Two_accounts_with_the_same_campaign_keep_a_copy_each()
    {
        Save("A1");
        _stage.Sync();
        Save("A3");
        _stage.SignOut();
        _stage.SignInAs(_ferryman);
        _stage.PutInCloud("A1 A2");
        _stage.Sync();
        // The disk now has the owner's A1 and A3 beside the ferryman's A1 and A2, and the text
        // names the common save once.
        Assert.Equal(("A1 A2 A3", "A1 A2"), _stage.BothSides);
        _stage.SignOut();
        Assert.Equal("A1 A3", _stage.OnDisk);

        // Deleted before the cloud has answered, it is not the ferryman's own copy that goes.
        _stage.SignInAs(_ferryman);
        // At this moment only the owner's copy lies on the disk, as the ferryman's left with him.
        // So the deletion must not reach his cloud, although it is told that the campaign is
        // there.
        TitlesceneController.Instance.CampaignLoad.DeleteLocalSlot(SlotOf("A"), isInCloud: true);
        _stage.Sync();
        Assert.Equal(("A1 A2", "A1 A2"), _stage.BothSides);
    }

    [LinuxFact]
    public void A_save_made_after_another_account_has_come_in_does_not_follow_it()
    {
        Save("A1");
        _stage.Sync();
        // Not from the title, which would forget what the first cloud holds.
        CoreApplication.Instance.OAuthGate.LogOut();
        CoreApplication.Instance.DisposeAWS();
        _stage.SignInAs(_ferryman);
        Save("A2");
        _stage.SyncSlot("A");
        // A2 was saved with the ferryman signed in, but into a campaign of the owner's. It stays
        // on the disk and out of the ferryman's cloud.
        Assert.Equal(("A1 A2", ""), _stage.BothSides);
    }

    [LinuxTheory]
    [InlineData(true, "UI_DELETE_SLOT_EVERYWHERE", "")]
    [InlineData(false, "UI_DELETE_SLOT_HERE", "A1")]
    public void A_deletion_goes_as_far_as_its_warning_says(bool isOwner, string warning, string left)
    {
        Save("A1");
        _stage.Sync();
        // Unsent, so the campaign has a reason to stay on the disk after the sign-out. The cloud
        // has only A1.
        Save("A2");
        _stage.SignOut();
        _stage.SignInAs(isOwner ? _owner : _ferryman);
        _stage.Sync();
        _stage.Await("Load Campaign");
        _stage.Click("Load Campaign", "Party A");
        _stage.Click("Party A", "Play");
        LoadCampaignController list = TitlesceneController.Instance.CampaignLoad;
        list.ShowDeleteSlotWarning();
        Assert.EndsWith(EndOf(warning), list.TextDeleteWarning.Text);
        _stage.Run(list.OnDeleteSlotProceed);
        // The cloud is read for the stage's account, and it is the owner's that matters, also when
        // the ferryman did the deleting.
        _stage.Account = _owner;
        Assert.Equal(("", left), _stage.BothSides);
    }

    [LinuxTheory]
    [InlineData("")]
    [InlineData("/user/me")]
    public void Who_deletes_what_waits_for_another_account_deletes_it_only_here(string lostRequest)
    {
        Save("A1");
        _stage.Sync();
        Save("A2");
        _stage.SignOut();
        // Without their details nobody knows yet who has signed in.
        _stage.Service.Faults = call => lostRequest != "" && call.Path.EndsWith(lostRequest) ? new Fault.Instead(new Answer(503)) : null;
        // Signs in by hand, because the case without details can't wait for a complete sign-in.
        _stage.Account = _ferryman;
        CoreApplication.Instance.OAuthGate.GetPrivateAccessToken(silentFailure: false, null);
        // Syncing is awaited only where the details arrive. Without them, being signed in with no
        // call under way is as far as it gets.
        _stage.Engine.StepUntil(() => CloudSaveController.IsSignedIn && _stage.Service.IsIdle
            && (lostRequest != "" || CloudSaveController.CanSyncFiles));
        TitlesceneController.Instance.CampaignLoad.DeleteLocalSlot(SlotOf("A"), isInCloud: true);
        _stage.Service.Faults = null;

        // The service takes the sign-in back, so there is no sign-out.
        CoreApplication.Instance.OAuthGate.LogOut();
        CoreApplication.Instance.DisposeAWS();
        _stage.SignInAs(_owner);
        _stage.Sync();
        // A1 comes back from the owner's cloud, which the deletion left alone. A2 was never sent
        // and is gone with the local copy.
        Assert.Equal(("A1", "A1"), _stage.BothSides);
    }

    [LinuxFact]
    public void A_campaign_is_its_players_also_if_the_cloud_was_away_at_its_first_save()
    {
        Save("A1");
        // Takes the owner's mark off again, so the campaign looks as if the cloud had been away
        // when it was first saved.
        SlotOwner.Release(SaveLoadController.GetSaveDirectory(SlotOf("A")));
        CoreApplication.Instance.DisposeAWS();
        _stage.Service.Faults = _ => new Fault.BreakOff();
        _stage.IsStalled = () => true;
        _stage.SyncSlot("A");
        (_stage.Service.Faults, _stage.IsStalled) = (null, null);
        // Made with the service back but not sent, so it has to wait on the disk under the owner's
        // name through the ferryman's visit.
        Save("A2");
        _stage.SignOut();
        VisitAsFerryman();
        _stage.SignInAs(_owner);
        _stage.Sync();
        Assert.Equal(("A1 A2", "A1 A2"), _stage.BothSides);
    }

    [LinuxFact]
    public void What_was_begun_without_an_account_goes_only_where_its_players_say_and_never_leaves_the_computer()
    {
        _stage.SignOut();
        Save("A1 B1");
        _stage.SignInAs(_ferryman);
        // A guest who plays it has not taken it.
        Save("A2");
        // Playing and syncing one campaign must neither claim it nor bring up the question.
        _stage.SyncSlot("A");
        _stage.AnswerAtHome = "No, leave it here";
        _stage.Sync();
        _stage.AnswerAtHome = null;
        _stage.Sync();
        // One question each for A and B. The refusal holds, so the second sync adds none.
        Assert.Equal((2, ("A1 A2 B1", "")), (_stage.Questions, _stage.BothSides));
        _stage.SignOut();

        _stage.SignInAs(_owner);
        _stage.AnswerAtHome = "Yes, it is mine";
        _stage.Sync();
        _stage.AnswerAtHome = null;
        Assert.Equal(("A1 A2 B1", "A1 A2 B1"), _stage.BothSides);
        // Neither a copy that has gone on elsewhere nor one that was set aside takes the place of what stays.
        Save("B3");
        // A only gains save 3 from the cloud. B splits, with 1 and 3 here and 1 and 2 there, and
        // since the cloud's is taken "+1 +3" is set aside.
        _stage.PutInCloud("A3 B2");
        _stage.Answer = TakeCloud;
        _stage.Sync();
        _stage.SignOut();
        // Read after the sign-out: campaigns begun on this computer stay on its disk, although the
        // account now has them too.
        Assert.Equal(("+1 +3 A1 A2 A3 B1 B2", "+1 +3 A1 A2 A3 B1 B2"), _stage.BothSides);
        _stage.Await("Load Campaign");
        _stage.Click("Load Campaign", OrvikLocalization.Format("UI_CLOUD_HAS_OWNERS", _owner.Login));
        _stage.Click("Back", "Quit");
        VisitAsFerryman();
        Assert.Equal("+1 +3 A1 A2 A3 B1 B2", _stage.OnDisk);
    }

    /// <summary>
    /// `isAtHome` begins the campaigns without an account and lets the owner claim them, with B
    /// along to show that others are left alone. Otherwise A belongs to the account from the start
    /// and this is its last copy. `left` and `inCloud` are what remains on each side, and
    /// `failsHalfway` breaks the first attempt to carry out the answer.
    /// </summary>
    [LinuxTheory]
    [InlineData(true, "Keep it here", "A1 B1", "B1")]
    [InlineData(true, "Keep it here", "A1 B1", "B1", true)]
    [InlineData(true, "Delete it", "B1", "B1")]
    [InlineData(false, "Keep it here", "A1", "")]
    [InlineData(false, "Keep it here", "A1", "", true)]
    [InlineData(false, "Delete it", "", "")]
    public void A_deletion_elsewhere_asks_about_what_was_begun_without_an_account_and_about_last_copies(
        bool isAtHome, string answer, string left, string inCloud, bool failsHalfway = false)
    {
        if (isAtHome) _stage.SignOut();
        Save(isAtHome ? "A1 B1" : "A1");
        if (isAtHome) _stage.SignInAs(_owner);
        _stage.AnswerAtHome = "Yes, it is mine";
        _stage.Sync();
        string desk = _stage.UseDevice("lap");
        _stage.Sync();
        _stage.Delete("A");

        _stage.UseDevice(desk);
        _stage.AnswerAtHome = null;
        // A glance must not decide anything: A stays on the disk although it is gone from the
        // cloud, and the title only shows that a question waits.
        _stage.Run(() => _stage.Cloud.Start(_stage.Cloud.GlanceRoutine()));
        Assert.Equal((isAtHome ? "A1 B1" : "A1", inCloud), _stage.BothSides);
        Assert.Equal("UI_CLOUD_QUESTION", UITitlescreen.Instance.CloudState.Term);
        _stage.AnswerAtHome = answer;
        if (failsHalfway) Files.Changing += RefuseAgreement;
        _stage.Sync();
        // Taking off a handler that was not added does nothing, so this needs no condition.
        Files.Changing -= RefuseAgreement;
        _stage.AnswerAtHome = null;
        // Runs with no answer at hand. After a failure halfway, it has to reach the same end from
        // what the first attempt left.
        _stage.Sync();
        Assert.Equal((left, inCloud), _stage.BothSides);
        Assert.NotEqual("UI_CLOUD_QUESTION", UITitlescreen.Instance.CloudState.Term);
        // Kept, it can be claimed again.
        Assert.Equal(left.Contains('A'), SlotHome.IsUnclaimed(SaveLoadController.GetSaveDirectory(1)));

        // Fails only for the file `cloud.txt`; other changes to the disk go through, which is what
        // leaves the work half done.
        static void RefuseAgreement(string path)
        {
            if (path.EndsWith("cloud.txt")) throw new IOException("The disk is gone.");
        }
    }

    [LinuxFact]
    public void A_last_copy_is_asked_about_also_when_another_campaign_has_gone_up_since()
    {
        Save("A1");
        _stage.Sync();
        string desk = _stage.UseDevice("lap");
        _stage.Sync();
        _stage.Delete("A");

        _stage.UseDevice(desk);
        // New on this computer and not yet sent. The glance sends it up, and that must not make
        // the missing A look settled.
        Save("B1");
        _stage.Run(() => _stage.Cloud.Start(_stage.Cloud.GlanceRoutine()));
        Assert.Equal(("A1 B1", "B1"), _stage.BothSides);
        _stage.AnswerAtHome = "Keep it here";
        _stage.Sync();
        Assert.Equal(("A1 B1", "B1"), _stage.BothSides);
    }

    /// <summary>
    /// Expects nobody to be signed in and leaves it so. Checks that nothing of the owner's reaches
    /// the ferryman's cloud; what is left on the disk is for the caller to check.
    /// </summary>
    private void VisitAsFerryman()
    {
        _stage.SignInAs(_ferryman);
        _stage.Sync();
        Assert.Equal("", _stage.InCloud);
        _stage.SignOut();
    }
}
