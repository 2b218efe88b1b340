using ZorvathNet.UserInterface;

namespace Orvik.Qelm.Titlescene;

/// <summary>Says before a campaign is played without a word from the cloud that this may be an old copy.</summary>
internal static class SilentCloudWarning
{
    public static void Show(string partyName, Action play)
    {
        AlertController warning = AlertController.InstantiateAlertController(
            OrvikLocalization.Get("UI_CLOUD_SILENT"), OrvikLocalization.Format("UI_CLOUD_SILENT_INFO", partyName));
        warning.AddAction(OrvikLocalization.Get("UI_BACK"), AlertController.ButtonStyle.Cancel);
        warning.AddAction(OrvikLocalization.Get("UI_PLAY"), AlertController.ButtonStyle.Default, play);
    }
}
