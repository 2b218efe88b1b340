namespace Orvik.Qelm;

// How a story bends the controls: one may act as another, or be gone for a while.
public sealed partial class UIGame
{
    private readonly Dictionary<UIElement, UIElement> _curElementRemaps = [];
    private readonly List<UIElement> _globalHiddenElements = [];

    public bool IsRemapped(UIElement element) => GetRemap(element) != element;

    /// <summary>The control as which another one acts: as a rule itself.</summary>
    public UIElement GetRemap(UIElement element) => _curElementRemaps.GetValueOrDefault(element, element);

    public bool IsGlobalHidden(UIElement element) => _globalHiddenElements.Contains(element);

    /// <summary>Presses a control for another one that acts as it.</summary>
    public void SimulateElementClick(UIElement element)
    {
        if (element == UIElement.MSG_Continue) MessageDialog.OnButtonContinueClicked(forceInput: true);
    }
}
