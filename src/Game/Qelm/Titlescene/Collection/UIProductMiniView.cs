/*
 * Shows one product on a tile that serves other products as the pages turn.
 * CollectionManagerController gives it a product or empties it through Reset, and a click hands
 * the product back to have its details opened. Texts and pictures are written apart, so that a
 * change of language can renew the texts alone.
 */
namespace Orvik.Qelm.Titlescene;

/// <summary>A product in the collection: its box, its name, and whether the players own it.</summary>
public sealed class UIProductMiniView : Component
{
    public Label ActLabel = null!;
    public Label ActNameLabel = null!;
    public Label ProductNameLabel = null!;
    public Image ProductImage = null!;
    public Image ProductOutline = null!;
    public Graphic ProductOwnedImage = null!;

    private ProductModel? _product;

    public void SetProductMiniView(ProductModel product)
    {
        _product = product;
        SetMiniViewText();
        SetMiniViewSprites();
    }

    public void SetMiniViewText()
    {
        if (_product != null) ProductTexts.Show(_product, ActLabel, ActNameLabel, ProductNameLabel);
    }

    public void SetMiniViewSprites()
    {
        if (_product == null) return;
        ProductBox.Show(_product, ProductImage, ProductOutline);
        ProductOwnedImage.Enabled = UserCollectionManager.GetIsOwned(_product);
    }

    public void Reset()
    {
        // From here on a click or a renewal of the texts does nothing, until SetProductMiniView
        // brings another product.
        _product = null;
        ActLabel.Text = ActNameLabel.Text = ProductNameLabel.Text = "";
        ProductBox.Show(null, ProductImage, ProductOutline);
        ProductOwnedImage.Enabled = false;
    }

    public void OnMiniViewClicked()
    {
        if (_product != null) TitlesceneController.Instance.CollectionManager.OpenProductDetails(_product);
    }
}
