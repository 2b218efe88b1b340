namespace Rendmark.Engine.Interface;

/// <summary>
/// A painted part that the player can use. It looks as it stands: at rest, under the pointer, pressed, disabled.
/// While it is disabled it still takes the pointer, so that a click on it never goes to what lies behind.
/// </summary>
public abstract class Control : Panel, IPointerHover, IPointerPress
{
    private const float PressSeconds = 0.06f;
    private const float ChangeSeconds = 0.12f;

    /// <summary>While nothing is selected, Tab and the arrows begin here.</summary>
    public bool IsFirstStop;

    /// <summary>For the ground beside a dialog, or a second way to press what another control offers: the keys pass over it.</summary>
    public bool IsForPointerOnly;

    [Saved] private bool _interactable = true;
    [Saved] private FormerLook? _formerLook;

    private bool _isHovered, _isPressed;

    /// <summary>Where Tab leads from here; null leaves that to the order of the tree.</summary>
    public Control? NextStop { get; set; }

    /// <summary>The same for Tab with Shift.</summary>
    public Control? PreviousStop { get; set; }

    /// <summary>The control's own switch; an opacity group around it can disable it too.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            ShowState();
        }
    }

    /// <summary>True when the player can use the control now.</summary>
    public bool IsUsable => _interactable && IsRunning && OpacityGroup.AllowsInput(Object);

    /// <summary>True for what is switched on or chosen: it has looks of its own.</summary>
    protected virtual bool LooksOn => false;

    public virtual void OnPointerEnter(PointerEvent pointer)
    {
        _isHovered = true;
        ShowState();
    }

    public virtual void OnPointerExit(PointerEvent pointer)
    {
        _isHovered = false;
        ShowState();
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        _isPressed = true;
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        _isPressed = false;
        ShowState();
    }

    /// <summary>Brings the look in line with how the control stands, that of the texts inside too.</summary>
    protected internal virtual void ShowState()
    {
        if (Object == null) return;
        string state = FindState();
        if (state != State && IsRunning && Style.Length > 0) FadeFromLook();
        State = state;
        TellTexts(Object);
    }

    private protected override void OnRunningChanged()
    {
        base.OnRunningChanged();
        // What was hidden under the pointer hears no exit.
        _isHovered = _isPressed = false;
        State = FindState();
        ShowState();
    }

    private string FindState() =>
        !IsUsable ? LooksOn ? WidgetStates.OnDisabled : WidgetStates.Disabled
        : _isPressed && _isHovered ? LooksOn ? WidgetStates.OnPressed : WidgetStates.Pressed
        : _isPressed || _isHovered ? LooksOn ? WidgetStates.OnHover : WidgetStates.Hover
        : LooksOn ? WidgetStates.On : WidgetStates.Normal;

    private void FadeFromLook()
    {
        _formerLook ??= Object.Add<FormerLook>();
        _formerLook.Show(this, _isPressed ? PressSeconds : ChangeSeconds);
    }

    private void TellTexts(SceneObject at)
    {
        foreach (SceneObject child in at.Children)
        {
            if (child.Get<Control>() != null) continue;
            if (child.Get<Label>() is { } label) label.State = State;
            TellTexts(child);
        }
    }
}
