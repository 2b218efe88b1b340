namespace Orvik.Qelm.Titlescene;

// A campaign needs the products that it was played with, and can take in those that the players own since.
public sealed partial class LoadCampaignController
{
    public OpacityGroup CanvasAddProductsToSave = null!;
    public Label TextProductsToAdd = null!;
    public OpacityGroup CanvasMissingProducts = null!;
    public Label TextMissingProducts = null!;

    private readonly List<string> _missingProductIds = [];
    private readonly List<string> _productsToAdd = [];
    private SerializedSaveDataInfo? _currentSaveInfo;

    private bool CollectionMismatch => _missingProductIds.Count + _productsToAdd.Count > 0;

    /// <summary>True when a save can be loaded as it is. Otherwise a dialog says what it lacks.</summary>
    private bool CheckProducts(SerializedSaveDataInfo save)
    {
        ValidateOwnedProducts(save.ProductIDs);
        if (!CollectionMismatch) return true;
        if (UIGame.IsInitialized) UIGame.Instance.FullscreenBlocker.IsSwitchedOn = false;
        _currentSaveInfo = save;
        if (_missingProductIds.Count > 0) Show(CanvasMissingProducts, TextMissingProducts, _missingProductIds);
        else Show(CanvasAddProductsToSave, TextProductsToAdd, _productsToAdd);
        return false;
    }

    /// <summary>This screen opens only if it has to say something about the products.</summary>
    private void Continue(SerializedSaveDataInfo save)
    {
        AudioController.Post(AudioConstants.UI_EMBARK);
        ValidateOwnedProducts(save.ProductIDs);
        if (!CollectionMismatch || Object.IsActive) LoadIfOwned(save);
        else Title.Titlescreen.Hide(tween: true, isTweened =>
        {
            Show(isTweened);
            LoadIfOwned(save);
        });
    }

    public void OnAddProductToSaveCancel() => Close(CanvasAddProductsToSave);

    public void OnAddProductToSaveProceed()
    {
        if (_currentSaveInfo is { } save) SaveLoadController.Instance.LoadSaveAndSyncProducts(save.FileName, save.Index);
    }

    public void OnMissingProductProceed() => Close(CanvasMissingProducts);

    /// <summary>
    /// The boxes are on the shelf after all: somebody has taken them out of the collection, perhaps on another computer. They go back
    /// there, and the campaign goes on.
    /// </summary>
    public void OnMissingProductAddClicked()
    {
        Close(CanvasMissingProducts);
        foreach (string id in _missingProductIds)
            UserCollectionManager.SetIsOwnedWithContent(UserCollectionManager.GetProduct(id, ownedOnly: false)!, isOwned: true);
        if (_currentSaveInfo is { } save) LoadIfComplete(save);
    }

    private void LoadIfComplete(SerializedSaveDataInfo save)
    {
        if (CheckProducts(save)) SaveLoadController.Instance.LoadGame(save.FileName, save.Index, syncProducts: false);
    }

    private void ValidateOwnedProducts(List<string> recorded)
    {
        _missingProductIds.Clear();
        _productsToAdd.Clear();
        if (recorded.Count == 0) return;
        foreach (string id in recorded)
            if (UserCollectionManager.GetProduct(id, ownedOnly: false) is { } product && !UserCollectionManager.GetIsOwned(product))
                _missingProductIds.AddUniqueItem(id);
        IReadOnlyList<ProductModel> owned = UserCollectionManager.GetProducts(ownedOnly: true);
        if (_missingProductIds.Count > 0 || recorded.Count == owned.Count) return;
        foreach (ProductModel product in owned)
            if (!recorded.Contains(product.Id)) _productsToAdd.AddUniqueItem(product.Id);
    }

    private static void Show(OpacityGroup dialog, Label list, List<string> productIds)
    {
        list.Text = string.Join('\n', productIds.Select(id =>
            OrvikLocalization.Get(UserCollectionManager.GetProduct(id, ownedOnly: false)!.ProductName)));
        dialog.Object.IsSwitchedOn = true;
    }
}
