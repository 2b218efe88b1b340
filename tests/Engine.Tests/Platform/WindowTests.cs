using SkiaSharp;

namespace Rendmark.Engine.Tests.Platform;

[Trait("Category", "Window")]
public sealed class WindowTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("rendmark-window").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_window_shows_what_is_drawn_without_one()
    {
        Assert.Equal(0, ChildProgram.RunOnScreen(nameof(PresenterComparison), _folder));

        using SKBitmap canvas = SKBitmap.Decode(Path.Combine(_folder, "canvas.png"));
        using SKBitmap window = SKBitmap.Decode(Path.Combine(_folder, "window.png"));
        int different = 0;
        for (int y = 0; y < PresenterComparison.Height; y++)
            for (int x = 0; x < PresenterComparison.Width; x++)
                if (Distance(canvas.GetPixel(x, y), window.GetPixel(x, y)) > 2) different++;
        // Leaning edges may fall on the one or the other side of a pixel's middle.
        Assert.InRange(different, 0, 50);
    }

    private static int Distance(SKColor a, SKColor b) =>
        Math.Max(Math.Abs(a.Red - b.Red), Math.Max(Math.Abs(a.Green - b.Green), Math.Abs(a.Blue - b.Blue)));
}
