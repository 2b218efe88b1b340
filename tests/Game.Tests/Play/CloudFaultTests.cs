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

    [LinuxFact]
    public void A_full_sync() => TryEveryFault(leastRequests: 15,
        prepare: stage =>
        {
            // A is only here, B only in the cloud, C newer there, D newer here, and E was deleted elsewhere.
            Save("C1");
            stage.Sync();
            Save("A1 D2 E1");
            stage.PutInCloud("B1 C2 D1");
            SwiftStore.Shared.Write(stage.Account, "DeletedGUIDs", """{"GUIDs": ["E"]}""");
            stage.KeepsLocal = true;
        },
        run: stage => stage.Sync(),
        mustLast: "A1 B1 C2 D2");

    [LinuxFact]
    public void The_sync_after_a_save() => TryEveryFault(leastRequests: 4,
        prepare: stage =>
        {
            Save("A1 A2");
            stage.Sync();
            Save("A3");
            stage.KeepsLocal = true;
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
        mustLast: "A1");

    private static void TryEveryFault(int leastRequests, Action<CloudStage> prepare, Action<CloudStage> run, string mustLast)
    {
        using var stage = new CloudStage();
        foreach (string fault in Faults)
        {
            int request = 0;
            while (Try(stage, fault, ++request, prepare, run)) Check(stage, $"When request {request} {fault}", mustLast.Split(' '));
            Assert.True(request > leastRequests, $"The run has only {request - 1} requests.");
        }
    }

    /// <summary>False when the run has fewer requests.</summary>
    private static bool Try(CloudStage stage, string fault, int request, Action<CloudStage> prepare, Action<CloudStage> run)
    {
        stage.SignInAnew();
        prepare(stage);
        var release = new TaskCompletionSource();
        int seen = 0;
        stage.Service.Faults = call => !call.IsForStore || ++seen != request ? null : fault switch
        {
            "fails" => new Fault.Instead(new Answer(503)),
            "hangs" => new Fault.Hang(release.Task),
            _ => new Fault.BreakOff(),
        };
        stage.IsStalled = () => fault == "hangs" && seen >= request;
        run(stage);
        release.SetResult();
        stage.Engine.StepUntil(() => stage.Service.IsIdle);
        (stage.Service.Faults, stage.IsStalled) = (null, null);
        return seen >= request;
    }

    private static void Check(CloudStage stage, string when, string[] mustLast)
    {
        stage.Cloud.ClearLocalSyncedSlots();
        string state = $"{stage.OnDisk} | {stage.InCloud}";
        Assert.True(mustLast.All(state.Split(' ').Contains) && !stage.OnDisk.Contains('?'), $"{when}, there is left: {state}");
        Assert.True(UITitlescreen.Instance.LoadCampaignButton.Interactable, $"{when}, the title stays locked.");

        stage.Sync();
        (string onDisk, string inCloud) = (stage.OnDisk, stage.InCloud);
        Assert.True(onDisk == inCloud && mustLast.All(onDisk.Split(' ').Contains), $"{when}, the next sync leaves: {onDisk} | {inCloud}");
        Assert.All(SaveLoadController.GetExistingIndexes(ignoreDebug: true), slot => Assert.True(stage.Cloud.IsSlotSynced(slot), when));
    }
}
