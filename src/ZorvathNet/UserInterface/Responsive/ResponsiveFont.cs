namespace ZorvathNet.UserInterface;

/// <summary>Gives the label on its object the size for the display mode.</summary>
public sealed class ResponsiveFont : DisplayFollower
{
    public float smallFontSize;
    public float regularFontSize;
    public float bigFontSize;

    public event Action? OnFontIsResized;

    protected override void Follow()
    {
        Get<Label>()!.Size = ByMode(smallFontSize, regularFontSize, bigFontSize);
        OnFontIsResized?.Invoke();
    }
}
