namespace Rendmark.Engine.Interface;

/// <summary>
/// A line that the player types into, with selection and clipboard. Editing starts with the selection of the field, or
/// later with the first letter, and ends with Return or when the field loses the selection.
/// </summary>
public sealed class TextField : Control, IPointerDrag, IKeyTarget, IAfterReading
{
    /// <summary>Raised whenever the text really changes, by the player or by code.</summary>
    public Signal<string> Changed = new();

    /// <summary>Raised when the player has finished.</summary>
    public Signal<string> Ended = new();

    /// <summary>Raised after <see cref="Ended"/> when it was Return that ended the typing.</summary>
    public Signal Submitted = new();

    /// <summary>Players can type as soon as the field appears.</summary>
    public bool EditsAtOnce;

    [Saved] private string _text = "";
    [Saved] private string _hint = "";
    [Saved] private bool _isPassword;
    [Saved] private InputForm _form;
    [Saved] private int _limit;
    [Saved] private TextFieldFace? _face;

    private readonly TextLineEdit _edit = new();
    private string _textBefore = "";

    public TextField() => Style = WidgetStyles.TextField;

    public string Text
    {
        get => _text;
        set
        {
            if (_text == value) return;
            SetSilently(value);
            Changed.Raise(value);
        }
    }

    /// <summary>Shown while the field is empty.</summary>
    public string Hint { get => _hint; set => Set(ref _hint, value); }

    /// <summary>Shows dots; can be switched while the field is filled.</summary>
    public bool IsPassword { get => _isPassword; set => Set(ref _isPassword, value); }

    public InputForm Form { get => _form; set => _form = value; }

    /// <summary>The most characters that fit in; 0 for any number.</summary>
    public int Limit { get => _limit; set => _limit = value; }

    public bool IsEditing { get; private set; }

    bool IPointerDrag.DragsAtOnce => true;

    protected override bool LooksOn => IsEditing;

    /// <summary>Sets the text without telling anybody.</summary>
    public void SetSilently(string text)
    {
        _edit.Set(text);
        _text = text;
        Show();
    }

    /// <summary>Selects the field and all that is in it, ready to type.</summary>
    public void StartEditing()
    {
        if (!IsUsable) return;
        if (EventSystem.Current is { } events) events.Selected = Object;
        Begin();
    }

    public void StopEditing()
    {
        if (!IsEditing) return;
        IsEditing = false;
        ShowState();
        Show();
        Ended.Raise(_text);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (pointer.Button != 0 || !IsUsable) return;
        Begin();
        _edit.MoveTo(_face!.CharacterAt(pointer.Position), extends: Keyboard.IsHeld(Key.Shift));
        Show();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsEditing) return;
        _edit.MoveTo(_face!.CharacterAt(pointer.Position), extends: true);
        Show();
    }

    public void OnSelected() => Begin();

    public void OnDeselected() => StopEditing();

    public void OnTyped(string text)
    {
        if (!IsUsable || Keyboard.IsHeld(Key.Control) || Keyboard.IsHeld(Key.Meta)) return;
        Begin();
        _edit.Insert(text, _form, _limit);
        Adopt();
    }

    public bool OnStroke(Key key)
    {
        // A text of one line has no use for up and down, so they lead on.
        if (!IsUsable || key is Key.Tab or Key.Up or Key.Down) return false;
        if (!IsEditing && key is Key.Left or Key.Right or Key.Escape) return false;
        // With nothing to take back, Escape means the screen.
        bool takesBack = key != Key.Escape || _text != _textBefore;
        Edit(key);
        return takesBack;
    }

    protected override void OnCreated()
    {
        _face ??= TextFieldFace.Create(Object);
        Show();
    }

    protected override void OnEnabled()
    {
        if (EditsAtOnce) StartEditing();
    }

    protected override void OnDisabled() => StopEditing();

    protected override void OnSizeChanged() => Show();

    void IAfterReading.AfterReading() => _edit.Set(_text);

    private void Begin(bool selectsAll = true)
    {
        if (IsEditing || !IsUsable) return;
        IsEditing = true;
        _textBefore = _text;
        if (selectsAll) _edit.SelectAll();
        ShowState();
        Show();
    }

    private void Edit(Key key)
    {
        bool extends = Keyboard.IsHeld(Key.Shift), hasCommand = Keyboard.IsHeld(Key.Control) || Keyboard.IsHeld(Key.Meta);
        switch (key)
        {
            case Key.Return or Key.KeypadEnter when IsEditing:
                StopEditing();
                Submitted.Raise();
                return;
            case Key.Return or Key.KeypadEnter: Begin(); return;
            case Key.Escape: GiveUp(); return;
            case Key.Left: _edit.Step(-1, hasCommand, extends); break;
            case Key.Right: _edit.Step(1, hasCommand, extends); break;
            case Key.Home: _edit.MoveTo(0, extends); break;
            case Key.End: _edit.MoveTo(_text.Length, extends); break;
            case Key.Backspace: _edit.Delete(-1, hasCommand); break;
            case Key.Delete: _edit.Delete(1, hasCommand); break;
            case Key.A when hasCommand: _edit.SelectAll(); break;
            case Key.C when hasCommand: Copy(); break;
            case Key.X when hasCommand && Copy(): _edit.Delete(1, byWord: false); break;
            case Key.V when hasCommand: _edit.Insert(Clipboard.Text, _form, _limit); break;
            default: return;
        }
        // Whoever corrects a text after Return goes on where it was changed. All selected, the next letter would replace the rest.
        Begin(selectsAll: false);
        Adopt();
    }

    /// <summary>A password stays where it is.</summary>
    private bool Copy()
    {
        if (_isPassword || _edit.Selected.Length == 0) return false;
        Clipboard.Text = _edit.Selected;
        return true;
    }

    private void GiveUp()
    {
        _edit.Set(_textBefore);
        Adopt();
        StopEditing();
    }

    /// <summary>Takes over what the player made of the text.</summary>
    private void Adopt()
    {
        bool hasChanged = _text != _edit.Text;
        _text = _edit.Text;
        Show();
        if (hasChanged) Changed.Raise(_text);
    }

    private void Show()
    {
        if (!_face.Exists()) return;
        string shown = _isPassword ? new string('◆', _text.Length) : _text;
        _face.Show(shown, _hint, State);
        if (IsEditing) _face.ShowCaret(_edit.Caret, _edit.From, _edit.To);
        else _face.HideCaret();
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        Show();
    }
}
