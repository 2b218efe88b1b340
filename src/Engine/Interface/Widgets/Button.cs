namespace Rendmark.Engine.Interface;

/// <summary>Raises a click when the player presses and releases it, or when code does so.</summary>
public class Button : Control, IPointerClick
{
    public Signal Clicked = new();

    /// <summary>Raised in place of a click while the button is disabled.</summary>
    public Signal Refused = new();

    /// <summary>Raised at once when the player presses, and when the player lets go, wherever that is.</summary>
    public Signal Pressed = new();
    public Signal Released = new();

    /// <summary>The way back: Escape presses it too, unless something lies over it.</summary>
    public bool AnswersEscape;

    /// <summary>The way on: Return presses it while nothing is selected, unless something lies over it.</summary>
    public bool AnswersReturn;

    /// <summary>For plus and minus: a key that is held presses it again and again.</summary>
    public bool RepeatsByKey;

    [Saved] private Image? _image;
    [Saved] private StateSprites? _sprites;

    public Button() => Style = WidgetStyles.Button;

    /// <summary>Shows the button's pictures where it has some.</summary>
    public Image? Image
    {
        get => _image;
        set
        {
            _image = value;
            ShowState();
        }
    }

    public StateSprites? Sprites
    {
        get => _sprites;
        set
        {
            _sprites = value;
            ShowState();
        }
    }

    public void Click()
    {
        if (IsUsable) Clicked.Raise();
        else Refused.Raise();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == 0) Click();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (pointer.Button == 0 && IsUsable) Pressed.Raise();
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        if (pointer.Button == 0) Released.Raise();
    }

    protected internal override void ShowState()
    {
        base.ShowState();
        if (_image.Exists() && _sprites != null) _image.Sprite = _sprites.For(State);
    }
}
