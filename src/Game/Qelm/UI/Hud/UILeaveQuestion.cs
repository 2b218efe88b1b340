namespace Orvik.Qelm;

/// <summary>Asks players who would leave a quest and lose something of it.</summary>
public sealed class UILeaveQuestion : UIDialogAlpha
{
    public Label TextTitle = null!;

    /// <summary>What would be lost.</summary>
    public Label TextLoss = null!;

    /// <summary>Whether the players leave all the same.</summary>
    public bool WasConfirmed { get; private set; }

    public IEnumerator AskRoutine(string titleKey, string lossKey)
    {
        WasConfirmed = false;
        (TextTitle.Term, TextLoss.Term) = (titleKey, lossKey);
        Show();
        while (Object.IsSwitchedOn && !IsClosing) yield return Wait.Frame;
    }

    public void OnLeaveClicked()
    {
        WasConfirmed = true;
        Hide();
    }
}
