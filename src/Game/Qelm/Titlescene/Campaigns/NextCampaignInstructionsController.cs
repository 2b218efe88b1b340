namespace Orvik.Qelm.Titlescene;

/// <summary>Tells after a campaign how to go on with the next one.</summary>
public sealed class NextCampaignInstructionsController : TitlesceneScreenTemplate
{
    private const string NEXT_CAMPAIGN_INST = "NEXT_CAMPAIGN_INSTRUCTIONS";

    public Image ProductImage = null!;
    public Image ProductOutline = null!;
    public Label TitleText = null!;
    public Label SubtitleText = null!;
    public Label InstructionText = null!;

    /// <summary>Only for players who have not said yet that they own the product.</summary>
    public Label MissingText = null!;

    public void SyncTo(string productId)
    {
        ProductBox.Show(UserCollectionManager.GetProduct(productId, ownedOnly: false), ProductImage, ProductOutline);
        string product = productId.Replace("PRODUCT_", "");
        TitleText.Term = $"{NEXT_CAMPAIGN_INST}_TITLE_{product}";
        SubtitleText.Term = $"{NEXT_CAMPAIGN_INST}_SUBTITLE_{product}";
        InstructionText.Term = $"{NEXT_CAMPAIGN_INST}_INFO_{product}";
        MissingText.Term = $"{NEXT_CAMPAIGN_INST}_MISSING_{product}";
        MissingText.Object.IsSwitchedOn = UserCollectionManager.GetProduct(productId, ownedOnly: true) == null;
    }

    public void OnCloseInstructions()
    {
        GoTo(Title.Titlescreen);
        AudioController.Post(AudioConstants.UI_CLICK);
    }
}
