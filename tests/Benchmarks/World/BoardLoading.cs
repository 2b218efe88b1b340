/*
 * Times a full reload of the sample quest, from reopening to one drawn frame, against unpacking
 * one pack file. The constructor opens the quest once beforehand, so the timed work only has to
 * reopen it.
 */
using System.IO.Compression;
using Rendmark.Pictures;

namespace Rendmark.Benchmarks.World;

/// <summary>What players wait for when a quest begins, packs open, up to the first frame.</summary>
public sealed class BoardLoading : Benchmark
{
    public BoardLoading()
    {
        SampleQuest.Open(1280, 720);
        Display.Quality = 0;
    }

    protected override string Name => "a board read, set up and drawn once";

    protected override string YardstickName => "unpacking its pack";

    protected override double Goal => 10;

    protected override void Work()
    {
        SampleQuest.Reopen();
        SampleQuest.Show();
        Window.RunFrame();
    }

    protected override void Yardstick()
    {
        using ZipArchive pack = ZipFile.OpenRead(Path.Combine(Folders.ShippedPacks, "qelm/act1.pack"));
        // Opening an entry unpacks nothing yet; copying it does, and Stream.Null drops the bytes,
        // so no disk write is timed.
        foreach (ZipArchiveEntry entry in pack.Entries)
            using (Stream stream = entry.Open()) stream.CopyTo(Stream.Null);
    }
}
