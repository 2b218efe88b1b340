/*
 * Checks how a scaler turns the size of the screen into units for the root rectangle, while the
 * world corners of that rectangle stay in screen pixels.
 */
namespace Rendmark.Engine.Tests.Interface;

public sealed class CanvasTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose()
    {
        // Screen is static, so a size left behind here would reach later tests.
        Screen.Resize(1920, 1080);
        _engine.Dispose();
    }

    /// <summary>
    /// For 2560 x 1080, Expand takes the smaller scale, 1080 / 1080 = 1. Shrink takes the larger,
    /// 2560 / 1920 = 4/3, which leaves 1080 / (4/3) = 810 units of height.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, ScreenMatch.Expand, 1920, 1080)]
    [InlineData(3840, 2160, ScreenMatch.Expand, 1920, 1080)]
    [InlineData(2560, 1080, ScreenMatch.Expand, 2560, 1080)]
    [InlineData(2560, 1080, ScreenMatch.Shrink, 1920, 810)]
    [InlineData(1080, 1920, ScreenMatch.Expand, 1080, 1920)]    // a tall window has units of its own
    public void Gives_the_screen_units_of_the_reference_size(int width, int height, ScreenMatch match, float unitsX, float unitsY)
    {
        Screen.Resize(width, height);
        LayoutRect root = LayoutRect.Create("Root");
        root.Object.Add<CanvasScaler>().Match = match;
        root.Object.Add<Canvas>();

        Assert.Equal(new Vector2(unitsX, unitsY), root.Size);
        var corners = new Vector3[4];
        root.GetWorldCorners(corners);
        Assert.Equal(new Vector3(width, height, 0), corners[2]);
    }
}
