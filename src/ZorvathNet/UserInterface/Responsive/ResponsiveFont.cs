namespace ZorvathNet.UserInterface;

/// <summary>Gives the label on its object the size for the display mode.</summary>
public sealed class ResponsiveFont : DisplayFollower
{
    public float smallFontSize;
    public float regularFontSize;
    public float bigFontSize;

    public event Action? OnFontIsResized;

    public float FontSizeForDisplayMode(Preferences.DisplayMode mode) => ByMode(mode, smallFontSize, regularFontSize, bigFontSize);

    protected override void Follow()
    {
        Get<Label>()!.Size = FontSizeForDisplayMode(Mode);
        OnFontIsResized?.Invoke();
    }
}
