/*
 * Times the way from the map into the first quest and compares it with unpacking the same files
 * again. Each of five rounds returns to the map, notes what is read from the packs during the
 * entry, watches the frames of the next five seconds and then reads the noted files once more. The
 * lowest figure of the five counts for each measurement.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Orvik.Qelm;

namespace Rendmark.Benchmarks.Play;

/// <summary>From the map into a quest, without the pauses that players need for reading.</summary>
public sealed class QuestEntering : Benchmark
{
    /// <summary>Fades and pauses take next to no time, so that only work is measured.</summary>
    private const float Hurry = 100;

    private const double MostInFrame = 100;

    /// <summary>
    /// Concurrent, so that readings can be noted from several threads.
    /// </summary>
    private readonly ConcurrentQueue<(PackFile Pack, string File)> _read = new();

    public override void Run()
    {
        LiveGame.Open();
        QuestModel quest = LiveGame.Quests.First();
        LiveGame.EnterQuest(quest);
        double work = double.MaxValue, yardstick = double.MaxValue, longest = double.MaxValue;
        for (int round = 0; round < 5; round++)
        {
            LiveGame.EnterMap();
            LiveGame.Run(2);
            // Drops the notes of the round before; listening starts only now, so the loading of
            // the map isn't noted.
            _read.Clear();
            PackFile.Reading += NoteReading;
            work = Math.Min(work, Time(() => Enter(quest)));
            // Must come before UnpackAgain, whose own readings would be noted too.
            PackFile.Reading -= NoteReading;
            // The least of five maxima: a stall counts only if every round has one as long.
            longest = Math.Min(longest, FindLongestFrame());
            yardstick = Math.Min(yardstick, Time(UnpackAgain));
        }
        Print("from the map into a quest", $"{work:0} ms", $"unpacking what it reads: {yardstick:0} ms", work / yardstick, 4,
            $"then at most {longest:0} ms for a frame (goal {MostInFrame:0})", isKept: longest <= MostInFrame);
    }

    private void NoteReading(PackFile pack, string file) => _read.Enqueue((pack, file));

    private void UnpackAgain()
    {
        foreach ((PackFile pack, string file) in _read) pack.Read(file);
    }

    private static void Enter(QuestModel quest)
    {
        Clock.Scale = Hurry;
        LiveGame.BeginQuest(quest);
        while (LevelLoader.Instance.IsLoading) Window.RunFrame();
        // Back to the usual pace, at which the frames after the entry are watched.
        Clock.Scale = 1;
    }

    private static double FindLongestFrame()
    {
        double longest = 0;
        // The wait stands in the loop's last clause, outside Time, so only the work of a frame is
        // measured.
        for (float end = Clock.RealNow + 5; Clock.RealNow < end; FramePace.WaitForNextFrame())
            longest = Math.Max(longest, Time(Window.RunFrame));
        return longest;
    }

    private static double Time(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
