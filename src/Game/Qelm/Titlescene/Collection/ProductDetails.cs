/*
 * Shows one product in a dialog and lets players add it to their collection or take it out.
 * SetDetails with a product has to come first, for the buttons work on the model that it keeps.
 * OnCollectionButtonClicked changes ownership at once, or opens a warning if saves use a product
 * that is to go; ChangeOwnership or OnTakeOutCancel then settles it. UserCollectionManager holds
 * who owns what, and both tiles and dialog are written again from there after a change.
 */
namespace Orvik.Qelm.Titlescene;

/// <summary>All about a product. Here the players say whether they own it.</summary>
public sealed class ProductDetails : UIDialogAlpha
{
    public Label ActLabel = null!;
    public Label ActNameLabel = null!;
    public Label ProductNameLabel = null!;
    public Label DescriptionLabel = null!;
    public Label BulletPointLabel = null!;
    public Image ProductImage = null!;
    public Image ProductOutline = null!;
    public Button AddButton = null!;
    public Label AddLabel = null!;

    /// <summary>Stands elsewhere, so that a double press on the other doesn't undo itself.</summary>
    public Button TakeOutButton = null!;
    public SceneObject ProductOwnedGroup = null!;

    /// <summary>The product's texts are not there in the player's language.</summary>
    public SceneObject ContentNotAvailableWarning = null!;

    /// <summary>Leads to the product's page, where there is one.</summary>
    public Button LearnMoreButton = null!;

    /// <summary>Asks before a box goes with which somebody plays.</summary>
    public SceneObject InUseWarning = null!;
    public Label TextInUse = null!;

    private ProductModel? _productModel;

    public void SetDetails(ProductModel product)
    {
        _productModel = product;
        SetDetails();
    }

    /// <summary>
    /// Writes the whole dialog from the kept product. It runs again after a change of language or
    /// ownership, and does nothing before a product is set.
    /// </summary>
    public void SetDetails()
    {
        if (_productModel is not { } product) return;
        bool isOwned = UserCollectionManager.GetIsOwned(product), isCore = product.Type == ProductType.Core;
        ProductTexts.Show(product, ActLabel, ActNameLabel, ProductNameLabel);
        DescriptionLabel.Term = product.Description;
        BulletPointLabel.Term = product.FeatureList;
        ProductBox.Show(product, ProductImage, ProductOutline);
        ProductOwnedGroup.IsSwitchedOn = isOwned;
        // The core set keeps this button, but it can't be pressed and says that the set is
        // required. Any other product shows just one of the two buttons: this one while it isn't
        // owned, TakeOutButton while it is.
        AddButton.Object.IsSwitchedOn = isCore || !isOwned;
        AddButton.Interactable = !isCore;
        AddLabel.Term = isCore ? "UI_COLLECTION_REQUIRED" : "UI_COLLECTION_ADD";
        TakeOutButton.Object.IsSwitchedOn = isOwned && !isCore;
        ContentNotAvailableWarning.IsSwitchedOn = !product.SupportedLanguages.IsLanguageSupported(OrvikLocalization.GetCurrentLanguage());
        // PageOf gives the second act its own address and every other product that of the core
        // set; an empty address hides the button.
        LearnMoreButton.Object.IsSwitchedOn = PageOf(product) != "";
        // This also closes the warning once ChangeOwnership has done its work, and keeps a
        // question about one product from staying open over the next.
        InUseWarning.IsSwitchedOn = false;
    }

    public void ResetDetailsWithProvidedModel() => SetDetails();

    public void OnCollectionButtonClicked()
    {
        if (_productModel is not { Type: not ProductType.Core } product) return;
        // Only taking out can disturb a campaign, so adding a product skips the search through the
        // saves and goes straight to ChangeOwnership.
        string[] parties = UserCollectionManager.GetIsOwned(product) ? FindPartiesWith(product) : [];
        if (parties.Length == 0)
        {
            ChangeOwnership();
            return;
        }
        AudioController.Post(AudioConstants.UI_CLICK);
        string info = OrvikLocalization.Format("UI_COLLECTION_IN_USE_INFO",
            string.Join(", ", parties.Select(party => OrvikLocalization.Format("UI_COLLECTION_IN_USE_NAME", party))));
        // Whoever takes it out here would not look for the reason why another computer doesn't play.
        TextInUse.Text = CloudSaveController.IsSignedIn ? $"{info} {OrvikLocalization.Get("UI_COLLECTION_SHARED")}" : info;
        InUseWarning.IsSwitchedOn = true;
    }

    public void OnTakeOutCancel() => InUseWarning.IsSwitchedOn = false;

    /// <summary>
    /// Turns the present state round instead of being told the new one, so a second call undoes the
    /// first.
    /// </summary>
    public void ChangeOwnership()
    {
        if (_productModel is not { } product) return;
        UserCollectionManager.SetIsOwnedWithContent(product, !UserCollectionManager.GetIsOwned(product));
        AudioController.Post(AudioConstants.UI_CLICK);
        // The tiles read ownership while they are filled, so this has to follow
        // SetIsOwnedWithContent.
        TitlesceneController.Instance.CollectionManager.UpdateAllProductGroups();
        SetDetails();
    }

    public void OnLearnMoreClicked()
    {
        if (_productModel != null) Browser.Open(PageOf(_productModel));
        AudioController.Post(AudioConstants.UI_CLICK);
    }

    public void OnBackButtonClicked() => Hide(tween: true);

    /// <summary>
    /// Finds the parties by the product ids in their saves. Names aren't made distinct: two
    /// campaigns with the same party name are both listed.
    /// </summary>
    private static string[] FindPartiesWith(ProductModel product) =>
        [.. SaveLoadController.GetAllMostRecentSlotInfos(ignoreDebug: true).Values
            .Where(save => save.ProductIDs.Contains(product.Id)).Select(save => save.PartyName)];

    /// <summary>Small boxes have no page of their own.</summary>
    private static string PageOf(ProductModel product) => product.Id == DataConstants.PRODUCT_KEYNAME_ACT_2
        ? DataConstants.PRODUCT_URL_LEARN_MORE_ACT_2
        : DataConstants.PRODUCT_URL_LEARN_MORE_CORE;
}
