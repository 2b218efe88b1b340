namespace ZorvathNet.UserInterface;

/// <summary>A template for each display mode that needs its own, and one for all others.</summary>
public sealed class PerDisplayModeGameObject
{
    public Template generic = null!;
    public Template? small;
    public Template? regular;
    public Template? big;

    public Template this[Preferences.DisplayMode mode] => mode switch
    {
        Preferences.DisplayMode.Small => small,
        Preferences.DisplayMode.Regular => regular,
        Preferences.DisplayMode.Big => big,
        _ => null,
    } ?? generic;
}
