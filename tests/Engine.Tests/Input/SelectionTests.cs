/*
 * Checks how keys move the selection between clickable elements and press them, and how this gets
 * along with the pointer. The constructor lays out four handles as two rows of two; y grows
 * upwards, so "a" and "b" form the upper row. Walk presses keys one after another, a frame for
 * each, and returns the name selected after each. Handles write their presses into _lines, while
 * tests with a Button count its Clicked callbacks or read its state.
 */
using Rendmark.Engine.Input;
using Rendmark.Engine.Interface;
using Rendmark.Engine.Scenes;

namespace Rendmark.Engine.Tests.Input;

public sealed class SelectionTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly EventSystem _events = Stage.Create("events").Add<EventSystem>();
    private readonly SceneObject _canvas = LayoutRect.Create("canvas").Object;
    private readonly List<string> _lines = [];

    public SelectionTests()
    {
        _canvas.Add<Canvas>();
        // a b
        // c d
        Add("a", 0, 200);
        Add("b", 200, 200);
        Add("c", 0, 0);
        Add("d", 200, 0);
    }

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// Tab starts at "a" and wraps round after "d". An arrow with nothing beyond it, like the last
    /// Left, keeps the selection. With Shift held, Tab goes backwards, from "a" round to "d".
    /// </summary>
    [Fact]
    public void Tab_and_arrows_lead_to_everything_that_can_be_clicked()
    {
        Assert.Equal(["a", "b", "c", "d", "a"], Walk(Key.Tab, Key.Tab, Key.Tab, Key.Tab, Key.Tab));
        Assert.Equal(["b", "d", "c", "a", "a"], Walk(Key.Right, Key.Down, Key.Left, Key.Up, Key.Left));
        Keyboard.Press(Key.Shift);
        Assert.Equal(["d", "c"], Walk(Key.Tab, Key.Tab));

        Walk(Key.Return);
        Assert.Equal("c click", _lines[^1]);
    }

    /// <summary>
    /// With nothing selected yet, Right counts as a step from "a" and gives "b", while Left and
    /// Down just take "a".
    /// </summary>
    [Theory]
    [InlineData(Key.Right, "b")]
    [InlineData(Key.Left, "a")]
    [InlineData(Key.Down, "a")]
    public void The_first_arrow_leads_along_the_first_row(Key key, string reached) => Assert.Equal([reached], Walk(key));

    [Fact]
    public void A_held_key_moves_on_but_presses_again_only_plus_and_minus()
    {
        int pressed = 0;
        Button plus = Patch.Create("plus", _canvas, 400, 200, 100, 100).Object.Add<Button>();
        plus.Clicked.Add(() => pressed++);
        // The new button stands in the upper row, so two steps to the right pass "b" and reach it.
        Walk(Key.Right, Key.Right);
        foreach (bool repeats in (bool[])[false, true])
        {
            plus.RepeatsByKey = repeats;
            Keyboard.Press(Key.Return);
            for (int i = 0; i < 3; i++) Keyboard.Repeat(Key.Return);
            Keyboard.Release(Key.Return);
            _engine.Step();
        }
        // One press and three repeats count once without RepeatsByKey, and four times with it.
        Assert.Equal(1 + 4, pressed);

        int left = 0;
        Button back = Patch.Create("back", _canvas, 600, 200, 100, 100).Object.Add<Button>();
        back.AnswersEscape = true;
        back.Clicked.Add(() => left++);
        Keyboard.Press(Key.Escape);
        Keyboard.Repeat(Key.Escape);
        _engine.Step();
        Assert.Equal(1, left);

        Keyboard.Repeat(Key.Left);
        _engine.Step();
        // Left leads from "plus" to "b", so Escape pressed "back" without moving the selection
        // there. It also shows that a repeat without a press moves the selection.
        Assert.Equal("b", _events.Selected?.Name);
    }

    /// <summary>
    /// The pointer stays inside the button throughout. A key takes the highlight away from it, and
    /// moving the pointer by a single unit gives it back.
    /// </summary>
    [Fact]
    public void A_pointer_that_rests_lights_nothing_while_the_keys_lead()
    {
        Button button = Patch.Create("plus", _canvas, 400, 200, 100, 100).Object.Add<Button>();
        Pointer.MoveTo(new(450, 250));
        _engine.Step();
        string lit = button.State;
        Walk(Key.Down);
        _engine.Step();
        Assert.Equal((WidgetStates.Hover, WidgetStates.Normal), (lit, button.State));
        Pointer.MoveTo(new(451, 250));
        _engine.Step();
        Assert.Equal(WidgetStates.Hover, button.State);
    }

    /// <summary>A large neighbour in line comes before a small one that is nearer by its middle.</summary>
    [Fact]
    public void Arrows_go_to_what_lies_beside_and_pass_over_what_is_for_the_pointer()
    {
        // From the middle of "b" the filter's middle is about 163 away and the row's 360, yet
        // Right picks the row because it shares the height of "b". The ground between the row and
        // "d" is for the pointer only and is passed over.
        Add("filter", 310, 320);
        Add("row", 310, 200, size: new(600, 100));
        Patch.Create("ground", _canvas, 0, 100, 1920, 100).Object.Add<Button>().IsForPointerOnly = true;
        Add("far", 700, 900);
        Assert.Equal(["a", "b", "row", "row", "filter", "row", "d"],
            Walk(Key.Tab, Key.Right, Key.Right, Key.Right, Key.Up, Key.Down, Key.Down));
    }

    /// <summary>
    /// From the hero the middle of "back" is about 901 away and that of "next part" 1000. Down
    /// still takes "next part" first, because a button that answers Escape is kept for last.
    /// </summary>
    [Fact]
    public void Down_leads_to_the_way_back_in_its_corner_only_after_everything_else()
    {
        Add("hero", 700, 900);
        Add("next part", 1500, 300);
        Patch.Create("back", _canvas, 1000, 50, 100, 100).Object.Add<Button>().AnswersEscape = true;
        foreach (string other in (string[])["a", "b", "c", "d"]) _canvas.FindBelow(other)!.IsSwitchedOn = false;
        Assert.Equal(["hero", "next part", "back"], Walk(Key.Tab, Key.Down, Key.Down));
    }

    [Fact]
    public void A_shield_keeps_the_keys_from_what_lies_behind()
    {
        // Spans 1900 to 2000, so the dialog, which ends at 1920, covers only a part of it. It must
        // not receive the Return all the same.
        Add("half outside", 1900, 500);
        Walk(Key.Tab);
        SceneObject dialog = Patch.Create("dialog", _canvas, 0, 0, 1920, 1080).Object;
        Walk(Key.Return);
        Assert.Empty(_lines);

        Add("ok", 500, 500, dialog);
        // The dialog's own button is the only one the keys can reach now, so Left stays on it.
        Assert.Equal(["ok", "ok"], Walk(Key.Tab, Key.Left));
        Walk(Key.Return);
        Assert.Equal(["ok down", "ok up", "ok click"], _lines);
    }

    [Fact]
    public void What_cannot_be_seen_yet_shields_what_lies_behind_but_takes_no_press()
    {
        OpacityGroup dialog = Patch.Create("dialog", _canvas, 0, 0, 1920, 1080).Object.Add<OpacityGroup>();
        Add("ok", 500, 500, dialog.Object);
        Pointer.MoveTo(new(550, 550));
        foreach (float alpha in (float[])[0, 0.1f])
        {
            // On the second round this checks that neither Return nor the pointer pressed anything
            // at alpha 0.
            Assert.Empty(_lines);
            dialog.Alpha = alpha;
            Walk(Key.Tab, Key.Return);
            Pointer.Press(0);
            _engine.Step();
            Pointer.Release(0);
            _engine.Step();
        }
        // At alpha 0.1 the button counts as visible: one click comes from Return and one from the
        // pointer.
        Assert.Equal(2, _lines.Count(line => line == "ok click"));
    }

    [Fact]
    public void After_a_dialog_the_keys_go_on_from_where_it_was_opened()
    {
        Walk(Key.Tab, Key.Tab, Key.Tab);
        SceneObject dialog = Patch.Create("dialog", _canvas, 0, 0, 1920, 1080).Object;
        Patch.Create("yes", dialog, 700, 900, 100, 100).Object.Add<Button>();
        Assert.Equal(["yes"], Walk(Key.Tab));
        dialog.IsSwitchedOn = false;
        _engine.Step();
        // The selection returns to where it was before the dialog, without another key.
        Assert.Equal("c", _events.Selected?.Name);

        // A Return so soon was still meant for the dialog.
        Walk(Key.Return);
        Assert.Empty(_lines);
        // Thirty frames are half a second at the length of a test frame.
        _engine.Step(frames: 30);
        Walk(Key.Return);
        Assert.Equal("c click", _lines[^1]);
        Assert.Equal(["d"], Walk(Key.Tab));
    }

    /// <summary>
    /// The frame in this name is the mark of the selection, not a step of the engine. With nothing
    /// selected, Return presses the button that answers it at once. When the selected element has
    /// vanished, the first Return only moves the selection to that button, and a later one presses
    /// it.
    /// </summary>
    [Fact]
    public void Return_leads_on_at_once_but_shows_where_to_those_who_go_by_the_frame()
    {
        Patch.Create("on", _canvas, 1000, 50, 100, 100).Object.Add<Button>().AnswersReturn = true;
        Walk(Key.Return);
        Assert.True(_events.HasPressedByKey);

        Walk(Key.Tab);
        _canvas.FindBelow("a")!.IsSwitchedOn = false;
        Assert.Equal(["on"], Walk(Key.Return));
        Assert.False(_events.HasPressedByKey);
        _engine.Step(frames: 30);
        Walk(Key.Return);
        Assert.True(_events.HasPressedByKey);
    }

    /// <summary>
    /// Unlike in the test before, one Return is enough here: after the wait it both presses the
    /// button and finds the selection on it.
    /// </summary>
    [Fact]
    public void Whoever_goes_by_the_frame_finds_it_on_the_only_button_of_a_message()
    {
        Walk(Key.Tab);
        SceneObject message = Patch.Create("message", _canvas, 0, 0, 1920, 1080).Object;
        Patch.Create("on", message, 700, 900, 100, 100).Object.Add<Button>().AnswersReturn = true;
        _engine.Step(frames: 30);
        Walk(Key.Return);
        Assert.Equal((true, "on"), (_events.HasPressedByKey, _events.Selected?.Name));
    }

    /// <summary>
    /// The card was added last, so Tab reaches "d" fourth. The card's middle is nearer to "d" than
    /// that of "c", but it starts at y 101, just above the row's upper edge at 100, so Left passes
    /// it by.
    /// </summary>
    [Fact]
    public void Sideways_the_keys_stay_in_their_row()
    {
        Add("card", 110, 101);
        Assert.Equal(["d", "c"], Walk(Key.Tab, Key.Tab, Key.Tab, Key.Tab, Key.Left)[3..]);
        Assert.Equal(["d"], Walk(Key.Right));
    }

    /// <summary>
    /// The filter's middle, at x 25, is left of the middle of "a" at 50, but it lies wholly above.
    /// Only Up may reach it.
    /// </summary>
    [Fact]
    public void Sideways_leads_nowhere_to_what_lies_above()
    {
        Add("filter", -5, 320, size: new(60, 40));
        Assert.Equal(["a", "a", "filter"], Walk(Key.Tab, Key.Left, Key.Up));
    }

    [Fact]
    public void What_uses_keys_gets_them_first_and_hears_when_it_loses_the_selection()
    {
        Writer writer = _canvas.FindBelow("b")!.Add<Writer>();
        Pointer.MoveTo(new(250, 250));
        Pointer.Press(0);
        Pointer.Release(0);
        // Typed in the same frame as the click, so the text reaches the writer only if the click
        // has selected it first. The letters are beyond ASCII and must arrive unchanged.
        Keyboard.Type("Ü한");
        _engine.Step();
        Assert.Equal(writer.Object, _events.Selected);
        // The writer uses Left itself, so the selection stays on "b". It turns Down away, and that
        // moves on to "d".
        Assert.Equal(["b", "d"], Walk(Key.Left, Key.Down));
        Assert.Equal(["selected", "Ü한", "Left", "deselected"], writer.Lines);

        Pointer.Press(0);
        _engine.Step();
        // This point is on "c", which is clicked but takes no keys, so pressing it leaves nothing
        // selected.
        Pointer.MoveTo(new(50, 50));
        Pointer.Release(0);
        Pointer.Press(0);
        _engine.Step();
        Assert.Null(_events.Selected);
    }

    private sealed class Writer : Component, IKeyTarget
    {
        public readonly List<string> Lines = [];

        /// <summary>
        /// Returning true keeps the key from moving the selection; false passes it on.
        /// </summary>
        public bool OnStroke(Key key)
        {
            if (key != Key.Left) return false;
            Lines.Add("Left");
            return true;
        }

        public void OnTyped(string text) => Lines.Add(text);
        public void OnSelected() => Lines.Add("selected");
        public void OnDeselected() => Lines.Add("deselected");
    }

    /// <summary>
    /// An entry is null when nothing is selected. The selection is read after the frame that saw
    /// the press; the release is not seen until the next one.
    /// </summary>
    private List<string?> Walk(params Key[] keys)
    {
        List<string?> reached = [];
        foreach (Key key in keys)
        {
            Keyboard.Press(key);
            _engine.Step();
            Keyboard.Release(key);
            reached.Add(_events.Selected?.Name);
        }
        return reached;
    }

    /// <summary>
    /// Places the lower left corner within the parent, the canvas by default, at 100 by 100 unless
    /// a size is given. The Handle is what makes it clickable and so reachable by the keys.
    /// </summary>
    private void Add(string name, float x, float y, SceneObject? parent = null, Vector2? size = null)
    {
        (float width, float height) = size is { } own ? (own.X, own.Y) : (100, 100);
        Patch patch = Patch.Create(name, parent ?? _canvas, x, y, width, height);
        patch.Object.Add<Handle>().Lines = _lines;
    }
}
