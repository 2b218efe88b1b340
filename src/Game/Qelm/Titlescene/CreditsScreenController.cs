namespace Orvik.Qelm.Titlescene;

/// <summary>The credits, a tab for each product.</summary>
public sealed class CreditsScreenController : TitlesceneScreenTemplate
{
    /// <summary>The product whose credits open first.</summary>
    public string LastCompletedCampaign { get; set; } = "";

    /// <summary>While set, the way back leads to the instructions for this product.</summary>
    public string NextCampaignProductId { get; set; } = "";
}
