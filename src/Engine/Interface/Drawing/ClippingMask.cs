namespace Rendmark.Engine.Interface;

/// <summary>Hides whatever of its children reaches out of its rectangle, as in a list that scrolls.</summary>
public sealed class ClippingMask : Component
{
    public LayoutRect Rect => (LayoutRect)Transform;

    private protected override void OnRunningChanged() => Drawing.Touch();
}
