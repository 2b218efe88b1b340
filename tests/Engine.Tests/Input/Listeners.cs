/*
 * Offers two components that turn the pointer events they receive into lines of text beginning
 * with the name of their object. Tests put one shared list into several of them, so the lines show
 * the order of events across elements.
 */
using Rendmark.Engine.Input;
using Rendmark.Engine.Scenes;

namespace Rendmark.Engine.Tests.Input;

/// <summary>Writes down every click, press and drag that its element hears of.</summary>
public sealed class Handle : Component, IPointerPress, IPointerClick, IPointerDrag
{
    /// <summary>
    /// Open to be replaced, which is how a test makes several listeners write into its own list.
    /// </summary>
    public List<string> Lines = [];

    public void OnPointerDown(PointerEvent pointer) => Note("down");
    public void OnPointerUp(PointerEvent pointer) => Note("up");
    public void OnPointerClick(PointerEvent pointer) => Note("click");
    public void OnBeginDrag(PointerEvent pointer) => Note("begin drag");
    public void OnDrag(PointerEvent pointer) => Note("drag");
    public void OnEndDrag(PointerEvent pointer) => Note("end drag");

    private void Note(string what) => Lines.Add($"{Object.Name} {what}");
}

/// <summary>Writes down what is dropped on its element, and the wheel.</summary>
public sealed class Basket : Component, IPointerDrop, IPointerWheel, IPointerHover
{
    public List<string> Lines = [];

    /// <summary>
    /// When nothing is dragged, the line ends after "got".
    /// </summary>
    public void OnDrop(PointerEvent pointer) => Lines.Add($"{Object.Name} got {pointer.Dragged?.Name}");
    public void OnWheel(PointerEvent pointer) => Lines.Add($"{Object.Name} wheel {pointer.Wheel}");
    public void OnPointerEnter(PointerEvent pointer) => Lines.Add($"{Object.Name} enter");
    public void OnPointerExit(PointerEvent pointer) => Lines.Add($"{Object.Name} exit");
}
