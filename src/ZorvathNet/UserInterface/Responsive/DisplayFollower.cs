namespace ZorvathNet.UserInterface;

/// <summary>A part that sets itself up anew whenever the shape of the window or the display mode changes.</summary>
public abstract class DisplayFollower : Component
{
    private Preferences? _prefs;

    protected Preferences.DisplayMode Mode => CoreApplication.Instance.Preferences.InterfaceDisplayMode;

    protected LayoutRect Rect => (LayoutRect)Transform;

    protected override void OnEnabled()
    {
        _prefs = CoreApplication.Instance.Preferences;
        _prefs.AspectDidChange += Follow;
        _prefs.InterfaceDisplayModeDidChange += Follow;
        Follow();
    }

    protected override void OnDisabled()
    {
        _prefs?.AspectDidChange -= Follow;
        _prefs?.InterfaceDisplayModeDidChange -= Follow;
    }

    protected abstract void Follow();

    /// <summary>The entry for the present mode, or else the last one for no mode in particular.</summary>
    protected T Choose<T>(IEnumerable<T> entries) where T : DisplayValues =>
        entries.FirstOrDefault(entry => entry.displayMode == Mode)
            ?? entries.Last(entry => entry.displayMode == Preferences.DisplayMode.Unknown);

    protected static T ByMode<T>(Preferences.DisplayMode mode, T small, T regular, T big) => mode switch
    {
        Preferences.DisplayMode.Small => small,
        Preferences.DisplayMode.Big => big,
        _ => regular,
    };
}
