namespace ZorvathNet.UserInterface;

/// <summary>One step of signing in. Its buttons are, in order: no or back, yes, and any others.</summary>
public class SSOBasePanel : Component
{
    public const int YesButton = 1;

    [Saved] private ActivityIndicatorButton[] _buttons = [];

    /// <summary>While a request runs, no button can be pressed.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>Whether what has been entered is enough to go on.</summary>
    public virtual bool AreRequirementsMet => true;

    public virtual void Show()
    {
        Object.IsSwitchedOn = true;
        StopWaiting();
    }

    public void Hide() => Object.IsSwitchedOn = false;

    public void SwitchWaitingPanelMode(bool isWaiting, int waitingButtonIndex)
    {
        if (isWaiting && waitingButtonIndex == -1)
            ZorvLogger.Warning(nameof(SSOBasePanel), $"In {Object.Name} you may want to specify a \"waitingButtonIndex\"");
        IsWaiting = isWaiting;
        for (int i = 0; i < _buttons.Length; i++) _buttons[i].Waiting = isWaiting && i == waitingButtonIndex;
        UpdateButtons();
    }

    public void StopWaiting() => SwitchWaitingPanelMode(isWaiting: false, -1);

    public void UpdateButtons()
    {
        for (int i = 0; i < _buttons.Length; i++) _buttons[i].Interactable = !IsWaiting && Allows(i);
    }

    protected virtual bool Allows(int button) => button != YesButton || AreRequirementsMet;
}
