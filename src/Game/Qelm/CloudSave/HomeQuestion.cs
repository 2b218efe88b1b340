using ZorvathNet.UserInterface;
using static ZorvathNet.UserInterface.AlertController;

namespace Orvik.Qelm;

/// <summary>
/// Asks about campaigns that were begun on this computer without an account, and about the last copies of deleted ones. Who signs
/// in may be a guest, so nothing of them goes to a cloud, or away from here, without a yes.
/// </summary>
internal sealed class HomeQuestion
{
    public bool IsOpen { get; private set; }

    /// <summary>The last sync has met a question that nobody has answered, as when players were about to play.</summary>
    public bool IsWaiting { get; set; }

    /// <param name="answer">Is not called when the question goes without an answer.</param>
    public IEnumerator AskWhoseRoutine(SerializedSaveDataInfo campaign, Action<bool> answer) =>
        AskRoutine("UI_HOME_WHOSE", "UI_HOME_WHOSE_INFO", campaign.PartyName, ButtonStyle.Default, answer);

    /// <summary>The campaign was deleted elsewhere.</summary>
    public IEnumerator AskToDeleteRoutine(SerializedSaveDataInfo campaign, Action<bool> answer) =>
        AskRoutine("UI_HOME_DELETED", "UI_HOME_DELETED_INFO", campaign.PartyName, ButtonStyle.Destructive, answer);

    private IEnumerator AskRoutine(string term, string info, string partyName, ButtonStyle yes, Action<bool> answer)
    {
        UIDialogAlpha syncing = UITitlescreen.Instance.PanelZorvConnectSyncing;
        syncing.Hide();
        UITitlescreen.Instance.ZorvConnectAccountDetails.OnUserCloseAccount();
        bool? choice = null;
        AlertController? question = null;
        IsOpen = true;
        try
        {
            // Another question's buttons must not turn into these under somebody's finger.
            while (IsAnyOpen) yield return Wait.Frame;
            question = InstantiateAlertController(Fill(term), Fill(info));
            question.AddAction(Fill($"{term}_NO"), ButtonStyle.Cancel, () => choice = false);
            question.AddAction(Fill($"{term}_YES"), yes, () => choice = true);
            if (yes == ButtonStyle.Destructive) question.buttons[1].Get<Button>()!.Detail = "trash-can";
            while (choice == null && question.Exists()) yield return Wait.Frame;
            syncing.Show();
            if (choice != null) answer(choice.Value);
        }
        finally
        {
            IsOpen = false;
            if (question.Exists()) question.Dismiss();
        }

        string Fill(string text) => OrvikLocalization.Format(text, partyName);
    }
}
