/*
 * Watches how announced trouble becomes a notice and how the notice ends. `WatchStatusPage` makes
 * the service answer each call with one given page, and the tests then change `Faults` to change
 * the news under a monitor that already exists. They step the engine until the notice or the data
 * is there, because the answers come later.
 */
using Rendmark.StandIn;
using ZorvathNet.Network;
using ZorvathNet.UserInterface;

namespace Rendmark.Game.Tests.Cloud;

/// <summary>The notices of trouble that the service has announced.</summary>
public sealed class StatusPageTests : IDisposable
{
    private readonly CloudStage _stage = new(signsIn: false);

    public void Dispose() => _stage.Dispose();

    [LinuxFact]
    public void Trouble_on_the_status_page_shows_until_the_page_is_gone()
    {
        InfrastructureStatusMonitor monitor = WatchStatusPage(AccountPictures.Trouble);
        monitor.CheckInfrastructureStatus(forceDisplay: false);
        _stage.Engine.StepUntil(() => ToasterController.AllToasters.Count == 1);
        Assert.Equal((1, 1), (monitor.Components.Count, monitor.Incidents.Count));
        // The date is null if it could not be read, and then the comparison fails too.
        Assert.Equal(2026, monitor.Incidents[0].Updates.Single().UpdatedAt?.Year);
        // The test calls the monitor no further: the notice must go once the page answers with an
        // error.
        _stage.Service.Faults = _ => new Fault.Instead(new Answer(500));
        _stage.Engine.StepUntil(() => Stage.Find<ToasterController>() == null);
    }

    [LinuxFact]
    public void A_watch_on_the_status_page_stays_silent_until_trouble_begins_and_ends_with_its_notice()
    {
        InfrastructureStatusMonitor monitor = WatchStatusPage("""{ "status": { "indicator": "none" } }""");
        monitor.StartMonitoringInfrastructureStatus();
        // Without this wait an empty list would only show that no answer had come yet.
        _stage.Engine.StepUntil(() => monitor.HasReceivedData);
        Assert.Empty(ToasterController.AllToasters);
        _stage.Service.Faults = _ => new Fault.Instead(new Answer(200, AccountPictures.Trouble));
        _stage.Engine.StepUntil(() => ToasterController.AllToasters.Count == 1);

        ToasterController.DismissAllToasters();
        _stage.Engine.StepUntil(() => Stage.Find<ToasterController>() == null);
        // Dismissing the notice must end the watch. Time then passes well beyond the interval of
        // 1, and one check is asked for by hand: exactly one more call means that none came from
        // the watch in between.
        int calls = _stage.Service.Calls.Count;
        Application.Step(3);
        bool hasRead = false;
        monitor.RunInfrastructureStatusCheck(() => hasRead = true);
        _stage.Engine.StepUntil(() => hasRead);
        Assert.Equal(calls + 1, _stage.Service.Calls.Count);
    }

    private InfrastructureStatusMonitor WatchStatusPage(string page)
    {
        // Set before the monitor exists, so that its first look already meets this page.
        _stage.Service.Faults = _ => new Fault.Instead(new Answer(200, page));
        var monitor = new InfrastructureStatusMonitor();
        monitor.Init(["saves"], interval: 1);
        return monitor;
    }
}
