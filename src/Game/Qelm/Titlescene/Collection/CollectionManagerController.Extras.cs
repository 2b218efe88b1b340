namespace Orvik.Qelm.Titlescene;

// What the collection offers beside boxes: promotional art, and the novels of the world.
public sealed partial class CollectionManagerController
{
    public UIDialogAlpha PromoArtDetails = null!;
    public Label PromoArtAddRemoveLabel = null!;

    /// <summary>Marks that the art is enabled: in its dialog, and on the page behind it.</summary>
    public SceneObject PromoArtOverlayOwnedGroup = null!;
    public SceneObject PromoArtDetailsOwnedGroup = null!;

    /// <summary>Leads to the page about the novels, while there are any.</summary>
    public SceneObject FictionEntry = null!;
    public UIDialogAlpha RendmarkFictionDetails = null!;

    public void OnPromoArtClicked()
    {
        PromoArtDetails.Show(tween: true);
        FillPromoArtDetails();
    }

    public void OnPromoArtAddRemoveClicked()
    {
        bool isEnabled = UserCollectionManager.PromoArtEnabled = !UserCollectionManager.PromoArtEnabled;
        FillPromoArtDetails();
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_ENABLE_PROMO, isEnabled);
        AudioController.Post(AudioConstants.UI_CLICK);
        if (CloudSaveController.HasInternetAndLoggedToZorvConnect) RendmarkZorvConnectUserSettings.SetPromoArtToAccount(isEnabled);
    }

    public void OnRendmarkFictionClicked() => RendmarkFictionDetails.Show(tween: true);

    public void OnRendmarkFictionURLClicked() => Browser.Open(DataConstants.FICTION_URL_BOOKS);

    private void FillPromoArtDetails()
    {
        bool isEnabled = UserCollectionManager.PromoArtEnabled;
        PromoArtOverlayOwnedGroup.IsSwitchedOn = isEnabled;
        PromoArtAddRemoveLabel.Term = isEnabled ? "UI_COLLECTION_REMOVE" : "UI_COLLECTION_ADD";
        UpdateSmallProducts();
    }
}
