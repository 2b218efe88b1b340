namespace Orvik.Qelm.Titlescene;

/// <summary>Lets the players choose which campaign to begin, once they own more than one.</summary>
public sealed class CampaignSelectionController : TitlesceneScreenTemplate
{
    public UIDialogAlpha PanelActs = null!;
}
