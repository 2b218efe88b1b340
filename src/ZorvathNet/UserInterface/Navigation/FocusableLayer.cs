namespace ZorvathNet.UserInterface;

/// <summary>Marks a screen of the online services: while one shows, a gamepad leads the focus through its controls.</summary>
public sealed class FocusableLayer : Component
{
    /// <summary>Gets the focus when nothing has it; otherwise the first control does.</summary>
    public Control? firstFocusable;

    private UINavigationManager? _manager;

    /// <summary>What had the keys when the screen opened. It gets them back.</summary>
    public SceneObject? Opener { get; private set; }

    protected override void OnCreated() => firstFocusable?.IsFirstStop = true;

    protected override void OnEnabled()
    {
        Opener = EventSystem.Current?.Selected;
        (_manager = CoreApplication.Instance.UINavigationManager).RegisterFocusableLayer(this);
    }

    protected override void OnDisabled() => _manager?.UnRegisterFocusableLayer(this);
}
