namespace ZorvathNet.UserInterface;

/// <summary>Makes a button on or off, which two layers show.</summary>
public sealed class ToggleButton : Component
{
    public SceneObject? onLayer;
    public SceneObject? offLayer;

    public bool IsOn
    {
        get;
        set
        {
            field = value;
            Show(value);
        }
    }

    protected override void OnEnabled() => Show(IsOn);

    public void OnButtonClicked() => IsOn = !IsOn;

    private void Show(bool isOn)
    {
        onLayer?.IsSwitchedOn = isOn;
        offLayer?.IsSwitchedOn = !isOn;
    }
}
