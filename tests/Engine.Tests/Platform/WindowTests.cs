/*
 * Starts programs through ChildProgram and checks what they leave on disk. A path in the temporary
 * folder is handed over as argument, and the pictures or lines found there are read after the run
 * has returned 0.
 */
using SkiaSharp;

namespace Rendmark.Engine.Tests.Platform;

[Trait("Category", "Window")]
public sealed class WindowTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("rendmark-window").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [LinuxFact]
    public void A_window_shows_what_is_drawn_without_one()
    {
        Assert.Equal(0, ChildProgram.RunOnScreen(nameof(PresenterComparison), _folder));

        using SKBitmap canvas = SKBitmap.Decode(Path.Combine(_folder, "canvas.png"));
        using SKBitmap window = SKBitmap.Decode(Path.Combine(_folder, "window.png"));
        // Counts the pixels with a colour channel that is off by more than 2, so small rounding
        // differences pass.
        int different = 0;
        for (int y = 0; y < PresenterComparison.Height; y++)
            for (int x = 0; x < PresenterComparison.Width; x++)
                if (Distance(canvas.GetPixel(x, y), window.GetPixel(x, y)) > 2) different++;
        // Leaning edges may fall on the one or the other side of a pixel's middle.
        Assert.InRange(different, 0, 50);
    }

    [LinuxFact]
    public void Nothing_that_happens_between_two_frames_is_lost_or_out_of_place()
    {
        string file = Path.Combine(_folder, "seen.txt");
        Assert.Equal(0, ChildProgram.RunOnScreen(nameof(HastyHands), file));

        // Tap 1 gives "down 10 100" and "up 10", tap 2 "down 20 100" and "up 20", so a lost or
        // swapped event shows up in the comparison.
        IEnumerable<string> taps = Enumerable.Range(1, HastyHands.Taps)
            .SelectMany(tap => new[] { $"down {tap * 10} 100", $"up {tap * 10}" });
        Assert.Equal([.. taps, "shortcut", "text H", "text i", "gamepads 1 True 1 0"], File.ReadAllLines(file));
    }

    /// <summary>
    /// The largest difference in red, green or blue; alpha does not count.
    /// </summary>
    private static int Distance(SKColor a, SKColor b) =>
        Math.Max(Math.Abs(a.Red - b.Red), Math.Max(Math.Abs(a.Green - b.Green), Math.Abs(a.Blue - b.Blue)));
}
