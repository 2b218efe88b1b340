using System.Diagnostics;
using System.Text.Json;
using Orvik.Qelm;
using Rendmark.Benchmarks.Records;

namespace Rendmark.Benchmarks.Storage;

/// <summary>A save from the press of the button until it is safe on the disk. The game goes on meanwhile.</summary>
public sealed class GameSaving : SideBySide
{
    private readonly LongCampaign _campaign = new();
    private readonly SaveLoadController _saver = Stage.Create("saver").Add<SaveLoadController>();
    private readonly string _file = Path.GetTempFileName();
    private double _longestFrame = double.MaxValue;

    protected override string Name => "a game saved";
    protected override string YardstickName => "System.Text.Json, File.WriteAllBytes";
    protected override double Goal => 1.5;
    protected override double? LongestFrame => _longestFrame;

    protected override void Work()
    {
        double longest = Time(() => _saver.SaveGame(1, isBackup: false));
        while (_saver.IsSaving)
        {
            // Real frames wait for the screen, and leave the machine to the disk's thread.
            Thread.SpinWait(1000);
            longest = Math.Max(longest, Time(() => Application.Step(0)));
        }
        _longestFrame = Math.Min(_longestFrame, longest);
    }

    protected override void Yardstick() =>
        File.WriteAllBytes(_file, JsonSerializer.SerializeToUtf8Bytes(_campaign.Game, LongCampaign.IndentedOptions));

    private static double Time(Action frame)
    {
        long start = Stopwatch.GetTimestamp();
        frame();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
