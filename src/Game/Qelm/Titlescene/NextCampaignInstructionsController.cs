namespace Orvik.Qelm.Titlescene;

/// <summary>Tells after a campaign how to go on with the next one.</summary>
public sealed class NextCampaignInstructionsController : TitlesceneScreenTemplate
{
    public Label TitleText = null!;
}
