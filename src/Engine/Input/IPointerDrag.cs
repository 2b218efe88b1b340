namespace Rendmark.Engine.Input;

/// <summary>For components that can be dragged. Every movement while the button is held is told.</summary>
public interface IPointerDrag
{
    /// <summary>True for what follows the pointer at once, as a slider's knob; all else allows for an unsteady hand.</summary>
    bool DragsAtOnce => false;

    void OnBeginDrag(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);

    /// <summary>Comes last, after the drop.</summary>
    void OnEndDrag(PointerEvent pointer) { }
}
