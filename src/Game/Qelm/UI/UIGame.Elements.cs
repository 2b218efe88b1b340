namespace Orvik.Qelm;

// How a story bends the controls: one may act as another, or be gone for a while.
public sealed partial class UIGame
{
    private readonly Dictionary<UIElement, UIElement> _curElementRemaps = [];
    private readonly List<UIElement> _globalHiddenElements = [];

    public UIFlags Flags;

    /// <summary>Lets a control act as another one. False when it acts as a third one already.</summary>
    public bool Remap(UIElement from, UIElement to)
    {
        if (from == UIElement.Default || to == UIElement.Default)
        {
            OrvikDebug.LogError("Cannot remap from/to Default");
            return false;
        }
        if (_curElementRemaps.TryAdd(from, to) || _curElementRemaps[from] == to) return true;
        OrvikDebug.LogError($"{from} is already remapped to {_curElementRemaps[from]}");
        return false;
    }

    public void ClearRemapping(UIElement element) => _curElementRemaps.Remove(element);

    public void ClearAllRemappings() => _curElementRemaps.Clear();

    public bool IsRemapped(UIElement element) => GetRemap(element) != element;

    /// <summary>The control as which another one acts: as a rule itself.</summary>
    public UIElement GetRemap(UIElement element) => _curElementRemaps.GetValueOrDefault(element, element);

    /// <summary>Presses a control for another one that acts as it.</summary>
    public void SimulateElementClick(UIElement element)
    {
        if (element == UIElement.MSG_Continue) MessageDialog.OnButtonContinueClicked(forceInput: true);
    }

    public bool IsGlobalHidden(UIElement element) => _globalHiddenElements.Contains(element);

    /// <summary>Takes a control away wherever it would show, or gives it back.</summary>
    public void SetGlobalVisibility(UIElement element, bool isVisible)
    {
        if (isVisible == IsGlobalHidden(element))
        {
            SetDirty();
            if (isVisible) _globalHiddenElements.Remove(element);
            else _globalHiddenElements.Add(element);
        }
        if (FindElement(element) is { } control) control.IsSwitchedOn = isVisible;
    }

    /// <summary>Forgets which controls are hidden. They show again when the next thing shows them.</summary>
    public void ClearAllHiddenElements()
    {
        if (_globalHiddenElements.Count == 0) return;
        SetDirty();
        _globalHiddenElements.Clear();
    }

    /// <summary>Shows what has changed with the flags: nothing on the screen depends on them.</summary>
    public void UpdateVisuals() { }

    private SceneObject? FindElement(UIElement element)
    {
        if (element == UIElement.HUD_End) return ButtonEnd.Object;
        if (element == UIElement.MSG_Continue) return MessageDialog.ButtonContinue.Object;
        OrvikDebug.LogWarning($"No scene object is associated with {element}. Add it to {nameof(FindElement)}.");
        return null;
    }

    [Flags]
    public enum UIFlags
    {
        HeroMenuWeaponToggleEnabled = 1
    }
}
