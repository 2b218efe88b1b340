/*
 * Turns a click on an act into a campaign id, leaves it with the party name screen and moves on to
 * that screen, where the campaign is created. The help panel and the acts panel take turns, since
 * one flag drives both.
 */
namespace Orvik.Qelm.Titlescene;

/// <summary>Lets the players choose which campaign to begin, once they own more than one.</summary>
public sealed class CampaignSelectionController : TitlesceneScreenTemplate
{
    public UIDialogAlpha PanelActs = null!;
    public UIDialogAlpha PanelHelp = null!;

    public void Act1CampaignButtonClicked() => Select(DataConstants.ACT_1_CAMPAIGN_ID);

    public void Act2CampaignButtonClicked() => Select(DataConstants.ACT_2_CAMPAIGN_ID);

    public void OnHelpButtonClicked() => ShowHelp(true);

    public void OnHelpPanelDismissed() => ShowHelp(false);

    public void OnBackClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        GoTo(Title.Titlescreen);
    }

    private void Select(string campaignId)
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        // PartyName reads this only on embarking, and keeps it until another act is picked.
        Title.PartyName.CampaignSelection = campaignId;
        GoTo(Title.PartyName);
    }

    private void ShowHelp(bool isShown)
    {
        PanelActs.SetVisibility(!isShown, tween: true);
        PanelHelp.SetVisibility(isShown, tween: true);
    }
}
