/*
 * Follows saves between the disk, the cloud and a second computer through full syncs, syncs of a
 * single campaign, deletions and sign-outs. BothSides gives the disk first and the cloud second,
 * and A1 and A2 are two saves of campaign A, the second one later. Faults in the service, on the
 * disk or in the files are set up before the sync that is to meet them, and in several tests a
 * further sync without the fault shows that nothing was lost. Requests that hang on a
 * TaskCompletionSource hold a sync at a chosen point while the test changes something around it.
 */
using Rendmark.StandIn;
using ZorvathNet.Foundation;
using ZorvathNet.Network;
using static Rendmark.Game.Tests.Cloud.CloudStage;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>What reaches the cloud and what comes from it, also over a bad line, a full disk and damaged files.</summary>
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
        // The campaign already has A1 and A2, so A3 drives out A1. The sync of this one campaign
        // has to do the same in the cloud, which leaves A2 A3 on both sides.
        Save("A3");
        _stage.SyncSlot("A");
        Assert.Equal(("A2 A3 B1", "A2 A3 B1"), _stage.BothSides);

        _stage.UseDevice(first);
        _stage.Sync();
        Assert.Equal("A2 A3 B1", _stage.OnDisk);
        _stage.Delete("B");
        // This computer still holds B1, which it had synced and not played on since. The deletion
        // made on the first one therefore takes it away here too.
        _stage.UseDevice("second");
        _stage.Sync();
        Assert.Equal(("A2 A3", "A2 A3"), _stage.BothSides);

        _stage.SignOut();
        // The cloud holds all that was on disk, so signing out may empty the disk and leaves the
        // cloud as it is.
        Assert.Equal(("", "A2 A3"), _stage.BothSides);
        Assert.Empty(_stage.Engine.Errors);
    }

    [LinuxTheory]
    [InlineData("/user/me")]
    [InlineData("/cognito")]
    [InlineData("/credentials")]
    public void A_connection_that_the_sign_in_has_not_got_is_made_by_the_next_sync(string lostRequest)
    {
        // Never synced, so it stays on disk through the sign-out and is there for the sync at the
        // end.
        Save("A1");
        _stage.SignOut();
        bool wasLost = false;
        // The single equals sign is meant: it notes that the request has come and makes the
        // condition true. Other calls get null and are answered as usual.
        _stage.Service.Faults = call => call.Path.EndsWith(lostRequest) && (wasLost = true) ? new Fault.Instead(new Answer(503)) : null;
        CoreApplication.Instance.OAuthGate.GetPrivateAccessToken(silentFailure: false, null);
        _stage.Engine.StepUntil(() => wasLost && _stage.Service.IsIdle && CloudSaveController.HasInternetAndLoggedToZorvConnect);
        _stage.Engine.Step(5);
        // The player counts as signed in, yet the connection for files is missing. The test needs
        // this halfway state before the fault is lifted.
        Assert.False(CloudSaveController.CanSyncFiles);

        _stage.Service.Faults = null;
        // Nobody signs in again here, so the sync has to fetch the missing part itself.
        _stage.Sync();
        Assert.Equal("A1", _stage.InCloud);
    }

    [LinuxFact]
    public void The_list_of_campaigns_marks_those_that_are_in_the_cloud()
    {
        Save("A1");
        _stage.Sync();
        // The padding alone is as large as the limit, so the whole file exceeds it. B stays out of
        // the cloud and gets the other mark.
        Save("B1", padding: (int)DataConstants.MAX_SAVE_FILE_SIZE);
        _stage.Click("Load Campaign", "Party A");
        _stage.Await("Party B");
        Assert.Equal([("Party A", true, false), ("Party B", false, true)], Stage.FindAll<UISaveSlot>().Where(slot => slot.IsRunning)
            .Select(slot => (slot.LabelPartyName.Text, slot.ZorvConnectSynced.IsRunning, slot.ZorvConnectNotSynced.IsRunning)).Order());
    }

    [LinuxFact]
    public void Signing_out_keeps_what_the_cloud_lacks()
    {
        Save("A1 A2 B1 C1");
        _stage.Sync();
        // Too large to go up. The cloud keeps A1 and A2, while the disk has only A3 and A4.
        Save("A3 A4", padding: (int)DataConstants.MAX_SAVE_FILE_SIZE);
        _stage.SyncSlot("A");
        // Played while the network was away, and begun since the last full sync.
        Save("B2 D1");
        _stage.SignOut();
        // C is the only campaign that the cloud holds in full, so it alone leaves the disk. A3 and
        // A4 were too large, B2 is later than the cloud's B1, and D1 was never sent.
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
        // The save vanishes without a noted deletion, so its absence must not be taken for the
        // player's wish.
        if (service.StartsWith("loses")) _stage.LoseInCloud("A");
        if (service == "loses all") _stage.LoseInCloud("B");
        if (service == "does not answer") _stage.Service.Faults = _ => new Fault.BreakOff();
        if (service == "can't be reached") _stage.Service.Faults = _ => new Fault.Refuse();
        _stage.SignOut();
        // When only A is lost, the cloud can still show B1, so B1 leaves the disk and A1 stays. In
        // the other cases nothing is confirmed and both stay.
        Assert.Equal(left, _stage.OnDisk);
        Assert.False(CloudSaveController.IsSignedIn || CloudSaveController.IsAWSInitializedAndIdentified);
        // A missing save is still an answer and raises no alarm. The panel is for a service that
        // gave none.
        Assert.Equal(!service.StartsWith("loses"), UITitlescreen.Instance.PanelZorvConnectSyncFailed.IsVisible);

        _stage.Service.Faults = null;
        _stage.SignIn();
        _stage.Sync();
        Assert.Equal(("A1 B1", "A1 B1"), _stage.BothSides);
    }

    [LinuxFact]
    public void A_save_that_only_a_later_version_can_read_is_neither_deleted_nor_buried()
    {
        Save("A1");
        _stage.Sync();
        _stage.PutInCloud("A2 B1 C1");
        // These texts are complete JSON, though not in the form this version reads. The sync must
        // not treat them as damaged: they stay in the cloud and out of the slots.
        foreach (string save in new[] { "A2", "B1" })
            SwiftStore.Shared.Write(_stage.Account, $"{save[0]}/{NameOf(save)}", """{"AllPlayers": {"Count": 2}, "Timestamp": {}}""");
        _stage.Sync();
        Assert.Equal(("A1 C1", "A1 A2 B1 C1"), _stage.BothSides);
        Assert.True(UITitlescreen.Instance.PanelZorvConnectSyncFailed.IsVisible);
        Assert.Equal("UI_CLOUD_NEWER_SAVE", UITitlescreen.Instance.CloudState.Term);

        // A3 would normally go up. With an unreadable A2 in the cloud the campaign is held back
        // there, so that nothing is written over progress this version can't judge.
        Save("A3");
        _stage.SyncSlot("A");
        Assert.Equal("A1 A2 B1 C1", _stage.InCloud);
    }

    [LinuxFact]
    public void Only_what_is_damaged_in_the_cloud_itself_is_deleted_there()
    {
        _stage.PutInCloud("A1 A2 B1");
        // Cut short in the store itself, so another download would bring the same broken text.
        // This is the one save that may be deleted there.
        SwiftStore.Shared.Write(_stage.Account, $"A/{NameOf("A2")}", "{ cut short");
        // With the backslash read as a separator, this name points to the folder above the slot.
        // Nothing may be written there.
        SwiftStore.Shared.Write(_stage.Account, $@"A/..\{NameOf("A3", ".qlog")}", "Leads out of the slot");
        SwiftStore.Shared.Write(_stage.Account, "DeletedGUIDs", "nonsense");
        // B1 is whole in the cloud and only the answer arrives broken. It must not reach the disk,
        // but it must not be deleted in the cloud either.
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
        // This is what remains when the program ends after the old slot was set aside and before
        // the new one took its place. The sync has to bring A1 back from there.
        Directory.Move(Path.Combine(slots, "1"), Path.Combine(slots, "replaced-1"));
        File.WriteAllText(Path.Combine(slots, "incoming"), "No folder can be made here");
        // The panel tells it once. After that the line beside the name is enough.
        foreach (bool isNews in new[] { true, false })
        {
            _stage.Sync();
            // A1 is back in its slot although A2 could not be fetched, and the failure has not
            // touched the cloud.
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
        _stage.SaveInTwoSlots("A1", "A5");
        _stage.Sync();
        // Both slots hold campaign A, so a deletion that went by the campaign alone would take A1
        // along. A1 has to remain on both sides, with no A5 mixed in.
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
        // Long enough for the first routine to give up waiting, although its request still hangs.
        // The second one may not wait at all and has to be over as soon as it is started.
        _stage.Engine.Step(130);
        Save("A3");
        Routine second = _stage.Cloud.Start(_stage.Cloud.CoroutineSyncCloudSlot(1, "A"));
        Assert.False(first.IsRunning || second.IsRunning);

        // Sets the hanging requests free and lets the work finish. Both saves have to arrive,
        // although neither routine waited for them.
        _stage.Run(release.SetResult);
        Assert.Equal(("A2 A3", "A2 A3"), _stage.BothSides);
    }

    [LinuxFact]
    public void A_save_that_is_driven_out_before_it_went_up_keeps_no_later_one_from_the_cloud()
    {
        Save("A1");
        _stage.Sync();
        var release = new TaskCompletionSource();
        string log = NameOf("A2", DataConstants.QLOG_FILE_EXT);
        // Holds back only the log of A2, so that its upload stops halfway.
        _stage.Service.Faults = call => call.Path.EndsWith(log) ? new Fault.Hang(release.Task) : null;
        Save("A2");
        _stage.Cloud.Start(_stage.Cloud.CoroutineSyncCloudSlot(1, "A"));
        _stage.Engine.StepUntil(() => _stage.Service.Calls.Any(call => call.Path.EndsWith(log)));
        // These two drive A2 from the disk while it is still going up. What is left of that upload
        // must not block A3 and A4.
        Save("A3 A4");
        _stage.Run(release.SetResult);
        _stage.SyncSlot("A");
        Assert.Equal(("A3 A4", "A3 A4"), _stage.BothSides);
    }

    [LinuxFact]
    public void A_sync_changes_no_slot_once_the_title_is_left()
    {
        _stage.PutInCloud("A1");
        var release = new TaskCompletionSource();
        _stage.Service.Faults = call => call.Path.EndsWith(".qlog") ? new Fault.Hang(release.Task) : null;
        _stage.Cloud.SyncLocalAndCloud();
        // The download has to be under way before the title is left, or the sync might end before
        // it has anything to put in place.
        _stage.Engine.StepUntil(() => _stage.Service.Calls.Any(call => call.Path.EndsWith(".qlog")));
        Stage.Replace("Quest", []);
        // Saved after the title has gone. When the held download of A1 goes on, the sync has to
        // end without putting it in a slot.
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
        // Only reading fails. If that were taken for an empty account, the game would write the
        // box back as not owned.
        _stage.Service.Faults = call => call.Method == "GET" ? new Fault.Instead(new Answer(503)) : null;
        RendmarkZorvConnectUserSettings.SyncUserSettings();
        _stage.Engine.StepUntil(() => _stage.Engine.Errors.Any(error => error.Contains("getting UserSettings")));

        _stage.Service.Faults = null;
        RendmarkZorvConnectUserSettings.SyncUserSettings();
        // The second condition waits until the game has written its own settings to the account,
        // so that the check of the calls below covers that write.
        _stage.Engine.StepUntil(() => UserCollectionManager.GetIsOwned(box) && kept.ContainsKey(PlayerPrefConstants.PREF_ENABLE_PROMO));
        Assert.NotNull(UserCollectionManager.GetCampaign(DataConstants.ACT_2_CAMPAIGN_ID, ownedOnly: true));
        Assert.DoesNotContain(_stage.Service.Calls, call => call.Text.Contains($"\"{box}\":\"False\""));
    }
}
