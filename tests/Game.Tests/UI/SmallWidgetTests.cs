/*
 * Tries three small widgets on a bare canvas in a headless engine, without the game's hub. Each
 * test builds its widget in code, sets its fields, and then drives it by clicks, switches and
 * counted engine steps, so the numbers of steps stand for the time that a widget needs.
 */
namespace Rendmark.Game.Tests.UI;

public sealed class SmallWidgetTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly SceneObject _canvas = LayoutRect.Create("Canvas").Object;

    public SmallWidgetTests()
    {
        GameRoot.Create();
        _canvas.Add<Canvas>();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_guarded_button_takes_one_click_at_a_time()
    {
        Button button = LayoutRect.Create("Buy", _canvas).Object.Add<Button>();
        int clicks = 0;
        button.Clicked.Add(() => clicks++);
        MulticlickBlocker guard = Stage.Create("Guard").Add<MulticlickBlocker>();
        guard.affectedButtons = [button.Object];
        // The guard gets a step with its button list in place before the first click.
        _engine.Step();

        button.Click();
        button.Click();
        Assert.Equal(1, clicks);
        // Enough time for the guard to let the button go again.
        _engine.Step(125);
        button.Click();
        Assert.Equal(2, clicks);

        // The click just above has blocked the button anew; switching the guard off must release
        // it at once.
        guard.Object.IsSwitchedOn = false;
        Assert.True(button.Interactable);
    }

    [Fact]
    public void A_floating_text_rises_fades_and_can_be_used_again()
    {
        LayoutRect rect = LayoutRect.Create("+5", _canvas);
        Label label = rect.Object.Add<Label>();
        int finished = 0;
        var text = new UIFloatingText { Text = label, Duration = 1 };
        text.TweenFinished += _ => finished++;
        rect.Object.Add(text);

        // 31 steps are about half of the duration of 1, so the text has risen by about half of 100
        // and lost about half of its alpha.
        _engine.Step(31);
        Assert.InRange(rect.LocalPosition.Y, 48, 55);
        Assert.InRange(label.Alpha, 0.45f, 0.52f);
        // Switching off in mid-flight and on again starts afresh at full alpha. The broken-off run
        // does not count as finished, hence one finish at the end.
        rect.Object.IsSwitchedOn = false;
        rect.LocalPosition = Vector3.Zero;
        rect.Object.IsSwitchedOn = true;
        Assert.Equal(1, label.Alpha);
        _engine.Step(61);
        Assert.Equal((1, false), (finished, rect.Object.IsActive));
        Assert.InRange(rect.LocalPosition.Y, 98, 101);
    }

    [Fact]
    public void A_toggle_keeps_its_labels_colour_and_sounds_only_on_the_screen()
    {
        var thing = new SceneObject("Dazed", new LayoutRect()) { IsSwitchedOn = false };
        Toggle element = thing.Add<Toggle>();
        Label label = LayoutRect.Create("Text", _canvas).Object.Add<Label>();
        label.Color = new Color(1, 0.5f, 0);
        UIToggle toggle = thing.Add(new UIToggle { ToggleElement = element, Label = label, EventOnToggleOn = new SoundEvent("CND_Dazed") });
        element.Changed.Add(_ => toggle.OnToggleChanged());

        toggle.SetInteractable(false);
        Assert.Equal(element.DisabledColor, label.Color);
        // The toggle is not on the stage yet, so turning it on must stay silent.
        element.IsOn = true;
        Stage.Add(thing, _canvas);
        thing.IsSwitchedOn = true;
        toggle.SetInteractable(true);
        // The colour from before the lock comes back, not a default one.
        Assert.Equal(new Color(1, 0.5f, 0), label.Color);
        Assert.Empty(Sounds.PostedEvents);
        // Off and on again gives one sound, since turning off posts none.
        element.IsOn = false;
        element.IsOn = true;
        Assert.Equal(["CND_Dazed"], Sounds.PostedEvents);
    }
}
