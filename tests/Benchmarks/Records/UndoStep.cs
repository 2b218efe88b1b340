/*
 * Times one step and the clearing after it against System.Text.Json writing the same campaign's
 * game to bytes. With a goal of 1 the step may take no longer than that.
 */
using System.Text.Json;

namespace Rendmark.Benchmarks.Records;

/// <summary>Players feel this one: each message takes a step.</summary>
public sealed class UndoStep : SideBySide
{
    private readonly LongCampaign _campaign = new();

    protected override string Name => "a step to go back to, in a long campaign";
    protected override string YardstickName => "System.Text.Json, to bytes";
    protected override double Goal => 1;

    protected override void Work()
    {
        _campaign.TakeStep();
        // All rounds share one campaign, so without this their steps would pile up in it.
        _campaign.Holder.History.Clear();
    }

    protected override void Yardstick() => JsonSerializer.SerializeToUtf8Bytes(_campaign.Game, LongCampaign.Options);
}
