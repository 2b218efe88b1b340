namespace Rendmark.Engine.Input;

/// <summary>For components on which something can be dropped.</summary>
public interface IPointerDrop
{
    void OnDrop(PointerEvent pointer);
}
