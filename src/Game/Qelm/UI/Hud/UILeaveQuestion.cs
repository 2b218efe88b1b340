namespace Orvik.Qelm;

/// <summary>Asks players who would leave a quest that could not be saved.</summary>
public sealed class UILeaveQuestion : UIDialogAlpha
{
    /// <summary>Whether the players leave all the same.</summary>
    public bool WasConfirmed { get; private set; }

    public IEnumerator AskRoutine()
    {
        WasConfirmed = false;
        Show();
        while (Object.IsSwitchedOn && !IsClosing) yield return Wait.Frame;
    }

    public void OnLeaveClicked()
    {
        WasConfirmed = true;
        Hide();
    }
}
