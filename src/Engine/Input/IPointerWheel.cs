namespace Rendmark.Engine.Input;

/// <summary>For components that the wheel turns or scrolls.</summary>
public interface IPointerWheel
{
    void OnWheel(PointerEvent pointer);
}
