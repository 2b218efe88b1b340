namespace Orvik.Qelm.Titlescene;

/// <summary>Lists the campaigns on this computer, to go on with one or to delete it.</summary>
public sealed class LoadCampaignController : TitlesceneScreenTemplate
{
    public void Initialize() { }
}
