/*
 * Sorts the products into large and small boxes each time the screen is shown, and deals them out
 * to a fixed number of tiles. Initialize fills the two lists and OnBackClicked empties them; the
 * number of the present page is kept beside them. A change of ownership, promotional art or page
 * ends in the Update methods, which write the tiles anew from those lists. A click on a tile comes
 * back through OpenProductDetails, which picks the dialog by the type of the product.
 */
namespace Orvik.Qelm.Titlescene;

/// <summary>Where the players say which products they own: large boxes in one row, small ones in pages.</summary>
public sealed partial class CollectionManagerController : TitlesceneScreenTemplate
{
    public UIProductMiniView[] ActProducts = [];
    public ProductDetails ActProductDetails = null!;

    /// <summary>One page of small boxes.</summary>
    public UIProductMiniView[] SmallProducts = [];
    public ProductDetails SmallProductDetails = null!;

    public Button ArrowButtonLeft = null!;
    public Button ArrowButtonRight = null!;

    /// <summary>A mark for each page; the active one lies over that of the present page.</summary>
    public Graphic[] PipGroupList = [];
    public Graphic ActivePip = null!;

    private readonly List<ProductModel> _allActProducts = [];
    private readonly List<ProductModel> _allSmallProducts = [];
    private int _activeSmallGroupIndex;
    /// <summary>
    /// The index of the last page, not the number of pages; 0 when there are no small boxes.
    /// </summary>
    private int _maxSmallGroupIndex;

    private bool HasPages => _allSmallProducts.Count > SmallProducts.Length;

    public override void Show(bool tween)
    {
        base.Show(tween);
        Initialize();
    }

    public void OpenProductDetails(ProductModel product)
    {
        ProductDetails details = product.Type == ProductType.SmallBox ? SmallProductDetails : ActProductDetails;
        details.SetDetails(product);
        details.Show(tween: true);
    }

    public void UpdateAllProductGroups()
    {
        UpdateActProducts();
        UpdateSmallProducts();
    }

    /// <summary>Writes everything again in the language that the player has just chosen.</summary>
    public void ResetProductDisplaysAndDetails()
    {
        // The lists are empty before the first Show and after the way back. Nothing needs
        // rewriting then, since the next Show fills the tiles.
        if (_allActProducts.Count + _allSmallProducts.Count == 0) return;
        foreach (ProductDetails details in (ProductDetails[])[ActProductDetails, SmallProductDetails])
            if (details.Object.IsActive) details.ResetDetailsWithProvidedModel();
        foreach (UIProductMiniView tile in (UIProductMiniView[])[.. ActProducts, .. SmallProducts])
            if (tile.Object.IsActive) tile.SetMiniViewText();
    }

    public void OnBackClicked()
    {
        GoTo(Title.Titlescreen);
        AudioController.Post(AudioConstants.UI_CLICK);
        _allActProducts.Clear();
        _allSmallProducts.Clear();
        // Initialize doesn't touch the page, so without this the next visit would begin where the
        // last one ended.
        _activeSmallGroupIndex = 0;
    }

    public void OnArrowClicked(bool moveLeft)
    {
        int pages = _maxSmallGroupIndex + 1;
        // Wraps at both ends. Left adds pages - 1 because % would keep the sign of a negative
        // number: with 3 pages, left from 0 gives (0 + 2) % 3 = 2, and right from 2 gives 3 % 3 =
        // 0.
        _activeSmallGroupIndex = (_activeSmallGroupIndex + (moveLeft ? pages - 1 : 1)) % pages;
        UpdateSmallProducts();
    }

    public void OnCloseDetailsClicked()
    {
        foreach (UIDialogAlpha dialog in (UIDialogAlpha[])[ActProductDetails, SmallProductDetails, RendmarkFictionDetails, PromoArtDetails])
            if (dialog.Object.IsActive) dialog.Hide(tween: true);
    }

    private void Initialize()
    {
        // Show may come again without OnBackClicked, and the products would then stand in the
        // lists twice.
        _allActProducts.Clear();
        _allSmallProducts.Clear();
        foreach (ProductModel product in UserCollectionManager.GetProducts(ownedOnly: false))
            (product.Type == ProductType.SmallBox ? _allSmallProducts : _allActProducts).Add(product);

        // Needs at least one tile, as it divides by their number. With 6 tiles, 12 products give
        // 11 / 6 = 1, so two pages, and 13 give 12 / 6 = 2, so three.
        _maxSmallGroupIndex = Math.Max(0, _allSmallProducts.Count - 1) / SmallProducts.Length;
        ArrowButtonLeft.Object.IsSwitchedOn = ArrowButtonRight.Object.IsSwitchedOn = HasPages;
        for (int i = 0; i < PipGroupList.Length; i++) PipGroupList[i].Object.IsSwitchedOn = HasPages && i <= _maxSmallGroupIndex;
        FictionEntry.IsSwitchedOn = DataConstants.FICTION_URL_BOOKS != "";
        PromoArtDetails.Object.IsSwitchedOn = false;
        RendmarkFictionDetails.Object.IsSwitchedOn = false;
        UpdateAllProductGroups();
    }

    private void UpdateActProducts() => Fill(ActProducts, _allActProducts, first: 0);

    private void UpdateSmallProducts()
    {
        PromoArtDetailsOwnedGroup.IsSwitchedOn = UserCollectionManager.PromoArtEnabled;
        Fill(SmallProducts, _allSmallProducts, _activeSmallGroupIndex * SmallProducts.Length);
        // The page number is the index here, so there must be a pip for each page.
        if (HasPages) ActivePip.Object.SetParent(PipGroupList[_activeSmallGroupIndex].Object, keepWorldPlace: false);
    }

    /// <summary>
    /// Tiles past the end of the list are switched off and emptied. With 6 tiles, 8 products and
    /// first = 6, two tiles show products 6 and 7 and four are reset.
    /// </summary>
    private static void Fill(UIProductMiniView[] tiles, List<ProductModel> products, int first)
    {
        for (int i = 0; i < tiles.Length; i++)
        {
            bool isUsed = first + i < products.Count;
            tiles[i].Object.IsSwitchedOn = isUsed;
            if (isUsed) tiles[i].SetProductMiniView(products[first + i]);
            else tiles[i].Reset();
        }
    }
}
