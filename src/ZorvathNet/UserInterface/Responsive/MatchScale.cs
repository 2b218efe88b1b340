namespace ZorvathNet.UserInterface;

/// <summary>Names the pop-up that its object belongs with. The object keeps its own scale, whatever that of the pop-up.</summary>
public sealed class MatchScale : Component
{
    [Saved] private ResponsivePopUp? _srcPopup;

    public ResponsivePopUp? Source => _srcPopup;
}
