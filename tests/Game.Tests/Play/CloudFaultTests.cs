using Rendmark.Game.Tests.Cloud;
using Rendmark.StandIn;
using static Rendmark.Game.Tests.Cloud.CloudStage;

namespace Rendmark.Game.Tests.Play;

/// <summary>
/// Lets each request of a run fail, hang or break off in turn, on the real client and store. Then the player signs out,
/// which deletes what counts as synced. No campaign may be lost, and the next sync has to put things right.
/// </summary>
public sealed class CloudFaultTests
{
    private static readonly string[] Faults = ["fails", "hangs", "breaks off"];

    private int _requestsSeen;
    private int _faultyRequest;

    private bool HasStruck => _requestsSeen >= _faultyRequest;

    [LinuxFact]
    public void A_full_sync() => TryEveryFault(leastRequests: 15,
        prepare: stage =>
        {
            // A is only here, B only in the cloud, C newer there, D different on both sides, and E was deleted elsewhere. H was begun
            // without an account.
            Save("C1 E1");
            stage.Sync();
            string here = stage.UseDevice($"elsewhere {stage.Service.Accounts.All.Count}");
            stage.Sync();
            stage.Delete("E");
            stage.UseDevice(here);
            Save("A1 D2 H1");
            SlotOwner.Release(SaveLoadController.GetSaveDirectory(SlotOf("H")));
            stage.PutInCloud("B1 C2 D1");
            (stage.Answer, stage.AnswerAtHome) = (TakeLocal, "Yes, it is mine");
        },
        run: stage => stage.Sync(),
        mustLast: "A1 B1 C2 D2 D1/+1 H1",
        mustStay: "H1");

    [LinuxFact]
    public void The_sync_after_a_save() => TryEveryFault(leastRequests: 4,
        prepare: stage =>
        {
            Save("A1 A2");
            stage.Sync();
            Save("A3");
        },
        run: stage => stage.SyncSlot("A"),
        mustLast: "A2 A3");

    [LinuxFact]
    public void A_deletion() => TryEveryFault(leastRequests: 3,
        prepare: stage =>
        {
            Save("A1 B1");
            stage.Sync();
        },
        run: stage =>
        {
            stage.Delete("B");
            Assert.Equal("A1", stage.OnDisk);
        },
        mustLast: "A1",
        mustGo: "B1");

    /// <summary>It waits for the sync of the last save, and then looks at the cloud once more.</summary>
    [LinuxFact]
    public void A_sign_out() => TryEveryFault(leastRequests: 5,
        prepare: stage =>
        {
            Save("A1 A2 B1");
            stage.Sync();
            Save("A3");
        },
        run: stage =>
        {
            stage.Cloud.Start(stage.Cloud.CoroutineSyncCloudSlot(SlotOf("A"), "A"));
            stage.SignOut();
        },
        mustLast: "A2 A3 B1");

    private void TryEveryFault(int leastRequests, Action<CloudStage> prepare, Action<CloudStage> run, string mustLast,
        string mustGo = "none", string mustStay = "")
    {
        using var stage = new CloudStage();
        foreach (string fault in Faults)
        {
            int request = 0;
            while (Try(stage, fault, ++request, prepare, run))
            {
                Check(stage, $"When request {request} {fault}", mustLast.Split(' '), mustStay);
                Assert.DoesNotContain(mustGo, stage.OnDisk);
            }
            Assert.True(request > leastRequests, $"The run has only {request - 1} requests.");
        }
    }

    /// <summary>False when the run has fewer requests.</summary>
    private bool Try(CloudStage stage, string fault, int request, Action<CloudStage> prepare, Action<CloudStage> run)
    {
        stage.SignInAnew();
        prepare(stage);
        var release = new TaskCompletionSource();
        (_requestsSeen, _faultyRequest) = (0, request);
        stage.Service.Faults = call => !call.IsForStore || Interlocked.Increment(ref _requestsSeen) != request ? null : fault switch
        {
            "fails" => new Fault.Instead(new Answer(503)),
            "hangs" => new Fault.Hang(release.Task),
            _ => new Fault.BreakOff(),
        };
        stage.IsStalled = () => fault == "hangs" && HasStruck;
        run(stage);
        release.SetResult();
        stage.Engine.StepUntil(() => stage.Service.IsIdle);
        (stage.Service.Faults, stage.IsStalled) = (null, null);
        return HasStruck;
    }

    private static void Check(CloudStage stage, string when, string[] mustLast, string mustStay)
    {
        stage.Run(() => stage.Cloud.Start(stage.Cloud.ClearLocalSyncedSlots()));
        Assert.Contains(mustStay, stage.OnDisk);
        string state = $"{stage.OnDisk} | {stage.InCloud}";
        Assert.True(HasAll(state) && !stage.OnDisk.Contains('?'), $"{when}, there is left: {state}");
        Assert.True(UITitlescreen.Instance.LoadCampaignButton.Interactable, $"{when}, the title stays locked.");

        if (!CloudSaveController.CanSyncFiles) stage.SignIn();
        stage.Sync();
        (string onDisk, string inCloud) = (stage.OnDisk, stage.InCloud);
        Assert.True(onDisk == inCloud && HasAll(onDisk), $"{when}, the next sync leaves: {onDisk} | {inCloud}");
        Assert.All(SaveLoadController.GetExistingIndexes(ignoreDebug: true), slot => Assert.True(stage.Cloud.IsSlotSynced(slot), when));

        bool HasAll(string saves) => mustLast.All(save => save.Split('/').Any(saves.Split(' ').Contains));
    }
}
