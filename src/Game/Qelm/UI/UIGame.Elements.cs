namespace Orvik.Qelm;

// How a story bends the controls: one may act as another, or be gone for a while.
public sealed partial class UIGame
{
    private readonly Dictionary<UIElement, UIElement> _curElementRemaps = [];
    private readonly List<UIElement> _globalHiddenElements = [];

    public UIFlags Flags;

    public bool IsRemapped(UIElement element) => GetRemap(element) != element;

    /// <summary>The control as which another one acts: as a rule itself.</summary>
    public UIElement GetRemap(UIElement element) => _curElementRemaps.GetValueOrDefault(element, element);

    public bool IsGlobalHidden(UIElement element) => _globalHiddenElements.Contains(element);

    /// <summary>Takes a control away wherever it would show, or gives it back.</summary>
    public void SetGlobalVisibility(UIElement element, bool isVisible)
    {
        if (isVisible == !IsGlobalHidden(element)) return;
        SetDirty();
        if (isVisible) _globalHiddenElements.Remove(element);
        else _globalHiddenElements.Add(element);
    }

    /// <summary>To be called before a change that Back is to take back. The controls take no part in that yet.</summary>
    public void SetDirty() { }

    /// <summary>Shows what has changed with the flags. Nothing on the screen depends on them yet.</summary>
    public void UpdateVisuals() { }

    /// <summary>Presses a control for another one that acts as it.</summary>
    public void SimulateElementClick(UIElement element)
    {
        if (element == UIElement.MSG_Continue) MessageDialog.OnButtonContinueClicked(forceInput: true);
    }

    [Flags]
    public enum UIFlags
    {
        HeroMenuWeaponToggleEnabled = 1
    }
}
