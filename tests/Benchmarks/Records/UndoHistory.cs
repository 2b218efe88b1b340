/*
 * Compares 100 steps that pile up before one clearing with 100 steps that each start from an empty
 * history, so a ratio near 1 means that a step costs the same however many lie beneath it.
 */
namespace Rendmark.Benchmarks.Records;

/// <summary>A long talk must not grow slower with each answer.</summary>
public sealed class UndoHistory : SideBySide
{
    private const int Steps = 100;

    private readonly LongCampaign _campaign = new();

    protected override string Name => $"{Steps} steps on top of each other";
    protected override string YardstickName => "each the first one";
    protected override double Goal => 1.1;

    protected override void Work()
    {
        for (int i = 0; i < Steps; i++) _campaign.TakeStep();
        // Part of the timed work, so that the next call starts without steps left over from this
        // one.
        _campaign.Holder.History.Clear();
    }

    protected override void Yardstick()
    {
        for (int i = 0; i < Steps; i++)
        {
            _campaign.TakeStep();
            _campaign.Holder.History.Clear();
        }
    }
}
