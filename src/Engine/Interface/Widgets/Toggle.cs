namespace Rendmark.Engine.Interface;

/// <summary>On or off; one click changes it. In a group at most one is on.</summary>
public sealed class Toggle : Control, IPointerClick
{
    /// <summary>Raised whenever the value really changes, by the player or by code.</summary>
    public Signal<bool> Changed = new();

    /// <summary>For texts beside the toggle while it is disabled.</summary>
    public Color DisabledColor = Color.FromBytes(124, 144, 138);

    [Saved] private bool _isOn;
    [Saved] private ToggleGroup? _group;

    public Toggle() => Style = WidgetStyles.Toggle;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value) return;
            Show(value);
            if (value) _group.OrNone()?.SwitchOthersOff(this, isSilent: false);
            Changed.Raise(value);
        }
    }

    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            _group.OrNone()?.Remove(this);
            _group = value;
            if (IsRunning) Join();
        }
    }

    protected override bool LooksOn => _isOn;

    /// <summary>Sets the value without telling anybody, also where others of its group go off.</summary>
    public void SetSilently(bool isOn)
    {
        Show(isOn);
        if (isOn) _group.OrNone()?.SwitchOthersOff(this, isSilent: true);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button != 0 || !IsUsable) return;
        if (_isOn && _group.Exists() && !_group.AllowsNone) return;
        IsOn = !_isOn;
    }

    protected override void OnEnabled() => Join();

    protected override void OnDisabled() => _group.OrNone()?.Remove(this);

    private void Join()
    {
        if (!_group.Exists()) return;
        _group.Add(this);
        if (_isOn) _group.SwitchOthersOff(this, isSilent: false);
    }

    private void Show(bool isOn)
    {
        _isOn = isOn;
        ShowState();
    }
}
