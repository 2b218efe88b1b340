/*
 * Checks buttons, toggles, sliders, scroll views and drop-downs by clicking, dragging and pressing
 * keys on a canvas without a window. Add and PlaceAt put a widget of 100 x 100 with its lower left
 * corner at a given point, so the coordinates in the tests can be worked out by hand. Signals
 * write to one shared list, whose content and order the tests compare. Input counts once a step
 * has run, which Click and Press see to themselves.
 */
using Rendmark.Engine.Input;
using Rendmark.Engine.Interface;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Tests.Input;
using Rendmark.Engine.Tests.Text;
using Rendmark.Engine.Text;

namespace Rendmark.Engine.Tests.Interface;

public sealed class WidgetTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly EventSystem _events = Stage.Create("events").Add<EventSystem>();
    private readonly SceneObject _canvas = LayoutRect.Create("canvas").Object;
    private readonly List<string> _lines = [];

    public WidgetTests()
    {
        _canvas.Add<Canvas>();
        StyleSheet.Add("Body", new TextStyle(TestFonts.Latin(), 600, 24, Color.White));
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_disabled_button_swallows_its_click()
    {
        // Both buttons cover the same square, and the later one lies in front.
        Add<Button>("behind", 0).Clicked.Add(() => _lines.Add("behind"));
        Button button = Add<Button>("button", 0);
        button.Clicked.Add(() => _lines.Add("first"));
        button.Clicked.Add(() => _lines.Add("second"));
        OpacityGroup group = _canvas.Add<OpacityGroup>();

        Click(50);
        button.Interactable = false;
        // The button does not react, but it still takes the click, or "behind" would appear in the
        // list.
        Click(50);
        button.Interactable = true;
        group.Interactable = false;
        // The group disables the button although the button's own Interactable is true.
        Assert.Equal(WidgetStates.Disabled, button.State);
        Click(50);
        Assert.Equal(["first", "second"], _lines);

        group.Interactable = true;
        // The pointer has rested on the button since the last click, so it goes straight to Hover.
        Assert.Equal(WidgetStates.Hover, button.State);
        // Unlike a button that is not interactable, one that is not enabled lets the click through
        // to what lies behind.
        button.Enabled = false;
        Click(50);
        Assert.Equal("behind", _lines[^1]);
    }

    [Fact]
    public void A_new_look_fades_in_but_not_when_the_control_appears()
    {
        // Keeps the pointer off the button, so that the first step shows the normal look.
        Pointer.MoveTo(new(500, 500));
        Button button = Add<Button>("button", 0);
        _engine.Step();
        // A single Panel means that no second graphic was added for a fade.
        Assert.Single(button.Object.Components, component => component is Panel);

        Pointer.MoveTo(new(50, 50));
        _engine.Step(2);
        // The graphic that fades out is the last component of the object. After two frames it is
        // partly transparent, and after eight more it is disabled.
        Graphic former = (Graphic)button.Object.Components[^1];
        Assert.InRange(former.Opacity, 0.1f, 0.9f);
        _engine.Step(8);
        Assert.False(former.Enabled);
    }

    /// <summary>
    /// Setting a value that is already there raises nothing, and neither does SetSilently. The
    /// click turns off the toggle that was silently on, which gives "off" as the first line.
    /// </summary>
    [Fact]
    public void Values_tell_of_real_changes_only_and_have_a_silent_way()
    {
        Toggle toggle = Add<Toggle>("toggle", 0);
        toggle.Changed.Add(isOn => _lines.Add(isOn ? "on" : "off"));
        toggle.IsOn = false;
        toggle.SetSilently(true);
        Click(50);
        toggle.IsOn = false;
        toggle.IsOn = true;
        Assert.Equal(["off", "on"], _lines);

        Slider slider = Add<Slider>("slider", 200);
        slider.Changed.Add(value => _lines.Add(value.ToString()));
        slider.Max = 100;
        slider.Value = 25;
        slider.Value = 25;
        // Values are held within the range: 400 becomes 100, and lowering Max to 50 afterwards
        // pulls the value down and tells of it.
        slider.Value = 400;
        slider.Max = 50;
        // The slider begins at x = 200, so this click on its left edge gives 0.
        Click(200);
        // Keys go to the selected object, and End takes the slider to its Max of 50.
        _events.Selected = slider.Object;
        Press(Key.End);
        // The first two lines belong to the toggle above.
        Assert.Equal(["25", "100", "50", "0", "50"], _lines[2..]);
    }

    [Fact]
    public void At_most_one_toggle_of_a_group_is_on()
    {
        ToggleGroup group = _canvas.Add<ToggleGroup>();
        Toggle[] tabs = [Add<Toggle>("0", 0), Add<Toggle>("1", 200), Add<Toggle>("2", 400)];
        foreach (Toggle tab in tabs)
        {
            tab.Group = group;
            tab.Changed.Add(isOn => _lines.Add($"{tab.Object.Name} {isOn}"));
        }
        Click(50);
        // The former toggle reports that it is off before the new one reports that it is on.
        Click(250);
        Click(250);     // the chosen one stays chosen
        Assert.Equal(["0 True", "0 False", "1 True"], _lines);

        // A silent choice still turns the others off, and that happens without a signal too: the
        // list keeps its three lines.
        tabs[2].SetSilently(true);
        Assert.Equal(3, _lines.Count);
        Assert.Equal(tabs[2], Assert.Single(tabs, tab => tab.IsOn));
    }

    /// <summary>
    /// The slider spans x = 100 to 200 with a Max of 100, so one unit is one pixel. A move of 3
    /// pixels already counts, without a threshold for dragging. While the button is held the slider
    /// keeps following a pointer that has left it, and stops at its end.
    /// </summary>
    [Fact]
    public void A_slider_follows_the_pointer_at_once_and_past_its_ends()
    {
        Slider slider = Add<Slider>("slider", 100);
        slider.Max = 100;
        Pointer.MoveTo(new(150, 50));
        Pointer.Press(0);
        _engine.Step();
        Assert.Equal(50, slider.Value, 3);
        Pointer.MoveTo(new(153, 50));
        _engine.Step();
        Assert.Equal(53, slider.Value, 3);
        Pointer.MoveTo(new(900, 700));
        _engine.Step();
        Assert.Equal(100, slider.Value);
    }

    [Fact]
    public void A_scroll_view_moves_by_wheel_drag_bar_and_code()
    {
        (ScrollView view, LayoutRect content) = AddScrollView(height: 300);
        view.Changed.Add(position => _lines.Add($"{position.Y:0.00}"));
        // Position runs from 1 at the top to 0 at the bottom.
        Assert.Equal(new Vector2(0, 1), view.Position);

        Pointer.MoveTo(new(50, 50));
        Pointer.TurnWheel(-Pointer.WheelNotch);
        // Sixty frames let the movement come to rest before it is measured.
        _engine.Step(60);
        // Content of 300 in a window of 100 leaves 200 hidden. Sensitivity is the way that one
        // notch covers, so the position falls by Sensitivity / 200.
        Assert.Equal(200, view.Hidden.Y);
        Assert.Equal(1 - view.Sensitivity / 200, view.Position.Y, 3);
        Assert.Equal(view.Position.Y.ToString("0.00"), _lines[^1]);

        Pointer.Press(0);
        _engine.Step();
        Pointer.MoveTo(new(50, 70));
        _engine.Step();
        Pointer.Release(0);
        _engine.Step(60);
        // Dragging 20 upwards scrolls exactly 20 further down: nothing is lost to a threshold, and
        // letting go adds nothing.
        Assert.Equal(1 - (view.Sensitivity + 20) / 200, view.Position.Y, 3);

        view.Position = new(0, 0);
        // A view at its lower end stays there when the content shrinks but still exceeds the
        // window.
        content.Size = new(100, 150);
        _engine.Step();
        Assert.Equal(0, view.Position.Y);
        // Content smaller than the window cannot be scrolled, so the view returns to the top
        // position.
        content.Size = new(100, 50);
        _engine.Step();
        Assert.Equal(new Vector2(0, 1), view.Position);
        // LocalPosition takes the content's own top edge into the coordinates of the view, where
        // both edges must meet.
        Assert.Equal(view.Rect.Area.Top, content.LocalPosition.Y + content.Area.Top, 3);

        content.Size = new(100, 400);
        ScrollBar bar = Add<ScrollBar>("bar", 100);
        bar.View = view;
        _engine.Step();
        // The bar stands at x = 100 to 200, and a click near its foot goes to the end of the
        // content.
        Click(150, 2);
        Assert.Equal(0, view.Position.Y);
    }

    [Fact]
    public void A_click_in_a_list_that_was_dragged_does_nothing_and_hidden_rows_take_none()
    {
        (ScrollView view, LayoutRect content) = AddScrollView(height: 300);
        // The content hangs from the top of the window, so the part from 200 to 300 is in sight
        // and the row at 0 is hidden below.
        Button top = Add<Button>("top", 0, content.Object, y: 200), bottom = Add<Button>("bottom", 0, content.Object, y: 0);
        top.Clicked.Add(() => _lines.Add("top"));
        bottom.Clicked.Add(() => _lines.Add("bottom"));
        Click(50);
        Pointer.Press(0);
        _engine.Step();
        Pointer.MoveTo(new(50, 80));
        _engine.Step();
        // The pointer is back where it was pressed, over the same button, yet the drag in between
        // cancels the click.
        Pointer.MoveTo(new(50, 50));
        _engine.Step();
        Pointer.Release(0);
        _engine.Step();
        Assert.Equal(["top"], _lines);
        // This point is above the window, which ends at 100, and nothing there may take the
        // pointer.
        Assert.Null(HitTest.Foremost(new(50, 150)));

        view.Position = new(0, 1);
        Press(Key.Tab);
        Press(Key.Tab);
        // Selecting by key scrolls the view to the chosen row, which is why the position is 0
        // afterwards.
        Assert.Equal(bottom.Object, _events.Selected);
        Assert.Equal(0, view.Position.Y);
        Press(Key.Return);
        Assert.Equal(["top", "bottom"], _lines);
    }

    [Fact]
    public void A_drop_down_stands_on_its_first_line_and_tells_of_real_choices_only()
    {
        DropDown list = Add<DropDown>("list", 0, y: 500);
        list.Changed.Add(index => _lines.Add(index.ToString()));
        list.Add(["fair", "rain", "storm"]);
        // The first lines added choose index 0 without raising Changed.
        Assert.Equal((0, "fair"), (list.Index, list.Caption));
        // Is held to the last index, 2, and reported. The -1 after it means no choice: it empties
        // the caption and raises nothing.
        list.Index = 7;
        list.Index = -1;
        Assert.Equal((-1, ""), (list.Index, list.Caption));
        list.SetSilently(1);
        Assert.Equal("rain", list.Caption);
        list.Clear();
        list.Add(["sun", "snow"]);
        // After Clear, the first line added is chosen again, once more in silence.
        Assert.Equal("sun", list.Caption);
        Assert.Equal(["2"], _lines);

        // The head covers y = 500 to 600. The first click opens the list, and the second hits the
        // line with index 1 below it.
        Click(50, 550);
        Click(50, 420);
        Assert.False(list.IsOpen);
        _events.Selected = list.Object;
        Press(Key.Return);
        Press(Key.Up);
        // Escape closes the list and drops the line that Up had reached; only the second round,
        // ended by Return, reports "0".
        Press(Key.Escape);
        Assert.False(list.IsOpen);
        Press(Key.Return);
        Press(Key.Up);
        Press(Key.Return);
        Click(50, 550);
        // A click elsewhere closes the list without a choice.
        Click(900, 900);
        Assert.False(list.IsOpen);
        Assert.Equal(["2", "1", "0"], _lines);
    }

    [Fact]
    public void Copies_of_live_widgets_have_parts_of_their_own()
    {
        StyleSheet.Add("Hint", new TextStyle(TestFonts.Latin(), 600, 24, Color.White));
        SceneObject form = LayoutRect.Create("form", _canvas).Object;
        Add<Slider>("volume", 0, form).Max = 100;
        Add<DropDown>("weather", 200, form).Add(["fair", "rain"]);
        Add<TextField>("name", 400, form).Text = "Wren";
        (ScrollView view, LayoutRect content) = AddScrollView(height: 300);
        view.Object.SetParent(form, keepWorldPlace: false);
        _engine.Step();
        // Counted after a step, so that the parts the widgets have built for themselves are
        // included. An equal count in the copy shows that it did not build them a second time.
        int parts = form.FindAllBelow<Transform>(true).Count;

        SceneObject copy = form.Copy(_canvas);
        _engine.Step();
        Assert.Equal(parts, copy.FindAllBelow<Transform>(true).Count);
        copy.FindBelow<Slider>()!.Value = 60;
        copy.FindBelow<DropDown>()!.Index = 1;
        copy.FindBelow<ScrollView>()!.Position = Vector2.Zero;
        Assert.Equal("Wren", copy.FindBelow<TextField>()!.Text);
        copy.FindBelow<TextField>()!.Text = "Mosk";

        // The changes made to the copy must not reach the widgets it was copied from.
        Assert.Equal((0, 0, 1), (form.FindBelow<Slider>()!.Value, form.FindBelow<DropDown>()!.Index, view.Position.Y));
        Assert.Equal(["fair", "Wren"], TextsOf(form));
        Assert.Equal(["rain", "Mosk"], TextsOf(copy));
    }

    /// <summary>
    /// Leaves out labels without text, so what remains is the drop-down's caption and the field's
    /// content.
    /// </summary>
    private static List<string> TextsOf(SceneObject thing) =>
        [.. thing.FindAllBelow<Label>().Select(label => label.Text).Where(text => text != "")];

    /// <summary>
    /// Hangs the content from the upper left corner of the window, so that a change of its height
    /// moves its lower edge. The content is already a child of the window when the ScrollView is
    /// added, and the step lets the view arrange it.
    /// </summary>
    private (ScrollView View, LayoutRect Content) AddScrollView(float height)
    {
        LayoutRect window = PlaceAt("view", 0, _canvas, 0), content = PlaceAt("content", 0, window.Object, 0);
        content.Pivot = new(0, 1);
        content.AnchorMin = content.AnchorMax = new(0, 1);
        content.AnchoredPosition = Vector2.Zero;
        content.Size = new(100, height);
        ScrollView view = window.Object.Add<ScrollView>();
        _engine.Step();
        return (view, content);
    }

    private T Add<T>(string name, float x, SceneObject? parent = null, float y = 0) where T : Component, new() =>
        PlaceAt(name, x, parent ?? _canvas, y).Object.Add<T>();

    /// <summary>
    /// With anchors and pivot at zero, AnchoredPosition is the lower left corner measured from that
    /// of the parent, and SizeDelta is the full size.
    /// </summary>
    private static LayoutRect PlaceAt(string name, float x, SceneObject parent, float y)
    {
        LayoutRect rect = LayoutRect.Create(name, parent);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (rect.AnchoredPosition, rect.SizeDelta) = (new(x, y), new(100));
        return rect;
    }

    /// <summary>
    /// Press and release fall into separate frames. The pointer stays where it clicked, and later
    /// checks count on that.
    /// </summary>
    private void Click(float x, float y = 50)
    {
        Pointer.MoveTo(new(x, y));
        Pointer.Press(0);
        _engine.Step();
        Pointer.Release(0);
        _engine.Step();
    }

    private void Press(Key key)
    {
        Keyboard.Press(key);
        _engine.Step();
        Keyboard.Release(key);
    }
}
