using System.Diagnostics;
using Orvik.Qelm;

namespace Rendmark.Benchmarks.Play;

/// <summary>What the game holds after every quest and the map behind it. Nothing may stay of a quest that is over.</summary>
public sealed class MemoryOfCampaign : Benchmark
{
    private const long Most = 600;

    public override void Run()
    {
        LiveGame.Open();
        long second = 0, last = 0;
        foreach ((int count, QuestModel quest) in LiveGame.Quests.Index())
        {
            LiveGame.EnterQuest(quest);
            LiveGame.ShowWholeBoard();
            LiveGame.Run(2);
            LiveGame.EnterMap();
            LiveGame.Run(2);
            last = Environment.WorkingSet >> 20;
            if (count == 1) second = last;
        }
        using Process program = Process.GetCurrentProcess();
        long most = program.PeakWorkingSet64 >> 20;
        Print($"memory after {LiveGame.Quests.Count()} quests and their maps", $"{last} MB", $"after the second: {second} MB",
            (double)last / second, 1.1, $"at most {most} MB (goal {Most})", isKept: most < Most);
    }
}
