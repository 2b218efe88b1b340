/*
 * Checks how far a deletion reaches: it should follow the player to other computers but spare
 * progress made elsewhere. One stage plays all the computers, as UseDevice switches the local side
 * and returns the name of the one that was left, while the account and its cloud stay the same. A
 * save is written as the letter of its campaign and a number that is higher for later progress,
 * and BothSides gives the disk first and the cloud second. The account keeps a DeletedGUIDs
 * record, and the tests vary whether the cloud hears of a deletion and who has played on.
 */
using Rendmark.Game.Tests.UI;
using Rendmark.StandIn;
using static Rendmark.Game.Tests.Cloud.CloudStage;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>Campaigns that were deleted, on this computer or another.</summary>
public sealed class CloudDeletionTests : IDisposable
{
    private readonly CloudStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void A_deleted_campaign_that_comes_back_is_not_deleted_again_with_its_new_progress()
    {
        Save("A1");
        _stage.Sync();
        string first = _stage.UseDevice("second");
        _stage.Sync();
        _stage.Delete("A");
        _stage.UseDevice(first);
        // Has to be set before the sync that asks. With this answer A1 stays on disk although its
        // deletion is known, and the cloud stays empty.
        _stage.AnswerAtHome = "Keep it here";
        _stage.Sync();
        Assert.Equal(("A1", ""), _stage.BothSides);
        _stage.Await("Load Campaign");
        _stage.Click("Load Campaign", "Is it yours?");
        _stage.Run(() => _stage.Title.Player.Click("Is it yours?"));
        // Claiming the campaign has to strike it from the record. If A were still noted there, a
        // later sync could delete it together with the new save A2.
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
        // A2 is not synced, so the second computer deletes A knowing only A1. B has nothing new
        // here and goes, while A comes back whole as A1 A2.
        Save("A2");
        string first = _stage.UseDevice("second");
        _stage.Sync();
        _stage.Delete("A");
        _stage.Delete("B");
        _stage.UseDevice(first);
        _stage.Sync();
        // The second sync shows that the result is stable and that the campaign just kept is not
        // deleted one sync later.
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
        _stage.Engine.StepUntil(() => _stage.Title.Player.Sees(OrvikLocalization.Format("UI_CLOUD_KEPT", "Party A")));
        // The computer that deleted the campaign hears the other half of the story: what it
        // removed has come back.
        _stage.UseDevice("lap");
        _stage.Sync();
        _stage.Engine.StepUntil(() => _stage.Title.Player.Sees(OrvikLocalization.Format("UI_CLOUD_CAME_BACK", "Party A")));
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
            // The two ways differ in what the program knows, but both must leave the slot gone
            // here and the cloud as it was.
            if (isNoticed) TitlesceneController.Instance.CampaignLoad.DeleteLocalSlot(SlotOf(campaign), isInCloud: true);
            else _stage.Delete(campaign);
            _stage.Service.Faults = null;
        }
        Assert.Equal(("C1", "A1 B1 C1"), _stage.BothSides);
        _stage.UseDevice("lap");
        // Only B gets new progress. At the next sync of the desk the deletion of A is made good in
        // the cloud, while that of B gives way and B returns as B1 B2.
        Save("B2");
        _stage.Sync();

        _stage.UseDevice(desk);
        _stage.Sync();
        Assert.Equal(("B1 B2 C1", "B1 B2 C1"), _stage.BothSides);
        _stage.UseDevice("lap");
        // A1 still lies on this computer. Its sync has to take over the deletion and not send A1
        // up again.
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
        // The same save on the second computer stands for a copied file. Once it has gone up from
        // here, the deletion at the desk must not undo it.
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
        // Only the request for the record fails. The save itself leaves the cloud, so the deletion
        // is done there but not noted.
        _stage.Service.Faults = call => call.Path.EndsWith("DeletedGUIDs") ? new Fault.Instead(new Answer(503)) : null;
        _stage.Delete("B");
        _stage.Service.Faults = null;
        Assert.Equal(("A1", "A1"), _stage.BothSides);
        Save("B1");
        _stage.Sync();
        // A deletion still remembered for this account would come into force at the new sign-in
        // and take the restored B1 with it.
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
        // Puts C into the record directly, as another computer would. Deleting B has to add to
        // what stands there now, since writing a list remembered from the last sync would lose C.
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
        // Lets a glance run into the 503 first, so that the outage is met before the deletion.
        _stage.Run(() => _stage.Cloud.Start(_stage.Cloud.GlanceRoutine()));
        _stage.Delete("A");
        Assert.Equal(("B1", "UI_CLOUD_DELETES_LATER"), (_stage.OnDisk, UITitlescreen.Instance.CloudState.Term));
        // Gives both panels time to show: the news has to come, the report of a failure must not.
        _stage.Engine.Step(300);
        Assert.True(_stage.Title.Player.Sees(OrvikLocalization.Format("UI_CLOUD_DELETED_HERE", "Party A")));
        Assert.False(UITitlescreen.Instance.PanelZorvConnectSyncFailed.IsVisible);
        _stage.Service.Faults = null;
        _stage.Sync();
        // The waiting deletion is carried out by the first sync that gets through, which leaves B1
        // alone in the cloud.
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
        // Stands for progress from another computer of the first account. B has gone on and will
        // return, A has not and stays deleted.
        _stage.PutInCloud("B2");

        // PutInCloud and the sign-in act for the account that is set here, so from now on they
        // concern the second one.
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
        // Only the owner's own sync settles his two deletions: A leaves his cloud, and B comes
        // back with both saves.
        Assert.Equal(("B1 B2 C1", "B1 B2 C1"), _stage.BothSides);
        // The panel may tell of more than that.
        _stage.Engine.StepUntil(() => UITitlescreen.Instance.PanelCloudNews is { IsVisible: true } panel
            && panel.Text.Text.Contains(OrvikLocalization.Format("UI_CLOUD_CAME_BACK", "Party B")));
    }
}
