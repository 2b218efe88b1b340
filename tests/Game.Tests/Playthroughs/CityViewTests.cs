/*
 * Goes to the city of either act at three window sizes and checks that no other thing lies over a
 * button with a name.
 */
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The cities as players see them.</summary>
public sealed class CityViewTests : IDisposable
{
    private readonly ShippedMap _game = new();

    public CityViewTests() => _game.GoHome();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1, 1280, 720)]
    [InlineData(1, 1920, 1080)]
    [InlineData(1, 720, 1280)]
    [InlineData(2, 1280, 720)]
    [InlineData(2, 1920, 1080)]
    [InlineData(2, 720, 1280)]
    public void A_name_opens_what_it_names_wherever_it_is_pressed(int act, int width, int height)
    {
        if (act == 2)
        {
            _game.MoveToSecondAct();
            _game.GoHome();
        }
        Screen.Resize(width, height);
        _game.Engine.Step(30);

        // Buttons without a label below them are passed over, as they show no name.
        List<Button> named = Map.Views!.CanvasCity.Object.FindAllBelow<Button>()
            .FindAll(button => button.Object.FindBelow<Label>() != null);
        // With no buttons found, the loop below would pass without checking anything.
        Assert.True(named.Count >= 4, ScreenWatch.Describe());
        foreach (Button button in named)
        {
            Area area = ScreenSpace.Cover(button.Rect);
            for (int at = 0; at < 100; at++)
            {
                // Tries the middles of 20 columns and 5 rows: number 47 is column 7, row 2, at
                // 0.375 of the width and half the height.
                Vector2 point = new(area.X + area.Width * (at % 20 + 0.5f) / 20, area.Y + area.Height * (at / 20 + 0.5f) / 5);
                Assert.Same(button, HitTest.Foremost(point)?.Object.FindAbove<Button>());
            }
        }
    }
}
