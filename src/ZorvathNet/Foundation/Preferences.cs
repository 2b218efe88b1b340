namespace ZorvathNet.Foundation;

/// <summary>Tells the screens of the online services the shape of the window.</summary>
public sealed class Preferences
{
    public enum Orientation
    {
        Unknown = 0,
        Horizontal = 1,
        Vertical = 2,
    }

    public enum DisplayMode
    {
        Unknown = 0,
        Small = 1,
        Regular = 2,
        Big = 3,
    }

    private const string _kDisplayModeKey = "DisplayMode";

    private float _aspect;
    private Orientation _interfaceOrientation;

    public event Action? AspectDidChange;

    public event Action? InterfaceOrientationDidChange;

    public event Action? InterfaceDisplayModeDidChange;

    /// <summary>Width by height.</summary>
    public float Aspect
    {
        get
        {
            UpdateAspect();
            return _aspect;
        }
    }

    public Orientation InterfaceOrientation
    {
        get
        {
            UpdateInterfaceOrientation();
            return _interfaceOrientation;
        }
    }

    /// <summary>Always reads as regular, whatever was written: the screens scale with the window.</summary>
    public DisplayMode InterfaceDisplayMode
    {
        get => DisplayMode.Regular;
        set
        {
            KeyValueStore.SetString(_kDisplayModeKey, value.ToString());
            InterfaceDisplayModeDidChange?.Invoke();
        }
    }

    public bool IsDesktop => true;

    /// <summary>Goes by the window, since scenes without a board have no camera.</summary>
    public void UpdateAspect()
    {
        float aspect = (float)Screen.Width / Screen.Height;
        if (aspect == _aspect) return;
        _aspect = aspect;
        AspectDidChange?.Invoke();
    }

    public void UpdateInterfaceOrientation()
    {
        Orientation orientation = Aspect < 1 ? Orientation.Vertical : Orientation.Horizontal;
        if (orientation == _interfaceOrientation) return;
        _interfaceOrientation = orientation;
        InterfaceOrientationDidChange?.Invoke();
    }
}
