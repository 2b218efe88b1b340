/*
 * Drives a text field with simulated keys and pointer and checks its text, its signals and the
 * clipboard. xUnit builds the class anew for each test case, so the constructor sets up styles,
 * canvas and field, and Dispose ends the engine. Type and Press queue input and then run a frame,
 * in which the field takes it in. Changed and Ended write to the same list, which therefore shows
 * their order as well.
 */
using Rendmark.Engine.Input;
using Rendmark.Engine.Interface;
using Rendmark.Engine.Platform;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Tests.Text;
using Rendmark.Engine.Text;

namespace Rendmark.Engine.Tests.Interface;

public sealed class TextFieldTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the engine exists before the event system and
    /// the canvas are created.
    /// </summary>
    private readonly Headless _engine = new();
    private readonly EventSystem _events = Stage.Create("events").Add<EventSystem>();
    private readonly SceneObject _canvas = LayoutRect.Create("canvas").Object;
    private readonly TextField _field;
    private readonly List<string> _lines = [];

    public TextFieldTests()
    {
        StyleSheet.Add("Body", new TextStyle(TestFonts.Latin(), 600, 24, Color.White));
        StyleSheet.Add("Hint", new TextStyle(TestFonts.Latin(), 600, 24, Color.White));
        _canvas.Add<Canvas>();
        LayoutRect rect = LayoutRect.Create("name", _canvas);
        rect.Size = new(300, 56);
        _field = rect.Object.Add<TextField>();
        _field.Changed.Add(text => _lines.Add(text));
        _field.Ended.Add(text => _lines.Add($"{text} (end)"));
        _engine.Step();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Typing_ends_with_return_or_the_loss_of_the_selection()
    {
        _field.StartEditing();
        Type("Ré");
        Type("한");
        Press(Key.Return);
        Assert.False(_field.IsEditing);
        // The field has used the key, yet other readers of the keyboard can still see it in this
        // frame.
        Assert.True(Keyboard.WentDown(Key.Return));
        // Nothing calls StartEditing here: the field is still selected after Return, and typing
        // starts afresh, giving "x" and not "Ré한x".
        Type("x");
        // Editing ends at once, without a step, so "x (end)" is noted before "code".
        _events.Selected = null;
        _field.Text = "code";
        _field.SetSilently("silent");
        Assert.Equal(["Ré", "Ré한", "Ré한 (end)", "x", "x (end)", "code"], _lines);

        _field.StartEditing();
        Type("lost");
        Press(Key.Escape);
        // Escape brings back the text from before the editing, which SetSilently had put there.
        Assert.Equal("silent", _field.Text);
        _field.StartEditing();
        Type("kept");
        Press(Key.Return);
        Press(Key.Escape);
        // Return had already confirmed "kept", so the Escape after it finds nothing to take back.
        Assert.Equal("kept", _field.Text);
        _field.StartEditing();
        _field.Object.IsSwitchedOn = false;
        Assert.False(_field.IsEditing);
    }

    [Fact]
    public void A_text_can_be_corrected_after_return()
    {
        _field.StartEditing();
        Type("secreT");
        Press(Key.Return);
        Press(Key.Backspace);
        Type("t");
        Assert.Equal("secret", _field.Text);
        // Goes back to what Return confirmed, not to the empty text from before the first editing.
        Press(Key.Escape);
        Assert.Equal("secreT", _field.Text);
    }

    [Fact]
    public void The_selection_can_be_replaced_copied_and_cut_but_never_from_a_password()
    {
        _field.Text = "one two three";
        _field.StartEditing();
        Press(Key.End);
        // Selects the last word, "three", which the cut then moves to the clipboard.
        Press(Key.Left, Key.Control, Key.Shift);
        Press(Key.X, Key.Control);
        Assert.Equal("one two ", _field.Text);
        Press(Key.Home);
        Press(Key.V, Key.Control);
        Assert.Equal("threeone two ", _field.Text);

        _field.IsPassword = true;
        Press(Key.A, Key.Control);
        Press(Key.C, Key.Control);
        Press(Key.X, Key.Control);
        // The clipboard still holds "three" from the earlier cut, and the refused cut left the
        // text whole.
        Assert.Equal(("three", "threeone two "), (Clipboard.Text, _field.Text));
        // The selection made by Control+A outlived the refused copy and cut, so one Backspace
        // empties the field.
        Press(Key.Backspace);
        Assert.Equal("", _field.Text);
    }

    [Fact]
    public void The_pointer_places_the_caret_and_selects()
    {
        _field.Text = "abcdef";
        Label label = _field.Object.FindBelow("Label")!.Get<Label>()!;
        // The middle of the label's left edge on the screen; the Left of a character is added to
        // it.
        Vector2 start = ScreenSpace.Cover(label.Rect).Center - new Vector2(label.Rect.Size.X / 2, 0);
        Pointer.MoveTo(start + new Vector2(label.Layout.Characters[2].Left, 0));
        Pointer.Press(0);
        _engine.Step();
        // Dragging from the left of character 2 to the left of character 4 selects "cd", which the
        // "-" replaces.
        Pointer.MoveTo(start + new Vector2(label.Layout.Characters[4].Left, 0));
        _engine.Step();
        Pointer.Release(0);
        Type("-");
        Assert.Equal("ab-ef", _field.Text);
    }

    /// <summary>
    /// Line breaks and tabs are dropped without counting towards the limit, and a limit of 0 lets
    /// in any length. A limit of 2 holds two whole emoji, though each consists of several chars.
    /// Numbers take a minus at the start only, and a decimal takes one point: "-1-2.5.a0" becomes
    /// "-12.50".
    /// </summary>
    [Theory]
    [InlineData(InputForm.Any, 4, "a\nb\tcdef", "abcd")]
    [InlineData(InputForm.Any, 2, "👩‍🚒👍🏽x", "👩‍🚒👍🏽")]
    [InlineData(InputForm.Integer, 0, "-1-2.5a", "-125")]
    [InlineData(InputForm.Decimal, 0, "-1-2.5.a0", "-12.50")]
    public void Only_what_fits_the_form_gets_in(InputForm form, int limit, string typed, string expected)
    {
        (_field.Form, _field.Limit) = (form, limit);
        _field.StartEditing();
        Type(typed);
        Assert.Equal(expected, _field.Text);
        // One Backspace must remove one whole text element, not one char of an emoji.
        Press(Key.Backspace);
        Assert.Equal(new System.Globalization.StringInfo(expected).LengthInTextElements - 1,
            new System.Globalization.StringInfo(_field.Text).LengthInTextElements);
    }

    private void Type(string text)
    {
        Keyboard.Type(text);
        _engine.Step();
    }

    /// <summary>
    /// Holds the other keys down before the main one and lets go after the step, so the frame sees
    /// the full combination.
    /// </summary>
    private void Press(Key key, params Key[] held)
    {
        foreach (Key other in held) Keyboard.Press(other);
        Keyboard.Press(key);
        _engine.Step();
        Keyboard.Release(key);
        foreach (Key other in held) Keyboard.Release(other);
    }
}
