namespace ZorvathNet.UserInterface;

/// <summary>Marks what a phone's status bar would push down. A window has no such bar, so nothing moves.</summary>
public sealed class EmulateIosPortraitBar : Component
{
    [Saved] private float _barHeight = 28;

    public float BarHeight => _barHeight;
}
