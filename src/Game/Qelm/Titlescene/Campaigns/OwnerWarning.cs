using ZorvathNet.UserInterface;

namespace Orvik.Qelm.Titlescene;

/// <summary>
/// Says before a campaign of an absent account is played what that may lead to: its owner would not know where a second version
/// comes from.
/// </summary>
internal static class OwnerWarning
{
    public static void Show(string partyName, SlotOwner owner, Action play)
    {
        string name = owner.LoginName == "" ? OrvikLocalization.Get("UI_ANOTHER_ACCOUNT") : owner.LoginName;
        AlertController warning = AlertController.InstantiateAlertController(OrvikLocalization.Get("UI_OWNER_AWAY"),
            OrvikLocalization.Format("UI_OWNER_AWAY_INFO", partyName, name));
        warning.AddAction(OrvikLocalization.Get("UI_BACK"), AlertController.ButtonStyle.Cancel);
        warning.AddAction(OrvikLocalization.Get("UI_PLAY"), AlertController.ButtonStyle.Default, play);
    }
}
