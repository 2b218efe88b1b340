/*
 * Drives the pointer by hand over patches on a canvas and checks which listeners hear of it, and
 * in what order. AddHandle and AddBasket make patches of 100 by 100 whose listeners write into the
 * shared _lines. MoveTo and Click feed the Pointer and then step the engine, because the
 * EventSystem made with each test acts on input during a frame. Some tests ask HitTest or
 * ScreenSpace directly instead.
 */
using Rendmark.Engine.Input;
using Rendmark.Engine.Interface;
using Rendmark.Engine.Platform;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Tests.Text;
using Rendmark.Engine.Text;
using Rendmark.Engine.World;

namespace Rendmark.Engine.Tests.Input;

public sealed class PointerTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly EventSystem _events = Stage.Create("events").Add<EventSystem>();
    private readonly SceneObject _canvas = LayoutRect.Create("canvas").Object;
    private readonly List<string> _lines = [];

    public PointerTests() => _canvas.Add<Canvas>();

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// The hero covers x from 0 to 100, the enemy from 200 to 300. Moving 5 starts no drag, moving
    /// on to 250 does. The enemy hears of the drop before the hero's "end drag", so the source can
    /// still be asked about while it is being dropped. No click follows a drag.
    /// </summary>
    [Fact]
    public void A_drop_reaches_its_target_before_the_source_hears_the_end()
    {
        AddHandle("hero", 0);
        AddBasket("enemy", 200);

        MoveTo(50);
        Pointer.Press(0);
        _engine.Step();
        MoveTo(55);     // an unsteady hand is no drag
        MoveTo(250);
        Pointer.Release(0);
        _engine.Step();

        Assert.Equal(
            ["hero down", "enemy enter", "hero begin drag", "hero drag", "hero up", "enemy got hero", "hero end drag"],
            _lines);
    }

    /// <summary>
    /// The first click, at 250, gives three lines. The second press at 205 is let go at 196, which
    /// is 9 away and just left of the edge at 200: the element still gets its "up" but no click.
    /// </summary>
    [Fact]
    public void Up_goes_to_who_got_the_down_and_only_a_release_there_is_a_click()
    {
        AddHandle("b", 200);
        Click(250);
        MoveTo(205);
        Pointer.Press(0);
        _engine.Step();
        MoveTo(196);    // off the element, yet too near for a drag
        Pointer.Release(0);
        _engine.Step();
        Assert.Equal(["b down", "b up", "b click", "b down", "b up"], _lines);
    }

    /// <summary>
    /// The icon covers 10 to 30 both ways and has no listener of its own, so the press climbs to
    /// the row.
    /// </summary>
    [Fact]
    public void A_press_on_a_child_counts_for_the_nearest_listener_above()
    {
        Patch row = AddHandle("row", 0);
        Patch.Create("icon", row.Object, 10, 10, 20, 20);
        Click(15);
        Assert.Equal(["row down", "row up", "row click"], _lines);
    }

    /// <summary>
    /// A click that gets through adds three lines: down, up and click. An alpha of 0 does not let
    /// it through; either BlocksPointer on the group or TakesPointer on the patch has to be
    /// switched off.
    /// </summary>
    [Fact]
    public void An_element_that_takes_the_pointer_shields_what_lies_behind()
    {
        AddHandle("button", 0);
        Patch shield = Patch.Create("shield", _canvas, 0, 0, 1920, 1080);
        OpacityGroup group = shield.Object.Add<OpacityGroup>();
        group.Alpha = 0;
        Click(50);
        Assert.Empty(_lines);
        Assert.True(EventSystem.IsPointerOverInterface);

        group.BlocksPointer = false;
        Click(50);
        Assert.Equal(3, _lines.Count);

        group.BlocksPointer = true;
        shield.TakesPointer = false;
        Click(50);
        Assert.Equal(6, _lines.Count);

        // This point lies beside the button, and the shield no longer takes the pointer, so
        // nothing is under it.
        MoveTo(1000);
        Assert.False(EventSystem.IsPointerOverInterface);
    }

    /// <summary>
    /// Here the canvas made later lies in front until SortOrder puts it behind. Once disabled, it
    /// gets nothing even with the higher order.
    /// </summary>
    [Fact]
    public void The_foremost_canvas_gets_the_pointer_and_a_hidden_one_none()
    {
        AddHandle("game", 0);
        SceneObject above = LayoutRect.Create("hub").Object;
        Canvas hub = above.Add<Canvas>();
        Patch.Create("menu", above, 0, 0, 100, 100).Object.Add<Handle>().Lines = _lines;
        Click(50);
        Assert.Equal("menu click", _lines[^1]);

        hub.SortOrder = -1;
        Click(50);
        Assert.Equal("game click", _lines[^1]);

        hub.SortOrder = 1;
        hub.Enabled = false;
        // The last line is already "game click", so without clearing the next check would pass
        // even if nothing had happened.
        _lines.Clear();
        Click(50);
        Assert.Equal("game click", _lines[^1]);
    }

    /// <summary>
    /// The button hears "up" because the event system goes away, not because of the later release,
    /// and it gets no click. The full click at the end leaves no line at all.
    /// </summary>
    [Fact]
    public void Without_an_event_system_nothing_reacts_and_nothing_stays_pressed()
    {
        AddHandle("button", 0);
        MoveTo(50);
        Pointer.Press(0);
        _engine.Step();
        _events.Object.IsSwitchedOn = false;
        _engine.Step();
        Pointer.Release(0);
        _engine.Step();
        Click(50);
        Assert.Equal(["button down", "button up"], _lines);
    }

    /// <summary>
    /// Press and release both arrive before the one step, so the frame has to work through them in
    /// order instead of looking only at the final state of the button.
    /// </summary>
    [Fact]
    public void A_tap_shorter_than_a_frame_is_a_click()
    {
        AddHandle("button", 0);
        Pointer.MoveTo(new(50));
        Pointer.Press(0);
        Pointer.Release(0);
        _engine.Step();
        Assert.Equal("button click", _lines[^1]);
    }

    /// <summary>
    /// Going from 50 to 15 enters the inner patch without leaving the outer one, since the inner is
    /// its child. The wheel goes to the inner alone.
    /// </summary>
    [Fact]
    public void The_pointer_is_over_an_element_while_it_is_over_anything_inside()
    {
        Patch outer = AddBasket("outer", 0);
        Patch inner = Patch.Create("inner", outer.Object, 10, 10, 20, 20);
        inner.Object.Add<Basket>().Lines = _lines;
        MoveTo(50);
        MoveTo(15);
        Pointer.TurnWheel(0.1f);
        _engine.Step();
        // Switched off under the pointer, the inner patch writes no "exit", and the outer one is
        // not left either.
        inner.Object.IsSwitchedOn = false;
        _engine.Step();
        MoveTo(500);
        Assert.Equal(["outer enter", "inner enter", "inner wheel 0.1", "outer exit"], _lines);
    }

    /// <summary>
    /// The label is a child of the button. Without a listener of its own, its link passes the press
    /// up to the button. With Word added, a press on the link stops there, but one at 98, beyond
    /// the letters, still reaches the button.
    /// </summary>
    [Fact]
    public void A_linked_word_that_reacts_itself_does_not_press_the_button_below()
    {
        StyleSheet.Add("Linked", new TextStyle(TestFonts.Latin(), 600, 20, Color.Black));
        Patch button = AddHandle("button", 0);
        RichLabel text = LayoutRect.Create("text", button.Object).Object.Add<RichLabel>();
        (text.Style, text.Text, text.Align) = ("Linked", "<link=A>wwwwww</link>", Alignment.MiddleLeft);
        text.Rect.Size = new(100, 100);
        Click(50);
        Assert.Equal(["button down", "button up", "button click"], _lines);

        _lines.Clear();
        text.Object.Add<Word>().Lines = _lines;
        Click(50);
        Assert.Equal(["word down"], _lines);
        Click(98);
        Assert.Equal("button click", _lines[^1]);
    }

    /// <summary>
    /// The Bomb sits between two handles on the same object. Both must write their click, and the
    /// exception must end up as a single log entry.
    /// </summary>
    [Fact]
    public void A_failing_listener_does_not_stop_the_others()
    {
        Patch patch = AddHandle("button", 0);
        patch.Object.Add<Bomb>();
        patch.Object.Add<Handle>().Lines = _lines;
        Click(50);
        Assert.Equal(2, _lines.Count(line => line == "button click"));
        Assert.Equal(LogSeverity.Exception, Assert.Single(_engine.Entries).Severity);
    }

    [Fact]
    public void Elements_of_one_canvas_under_a_point_come_foremost_first()
    {
        Patch below = AddHandle("below", 0), above = AddHandle("above", 50);
        List<Graphic> found = [];
        HitTest.Under(_canvas.Get<Canvas>()!, new(75, 50), found);
        Assert.Equal([above, below], found);
        // The list still holds two elements from the call before, so this also checks that Under
        // empties it first.
        HitTest.Under(_canvas.Get<Canvas>()!, new(25, 50), found);
        Assert.Equal([below], found);
    }

    /// <summary>
    /// The marker is one unit wide with its middle at 0.5. Seen from x 0 at distance 10 it lies
    /// right of the centre of view; from x 1 at distance 5 it lies left of it, so its place on the
    /// screen moves left.
    /// </summary>
    [Fact]
    public void A_button_in_the_world_takes_clicks_wherever_the_camera_shows_it()
    {
        SceneObject eye = Stage.Create("eye");
        eye.Tag = "MainCamera";
        eye.Add<Camera>();
        eye.Transform.Position = new(0, 0, -10);
        SceneObject map = LayoutRect.Create("map").Object;
        map.Add(new Canvas { Kind = CanvasKind.World });
        LayoutRect marker = Patch.Create("marker", map, 0, 0, 1, 1).Rect;
        marker.Object.Add<Handle>().Lines = _lines;

        Vector2 before = ScreenSpace.Cover(marker).Center;
        eye.Transform.Position = new(1, 0, -5);
        Vector2 after = ScreenSpace.Cover(marker).Center;
        Assert.True(after.X < before.X - 100);

        // The old place is empty now, because the hit test goes by where the camera stands at this
        // moment.
        Assert.Null(HitTest.Foremost(before));
        Assert.Equal(marker, HitTest.Foremost(after)?.Rect);
        // Turns the screen point back into the marker's own space, rounded to hundredths to allow
        // for float error. The middle of a 1 by 1 patch is 0.5 both ways.
        Assert.Equal(new Vector2(0.5f), Vector2.Round(ScreenSpace.ToLocalPoint(marker, after) * 100) / 100);
    }

    [Fact]
    public void A_pointer_over_a_full_screen_allocates_nothing()
    {
        for (int i = 0; i < 300; i++) AddBasket("tile", i).Object.Add<OpacityGroup>();
        // Runs a frame before the counting starts, so that buffers which grow once are not
        // counted. The tiles end at x 399, so the pointer rests beside them.
        MoveTo(1000);
        _lines.Clear();
        // Counts this thread only, which is enough because Step runs the frame on the calling
        // thread.
        long before = GC.GetAllocatedBytesForCurrentThread();
        _engine.Step(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private sealed class Word : Component, IPointerPress
    {
        public List<string> Lines = [];

        public void OnPointerDown(PointerEvent pointer) => Lines.Add("word down");
        /// <summary>
        /// Left empty so that a press on the word shows as the single line "word down".
        /// </summary>
        public void OnPointerUp(PointerEvent pointer) { }
    }

    private sealed class Bomb : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer) => throw new InvalidOperationException("broken");
    }

    private Patch AddHandle(string name, float x)
    {
        Patch patch = Patch.Create(name, _canvas, x, 0, 100, 100);
        patch.Object.Add<Handle>().Lines = _lines;
        return patch;
    }

    private Patch AddBasket(string name, float x)
    {
        Patch patch = Patch.Create(name, _canvas, x, 0, 100, 100);
        patch.Object.Add<Basket>().Lines = _lines;
        return patch;
    }

    private void MoveTo(float x)
    {
        // Small x values use the same y, so that 15 lands inside the small patches that span 10 to
        // 30. Others use 50, half the height of a handle.
        Pointer.MoveTo(new(x, x < 30 ? x : 50));
        _engine.Step();
    }

    /// <summary>
    /// Takes three frames, one each for the move, the press and the release.
    /// </summary>
    private void Click(float x)
    {
        MoveTo(x);
        Pointer.Press(0);
        _engine.Step();
        Pointer.Release(0);
        _engine.Step();
    }
}
