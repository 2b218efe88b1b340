/*
 * Adds up the files below the folder of shipped packs and compares the sum with 300 MB, at a
 * million bytes each.
 */
namespace Rendmark.Benchmarks.Play;

public sealed class PackSize : Benchmark
{
    private const double Most = 300;

    public override void Run()
    {
        double size = Directory.EnumerateFiles(Folders.ShippedPacks, "*", SearchOption.AllDirectories)
            .Sum(file => new FileInfo(file).Length) / 1e6;
        Print("all content packs", $"{size:0} MB", $"what a download may take: {Most:0} MB", size / Most, 1);
    }
}
