/*
 * Builds the parts seen in a text field and places the caret and the selection by the measured
 * characters of the label. TextField calls Show first, then ShowCaret while editing or HideCaret
 * otherwise; the order matters, because the caret is measured in the layout of the text just set.
 * CharacterAt goes the other way, from a pointer to an index, and OnUpdate makes the caret blink.
 */
namespace Rendmark.Engine.Interface;

/// <summary>What is seen inside a text field: its text or a hint, the caret and the ground of what is selected.</summary>
internal sealed class TextFieldFace : Component
{
    private const float Margin = 22;
    private const float CaretWidth = 3;
    private const float BlinkSeconds = 0.55f;

    [Saved] private Label _text = null!;
    [Saved] private Label _hint = null!;
    [Saved] private Panel _selection = null!;
    [Saved] private Panel _caret = null!;

    private float _caretShownAt;

    private LayoutRect Window => (LayoutRect)Transform;

    public static TextFieldFace Create(SceneObject field)
    {
        LayoutRect window = LayoutRect.Create("Text", field);
        window.Fill(Margin, 0, Margin, 0);
        window.Object.Add<ClippingMask>();
        TextFieldFace face = window.Object.Add<TextFieldFace>();
        face._selection = AddPart<Panel>("Selection", window);
        face._selection.Style = WidgetStyles.TextSelection;
        face._hint = AddPart<Label>("Hint", window);
        face._hint.Style = "Hint";
        face._text = AddPart<Label>("Label", window);
        face._caret = AddPart<Panel>("Caret", window);
        face._caret.Style = WidgetStyles.Caret;
        // Caret, selection and pointer are matched to characters by horizontal place alone, which
        // needs the text on one line.
        face._hint.Wraps = face._text.Wraps = false;
        return face;
    }

    public void Show(string text, string hint, string state)
    {
        _text.Text = text;
        _hint.Text = text.Length == 0 ? hint : "";
        _text.State = _hint.State = state;
    }

    /// <summary>Places the caret, and the text so that the caret can be seen.</summary>
    public void ShowCaret(int caret, int from, int to)
    {
        float place = PlaceOf(caret), room = Window.Size.X - CaretWidth;
        float shift = Numbers.Clamp(_text.Rect.OffsetMin.X, room - place, -place);
        // No character has so high an index, so this is the right edge of the last one: a text
        // that fits whole, with room for the caret behind it, starts at the left.
        if (PlaceOf(int.MaxValue) <= room) shift = 0;
        // Equal offsets move the rectangle without resizing it.
        _text.Rect.OffsetMin = _text.Rect.OffsetMax = new(shift, 0);

        float height = _text.Size;
        Span(_caret.Rect, place + shift, CaretWidth, height);
        Span(_selection.Rect, PlaceOf(from) + shift, PlaceOf(to) - PlaceOf(from), height * 1.3f);
        _selection.Opacity = from == to ? 0 : 1;
        // Restarts the blinking, so the caret is lit for the first 0.55 seconds after a stroke or
        // move.
        _caretShownAt = Clock.RealNow;
        _caret.Enabled = true;
    }

    public void HideCaret()
    {
        _caret.Enabled = false;
        _selection.Opacity = 0;
        _text.Rect.OffsetMin = _text.Rect.OffsetMax = Vector2.Zero;
    }

    /// <summary>The place in the text that lies nearest to a point of the screen.</summary>
    public int CharacterAt(Vector2 point)
    {
        float x = ScreenSpace.ToLocalPoint(_text.Rect, point).X - _text.Rect.Area.X;
        // The middle of a character decides: with edges at 10 and 20, 14 gives its own index and
        // 16 goes on to the next. Past the last middle, or in an empty text, the result is the
        // text's length.
        foreach (TextCharacter character in _text.Layout.Characters)
            if (x < (character.Left + character.Right) / 2) return character.Index;
        return _text.Text.Length;
    }

    protected override void OnUpdate()
    {
        // One round lasts 1.1 seconds: 0.6 after the start the caret is dark, at 1.2 it is lit
        // again.
        if (_caret.Enabled) _caret.Opacity = (Clock.RealNow - _caretShownAt) % (2 * BlinkSeconds) < BlinkSeconds ? 1 : 0;
    }

    /// <summary>
    /// An index that begins no character takes the left edge of the next one; past the end it is
    /// the last right edge, and 0 without characters.
    /// </summary>
    private float PlaceOf(int index)
    {
        IReadOnlyList<TextCharacter> characters = _text.Layout.Characters;
        foreach (TextCharacter character in characters)
            if (character.Index >= index) return character.Left;
        return characters.Count > 0 ? characters[^1].Right : 0;
    }

    /// <summary>Places a part along the line of text, in the middle of the field.</summary>
    private static void Span(LayoutRect part, float start, float width, float height)
    {
        (part.AnchorMin, part.AnchorMax, part.Pivot) = (new(0, 0.5f), new(0, 0.5f), new(0, 0.5f));
        (part.AnchoredPosition, part.SizeDelta) = (new(start, 0), new(width, height));
    }

    private static T AddPart<T>(string name, LayoutRect window) where T : Graphic, new()
    {
        LayoutRect rect = LayoutRect.Create(name, window.Object);
        rect.Fill();
        T part = rect.Object.Add<T>();
        // Leaves presses and drags to the field, which handles them itself.
        part.TakesPointer = false;
        return part;
    }
}
