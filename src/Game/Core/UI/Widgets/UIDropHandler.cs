namespace Orvik.Core;

public delegate void DropDelegate(UIDropHandler target);

/// <summary>Tells when something is dropped on its element.</summary>
public sealed class UIDropHandler : Component, IPointerDrop
{
    public event DropDelegate? Drop;

    public void OnDrop(PointerEvent eventData) => Drop?.Invoke(this);
}
