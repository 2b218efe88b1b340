namespace Orvik.Core;

/// <summary>A toggle with a label that shows whether it can be used, and a sound for each way.</summary>
public sealed class UIToggle : Component
{
    public Toggle? ToggleElement;
    public Label? Label;
    public SoundEvent EventOnToggleOn;
    public SoundEvent EventOnToggleOff;

    private static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    private Color _defaultLabelColor;
    private bool _initialized;

    protected override void OnCreated() => Initialize();

    public void SetInteractable(bool isInteractable)
    {
        Initialize();
        if (ToggleElement != null) ToggleElement.Interactable = isInteractable;
        if (Label != null) Label.Color = isInteractable ? _defaultLabelColor : ToggleElement?.DisabledColor ?? Grey;
    }

    /// <summary>Layouts bind the toggle's change to this.</summary>
    public void OnToggleChanged()
    {
        if (!_initialized || !Object.IsActive || ToggleElement == null) return;
        SoundEvent sound = ToggleElement.IsOn ? EventOnToggleOn : EventOnToggleOff;
        if (sound.IsSet) AudioController.Post(sound.Name);
    }

    // A toggle can be disabled before it is ever seen, and must still know its label's own colour.
    private void Initialize()
    {
        if (_initialized) return;
        _initialized = true;
        ToggleElement ??= Get<Toggle>();
        if (Label != null) _defaultLabelColor = Label.Color;
    }
}
