/*
 * Checks the helper with which other tests press buttons as a player would: finding a target,
 * scrolling to it, clicking, and explaining a failure. The constructor builds a stage with an
 * event system, a canvas and a text style. Each test adds its buttons and steps the engine once
 * before the player acts, so that the layout exists.
 */
using Rendmark.Engine.Input;
using Rendmark.Engine.Interface;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Tests.Input;
using Rendmark.Engine.Tests.Text;
using Rendmark.Engine.Text;
using Xunit.Sdk;

namespace Rendmark.Engine.Tests;

public sealed class TestPlayerTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly SceneObject _canvas = LayoutRect.Create("canvas").Object;
    private readonly TestPlayer _player;

    public TestPlayerTests()
    {
        _player = new TestPlayer(_engine);
        StyleSheet.Add("Body", new TextStyle(TestFonts.Latin(), 600, 24, Color.White));
        Stage.Create("events").Add<EventSystem>();
        _canvas.Add<Canvas>();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Finds_by_text_scrolls_to_it_and_clicks()
    {
        Patch window = Patch.Create("window", _canvas, 0, 0, 200, 200);
        // The content is five times as high as its window, so the button may have to be scrolled
        // into view before a click can reach it.
        LayoutRect content = Patch.Create("content", window.Object, 0, 0, 200, 1000).Rect;
        window.Object.Add<ScrollView>();
        Button button = AddButton("leave", "Leave the Quest", content.Object, y: 10);
        int clicks = 0;
        button.Clicked.Add(() => clicks++);
        _engine.Step();

        _player.Click("Leave the Quest");
        // The same button is found by the name of its object as well as by the text on its label,
        // hence two clicks.
        _player.Click("leave");
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void Tells_what_was_on_the_screen_instead()
    {
        AddButton("back", "Back", _canvas, y: 0).Interactable = false;
        _engine.Step();
        string missing = Assert.Throws<FailException>(() => _player.Click("Continue")).Message;
        Assert.Contains("\"Continue\" is not on the screen.", missing);
        // The failure message lists what is there, with disabled buttons marked and their texts
        // indented below.
        Assert.Contains("Button back (disabled)\n  \"Back\"", missing);

        // The veil is added after the button and covers the whole canvas. The text is then found
        // but cannot be reached, which gives another message than a missing text.
        Patch.Create("veil", _canvas, 0, 0, 1920, 1080);
        Assert.Contains("\"Back\" is covered by veil.", Assert.Throws<FailException>(() => _player.Click("Back")).Message);
        Assert.Contains("Waited 1 seconds for \"Continue\" to show",
            Assert.Throws<FailException>(() => _player.WaitFor("Continue", 1)).Message);
    }

    private static Button AddButton(string name, string text, SceneObject parent, float y)
    {
        Patch ground = Patch.Create(name, parent, 0, y, 200, 50);
        Button button = ground.Object.Add(new Button { Style = "" });
        // The text sits on a child that fills the button, so a search by text has to lead from the
        // label to the button around it.
        LayoutRect rect = LayoutRect.Create("text", ground.Object);
        rect.Fill();
        rect.Object.Add<Label>().Text = text;
        return button;
    }
}
